/*
 * Draws one list row: an amount with a chip beside it, then any number of text lines, and a
 * chevron when the row leads somewhere. The caller hands in everything ready to show, so nothing
 * is formatted or translated here. The whole row is one press target that carries a single label
 * for screen readers.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/kit/Icon';
import { Press } from '@/ui/kit/Press';
import { Text } from '@/ui/Text';
import { agentColors, agentIcon, agentLayout, agentType, colors, space } from '@/ui/theme';

interface Props {
  amount: string;
  chip: ReactNode;
  /** The first of these is the strongest; empty ones are left out. */
  lines: readonly (string | null | undefined)[];
  /** What screen readers say. */
  label: string;
  /** Without a line above it. */
  first?: boolean;
  /**
   * Without a handler the row has no chevron, so it does not look as if it opened something.
   */
  onPress?: () => void;
}

/** Money that came or went, in the lists of an agent's earnings. */
export function EarningsRow({ amount, chip, lines, label, first = false, onPress }: Props) {
  // Empty lines are dropped before the index is counted, so the strong style goes to the first
  // line that is left: [null, 'A', 'B'] draws 'A' strong and 'B' muted.
  return (
    <Press label={label} onPress={onPress} style={[styles.row, !first && styles.divider]}>
      <View style={styles.texts}>
        <View style={styles.top}>
          <Text color={agentColors.heading} style={[agentType.cardTitle, styles.amount]}>
            {amount}
          </Text>
          {chip}
        </View>
        {lines.filter(Boolean).map((line, index) => (
          <Text
            key={index}
            color={index === 0 ? agentColors.text : colors.neutral600}
            style={index === 0 ? agentType.body : agentType.secondary}
          >
            {line}
          </Text>
        ))}
      </View>
      {onPress && <Icon name="chevron-right" size={agentIcon.small} color={agentColors.muted} />}
    </Press>
  );
}

/**
 * A long amount shrinks so that the chip keeps its place on the same line.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    paddingHorizontal: agentLayout.cardPadding,
    paddingVertical: space.x3,
    overflow: 'hidden',
  },
  divider: { borderTopWidth: 1, borderTopColor: agentColors.border },
  texts: { flex: 1, gap: space.x1 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.x2 },
  amount: { flexShrink: 1 },
});
