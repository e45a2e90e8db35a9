/*
 * Shows progress through named steps in one of two forms, chosen by the number of steps. Up to
 * four get a column each with a dot and a label; from five on there is a segmented bar with the
 * current name and a count above it. `Stepper` makes the translated sentence for screen readers
 * and wraps either form in a single accessible element, so the dots and segments are not read one
 * by one.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '../kit/Icon';
import { Text } from '../Text';
import { colors, space } from '../theme';

interface Props {
  /**
   * The names double as visible labels, and their number picks the form.
   */
  steps: readonly string[];
  /** Counted from 0. */
  current: number;
  /** The current step has failed. */
  failed?: boolean;
  /** The current step is over too. */
  done?: boolean;
}

/** More steps than this have no room for a dot and a label each. */
const MOST_DOTS = 4;

/** How far something has come that may also fail, such as a payment. */
export function Stepper(props: Props) {
  const { t } = useTranslation();
  const { steps, current } = props;
  // People count from 1, so index 2 of five steps is told as step 3 of 5. Both translations take
  // their numbers from here and cannot disagree.
  const place = { current: current + 1, total: steps.length };
  // An index outside the list gives an empty name instead of the word "undefined" in the sentence.
  const label = steps[current] ?? '';
  return (
    <View accessible role="progressbar" aria-label={t('stepOf', { ...place, label })}>
      {steps.length > MOST_DOTS ? <Track {...props} count={t('ppStepOf', place)} /> : <Dots {...props} />}
    </View>
  );
}

/**
 * The segments fill up to and including the current one: with `current` at 2 of five, three are
 * coloured. On failure the third turns red, because `styles.failed` comes after `styles.reached`
 * in the list.
 */
function Track({ steps, current, failed = false, count }: Props & { count: string }) {
  return (
    <View style={styles.track}>
      <View style={styles.words}>
        <Text type="label" style={styles.shrink}>
          {steps[current] ?? ''}
        </Text>
        <Text type="meta" color={colors.neutral600}>
          {count}
        </Text>
      </View>
      <View style={styles.segments}>
        {steps.map((_, index) => (
          <View
            key={index}
            style={[
              styles.segment,
              index <= current && styles.reached,
              failed && index === current && styles.failed,
            ]}
          />
        ))}
      </View>
    </View>
  );
}

function Dots({ steps, current, failed = false, done = false }: Props) {
  return (
    <View style={styles.columns}>
      {steps.map((step, index) => {
        const now = index === current;
        // Earlier steps are complete by position alone; the current one needs `done`. With three
        // steps and `current` at 2, the last dot shows its number until `done` turns it into a
        // tick.
        const completed = index < current || (done && now);
        // Under way and not yet over: a blue outline around the number, and a dark label where
        // later steps have a grey one.
        const active = now && !done;
        // Failure marks only the current step; those before it keep their ticks.
        const broken = failed && now;
        return (
          <View key={index} style={styles.column}>
            <View
              style={[
                styles.dot,
                active && styles.active,
                completed && styles.completed,
                broken && styles.failed,
              ]}
            >
              {completed || broken ? (
                <Icon name={completed ? 'check' : 'x'} size={16} strokeWidth={3} color={colors.white} />
              ) : (
                <Text type="caption" maxFontSizeMultiplier={1.2} color={colors.blue600}>
                  {index + 1}
                </Text>
              )}
            </View>
            <Text
              type="caption"
              numberOfLines={2}
              color={completed || active ? colors.navy950 : colors.neutral500}
              style={styles.label}
            >
              {step}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

/**
 * `failed` serves dots and segments alike; segments have no border width, so there only its
 * background shows.
 */
const styles = StyleSheet.create({
  track: { gap: space.x2 },
  words: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.x3 },
  shrink: { flexShrink: 1 },
  segments: { flexDirection: 'row', gap: space.x1 },
  segment: { flex: 1, height: 6, borderRadius: 3, backgroundColor: colors.neutral200 },
  reached: { backgroundColor: colors.blue600 },
  columns: { flexDirection: 'row', alignItems: 'flex-start' },
  column: { flex: 1, alignItems: 'center', gap: space.x1 },
  dot: {
    width: 28,
    height: 28,
    borderRadius: 14,
    borderWidth: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderColor: colors.neutral300,
    backgroundColor: colors.white,
  },
  active: { borderColor: colors.blue600 },
  completed: { borderColor: colors.successText, backgroundColor: colors.successText },
  failed: { borderColor: colors.danger, backgroundColor: colors.danger },
  label: { textAlign: 'center', paddingHorizontal: 2 },
});
