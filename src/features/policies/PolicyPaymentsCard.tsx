/*
 * Lists the payments of a policy, handing the load state to RecordsCard, which deals with loading,
 * failure and emptiness, and supplying the row for one payment.
 */
import { router } from 'expo-router';
import { num } from '@/core/domain/num';
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { networkName } from '@/core/domain/receipts';
import { paymentStatusInfo } from '@/core/domain/statuses';
import { useTranslation } from '@/i18n/useTranslation';
import { useFormatters } from '@/ui/data/useFormatters';
import type { LoadState } from '@/ui/data/useLoad';
import { RecordRow } from '@/ui/kit/RecordRow';
import { RecordsCard } from './RecordsCard';

export function PolicyPaymentsCard({ payments }: { payments: LoadState<PaymentRecord[]> }) {
  const { t, language } = useTranslation();
  // The amount passes through num before formatting and is not divided here, so xaf receives the
  // figure in minor units.
  const { xaf, date } = useFormatters();
  // Each row needs its key, as RecordsCard maps over the records with this function. A payment
  // without a creation date shows its network's name instead.
  return (
    <RecordsCard
      title={t('pdPayments')}
      loading={t('paymentsLoading')}
      empty={t('pdNoPayments')}
      records={payments}
    >
      {({ id, amount_minor, created_at, provider, status }) => (
        <RecordRow
          key={id}
          icon="credit-card"
          title={xaf(num(amount_minor))}
          subtitle={created_at ? date(created_at) : networkName(provider)}
          status={paymentStatusInfo(status, language).label}
          onPress={() => router.push({ pathname: '/payments/[id]', params: { id } })}
        />
      )}
    </RecordsCard>
  );
}
