/*
 * Sums up a claim in one card: its number and status, the policy and customer, the loss, and the
 * amounts as far as they are known.
 */
import { StyleSheet, View } from 'react-native';
import type { CarrierClaim } from '@/core/api/carrierWorkspace';
import { num } from '@/core/domain/num';
import { unbroken } from '@/features/policies/policyNumber';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { Card } from '@/ui/kit/Card';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { space } from '@/ui/theme';
import { joined } from '../../joined';

export function ClaimHead({ claim }: { claim: CarrierClaim }) {
  const { t, td, date } = useTranslation();
  const { status, loss_location, description, estimated_loss_minor, approved_amount_minor } = claim;
  // Texts are tested through Boolean because an empty string would otherwise be drawn itself, and
  // React Native wants strings inside a Text. Amounts are compared with null instead, so one that
  // num reads as 0 is still shown.
  return (
    <Card feature>
      <View style={styles.title}>
        <Text type="cardTitle" style={styles.number}>
          {claim.claim_number}
        </Text>
        {Boolean(status) && <StatusChip tone="info" label={td(`claimStatus_${status}`, status)} />}
      </View>
      <Text>
        {t('caPolicyOf', { name: claim.customer_name ?? '', number: unbroken(claim.policy_number) || '—' })}
      </Text>
      <Text>{joined(t('caLoss', { date: date(claim.loss_occurred_at) }), loss_location)}</Text>
      {Boolean(description) && <Text>{description}</Text>}
      {num(estimated_loss_minor) !== null && (
        <Text type="label">{t('caEstimated', { amount: fcfa(estimated_loss_minor) })}</Text>
      )}
      {num(approved_amount_minor) !== null && (
        <Text type="label">{t('caApproved', { amount: fcfa(approved_amount_minor) })}</Text>
      )}
    </Card>
  );
}

/**
 * The number has flexGrow and not flex: 1, which would set its basis to 0. It keeps its natural
 * width when the row decides whether to wrap, then takes up the space left over.
 */
const styles = StyleSheet.create({
  // A long status goes under the number, which stays in one piece.
  title: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.x2 },
  number: { flexGrow: 1 },
});
