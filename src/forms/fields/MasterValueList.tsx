/*
 * Shows values in a searchable list and reports presses without deciding what they mean. `search`
 * and `chosen` belong to the owner: typed text goes out through `onSearch`, returns as a prop, and
 * a deferred copy of it filters `values`. A press hands the whole row to `onPick`, where the owner
 * adds it, removes it or asks for free text.
 */
import { useDeferredValue } from 'react';
import { SectionList, StyleSheet } from 'react-native';
import { groupByParent, isOtherValue, labelOf, type MasterValue } from '@/forms/masterValues';
import { searchMasterValues } from '@/forms/searchMasterValues';
import { useTranslation } from '@/i18n/useTranslation';
import { InlineLoading } from '@/ui/data/InlineLoading';
import { SearchBar } from '@/ui/filters/SearchBar';
import { Button } from '@/ui/kit/Button';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { ChoiceRow } from './ChoiceRow';

interface Props {
  values: readonly MasterValue[];
  /** The values that the sections are named after. */
  parents?: readonly MasterValue[];
  grouped: boolean;
  loading: boolean;
  /**
   * Codes, also for a single choice, where the list holds one at most.
   */
  chosen: readonly string[];
  multiple: boolean;
  search: string;
  onSearch: (text: string) => void;
  onPick: (value: MasterValue) => void;
  onDone: () => void;
}

/** What stands in the sheet of a `MasterSelectField`. */
export function MasterValueList({
  values,
  parents,
  grouped,
  loading,
  chosen,
  multiple,
  search,
  onSearch,
  onPick,
  onDone,
}: Props) {
  const { t, language } = useTranslation();
  // In a long list a letter is there before its matches are.
  const sought = useDeferredValue(search);
  const found = searchMasterValues(values, sought, language);
  // Uses `sought` like the line above, so rows and sections follow the same text. A search drops
  // the grouping and keeps the order of the matches; the empty title of the single section draws
  // no header. If nothing is found, the list below gets no sections at all, because a section
  // without rows would still keep `ListEmptyComponent` from showing.
  const sections =
    grouped && !sought ? groupByParent(found, parents, language) : [{ title: '', data: found }];

  return (
    <>
      <SearchBar
        value={search}
        onChangeText={onSearch}
        placeholder={t('mdSearch')}
        label={t('mdSearch')}
        clearLabel={t('clearSearch')}
      />
      {loading ? (
        <InlineLoading />
      ) : (
        <SectionList
          sections={found.length > 0 ? sections : []}
          keyExtractor={identity}
          renderSectionHeader={({ section }) =>
            section.title ? (
              <Text type="label" color={colors.neutral600} role="heading" aria-level={3} style={styles.title}>
                {section.title}
              </Text>
            ) : null
          }
          renderItem={({ item }) => (
            <ChoiceRow
              label={isOtherValue(item) ? t('mdOther') : labelOf(item, language)}
              chosen={chosen.includes(item.code)}
              multiple={multiple}
              special={isOtherValue(item)}
              onPress={() => onPick(item)}
            />
          )}
          ListEmptyComponent={
            <Text color={colors.neutral600} style={styles.empty}>
              {t('fltNoMatches')}
            </Text>
          }
          initialNumToRender={20}
          keyboardShouldPersistTaps="handled"
          stickySectionHeadersEnabled={false}
        />
      )}
      {multiple && <Button label={t('mdDone')} onPress={onDone} />}
    </>
  );
}

/**
 * Codes serve as row keys, so they have to be unique within the list.
 */
const identity = ({ code }: MasterValue) => code;

const styles = StyleSheet.create({
  title: { paddingTop: space.x3, paddingBottom: space.x1, paddingHorizontal: space.x3 },
  empty: { paddingVertical: space.x4 },
});
