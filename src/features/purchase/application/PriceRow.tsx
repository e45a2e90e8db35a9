/*
 * Lays out a label on the left and an amount on the right, with an optional icon before them and a
 * remark below the amount. It formats nothing: the value arrives as finished text.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Text } from '@/ui/Text';
import { colors, space, type } from '@/ui/theme';

interface Props {
  label: string;
  value: string;
  /**
   * Changes only the font of the value; the label keeps its own.
   */
  strong?: boolean;
  /** A discount is a success. */
  tone?: 'success';
  icon?: IconName;
  /** A remark on the value. */
  sub?: string;
}

/** One line of a price. */
export function PriceRow({ label, value, strong = false, tone, icon, sub }: Props) {
  // The success tone colours label and value alike. The remark stays grey in both cases.
  const isDiscount = tone === 'success';
  return (
    <View style={styles.row}>
      {icon && <Icon name={icon} size={20} color={colors.navy900} />}
      <Text color={isDiscount ? colors.successText : colors.neutral600} style={styles.label}>
        {label}
      </Text>
      <View style={styles.amount}>
        <Text
          color={isDiscount ? colors.successText : colors.navy900}
          style={[styles.value, strong && styles.strong]}
        >
          {value}
        </Text>
        {Boolean(sub) && (
          <Text type="meta" color={colors.neutral600} style={styles.value}>
            {sub}
          </Text>
        )}
      </View>
    </View>
  );
}

/**
 * The label takes the free width but keeps at least 104, while the amount may shrink. Tabular
 * figures have equal widths, so the digits of rows stacked above each other line up.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3, minHeight: 36 },
  label: { flex: 1, minWidth: 104 },
  amount: { flexShrink: 1, alignItems: 'flex-end' },
  value: { textAlign: 'right', fontVariant: ['tabular-nums'] },
  strong: { fontFamily: type.cardTitle.fontFamily },
});
