import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from './Card';

/** Rows with a line between them, in one card. */
export const RowsCard = ({ children }: { children: ReactNode }) => (
  <Card style={styles.card}>
    <View style={styles.rows}>{children}</View>
  </Card>
);

const styles = StyleSheet.create({
  card: { paddingVertical: 0, overflow: 'hidden' },
  // The line beneath the last row goes under the card's edge.
  rows: { marginBottom: -1 },
});
