/*
 * Gives an insurer's staff their products, proposals, policies, payments and partners, and lets
 * them decide on issuance and claims. Lists and single records are plain reads. Decisions go
 * through `post`, which holds an idempotency key until the server has clearly answered and then
 * notes the kinds of records named in `changes`, so that screens showing them load again. A claim
 * decision takes two calls: one proposes it, another approves it by the ids of claim and decision.
 */
import type { SentList } from '../domain/json';
import type { MinorAmount } from '../domain/purchaseRecords';
import type { LocalizedValue } from '../domain/text';
import { api, apiList } from '../request';
import { path, post, type WriteOptions } from './calls';
import type { PartnerPolicy } from './partnerBook';

export interface CarrierProduct {
  id: string;
  name?: LocalizedValue;
  code?: string | null;
  version?: string | number | null;
  line_code?: string | null;
  status?: string | null;
  effective_from?: string | null;
  effective_until?: string | null;
  carrier_name?: string | null;
  policies_in_force?: number | null;
  tariffs?: SentList<{
    id: string;
    version?: string | number | null;
    status?: string | null;
    effective_from?: string | null;
  }>;
  /** Whether this person may pause and resume its sale. */
  can_toggle?: boolean | null;
}

export interface CarrierProposal {
  id: string;
  /** The number of the application; issuance cases and payments name it too. */
  reference?: string | null;
  customer_name?: string | null;
  product?: LocalizedValue;
  line_code?: string | null;
  status?: string | null;
  quote_status?: string | null;
  premium_minor?: MinorAmount;
  submitted_at?: string | null;
  created_at?: string | null;
}

/**
 * A decision as it is read back, with an id of its own. `ClaimDecision` is the form that is sent:
 * there the decision and its rationale are required, while here both may be absent.
 */
export interface ClaimDecisionProposal {
  id: string;
  decision?: string | null;
  approved_amount_minor?: MinorAmount;
  reason_code?: string | null;
  rationale?: string | null;
  proposed_by_me?: boolean | null;
}

export interface CarrierClaim {
  id: string;
  claim_number?: string | null;
  status?: string | null;
  customer_name?: string | null;
  policy_number?: string | null;
  loss_occurred_at?: string | null;
  loss_location?: string | null;
  description?: string | null;
  estimated_loss_minor?: MinorAmount;
  approved_amount_minor?: MinorAmount;
  /** What this person may do with the claim now. */
  actions?: SentList<string>;
  pending_decision?: ClaimDecisionProposal | null;
  deductible_minor?: MinorAmount;
  deductibles?: SentList<{
    name?: LocalizedValue;
    code?: string | null;
    deductible_minor?: MinorAmount;
    limit_minor?: MinorAmount;
  }>;
  timeline?: SentList<{ occurred_at?: string | null; to_status?: string | null }>;
}

export interface ClaimDecision {
  decision: string;
  approved_amount_minor?: number | null;
  reason_code?: string | null;
  rationale: string;
}

export interface CarrierEvidenceItem {
  document_id: string;
  evidence_type?: string | null;
  category?: string | null;
  submitted_at?: string | null;
  /** False while the file is still scanned for harm. */
  downloadable?: boolean | null;
  status?: string | null;
}

export interface CarrierPayment {
  id: string;
  reference?: string | null;
  customer_name?: string | null;
  proposal_number?: string | null;
  provider?: string | null;
  amount_minor?: MinorAmount;
  status?: string | null;
  reconciliation_status?: string | null;
  exception_code?: string | null;
  created_at?: string | null;
  reconciled_at?: string | null;
}

export interface ReconciliationSummary {
  succeeded_minor?: MinorAmount;
  reconciled_minor?: MinorAmount;
  unreconciled_count?: number | null;
  exception_count?: number | null;
}

export interface DistributionPartner {
  id: string;
  name?: LocalizedValue;
  type?: string | null;
  status?: string | null;
  licence_number?: string | null;
  agreement_number?: string | null;
  agreement_status?: string | null;
  policies?: number | null;
  premium_minor?: MinorAmount;
}

