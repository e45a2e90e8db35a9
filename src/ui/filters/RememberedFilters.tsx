/*
 * Shows a row of pills for filter sets that can be applied again, with one more pill to save the
 * present selection. Everything is derived from `filters` on each render, and presses go back
 * through its methods, so no state is held here.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { space } from '../theme';
import { FilterPill } from './FilterPill';
import { isEmptySet, isSameSet, type SavedFilterSet, setSummary } from './filterSets';
import type { FilterSection } from './filterTypes';
import type { ListFilterState } from './useListFilters';

const MAX_RECENT_SHOWN = 3;

interface Props {
  filters: ListFilterState;
  sections: readonly FilterSection[];
}

/** The saved and the recent sets of a list, and the way to save the present one. */
export function RememberedFilters({ filters, sections }: Props) {
  const { t } = useTranslation();
  const { saved, recent, text, values } = filters;
  // The name may stay empty because comparing sets ignores it; a set saved under a name still
  // matches the present selection.
  const current: SavedFilterSet = { name: '', text, values };
  const isSaved = (set: SavedFilterSet) => saved.some((other) => isSameSet(other, set));
  // Filtering comes before the cut, so hidden sets do not use up places: of five recent sets with
  // two already saved, the other three all appear.
  const otherRecent = recent
    .filter((set) => !isSaved(set) && !isSameSet(set, current))
    .slice(0, MAX_RECENT_SHOWN);
  const canSave = !isEmptySet(current, sections) && !isSaved(current);
  // With nothing to show, not even an empty row is left to take up a gap in the parent's layout.
  if (saved.length === 0 && otherRecent.length === 0 && !canSave) return null;

  const reapply = (set: SavedFilterSet) => {
    filters.reapply(set);
    filters.setOpen(false);
  };

  return (
    <View style={styles.pills}>
      {saved.map((set, index) => {
        // The same label names the pill and its remove button, so a set without a name is still
        // told apart by its summary.
        const label = set.name || setSummary(set, sections);
        return (
          <FilterPill
            key={`saved ${index}`}
            icon="bookmark"
            label={label}
            onPress={() => reapply(set)}
            onRemove={() => filters.unsave(set)}
            removeLabel={t('fltUnsave', { name: label })}
          />
        );
      })}
      {otherRecent.map((set, index) => (
        <FilterPill
          key={`recent ${index}`}
          icon="history"
          label={setSummary(set, sections)}
          onPress={() => reapply(set)}
        />
      ))}
      {canSave && (
        <FilterPill
          icon="bookmark"
          label={t('fltSave')}
          onPress={() => filters.save(setSummary(current, sections))}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ pills: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x2 } });
