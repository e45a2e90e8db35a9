/*
 * Draws a claim as a pressable card: status chip, title, insurer, number, date and subject, with
 * the claim's progress rail below. The caller passes in the policy and insurer, so the card
 * fetches neither. Without an insurer name the institution line is left out, and absent parts
 * vanish from the joined texts.
 */
import { StyleSheet, View } from 'react-native';
import type { ClaimRecord } from '@/core/api/claims';
import type { PolicyRecord } from '@/core/api/policies';
import { productIcon, productTint } from '@/core/domain/categories';
import { claimStatusKey, claimTone } from '@/core/domain/claims';
import { insuredLabel, policyLine, policyTitle } from '@/core/domain/policyDisplay';
import type { InsurerMark } from '@/features/insurers/insurerMark';
import { useTranslation } from '@/i18n/useTranslation';
import { InstitutionLine } from '@/ui/art/InstitutionLine';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { ClaimRail } from './ClaimRail';
import { claimCardStatusKey } from './claimNextSteps';
import { railDates } from './railDates';

interface Props {
  claim: ClaimRecord;
  policy: Partial<PolicyRecord> | null;
  insurer: InsurerMark;
  onPress: () => void;
}

export function ClaimCard({ claim, policy, insurer, onPress }: Props) {
  const { t, td, date, language } = useTranslation();
  // Serves twice: together with `line` it also picks the icon and its tint.
  const title = policyTitle(policy, t('claimGeneric'), language);
  const line = policyLine(policy);
  const { status, claim_number } = claim;
  // Goes into the card's accessibility label; the chip takes its key from `claimCardStatusKey`
  // instead.
  const statusText = td(claimStatusKey(status), status);
  // `||` also passes over an empty label, so the place of the incident steps in; with neither, the
  // line holds the date alone, without a bullet.
  const subject = insuredLabel(policy) || claim.incident_location;

  return (
    <Card onPress={onPress} accessibilityLabel={[title, claim_number, statusText].filter(Boolean).join('. ')}>
      <View style={styles.top}>
        <TintedIcon icon={productIcon(title, line)} tint={productTint(title, line)} size={52} />
        <View style={styles.texts}>
          <StatusChip label={td(claimCardStatusKey(status), status)} tone={claimTone(status)} />
          <Text type="cardTitle" style={styles.title}>
            {title}
          </Text>
          {insurer.name && <InstitutionLine {...insurer} name={insurer.name} />}
          <Text type="meta" color={colors.neutral700}>
            {claim_number}
          </Text>
          <Text type="meta" color={colors.neutral600}>
            {[date(claim.incident_at), subject].filter(Boolean).join(' • ')}
          </Text>
        </View>
        <Icon name="chevron-right" color={colors.neutral500} />
      </View>
      <ClaimRail status={status} dates={railDates(claim)} />
    </Card>
  );
}

/**
 * `flex-start` lets the chip keep its own width; by default it would stretch across the column.
 */
const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  texts: { flex: 1, gap: space.x1, alignItems: 'flex-start' },
  title: { fontSize: 16, lineHeight: 22 },
});
