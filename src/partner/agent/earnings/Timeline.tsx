/*
 * Draws steps as a column of round marks joined by lines, with the texts beside them. Timeline
 * passes each step on and tells it whether it is the last; Step looks up its mark by state and
 * draws the rest. The order of the array is the order on screen, and nothing checks that the
 * states follow one another sensibly.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { agentColors, agentType, colors, space } from '@/ui/theme';

export interface TimelineStep {
  /**
   * Also serves as the React key, so two steps of one timeline must not share a label.
   */
  label: string;
  date?: string | null;
  note?: string | null;
  state: 'done' | 'current' | 'todo' | 'failed';
}

const MARKS = {
  done: { color: agentColors.success, icon: 'check' },
  current: { color: agentColors.gold, icon: null },
  todo: { color: agentColors.surface, icon: null },
  failed: { color: agentColors.danger, icon: 'x' },
} as const;

/** How far something has come, step under step. */
export const Timeline = ({ steps }: { steps: readonly TimelineStep[] }) => (
  <View>
    {steps.map((step, index) => (
      <Step key={step.label} {...step} last={index === steps.length - 1} />
    ))}
  </View>
);

/**
 * The line below a mark takes its colour from this step and not from the next: after a done step
 * it is green even if the next one failed. The last step has no line.
 */
function Step({ label, date, note, state, last }: TimelineStep & { last: boolean }) {
  const { color, icon } = MARKS[state];
  return (
    <View accessible aria-label={[label, date, note].filter(Boolean).join(', ')} style={styles.step}>
      <View style={styles.track}>
        <View style={[styles.mark, { backgroundColor: color }, state === 'todo' && styles.todo]}>
          {icon && <Icon name={icon} size={12} strokeWidth={3} color={agentColors.surface} />}
        </View>
        {!last && <View style={[styles.line, state === 'done' && styles.passed]} />}
      </View>
      <View style={[styles.texts, !last && styles.apart]}>
        <Text
          color={state === 'todo' ? colors.neutral600 : agentColors.text}
          style={state === 'todo' ? agentType.body : agentType.cardTitle}
        >
          {label}
        </Text>
        {Boolean(date) && (
          <Text color={colors.neutral600} style={agentType.secondary}>
            {date}
          </Text>
        )}
        {Boolean(note) && (
          <Text
            color={state === 'failed' ? colors.dangerText : colors.neutral600}
            style={agentType.secondary}
          >
            {note}
          </Text>
        )}
      </View>
    </View>
  );
}

/**
 * The gap between steps is padding on the texts, not a margin around the step: it makes the row
 * taller, the track stretches with it, and the line reaches the next mark without a break.
 */
const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: space.x3 },
  track: { alignItems: 'center' },
  mark: { width: 20, height: 20, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  todo: { borderWidth: 2, borderColor: agentColors.borderStrong },
  line: { flex: 1, width: 2, minHeight: space.x3, backgroundColor: agentColors.borderStrong },
  passed: { backgroundColor: agentColors.success },
  texts: { flex: 1, gap: space.x1 },
  apart: { paddingBottom: space.x4 },
});
