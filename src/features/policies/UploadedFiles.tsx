import type { PolicyDocumentSet } from '@/core/api/policyDocuments';
import { rows } from '@/core/page';
import { useTranslation } from '@/i18n/useTranslation';
import { Card } from '@/ui/kit/Card';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

/** What the customer has sent in, told apart from what the insurer issued. */
export function UploadedFiles({ files }: { files: PolicyDocumentSet['evidence'] }) {
  const { t, td, date } = useTranslation();
  const sent = rows(files);
  if (sent.length === 0) return null;
  // What was sent for an application is filed as "PROPOSAL_" and the paper.
  const paper = (category?: string | null) => {
    const code = category?.replace(/^PROPOSAL_/i, '').toUpperCase();
    return td(`paper_${code}`, code);
  };
  return (
    <Card>
      <Text type="cardTitle" role="heading" aria-level={3}>
        {t('docYourUploads')}
      </Text>
      <Text type="meta" color={colors.neutral600}>
        {t('docYourUploadsHint')}
      </Text>
      {sent.map(({ id, category, uploaded_at }) => (
        <Text key={id}>
          {[paper(category), uploaded_at && date(uploaded_at)].filter(Boolean).join(' · ')}
        </Text>
      ))}
    </Card>
  );
}
