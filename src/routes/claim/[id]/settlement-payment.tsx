/*
 * Shows how far the payout of a claim's settlement has come. The settlement is loaded by claim id
 * and handed to the shared panel, which passes the held offer on to the payout card.
 */
import { useLocalSearchParams } from 'expo-router';
import { ClaimsApi } from '@/core/api/claims';
import { statusCode } from '@/core/domain/statuses';
import { noneYet } from '@/features/claims/noneYet';
import { PayoutCard } from '@/features/claims/PayoutCard';
import { SettlementPanel } from '@/features/claims/SettlementPanel';
import { useTranslation } from '@/i18n/useTranslation';
import { Banner } from '@/ui/brand/Banner';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { useLoad } from '@/ui/data/useLoad';
import { Screen } from '@/ui/kit/Screen';

export default function SettlementPayment() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, td } = useTranslation();
  const offer = useLoad(() => noneYet(ClaimsApi.settlement(id)), [id]);
  // An offer without a payment_status gets the "not available" text, and settled is then false
  // because a missing value does not equal 'PAID'. The warning banner is outside the panel, so it
  // shows whatever state the load is in.
  return (
    <Screen onRefresh={offer.reload}>
      <BrandHeader title={t('settlePayTitle')} subtitle={t('settlePaySubtitle')} />
      <SettlementPanel offer={offer}>
        {(held) => (
          <PayoutCard
            state={
              held.payment_status
                ? td(`payoutStatus_${statusCode(held.payment_status)}`, held.payment_status)
                : t('settlePayNotAvailable')
            }
            settled={held.payment_status === 'PAID'}
            reference={held.payment_reference}
          />
        )}
      </SettlementPanel>
      <Banner icon="shield-alert" tint="gold" body={t('settlePayWarning')} />
    </Screen>
  );
}
