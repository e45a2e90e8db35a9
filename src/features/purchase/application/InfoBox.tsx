/*
 * A rounded, tinted container that puts an optional title above whatever children it gets.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

const grounds = { blue: colors.blue50, green: colors.successSoft, neutral: colors.neutral50 };

interface Props {
  title?: string;
  /**
   * Tied to the keys of grounds, so a colour added there becomes a permitted tint without a change
   * here.
   */
  tint?: keyof typeof grounds;
  children?: ReactNode;
}

/**
 * Without a tint the box is blue. An empty title takes no room, as it is not rendered at all.
 */
export function InfoBox({ title, tint = 'blue', children }: Props) {
  return (
    <View style={[styles.box, { backgroundColor: grounds[tint] }]}>
      {Boolean(title) && <Text type="cardTitle">{title}</Text>}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { gap: space.x2, padding: space.x4, borderRadius: radius.card },
});
