/*
 * Shows one payment and keeps it current until it settles. The route component mounts an inner one
 * per id, and that one loads the record and passes it to a render function that lays out the
 * banner, the facts, the related policy and the next steps. A ref holds the id that requests use,
 * so a retry that comes back as another payment redirects later checks and reloads to it. Checks
 * and retries write their result straight into the loaded record, which redraws the screen without
 * a reload.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PaymentsApi } from '@/core/api/payments';
import type { PolicyRecord } from '@/core/api/policies';
import { productIcon } from '@/core/domain/categories';
import { num } from '@/core/domain/num';
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { isPendingPayment, paymentStatusInfo, statusCode } from '@/core/domain/statuses';
import { unbroken } from '@/features/policies/policyNumber';
import { PaymentError } from '@/features/purchase/payment/PaymentError';
import { retryPayment } from '@/features/purchase/payment/payApplication';
import { AskFirstError } from '@/features/purchase/payment/samePurchase';
import { mayRetry, PaymentBanner } from '@/features/purchase/transactions/PaymentBanner';
import { PaymentFacts, paymentReference } from '@/features/purchase/transactions/PaymentFacts';
import { useRelatedPolicy } from '@/features/purchase/transactions/useRelatedPolicy';
import { useTranslation } from '@/i18n/useTranslation';
import { shareText } from '@/platform/share';
import { allowedAction } from '@/runtime/capabilityRules';
import { Banner } from '@/ui/brand/Banner';
import { HeadedSection } from '@/ui/brand/HeadedSection';
import { IconTile } from '@/ui/brand/IconTile';
import { useAction } from '@/ui/data/useAction';
import { useFormatters } from '@/ui/data/useFormatters';
import { useLoad } from '@/ui/data/useLoad';
import { useLookAgain } from '@/ui/data/useLookAgain';
import { useReturn } from '@/ui/data/useReturn';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { Button } from '@/ui/kit/Button';
import { InSight } from '@/ui/kit/InSight';
import { RecordRow } from '@/ui/kit/RecordRow';
import { space } from '@/ui/theme';

/** The operator answers in seconds, or when the person has approved the payment. */
const PENDING_CHECK_MS = 10_000;

export default function PaymentDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  // The key remounts the inner component when the route id changes. Without it the ref would keep
  // the first id, since its initial value is read once.
  return <Payment key={id} id={id} />;
}

function Payment({ id }: { id: string }) {
  const { t } = useTranslation();
  // A payment tried again may have become another one.
  const followed = useRef(id);
  // The loader reads the ref when it is called, not when it is created, so a reload after a retry
  // fetches the payment that took the first one's place.
  const record = useLoad(() => PaymentsApi.show(followed.current), [], 'payments');
  const retry = useAction();

  const isPending = isPendingPayment(record.data?.status);
  // Gives false and sends nothing unless the payment is pending. A failed check is swallowed on
  // purpose: the record on screen stays as it was, and the next check can succeed.
  const look = () => isPending && PaymentsApi.show(followed.current).then(record.setData, () => {});
  // The second argument is 10000 while the payment is pending and false once it is settled, so the
  // repeated check ends with the status that ends the waiting.
  useLookAgain(look, isPending && PENDING_CHECK_MS);
  // Coming back to the screen runs the same check at once instead of waiting for the interval. For
  // a settled payment it does nothing.
  useReturn(() => void look());

  // Running inside the action is what fills the error and the running flag that the render below
  // reads. If the retry throws, neither assignment happens, so the failed payment stays on screen
  // and can be tried again.
  const payAgain = (failed: PaymentRecord) =>
    retry.run(async () => {
      const payment = await retryPayment(failed);
      // Set before the record, so that by the time the new payment is drawn and checked, the ref
      // already names it. In the other order a check could ask for the old payment and overwrite
      // the new one.
      followed.current = payment.id;
      record.setData(payment);
    });

  // The retry button steps aside for an AskFirstError. Then the error part alone leads to another
  // payment, through its onPay, so the question cannot be passed over with the plain button. With
  // other errors both can appear. The refresh button goes through reload, unlike the background
  // check, and so shows the loading state.
  return (
    <DetailScreen
      title={t('pmTransactionTitle')}
      record={record}
      loadingLabel={t('pmLoading')}
      failedLabel={t('pmLoadFailed')}
    >
      {(payment) => (
        <Facts payment={payment}>
          {Boolean(retry.error) && (
            <InSight>
              <PaymentError
                error={retry.error}
                fallback={t('pmRetryFailed')}
                onPay={() => void payAgain(payment)}
              />
            </InSight>
          )}
          {mayRetry(payment) && !(retry.error instanceof AskFirstError) && (
            <Button label={t('pmRetry')} loading={retry.running} onPress={() => void payAgain(payment)} />
          )}
          {isPendingPayment(payment.status) && (
            <Button
              variant="secondary"
              icon="refresh-cw"
              label={t('pmRefresh')}
              loading={record.loading}
              onPress={() => void record.reload()}
            />
          )}
        </Facts>
      )}
    </DetailScreen>
  );
}

