/*
 * Draws pale cards, each with a square and two bars, that pulse until the real rows arrive. One
 * animated opacity drives them all, so they brighten and fade together. To screen readers the list
 * is a single progress bar with a loading label.
 */
import { useEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { agentColors, agentLayout, space } from '@/ui/theme';

interface Props {
  rows?: number;
  height?: number;
  style?: StyleProp<ViewStyle>;
}

/** Stands in for rows that are still to come. */
export function AgentSkeleton({ rows = 3, height = agentLayout.rowMinHeight, style }: Props) {
  const { t } = useTranslation();
  // Made once by the initializer and kept for the life of the component; a new value at each
  // render would cut the pulse short.
  const [opacity] = useState(() => new Animated.Value(0.5));

  useEffect(() => {
    const to = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: 700, useNativeDriver: true });
    // One round goes from 0.5 up to 1 and back in 1.4 seconds. It ends on the value it began with,
    // so the loop repeats without a jump.
    const pulse = Animated.loop(Animated.sequence([to(1), to(0.5)]));
    pulse.start();
    // The loop has no end of its own and would run on after the rows are gone.
    return () => pulse.stop();
  }, [opacity]);

  return (
    <View accessible role="progressbar" aria-label={t('loading')} style={[styles.list, style]}>
      {Array.from({ length: rows }, (_, row) => (
        <Animated.View key={row} style={[styles.row, { height, opacity }]}>
          <View style={styles.square} />
          <View style={styles.bars}>
            <View style={[styles.bar, { width: '60%' }]} />
            <View style={[styles.bar, { width: '35%' }]} />
          </View>
        </Animated.View>
      ))}
    </View>
  );
}

/**
 * The rows borrow border, radius and side padding from the portal's layout, so that little shifts
 * when real cards replace them.
 */
const styles = StyleSheet.create({
  list: { gap: space.x2 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    paddingHorizontal: agentLayout.cardPadding,
    backgroundColor: agentColors.surface,
    borderWidth: 1,
    borderColor: agentColors.border,
    borderRadius: agentLayout.cardRadius,
  },
  square: { width: 32, height: 32, borderRadius: 8, backgroundColor: agentColors.border },
  bars: { flex: 1, gap: space.x2 },
  bar: { height: 10, borderRadius: 5, backgroundColor: agentColors.border },
});
