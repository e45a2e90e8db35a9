/*
 * Lays out the controls above a list and connects them to the state that the caller got from
 * useListFilters. It keeps none of its own: typing, removing a pill, clearing, and opening or
 * applying the sheet all go to filters, whose new values return through the props. The pills are
 * worked out anew on each render and follow the order of the sections. The sheet receives the
 * count function as well, so it can tell how many rows a choice would leave before that choice is
 * applied.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '../Text';
import { colors, space } from '../theme';
import { FilterPill } from './FilterPill';
import { FiltersSheet } from './FiltersSheet';
import type { FilterSection, FilterValues } from './filterTypes';
import { RememberedFilters } from './RememberedFilters';
import { SearchBar } from './SearchBar';
import { chosenValues, valueLabel } from './selection';
import type { ListFilterState } from './useListFilters';

interface Props {
  filters: ListFilterState;
  sections: readonly FilterSection[];
  /** How many rows a selection would leave. */
  count: (values: FilterValues) => number;
  placeholder?: string;
  subtitle?: string;
  /** How many rows the list shows; give it only while something filters the list. */
  resultCount?: number;
  filled?: boolean;
}

/** Stands above a list: search, active filters, number of results and the sheet with every filter. */
export function FilterToolbar({
  filters,
  sections,
  count,
  placeholder,
  subtitle,
  resultCount,
  filled,
}: Props) {
  const { t } = useTranslation();
  const { text, values } = filters;
  // Used as the field's label too, so it still has a name for screen readers once typed text hides
  // the placeholder.
  const search = placeholder ?? t('fltSearchPlaceholder');
  // One entry for each chosen value. The section stays with it because filters.remove needs both.
  const chosen = sections.flatMap((section) =>
    chosenValues(section, values).map((value) => ({ section, value, label: valueLabel(section, value, t) })),
  );

  // With keyboardShouldPersistTaps a pill reacts to the first tap while the keyboard is up,
  // instead of that tap only closing it. The pill's key includes the section, as two sections may
  // share a value. The result count is compared with undefined because 0 results must be shown
  // too.
  return (
    <View style={styles.toolbar}>
      <SearchBar
        value={text}
        onChangeText={filters.setText}
        onSubmit={() => filters.remember({ name: '', text, values })}
        placeholder={search}
        label={search}
        clearLabel={t('clearSearch')}
        onFilter={() => filters.setOpen(true)}
        filterLabel={t('filtersTitle')}
        filterCount={filters.count}
        filled={filled}
      />
      {chosen.length > 0 && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          role="group"
          aria-label={t('fltActive')}
          contentContainerStyle={styles.pills}
        >
          {chosen.map(({ section, value, label }) => (
            <FilterPill
              key={`${section.key} ${value}`}
              highlighted
              label={label}
              onRemove={() => filters.remove(section, value)}
              removeLabel={t('fltRemove', { name: label })}
            />
          ))}
          <FilterPill label={t('fltClearAll')} onPress={filters.clear} />
        </ScrollView>
      )}
      {resultCount !== undefined && (
        <Text type="meta" color={colors.neutral600} aria-live="polite">
          {resultCount === 1 ? t('fltResultsOne') : t('fltResults', { count: resultCount })}
        </Text>
      )}
      <FiltersSheet
        visible={filters.open}
        onClose={() => filters.setOpen(false)}
        sections={sections}
        value={values}
        onApply={filters.setValues}
        count={count}
        subtitle={subtitle ?? t('fltSheetSubtitle')}
        header={<RememberedFilters filters={filters} sections={sections} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({ toolbar: { gap: space.x3 }, pills: { gap: space.x2 } });
