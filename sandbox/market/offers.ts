import type { Box } from '../box';
import carriers from './carriers.json';
import { lineOf } from './lines';
import { type Facts, type Price, priceOf } from './tariff';

export const OFFER_MS = 24 * 3_600_000;

export interface Offer extends Price {
  readonly id: string;
  status: 'OFFERED' | 'ACCEPTED';
  readonly valid_until: string;
  readonly carrier_id: string;
  readonly carrier: ReturnType<typeof carrierRecord>;
  readonly carrier_logo_url: string;
  readonly product: { readonly id: string; readonly name: string; readonly line_code: string };
  readonly coverage_snapshot: ReturnType<typeof coverage>;
  readonly payment_options: readonly string[];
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

export const productOf = ({ id, short }: Carrier, line: string) => ({
  id: `${id.replace('insurer', 'product')}-${line.toLowerCase()}`,
  name: `${short} ${lineOf(line).product}`,
  line_code: line,
});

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

/** One priced offer of each insurer that sells the line. */
export const offersFor = (box: Box, line: string, facts: Facts): Offer[] =>
  carriersOf(line).map((carrier) => ({
    id: box.id('offer'),
    status: 'OFFERED',
    ...priceOf(line, facts, carrier.rate),
    valid_until: box.time(OFFER_MS),
    carrier_id: carrier.id,
    carrier: carrierRecord(box, carrier),
    carrier_logo_url: logoUrl(box, carrier.id),
    product: productOf(carrier, line),
    coverage_snapshot: coverage(box, line, carrier, facts),
    payment_options: ['mtn_momo', 'orange_money'],
  }));
