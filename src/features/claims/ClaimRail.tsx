/*
 * Turns a claim's status into a four-step indicator. `claimRail` gives the state of each column,
 * and from those states come the third label, the captions, the current step and the failed look.
 */
import { StyleSheet } from 'react-native';
import { claimRail } from '@/core/domain/claims';
import { useTranslation } from '@/i18n/useTranslation';
import { StepIndicator } from '@/ui/brand/StepIndicator';

interface Props {
  status?: string | null;
  /** When each column was reached. */
  dates: readonly (string | null)[];
}

/** How far a claim has come, in four columns. */
export function ClaimRail({ status, dates }: Props) {
  const { t, date } = useTranslation();
  const states = claimRail(status);
  const isRejected = states.includes('rejected');
  const labels = [
    t('railSubmitted'),
    t('railAssessment'),
    t(isRejected ? 'railRejected' : 'railDecision'),
    t('railSettlement'),
  ];
  // Dates are matched to columns by index. Done and rejected columns show theirs, or nothing when
  // it is missing.
  const captions = states.map((state, index) => {
    if (state === 'current') return t('railInProgress');
    if (state === 'upcoming') return '-';
    return dates[index] ? date(dates[index]) : '';
  });
  // A rejected column counts as the one the claim stands at; -1 means there is neither.
  const now = states.findIndex((state) => state === 'current' || state === 'rejected');
  // Counts when no column is current or rejected: four done give 4, one past the last index, and
  // none done gives -1, as `||` passes over 0.
  const done = states.filter((state) => state === 'done').length;
  return (
    <StepIndicator
      labelStyle={styles.label}
      name={t('trackTitle')}
      steps={labels}
      captions={captions}
      current={now < 0 ? done || -1 : now}
      failed={isRejected}
    />
  );
}

// The longest French word in a quarter of a card.
const styles = StyleSheet.create({ label: { fontSize: 10, lineHeight: 14 } });
