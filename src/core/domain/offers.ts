/*
 * Reads the facts of insurance offers and uses them to sort, filter, rate and group the offers.
 * The small readers at the top turn loose server fields into a name, a key, a rating or a list of
 * methods, and the functions below build on them. An offer's cover level has no fixed meaning: it
 * is relative to the list it is measured in. Totals that cannot be read count as infinite for
 * ordering, while a price filter leaves them out.
 */
import { copyText } from '@/i18n/copyText';
import { alphabet } from './alphabet';
import { normalizeCoverage } from './coverage';
import { num } from './num';
import type { OfferRecord } from './purchaseRecords';
import { statusCode } from './statuses';

export type CoverLevel = 'essential' | 'standard' | 'full';

/** The insurer's name; one without a name is "Licensed insurance carrier". */
export function providerName(offer: OfferRecord, language?: string): string {
  return offer.carrier?.party?.display_name ?? copyText(language, 'licensedCarrier');
}

/** The key by which offers are grouped and filtered by insurer. */
export function carrierKey(offer: OfferRecord): string {
  // An empty id moves on to the next choice too. Offers without any id share the key "unknown" and
  // so form one group.
  return offer.carrier_id || offer.carrier?.id || 'unknown';
}

export function carrierRating(offer: OfferRecord): string | null {
  // Only null or undefined moves on to the second field; a blank financial_rating gives null in
  // the end.
  const rating = offer.carrier?.financial_rating ?? offer.carrier?.rating;
  if (typeof rating === 'number') return String(rating);
  return typeof rating === 'string' ? rating.trim() || null : null;
}

export function carrierClaimsDays(offer: OfferRecord): number | null {
  const days = offer.carrier?.claims_settlement_days ?? offer.carrier?.average_claim_settlement_days;
  return typeof days === 'number' && Number.isFinite(days) ? days : null;
}

export function offerPaymentMethods(offer: OfferRecord): string[] {
  // The first field that is a list wins, even an empty one, so payment_methods counts only when
  // payment_options is no list.
  const methods = [offer.payment_options, offer.payment_methods].find(Array.isArray) ?? [];
  return methods
    .map((method) => (typeof method === 'string' ? method : String(method?.code ?? '')))
    .filter((code) => code !== '');
}

/** An offer without a total costs more than any other: it never looks like the cheapest. */
function offerTotal(offer: OfferRecord): number {
  return num(offer.total_minor) ?? Number.POSITIVE_INFINITY;
}

/** Orders numbers like `a - b`, but infinite ones too. */
function ascending(a: number, b: number): number {
  // Subtracting two infinite totals would give NaN, which is no order; here they are equal.
  return a === b ? 0 : a < b ? -1 : 1;
}

function includedCovers(offer: OfferRecord): number {
  return normalizeCoverage(offer.coverage_snapshot).coverages.filter((cover) => !cover.optional).length;
}

/** Measures offers against the one of them that includes the most covers. */
function levelAmong(offers: readonly OfferRecord[]): (offer: OfferRecord) => CoverLevel {
  // The floor of 1 avoids dividing by zero when no offer includes a cover; the ratio is then 0 and
  // the level essential.
  const most = Math.max(1, ...offers.map(includedCovers));
  return (offer) => {
    const ratio = includedCovers(offer) / most;
    // With five covers as the most, five are full, three (0.6) are standard and two (0.4) are
    // essential.
    if (ratio >= 0.999) return 'full';
    return ratio >= 0.6 ? 'standard' : 'essential';
  };
}

/** How much an offer covers, relative to the offers it stands among. */
export function coverLevel(offer: OfferRecord, offers: readonly OfferRecord[]): CoverLevel {
  return levelAmong(offers)(offer);
}

export type OfferSort = 'price' | 'insurer' | 'excess' | 'cover';

export function sortOffers(offers: readonly OfferRecord[], sort: OfferSort): OfferRecord[] {
  // Names and coverage are worked out once for each offer, not at each comparison. The new array
  // also lets sort work in place without touching the caller's list.
  const rows = offers.map((offer) => ({
    offer,
    total: offerTotal(offer),
    name: providerName(offer),
    coverage: normalizeCoverage(offer.coverage_snapshot),
  }));
  type Row = (typeof rows)[number];
  const orders: Record<OfferSort, (a: Row, b: Row) => number> = {
    // Always a tie, so the total used to break ties decides alone.
    price: () => 0,
    insurer: (a, b) => alphabet.compare(a.name, b.name),
    // An offer that states no excess goes after those that do.
    excess: (a, b) =>
      ascending(
        a.coverage.excessMinor ?? Number.POSITIVE_INFINITY,
        b.coverage.excessMinor ?? Number.POSITIVE_INFINITY,
      ),
    // The higher sum of cover limits comes first; equal sums are decided by the number of covers,
    // optional ones included.
    cover: (a, b) =>
      b.coverage.coverTotalMinor - a.coverage.coverTotalMinor ||
      b.coverage.coverages.length - a.coverage.coverages.length,
  };
  // A sort value from outside the type, at run time, falls back to cover.
  const order = orders[sort] ?? orders.cover;
  return rows.sort((a, b) => order(a, b) || ascending(a.total, b.total)).map((row) => row.offer);
}

