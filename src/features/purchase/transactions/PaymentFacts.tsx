/*
 * Lists the facts of one payment in a card, from its transaction number down to its status. Rows
 * that hang on optional data, such as insurer, customer, fee or confirmation, appear only if that
 * data is there; amount, method and status are shown regardless. The status is read several times:
 * for the amount's label, for the time of confirmation and for the chip at the end.
 */
import { num } from '@/core/domain/num';
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { networkName } from '@/core/domain/receipts';
import { isFailedPayment, isPendingPayment, paymentStatusInfo, statusCode } from '@/core/domain/statuses';
import { useSession } from '@/core/session';
import { useTranslation } from '@/i18n/useTranslation';
import { DetailRow } from '@/ui/brand/DetailRow';
import { useFormatters } from '@/ui/data/useFormatters';
import { Card } from '@/ui/kit/Card';
import { InsurerName } from './InsurerName';
import type { Insured } from './insuredBy';
import { TransactionNumber } from './TransactionNumber';

interface Props {
  payment: PaymentRecord;
  /**
   * Null where it isn't known what was paid for; the rows for insurer, product and policy number
   * are then left out.
   */
  insured: Insured | null;
}

/**
 * The provider's reference is preferred, then the payment's own id. With neither it is an empty
 * string, which TransactionNumber shows as a dash and does not copy.
 */
export const paymentReference = ({ provider_reference, id }: PaymentRecord) => provider_reference || id || '';

/** Everything that is known about a payment. */
export function PaymentFacts({ payment, insured }: Props) {
  const { t, language } = useTranslation();
  const { xaf, dateTime } = useFormatters();
  // Undefined until the session has loaded its user, and the customer row waits for it.
  const customer = useSession((state) => state.bootstrap?.user?.full_name);
  // Null and 0 differ here: an unknown fee hides the row, while a fee of 0 shows it with a chip
  // saying there is none.
  const fee = num(payment.fee_minor);
  // Keeps the card from calling an amount paid while the payment is pending or has failed; any
  // other status gets the paid label.
  const isUnpaid = isPendingPayment(payment.status) || isFailedPayment(payment.status);
  // The last update counts as the confirmation only while the status is SUCCEEDED, because under
  // another status that time belongs to some other change. Otherwise this is false or empty and
  // its row disappears.
  const confirmedAt = statusCode(payment.status) === 'SUCCEEDED' && payment.updated_at;

  return (
    <Card>
      <TransactionNumber reference={paymentReference(payment)} />
      {insured && (
        <DetailRow
          compact
          icon="building-2"
          tint="blue"
          label={t('pmProvider')}
          valueNode={<InsurerName insured={insured} />}
        />
      )}
      {insured?.product_name && (
        <DetailRow
          compact
          icon="shield-check"
          tint="blue"
          label={t('pmProduct')}
          value={insured.product_name}
        />
      )}
      {insured?.policy_number && (
        <DetailRow
          compact
          icon="file-text"
          tint="blue"
          label={t('pdPolicyNumber')}
          value={insured.policy_number}
        />
      )}
      {customer && <DetailRow compact icon="user" tint="blue" label={t('pmCustomer')} value={customer} />}
      {payment.created_at && (
        <DetailRow
          compact
          icon="calendar-days"
          tint="blue"
          label={t('pmDateTime')}
          value={dateTime(payment.created_at)}
        />
      )}
      <DetailRow
        compact
        strong
        icon="banknote"
        tint="green"
        label={t(isUnpaid ? 'rfAmount' : 'pmAmountPaid')}
        value={xaf(num(payment.amount_minor))}
      />
      {fee !== null && (
        <DetailRow
          compact
          icon="receipt-text"
          tint="neutral"
          label={t('pmFee')}
          value={xaf(fee)}
          chip={fee === 0 ? { label: t('pmNoFee'), tone: 'success' } : undefined}
        />
      )}
      <DetailRow
        compact
        icon="smartphone"
        tint="gold"
        label={t('pmMethod')}
        value={[networkName(payment.provider), payment.payer_phone_e164].filter(Boolean).join(' · ')}
      />
      {confirmedAt && (
        <DetailRow
          compact
          icon="circle-check"
          tint="green"
          label={t('pmConfirmed')}
          value={dateTime(confirmedAt)}
        />
      )}
      <DetailRow
        compact
        icon="info"
        tint="blue"
        label={t('pmStatus')}
        chip={paymentStatusInfo(payment.status, language)}
      />
    </Card>
  );
}
