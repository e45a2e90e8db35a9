import { StyleSheet, View } from 'react-native';
import { colors } from '../theme';

/** The drawn circle of a radio. Whoever takes the press says its role and state. */
export function RadioDot({ selected }: { selected: boolean }) {
  return (
    <View style={[styles.circle, selected && styles.selected]}>
      {selected && <View style={styles.dot} />}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: colors.neutral300,
  },
  selected: { borderColor: colors.blue600 },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: colors.blue600 },
});
