/*
 * Shows a banner for a purchase under way and leads to the screen it is given, with the
 * application's id. A payment status means that the payment is still open; without one the words
 * are those of a paid policy awaiting issuance.
 */
import { router } from 'expo-router';
import { paymentStatusInfo } from '@/core/domain/statuses';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import type { PurchaseUnderWay } from './purchaseUnderWay';

/** For whoever has paid and sees nothing of it yet: where their money is. */
export function UnderWayBanner({ proposalId, screen, paymentStatus }: PurchaseUnderWay) {
  const { t, language } = useTranslation();
  // Read only when there is a payment status; every status but PROCESSING counts as unanswered.
  const pending = paymentStatus === 'PROCESSING' ? 'uwApproved' : 'uwUnanswered';
  return (
    <Banner
      icon="clock"
      tint={paymentStatus ? 'gold' : 'green'}
      title={
        paymentStatus
          ? paymentStatusInfo(paymentStatus, language).label
          : t('policyStatus_PAID_PENDING_ISSUANCE')
      }
      body={t(paymentStatus ? pending : 'policyNote_PAID_PENDING_ISSUANCE')}
      onPress={() => router.push({ pathname: screen, params: { proposalId } })}
    />
  );
}
