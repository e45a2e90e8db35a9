/*
 * Supplies the explore screen with its data: link parameters become filter values, and these, with
 * a search text, narrow the institutions. Category, provider and order are handled by
 * `applyExploreFilters`; the choice between insurers and brokers is added on top here. The
 * featured lists and official counts work on the institutions directly, without any filter values.
 */
import type { InstitutionRecord } from '@/core/api/institutions';
import type { ProductCategory } from '@/core/domain/categories';
import { num } from '@/core/domain/num';
import type { CopyKey } from '@/i18n/en';
import type { FilterSection, FilterValues } from '@/ui/filters/filterTypes';
import { matchesQuery } from '@/ui/filters/searchText';
import {
  applyExploreFilters,
  exploreSections,
  FILTER_CATEGORIES,
  isFoundBy,
  listParam,
} from './exploreFilters';

type Institutions = readonly InstitutionRecord[];
type Translate = (key: CopyKey) => string;

export interface ExploreParams {
  q?: string;
  cat?: string;
  prov?: string;
  sort?: string;
}

/** Also what clearing leads back to. */
export const exploreValues = ({ cat, prov, sort }: ExploreParams): FilterValues => ({
  cat: listParam(cat),
  prov: listParam(prov),
  sort: [sort === 'name' ? 'name' : 'best'],
  kind: ['all'],
});

export const exploreFilterSections = (institutions: Institutions, t: Translate): FilterSection[] => [
  ...exploreSections(institutions, t),
  {
    key: 'kind',
    single: true,
    title: t('exploreProviders'),
    options: [
      { value: 'all', label: t('filterAll') },
      { value: 'insurer', label: t('insurers') },
      { value: 'broker', label: t('brokers') },
    ],
  },
];

/**
 * The order comes from `applyExploreFilters`, and the filter after it keeps that order.
 */
export function exploredProviders(
  institutions: Institutions,
  values: FilterValues,
  query = '',
): InstitutionRecord[] {
  // Values without a `kind` are treated as "all".
  const kind = values.kind?.[0] ?? 'all';
  return applyExploreFilters(institutions, values).filter(
    (institution) => (kind === 'all' || institution.type === kind) && isFoundBy(query, institution),
  );
}

const MOST_INSURERS = 8;
const MOST_BROKERS = 10;
/** A broker without a number comes after those that have one. */
const NO_NUMBER = 9999;

/**
 * Insurers with the most products come first, and equal counts keep their incoming order. `filter`
 * makes a new array, so the sort leaves the caller's list alone.
 */
export const featuredInsurers = (institutions: Institutions): InstitutionRecord[] =>
  institutions
    .filter(({ type }) => type === 'insurer')
    .sort((a, b) => (b.products?.length ?? 0) - (a.products?.length ?? 0))
    .slice(0, MOST_INSURERS);

export const featuredBrokers = (institutions: Institutions): InstitutionRecord[] =>
  institutions
    .filter(({ type }) => type === 'broker')
    .sort((a, b) => (num(a.regulator_number) ?? NO_NUMBER) - (num(b.regulator_number) ?? NO_NUMBER))
    .slice(0, MOST_BROKERS);

const POPULAR: readonly ProductCategory['id'][] = ['motor', 'health', 'travel', 'home'];

/**
 * The order of the result is that of `FILTER_CATEGORIES`, not of `POPULAR`. No chosen category
 * means no restriction.
 */
export const popularCategories = (
  { cat = [] }: FilterValues,
  query: string,
  t: Translate,
): ProductCategory[] =>
  FILTER_CATEGORIES.filter(
    ({ id, label, caption }) =>
      POPULAR.includes(id) &&
      (cat.length === 0 || cat.includes(id)) &&
      matchesQuery(query, t(label), t(caption), id),
  );

/**
 * Counts only entries flagged exactly `true`; a missing flag leaves an entry out.
 */
export function officialCounts(institutions: Institutions) {
  const count = (kind: string) =>
    institutions.filter(({ type, is_official_register }) => is_official_register === true && type === kind)
      .length;
  return { insurers: count('insurer'), brokers: count('broker') };
}
