/*
 * Draws a full grey ring and over it a gold arc, which is a single dash as long as the share done.
 * The number in the middle is hidden from screen readers, which hear `label` instead.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '../Text';
import { colors } from '../theme';

interface Props {
  /**
   * From 0 to 100.
   */
  percent: number;
  /** What the ring says, in words. */
  label: string;
}

const SIZE = 64;
const STROKE = 6;
/**
 * A stroke lies half outside its radius: 29 + 3 = 32, just the half of `SIZE`.
 */
const RADIUS = (SIZE - STROKE) / 2;
/**
 * The ring's length, about 182.2, so 25 percent is a dash of 45.6. The gap after it is a whole
 * ring long, so no second dash begins.
 */
const ROUND = 2 * Math.PI * RADIUS;

/** How much of something is done. */
export function PercentRing({ percent, label }: Props) {
  const { t } = useTranslation();
  const ring = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, strokeWidth: STROKE, fill: 'none' };
  return (
    <View role="img" aria-label={label} accessible style={styles.ring}>
      <Svg width={SIZE} height={SIZE} style={styles.drawing}>
        <Circle {...ring} stroke={colors.neutral200} />
        <Circle
          {...ring}
          stroke={colors.gold500}
          strokeLinecap="round"
          strokeDasharray={[(ROUND * percent) / 100, ROUND]}
        />
      </Svg>
      <View aria-hidden>
        <Text type="label" maxFontSizeMultiplier={1.1}>
          {t('percent', { n: percent })}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  // Begins at the top.
  drawing: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
});
