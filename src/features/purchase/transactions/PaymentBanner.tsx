/*
 * Tells in one banner how a payment stands, choosing icon, tint and text by its status. Success is
 * asked first, then pending, and what is left gets the wallet banner with a body picked by bodyOf.
 * The tint table is shared with the payment cards.
 */
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { isFailedPayment, isPendingPayment, paymentStatusInfo, statusCode } from '@/core/domain/statuses';
import type { BrandTint, StatusTone } from '@/core/domain/tones';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { allowedAction } from '@/runtime/capabilityRules';
import { Banner } from '@/ui/brand/Banner';

/** The tint of what stands beside a status. */
export const TONE_TINTS: Readonly<Record<StatusTone, BrandTint>> = {
  success: 'green',
  warning: 'gold',
  danger: 'red',
  info: 'blue',
  neutral: 'blue',
};

/**
 * FAILED is merely the default here; the actions listed on the payment itself can decide
 * otherwise.
 */
export const mayRetry = (payment: PaymentRecord) =>
  allowedAction(payment, 'retry', statusCode(payment.status) === 'FAILED');

/**
 * Retrying goes first, so a failed payment that can't be retried gets the ended text, and only if
 * it belongs to a proposal.
 */
function bodyOf(payment: PaymentRecord): CopyKey {
  if (mayRetry(payment)) return 'pmFailedBody';
  return isFailedPayment(payment.status) && payment.proposal_id ? 'pmEndedBody' : 'pmStatus';
}

/** Says at the top of a payment what became of it. */
export function PaymentBanner({ payment }: { payment: PaymentRecord }) {
  const { t, language } = useTranslation();
  const { label, tone } = paymentStatusInfo(payment.status, language);
  const tint = TONE_TINTS[tone];
  if (statusCode(payment.status) === 'SUCCEEDED') {
    return <Banner icon="circle-check" tint="green" title={t('pmSuccessTitle')} body={t('pmSuccessBody')} />;
  }
  if (isPendingPayment(payment.status)) {
    return <Banner icon="refresh-cw" tint={tint} title={label} body={t('pmPendingBody')} />;
  }
  return <Banner icon="wallet" tint={tint} title={label} body={t(bodyOf(payment))} />;
}
