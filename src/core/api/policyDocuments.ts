import type { SentList } from '../domain/json';
import { api } from '../request';
import { path } from './calls';

export type DocumentGroup = 'POLICY_PACK' | 'CERTIFICATES' | 'SERVICING' | 'CLAIMS' | 'FINANCIAL';

export interface PolicyDocumentRecord {
  id: string;
  title?: string | null;
  title_fr?: string | null;
  /** The vehicle or the person that the document is about. */
  subject_label?: string | null;
  document_type_code?: string | null;
  status?: string | null;
  is_current?: boolean | null;
  issued_at?: string | null;
  document_number?: string | null;
  language?: string | null;
  /** Others can verify the document under this reference. */
  verification_code?: string | null;
  /** The link in the document's QR code. */
  verification_url?: string | null;
  is_carrier_original?: boolean | null;
  replaced_by?: string | null;
  download_url?: string | null;
}

export interface DocumentGroupRecord {
  group?: DocumentGroup | string | null;
  documents?: SentList<PolicyDocumentRecord>;
  /** Earlier versions. */
  history?: SentList<PolicyDocumentRecord>;
}

export interface PolicyDocumentSet {
  groups?: SentList<DocumentGroupRecord>;
  packs?: SentList<{ items?: SentList<{ state?: string | null }> }>;
  /** Says that there is a pack; its link is asked for when it is wanted. */
  pack_download_url?: string | null;
  /** Files that the customer sent in. */
  evidence?: SentList<{ id: string; category?: string | null; uploaded_at?: string | null }>;
}

type Filters = Readonly<Record<string, string | number | boolean | null | undefined>>;

/** The documents of one of the customer's own policies. */
export const PolicyDocumentsApi = {
  list(policyId: string, filters: Filters = {}): Promise<PolicyDocumentSet> {
    const wanted = Object.entries(filters).flatMap(([name, value]) => (value ? [[name, String(value)]] : []));
    const query = new URLSearchParams(wanted).toString();
    return api(path`/mobile/policies/${policyId}/documents` + (query && `?${query}`));
  },
  packUrl: (policyId: string, manifest?: string) =>
    api<{ url?: string | null }>(
      path`/mobile/policies/${policyId}/documents/pack` + (manifest ? path`?manifest=${manifest}` : ''),
    ),
};
