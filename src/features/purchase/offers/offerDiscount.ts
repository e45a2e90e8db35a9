/*
 * Gathers the discount of an offer from flat amount fields and nested records, which may stand on
 * the offer or in its coverage snapshot. Amount, percentage and label are searched for separately,
 * so they can come from different places. The amount decides: without one above zero the result is
 * null, whatever else is stated.
 */
import { isRecord } from '@/core/domain/json';
import { num } from '@/core/domain/num';
import type { DiscountFields, DiscountRecord, OfferRecord } from '@/core/domain/purchaseRecords';

export interface Discount {
  minor: number;
  /**
   * On a scale of 100, so 15 means 15 percent. Null when no percentage can be read.
   */
  percent: number | null;
  label: string | null;
}

/**
 * In order of preference. The first field with an amount above zero is taken; the fields are not
 * added up.
 */
const AMOUNTS = ['discount_minor', 'loyalty_discount_minor', 'no_claim_discount_minor'] as const;

/**
 * Unreadable, zero and negative amounts all become null, which makes the search go on to the next
 * place.
 */
const aboveZero = (value: unknown) => {
  const amount = num(value);
  return amount !== null && amount > 0 ? amount : null;
};

/**
 * A stated percentage is taken as it is. A rate above 0 and up to 1 is read as a share, so 0.1
 * gives 10 and 1 gives 100; a rate of 15 stays 15.
 */
function percentOf({ percent, percentage, rate_percent, rate }: DiscountRecord): number | null {
  const stated = num(percent ?? percentage ?? rate_percent);
  if (stated !== null) return stated;
  const share = num(rate);
  return share !== null && share > 0 && share <= 1 ? Math.round(share * 100) : share;
}

/**
 * Blank text counts as no label, so a later record can still supply one.
 */
function labelOf({ label }: DiscountRecord): string | null {
  return typeof label === 'string' ? label.trim() || null : null;
}

/** The first reading of a list that gives something. */
function first<T, R>(list: readonly T[], read: (entry: T) => R | null): R | null {
  for (const entry of list) {
    const found = read(entry);
    // Just null moves the search on. A percentage of 0 is a finding and ends it.
    if (found !== null) return found;
  }
  return null;
}

/** What an insurer takes off the price, wherever the offer states it. Null without an amount. */
export function offerDiscount(offer: OfferRecord): Discount | null {
  // A snapshot that is not a record is replaced by an empty one, so the reads below find nothing
  // instead of failing.
  const snapshot: DiscountFields = isRecord(offer.coverage_snapshot) ? offer.coverage_snapshot : {};
  // The order is the order of search: a discount before a no-claim bonus, and for each of them the
  // offer before its snapshot.
  const records = [offer.discount, snapshot.discount, offer.no_claim_bonus, snapshot.no_claim_bonus].filter(
    isRecord,
  ) as DiscountRecord[];

  // The flat fields of both sources are tried before the nested records. With a discount_minor of
  // 0 and a discount record of 5000, the 0 is passed over and the result is 5000.
  const minor =
    first([offer, snapshot], (source) => first(AMOUNTS, (field) => aboveZero(source[field]))) ??
    first(records, (record) => aboveZero(record.amount_minor ?? record.minor ?? record.value_minor));
  if (minor === null) return null;
  return {
    minor,
    percent: first(records, percentOf) ?? num(offer.discount_percent ?? snapshot.discount_percent),
    label: first(records, labelOf),
  };
}
