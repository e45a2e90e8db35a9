/*
 * Lets an insurer list and open quote requests, start work on one, and answer it with an offer or
 * a decline. Reads go straight to the request layer. Writes go through `post`, so one without a
 * clear answer keeps its key for the next identical press, and `quoteRequests` is noted as changed
 * even when the call fails.
 */
import type { SentList } from '../domain/json';
import type { MinorAmount } from '../domain/purchaseRecords';
import { api, apiList } from '../request';
import { path, post, trimmed } from './calls';

/** One insurer is asked to price one quote by hand. */
export interface CarrierQuoteRequest {
  id: string;
  request_number?: string | null;
  status?: string | null;
  requested_at?: string | null;
  response_due_at?: string | null;
  responded_at?: string | null;
  sla?: SentList<{ label?: string | null; deadline_label?: string | null; breached_at?: string | null }>;
  case_status?: string | null;
  case_family?: string | null;
  case_subtype?: string | null;
  notes?: string | null;
  risk_snapshot?: Readonly<Record<string, unknown>> | null;
  responses?: SentList<CarrierResponse>;
}

export interface CarrierResponse {
  id: string;
  response_type?: string | null;
  /** None on a decline. */
  total_minor?: MinorAmount;
  decline_reason_code?: string | null;
  premium_breakdown?: SentList<PremiumLine>;
  conditions?: SentList<{ text?: string | null }>;
  valid_until?: string | null;
}

export interface PremiumLine {
  code: string;
  label?: string;
  amount_minor: number;
}

export interface CarrierOfferSubmission {
  premium_minor: number;
  tax_minor: number;
  fee_minor: number;
  total_minor: number;
  valid_until: string;
  premium_breakdown?: readonly PremiumLine[];
  conditions?: readonly { text: string }[];
}

/**
 * Spread last into offers and declines, so it wins over a `source` that came in with the
 * submission.
 */
const SOURCE = { source: 'INSURER_PORTAL' };

/** Writes answer with the fields that changed. */
export const CarrierQuoteRequestsApi = {
  list: (open = true) => apiList<CarrierQuoteRequest>(`/carrier/quote-requests${open ? '' : '?open=0'}`),
  show: (id: string) => api<CarrierQuoteRequest>(path`/carrier/quote-requests/${id}`),
  start: (id: string) =>
    post<Partial<CarrierQuoteRequest>>(path`/carrier/quote-requests/${id}/start`, undefined, {
      changes: 'quoteRequests',
    }),
  // The amounts are sent as given; nothing is added up here. They are also part of what the order
  // is known by: after a lost answer, a changed `fee_minor` goes out under a new key.
  offer: (id: string, submission: CarrierOfferSubmission) =>
    post<Partial<CarrierQuoteRequest>>(
      path`/carrier/quote-requests/${id}/offer`,
      {
        ...submission,
        ...SOURCE,
      },
      { changes: 'quoteRequests' },
    ),
  // Notes of nothing but blanks become undefined, and JSON then leaves the member out.
  decline: (id: string, decline_reason_code: string, notes?: string) =>
    post<Partial<CarrierQuoteRequest>>(
      path`/carrier/quote-requests/${id}/decline`,
      {
        decline_reason_code,
        notes: trimmed(notes),
        ...SOURCE,
      },
      { changes: 'quoteRequests' },
    ),
};
