/*
 * Draws a row of numbered dots joined by lines, with the names of the steps beneath, and presents
 * it all to screen readers as one progress bar. The width and the font size decide whether the
 * names fit in equal columns. If they do, each name stands under its own dot; otherwise only the
 * current one is shown below the row, placed to stay near its dot. The first render works with an
 * estimated width, which the layout event then replaces with the real one.
 */
import { useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useFontScale } from '../fontScale';
import { Icon } from '../kit/Icon';
import { Text } from '../Text';
import { colors, space, type } from '../theme';
import { wordsFit } from '../wordsFit';

interface Props {
  steps: readonly string[];
  /** Counted from 0. */
  current: number;
  /**
   * Matched to `steps` by index; a missing or empty entry simply shows no second text.
   */
  captions?: readonly string[];
  /**
   * Applies to names and captions alike, and its font size also enters the check for room.
   */
  labelStyle?: StyleProp<TextStyle>;
  /** The current step has failed. */
  failed?: boolean;
  /** In place of the current step's own name, for screen readers. */
  name?: string;
}

/** Larger words would break in the middle; the whole line is read out as one sentence. */
const LABEL_SCALE = 1.1;

export function StepIndicator({ steps, current, captions, labelStyle, failed = false, name }: Props) {
  const { t } = useTranslation();
  const window = useWindowDimensions();
  // Only a guess for the first render: the window less `space.x5` on both sides. A later change of
  // the window does not reset this state, so `onLayout` has to keep it right.
  const [width, setWidth] = useState(window.width - 2 * space.x5);
  const fontSize = StyleSheet.flatten(labelStyle)?.fontSize ?? type.caption.fontSize;
  // Capped like the drawn text, so that the check measures what is shown: size 12 at a font scale
  // of 1.5 counts as 13.2, not 18.
  const scaled = fontSize * Math.min(LABEL_SCALE, useFontScale());
  // Where the words have no room side by side, only the step that is under way says its own.
  const sideBySide = wordsFit([...steps, ...(captions ?? [])], scaled, width / steps.length);
  const label = t('stepOf', { current: current + 1, total: steps.length, label: steps[current] ?? '' });

  // `align` comes last in the style lists so that it can override the centring of `styles.text`.
  const words = (index: number, align?: TextStyle) => {
    const [done, now] = [index < current, index === current];
    const ink = now
      ? failed
        ? colors.dangerText
        : colors.blue600
      : done
        ? colors.navy950
        : colors.neutral500;
    return (
      <>
        <Text
          type="caption"
          numberOfLines={2}
          maxFontSizeMultiplier={LABEL_SCALE}
          color={ink}
          style={[styles.text, labelStyle, align]}
        >
          {steps[index]}
        </Text>
        {Boolean(captions?.[index]) && (
          <Text
            type="caption"
            maxFontSizeMultiplier={LABEL_SCALE}
            color={colors.neutral500}
            style={[styles.text, labelStyle, styles.caption, align]}
          >
            {captions?.[index]}
          </Text>
        )}
      </>
    );
  };

  return (
    <View
      accessible
      role="progressbar"
      aria-label={name ?? label}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={styles.whole}
    >
      <View style={styles.row}>
        {steps.map((_, index) => {
          // Each step draws the half lines on both sides of its dot. With `current` at 1 of three
          // steps, both halves between the first two dots are blue, and both halves after the
          // second are grey.
          const done = index < current;
          const now = index === current;
          // A failed step is also `now`, so `styles.broken` must come after `styles.reached` to
          // win over its blue.
          const broken = now && failed;
          return (
            <View key={index} style={styles.step}>
              <View style={styles.line}>
                <Connector blue={done || now} hidden={index === 0} />
                <View style={[styles.dot, (done || now) && styles.reached, broken && styles.broken]}>
                  {done || broken ? (
                    <Icon name={broken ? 'x' : 'check'} size={14} strokeWidth={3} color={colors.white} />
                  ) : (
                    <Text
                      type="label"
                      maxFontSizeMultiplier={1.2}
                      color={now ? colors.white : colors.neutral500}
                    >
                      {index + 1}
                    </Text>
                  )}
                </View>
                <Connector blue={done} hidden={index === steps.length - 1} />
              </View>
              {sideBySide && words(index)}
            </View>
          );
        })}
      </View>
      {!sideBySide && current in steps && (
        <View style={beneath(current, steps.length)}>{words(current, alignment(current, steps.length))}</View>
      )}
    </View>
  );
}

/**
 * The outer steps align with the edges of the line, because `beneath` leaves them its whole width.
 */
const alignment = (step: number, count: number): TextStyle => ({
  textAlign: step === 0 ? 'left' : step === count - 1 ? 'right' : 'center',
});

/** As much of the line as has the step's own dot in its middle; the whole line for the first and the last step. */
function beneath(step: number, count: number): ViewStyle {
  if (step === 0 || step === count - 1) return {};
  // The margin on one side moves the middle of what remains onto the dot. Step 1 of 4 gives 3 / 4
  // - 1 = -0.25, so 25% is kept free on the right, and the middle of the other 75% is at 37.5%, as
  // is the dot.
  const place = (2 * step + 1) / count - 1;
  return place < 0 ? { marginRight: `${-place * 100}%` } : { marginLeft: `${place * 100}%` };
}

/**
 * Made transparent rather than left out: it keeps its share of the row, so the first and last dots
 * stay in the middle of their columns.
 */
function Connector({ blue, hidden }: { blue: boolean; hidden: boolean }) {
  return <View style={[styles.connector, blue && styles.blue, hidden && styles.hidden]} />;
}

const styles = StyleSheet.create({
  whole: { gap: space.x1 },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  step: { flex: 1, alignItems: 'center', gap: space.x1 },
  line: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch' },
  connector: { flex: 1, height: 2, backgroundColor: colors.neutral200 },
  blue: { backgroundColor: colors.blue600 },
  hidden: { opacity: 0 },
  dot: {
    width: 34,
    height: 34,
    borderRadius: 17,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: colors.neutral300,
    backgroundColor: colors.white,
  },
  reached: { borderColor: colors.blue600, backgroundColor: colors.blue600 },
  broken: { borderColor: colors.danger, backgroundColor: colors.danger },
  text: { textAlign: 'center' },
  caption: { fontFamily: type.body.fontFamily },
});
