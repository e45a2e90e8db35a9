import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Rows that each end in a line, without the last one's: nothing follows it. */
export const Rows = ({ children }: { children: ReactNode }) => (
  <View style={styles.frame}>
    <View style={styles.rows}>{children}</View>
  </View>
);

const styles = StyleSheet.create({ frame: { overflow: 'hidden' }, rows: { marginBottom: -1 } });
