/*
 * Draws one row, a 12-point dot beside a label that takes the remaining width; `complete`
 * recolours both, and the caller holds that state.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '../Text';
import { colors, space } from '../theme';

/** A line of a checklist or timeline. */
export function Step({ label, complete = false }: { label: string; complete?: boolean }) {
  return (
    <View style={styles.row}>
      <View style={[styles.dot, complete && styles.complete]} />
      <Text type="meta" color={complete ? colors.navy950 : colors.neutral600} style={styles.label}>
        {label}
      </Text>
    </View>
  );
}

/**
 * A radius of 6, half of the dot's 12, makes it a circle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3, minHeight: 44 },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: colors.neutral300 },
  complete: { backgroundColor: colors.successText },
  label: { flex: 1 },
});
