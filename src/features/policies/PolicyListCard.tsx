/*
 * Draws one policy as an entry of a list: category picture, title, insurer, insured object and
 * number above, status and a date line below. The status is worked out first, because its bucket
 * goes into the choice of the date line. That line brings both its text and a flag that colours it
 * as soon due. Title and insurer have fallbacks, while the insured object and the number are left
 * out when empty.
 */
import { StyleSheet, View } from 'react-native';
import type { PolicyRecord } from '@/core/api/policies';
import { policyStatusInfo } from '@/core/domain/statuses';
import { useInsurerDirectory } from '@/features/insurers/insurerDirectory';
import { insurerMark } from '@/features/insurers/insurerMark';
import { insuredObjectLabel } from '@/features/purchase/insuredObject';
import { useTranslation } from '@/i18n/useTranslation';
import { InstitutionLine } from '@/ui/art/InstitutionLine';
import { useFormatters } from '@/ui/data/useFormatters';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { CategoryThumbnail } from './CategoryThumbnail';
import { policyCategory } from './policyCategory';
import { policyDateLine } from './policyDateLine';

interface Props {
  policy: PolicyRecord;
  /**
   * Leaving it out also removes the chevron, so the card doesn't look as if it led somewhere.
   */
  onPress?: () => void;
}

export function PolicyListCard({ policy, onPress }: Props) {
  const translator = useTranslation();
  const formatters = useFormatters();
  const insurers = useInsurerDirectory();

  const { t, language } = translator;
  // The directory is read by the hook above and handed in, so this step is a plain function call
  // and not a hook.
  const mark = insurerMark(insurers, policy);
  const status = policyStatusInfo(policy.status, language);
  // Needs status.bucket, so it must come after the status. The translator and the formatters are
  // passed whole for the wording and the dates.
  const date = policyDateLine(policy, status.bucket, translator, formatters);
  const title = policy.product_name || t('insurancePolicy');
  // One value for both the visible line and the spoken label, so the two agree when the mark has
  // no name. The logo and initials still come from the mark itself.
  const insurer = mark.name || t('licensedCarrier');
  const insured = insuredObjectLabel(policy);

  // The spoken label includes the date line but neither the policy number nor the insured object;
  // a change to what the card shows does not reach it by itself.
  return (
    <Card onPress={onPress} accessibilityLabel={[title, insurer, status.label, date.text].join('. ')}>
      <View style={styles.top}>
        <CategoryThumbnail category={policyCategory(policy)} />
        <View style={styles.texts}>
          <Text type="cardTitle" style={styles.title}>
            {title}
          </Text>
          <InstitutionLine name={insurer} logoUrl={mark.logoUrl} initials={mark.initials} />
          {insured && (
            <Text type="meta" color={colors.neutral600}>
              {insured}
            </Text>
          )}
          {Boolean(policy.policy_number) && (
            <Text type="meta" color={colors.neutral600}>
              {policy.policy_number}
            </Text>
          )}
        </View>
        {onPress && <Icon name="chevron-right" color={colors.neutral500} />}
      </View>
      <View style={styles.state}>
        <StatusChip label={status.label} tone={status.tone} />
        <Text type="meta" color={date.soon ? colors.gold600 : colors.neutral600} style={styles.date}>
          {date.text}
        </Text>
      </View>
    </Card>
  );
}

/**
 * The lower row may wrap and its date may shrink, so a long status label or date moves to a second
 * line instead of running out of the card.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  texts: { flex: 1, gap: space.x1 },
  title: { fontSize: 16, lineHeight: 22 },
  state: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.x2,
    paddingTop: space.x3,
    borderTopWidth: 1,
    borderTopColor: colors.neutral100,
  },
  date: { flexShrink: 1 },
});
