/*
 * Sums up a policy in a pressable card that leads to the policy's screen. The names and the icon
 * come from policyIdentity, the insurer's mark from a hook, and the status label and tone from the
 * shared status table, all worked out before the card is drawn.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { PolicyRecord } from '@/core/api/policies';
import { policyStatusInfo } from '@/core/domain/statuses';
import { useInsurerMark } from '@/features/insurers/insurerMark';
import { useTranslation } from '@/i18n/useTranslation';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { DetailRow } from '@/ui/brand/DetailRow';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { policyIdentity } from './policyIdentity';

/** A policy in short; leads to the policy itself. */
export function PolicyLinkCard({ policy }: { policy: PolicyRecord }) {
  // Kept whole as well as taken apart, because policyIdentity needs the translator itself.
  const translator = useTranslation();
  const { t, language, date } = translator;
  const { provider, insured, icon } = policyIdentity(policy, translator);
  // The hook returns a function, which is then called with the policy. The hook call has to stay
  // at the top level of the component; the function it returns is not bound by that.
  const mark = useInsurerMark()(policy);
  const status = policyStatusInfo(policy.status, language);
  // Plain spaces in a date become no-break spaces. The dash between the two dates keeps ordinary
  // ones, so a narrow row breaks beside the dash and not between a day and its month.
  const unbroken = (day?: string | null) => date(day).replaceAll(' ', '\u00A0');
  // An empty product name also falls back to the general title, which then appears in the spoken
  // label too.
  const title = policy.product_name || t('pdTitle');

  // The card is read out as one phrase, the title, provider and status joined by full stops, such
  // as "Motor. Insurer. Active".
  return (
    <Card
      accessibilityLabel={[title, provider, status.label].join('. ')}
      onPress={() => router.push({ pathname: '/policy/[id]', params: { id: policy.id } })}
    >
      <View style={styles.row}>
        <Text type="cardTitle" style={styles.title}>
          {title}
        </Text>
        <StatusChip label={status.label} tone={status.tone} />
        <Icon name="chevron-right" size={20} color={colors.neutral500} />
      </View>
      <View style={styles.row}>
        <InstitutionMark size={32} {...mark} />
        <Text style={styles.title}>{provider}</Text>
      </View>
      <View style={styles.row}>
        <Icon name={icon} color={colors.navy800} />
        <Text style={styles.title}>{insured}</Text>
      </View>
      <DetailRow
        compact
        icon="calendar-range"
        label={t('pdocPeriod')}
        value={[policy.coverage_starts_at, policy.coverage_ends_at].map(unbroken).join(' – ')}
      />
      <DetailRow compact icon="hash" label={t('pdPolicyNumber')} value={policy.policy_number} />
    </Card>
  );
}

/**
 * The title style is shared by three texts: each takes the width left in its row, which pushes the
 * status chip and chevron to the far edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  title: { flex: 1 },
});
