/*
 * Answers a search from two sources: runSearch asks the server for records, and matchLocally goes
 * through the register lists it is handed. searchResults then puts both under one set of scopes.
 * Its count and isEmpty can disagree, since one prefers the server's number and the other looks at
 * what there is to draw.
 */
import type { InstitutionProduct, InstitutionRecord } from '@/core/api/institutions';
import { type SearchAnswer, SearchApi, type SearchHit } from '@/core/api/search';
import { alphabet } from '@/core/domain/alphabet';
import { type ProductCategory, productCategory } from '@/core/domain/categories';
import { num } from '@/core/domain/num';
import { groupSearch, SEARCH_TYPES, type SearchGroup, type SearchPortal } from '@/core/domain/search';
import type { Translator } from '@/i18n/useTranslation';
import type { FilterValues } from '@/ui/filters/filterTypes';
import { matchesQuery } from '@/ui/filters/searchText';
import { applyExploreFilters, FILTER_CATEGORIES, isFoundBy } from '../exploreFilters';
import { filterBrokers } from '../registerSearch';

type Institutions = readonly InstitutionRecord[];

/** "all", a kind of local result, or one of the server's types of record. */
export type SearchScope = string;

/** What is matched on the phone. */
export const LOCAL_SCOPES = ['products', 'providers', 'brokers'] as const;

/** Partners find no customers' register here: they have their own book. */
export const searchScopes = (portal: SearchPortal): readonly SearchScope[] =>
  portal === 'customer'
    ? ['all', ...LOCAL_SCOPES, ...SEARCH_TYPES.filter((type) => type !== 'customers')]
    : ['all', ...SEARCH_TYPES];

/**
 * "all" and the local scopes fail this test, so runSearch sends the broad request for them, with a
 * limit of 5 instead of 20.
 */
const isServerType = (scope: SearchScope) => SEARCH_TYPES.some((type) => type === scope);

/** One type of record is asked for at length, all of them for their best hits. */
export const runSearch = async (query: string, scope: SearchScope): Promise<SearchAnswer> =>
  (await (isServerType(scope) ? SearchApi.search(query, [scope], 20) : SearchApi.search(query, [], 5))) ?? {};

export interface OfferMatch {
  product: InstitutionProduct;
  insurer: InstitutionRecord;
  /**
   * Null where the line code fits no category. Such an offer is still found by its words, until a
   * category is chosen.
   */
  category: ProductCategory | null;
}

export interface LocalMatches {
  products: readonly ProductCategory[];
  offers: readonly OfferMatch[];
  providers: Institutions;
  brokers: Institutions;
}

export const NO_MATCHES: LocalMatches = { products: [], offers: [], providers: [], brokers: [] };

/** What a customer finds without the server: kinds of cover, insurers with their products, and brokers. */
export function matchLocally(
  query: string,
  { insurers, brokers }: { insurers: Institutions; brokers: Institutions },
  values: FilterValues,
  { t, td }: Pick<Translator, 't' | 'td'>,
): LocalMatches {
  // Without this, filterBrokers would return every broker for an empty query. The query should
  // come in trimmed: spaces alone pass this check, and filterBrokers trims them away.
  if (query === '') return NO_MATCHES;
  const { cat = [], prov = [], sort = [] } = values;
  const isChosen = (category: ProductCategory | null) =>
    cat.length === 0 || (category !== null && cat.includes(category.id));

  // Only the query and the chosen categories narrow the kinds of cover; the chosen insurers and
  // the sorting don't touch them.
  const products = FILTER_CATEGORIES.filter(
    (category) =>
      isChosen(category) &&
      matchesQuery(
        query,
        t(category.label),
        t(category.caption),
        td(`lineFamily_${category.id}`, t(category.label)),
        category.id,
      ),
  );
  // Each insurer is spread into one row per product. Its own name is among the fields, so "sahel"
  // finds all the offers of Sahel, whatever the products are called.
  const offers = insurers
    .filter(({ id }) => prov.length === 0 || prov.includes(id))
    .flatMap((insurer) =>
      (insurer.products ?? []).map((product) => ({
        product,
        insurer,
        category: productCategory(null, product.line_code),
      })),
    )
    .filter(
      ({ product, insurer, category }) =>
        isChosen(category) &&
        matchesQuery(
          query,
          product.name,
          product.line_code,
          insurer.name,
          insurer.short_name,
          category && t(category.label),
        ),
    );
  // Only the first sort value is read. The steps above have built a new array, so sorting in place
  // leaves the register's order alone.
  if (sort[0] === 'name') {
    offers.sort((a, b) => alphabet.compare(a.product.name ?? '', b.product.name ?? ''));
  }
  const providers = insurers.filter((insurer) => isFoundBy(query, insurer));
  // The filter values apply to the insurers after the query has narrowed them. Brokers are matched
  // by the query alone.
  return {
    products,
    offers,
    providers: applyExploreFilters(providers, values),
    brokers: filterBrokers(brokers, query),
  };
}

export interface SearchResults {
  groups: readonly SearchGroup<SearchHit>[];
  local: LocalMatches;
  /** How many there are within a scope. The server can know of more than it sends. */
  count: (scope: SearchScope) => number;
  /** There is nothing to show within a scope, whatever the server counts. */
  isEmpty: (scope: SearchScope) => boolean;
}

export function searchResults(answer: SearchAnswer | null | undefined, local: LocalMatches): SearchResults {
  const groups = groupSearch(answer);
  // The server's count comes first, then the number of hits it sent, then 0, so a type that the
  // answer leaves out still adds up.
  const ofType = (type: string) =>
    num(answer?.counts?.[type]) ?? groups.find((group) => group.type === type)?.hits.length ?? 0;
  const own: Record<string, number> = {
    products: local.products.length + local.offers.length,
    providers: local.providers.length,
    brokers: local.brokers.length,
  };
  // The server's types and the local kinds are simply added, so a name in both sets would be
  // counted twice.
  const total = () =>
    [...SEARCH_TYPES.map(ofType), ...Object.values(own)].reduce((sum, count) => sum + count, 0);
  // Built from hits and matches, not from the server's counts. A local kind with 0 matches is
  // falsy and drops out.
  const shown = [...groups.map(({ type }) => type), ...LOCAL_SCOPES.filter((kind) => own[kind])];
  return {
    groups,
    local,
    // With ?? a local count of 0 stands, and the scope isn't looked up among the server's types.
    count: (scope) => (scope === 'all' ? total() : (own[scope] ?? ofType(scope))),
    isEmpty: (scope) => (scope === 'all' ? shown.length === 0 : !shown.includes(scope)),
  };
}
