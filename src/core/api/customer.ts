/*
 * Gathers the calls around a customer's account: signing out everywhere, push tokens, lists,
 * identity checks and file uploads. Some members only hand on to the institutions and support
 * modules. A large file takes three steps in order: `startUpload` gives the id, `putChunk` sends
 * the parts under it, and `finalizeUpload` closes it. The session id can then be attached to a
 * claim as evidence.
 */
import type { SavedQuoteSummary } from '../domain/purchaseRecords';
import { rows } from '../page';
import { api } from '../request';
import { patch, path, post, put } from './calls';
import type { ClaimRecord, EvidenceRequirement } from './claims';
import { InstitutionsApi } from './institutions';
import type { KycRecord } from './kyc';
import type { NotificationRecord } from './notifications';
import { type NewSupportCase, SupportApi } from './support';

export interface StoredFile {
  category: string;
  mime_type: string;
  file_base64: string;
}

export interface UploadSession {
  resource_type: string;
  mime_type: string;
  total_chunks: number;
  total_size_bytes: number;
}

/** A file on the server, sent whole or in chunks, becomes evidence of a claim. */
export type ClaimEvidenceInput = { evidence_type: string; purpose: 'CLAIM_EVIDENCE' } & (
  | { upload_session_id: string }
  | { document_id: string }
);

async function list<T>(address: string): Promise<T[]> {
  return rows<T>(await api(address));
}

export const CustomerApi = {
  logoutAll: () => post('/auth/mobile/logout-all', undefined, { stepUpIfGranted: 'SIGN_OUT_EVERYWHERE' }),
  registerPushToken: (token: string) =>
    post('/mobile/account/push-tokens', { token, provider: 'expo', platform: 'android' }),

  institutions: InstitutionsApi.list,
  claims: () => list<ClaimRecord>('/mobile/claims'),
  quotes: () => list<SavedQuoteSummary>('/mobile/quotes'),
  notifications: () => list<NotificationRecord>('/mobile/notifications'),
  evidenceRequirements: (claimId: string) =>
    list<EvidenceRequirement>(path`/mobile/claims/${claimId}/evidence-requirements`),
  createSupportCase: (input: NewSupportCase) => SupportApi.create(input),

  kyc: () => api<KycRecord>('/mobile/kyc/profile'),
  // A PATCH is remembered by address without its body, so a different identifier replaces an
  // unanswered one and gets a new key.
  addIdentifier: (identifier: object) =>
    patch<KycRecord>('/mobile/kyc/profile', identifier, { changes: 'identity' }),
  // `extra` is spread first, so it can add members but never replace the document or its purpose.
  attachKycDocument: (document_id: string, purpose: string, extra: object = {}) =>
    post('/mobile/kyc/documents', { ...extra, document_id, purpose }, { changes: 'identity' }),
  submitKyc: (notes?: string) =>
    post('/mobile/kyc/submission', { notes: notes || undefined }, { changes: 'identity' }),

  uploadDocument: (document: StoredFile) =>
    post<{ id: string }>('/mobile/documents', document, { timeoutMs: 60000 }),
  startUpload: (session: UploadSession) => post<{ id: string }>('/mobile/uploads', session),
  // `idempotent: false` overrides the default in `write`, so no order is remembered and no chunk
  // text is held for a repeat. The index in the address tells the parts apart. A minute is allowed
  // for each.
  putChunk: (id: string, index: number, data: string) =>
    put(path`/mobile/uploads/${id}/chunks/${index}`, { data }, { idempotent: false, timeoutMs: 60000 }),
  finalizeUpload: (id: string) =>
    post(path`/mobile/uploads/${id}/finalize`, undefined, { idempotent: false, timeoutMs: 60000 }),
  attachClaimEvidence: (claimId: string, evidence: ClaimEvidenceInput) =>
    post(path`/mobile/claims/${claimId}/evidence`, evidence, { changes: 'claims' }),
};