/**
 * Lays out the parts that depend only on the payment. The children, which are the error and the
 * buttons of the caller, go between the facts and the related policy, so that they stay near the
 * status they concern.
 */
function Facts({ payment, children }: { payment: PaymentRecord; children: ReactNode }) {
  const { t } = useTranslation();
  const { policy, insured } = useRelatedPolicy(payment);
  // Taken into a constant so that the check below still holds inside onPress: TypeScript keeps the
  // narrowing of a constant in a callback, but not that of a property.
  const { proposal_id } = payment;
  return (
    <>
      <PaymentBanner payment={payment} />
      <PaymentFacts payment={payment} insured={insured} />
      {children}
      {policy && <RelatedPolicy policy={policy} />}
      <NextSteps payment={payment} />
      {proposal_id && (
        <Button
          variant="tertiary"
          label={t('coOpenApplication')}
          onPress={() => router.push({ pathname: '/proposals/[id]', params: { id: proposal_id } })}
        />
      )}
    </>
  );
}

function RelatedPolicy({ policy }: { policy: PolicyRecord }) {
  const { t } = useTranslation();
  const { id, product_name, policy_number, carrier_name } = policy;
  // The title falls back from product name to policy number to a general word, and an empty string
  // falls through as well. Filtering the subtitle avoids a stray separator: carrier "A" with
  // number "12" gives "A · 12", and carrier "A" without a number gives "A".
  return (
    <HeadedSection title={t('pmRelatedPolicy')}>
      <RecordRow
        card
        icon={policy.risk_asset ? 'car-front' : productIcon(product_name)}
        tint="blue"
        title={product_name || policy_number || t('insurancePolicy')}
        subtitle={[carrier_name, unbroken(policy_number)].filter(Boolean).join(' · ')}
        to={{ pathname: '/policy/[id]', params: { id } }}
      />
    </HeadedSection>
  );
}

/** The receipt and the refund of a payment that has arrived; sharing and support for any. */
function NextSteps({ payment }: { payment: PaymentRecord }) {
  const { t, language } = useTranslation();
  const { xaf, dateTime } = useFormatters();
  const { id } = payment;
  const isPaid = statusCode(payment.status) === 'SUCCEEDED';
  // Shared by the banner, the download tile and the button. The download tile also leads to the
  // receipt screen, where the document itself is opened.
  const openReceipt = () => router.push({ pathname: '/payments/[id]/receipt', params: { id } });
  // Offered whatever the status, which is why the message names the status. The date is that of
  // the last update, or of creation when there was no update.
  const share = () =>
    shareText(
      t('pmShareMessage', {
        reference: paymentReference(payment),
        amount: xaf(num(payment.amount_minor)),
        date: dateTime(payment.updated_at ?? payment.created_at),
        status: paymentStatusInfo(payment.status, language).label,
      }),
    );

  // A refund needs two things: the payment has succeeded, and the action rule for this payment
  // permits it. The receipt links need only the first.
  return (
    <>
      {isPaid && (
        <Banner
          icon="receipt-text"
          title={t('pmReceiptTitle')}
          body={t('pmReceiptBody')}
          onPress={openReceipt}
        />
      )}
      <View style={styles.tiles}>
        {isPaid && <IconTile icon="download" label={t('pmDownloadReceipt')} onPress={openReceipt} />}
        <IconTile icon="share-2" label={t('pmShare')} onPress={() => void share()} />
        <IconTile icon="headset" label={t('contactSupport')} onPress={() => router.push('/support/new')} />
      </View>
      {isPaid && (
        <View style={styles.ways}>
          <Button variant="secondary" label={t('pmViewReceipt')} onPress={openReceipt} />
          {allowedAction(payment, 'refund', true) && (
            <Button
              variant="tertiary"
              label={t('pmRefund')}
              onPress={() => router.push({ pathname: '/payments/[id]/refund', params: { id } })}
            />
          )}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  ways: { gap: space.x2 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: space.x3 },
});
