/*
 * Lays its children in a row that wraps, and gives the group the role "tablist" only when
 * `exclusive` is set. ChoiceChips leaves it off, because its own wrapper already is a radiogroup.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { space } from '../theme';

interface Props {
  children?: ReactNode;
  /** One choice out of several: its chips take the role "tab". */
  exclusive?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function ChipRow({ children, exclusive = false, style }: Props) {
  return (
    <View role={exclusive ? 'tablist' : undefined} style={[styles.row, style]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x2 } });
