import { api } from '../request';
import { path, post } from './calls';

export interface DocumentRecord {
  id: string;
  label?: string | null;
  status?: string | null;
  /** Others can verify the document under this reference. */
  share_reference?: string | null;
  issued_at?: string | null;
  expires_at?: string | null;
}

/** A link that opens the document for a short time. */
export interface DocumentAccess {
  signed_url?: string | null;
  url?: string | null;
  label?: string | null;
  share_reference?: string | null;
}

/** The customer's own documents. */
export const DocumentsApi = {
  show: (id: string) => api<DocumentRecord>(path`/mobile/documents/${id}`),
  access: (id: string) => post<DocumentAccess>(path`/mobile/documents/${id}/access`),
};
