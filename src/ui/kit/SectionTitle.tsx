/*
 * Sets a second-level heading with an optional action at the far end of its line.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFontScale } from '../fontScale';
import { Text } from '../Text';
import { space } from '../theme';

export function SectionTitle({ title, action }: { title: string; action?: ReactNode }) {
  // With enlarged letters the row may wrap, so an action without room beside the title moves below
  // it; otherwise both stay on one line and the title shrinks.
  const isLarge = useFontScale() > 1;
  return (
    <View style={[styles.row, isLarge && styles.wrapped]}>
      <Text type="sectionTitle" role="heading" aria-level={2} style={styles.title}>
        {title}
      </Text>
      {action}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.x3 },
  wrapped: { flexWrap: 'wrap', rowGap: space.x1 },
  title: { flexShrink: 1 },
});
