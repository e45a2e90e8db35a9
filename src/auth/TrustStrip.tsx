/*
 * Lays out a row of cells of equal width from a list of items, with a thin upright line before
 * each cell but the first. The label does three jobs: it is drawn, it names the pressable area,
 * and it is the React key, so no two items of one strip may share it.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Press } from '@/ui/kit/Press';
import { Text } from '@/ui/Text';
import { authColors, authIcon, colors, space } from '@/ui/theme';

interface Item {
  readonly icon: IconName;
  readonly label: string;
  readonly onPress?: () => void;
}

/** Equal items in one row, each its icon over its label; an item with an action is a button. */
export function TrustStrip({ items }: { items: readonly Item[] }) {
  return (
    <View style={styles.row}>
      {items.map(({ icon, label, onPress }, index) => (
        <View key={label} style={styles.cell}>
          {index > 0 && <View style={styles.hairline} />}
          <Press label={label} onPress={onPress} style={styles.item}>
            <Icon
              name={icon}
              size={authIcon.feature}
              strokeWidth={authIcon.strokeWidth}
              color={authColors.blue500}
            />
            <Text type="caption" color={authColors.textSecondary} style={styles.label}>
              {label}
            </Text>
          </Press>
        </View>
      ))}
    </View>
  );
}

/**
 * The line lies inside its cell, and `item` takes the width that is left. Stretching makes the
 * pressable area as tall as its cell even when a neighbour's label wraps, while the line keeps its
 * own height.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  cell: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  hairline: { width: 1, height: 40, backgroundColor: colors.neutral200 },
  item: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: space.x2,
    paddingVertical: space.x2,
    paddingHorizontal: space.x1,
  },
  label: { textAlign: 'center' },
});
