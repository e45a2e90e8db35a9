/*
 * Describes the records of an agent's book and holds the calls that read and change it. Lists come
 * through `apiList` and single records through `api`, while writes name in `changes` the kinds of
 * data they touch. The two calls that ask for money, a payment request and a withdrawal, also take
 * an idempotency key from the caller. `PortfolioClient`, `RenewalDue` and `PartnerDashboard` serve
 * the broker's calls as well, so a change to them reaches both portals.
 */
import type { SentList } from '../domain/json';
import type { MinorAmount } from '../domain/purchaseRecords';
import type { WithdrawalOrder } from '../purchase/withdrawalKeys';
import { api, apiList } from '../request';
import { patch, path, post } from './calls';
import type { CommissionRecord } from './partnerBook';

/**
 * Serves both as the answer of `profile` and as the body of `submitProfile`, so a field added here
 * can be read and also sent.
 */
export interface AgentProfile {
  agent_code?: string | null;
  status?: string | null;
  full_name?: string | null;
  national_id_number?: string | null;
  /** Where earnings are paid out. */
  momo_phone_e164?: string | null;
  compliance_items?: SentList<{ label?: string | null; status?: string | null }>;
  email?: string | null;
  parent_entity_name?: string | null;
  region?: string | null;
}

/** One figure of a partner's home, already formatted by the server. */
export interface KpiMetric {
  key?: string | null;
  label?: string | null;
  value?: string | number | null;
  tone?: string | null;
  href?: string | null;
}

/**
 * The answer of the agent's and of the broker's dashboard call. The metrics may be missing
 * altogether, which a home screen has to bear.
 */
export interface PartnerDashboard {
  metrics?: SentList<KpiMetric>;
}

/**
 * Only `id` is certain; the other members may be missing or null. `BrokerClient` extends this type
 * with the client's policies.
 */
export interface PortfolioClient {
  id: string;
  full_name?: string | null;
  phone_e164?: string | null;
  city?: string | null;
  kyc_status?: string | null;
  /** The client belongs to this partner for good. */
  origin_locked?: boolean | null;
  ownership?: string | null;
  customer_type?: string | null;
  producer_user_id?: string | null;
  producer_name?: string | null;
  renewal_due_at?: string | null;
  outstanding_minor?: MinorAmount;
  carrier_ids?: SentList<string>;
  line_codes?: SentList<string>;
  /** The same person in the customer directory. */
  party_id?: string | null;
  active_policies?: number | null;
  policies?: number | null;
  allowed_actions?: SentList<string>;
}

/** Under the id of the policy that is due. */
export interface RenewalDue {
  id: string;
  customer_id?: string | null;
  customer_name?: string | null;
  policy_number?: string | null;
  expires_at?: string | null;
  /** Negative once the cover has ended. */
  days_remaining?: number | null;
  status?: string | null;
}

/** Where a sale and its payment stand. */
export interface PaymentState {
  /**
   * Kept apart from `SaleRecord` so that code which needs only these two states can accept a sale
   * or any other object that has them. They are separate fields: neither can be derived from the
   * other here.
   */
  status?: string | null;
  payment_status?: string | null;
}

export interface SaleRecord extends PaymentState {
  id: string;
  product?: string | null;
  premium_minor?: MinorAmount;
  customer_name?: string | null;
  payment_phone_e164?: string | null;
  payment_verified_at?: string | null;
  payment_failure_reason?: string | null;
  proposal_id?: string | null;
  policy_id?: string | null;
  commission_minor?: MinorAmount;
  commission_status?: string | null;
}

export interface WithdrawalRecord {
  id: string;
  status?: string | null;
  amount_minor?: MinorAmount;
  provider?: string | null;
  destination_phone?: string | null;
  requested_at?: string | null;
  reviewed_at?: string | null;
  processing_at?: string | null;
  paid_at?: string | null;
  failed_at?: string | null;
  failure_reason?: string | null;
  reason?: string | null;
  payout_number?: string | null;
  reference?: string | null;
  transaction_reference?: string | null;
  estimated_settlement_at?: string | null;
  estimated_settlement_text?: string | null;
}

/** What the server knows of the records that an agent made in the field. */
export interface OfflineSubmission {
  id: string;
  type?: string | null;
  local_reference?: string | null;
  status?: string | null;
  error?: string | null;
  updated_at?: string | null;
}

/** The agent's own book: profile, clients, sales, commissions and withdrawals. */
export const AgentApi = {
  profile: () => api<AgentProfile>('/mobile/agent/profile'),
  // The purpose goes in as `stepUpIfGranted`, while `requestWithdrawal` gives its own as
  // `stepUpPurpose`. These are two different options of the request, so do not swap them.
  submitProfile: (profile: AgentProfile) =>
    patch<AgentProfile>('/mobile/agent/profile', profile, {
      changes: 'profile',
      stepUpIfGranted: 'PAYOUT_DESTINATION_CHANGE',
    }),
  dashboard: () => api<PartnerDashboard>('/mobile/agent/dashboard'),
  clients: () => apiList<PortfolioClient>('/mobile/agent/clients'),
  client: (id: string) => api<PortfolioClient>(path`/mobile/agent/clients/${id}`),
  // A new sale is labelled as touching more than the sales: commissions, quotes and proposals are
  // named too. Leaving one out would hide that effect from whatever acts on `changes`.
  createSale: (sale: { customer_id: string; product: string; payment_phone_e164: string }) =>
    post<SaleRecord>('/mobile/agent/sales', sale, {
      changes: ['sales', 'commissions', 'quotes', 'proposals'],
    }),
  // The tenant travels in the request options and is not part of the address.
  sale: (id: string, tenant?: string) => api<SaleRecord>(path`/mobile/agent/sales/${id}`, { tenant }),
  // The caller makes the key and has to pass the same one when it repeats the same request; with a
  // new key the server could not recognise the repeat. The sale is named by the address alone, so
  // there is no body.
  requestPayment: (id: string, idempotencyKey: string) =>
    post<SaleRecord>(path`/mobile/agent/sales/${id}/payment-request`, undefined, {
      changes: ['sales', 'commissions'],
      idempotencyKey,
    }),
  renewals: () => apiList<RenewalDue>('/mobile/agent/renewals'),
  commissions: () => apiList<CommissionRecord>('/mobile/agent/commissions'),
  withdrawals: (tenant?: string | null) => apiList<WithdrawalRecord>('/mobile/agent/withdrawals', { tenant }),
  // Unlike in `withdrawals`, the tenant cannot be left out here, only given as null, so each
  // caller has to decide for whom the money is asked. The key follows the same rule as in
  // `requestPayment`: one withdrawal, one key, also when it is sent again.
  requestWithdrawal: (order: WithdrawalOrder, idempotencyKey: string, tenant: string | null) =>
    post<WithdrawalRecord>('/mobile/agent/withdrawals', order, {
      tenant,
      changes: ['withdrawals', 'commissions'],
      idempotencyKey,
      stepUpPurpose: 'COMMISSION_WITHDRAWAL',
    }),
  offlineQueue: () => apiList<OfflineSubmission>('/mobile/agent/offline-queue'),
  // Takes the `id` of an entry of `offlineQueue`, not its `local_reference`.
  retryOffline: (id: string) =>
    post<OfflineSubmission>(path`/mobile/agent/offline-queue/${id}/retry`, undefined, {
      changes: 'offlineRecords',
    }),
};
