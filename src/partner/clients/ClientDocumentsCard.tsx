import { type BookPortal, PartnerBook } from '@/core/api/partnerBook';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { openDocumentUrl } from '@/ui/documents/openDocument';
import { Card } from '@/ui/kit/Card';
import { RecordRow } from '@/ui/kit/RecordRow';
import { Section } from '@/ui/kit/Section';
import { ListRows } from '@/ui/list/ListRows';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { joined } from '../joined';

interface Props {
  portal: BookPortal;
  customerId: string;
  /** Only the papers of this policy. */
  policyId?: string;
}

/** The papers that insurers issued to a client. */
export function ClientDocumentsCard({ portal, customerId, policyId }: Props) {
  const { t, td, date, language } = useTranslation();
  const { data } = useLoad(() => PartnerBook[portal].clientDocuments(customerId), [portal, customerId]);
  if (!data) return null;
  const shown = data.filter(({ policy_id }) => !policyId || policy_id === policyId);
  return (
    <Section title={t('ptClientDocuments')}>
      {shown.length === 0 ? (
        <Card>
          <Text color={colors.neutral600}>{t('ptNoClientDocuments')}</Text>
        </Card>
      ) : (
        <ListRows
          apart={false}
          rows={shown}
          keyOf={({ id }) => id}
          draw={(document) => {
            const { document_number, policy_number, issued_at, is_current, status, download_url } = document;
            const title = (language === 'fr' && document.title_fr) || document.title || '—';
            const open = (url: string) => openDocumentUrl(url, title, document_number ?? undefined);
            return (
              <RecordRow
                icon="file-text"
                title={title}
                subtitle={joined(document_number, policy_number, date(issued_at))}
                status={is_current ? td(`docStatus_${status}`, status) : t('ptDocNotCurrent')}
                onPress={download_url ? () => open(download_url) : undefined}
              />
            );
          }}
        />
      )}
    </Section>
  );
}
