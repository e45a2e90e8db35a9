import type { QuoteRecord, QuoteResult } from './purchaseRecords';
import { statusCode } from './statuses';
import type { StatusTone } from './tones';

export const QUOTE_PRICED_STATES: readonly string[] = ['CALCULATED', 'GENERATED', 'SENT', 'VIEWED'];
export const QUOTE_DOCUMENT_STATES: readonly string[] = ['GENERATED', 'SENT', 'VIEWED', 'ACCEPTED'];

/** In the order in which they are offered. */
export const QUOTE_DECLINE_REASONS = [
  'CUSTOMER_DECLINED',
  'PRICE_TOO_HIGH',
  'COVER_NOT_SUITABLE',
  'LOST_TO_COMPETITOR',
  'NO_RESPONSE',
  'DUPLICATE',
  'OTHER',
] as const;

/** The first that either status field names counts. */
const OUTCOMES = ['DECLINED', 'CANCELLED', 'ACCEPTED', 'EXPIRED'] as const;
export type QuoteOutcome = (typeof OUTCOMES)[number];

const OUTCOME_TONES: Readonly<Record<QuoteOutcome, StatusTone>> = {
  DECLINED: 'danger',
  CANCELLED: 'neutral',
  ACCEPTED: 'success',
  EXPIRED: 'danger',
};

/** A quote, or its line in a list of saved quotes. */
type Quote = Pick<QuoteRecord, 'status' | 'lifecycle_state' | 'expires_at'> | null | undefined;

export function quoteState(quote: Quote): string {
  return statusCode(quote?.lifecycle_state) || statusCode(quote?.status);
}

/** How a quote ended; null while it is open. */
export function quoteOutcome(quote: Quote, now: number = Date.now()): QuoteOutcome | null {
  const codes = [quoteState(quote), statusCode(quote?.status)];
  const outcome = OUTCOMES.find((code) => codes.includes(code));
  if (outcome) return outcome;
  return Date.parse(quote?.expires_at ?? '') < now ? 'EXPIRED' : null;
}

export function quoteTone(quote: Quote, now?: number): StatusTone {
  const outcome = quoteOutcome(quote, now);
  if (outcome) return OUTCOME_TONES[outcome];
  const state = quoteState(quote);
  if (state === 'REFERRED') return 'warning';
  return state === 'OFFERED' || QUOTE_PRICED_STATES.includes(state) ? 'success' : 'info';
}

/** The copy key of the state. It may have no text: show it with `td` and the state. */
export function quoteStateKey(quote: Quote, now?: number): string {
  return `quoteLifecycle_${quoteOutcome(quote, now) ?? quoteState(quote)}`;
}

export function canDeclineQuote(quote: Quote, now?: number): boolean {
  return (
    !quoteOutcome(quote, now) && ['REFERRED', 'OFFERED', ...QUOTE_PRICED_STATES].includes(quoteState(quote))
  );
}

/** The PDF stays when the quote expires. */
export function hasQuoteDocument(quote: Quote): boolean {
  return QUOTE_DOCUMENT_STATES.includes(statusCode(quote?.lifecycle_state));
}

/** Whether an insurer has to study the request before there is a price. */
export function awaitsInsurer({ quote, offers }: QuoteResult): boolean {
  // An end that the server names, not this phone's clock: nobody studies a quote that was turned down.
  if (quoteOutcome(quote, 0)) return false;
  const status = statusCode(quote.status);
  return status === 'REFERRED' || (offers.length === 0 && !['OFFERED', 'DRAFT'].includes(status));
}
