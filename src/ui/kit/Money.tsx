/*
 * Shows an amount as text through the `xaf` formatter, which receives it unconverted, null and
 * undefined included.
 */
import { StyleSheet } from 'react-native';
import { useFormatters } from '../data/useFormatters';
import { Text } from '../Text';
import { type } from '../theme';

/** An amount in hundredths of a franc. */
export function Money({
  amount,
  size = 'normal',
}: {
  amount: number | null | undefined;
  size?: 'normal' | 'large';
}) {
  const { xaf } = useFormatters();
  return (
    <Text type="label" style={[styles.figures, size === 'large' && styles.large]}>
      {xaf(amount)}
    </Text>
  );
}

/**
 * Tabular figures are all equally wide, so amounts below one another line up digit by digit.
 */
const styles = StyleSheet.create({
  figures: { fontVariant: ['tabular-nums'] },
  large: { fontFamily: type.display.fontFamily, fontSize: 28, lineHeight: 34 },
});
