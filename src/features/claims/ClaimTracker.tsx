/*
 * Draws the steps of a claim from top to bottom as a list. `claimTracker` turns the status into
 * states, and then states, labels and dates are all looked up by a step's position in
 * `TRACKER_STEPS`, so they have to keep that order. A step is read out as its name and state, and
 * shows its name, state, date and explanation as far as they apply.
 */
import { View } from 'react-native';
import { claimTracker, TRACKER_STEPS, type TrackerState } from '@/core/domain/claims';
import { humanize } from '@/core/domain/text';
import type { CopyKey } from '@/i18n/en';
import { colon } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { RailStep } from './StepRail';

/**
 * Matched to `TRACKER_STEPS` by index alone: a step added or moved there needs the same change
 * here, or it carries the name of another step. An index past the end falls back to
 * 'trackSubmitted'.
 */
const LABELS: readonly CopyKey[] = [
  'trackSubmitted',
  'trackDocuments',
  'trackReview',
  'trackAssessment',
  'trackInfo',
  'trackDecision',
  'trackSettlement',
];

/** Their sentences say that it has happened. */
const TOLD_AFTERWARDS: readonly string[] = ['submitted', 'documents'];

const STATES: Readonly<Record<TrackerState, CopyKey>> = {
  done: 'stepDone',
  current: 'stepCurrent',
  attention: 'stepAttention',
  upcoming: 'stepUpcoming',
};

interface Props {
  status?: string | null;
  /** When each step was reached. */
  dates: readonly (string | null)[];
}

/** The whole road of a claim, with dates and explanations. */
export function ClaimTracker({ status, dates }: Props) {
  const { t, date, language } = useTranslation();
  const states = claimTracker(status);
  return (
    <View role="list" aria-label={t('trackTitle')}>
      {TRACKER_STEPS.map((step, index) => {
        const state = states[index] ?? 'upcoming';
        const label = t(LABELS[index] ?? 'trackSubmitted');
        const reached = dates[index];
        // A known date is shown whatever the state. Without one, an upcoming step says that it is
        // pending, while a done, current or attention step gets `null` and so has no line for the
        // date.
        const when = reached ? date(reached, true) : state === 'upcoming' ? t('trackPending') : null;
        return (
          <RailStep
            key={step}
            state={state}
            last={index === TRACKER_STEPS.length - 1}
            label={label + colon(language) + t(STATES[state])}
            highlighted={state === 'current'}
          >
            <Text type="label">{label}</Text>
            {(state === 'current' || state === 'attention') && (
              <Text type="meta" color={state === 'attention' ? colors.warningText : colors.blue600}>
                {humanize(t(STATES[state]))}
              </Text>
            )}
            {when && (
              <Text type="meta" color={colors.neutral600}>
                {when}
              </Text>
            )}
            {(state !== 'upcoming' || !TOLD_AFTERWARDS.includes(step)) && (
              <Text type="meta" color={colors.neutral700}>
                {t(`trackDesc_${step}`)}
              </Text>
            )}
          </RailStep>
        );
      })}
    </View>
  );
}
