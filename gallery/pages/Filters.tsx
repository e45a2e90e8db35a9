/*
 * Runs a small fixed list through the app's search, filter and sort tools. The sections describe
 * what can be chosen, useListFilters holds the chosen values and the query, and runList turns both
 * into the rows shown. The toolbar gets a function that runs the same list for other values, so it
 * can count results before they are applied. The two samples below the list keep separate state
 * and do not affect it.
 */
import { useState } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { initialsOf } from '@/ui/art/initialsOf';
import { EmptyState } from '@/ui/data/EmptyState';
import { byText } from '@/ui/filters/comparators';
import { FilterToolbar } from '@/ui/filters/FilterToolbar';
import type { FilterSection } from '@/ui/filters/filterTypes';
import { periodMatcher } from '@/ui/filters/periods';
import { runList } from '@/ui/filters/runList';
import { SearchBar } from '@/ui/filters/SearchBar';
import { SortFilter } from '@/ui/filters/SortFilter';
import { optionsFrom, periodSection, sortSection } from '@/ui/filters/sections';
import { useListFilters } from '@/ui/filters/useListFilters';
import { RecordRow } from '@/ui/kit/RecordRow';
import { Sample, Samples } from '../Samples';

/**
 * Chosen for the edge cases: a repeated status, a repeated insurer, accented initials and a
 * missing date. Names are used as React keys, so they have to differ.
 */
const claims = [
  { name: 'Aminata Ngo', insurer: 'Sanaga Assurances', status: 'SUBMITTED', date: '2027-01-01' },
  { name: 'Étienne Mbarga', insurer: 'Axe Vie', status: 'PAID', date: '2026-12-24' },
  { name: 'Paul Ndongo', insurer: 'Sanaga Assurances', status: 'CLOSED', date: '2026-11-02' },
  { name: 'Zénabou Fotso', insurer: 'Étoile Assurances', status: 'SUBMITTED', date: null },
];
/**
 * Derived from the rows, so date is a string or null because of the last one.
 */
type Claim = (typeof claims)[number];

/**
 * The status and insurer matchers carry the same keys as their sections below, which is how a
 * chosen value finds its test; rename both together.
 */
const list = {
  matchers: {
    status: (row: Claim, value: string) => row.status === value,
    // Compares the full name: "Sanaga Assurances" matches the first and third claims.
    insurer: (row: Claim, value: string) => row.insurer === value,
    period: periodMatcher<Claim>((row) => row.date),
  },
  sorters: { name: byText<Claim>((row) => row.name) },
  // Text search gets the name and the insurer, not the status or the date.
  haystack: (row: Claim) => [row.name, row.insurer],
};

export function Filters() {
  const { t, td } = useTranslation();
  const [text, setText] = useState('');
  // Has to equal the value of one of the options given to SortFilter below.
  const [order, setOrder] = useState('price');

  // Built while rendering because the labels depend on the language. The status and insurer
  // options are taken from the claims, so a claim with a new insurer brings its own option.
  const sections: FilterSection[] = [
    {
      key: 'status',
      single: false,
      title: t('filterStatus'),
      subtitle: t('filterStatusBody'),
      options: optionsFrom(claims, ({ status }) => ({
        value: status,
        label: td(`claimStatus_${status}`, status),
      })),
    },
    {
      key: 'insurer',
      single: false,
      title: t('fltInsurer'),
      options: optionsFrom(claims, ({ insurer }) => ({ value: insurer, label: insurer })).map((option) => ({
        ...option,
        initials: initialsOf(option.label),
      })),
    },
    periodSection(t),
    sortSection(t, [
      { value: 'recent', label: t('fltSortRecent') },
      { value: 'name', label: t('fltSortName') },
    ]),
  ];
  const filters = useListFilters('gallery', sections);
  // Uses the same matchers, sorters and query as the toolbar's count, so the number announced and
  // the rows shown agree.
  const shown = runList(claims, { ...list, values: filters.values, text: filters.query });

  return (
    <Samples title="Filters">
      <Sample name="a list">
        <FilterToolbar
          filters={filters}
          sections={sections}
          count={(values) => runList(claims, { ...list, values, text: filters.query }).length}
          resultCount={filters.active ? shown.length : undefined}
        />
        {shown.map((row) => (
          <RecordRow key={row.name} icon="file-text" title={row.name} subtitle={row.insurer} />
        ))}
        {shown.length === 0 && (
          <EmptyState
            title={t('fltNoMatches')}
            message={t('fltNoMatchesBody')}
            action={t('fltClearAll')}
            onPress={filters.clear}
          />
        )}
      </Sample>
      <Sample name="filled, with the button inside">
        <SearchBar
          filled
          inset
          value={text}
          onChangeText={setText}
          placeholder={t('fltSearchAssets')}
          label={t('fltSearchAssets')}
          clearLabel={t('clearSearch')}
          onFilter={() => {}}
          filterLabel={t('filtersTitle')}
          filterCount={12}
        />
      </Sample>
      <Sample name="only an order">
        <SortFilter
          value={order}
          options={[
            { value: 'price', label: t('fltSortAmountLow') },
            { value: 'name', label: t('fltSortName') },
          ]}
          onChange={setOrder}
          count={7}
        />
      </Sample>
    </Samples>
  );
}
