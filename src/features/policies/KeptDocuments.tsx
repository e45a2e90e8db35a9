import { useTranslation } from '@/i18n/useTranslation';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import { useLoad } from '@/ui/data/useLoad';
import { keptDocuments, openPolicyDocument } from '@/ui/documents/keptDocuments';
import { RecordRow } from '@/ui/kit/RecordRow';
import { RowsCard } from '@/ui/kit/RowsCard';

/** In place of a policy that cannot be loaded, or of all of them: what can be read and shown all the same. */
export function KeptDocuments({ policyId }: { policyId?: string }) {
  const { t } = useTranslation();
  const { data: documents } = useLoad(() => keptDocuments(policyId), [policyId]);
  if (!documents?.length) return null;
  return (
    <HeadedSection title={t('docKept')}>
      <RowsCard>
        {documents.map((document) => (
          <RecordRow
            key={document.url}
            icon="file-text"
            title={document.title}
            subtitle={document.policy}
            onPress={() => openPolicyDocument(document)}
          />
        ))}
      </RowsCard>
    </HeadedSection>
  );
}
