import type { BeneficiaryRecord } from '@/core/api/policies';
import { decimal } from '@/i18n/format';
import type { Translator } from '@/i18n/useTranslation';

/** "33,33 %" */
export const beneficiaryShare = (
  { allocation_pct }: Pick<BeneficiaryRecord, 'allocation_pct'>,
  { t, language }: Translator,
) => t('percent', { n: decimal(allocation_pct ?? '—', language) });
