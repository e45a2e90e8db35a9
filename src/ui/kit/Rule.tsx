/*
 * Draws a grey line, one unit high, to separate what surrounds it.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '../theme';

export function Rule() {
  return <View style={styles.line} />;
}

const styles = StyleSheet.create({ line: { height: 1, backgroundColor: colors.neutral200 } });
