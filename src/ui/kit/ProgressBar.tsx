/*
 * Draws a coloured bar over a grey track, while screen readers get the real `value` and `max`
 * instead of the rounded percentage.
 */
import { StyleSheet, View } from 'react-native';
import { colors, radius } from '../theme';

interface Props {
  label: string;
  value: number;
  max?: number;
  color?: string;
  /** In percent: so that a bar without any progress is seen as one. */
  least?: number;
}

export function ProgressBar({ label, value, max = 100, color = colors.blue600, least = 0 }: Props) {
  // With `value` 1, `max` 300 and `least` 2, the share rounds to 0 and the bar is drawn 2% wide.
  // Above 100% the track's hidden overflow cuts it off.
  const percent = Math.max(least, Math.round((100 * value) / max));
  return (
    <View
      role="progressbar"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={max}
      aria-valuenow={value}
      style={styles.track}
    >
      <View style={[styles.bar, { width: `${percent}%`, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 8, borderRadius: radius.pill, backgroundColor: colors.neutral200, overflow: 'hidden' },
  bar: { height: 8, borderRadius: radius.pill },
});
