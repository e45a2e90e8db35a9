import { api } from '../request';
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
  members?: readonly StaffMember[] | null;
  pending_invitations?: readonly StaffInvitation[] | null;
  /** Whether this person may invite and administer the firm's staff. */
  can_invite?: boolean | null;
}

const book = PartnerBook.broker;

const commissions = () =>
  api<{
    accruals?: readonly CommissionRecord[] | null;
    statements?: readonly CommissionStatement[] | null;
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
  staff: () => api<StaffRoster>('/mobile/partner/broker/staff'),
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
  statement: (id: string) => api<Readonly<Record<string, unknown>>>(path`/mobile/broker/statements/${id}`),
  commissionLedger: () =>
    withPolicyFacts(
      commissions().then(({ accruals }) => accruals ?? []),
      book.policies(),
      ({ producer_id = null, producer_name = null }) => ({ producer_id, producer_name }),
    ),
};
