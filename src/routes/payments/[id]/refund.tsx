/*
 * Takes a request to refund one payment in full, then confirms it on the same route. The form
 * stays until the request is answered; the record that comes back is held by the route component
 * and switches it to the confirmation. The amount is taken from the loaded payment and not typed
 * in, so the form cannot be sent before that load has given an amount above zero.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { PaymentsApi, type RefundRecord } from '@/core/api/payments';
import { num } from '@/core/domain/num';
import { REFUND_REASONS } from '@/core/domain/receipts';
import { requestRefund } from '@/features/purchase/transactions/requestRefund';
import { FormScreen } from '@/forms/FormScreen';
import { SelectField } from '@/forms/fields/SelectField';
import { useFields } from '@/forms/useFields';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '@/ui/brand/BrandHeader';
import { ErrorCard } from '@/ui/data/ErrorCard';
import { useFormatters } from '@/ui/data/useFormatters';
import { useLoad } from '@/ui/data/useLoad';
import { goBack } from '@/ui/goBack';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { InfoRow } from '@/ui/kit/InfoRow';
import { Screen } from '@/ui/kit/Screen';
import { StatusChip } from '@/ui/kit/StatusChip';
import { TextField } from '@/ui/kit/TextField';
import { Text } from '@/ui/Text';

/**
 * Counted in characters of the trimmed text, not in words: "Too late" has 8 and is not enough,
 * "Paid twice" has 10 and is.
 */
const MIN_WORDS = 10;

export default function Refund() {
  const { id } = useLocalSearchParams<{ id: string }>();
  // Null means that nothing has been received yet. The record lives only in this state, so opening
  // the route anew starts with the form again.
  const [request, setRequest] = useState<RefundRecord | null>(null);
  return request ? (
    <Received request={request} paymentId={id} />
  ) : (
    <RefundForm paymentId={id} onReceived={setRequest} />
  );
}

interface FormProps {
  paymentId: string;
  /**
   * Called with the answer of the server, after which the form is unmounted.
   */
  onReceived: (request: RefundRecord) => void;
}

function RefundForm({ paymentId, onReceived }: FormProps) {
  const { t } = useTranslation();
  const { xaf } = useFormatters();
  const payment = useLoad(() => PaymentsApi.show(paymentId), [paymentId]);
  const form = useFields({ reasonCode: '', reason: '' });
  const { reasonCode, reason } = form.values;
  // An amount that is not loaded or not readable becomes 0, which keeps the submit button disabled
  // below.
  const amountMinor = num(payment.data?.amount_minor) ?? 0;

  // If the request throws, onReceived is not reached, so the form stays with what was typed.
  // Sending needs a chosen reason, enough text and an amount: a reason code, "Paid twice" and 5000
  // pass, while the same with amount 0 does not. The error card appears only while no payment is
  // there, and its retry is then the way to get the amount.
  return (
    <FormScreen
      title={t('rfTitle')}
      subtitle={t('rfSubtitle')}
      form={form}
      onSubmit={async (values) => onReceived(await requestRefund(paymentId, { ...values, amountMinor }))}
      action={{ stepUpReturn: 'PAYMENT_REFUND_REQUEST' }}
      submitLabel={t('rfSubmit')}
      disabled={!(reasonCode && reason.trim().length >= MIN_WORDS && amountMinor > 0)}
    >
      {payment.data && <InfoRow strong label={t('rfFullAmount')} value={xaf(amountMinor)} />}
      {!payment.data && Boolean(payment.error) && (
        <ErrorCard error={payment.error} fallback={t('rfPaymentFailed')} onRetry={payment.reload} />
      )}
      <SelectField
        label={t('rfReason')}
        value={reasonCode}
        options={REFUND_REASONS.map(({ code }) => ({ value: code, label: t(`refundReason_${code}`) }))}
        onChange={(code) => form.set('reasonCode', code)}
      />
      <TextField multiline label={t('rfTellMore')} hint={t('rfMin10')} {...form.field('reason')} />
    </FormScreen>
  );
}

function Received({ request, paymentId }: { request: RefundRecord; paymentId: string }) {
  const { t, td } = useTranslation();
  const { xaf } = useFormatters();
  // Read from the answer and not from the form. A missing amount and a 0 both leave out the row.
  const amount = num(request.amount_minor);
  // The way back names the payment's own page, so the confirmation has somewhere to lead.
  return (
    <Screen>
      <BrandHeader title={t('rfTitle')} subtitle={t('rfSubtitle')} />
      <Card feature>
        {request.status && (
          <StatusChip label={td(`refundStatus_${request.status}`, request.status)} tone="info" />
        )}
        <Text type="cardTitle" role="heading" aria-level={2}>
          {t('rfReceived')}
        </Text>
        {Boolean(amount) && <InfoRow label={t('rfAmount')} value={xaf(amount)} />}
        <Text>{t('rfReviewNote')}</Text>
        <Button
          variant="secondary"
          label={t('rfBack')}
          onPress={() => goBack({ pathname: '/payments/[id]', params: { id: paymentId } })}
        />
      </Card>
    </Screen>
  );
}
