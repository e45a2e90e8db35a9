/*
 * Shows the card for a purchase whose policy is not there yet: a chip for its state, the product
 * with its carrier, and the ways onward. The stage decides which parts appear, while the two
 * records give only names and the payment's id. A refund replaces the chip and the note with a
 * button to the transaction, and support is offered after a refund or a failed issuance.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import type { PaymentRecord, PurchaseRecord } from '@/core/domain/purchaseRecords';
import type { PurchaseStage } from '@/core/domain/purchaseStage';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * Partial on purpose of use: a stage without an entry, such as 'unpaid', falls back to
 * 'cfVerifying' in the chip. 'refunded' needs none, because the chip is not drawn for it. Both
 * issuing stages share a label, so a failed issuance still reads as paid and pending.
 */
const chips: Partial<Record<PurchaseStage, CopyKey>> = {
  paying: 'paymentStatus_PROCESSING',
  'payment failed': 'paymentStatus_FAILED',
  issuing: 'policyStatus_PAID_PENDING_ISSUANCE',
  'issuance failed': 'policyStatus_PAID_PENDING_ISSUANCE',
};

interface Props {
  purchase: PurchaseRecord | undefined;
  payment: PaymentRecord | null;
  stage: PurchaseStage;
}

/** What is known of a purchase before its policy is there. */
export function PurchaseProgress({ purchase, payment, stage }: Props) {
  const { t } = useTranslation();
  const isRefunded = stage === 'refunded';
  // The payment in hand goes before the one that the purchase names. With `||` an empty id also
  // falls through to the second, and if neither has one the transaction button is left out, since
  // its route needs an id.
  const paymentId = payment?.id || purchase?.payment?.id;
  return (
    <Card>
      {!isRefunded && (
        <StatusChip
          label={t(chips[stage] ?? 'cfVerifying')}
          tone={stage === 'payment failed' ? 'danger' : 'warning'}
        />
      )}
      {Boolean(purchase?.product_name) && (
        <Text type="cardTitle">
          {[purchase?.product_name, purchase?.carrier_name].filter(Boolean).join(' · ')}
        </Text>
      )}
      {!isRefunded && (
        <View style={styles.row}>
          <Icon name="sparkles" size={22} color={colors.gold500} />
          <Text style={styles.words}>{t('cfIssuedNote')}</Text>
        </View>
      )}
      {isRefunded && paymentId && (
        <Button
          label={t('pmTransactionTitle')}
          onPress={() => router.push({ pathname: '/payments/[id]', params: { id: paymentId } })}
        />
      )}
      {(isRefunded || stage === 'issuance failed') && (
        <Button variant="secondary" label={t('contactSupport')} onPress={() => router.push('/support/new')} />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  words: { flex: 1 },
});
