/*
 * Draws a square button that tells how many filters are active, both in a badge and in its spoken
 * name: with two of them, "Filters" becomes "Filters (2)".
 */
import { StyleSheet } from 'react-native';
import { CountBadge } from '../kit/CountBadge';
import { Icon } from '../kit/Icon';
import { Press } from '../kit/Press';
import { colors, radius, space } from '../theme';

interface Props {
  onPress: () => void;
  label: string;
  /** How many filters are active. */
  count?: number;
  /** Stands inside the search bar. */
  inset?: boolean;
}

export function FilterButton({ onPress, label, count = 0, inset = false }: Props) {
  // Later styles win, so their order counts: inset hides the border that active has coloured but
  // leaves its blue background, and quiet applies its grey only while no filter is active.
  return (
    <Press
      label={count === 0 ? label : `${label} (${count})`}
      onPress={onPress}
      style={[
        styles.button,
        count > 0 && styles.active,
        inset && styles.inset,
        inset && count === 0 && styles.quiet,
      ]}
    >
      <Icon name="sliders-horizontal" size={22} color={colors.navy900} />
      <CountBadge count={count} color={colors.blue600} />
    </Press>
  );
}

/**
 * The negative margin moves the smaller inset button to the right by space.x3.
 */
const styles = StyleSheet.create({
  button: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: colors.neutral300,
    borderRadius: radius.control,
    backgroundColor: colors.white,
  },
  inset: {
    width: 44,
    height: 44,
    marginRight: -space.x3,
    borderColor: 'transparent',
  },
  quiet: { backgroundColor: colors.neutral100 },
  active: { backgroundColor: colors.blue50, borderColor: colors.blue600 },
});
