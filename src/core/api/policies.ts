/*
 * Describes a policy with what hangs on it, and offers the calls for its certificate, renewal,
 * service requests and beneficiaries. Service requests are filed under a policy but read and
 * answered under their own id. Beneficiaries are read as a list and written back as a whole set,
 * with earlier sets kept as a history. Writes name the kinds of records they touch, often
 * `policies` as well.
 */
import type { SentList } from '../domain/json';
import type {
  CoverageSnapshot,
  MinorAmount,
  OfferRecord,
  QuoteResult,
  RiskFacts,
} from '../domain/purchaseRecords';
import type { LocalizedValue } from '../domain/text';
import { api, apiList } from '../request';
import { path, post, put } from './calls';

export interface PolicyRecord {
  id: string;
  status?: string | null;
  policy_number?: string | null;
  product_name?: string | null;
  /**
   * The line code can stand here, on the policy itself or in `terms_snapshot`, and each place may
   * be empty.
   */
  product?: { name?: LocalizedValue; line_code?: string | null } | null;
  line_code?: string | null;
  carrier_id?: string | null;
  /**
   * The carrier's id and name can come nested here or flat in `carrier_id` and `carrier_name`, so
   * a reader has to allow for both.
   */
  carrier?: { id?: string | null; party?: { display_name?: string | null } | null } | null;
  carrier_name?: string | null;
  carrier_logo_url?: string | null;
  coverage_starts_at?: string | null;
  coverage_ends_at?: string | null;
  issued_at?: string | null;
  premium_minor?: MinorAmount;
  /** The terms as they stood on the day of issue. */
  terms_snapshot?: {
    total_minor?: MinorAmount;
    line_code?: string | null;
    product_class?: string | null;
    plan_name?: string | null;
    coverage_snapshot?: PolicyCoverage | null;
    risk_facts?: RiskFacts | null;
  } | null;
  proposal?: { offer?: OfferRecord | null } | null;
  proposal_id?: string | null;
  certificate_number?: string | null;
  documents?: SentList<PolicyDocument>;
  delivery?: { id: string; status?: string | null; tracking_code?: string | null } | null;
  risk_asset?: { label?: string | null; registration_number?: string | null } | null;
  /**
   * Either a plain text or an object, so check which one it is before reading `label`.
   */
  insured_object?: string | InsuredObject | null;
  allowed_actions?: SentList<string>;
}

export interface PolicyCoverage extends CoverageSnapshot {
  cover_type?: string | null;
  plan_name?: string | null;
  product_class?: string | null;
}

export interface InsuredObject {
  label?: string | null;
  make?: string | null;
  model?: string | null;
  registration_number?: string | null;
}

export interface PolicyDocument {
  /**
   * May be missing, unlike the id of the other records here, so it cannot be relied on to tell
   * documents apart.
   */
  id?: string | null;
  type?: string | null;
  label?: string | null;
  status?: string | null;
  issued_at?: string | null;
  download_url?: string | null;
}

export interface PolicyCertificate {
  download_url?: string | null;
  serial_number?: string | null;
}

export interface ServiceRequestRecord {
  id: string;
  type?: string | null;
  status?: string | null;
  reason?: string | null;
  timeline?: SentList<{ id: string; label?: string | null; description?: string | null }>;
}

export interface ServiceRequestInput {
  type: string;
  reason: string;
}

export interface BeneficiaryRecord {
  id: string;
  designation?: string | null;
  full_name?: string | null;
  relationship?: string | null;
  date_of_birth?: string | null;
  /**
   * Can arrive as text. Convert it before adding up shares: '50' + '50' gives '5050', not 100.
   */
  allocation_pct?: number | string | null;
  /** Set when the beneficiary is known to the server, which then keeps the name. */
  party_id?: string | null;
  revocable?: boolean | null;
}

export interface BeneficiarySetVersion {
  set_version?: number | null;
  effective_from?: string | null;
  reason?: string | null;
  designations?: SentList<{ full_name?: string | null; allocation_pct?: number | string | null }>;
}

/** The customer's own policies, beside what `WalletApi` holds. */
export const PolicyApi = {
  certificate: (id: string) => api<PolicyCertificate>(path`/policies/${id}/certificate`),
  // Answers with a quote, and so names only `quotes` as changed, not the policy.
  renewalQuote: (id: string) =>
    post<QuoteResult>(path`/policies/${id}/renewal-quote`, undefined, { changes: 'quotes' }),
  service: (id: string, request: ServiceRequestInput) =>
    post<ServiceRequestRecord>(path`/policies/${id}/service-requests`, request, {
      changes: ['serviceRequests', 'policies'],
    }),
};

/** Changes that the customer has asked for. */
export const PolicyServicesApi = {
  // With the id 'p1' the address ends in `?policy_id=p1`. A missing or empty id leaves the query
  // out and asks for the requests of all policies.
  list: (policyId?: string) =>
    apiList<ServiceRequestRecord>(
      `/mobile/policy-service-requests${policyId ? path`?policy_id=${policyId}` : ''}`,
    ),
  show: (id: string) => api<ServiceRequestRecord>(path`/mobile/policy-service-requests/${id}`),
  // Takes `policy_id` out of the input, because it belongs in the address and not in the body.
  // Going through `PolicyApi.service` keeps the route and the changed kinds in one place.
  create: ({ policy_id, ...request }: ServiceRequestInput & { policy_id: string }) =>
    PolicyApi.service(policy_id, request),
  // Names the same kinds as filing a request does, so a message counts as a change to the policies
  // too.
  addMessage: (id: string, message: string) =>
    post<ServiceRequestRecord>(
      path`/mobile/policy-service-requests/${id}/messages`,
      { message },
      { changes: ['serviceRequests', 'policies'] },
    ),
};

/** The beneficiaries of the customer's own policies. */
export const BeneficiaryApi = {
  list: (policyId: string) => apiList<BeneficiaryRecord>(path`/policies/${policyId}/beneficiaries`),
  history: (policyId: string) =>
    apiList<BeneficiarySetVersion>(path`/policies/${policyId}/beneficiaries/history`),
  // No call here adds or removes a single beneficiary. The caller passes the complete new list,
  // including those who stay, with one reason for the whole change.
  replace: (policyId: string, change: { beneficiaries: readonly object[]; reason: string }) =>
    put(path`/policies/${policyId}/beneficiaries`, change, { changes: ['beneficiaries', 'policies'] }),
};
