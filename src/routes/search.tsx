/*
 * Searches the whole app for a text and shows the hits by kind. Two sources meet here: the server
 * answers a query that was sent, and for customers the register of insurers and brokers is matched
 * on the phone. What is typed, what is filtered and what was sent are kept apart, so typing alone
 * changes no results. Filters narrow the local matches at once, while applying them also sends the
 * search again with the chosen scope. The same counting serves the page, the filter labels and the
 * preview in the filter sheet.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { type InstitutionRecord, InstitutionsApi } from '@/core/api/institutions';
import type { SearchPortal } from '@/core/domain/search';
import { roleToPortal } from '@/core/portals';
import { useSession } from '@/core/session';
import { exploreSections, isSearchable, textParam } from '@/features/discovery/exploreFilters';
import { LocalResults } from '@/features/discovery/search/LocalResults';
import { RecordHits } from '@/features/discovery/search/RecordHits';
import {
  LOCAL_SCOPES,
  matchLocally,
  NO_MATCHES,
  runSearch,
  type SearchResults,
  type SearchScope,
  searchResults,
  searchScopes,
} from '@/features/discovery/search/results';
import { loadInsurers } from '@/features/insurers/insurerDirectory';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { EmptyState } from '@/ui/data/EmptyState';
import { ErrorState } from '@/ui/data/ErrorState';
import { LoadingState } from '@/ui/data/LoadingState';
import { useLoad } from '@/ui/data/useLoad';
import { FiltersSheet } from '@/ui/filters/FiltersSheet';
import type { FilterSection, FilterValues } from '@/ui/filters/filterTypes';
import { SearchBar } from '@/ui/filters/SearchBar';
import { activeFilterCount } from '@/ui/filters/selection';
import { Notice } from '@/ui/kit/Notice';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

const NOTHING_CHOSEN: FilterValues = { cat: [], prov: [], sort: ['best'], type: ['all'] };
/**
 * One shared empty list, so a register that is missing is the same array at each render and not a
 * new one.
 */
const NONE: readonly InstitutionRecord[] = [];

/**
 * The type filter holds a single choice in a list, so its first entry is the scope: ['brokers']
 * gives brokers, while an empty or missing list gives all.
 */
const scopeOf = ({ type }: FilterValues): SearchScope => type?.[0] ?? 'all';

export default function GlobalSearch() {
  const params = useLocalSearchParams<{ q?: string; role?: string }>();
  const q = textParam(params.q);
  const portal = usePortal(params.role);
  // Another text in the address is another search.
  return <Search key={q} initial={q ?? ''} portal={portal} />;
}

/**
 * Several roles share a portal, and a role not listed gives undefined, which lets the caller fall
 * through to its next choice.
 */
const PORTALS: Readonly<Record<string, SearchPortal>> = {
  customer: 'customer',
  agent: 'agent',
  broker: 'broker',
  broker_admin: 'broker',
  broker_staff: 'broker',
  carrier: 'carrier',
};

/** The person's own portal, whatever the address says; the back office comes with the one it looks after. */
function usePortal(role: string | undefined): SearchPortal {
  const own = useSession(({ activeWorkspace }) => roleToPortal(activeWorkspace?.role_code));
  // Tried in order: the person's own portal, then the role in the address, then customer. Someone
  // signed in as an agent stays an agent even with role=carrier; the address counts only when the
  // own role has no entry in the table.
  return PORTALS[own ?? ''] ?? PORTALS[role ?? ''] ?? 'customer';
}

/** The register is matched on the phone, and only for customers. A part that cannot be had is empty. */
function useRegister(portal: SearchPortal) {
  const isMatched = portal === 'customer';
  // The test sits inside the loader, since the hook itself must run for every portal. Others get
  // the empty list without a request.
  const insurers = useLoad(async () => (isMatched ? loadInsurers() : NONE), [isMatched]);
  const brokers = useLoad(async () => (isMatched ? InstitutionsApi.list('broker') : NONE), [isMatched]);
  // Each list falls back by itself, so a failed load of the brokers does not take the insurers
  // away.
  return { insurers: insurers.data ?? NONE, brokers: brokers.data ?? NONE };
}

