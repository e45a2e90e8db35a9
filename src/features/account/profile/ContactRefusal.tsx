import { errorMessage } from '@/core/domain/errors';
import { useTranslation } from '@/i18n/useTranslation';
import { Notice } from '@/ui/kit/Notice';

/** What was not saved comes before the reason: beside it may stand that all the rest was. */
export function ContactRefusal({ error }: { error: unknown }) {
  const { t, language } = useTranslation();
  if (!error) return null;
  return (
    <Notice tone="error" text={`${t('contactSaveFailed')} ${errorMessage(error, '', language)}`.trim()} />
  );
}