/**
 * Only for addresses without inserted values, in plain template strings. Inside `path` it would be
 * escaped as a single segment, `%2Fmobile%2Fpartner%2Fcarrier`, which is why the addresses with an
 * id spell the prefix out.
 */
const BASE = '/mobile/partner/carrier';

/** Without it the server may ask the person to verify first, and then for the same call again. */
const ISSUING: WriteOptions = {
  stepUpIfGranted: 'carrier_issuance',
  changes: ['issuance', 'proposals', 'policies', 'payments'],
};
/**
 * Shared by the claim writes below. `write` takes `changes` out by destructuring and leaves this
 * object as it is. The change is noted after a failure too, because a lost answer may hide a write
 * that was carried out.
 */
const CLAIMS: WriteOptions = { changes: 'claims' };

/** What an insurer's people work with, beside what `CarrierApi` holds. */
export const CarrierWorkspaceApi = {
  products: () => apiList<CarrierProduct>(`${BASE}/products`),
  // The wanted state is sent, not a toggle: sending `active: false` twice asks for the same thing.
  // The reason is part of the body, so another wording after a lost answer counts as another
  // order.
  setProductActive: (id: string, active: boolean, reason: string) =>
    post<CarrierProduct>(
      path`/mobile/partner/carrier/products/${id}/status`,
      { active, reason },
      { changes: 'products' },
    ),
  proposals: () => apiList<CarrierProposal>(`${BASE}/proposals`),
  policies: () => apiList<PartnerPolicy>(`${BASE}/policies`),
  // Read with `api` and not `apiList`, because the summary comes beside the items and a plain list
  // would have no place for it. Either may be absent.
  payments: () =>
    api<{ items?: SentList<CarrierPayment>; summary?: ReconciliationSummary | null }>(`${BASE}/payments`),
  partners: () => apiList<DistributionPartner>(`${BASE}/partners`),

  // Without an approval the body is `{}`, not empty. Adding a `carrier_reference` after a lost
  // answer changes the body, so that press gets a new key and no longer counts as a repeat of the
  // first. The answer itself may be null.
  approveIssuance: (id: string, approval: { carrier_reference?: string } = {}) =>
    post<{ policy_number?: string | null } | null>(
      path`/mobile/partner/carrier/issuance/${id}/approve`,
      approval,
      ISSUING,
    ),
  rejectIssuance: (id: string, reason: string) =>
    post<unknown>(path`/mobile/partner/carrier/issuance/${id}/reject`, { reason }, ISSUING),

  claim: (id: string) => api<CarrierClaim>(path`/mobile/partner/carrier/claims/${id}`),
  acknowledgeClaim: (id: string) =>
    post<CarrierClaim>(path`/mobile/partner/carrier/claims/${id}/acknowledge`, undefined, CLAIMS),
  requestClaimInformation: (id: string, note: string) =>
    post<CarrierClaim>(path`/mobile/partner/carrier/claims/${id}/request-information`, { note }, CLAIMS),
  proposeClaimDecision: (id: string, decision: ClaimDecision) =>
    post<CarrierClaim>(path`/mobile/partner/carrier/claims/${id}/decisions`, decision, CLAIMS),
  // There is no body, so a repeat is known by its address: the same claim and decision share a key
  // until there is a clear answer, and another decision on the same claim has its own.
  approveClaimDecision: (id: string, decisionId: string) =>
    post<CarrierClaim>(
      path`/mobile/partner/carrier/claims/${id}/decisions/${decisionId}/approve`,
      undefined,
      CLAIMS,
    ),
  claimEvidence: (id: string) =>
    apiList<CarrierEvidenceItem>(path`/mobile/partner/carrier/claims/${id}/evidence`),
  // A write that names no `changes`, so asking for the address of a file makes no screen load
  // again. Once answered, the order is forgotten and the next request carries a new key.
  claimEvidenceAccess: (id: string, documentId: string) =>
    post<{ url: string }>(path`/mobile/partner/carrier/claims/${id}/evidence/${documentId}/access`),
};
