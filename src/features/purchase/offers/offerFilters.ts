/*
 * Turns what was chosen and typed into the filters that filterOffers takes, and tells which prices
 * still hold. Limits stay as text while they are edited and are parsed each time filters are
 * built. The functions about validity take the time as an argument, so a test can give them a
 * fixed one.
 */
import { parseAmountMinor } from '@/core/domain/amounts';
import type { CoverLevel, OfferFilters, OfferSort } from '@/core/domain/offers';
import { offerPaymentMethods, validityLeft } from '@/core/domain/offers';
import type { OfferRecord, QuoteRecord } from '@/core/domain/purchaseRecords';
import { statusCode } from '@/core/domain/statuses';
import type { FilterValues } from '@/ui/filters/filterTypes';

/** Amounts as typed, in whole francs. */
export interface AmountLimits {
  readonly min: string;
  readonly max: string;
  readonly excess: string;
}

export const NO_LIMITS: AmountLimits = { min: '', max: '', excess: '' };
/**
 * The order by price is also what sortOf falls back to, so the two defaults have to change
 * together.
 */
export const NO_CHOICES: FilterValues = { sort: ['price'], prov: [], level: [], method: [] };

/**
 * The levels are cast and not checked, so the options in the filter sheet have to use the values
 * of CoverLevel.
 */
export function offerFilters(choices: FilterValues, limits: AmountLimits): OfferFilters {
  return {
    providers: choices.prov,
    coverLevels: choices.level as readonly CoverLevel[],
    paymentMethods: choices.method,
    minPremiumMinor: parseAmountMinor(limits.min),
    maxPremiumMinor: parseAmountMinor(limits.max),
    maxExcessMinor: parseAmountMinor(limits.excess),
  };
}

/**
 * A missing or empty sort entry gives price. The cast checks nothing at run time.
 */
export const sortOf = (choices: FilterValues) => (choices.sort?.[0] ?? 'price') as OfferSort;

/**
 * The set drops duplicates and keeps the methods in the order in which they first appear among the
 * offers.
 */
export function paymentMethodsOf(offers: readonly OfferRecord[]): string[] {
  return [...new Set(offers.flatMap(offerPaymentMethods))];
}

/** The offers whose price still holds. */
export const heldOffers = (offers: readonly OfferRecord[], now: number) =>
  offers.filter(({ valid_until }) => !validityLeft(valid_until, now).expired);

/** Whether the quote must be priced again before anything can be chosen. */
export function pricesExpired(quote: QuoteRecord, offers: readonly OfferRecord[], now: number): boolean {
  // An expired quote is enough by itself, even if some offers still hold. Otherwise there must be
  // offers and none of them may hold; without the length check an empty list would count as
  // expired, since nothing in it holds either.
  return (
    statusCode(quote.status) === 'EXPIRED' || (offers.length > 0 && heldOffers(offers, now).length === 0)
  );
}
