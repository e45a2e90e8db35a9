/*
 * Shows a status as a coloured pill; `toneColors` gives background and text colour as a pair, so
 * the two change together with the tone.
 */
import { StyleSheet, View } from 'react-native';
import type { StatusTone } from '@/core/domain/tones';
import { Text } from '../Text';
import { radius, space } from '../theme';
import { toneColors } from '../toneColors';

/** A status in words; nothing for one that nobody told. */
export function StatusChip({ label, tone = 'neutral' }: { label: string; tone?: StatusTone }) {
  if (!label) return null;
  const { background, text } = toneColors[tone];
  return (
    <View style={[styles.pill, { backgroundColor: background }]}>
      <Text type="caption" color={text}>
        {label}
      </Text>
    </View>
  );
}

/**
 * `alignSelf` keeps the pill from stretching across a column, and `maxWidth` holds a long label
 * within its parent.
 */
const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    maxWidth: '100%',
    borderRadius: radius.pill,
    paddingHorizontal: space.x3,
    paddingVertical: space.x1,
  },
});
