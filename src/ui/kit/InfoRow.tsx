import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFontScale } from '../fontScale';
import { Text } from '../Text';
import { colors, space, type } from '../theme';

interface Props {
  label: string;
  /** Words and numbers stand at the right edge; anything else is drawn as it is. */
  value: ReactNode;
  strong?: boolean;
}

export function InfoRow({ label, value, strong = false }: Props) {
  // A value whose large letters have no room beside the label goes below it.
  const isLarge = useFontScale() > 1;
  const isText = typeof value === 'string' || typeof value === 'number';
  return (
    <View style={[styles.row, isLarge && styles.wrapped]}>
      <Text type="meta" color={colors.neutral600} style={styles.label}>
        {label}
      </Text>
      {isText ? <Text style={[styles.value, strong && styles.strong]}>{String(value)}</Text> : value}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.x3 },
  wrapped: { flexWrap: 'wrap' },
  label: { maxWidth: '50%', flexShrink: 0 },
  value: { flexShrink: 1, marginLeft: 'auto', textAlign: 'right' },
  strong: { fontFamily: type.cardTitle.fontFamily },
});
