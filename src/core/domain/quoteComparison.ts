/*
 * Turns a comparison into rows with one cell for each offer: the insurer, the prices, the limits,
 * the deductibles and the exclusions. Cells are built by walking the same list of offers, and
 * entries of covers and exclusions are matched by `offer_id`, so their order in the data does not
 * matter.
 */
import type { ComparedOffer, QuoteComparison } from '../api/quoteWorkflow';
import { listOf } from './json';
import { num } from './num';
import { nameOf } from './text';

/** A text, or an amount in hundredths of a franc. */
export type ComparisonCell = { text: string } | { minor: number | null; best?: boolean };

export interface ComparisonRow {
  key: string;
  /** The name of a cover or an exclusion; on the rows of the insurer and of the prices, a copy key. */
  label: string;
  /**
   * The insurer's row has none.
   */
  section?: 'price' | 'limits' | 'deductibles' | 'exclusions';
  /** One for each offer, in the order of the offers. */
  cells: ComparisonCell[];
}

/**
 * The first name is both the field read from the offer and the key of the row.
 */
const PRICES = [
  ['premium_minor', 'cmpPremium'],
  ['tax_minor', 'cmpTax'],
  ['fee_minor', 'cmpFees'],
  ['total_minor', 'cmpTotal'],
] as const;

const MARKS = { included: '✓', notIncluded: '—', applies: '✗', none: '—' };

/** The table of a comparison that the server made. */
export function comparisonRows(
  comparison: QuoteComparison,
  language: string = 'en',
  marks: typeof MARKS = MARKS,
): ComparisonRow[] {
  const offers = listOf(comparison.offers);
  const covers = listOf(comparison.coverages);
  // Unreadable totals are left out. With none left, `Math.min` gives Infinity, which matches no
  // offer without a total.
  const lowestTotal = Math.min(
    ...offers.map((offer) => num(offer.total_minor)).filter((total) => total !== null),
  );
  // The offer that the server names is marked, and so is each one that ties with the lowest: 900
  // and `'900'` both are.
  const isLowest = (offer: ComparedOffer) =>
    offer.offer_id === comparison.lowest_total_offer_id || num(offer.total_minor) === lowestTotal;

  // `notStated` covers a cover that is included without an amount: a limit row then shows it as
  // included, a deductible row shows that there is none.
  const coverRows = (
    section: 'limits' | 'deductibles',
    prefix: string,
    amount: 'limit_minor' | 'deductible_minor',
    notStated: string,
  ) =>
    covers.map(
      (cover): ComparisonRow => ({
        key: `${prefix}:${cover.code}`,
        label: nameOf(cover.name, cover.code, language),
        section,
        cells: offers.map(({ offer_id }) => {
          const entry = listOf(cover.by_offer).find((candidate) => candidate.offer_id === offer_id);
          // Only an explicit `false` excludes; an entry without the flag counts as included.
          if (!entry || entry.included === false) return { text: marks.notIncluded };
          const minor = num(entry[amount]);
          // Compared with null so that an amount of 0 is still shown as an amount.
          return minor === null ? { text: notStated } : { minor };
        }),
      }),
    );

  return [
    {
      key: 'insurer',
      label: 'cmpInsurer',
      cells: offers.map(({ carrier, product }) => ({
        text: [carrier, nameOf(product, '', language)].filter(Boolean).join(' · ') || '—',
      })),
    },
    ...PRICES.map(
      ([key, label]): ComparisonRow => ({
        key,
        label,
        section: 'price',
        cells: offers.map((offer) => ({
          minor: num(offer[key]),
          best: key === 'total_minor' && isLowest(offer),
        })),
      }),
    ),
    ...coverRows('limits', 'limit', 'limit_minor', marks.included),
    ...coverRows('deductibles', 'deductible', 'deductible_minor', marks.none),
    ...listOf(comparison.exclusions).map(
      (exclusion): ComparisonRow => ({
        key: `exclusion:${exclusion.code}`,
        label: nameOf(exclusion.name, exclusion.code, language),
        section: 'exclusions',
        cells: offers.map(({ offer_id }) => {
          // An offer without an entry counts as not affected by the exclusion.
          const applies = listOf(exclusion.by_offer).some(
            (entry) => entry.offer_id === offer_id && entry.applies,
          );
          return { text: applies ? marks.applies : marks.none };
        }),
      }),
    ),
  ];
}
