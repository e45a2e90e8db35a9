/*
 * Reads and fills in the identity record of the person who is signed in. Details and documents are
 * sent separately, and `submit` then hands in the whole without repeating them. All three writes
 * name `identity` as what they change.
 */
import type { SentList } from '../domain/json';
import { api } from '../request';
import { patch, post } from './calls';

export interface KycIdentifier {
  type?: string | null;
  masked_value?: string | null;
  verified_at?: string | null;
}

export interface KycDocument {
  id: string;
  purpose?: string | null;
  scan_status?: string | null;
}

export interface KycRequirement {
  requirement_code: string;
  applies_to?: string | null;
  mandatory?: boolean | null;
  satisfied?: boolean | null;
}

export interface KycSubmission {
  status?: string | null;
  expires_at?: string | null;
  expired_at?: string | null;
  kyc_level?: string | null;
  submitted_at?: string | null;
  documents?: SentList<KycDocument>;
  requirements?: SentList<KycRequirement>;
  missing_requirements?: SentList<string>;
  remediation_reason?: string | null;
  notes?: string | null;
}

/**
 * Every field is optional, which lets `profile` answer with an empty object for somebody new.
 * Readers must expect any of them to be absent.
 */
export interface KycRecord {
  status?: string | null;
  legal_name?: string | null;
  date_of_birth?: string | null;
  national_id_number?: string | null;
  city?: string | null;
  identifiers?: SentList<KycIdentifier>;
  submission?: KycSubmission | null;
}

/** The person's own identity check. */
export const KycApi = {
  /** Nothing is written down yet about somebody new. */
  profile: async (): Promise<KycRecord> => (await api<KycRecord | null>('/mobile/kyc/profile')) ?? {},
  saveProfile: (fields: object) => patch<KycRecord>('/mobile/kyc/profile', fields, { changes: 'identity' }),
  // Sends the id of a document, not its content, so the document must exist beforehand. `extra` is
  // spread first so that it cannot replace `document_id` or `purpose`.
  attachDocument: (document_id: string, purpose: string, extra: Readonly<Record<string, string>> = {}) =>
    post('/mobile/kyc/documents', { ...extra, document_id, purpose }, { changes: 'identity' }),
  // Empty notes become undefined, so they are not sent as an empty text.
  submit: (notes?: string) =>
    post('/mobile/kyc/submission', { notes: notes || undefined }, { changes: 'identity' }),
};
