/*
 * Turns a payment and the caller's verdict on it into a chip, a title and instructions. The
 * verdict in done and failed outranks the payment's own status, which may lag behind. While
 * neither is set, the person is told what to approve, and which other prompts to refuse; after
 * that those instructions disappear.
 */
import { StyleSheet, View } from 'react-native';
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { networkName } from '@/core/domain/receipts';
import { isFailedPayment, paymentStatusInfo } from '@/core/domain/statuses';
import { isApproved } from '@/core/purchase/moneyOf';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/kit/Icon';
import { Spinner } from '@/ui/kit/Spinner';
import { SpokenView } from '@/ui/kit/SpokenView';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';

interface Props {
  /** Null until it is known. */
  payment: PaymentRecord | null;
  /** Other prompts for the same that may still be open. */
  besides?: readonly PaymentRecord[];
  /** The money has arrived, whatever the payment itself says. */
  done: boolean;
  /**
   * The purchase has come to nothing, even if the payment's own status does not say so.
   */
  failed: boolean;
}

/** How far a payment has come, and what the person has to do for it. */
export function PaymentStatus({ payment, besides, done, failed }: Props) {
  const { t, language } = useTranslation();
  // The payment itself need not have heard yet.
  const known = done ? 'SUCCEEDED' : failed && !isFailedPayment(payment?.status) ? 'FAILED' : payment?.status;
  // A payment at PROCESSING with failed set has become FAILED above, while EXPIRED counts as
  // failed already and keeps its more exact label. The text for a failed payment repeats this
  // label in lower case.
  const status = paymentStatusInfo(known, language);
  // Used unless the payment has failed, which has a title of its own. Without a payment it says
  // that the payment is still being looked up.
  const title = payment ? (done ? 'cfInProgress' : 'ppAwaiting') : 'payRecoveringBody';
  const provider = networkName(payment?.provider);
  // Changes are read out politely, without cutting off what is being spoken. The recovering chip
  // appears while there is no payment and no failure. The request to approve goes away once the
  // payment is approved, but the warnings about other prompts stay until the payment is done or
  // has failed.
  return (
    <SpokenView aria-live="polite" style={[styles.status, failed && styles.failed]}>
      {payment || failed ? (
        <StatusChip {...status} />
      ) : (
        <StatusChip label={t('payRecovering')} tone="warning" />
      )}
      <View style={styles.row}>
        {failed ? <Icon name="circle-alert" size={28} color={colors.danger} /> : <Spinner size="large" />}
        <View style={styles.words}>
          <Text type="cardTitle" role="heading" aria-level={2}>
            {t(failed ? 'payNotCompleted' : title)}
          </Text>
          {failed && <Text>{t('payFailedBody', { status: status.label.toLowerCase() })}</Text>}
          {done && <Text>{t('cfInProgressBody')}</Text>}
          {!failed && !done && payment && (
            <>
              {!isApproved(payment) && (
                <Text type="label">
                  {t('payApprove', { provider, phone: payment.payer_phone_e164 ?? '' })}
                </Text>
              )}
              {besides?.map((other) => (
                <Text key={other.id} type="label" color={colors.dangerText}>
                  {t('payRefuseOther', {
                    provider: networkName(other.provider),
                    phone: other.payer_phone_e164 ?? '',
                  })}
                </Text>
              ))}
              <Text>{t(isApproved(payment) ? 'ppApprovedBody' : 'ppAwaitingBody', { provider })}</Text>
              <Text type="meta" color={colors.neutral600} style={styles.soon}>
                {t('ppFewSeconds')}
              </Text>
            </>
          )}
        </View>
      </View>
    </SpokenView>
  );
}

/**
 * The failed style comes second in the list above, so its background replaces the blue one.
 */
const styles = StyleSheet.create({
  status: { gap: space.x3, padding: space.x4, borderRadius: radius.card, backgroundColor: colors.blue50 },
  failed: { backgroundColor: colors.dangerSoft },
  row: { flexDirection: 'row', gap: space.x3 },
  words: { flex: 1, gap: space.x2 },
  soon: { fontStyle: 'italic' },
});
