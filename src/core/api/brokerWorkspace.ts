import { listOf, recordOf, type SentList } from '../domain/json';
import { api, apiRecord } from '../request';
import type { PortfolioClient } from './agent';
import type { CommissionStatement } from './broker';
import { path, post } from './calls';
import { type CommissionRecord, PartnerBook, withPolicyFacts } from './partnerBook';

export interface StaffMember {
  membership_id: string;
  user_id?: string | null;
  full_name?: string | null;
  role_code?: string | null;
  phone_e164?: string | null;
  status?: string | null;
  since?: string | null;
  is_me?: boolean | null;
}

export interface StaffInvitation {
  id: string;
  recipient?: string | null;
  role_code?: string | null;
  expires_at?: string | null;
}

export interface StaffRoster {
  members?: SentList<StaffMember>;
  pending_invitations?: SentList<StaffInvitation>;
  /** Whether this person may invite and administer the firm's staff. */
  can_invite?: boolean | null;
}

const book = PartnerBook.broker;

const commissions = () =>
  api<{
    accruals?: SentList<CommissionRecord>;
    statements?: SentList<CommissionStatement>;
  }>('/mobile/partner/broker/commissions');

export interface NewBrokerClient {
  full_name: string;
  phone_e164: string;
  city: string;
  /** The paper or recording that holds the client's consent. */
  consent_reference: string;
}

/** What a broker's firm works with, beside what `BrokerApi` holds. */
export const BrokerWorkspaceApi = {
  ...book,
  staff: () => apiRecord<StaffRoster>('/mobile/partner/broker/staff'),
  /** Only this answer ever holds the code that the new colleague needs. */
  inviteStaff: (invitation: { recipient_phone_e164: string }) =>
    post<{ recipient?: string | null; invite_code?: string | null }>(
      '/mobile/partner/broker/staff/invitations',
      invitation,
      { changes: 'staff' },
    ),
  createClient: (client: NewBrokerClient) =>
    post<PortfolioClient>('/mobile/broker/clients', client, { changes: 'clients' }),
  commissions,
  /** Beside what every statement says, whatever the server adds. */
  statement: async (id: string) =>
    recordOf(await api(path`/mobile/broker/statements/${id}`, { asSent: true })),
  commissionLedger: () =>
    withPolicyFacts(
      commissions().then(({ accruals }) => listOf(accruals)),
      book.policies(),
      ({ producer_id = null, producer_name = null }) => ({ producer_id, producer_name }),
    ),
};
