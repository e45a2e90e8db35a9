import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { productIcon, productTint } from '@/core/domain/categories';
import {
  insuredLabel,
  type PolicyFacts,
  policyLine,
  policyTitle,
  providerName,
} from '@/core/domain/policyDisplay';
import { statusCode } from '@/core/domain/statuses';
import { useTranslation } from '@/i18n/useTranslation';
import { InstitutionMark } from '@/ui/art/InstitutionMark';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { chosenState } from '@/ui/kit/chosenState';
import { Icon } from '@/ui/kit/Icon';
import { RadioDot } from '@/ui/kit/RadioDot';
import { ripple } from '@/ui/kit/ripple';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';
import { unbroken } from './policyNumber';

interface Props {
  policy: PolicyFacts & { status?: string | null; policy_number?: string | null };
  logoUrl?: string | null;
  selected?: boolean;
  /** With it the card is one choice among several; without it, it only shows the policy. */
  onPress?: () => void;
  /** Not highlighted, for a card that only shows the policy. */
  plain?: boolean;
}

/** The policy that something is about, chosen or to be chosen. */
export function PolicyChoiceCard({ policy, logoUrl, selected = false, onPress, plain = false }: Props) {
  const { t, td, language } = useTranslation();
  const title = policyTitle(policy, t('claimPolicyLabel'), language);
  const line = policyLine(policy);
  const icon = productIcon(title, line);
  const provider = providerName(policy);
  const insured = insuredLabel(policy);
  const { policy_number } = policy;
  const status = statusCode(policy.status) || 'ACTIVE';

  const content = (
    <>
      <TintedIcon icon={icon} tint={productTint(title, line)} size={48} />
      <View style={styles.texts}>
        <View style={styles.heading}>
          <Text type="cardTitle" style={styles.title}>
            {title}
          </Text>
          <StatusChip
            label={td(`policyStatus_${status}`, status)}
            tone={status === 'ACTIVE' ? 'success' : 'neutral'}
          />
        </View>
        {provider && (
          <Line mark={<InstitutionMark size={22} logoUrl={logoUrl} name={provider} />}>{provider}</Line>
        )}
        {Boolean(policy_number) && <Line>{t('claimPolicyNo', { number: unbroken(policy_number) })}</Line>}
        {insured && <Line mark={<Icon name={icon} size={18} color={colors.neutral600} />}>{insured}</Line>}
      </View>
    </>
  );

  if (!onPress) return <View style={[styles.card, !plain && styles.selected]}>{content}</View>;
  return (
    <Pressable
      role="radio"
      aria-label={[title, provider, policy_number, insured].filter(Boolean).join('. ')}
      {...chosenState(selected)}
      onPress={onPress}
      android_ripple={ripple()}
      style={({ pressed }) => [styles.card, selected && styles.selected, pressed && styles.pressed]}
    >
      {content}
      <RadioDot selected={selected} />
    </Pressable>
  );
}

function Line({ mark, children }: { mark?: ReactNode; children: string }) {
  return (
    <View style={styles.line}>
      {mark}
      <Text type="meta" color={colors.neutral700} style={styles.words}>
        {children}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x3,
    padding: space.x4,
    backgroundColor: colors.white,
    borderWidth: 1.5,
    borderColor: colors.neutral200,
    borderRadius: radius.feature,
    overflow: 'hidden',
  },
  selected: { borderColor: colors.blue600, backgroundColor: colors.blue50 },
  pressed: { opacity: 0.85 },
  texts: { flex: 1, gap: space.x1 },
  heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: space.x2 },
  // The chip moves under a title that would have less room than this.
  title: { flexGrow: 1, flexShrink: 1, flexBasis: 120, fontSize: 17, lineHeight: 22 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  words: { flex: 1 },
});