function Search({ initial, portal }: { initial: string; portal: SearchPortal }) {
  const translator = useTranslation();
  const { t } = translator;
  const register = useRegister(portal);
  const [text, setText] = useState(initial);
  const [values, setValues] = useState(NOTHING_CHOSEN);
  const [choosing, setChoosing] = useState(false);
  const [isTooShort, setTooShort] = useState(false);
  /** The search that was sent last. Only its answer counts, and what is found on the phone follows it too. */
  const [sent, setSent] = useState(() =>
    isSearchable(initial) ? { query: initial.trim(), scope: 'all' } : null,
  );
  // Before the first search there is nothing to ask, and null keeps the result part of the page
  // hidden.
  const answer = useLoad(async () => (sent ? runSearch(sent.query, sent.scope) : null), [sent]);

  // The scope can be passed in because a filter that has just been chosen is not yet in `values`;
  // left out, the current one is used.
  const search = (scope = scopeOf(values)) => {
    setTooShort(!isSearchable(text));
    // Each call stores a new object, so sending the same text again still changes `sent`, which is
    // what the retry button relies on. A text that is too short leaves the last search and its
    // results in place.
    if (isSearchable(text)) setSent({ query: text.trim(), scope });
  };
  const apply = (chosen: FilterValues) => {
    setValues(chosen);
    // `setValues` takes effect at the next render, so `values` is still the old choice here and
    // the new scope has to be handed over. If the text is too short, the filters are kept without
    // a search and without a complaint.
    if (isSearchable(text)) search(scopeOf(chosen));
  };
  // Takes the filters as an argument so that the sheet can count hits for a choice not yet
  // applied. The query is the one that was sent, not the text in the bar, so local and server hits
  // belong to the same search.
  const resultsFor = (chosen: FilterValues) =>
    searchResults(
      answer.data,
      portal === 'customer' ? matchLocally(sent?.query ?? '', register, chosen, translator) : NO_MATCHES,
    );

  const results = resultsFor(values);
  const scope = scopeOf(values);
  // Data from an earlier search does not count while a new one is loading; otherwise old hits
  // would stand under the new query.
  const isAnswered = Boolean(answer.data) && !answer.loading;
  const total = results.count('all');
  // The query as the answer gives it comes first; the one that was sent fills in while there is
  // none.
  const query = answer.data?.query || sent?.query || '';
  // Without a search the results are held back, so the scopes show plain names and not a row of
  // zeros.
  const sections = useSections(portal, register.insurers, sent ? results : null, isAnswered);

  return (
    <Screen>
      <BrandHeader
        title={t('searchResultsTitle')}
        subtitle={
          isAnswered && total > 0
            ? t('searchFoundCount', { count: total, q: query })
            : t('searchResultsSubtitle')
        }
      />
      <SearchBar
        value={text}
        onChangeText={setText}
        onSubmit={() => search()}
        label={t('searchTitle')}
        placeholder={t('globalSearchPlaceholder')}
        clearLabel={t('clearSearch')}
        autoFocus={initial === ''}
        onFilter={() => setChoosing(true)}
        filterLabel={t('filtersTitle')}
        filterCount={activeFilterCount(values, sections)}
      />
      <FiltersSheet
        visible={choosing}
        onClose={() => setChoosing(false)}
        sections={sections}
        value={values}
        onApply={apply}
        count={(chosen) => resultsFor(chosen).count(scopeOf(chosen))}
        subtitle={t(portal === 'customer' ? 'filtersSubtitle' : 'filtersSearchSubtitle')}
      />
      {isTooShort && <Notice tone="error" text={t('searchMinChars')} />}
      {sent && answer.loading && <LoadingState />}
      {Boolean(answer.error) && <ErrorState error={answer.error} onRetry={() => search()} />}
      {isAnswered && (
        <>
          {results.isEmpty(scope) && (
            <EmptyState title={t('searchResultsTitle')} message={t('searchNoResults', { q: query })} />
          )}
          <LocalResults
            query={sent?.query ?? ''}
            scope={scope}
            matches={results.local}
            insurers={register.insurers}
          />
          {results.groups
            .filter(({ type }) => scope === 'all' || scope === type)
            .map((group) => (
              <RecordHits key={group.type} group={group} count={results.count(group.type)} portal={portal} />
            ))}
          <Help portal={portal} />
        </>
      )}
    </Screen>
  );
}

/** Each scope says how much it holds, as soon as that is known. */
function useSections(
  portal: SearchPortal,
  insurers: readonly InstitutionRecord[],
  results: SearchResults | null,
  isAnswered: boolean,
): FilterSection[] {
  const { t, td } = useTranslation();
  // Scopes matched on the phone need no server answer, so their counts can be shown earlier than
  // the others.
  const isLocal = (scope: SearchScope) => LOCAL_SCOPES.some((kind) => kind === scope);
  const labelOf = (scope: SearchScope) => {
    if (scope === 'all') return t('searchAll');
    // The brokers have a text of their own; the other scopes look theirs up by name and show the
    // bare name if there is none.
    return scope === 'brokers' ? t('brokers') : td(`searchType_${scope}`, scope);
  };
  // While the server is still working, only local scopes carry a number: with three matching
  // brokers their label ends in (3), and a server scope stays plain. Once the answer is in, every
  // scope has its count, a zero included.
  const types: FilterSection = {
    key: 'type',
    single: true,
    title: t('filterSearchType'),
    subtitle: t('filterSearchTypeBody'),
    options: searchScopes(portal).map((scope) => ({
      value: scope,
      label:
        results && (isAnswered || isLocal(scope))
          ? `${labelOf(scope)} (${results.count(scope)})`
          : labelOf(scope),
    })),
  };
  // Categories, providers and sorting apply to the register, which only customers search; the
  // other portals choose just the kind of record.
  if (portal !== 'customer') return [types];
  const [categories, providers, order] = exploreSections(insurers, t);
  // The kind of record is placed before the sort order, so sorting stays last in the sheet.
  return [categories, providers, types, order];
}

/**
 * Customers are led to comparing offers, everyone else to support; text, icon and target all hang
 * on the same test and have to change together.
 */
function Help({ portal }: { portal: SearchPortal }) {
  const { t } = useTranslation();
  const isCustomer = portal === 'customer';
  return (
    <Banner
      icon={isCustomer ? 'scale' : 'building'}
      title={t('searchHelpTitle')}
      body={t(isCustomer ? 'searchHelpBody' : 'searchHelpSupportBody')}
      right={
        <Text type="label" color={colors.blue600}>
          {t(isCustomer ? 'searchHelpCta' : 'helpComplaints')}
        </Text>
      }
      onPress={() => router.push(isCustomer ? '/quote/compare' : '/support')}
    />
  );
}
