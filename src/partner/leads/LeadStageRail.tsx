/*
 * Draws the stages of a lead as a row of pills and marks the one it is in. Screen readers get the
 * whole row as a single progress bar, with the stage's name as its value.
 */
import { StyleSheet, View } from 'react-native';
import { LEAD_STAGES } from '@/core/domain/leads';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

/** Where a lead stands on its way to a client. */
export function LeadStageRail({ status }: { status?: string | null }) {
  const { td } = useTranslation();
  const name = (stage?: string | null) => td(`leadStatus_${stage}`, stage);
  // Gives -1 for a status that is not among the stages; then no position is announced and no pill
  // is marked. Otherwise it counts from zero, so the first stage is announced as 1.
  const reached = (LEAD_STAGES as readonly unknown[]).indexOf(status);

  return (
    <View
      role="progressbar"
      accessible
      aria-label={name(status)}
      aria-valuemin={1}
      aria-valuemax={LEAD_STAGES.length}
      aria-valuenow={reached < 0 ? undefined : reached + 1}
      aria-valuetext={name(status)}
      style={styles.rail}
    >
      {LEAD_STAGES.map((stage) => {
        // Only the current stage is coloured; those before it look like those still to come.
        const isHere = stage === status;
        return (
          <View key={stage} style={[styles.pill, isHere && (stage === 'LOST' ? styles.lost : styles.here)]}>
            <Text type="caption" color={isHere ? colors.white : colors.neutral600}>
              {name(stage)}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  rail: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x1 },
  pill: {
    paddingHorizontal: space.x2,
    paddingVertical: space.x1,
    borderRadius: radius.pill,
    backgroundColor: colors.neutral100,
  },
  here: { backgroundColor: colors.navy950 },
  lost: { backgroundColor: colors.dangerText },
});
