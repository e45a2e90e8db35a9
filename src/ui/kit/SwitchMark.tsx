import { StyleSheet, View } from 'react-native';
import { colors } from '../theme';

/** The drawn form of a switch. Whoever takes the press says its role and state. */
export const SwitchMark = ({ on }: { on: boolean }) => (
  <View style={[styles.track, on && styles.on]}>
    <View style={[styles.thumb, on && styles.moved]} />
  </View>
);

const styles = StyleSheet.create({
  track: { width: 44, height: 26, padding: 3, borderRadius: 13, backgroundColor: colors.neutral400 },
  on: { backgroundColor: colors.blue600 },
  thumb: { width: 20, height: 20, borderRadius: 10, backgroundColor: colors.white },
  moved: { alignSelf: 'flex-end' },
});
