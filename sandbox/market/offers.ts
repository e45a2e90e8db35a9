/*
 * Builds the insurers' offers for a line of insurance, for a new purchase or a renewal. Carriers
 * are first narrowed to those that cover the line and have its product on sale; each is then
 * priced and joined with its carrier record, product and coverages. A renewal goes the same way,
 * then puts the policy's own insurer first and lowers its total. Nothing is stored here: the
 * caller receives the offers, each with a new id.
 */
import type { Box } from '../box';
import carriers from './carriers.json';
import { lineOf } from './lines';
import { isOnSale } from './products';
import { type Facts, type Price, priceOf } from './tariff';

const OFFER_MS = 24 * 3_600_000;

export interface Offer extends Price {
  readonly id: string;
  status: 'OFFERED' | 'ACCEPTED';
  readonly valid_until: string;
  readonly carrier_id: string;
  readonly carrier: ReturnType<typeof carrierRecord>;
  readonly carrier_logo_url: string;
  readonly product: ReturnType<typeof productOf>;
  readonly coverage_snapshot: ReturnType<typeof coverage>;
  readonly payment_options: readonly string[];
  readonly no_claim_bonus: { readonly percent: number; readonly amount_minor: number } | null;
}

type Carrier = (typeof carriers)[number];

export const logoUrl = (box: Box, carrierId: string) => box.url(`/public/logos/${carrierId}.svg`);

const carrierRecord = (box: Box, { id, name, rating, days }: Carrier) => ({
  id,
  party: { display_name: name, logo_url: logoUrl(box, id) },
  verified: true,
  licence_status: 'ACTIVE',
  financial_rating: rating,
  claims_settlement_days: days,
});

/**
 * The id is the carrier's own with "insurer" swapped for "product" and the line added in lower
 * case: insurer-a and MOTOR give product-a-motor. The on-sale check and the wording's file name
 * both depend on it.
 */
export function productOf({ id, short }: Carrier, line: string) {
  const { en, fr } = lineOf(line).product;
  return {
    id: `${id.replace('insurer', 'product')}-${line.toLowerCase()}`,
    name: { en: `${short} ${en}`, fr: `${short} ${fr}` },
    line_code: line,
  };
}

export const carriersOf = (line: string) => carriers.filter(({ lines }) => lines.includes(line));

/** For a car people choose the level, which is the same at every insurer. */
const CHOSEN: Readonly<Record<string, number>> = { THIRD_PARTY_FIRE_THEFT: 2, COMPREHENSIVE: 3 };

function coverage(box: Box, line: string, carrier: Carrier, facts: Facts) {
  const { coverages, exclusions } = lineOf(line);
  const isChosen = line === 'MOTOR';
  // Outside MOTOR a rate above 0.95 opens level 2, any other stops at level 1. Together with the
  // rate test below, level 2 is optional only between 0.95 and 1; from 1 upwards it is simply
  // included.
  const usual = carrier.rate > 0.95 ? 2 : 1;
  // A missing or unlisted cover_type falls back to level 1.
  const most = isChosen ? (CHOSEN[String(facts.cover_type)] ?? 1) : usual;
  return {
    coverages: coverages
      .filter(({ level }) => level <= most)
      .map(({ code, name, limit, excess, level }) => ({
        code,
        name,
        mandatory: level === 0,
        optional: level === 2 && !isChosen && carrier.rate < 1,
        limit_minor: limit * 100,
        deductible_minor: excess * 100,
      })),
    exclusions,
    documents: [
      {
        label: { en: 'Policy wording', fr: 'Conditions générales' },
        url: box.url(`/public/wordings/${productOf(carrier, line).id}.pdf`),
      },
    ],
  };
}

/**
 * An empty list gives undefined, and on equal totals the earlier offer wins.
 */
export const cheapest = (offers: readonly Offer[]): Offer | undefined =>
  [...offers].sort((a, b) => a.total_minor - b.total_minor)[0];

const sellersOf = (box: Box, line: string) =>
  carriersOf(line).filter((carrier) => isOnSale(box, productOf(carrier, line).id));

function offerOf(box: Box, line: string, facts: Facts, carrier: Carrier): Offer {
  return {
    id: box.id('offer'),
    status: 'OFFERED',
    ...priceOf(line, facts, carrier.rate),
    no_claim_bonus: null,
    valid_until: box.time(OFFER_MS),
    carrier_id: carrier.id,
    carrier: carrierRecord(box, carrier),
    carrier_logo_url: logoUrl(box, carrier.id),
    product: productOf(carrier, line),
    coverage_snapshot: coverage(box, line, carrier, facts),
    payment_options: ['mtn_momo', 'orange_money'],
  };
}

/** One priced offer of each insurer that sells the line. */
export const offersFor = (box: Box, line: string, facts: Facts): Offer[] =>
  sellersOf(box, line).map((carrier) => offerOf(box, line, facts, carrier));

const RENEWAL_MS = 48 * 3_600_000;
const BONUS_PERCENT = 5;

/** The policy's own insurer, who knows the customer and takes less, and two others. */
export function renewalOffers(box: Box, line: string, facts: Facts, ownId: string): Offer[] {
  const others = sellersOf(box, line).filter(({ id }) => id !== ownId);
  const own = sellersOf(box, line).filter(({ id }) => id === ownId);
  // If the own insurer no longer sells the line, only the two others remain, and neither carries a
  // bonus.
  return [...own, ...others.slice(0, 2)].map((carrier) => {
    const offer = { ...offerOf(box, line, facts, carrier), valid_until: box.time(RENEWAL_MS) };
    if (carrier.id !== ownId) return offer;
    // Rounds the bonus to whole hundreds of minor units: for a premium of 1,234,500 the division
    // gives 617.25, which becomes 617 and then 61,700. Only the total is lowered; premium_minor
    // keeps the full price.
    const amount_minor = Math.round((offer.premium_minor * BONUS_PERCENT) / 10_000) * 100;
    return {
      ...offer,
      total_minor: offer.total_minor - amount_minor,
      no_claim_bonus: { percent: BONUS_PERCENT, amount_minor },
    };
  });
}
