import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/Text';
import { agentColors, agentLayout, agentType, colors, space } from '@/ui/theme';

interface Props {
  label: string;
  value?: string | null;
  /** Stands in the place of a value that is not there. */
  missing?: string;
  strong?: boolean;
  /** Without a line above it. */
  first?: boolean;
}

/** A fact in an agent's card: what it is on the left, what it says on the right. */
export function KV({ label, value, missing = '—', strong = false, first = false }: Props) {
  return (
    <View style={[styles.row, !first && styles.divider]}>
      <Text color={colors.neutral600} style={[agentType.secondary, styles.label]}>
        {label}
      </Text>
      <Text
        selectable
        color={!value ? colors.neutral600 : strong ? agentColors.heading : agentColors.text}
        style={[strong ? agentType.cardTitle : agentType.body, styles.value]}
      >
        {value || missing}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.x3,
    paddingHorizontal: agentLayout.cardPadding,
    paddingVertical: space.x3,
  },
  divider: { borderTopWidth: 1, borderTopColor: agentColors.border },
  label: { maxWidth: '50%' },
  value: { flex: 1, textAlign: 'right' },
});
