/*
 * Shows the state of an identity check in one card: progress over the requirements, the status
 * with its icon, dates, and notes from the reviewer. Phase, tone and days left are worked out
 * beforehand in the view; the submission adds the level and the raw dates. Parts without a value
 * are left out, so the card also works when there is no submission yet.
 */
import { StyleSheet, View } from 'react-native';
import type { KycSubmission } from '@/core/api/kyc';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { ProgressBar } from '@/ui/kit/ProgressBar';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { toneColors } from '@/ui/toneColors';
import type { IdentityView } from './identityView';

/**
 * Phases that are not listed get 'shield-check'.
 */
const ICONS = { approved: 'badge-check', rejected: 'shield-alert', expired: 'shield-alert' } as const;

interface Props {
  view: IdentityView;
  submission?: KycSubmission | null;
}

/** Where the identity check stands. */
export function IdentityStatus({ view, submission }: Props) {
  const { t, td, date } = useTranslation();
  const { phase, tone, status, requirements, reviewerNote, daysLeft } = view;
  // With no submission all of these are undefined, and the facts made from them drop out below.
  const { kyc_level, submitted_at, expires_at, expired_at } = submission ?? {};
  const icon = phase in ICONS ? ICONS[phase as keyof typeof ICONS] : 'shield-check';
  // An expired check has a banner of its own for the date, so it is not repeated among the facts.
  const validUntil = phase === 'approved' ? expires_at : null;
  // The end of an approval is told once, as a date or as a countdown. With 31 days to go daysLeft
  // is null and the date is shown; with 30 it is 30 and the warning takes its place. The tests
  // compare with null because 0 days left must still count as a countdown.
  const facts = [
    kyc_level && t('kycLevel', { level: td(`kycLevel_${kyc_level}`, kyc_level) }),
    submitted_at && t('kycSubmittedOn', { date: date(submitted_at) }),
    validUntil && daysLeft === null && t('kycExpiresOn', { date: date(validUntil) }),
  ].filter(Boolean);

  // Refused and lapsed files come with an empty list of requirements from identityView, so they
  // show no progress.
  return (
    <Card>
      {requirements.length > 0 && (
        <Progress
          done={requirements.filter(({ satisfied }) => satisfied).length}
          total={requirements.length}
        />
      )}
      <View style={styles.head}>
        <Icon name={icon} size={28} color={toneColors[tone].text} />
        <View style={styles.texts}>
          <StatusChip label={td(`kycStatus_${status}`, status)} tone={tone} />
          <Text color={colors.neutral700}>{t(`kycPhase_${phase}`)}</Text>
        </View>
      </View>
      {(facts.length > 0 || daysLeft !== null) && (
        <View style={styles.facts}>
          {facts.map((fact) => (
            <Text key={String(fact)} type="meta" color={colors.neutral600}>
              {fact}
            </Text>
          ))}
          {daysLeft !== null && (
            <Text type="meta" color={toneColors.warning.text}>
              {t('kycExpiresSoon', { days: daysLeft })}
            </Text>
          )}
        </View>
      )}
      {phase === 'expired' && expires_at && (
        <Banner
          icon="calendar-clock"
          tint="gold"
          body={t('kycExpiredOn', { date: date(expired_at ?? expires_at) })}
        />
      )}
      {Boolean(reviewerNote) && (
        <Banner
          icon="message-square-text"
          tint="gold"
          body={t('kycReviewerNote', { note: reviewerNote ?? '' })}
        />
      )}
    </Card>
  );
}

/**
 * Drawn just when there are requirements, so total is at least 1. The title is also the label of
 * the bar, which gives screen readers the same count as the text.
 */
function Progress({ done, total }: { done: number; total: number }) {
  const { t } = useTranslation();
  const title = t('kycReqProgress', { done, total });
  return (
    <View style={styles.facts}>
      <Text type="caption" color={colors.neutral600}>
        {t('kycStatusLabel')}
      </Text>
      <Text type="label">{title}</Text>
      <ProgressBar label={title} value={done} max={total} color={colors.success} />
    </View>
  );
}

/**
 * The facts style also spaces the lines of Progress.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: space.x3 },
  texts: { flex: 1, gap: space.x2 },
  facts: { gap: space.x1 },
});
