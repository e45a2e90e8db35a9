/*
 * Pins down how a quote's finer state, its plain status and its expiry combine into an outcome, a
 * tone, a copy key and the right to decline. Where expiry matters the clock is passed in as an
 * argument, so the boundary can be checked to the millisecond.
 */
import {
  awaitsInsurer,
  canDeclineQuote,
  hasQuoteDocument,
  quoteOutcome,
  quoteState,
  quoteStateKey,
  quoteTone,
} from './quotes';

const NOW = Date.parse('2026-05-04T10:00:00Z');
/**
 * A time relative to NOW. The comparison with the clock is strict, so `at(0)` is still open and
 * `at(-1)` has expired.
 */
const at = (ms: number) => new Date(NOW + ms).toISOString();

// The order of outcomes decides, not the field: DECLINED in `status` beats ACCEPTED in
// `lifecycle_state`. The expiry "soon" parses to NaN, which is never less than the clock, so that
// quote stays open.
test.each([
  [{ lifecycle_state: 'ACCEPTED', status: 'DECLINED' }, 'DECLINED', 'danger'],
  [{ lifecycle_state: 'accepted', status: 'EXPIRED' }, 'ACCEPTED', 'success'],
  [{ status: 'CANCELLED', expires_at: at(-1) }, 'CANCELLED', 'neutral'],
  [{ status: 'OFFERED', expires_at: at(-1) }, 'EXPIRED', 'danger'],
  [{ status: 'OFFERED', expires_at: at(0) }, null, 'success'],
  [{ lifecycle_state: 'VIEWED', expires_at: 'soon' }, null, 'success'],
  [{ status: 'REFERRED' }, null, 'warning'],
  [{ status: 'RATED' }, null, 'info'],
  [undefined, null, 'info'],
])('the quote %j has the outcome %p and is shown as %p', (quote, outcome, tone) => {
  expect(quoteOutcome(quote, NOW)).toBe(outcome);
  expect(quoteTone(quote, NOW)).toBe(tone);
});

test.each([
  [{ status: 'OFFERED', expires_at: at(-1) }, false],
  [{ status: 'OFFERED', expires_at: at(0) }, true],
  [{ lifecycle_state: 'SENT', status: 'OFFERED' }, true],
  [{ status: 'REFERRED' }, true],
  [{ status: 'SUBMITTED' }, false],
])('whether the quote %j may be declined: %p', (quote, expected) => {
  expect(canDeclineQuote(quote, NOW)).toBe(expected);
});

test('the finer state names the quote, and a passed expiry wins over it', () => {
  const quote = { lifecycle_state: 'calculated', status: 'OFFERED', expires_at: at(0) };
  expect(quoteState(quote)).toBe('CALCULATED');
  expect(quoteStateKey(quote, NOW)).toBe('quoteLifecycle_CALCULATED');
  expect(quoteStateKey(quote, NOW + 1)).toBe('quoteLifecycle_EXPIRED');
});

// The document depends on `lifecycle_state` alone.
test('an issued quote keeps its document when it expires; a status alone gives none', () => {
  expect(hasQuoteDocument({ lifecycle_state: 'SENT', status: 'EXPIRED' })).toBe(true);
  expect(hasQuoteDocument({ status: 'ACCEPTED' })).toBe(false);
});

// A referral waits even when an offer is there; SUBMITTED waits because it has none.
test.each([
  ['REFERRED', 1, true],
  ['offered', 0, false],
  ['SUBMITTED', 0, true],
  ['RATED', 2, false],
  ['DECLINED', 0, false],
  ['DRAFT', 0, false],
])('a quote in %p with %p offers goes to an insurer: %p', (status, count, expected) => {
  const offers = Array.from({ length: count }, (_, index) => ({ id: String(index) }));
  expect(awaitsInsurer({ quote: { id: 'q1', status }, offers })).toBe(expected);
});