/**
 * An offer must pass every filter that is set. A null or empty list sets none, but a bound of 0 is
 * a real bound.
 */
export interface OfferFilters {
  providers?: readonly string[] | null;
  /** The premium bounds apply to the total to pay. */
  minPremiumMinor?: number | null;
  maxPremiumMinor?: number | null;
  maxExcessMinor?: number | null;
  coverLevels?: readonly CoverLevel[] | null;
  paymentMethods?: readonly string[] | null;
  selectableOnly?: boolean | null;
}

export function filterOffers(offers: readonly OfferRecord[], filters: OfferFilters): OfferRecord[] {
  const { providers, minPremiumMinor, maxPremiumMinor, maxExcessMinor, coverLevels, paymentMethods } =
    filters;
  // Measured on the whole list before anything is removed, so the other filters cannot change the
  // level of an offer.
  const levelOf = levelAmong(offers);
  return offers.filter((offer) => {
    // NaN fails both comparisons below, so an offer without a readable total is dropped as soon as
    // either bound is set. Infinity would pass the lower bound.
    const total = num(offer.total_minor) ?? Number.NaN;
    if (providers?.length && !providers.includes(carrierKey(offer))) return false;
    if (minPremiumMinor != null && !(total >= minPremiumMinor)) return false;
    if (maxPremiumMinor != null && !(total <= maxPremiumMinor)) return false;
    if (maxExcessMinor != null) {
      const excess = normalizeCoverage(offer.coverage_snapshot).excessMinor;
      // An offer that states no excess stays in, since nothing shows that it exceeds the limit.
      if (excess !== null && excess > maxExcessMinor) return false;
    }
    if (coverLevels?.length && !coverLevels.includes(levelOf(offer))) return false;
    if (
      paymentMethods?.length &&
      !offerPaymentMethods(offer).some((method) => paymentMethods.includes(method))
    ) {
      return false;
    }
    // An offer without a status counts as OFFERED and can be selected.
    return !filters.selectableOnly || statusCode(offer.status ?? 'OFFERED') === 'OFFERED';
  });
}

export interface InsurerSummary {
  carrierId: string;
  name: string;
  offers: number;
  cheapest: OfferRecord;
}

/** The insurers of a list of offers, the one with the cheapest offer first. */
export function insurerSummary(offers: readonly OfferRecord[]): InsurerSummary[] {
  const insurers = new Map<string, InsurerSummary>();
  for (const offer of offers) {
    const carrierId = carrierKey(offer);
    const known = insurers.get(carrierId);
    if (!known) {
      insurers.set(carrierId, { carrierId, name: providerName(offer), offers: 1, cheapest: offer });
      continue;
    }
    known.offers += 1;
    // Strictly less: of two equal totals the earlier offer stays.
    if (offerTotal(offer) < offerTotal(known.cheapest)) known.cheapest = offer;
  }
  return [...insurers.values()].sort((a, b) => ascending(offerTotal(a.cheapest), offerTotal(b.cheapest)));
}

export interface OfferValidity {
  expired: boolean;
  label: string;
  /** The time left; null when no expiry is stated. */
  ms: number | null;
}

export function validityLeft(
  expiry: string | null | undefined,
  now: number = Date.now(),
  language?: string,
): OfferValidity {
  // A missing or unreadable expiry parses to NaN, which the next line must catch before the
  // comparisons.
  const ms = Date.parse(expiry ?? '') - now;
  if (Number.isNaN(ms)) return { expired: false, label: copyText(language, 'validityNotStated'), ms: null };
  if (ms <= 0) return { expired: true, label: copyText(language, 'offerExpired'), ms: 0 };

  const minutes = Math.floor(ms / 60_000);
  const days = Math.floor(minutes / 1440);
  const hours = Math.floor((minutes % 1440) / 60);
  const mins = minutes % 60;
  if (days > 0) return { expired: false, label: copyText(language, 'validityDays', { days, hours }), ms };
  if (hours > 0) return { expired: false, label: copyText(language, 'validityHours', { hours, mins }), ms };
  // The last minute is shown as 1, not 0, until the offer has expired.
  return {
    expired: false,
    label: copyText(language, 'validityMinutes', { mins: Math.max(1, mins) }),
    ms,
  };
}
