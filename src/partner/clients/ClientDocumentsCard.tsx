/*
 * Lists the documents of one client and opens them on a press. All of the client's documents are
 * loaded and the policy is picked out afterwards, so another policyId needs no new request.
 */
import { type BookPortal, PartnerBook } from '@/core/api/partnerBook';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { openDocumentUrl } from '@/ui/documents/openDocument';
import { joined } from '../joined';
import { RecordSection } from '../RecordSection';

interface Props {
  /**
   * Chooses the part of PartnerBook that is asked, and so belongs to what the load depends on.
   */
  portal: BookPortal;
  customerId: string;
  /** Only the papers of this policy. */
  policyId?: string;
}

/** The papers that insurers issued to a client. */
export function ClientDocumentsCard({ portal, customerId, policyId }: Props) {
  const { t, td, date, language } = useTranslation();
  const documents = useLoad(() => PartnerBook[portal].clientDocuments(customerId), [portal, customerId]);
  // Stays undefined while there is no data, so that a list not yet loaded differs from an empty
  // one.
  const shown = documents.data?.filter(({ policy_id }) => !policyId || policy_id === policyId);
  return (
    <RecordSection
      title={t('ptClientDocuments')}
      none={t('ptNoClientDocuments')}
      records={{ ...documents, data: shown }}
      row={({ document_number, policy_number, issued_at, is_current, status, download_url, ...document }) => {
        // `document` is the rest of the record, not the browser's global. An empty French title
        // falls back to the general one.
        const title = (language === 'fr' && document.title_fr) || document.title || '—';
        const open = (url: string) => openDocumentUrl(url, title, document_number ?? undefined);
        // Without a download address the row cannot be pressed.
        return {
          icon: 'file-text',
          title,
          subtitle: joined(document_number, policy_number, date(issued_at)),
          status: is_current ? td(`docStatus_${status}`, status) : t('ptDocNotCurrent'),
          onPress: download_url ? () => open(download_url) : undefined,
        };
      }}
    />
  );
}
