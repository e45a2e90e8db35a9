/*
 * Builds the table that sets offers side by side, with a row for each property and a cell for each
 * offer. The coverage of each offer is normalized once into a shared list of columns, from which
 * the rows read, so their cells keep the order of the offers. Rows of amounts pass through
 * moneyCells, which marks the lowest, and rows of words show a dash where nothing is stated.
 * Covers get rows of their own, gathered from all the offers.
 */
import { type CopyValues, copyText } from '@/i18n/copyText';
import { normalizeCoverage } from './coverage';
import { num } from './num';
import {
  type CoverLevel,
  carrierClaimsDays,
  carrierRating,
  coverLevel,
  offerPaymentMethods,
  providerName,
} from './offers';
import type { OfferRecord } from './purchaseRecords';
import { networkName } from './receipts';
import { localized } from './text';

export interface CompareCell {
  text: string;
  /** An amount to show above the text. */
  minor?: number | null;
  /** The lowest amount of its row. */
  best?: boolean;
}

export interface CompareRow {
  key: string;
  label: string;
  /** One for each offer, in the order of the offers. */
  cells: CompareCell[];
}

const NOT_STATED = '—';

/** The copy key of each level's name. */
export const COVER_LEVEL_KEYS = {
  essential: 'ofLevelEssential',
  standard: 'ofLevelStandard',
  full: 'ofLevelFull',
} as const satisfies Record<CoverLevel, string>;

/** A single known price is not marked: there is nothing it is better than. */
function moneyCells(amounts: readonly (number | null)[]): CompareCell[] {
  const stated = amounts.filter((amount) => amount !== null);
  // With no stated amount this is Infinity, which does no harm because the mark below needs at
  // least two stated amounts. Equal lowest amounts are all marked: 200, 200 and 300 mark the first
  // two.
  const lowest = Math.min(...stated);
  return amounts.map((minor) => ({
    text: minor === null ? NOT_STATED : '',
    minor,
    best: stated.length > 1 && minor === lowest,
  }));
}

/** The rows of the table in which offers are compared side by side. */
export function compareRows(offers: readonly OfferRecord[], language: string = 'en'): CompareRow[] {
  const copy = (key: string, values?: CopyValues) => copyText(language, key, values);
  const columns = offers.map((offer) => ({
    offer,
    coverage: normalizeCoverage(offer.coverage_snapshot, language),
  }));
  type Column = (typeof columns)[number];

  const textRow = (key: string, label: string, read: (column: Column) => string | null): CompareRow => ({
    key,
    label: copy(label),
    cells: columns.map((column) => ({ text: read(column) ?? NOT_STATED })),
  });
  const moneyRow = (key: string, label: string, read: (column: Column) => number | null): CompareRow => ({
    key,
    label: copy(label),
    cells: moneyCells(columns.map(read)),
  });

  const claimsDays = ({ offer }: Column) => {
    const count = carrierClaimsDays(offer);
    return count === null ? null : copy('cmpDays', { count });
  };
  // A row stays when at least one offer states something. An empty list of payment methods joins
  // to an empty text, which becomes null and then the dash, so it counts as not stated.
  const optionalRows = [
    textRow('rating', 'cmpRowRating', ({ offer }) => carrierRating(offer)),
    textRow('claims_days', 'cmpRowClaimsDays', claimsDays),
    textRow(
      'payment',
      'ofPaymentOptions',
      ({ offer }) => offerPaymentMethods(offer).map(networkName).join(', ') || null,
    ),
  ].filter((row) => row.cells.some((cell) => cell.text !== NOT_STATED));

  // Covers are matched by code, and the first offer that has a code gives the row its name. The
  // Map keeps the order of insertion: the covers of the first offer, then the new ones of the
  // next.
  const coverNames = new Map<string, string>();
  for (const cover of columns.flatMap((column) => column.coverage.coverages)) {
    if (!coverNames.has(cover.code)) coverNames.set(cover.code, cover.name);
  }
  const coverRows = [...coverNames].map(
    ([code, name]): CompareRow => ({
      key: `cover:${code}`,
      label: name,
      cells: columns.map(({ coverage }) => {
        const cover = coverage.coverages.find((candidate) => candidate.code === code);
        if (!cover) return { text: copy('cmpNotIncluded') };
        // A cover without a limit still reads as included or optional; only its amount is empty.
        return { text: copy(cover.optional ? 'cmpOptional' : 'sumIncluded'), minor: cover.limitMinor };
      }),
    }),
  );

  return [
    textRow('provider', 'ofInsurer', ({ offer }) => providerName(offer, language)),
    textRow(
      'product',
      'cfProduct',
      ({ offer }) => localized(offer.product?.name, language) || copy('insuranceOffer'),
    ),
    moneyRow('premium', 'sumPremium', ({ offer }) => num(offer.premium_minor)),
    moneyRow('tax', 'sumTaxes', ({ offer }) => num(offer.tax_minor)),
    moneyRow('fees', 'sumFees', ({ offer }) => num(offer.fee_minor)),
    moneyRow('total', 'sumTotalPayable', ({ offer }) => num(offer.total_minor)),
    moneyRow('excess', 'sumExcess', ({ coverage }) => coverage.excessMinor),
    textRow('level', 'ofCoverLevel', ({ offer }) => copy(COVER_LEVEL_KEYS[coverLevel(offer, offers)])),
    ...optionalRows,
    ...coverRows,
    textRow(
      'exclusions',
      'cmpRowExclusions',
      ({ coverage }) => coverage.exclusions.map(({ name }) => name).join(', ') || copy('cmpNoneListed'),
    ),
  ];
}
