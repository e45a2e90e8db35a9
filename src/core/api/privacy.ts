import { apiList } from '../request';
import { post, put } from './calls';

export interface ConsentRecord {
  purpose: string;
  granted?: boolean | null;
  updated_at?: string | null;
  /** The version of the privacy notice that the choice was made under. */
  notice_version?: string | null;
}

export type PrivacyRequestType = 'EXPORT' | 'DELETE';

export interface PrivacyRequest {
  id: string;
  type?: string | null;
  reference?: string | null;
  created_at?: string | null;
  due_on?: string | null;
  status?: string | null;
}

/** The person's own consents, and requests for their data. */
export const PrivacyApi = {
  consents: () => apiList<ConsentRecord>('/mobile/account/consents'),
  saveConsents: (consents: readonly { purpose: string; granted: boolean }[]) =>
    put('/mobile/account/consents', { consents }),
  requests: () => apiList<PrivacyRequest>('/mobile/account/privacy-requests'),
  createRequest: (type: PrivacyRequestType) =>
    post<PrivacyRequest | null>('/mobile/account/privacy-requests', { type }, { changes: 'privacyRequests' }),
};
