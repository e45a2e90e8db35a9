import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useScaledText } from '../fontScale';
import { Icon } from '../kit/Icon';
import { Press } from '../kit/Press';
import { Text } from '../Text';
import { colors, radius, space, type } from '../theme';
import { FilterButton } from './FilterButton';

/** A placeholder with more letters stands smaller and on two lines, to have room beside the filter button. */
const LONG = 26;

interface Props {
  value: string;
  onChangeText: (text: string) => void;
  onSubmit?: () => void;
  placeholder: string;
  label: string;
  clearLabel: string;
  autoFocus?: boolean;
  /** With it a filter button stands beside the bar, or inside it when `inset` is set. */
  onFilter?: () => void;
  filterLabel?: string;
  filterCount?: number;
  inset?: boolean;
  /** A light panel without a visible edge. */
  filled?: boolean;
}

export function SearchBar({
  value,
  onChangeText,
  onSubmit,
  placeholder,
  label,
  clearLabel,
  autoFocus,
  onFilter,
  filterLabel = '',
  filterCount = 0,
  inset = false,
  filled = false,
}: Props) {
  const [focused, setFocused] = useState(false);
  const button = onFilter && (
    <FilterButton onPress={onFilter} label={filterLabel} count={filterCount} inset={inset} />
  );

  return (
    <View style={styles.row}>
      <View style={[styles.bar, filled && styles.filled, focused && styles.focused]}>
        <Icon name="search" size={20} color={colors.neutral600} />
        <View style={styles.field}>
          <TextInput
            value={value}
            onChangeText={onChangeText}
            onSubmitEditing={onSubmit}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
            placeholder={placeholder}
            placeholderTextColor="transparent"
            selectionColor={colors.blue600}
            aria-label={label}
            autoFocus={autoFocus}
            autoCorrect={false}
            returnKeyType="search"
            style={useScaledText(styles.input)}
          />
          {/* The phone cuts a long placeholder off in the middle of a letter; this one ends in an ellipsis. */}
          {value === '' && (
            <View aria-hidden style={styles.placeholder}>
              <Text
                type={placeholder.length > LONG ? 'meta' : undefined}
                numberOfLines={placeholder.length > LONG ? 2 : 1}
                color={colors.neutral500}
              >
                {placeholder}
              </Text>
            </View>
          )}
        </View>
        {value !== '' && (
          <Press label={clearLabel} hitSlop={10} onPress={() => onChangeText('')}>
            <Icon name="x" size={18} color={colors.neutral600} />
          </Press>
        )}
        {inset && button}
      </View>
      {!inset && button}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  bar: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x2,
    minHeight: 50,
    paddingHorizontal: space.x4,
    borderWidth: 1,
    borderColor: colors.neutral300,
    borderRadius: radius.control,
    backgroundColor: colors.white,
  },
  filled: { borderColor: colors.searchPanel, backgroundColor: colors.searchPanel },
  focused: { borderColor: colors.blue600 },
  field: { flex: 1, justifyContent: 'center' },
  placeholder: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
  input: {
    ...type.body,
    // A browser gives an input a width of its own, which would push the other controls out of the bar.
    width: '100%',
    minHeight: 48,
    padding: 0,
    color: colors.navy950,
    // The bar shows the focus; a browser would draw its own ring inside it.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
