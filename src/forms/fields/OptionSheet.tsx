import { type ReactNode, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { SearchBar } from '@/ui/filters/SearchBar';
import { matchesQuery } from '@/ui/filters/searchText';
import { Sheet } from '@/ui/kit/Sheet';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { ChoiceRow } from './ChoiceRow';

export interface SelectOption {
  /** Its identity: no two options of a list have the same. */
  readonly value: string;
  readonly label: string;
  readonly subtitle?: string;
}

interface ListProps {
  options: readonly SelectOption[];
  value?: string;
  onPick: (value: string) => void;
  /** Stands above the search box. */
  header?: ReactNode;
}

interface Props extends ListProps {
  /** The owner hides the sheet, after a pick too. */
  visible: boolean;
  title: string;
  onClose: () => void;
}

/** Shorter lists are read faster than searched. */
export const MOST_WITHOUT_SEARCH = 8;

/** A list of choices that rises from the bottom edge; one is picked. */
export function OptionSheet({ visible, title, onClose, ...list }: Props) {
  return (
    <Sheet
      list
      visible={visible}
      title={title}
      onClose={onClose}
      tall={list.options.length > MOST_WITHOUT_SEARCH}
    >
      <OptionList {...list} />
    </Sheet>
  );
}

/** Lives from opening to closing, so each search starts empty. */
function OptionList({ options, value, onPick, header }: ListProps) {
  const { t } = useTranslation();
  const [search, setSearch] = useState('');
  const found = options.filter(({ label, subtitle }) => matchesQuery(search, label, subtitle));

  return (
    <>
      {header}
      {options.length > MOST_WITHOUT_SEARCH && (
        <SearchBar
          value={search}
          onChangeText={setSearch}
          placeholder={t('mdSearch')}
          label={t('mdSearch')}
          clearLabel={t('clearSearch')}
        />
      )}
      <FlatList
        data={found}
        keyExtractor={identity}
        renderItem={({ item }) => (
          <ChoiceRow
            label={item.label}
            subtitle={item.subtitle}
            chosen={item.value === value}
            onPress={() => onPick(item.value)}
          />
        )}
        ListEmptyComponent={
          <Text color={colors.neutral600} style={styles.empty}>
            {t('fltNoMatches')}
          </Text>
        }
        initialNumToRender={20}
        keyboardShouldPersistTaps="handled"
      />
    </>
  );
}

const identity = ({ value }: SelectOption) => value;

const styles = StyleSheet.create({
  empty: { paddingVertical: space.x4 },
});
