/*
 * Shows the present order beside a button that opens the filter sheet with a single sort section.
 * The order travels as a plain string outside and is wrapped as `{ sort: [value] }` for the sheet,
 * then unwrapped when applied.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colon } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '../Text';
import { colors, space } from '../theme';
import { FilterButton } from './FilterButton';
import { FiltersSheet } from './FiltersSheet';
import type { FilterOption } from './filterTypes';
import { sortSection } from './sections';

interface Props {
  value: string;
  /** The first is the list's own order. */
  options: readonly FilterOption[];
  onChange: (value: string) => void;
  /**
   * Handed to the sheet as a constant, since changing the order leaves the number of rows alone.
   */
  count: number;
}

/** Chooses an order and nothing else. */
export function SortFilter({ value, options, onChange, count }: Props) {
  const { t, language } = useTranslation();
  const [open, setOpen] = useState(false);
  // The neutral order: it shows no filter count on the button, and it is the fallback when the
  // sheet applies an empty sort selection.
  const standard = options[0]?.value ?? '';
  // Undefined when the value matches no option; the label then ends after the colon.
  const chosen = options.find((option) => option.value === value);

  return (
    <View style={styles.row}>
      <Text type="label" color={colors.neutral700} style={styles.order}>
        {t('filterSort') + colon(language) + (chosen?.label ?? '')}
      </Text>
      <FilterButton
        label={t('filtersTitle')}
        count={value === standard ? 0 : 1}
        onPress={() => setOpen(true)}
      />
      <FiltersSheet
        visible={open}
        onClose={() => setOpen(false)}
        sections={[sortSection(t, options)]}
        value={{ sort: [value] }}
        onApply={(values) => onChange(values.sort?.[0] ?? standard)}
        count={() => count}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.x3 },
  order: { flex: 1 },
});
