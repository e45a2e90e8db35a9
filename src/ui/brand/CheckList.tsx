/*
 * Lists short texts, each behind a small icon, in one or two columns. The tint gives the colour of
 * the spot, or of the bare icon when `plain` is set.
 */
import { StyleSheet, View } from 'react-native';
import type { BrandTint } from '@/core/domain/tones';
import { Icon } from '../kit/Icon';
import { Text } from '../Text';
import { colors, space } from '../theme';
import { tints } from './tints';

interface Props {
  /**
   * Rows are keyed by index, so equal texts may appear twice.
   */
  items: readonly string[];
  tint?: BrandTint;
  /**
   * Only 2 changes anything; another number leaves the items at full width.
   */
  columns?: number;
  compact?: boolean;
  /** Bare ticks in place of filled spots. */
  plain?: boolean;
  /** A cross for what is not covered, say, and a plus for what can be added. */
  mark?: 'check' | 'x' | 'plus';
}

export function CheckList({
  items,
  tint = 'gold',
  columns = 1,
  compact = false,
  plain = false,
  mark = 'check',
}: Props) {
  const { fg } = tints[tint];
  // Bare gold icons take gold500 in place of the tint's own foreground. Filled spots keep that
  // foreground, with a white icon on it.
  const bare = tint === 'gold' ? colors.gold500 : fg;
  return (
    <View style={styles.list}>
      {items.map((item, index) => (
        <View key={index} style={[styles.item, columns === 2 && styles.half]}>
          <View style={[styles.spot, !plain && { backgroundColor: fg }]}>
            <Icon name={mark} size={plain ? 16 : 11} strokeWidth={3} color={plain ? bare : colors.white} />
          </View>
          <Text color={colors.neutral700} style={[styles.text, compact && styles.compact]}>
            {item}
          </Text>
        </View>
      ))}
    </View>
  );
}

/**
 * There is a gap between rows but none between columns: two halves of 50% plus a gap would be
 * wider than the list and wrap. `half` makes its gutter with padding inside the cell instead.
 */
const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.x2 },
  item: { flexDirection: 'row', gap: space.x2, width: '100%' },
  half: { width: '50%', paddingRight: space.x2 },
  spot: {
    width: 20,
    height: 20,
    marginTop: 2,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  text: { flex: 1 },
  compact: { fontSize: 14, lineHeight: 20 },
});
