import { useTranslation } from '@/i18n/useTranslation';
import { RecordRow } from '@/ui/kit/RecordRow';

/** Leads from a record of the firm to the policy that it is about. */
export function PolicyRow({ id, number }: { id: string; number?: string | null }) {
  const { t } = useTranslation();
  return (
    <RecordRow
      icon="file-text"
      title={t('bkPolicy')}
      subtitle={number}
      to={{ pathname: '/broker/policies/[id]', params: { id } }}
    />
  );
}
