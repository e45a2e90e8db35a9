import { isUnclear } from '@/core/api/calls';
import { errorMessage } from '@/core/domain/errors';
import { useTranslation } from '@/i18n/useTranslation';
import { actionErrorText } from '@/ui/kit/actionErrorText';
import { Notice } from '@/ui/kit/Notice';

/**
 * What was not saved comes before the reason: beside it may stand that all the rest was. When only the answer was lost,
 * it may be saved.
 */
export function ContactRefusal({ error }: { error: unknown }) {
  const { t, language } = useTranslation();
  if (!error) return null;
  const refusal = () => `${t('contactSaveFailed')} ${errorMessage(error, '', language)}`.trim();
  return <Notice tone="error" text={isUnclear(error) ? actionErrorText(error) : refusal()} />;
}
