/*
 * Draws one step of a vertical rail: a dot with a line below it on one side, the caller's content
 * on the other. A step knows nothing of its neighbours; the rail looks continuous because steps
 * are stacked without a gap and each line fills the rest of its own step. `state` picks the dot's
 * colours and mark, and a done step also colours the line that leads on from it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TrackerState } from '@/core/domain/claims';
import { Icon } from '@/ui/kit/Icon';
import { colors, radius, space } from '@/ui/theme';

interface StepProps {
  state: TrackerState;
  /** Has no line to a next step. */
  last?: boolean;
  /** With it the step is read out as one. */
  label?: string;
  highlighted?: boolean;
  children: ReactNode;
}

/** A step of something that goes on from top to bottom. */
export function RailStep({ state, last = false, label, highlighted = false, children }: StepProps) {
  // `MARKS` and the styles stand below the component; that works because they are read only on
  // rendering, after the module has run.
  const mark = MARKS[state];
  return (
    <View
      accessible={label !== undefined}
      role="listitem"
      aria-label={label}
      style={[styles.step, highlighted && styles.highlighted]}
    >
      <View style={styles.rail}>
        <View style={[styles.dot, dots[state]]}>
          {mark && <Icon name={mark} size={14} strokeWidth={3} color={colors.white} />}
          {state === 'current' && <View style={styles.centre} />}
        </View>
        {!last && <View style={[styles.line, state === 'done' && styles.passed]} />}
      </View>
      <View style={[styles.words, last && styles.lastWords]}>{children}</View>
    </View>
  );
}

/**
 * `null` means no icon: the current step gets a filled centre instead, and an upcoming one stays
 * an empty ring.
 */
const MARKS = { done: 'check', attention: 'triangle-alert', current: null, upcoming: null } as const;

const DOT = 26;
/**
 * Laid over `styles.dot`, so a state names only what differs; `upcoming` keeps the neutral border
 * and the white ground.
 */
const dots = StyleSheet.create({
  done: { borderColor: colors.successText, backgroundColor: colors.successText },
  attention: { borderColor: colors.warning, backgroundColor: colors.warning },
  current: { borderColor: colors.blue600 },
  upcoming: {},
});

/**
 * In `step` the negative margin and the equal padding cancel out: the content stays in line with
 * its surroundings while the highlight reaches further out on both sides. The space between steps
 * is padding inside `words`, which makes the step taller and the line with it; a margin between
 * steps would break the rail.
 */
const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: space.x3, marginHorizontal: -space.x2, paddingHorizontal: space.x2 },
  highlighted: { backgroundColor: colors.blue50, borderRadius: radius.control },
  rail: { alignItems: 'center' },
  dot: {
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    borderWidth: 2,
    borderColor: colors.neutral300,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
  centre: { width: 10, height: 10, borderRadius: 5, backgroundColor: colors.blue600 },
  line: { flex: 1, width: 2, minHeight: space.x3, backgroundColor: colors.neutral200 },
  passed: { backgroundColor: colors.successText },
  words: { flex: 1, gap: space.x1, paddingTop: 2, paddingBottom: space.x4 },
  lastWords: { paddingBottom: space.x2 },
});
