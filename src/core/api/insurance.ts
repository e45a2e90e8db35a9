/*
 * Carries a purchase from the first question to the issued policy, each step taking an id that an
 * earlier one gave. A quote is created and rated, one of its offers is accepted, and that offer's
 * id goes into a proposal. The proposal's id goes into a payment, which is then initiated under
 * its own id. Each write names in `changes` the kinds of records it touches.
 */
import type {
  PaymentRecord,
  ProposalRecord,
  PurchaseRecord,
  QuoteRecord,
  QuoteResult,
  RiskFacts,
} from '../domain/purchaseRecords';
import { type ApiRequestOptions, api, apiRecord } from '../request';
import { path, post } from './calls';
import type { PolicyRecord } from './policies';

export interface QuoteInput {
  customer_id: string;
  line_code: string;
  channel: 'B2C';
  risk_facts: RiskFacts;
  risk_asset_id?: string;
  latitude?: number;
  longitude?: number;
}

export interface PaymentInput {
  proposal_id: string;
  provider: string;
  payer_phone_e164: string;
  /** The server takes a repeat with the same key for the same payment. */
  idempotency_key: string;
}

/** The road from a quote to a policy. */
export const InsuranceApi = {
  createQuote: (input: QuoteInput) => post<QuoteRecord>('/quotes', input, { changes: 'quotes' }),
  quote: (id: string) => api<QuoteResult>(path`/quotes/${id}`),
  rateQuote: (id: string) => post<QuoteResult>(path`/quotes/${id}/rate`, undefined, { changes: 'quotes' }),
  acceptOffer: (quoteId: string, offerId: string) =>
    post(path`/quotes/${quoteId}/offers/${offerId}/accept`, undefined, { changes: ['quotes', 'proposals'] }),
  createProposal: (input: { quote_offer_id: string; party_id?: string | null }) =>
    post<ProposalRecord>('/proposals', input, { changes: 'proposals' }),
  proposal: (id: string) => apiRecord<ProposalRecord>(path`/proposals/${id}`),
  // The key travels twice, inside the body and as a request option. A caller that repeats a
  // payment must pass the same key again, as a new one would stand for another payment.
  createPayment: (input: PaymentInput) =>
    post<PaymentRecord>('/payments', input, {
      changes: ['payments', 'policies', 'proposals'],
      idempotent: false,
      idempotencyKey: input.idempotency_key,
    }),
  initiatePayment: (id: string, key?: string) =>
    post<PaymentRecord>(path`/payments/${id}/initiate`, undefined, {
      changes: ['payments', 'policies', 'proposals'],
      idempotencyKey: key,
    }),
  payment: (id: string, options?: ApiRequestOptions) =>
    apiRecord<PaymentRecord>(path`/payments/${id}`, options),
  // Takes the id of the proposal, not that of the payment.
  purchaseStatus: (proposalId: string) =>
    apiRecord<PurchaseRecord>(path`/mobile/purchases/${proposalId}/status`),
  policy: (id: string) => api<PolicyRecord>(path`/policies/${id}`),
};
