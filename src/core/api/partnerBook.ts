import type { MinorAmount, QuoteRecord } from '../domain/purchaseRecords';
import { apiList } from '../request';
import { path, post } from './calls';

export interface PartnerPolicy {
  id: string;
  /** No number until the insurer has given one. */
  policy_number?: string | null;
  status?: string | null;
  customer_id?: string | null;
  customer_name?: string | null;
  /** Who claims when a claim is filed for the customer. */
  party_id?: string | null;
  carrier_id?: string | null;
  carrier_name?: string | null;
  line_code?: string | null;
  premium_minor?: MinorAmount;
  coverage_starts_at?: string | null;
  coverage_ends_at?: string | null;
  issued_at?: string | null;
}

export interface PartnerClaim {
  id: string;
  claim_number?: string | null;
  status?: string | null;
  policy_id?: string | null;
  policy_number?: string | null;
  customer_name?: string | null;
  carrier_name?: string | null;
  carrier_logo_url?: string | null;
  priority?: string | null;
  loss_occurred_at?: string | null;
  submitted_at?: string | null;
  estimated_loss_minor?: MinorAmount;
  approved_amount_minor?: MinorAmount;
}

export interface PartnerProposal {
  id: string;
  proposal_number?: string | null;
  status?: string | null;
  customer_id?: string | null;
  customer_name?: string | null;
  carrier_name?: string | null;
  carrier_logo_url?: string | null;
  line_code?: string | null;
  total_minor?: MinorAmount;
  submitted_at?: string | null;
  created_at?: string | null;
  /** Once the application has become a policy. */
  policy_id?: string | null;
}

export interface PartnerQuote extends Pick<QuoteRecord, 'status' | 'lifecycle_state' | 'expires_at'> {
  id: string;
  customer_name?: string | null;
  line_code?: string | null;
  /** None while no offer is priced. */
  best_premium_minor?: MinorAmount;
  /** The number of offers. */
  offers?: number | null;
  created_at?: string | null;
  channel?: string | null;
}

export interface ClientDocument {
  id: string;
  title?: string | null;
  title_fr?: string | null;
  document_number?: string | null;
  policy_id?: string | null;
  policy_number?: string | null;
  issued_at?: string | null;
  /** False once another one has taken its place. */
  is_current?: boolean | null;
  status?: string | null;
  download_url?: string | null;
}

/** A claim that a partner files for a customer. */
export interface AssistedClaimRequest {
  policy_id: string;
  claimant_party_id?: string | null;
  loss_occurred_at: string;
  loss_details: { description: string };
  loss_location?: string;
  estimated_loss_minor?: number;
  /** The same one gives the same claim again. */
  idempotency_key: string;
}

/** What the partner earns with one sale, or one part of it. */
export interface CommissionRecord {
  id: string;
  status: string;
  currency?: string | null;
  /** Before anything is taken back. */
  amount_minor: MinorAmount;
  clawed_back_minor?: MinorAmount;
  paid_minor?: MinorAmount;
  rate_bps?: number | null;
  premium_minor?: MinorAmount;
  basis?: string | null;
  reason?: string | null;
  rule_version?: string | null;
  statement_number?: string | null;
  sale_at?: string | null;
  issued_at?: string | null;
  accrued_at?: string | null;
  available_at?: string | null;
  payable_at?: string | null;
  paid_at?: string | null;
  policy_id?: string | null;
  policy_number?: string | null;
  proposal_id?: string | null;
  quote_id?: string | null;
  /** The policy, proposal or quote that it comes from. */
  source_id?: string | null;
  customer_id?: string | null;
  customer_name?: string | null;
  carrier_id?: string | null;
  carrier_name?: string | null;
  product_name?: string | null;
  line_code?: string | null;
  policy_status?: string | null;
  producer_id?: string | null;
  producer_name?: string | null;
  branch_id?: string | null;
  branch_name?: string | null;
}

export type BookPortal = 'agent' | 'broker';

const bookOf = (portal: BookPortal) => ({
  quotes: () => apiList<PartnerQuote>(`/mobile/partner/${portal}/quotes`),
  policies: () => apiList<PartnerPolicy>(`/mobile/partner/${portal}/policies`),
  proposals: () => apiList<PartnerProposal>(`/mobile/partner/${portal}/proposals`),
  claims: () => apiList<PartnerClaim>(`/mobile/partner/${portal}/claims`),
  clientDocuments: (customerId: string) =>
    apiList<ClientDocument>(path`/mobile/partner/${portal}/clients/${customerId}/documents`),
  reportClaim: (claim: AssistedClaimRequest) =>
    post<PartnerClaim>(`/mobile/partner/${portal}/claims`, claim, { changes: 'claims' }),
});

/** The records of a partner's clients. Agents and brokers ask for them in the same way. */
export const PartnerBook = { agent: bookOf('agent'), broker: bookOf('broker') };

/** Commissions, with what they lack taken from their policies. A book that does not come hides none of them. */
export async function withPolicyFacts(
  commissions: Promise<readonly CommissionRecord[]>,
  book: Promise<readonly PartnerPolicy[]>,
  more: (row: CommissionRecord, policy?: PartnerPolicy) => Partial<CommissionRecord>,
): Promise<CommissionRecord[]> {
  const [rows, policies] = await Promise.all([commissions, book.catch(() => [])]);
  const byId = new Map(policies.map((policy) => [policy.id, policy]));
  return rows.map((row) => {
    const policy = row.policy_id ? byId.get(row.policy_id) : undefined;
    return {
      ...row,
      policy_number: row.policy_number ?? policy?.policy_number ?? null,
      customer_id: row.customer_id ?? policy?.customer_id ?? null,
      customer_name: row.customer_name ?? policy?.customer_name ?? null,
      carrier_id: row.carrier_id ?? policy?.carrier_id ?? null,
      carrier_name: row.carrier_name ?? policy?.carrier_name ?? null,
      line_code: row.line_code ?? policy?.line_code ?? null,
      premium_minor: row.premium_minor ?? policy?.premium_minor ?? null,
      issued_at: row.issued_at ?? policy?.issued_at ?? null,
      ...more(row, policy),
    };
  });
}
