import type { SentList } from '../domain/json';
import { api, apiList } from '../request';
import { path, post } from './calls';
import { timeFor } from './uploads';

export interface SupportMessage {
  id: string;
  /** "CUSTOMER" for the user; anything else is the support team. */
  sender?: string | null;
  body?: string | null;
  created_at?: string | null;
}

export interface SupportAttachment {
  id: string;
  file_name?: string | null;
  status?: string | null;
}

export interface SupportCase {
  id: string;
  reference?: string | null;
  subject?: string | null;
  description?: string | null;
  status?: string | null;
  category?: string | null;
  priority?: string | null;
  created_at?: string | null;
  messages?: SentList<SupportMessage>;
  attachments?: SentList<SupportAttachment>;
}

export interface NewSupportCase {
  subject: string;
  description: string;
  category: string;
  priority?: string;
  claim_id?: string;
  payment_id?: string;
  policy_id?: string;
  /** The case that an escalation follows up. */
  parent_case_id?: string;
}

export interface SupportContacts {
  email?: string | null;
  partner_email?: string | null;
  phone?: string | null;
  whatsapp?: string | null;
  whatsapp_url?: string | null;
}

/** The person's own support cases. */
export const SupportApi = {
  list: () => apiList<SupportCase>('/mobile/support/cases'),
  show: (id: string) => api<SupportCase>(path`/mobile/support/cases/${id}`),
  create: (input: NewSupportCase) =>
    post<SupportCase>('/mobile/support/cases', input, { changes: 'supportCases' }),
  reply: (id: string, body: string) =>
    post<SupportCase>(path`/mobile/support/cases/${id}/messages`, { body }, { changes: 'supportCases' }),
  upload: (id: string, form: FormData, bytes: number) =>
    post<SupportCase>(path`/mobile/support/cases/${id}/attachments`, form, {
      changes: 'supportCases',
      timeoutMs: timeFor(bytes),
    }),
};

let contacts: Promise<SupportContacts | null> | undefined;

/** How to reach support, the same for everybody. */
export const SupportContactsApi = {
  /** Asked once for the app's run. A failure gives null, and the next call asks again. */
  get(): Promise<SupportContacts | null> {
    contacts ??= api<SupportContacts>('/public/support-contacts', { anonymous: true }).catch(() => {
      contacts = undefined;
      return null;
    });
    return contacts;
  },
};
