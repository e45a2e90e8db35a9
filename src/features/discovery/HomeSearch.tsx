/*
 * Takes a search text and filters on the home screen and passes them on as route parameters.
 * Submitting the text leads to the search screen or, when it is too little to search for, to the
 * explore tab. Applying the filters leads to the explore tab and takes the typed text along.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import { useInsurerDirectory } from '@/features/insurers/insurerDirectory';
import { useTranslation } from '@/i18n/useTranslation';
import { FiltersSheet } from '@/ui/filters/FiltersSheet';
import type { FilterValues } from '@/ui/filters/filterTypes';
import { SearchBar } from '@/ui/filters/SearchBar';
import { Later } from '@/ui/Later';
import { applyExploreFilters, exploreSections, isSearchable } from './exploreFilters';

/**
 * Kept outside the component so that the sheet gets the same object on each render.
 */
const NOTHING_CHOSEN: FilterValues = { cat: [], prov: [], sort: ['best'] };

/** What is typed or chosen here is looked for on other screens: this one keeps no choice. */
export function HomeSearch() {
  const { t } = useTranslation();
  const insurers = useInsurerDirectory();
  const [text, setText] = useState('');
  const [choosing, setChoosing] = useState(false);
  // The trimmed text is what counts: blanks alone are the same as nothing typed, while the bar
  // keeps showing what was entered.
  const query = text.trim();

  const search = () => {
    if (isSearchable(query)) router.push({ pathname: '/search', params: { q: query } });
    else router.push('/(customer)/(tabs)/explore');
  };
  // Route parameters are text, so lists are joined: two categories 'a' and 'b' become 'a,b', and
  // none becomes an empty text. Only the first sort is sent, 'best' if there is none. An empty
  // query adds no `q` at all.
  const explore = ({ cat = [], prov = [], sort = [] }: FilterValues) =>
    router.push({
      pathname: '/(customer)/(tabs)/explore',
      params: {
        cat: cat.join(','),
        prov: prov.join(','),
        sort: sort[0] ?? 'best',
        ...(query && { q: query }),
      },
    });

  return (
    <>
      <SearchBar
        value={text}
        onChangeText={setText}
        onSubmit={search}
        label={t('searchLabel')}
        placeholder={t('homeSearchPlaceholder')}
        clearLabel={t('clearSearch')}
        onFilter={() => setChoosing(true)}
        filterLabel={t('filtersTitle')}
        inset
      />
      <Later>
        <FiltersSheet
          visible={choosing}
          onClose={() => setChoosing(false)}
          sections={exploreSections(insurers, t)}
          value={NOTHING_CHOSEN}
          onApply={explore}
          count={(values) => applyExploreFilters(insurers, values).length}
        />
      </Later>
    </>
  );
}
