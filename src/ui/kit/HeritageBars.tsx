/*
 * Draws three short bars in gold, terracotta and navy, 48 wide in all: 22 + 10 + 10 and two gaps
 * of 3. They carry no meaning, so `aria-hidden` keeps them from screen readers.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors, space } from '../theme';

export function HeritageBars({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View aria-hidden style={[styles.row, style]}>
      <View style={[styles.bar, { width: 22, backgroundColor: colors.gold500 }]} />
      <View style={[styles.bar, { width: 10, backgroundColor: colors.terracotta500 }]} />
      <View style={[styles.bar, { width: 10, backgroundColor: colors.navy800 }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 3, marginTop: space.x1 },
  bar: { height: 3, borderRadius: 2 },
});
