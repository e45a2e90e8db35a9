/*
 * Sends the reference of an insurance document, with its token if there is one, to the public
 * check, and describes the answer.
 */
import { post } from './calls';

/**
 * Nothing here is certain to come, not even `status`, so a reader must allow for each member being
 * absent or null.
 */
export interface VerificationResult {
  status?: string | null;
  product_name?: string | null;
  product_class?: string | null;
  carrier_name?: string | null;
  coverage_starts_at?: string | null;
  coverage_ends_at?: string | null;
  checked_at?: string | null;
  document?: VerifiedDocument | null;
}

export interface VerifiedDocument {
  title_en?: string | null;
  title_fr?: string | null;
  issuer_name?: string | null;
  issuer_logo_url?: string | null;
  document_number?: string | null;
  masked_document_number?: string | null;
  policy_reference?: string | null;
  holder?: string | null;
  vehicle?: string | null;
  issued_at?: string | null;
  valid_from?: string | null;
  valid_until?: string | null;
  replaced_by?: string | null;
  revoked_at?: string | null;
  sha256?: string | null;
  signature_status?: string | null;
}

/** Anyone may ask whether an insurance document is genuine. */
export const PublicApi = {
  // An empty token becomes undefined, which JSON leaves out: the server then gets no token instead
  // of an empty one.
  verifyDocument: (reference: string, token?: string) =>
    post<VerificationResult>('/public/verify', { reference, token: token || undefined }, { anonymous: true }),
};
