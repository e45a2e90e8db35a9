/*
 * Draws the term of a policy as a bar between its start and end dates. The share that has passed
 * comes from termProgress and sets the filled width, the spoken value and the look of the end
 * knob. The length in months is shown when it is known.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Card } from '@/ui/kit/Card';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';
import { termProgress } from './termProgress';

interface Props {
  startsAt?: string | null;
  endsAt?: string | null;
}

/** How far the cover has run. */
export function PolicyTermCard({ startsAt, endsAt }: Props) {
  const { t, date } = useTranslation();
  // The share is a fraction, with 1 for a finished term. Months may be undefined, and the label is
  // then left out; a 0 would still be shown.
  const { share, months } = termProgress(startsAt, endsAt);
  // A share of 0.457 gives 46. The spoken value uses this figure as it is, while the drawn width
  // has a floor of 2, so a term at 0 is read as 0 but still shows a sliver.
  const percent = Math.round(share * 100);

  // The end knob tests the share and not the rounded percentage: at 0.996 the bar is 100% wide,
  // yet the knob stays hollow until the share reaches 1.
  return (
    <View role="group" aria-label={t('pdPolicyTerm')}>
      <Card>
        <View style={styles.row}>
          <Text type="cardTitle" role="heading" aria-level={2}>
            {t('pdPolicyTerm')}
          </Text>
          {months !== undefined && (
            <Text type="label" color={colors.blue600}>
              {t('pdMonths', { count: months })}
            </Text>
          )}
        </View>
        <View
          accessible
          role="progressbar"
          aria-label={t('pdPolicyTerm')}
          aria-valuemin={0}
          aria-valuemax={100}
          aria-valuenow={percent}
          style={styles.bar}
        >
          <View style={[styles.passed, { width: `${Math.max(2, percent)}%` }]} />
          <View style={[styles.knob, styles.start, styles.filled]} />
          <View style={[styles.knob, styles.end, share >= 1 && styles.filled]} />
        </View>
        <View style={styles.row}>
          <TermDate date={date(startsAt)} label={t('pdPolicyStart')} />
          <TermDate date={date(endsAt)} label={t('pdPolicyExpiry')} isEnd />
        </View>
      </Card>
    </View>
  );
}

/**
 * The end date is aligned right so that it sits under the end knob; without isEnd the texts keep
 * to the left.
 */
function TermDate({ date, label, isEnd }: { date: string; label: string; isEnd?: boolean }) {
  return (
    <View style={[styles.date, isEnd && styles.right]}>
      <Text type="label">{date}</Text>
      <Text type="meta" color={colors.neutral600}>
        {label}
      </Text>
    </View>
  );
}

/**
 * Knobs are taller than the 6-high bar and are centred on it, so they stand out by (14 - 6) / 2 =
 * 4 above and below. Half the size as radius makes them round.
 */
const KNOB = 14;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: space.x3 },
  bar: {
    height: 6,
    marginVertical: space.x1,
    borderRadius: radius.pill,
    justifyContent: 'center',
    backgroundColor: colors.neutral200,
  },
  passed: { height: 6, borderRadius: radius.pill, backgroundColor: colors.blue600 },
  knob: {
    position: 'absolute',
    width: KNOB,
    height: KNOB,
    borderRadius: KNOB / 2,
    borderWidth: 2,
    borderColor: colors.blue600,
    backgroundColor: colors.white,
  },
  start: { left: 0 },
  end: { right: 0 },
  filled: { backgroundColor: colors.blue600 },
  date: { flexShrink: 1 },
  right: { alignItems: 'flex-end' },
});
