/*
 * Shows a policy as a card with title, status, insurer, number and insured object, either to
 * choose from or just to look at. The display helpers turn the loose record into texts, and
 * missing ones are left out of both the card and its spoken label. Title and product line together
 * decide icon and tint.
 */
import { StyleSheet, View } from 'react-native';
import { productIcon, productTint } from '@/core/domain/categories';
import {
  insuredLabel,
  insurerName,
  type PolicyFacts,
  policyLine,
  policyTitle,
} from '@/core/domain/policyDisplay';
import { statusCode } from '@/core/domain/statuses';
import type { InsurerMark } from '@/features/insurers/insurerMark';
import { useTranslation } from '@/i18n/useTranslation';
import { InstitutionLine } from '@/ui/art/InstitutionLine';
import { RadioCard } from '@/ui/brand/RadioCard';
import { Icon } from '@/ui/kit/Icon';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { unbroken } from './policyNumber';

interface Props {
  /**
   * Both added fields may be absent, so a partly known policy can be shown too.
   */
  policy: PolicyFacts & { status?: string | null; policy_number?: string | null };
  insurer?: InsurerMark;
  selected?: boolean;
  /** With it the card is one choice among several; without it, it only shows the policy. */
  onPress?: () => void;
  /** Not highlighted, for a card that only shows the policy. */
  plain?: boolean;
}

/** The policy that something is about, chosen or to be chosen. */
export function PolicyChoiceCard({ policy, insurer, selected = false, onPress, plain = false }: Props) {
  const { t, td, language } = useTranslation();
  // Falls back to a general translated word when the record gives no title, so the card and its
  // label are never nameless.
  const title = policyTitle(policy, t('claimPolicyLabel'), language);
  const line = policyLine(policy);
  const icon = productIcon(title, line);
  const provider = insurerName(policy);
  const insured = insuredLabel(policy);
  const { policy_number } = policy;
  // A missing status is taken as "ACTIVE", which also gives the green tone. Any other code is
  // neutral, and one without a translation is shown as the code itself.
  const status = statusCode(policy.status) || 'ACTIVE';

  // With `onPress`, the highlight follows `selected` and `plain` has no effect. Without it, the
  // card is highlighted unless `plain` is set. The spoken label takes the policy number as stored,
  // whereas the visible line passes it through `unbroken`.
  return (
    <RadioCard
      icon={icon}
      tint={productTint(title, line)}
      title={title}
      label={[title, provider, policy_number, insured].filter(Boolean).join('. ')}
      selected={onPress ? selected : !plain}
      onPress={onPress}
    >
      <StatusChip
        label={td(`policyStatus_${status}`, status)}
        tone={status === 'ACTIVE' ? 'success' : 'neutral'}
      />
      {provider && <InstitutionLine {...insurer} name={provider} />}
      {Boolean(policy_number) && (
        <Text type="meta" color={colors.neutral700}>
          {t('claimPolicyNo', { number: unbroken(policy_number) })}
        </Text>
      )}
      {insured && (
        <View style={styles.insured}>
          <Icon name={icon} size={18} color={colors.neutral600} />
          <Text type="meta" color={colors.neutral700} style={styles.words}>
            {insured}
          </Text>
        </View>
      )}
    </RadioCard>
  );
}

const styles = StyleSheet.create({
  insured: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  words: { flex: 1 },
});
