/*
 * Shows the position among the pages as a row of dots, the active one stretched and blue.
 */
import { StyleSheet, View } from 'react-native';
import { colors, space } from '@/ui/theme';

/**
 * `active` counts from 0; outside the range no dot is highlighted.
 */
export function PaginationDots({ count, active }: { count: number; active: number }) {
  return (
    <View aria-hidden style={styles.row}>
      {Array.from({ length: count }, (_, page) => (
        <View key={String(page)} style={[styles.dot, page === active && styles.active]} />
      ))}
    </View>
  );
}

/**
 * `active` comes after `dot` in the style list, so its width of 22 replaces the 8.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: colors.neutral300 },
  active: { width: 22, backgroundColor: colors.blue600 },
});
