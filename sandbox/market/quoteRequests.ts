/*
 * Tracks the requests that ask individual insurers to price a quote by hand. Asking creates one
 * request per carrier of the line, each with its own 24-hour timer. A request is open until it is
 * answered, cancelled or timed out, and that open state guards cancelling, asking again and
 * expiry.
 */
import { task } from '../agenda';
import { type Box, slice } from '../box';
import { byId } from '../http';
import { numbered } from './numbered';
import { carriersOf } from './offers';

const DUE_MS = 24 * 3_600_000;

/** One insurer is asked to price one quote by hand. */
export interface QuoteRequest {
  readonly id: string;
  readonly request_number: string;
  readonly quote_id: string;
  readonly carrier_id: string;
  status: 'REQUESTED' | 'IN_PROGRESS' | 'OFFERED' | 'DECLINED' | 'CANCELLED' | 'EXPIRED';
  readonly requested_at: string;
  readonly response_due_at: string;
  responded_at: string | null;
  readonly notes: string | null;
  responses: {
    readonly id: string;
    readonly response_type: 'OFFERED' | 'DECLINED';
    readonly total_minor: number | null;
    readonly decline_reason_code: string | null;
    readonly premium_breakdown: readonly { code: string; label?: string; amount_minor: number }[];
    readonly conditions: readonly { text: string }[];
    readonly valid_until: string | null;
  }[];
}

export const quoteRequests = slice<QuoteRequest[]>('quoteRequests', () => []);

export const isOpenRequest = ({ status }: QuoteRequest) => ['REQUESTED', 'IN_PROGRESS'].includes(status);

export const requestsFor = (box: Box, quoteId: string) =>
  quoteRequests(box).filter(({ quote_id }) => quote_id === quoteId);

/** An insurer who is still at work on the quote is not asked again. */
export function askInsurers(box: Box, quote: { readonly id: string; readonly line_code: string }): void {
  const asked = requestsFor(box, quote.id).filter(isOpenRequest);
  for (const { id: carrier_id } of carriersOf(quote.line_code)) {
    // Just open requests block a new one. If carrier A is still REQUESTED and carrier B has
    // DECLINED, asking again adds a request for B alone.
    if (asked.some((request) => request.carrier_id === carrier_id)) continue;
    const request: QuoteRequest = {
      id: box.id('request'),
      request_number: numbered(box, 'DT', quoteRequests(box)),
      quote_id: quote.id,
      carrier_id,
      status: 'REQUESTED',
      requested_at: box.time(),
      response_due_at: box.time(DUE_MS),
      responded_at: null,
      notes: null,
      responses: [],
    };
    quoteRequests(box).push(request);
    // Uses the same delay as response_due_at, so the stated deadline and the expiry agree.
    expireLater(box, DUE_MS, request.id);
  }
}

export function cancelRequests(box: Box, quoteId: string): void {
  for (const request of requestsFor(box, quoteId).filter(isOpenRequest)) request.status = 'CANCELLED';
}

type Answer = Partial<QuoteRequest['responses'][number]>;

export function answerRequest(
  box: Box,
  request: QuoteRequest,
  status: 'OFFERED' | 'DECLINED',
  answer: Answer,
) {
  request.status = status;
  request.responded_at = box.time();
  // Defaults come first, then the answer, then id and type, so an answer can fill in price or
  // reason but can't replace the generated id or contradict the status.
  request.responses.push({
    total_minor: null,
    decline_reason_code: null,
    premium_breakdown: [],
    conditions: [],
    valid_until: null,
    ...answer,
    id: box.id('response'),
    response_type: status,
  });
}

const expireLater = task('quoteRequest.expire', (box, id) => {
  const request = byId(quoteRequests(box), id);
  // Answered and cancelled requests keep their outcome; the timer still fires for them but changes
  // nothing.
  if (isOpenRequest(request)) request.status = 'EXPIRED';
});
