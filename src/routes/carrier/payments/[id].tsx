/*
 * Shows one payment in sections: summary, customer and proposal, reconciliation, and a closing
 * section for the audit, which is given a title and no data. The id comes from the route, and
 * `useListRecord` looks after the record with `loadPayments` as its source. The sections are drawn
 * by a function of the payment, so they need no checks for a record that is still loading.
 */
import { useLocalSearchParams } from 'expo-router';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { loadPayments } from '@/partner/carrier/joinedRecords';
import { useCode, useReconciliation } from '@/partner/carrier/useCode';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { DetailSection } from '@/ui/detail/DetailSection';
import { UnavailableSection } from '@/ui/detail/UnavailableSection';
import { useListRecord } from '@/ui/detail/useListRecord';

export default function CarrierPaymentDetail() {
  return (
    <CarrierGate module="payments">
      <Payment />
    </CarrierGate>
  );
}

function Payment() {
  const { id } = useLocalSearchParams<{ id: string }>();
  // `date` is called on `reconciled_at` only when that is set: a payment not yet reconciled hands
  // its row the empty value itself, not a formatted one.
  const { t, date } = useTranslation();
  const code = useCode();
  // Reconciliation states have a wording of their own; `code` words the payment's status, provider
  // and exception.
  const reconciliation = useReconciliation();
  return (
    <DetailScreen
      partner
      title={t('cdPaymentTitle')}
      subtitle={(payment) => payment.reference ?? ''}
      record={useListRecord(loadPayments, id, 'payments')}
      loadingLabel={t('paymentsLoading')}
    >
      {(payment) => (
        <>
          <DetailSection
            title={t('cdSummary')}
            rows={[
              [t('cdReference'), payment.reference],
              [t('cdAmount'), fcfa(payment.amount_minor)],
              [t('cdStatus'), code(payment.status)],
              [t('cdMethodProvider'), code(payment.provider)],
              [t('cdCreated'), date(payment.created_at)],
            ]}
          />
          <DetailSection
            title={t('cdCustomerProposal')}
            rows={[
              [t('cdName'), payment.customer_name],
              [t('cdProposal'), payment.proposal_number],
            ]}
          />
          <DetailSection
            title={t('cdReconciliation')}
            rows={[
              [t('cdStatus'), reconciliation(payment.reconciliation_status)],
              [t('cdException'), code(payment.exception_code)],
              [t('cdReconciledAt'), payment.reconciled_at && date(payment.reconciled_at)],
            ]}
          />
          <UnavailableSection title={t('cdPaymentAudit')} />
        </>
      )}
    </DetailScreen>
  );
}
