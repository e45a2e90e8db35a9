/*
 * Turns a saved quote as it was loaded into what its page shows and the one step it offers next.
 * The outcome is settled first, and closed, expired and referred follow from it together with the
 * status. Those decide whether the quote may be resumed, and from there the tone and the next
 * step. A path given for resuming is checked apart from this, by resumedPath.
 */
import type { SavedQuote } from '@/core/api/quotes';
import { lineName } from '@/core/domain/lines';
import { num } from '@/core/domain/num';
import { type QuoteOutcome, quoteOutcome } from '@/core/domain/quotes';
import { statusCode } from '@/core/domain/statuses';
import { localized } from '@/core/domain/text';
import type { StatusTone } from '@/core/domain/tones';
import { allowedAction } from '@/runtime/capabilityRules';

/** What a saved quote's page says of it, and what its owner may do. */
export function savedQuoteView(saved: SavedQuote, isDeclined: boolean, language: string) {
  const { quote, summary } = saved;
  const offers = Array.isArray(saved.offers) ? saved.offers : [];
  const status = statusCode(quote.status ?? summary?.status);
  // A decline made just now outranks the loaded records, which may still hold the older status.
  // Otherwise the quote's own outcome comes before that of its summary.
  const outcome: QuoteOutcome | null = isDeclined
    ? 'DECLINED'
    : (quoteOutcome(quote) ?? quoteOutcome(summary));
  const isClosed = outcome === 'DECLINED' || outcome === 'CANCELLED';
  const isExpired = outcome === 'EXPIRED';
  const isReferred = status === 'REFERRED' && !isClosed;
  // The last argument is what holds where the record lists no allowed actions; an empty list
  // forbids resuming even if can_resume is true. A can_resume of false also stands, since ??
  // passes over null and undefined only.
  const mayResume = allowedAction(
    saved,
    'resume',
    !isClosed &&
      (summary?.can_resume ?? (['SUBMITTED', 'OFFERED', 'REFERRED'].includes(status) && !isExpired)),
  );
  // Offers without a readable total are dropped, so they can't pull the lowest price down: 900,
  // '700' and a missing one leave 900 and 700.
  const totals = offers.map(({ total_minor }) => num(total_minor)).filter((total) => total !== null);
  const tone: StatusTone =
    isClosed || isExpired ? 'danger' : isReferred ? 'warning' : mayResume ? 'success' : 'neutral';

  // The order matters: an expired quote has to be priced again even where the server says it can
  // be resumed.
  const next = () => {
    if (isClosed) return 'new';
    if (isExpired) return 'rerate';
    // A referred quote is led on by its own notice.
    if (mayResume) return isReferred ? null : 'resume';
    return outcome === 'ACCEPTED' ? 'applications' : null;
  };

  // Names fall through when empty because of ||, while an offer_count of 0 is kept by ??. Without
  // any total the lowest is null, as Math.min of nothing would be Infinity.
  return {
    title:
      summary?.product_name ||
      localized(offers[0]?.product?.name, language) ||
      lineName(quote.line_code, language),
    standing: outcome ?? status,
    tone,
    isExpired,
    isReferred,
    lowest: num(summary?.lowest_total_minor) ?? (totals.length > 0 ? Math.min(...totals) : null),
    offerCount: summary?.offer_count ?? offers.length,
    expiresAt: quote.expires_at ?? summary?.expires_at ?? null,
    next: next(),
    mayRemove: allowedAction(saved, 'cancel', true),
  } as const;
}

/**
 * The lookahead ends the first segment, so /quote/7 and /checkout match but /quotes/7 does not.
 */
const ROAD = /^\/(quote|proposals|checkout|payment|confirmation|policy)(?=[/?]|$)/;

/** Where the server says that a resumed quote goes on, as long as that is on the way to a policy. */
export function resumedPath(path: unknown): string | null {
  // The pattern looks at the start only; /quote/../agent passes it and is stopped by the check for
  // two dots.
  return typeof path === 'string' && ROAD.test(path) && !path.includes('..') ? path : null;
}
