import type { Box } from '../box';
import type { Text } from '../text';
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
  readonly no_claim_bonus: { readonly percent: number; readonly label: Text } | null;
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

export function productOf({ id, short }: Carrier, line: string) {
  const { en, fr } = lineOf(line).product;
  return {
    id: `${id.replace('insurer', 'product')}-${line.toLowerCase()}`,
    name: { en: `${short} ${en}`, fr: `${short} ${fr}` },
    line_code: line,
  };
}

export const carriersOf = (line: string) => carriers.filter(({ lines }) => lines.includes(line));

function coverage(box: Box, line: string, carrier: Carrier, facts: Facts) {
  const { coverages, exclusions } = lineOf(line);
  const full = facts.cover_type === 'COMPREHENSIVE' || carrier.rate >= 1;
  return {
    coverages: coverages
      .filter(({ level }) => full || level < 2 || carrier.rate > 0.95)
      .map(({ code, name, limit, excess, level }) => ({
        code,
        name,
        mandatory: level === 0,
        optional: level === 2 && !full,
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

export const cheapest = (offers: readonly Offer[]): Offer | undefined =>
  [...offers].sort((a, b) => a.total_minor - b.total_minor)[0];

const BONUS = { percent: 5, label: { en: 'No-claim bonus', fr: 'Bonus de non-sinistralité' } };

/** One priced offer of each insurer that sells the line. The one who knows the customer takes less. */
export const offersFor = (box: Box, line: string, facts: Facts, loyalTo: string | null): Offer[] =>
  carriersOf(line)
    .filter((carrier) => isOnSale(box, productOf(carrier, line).id))
    .map((carrier) => ({
      id: box.id('offer'),
      status: 'OFFERED',
      ...priceOf(
        line,
        facts,
        carrier.id === loyalTo ? carrier.rate * (1 - BONUS.percent / 100) : carrier.rate,
      ),
      no_claim_bonus: carrier.id === loyalTo ? BONUS : null,
      valid_until: box.time(OFFER_MS),
      carrier_id: carrier.id,
      carrier: carrierRecord(box, carrier),
      carrier_logo_url: logoUrl(box, carrier.id),
      product: productOf(carrier, line),
      coverage_snapshot: coverage(box, line, carrier, facts),
      payment_options: ['mtn_momo', 'orange_money'],
    }));
