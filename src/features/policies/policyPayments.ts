import { PaymentsApi } from '@/core/api/payments';
import type { PolicyRecord } from '@/core/api/policies';
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { isRefund, paymentStatusInfo, type StatusInfo } from '@/core/domain/statuses';
import { paymentOfEachPurchase } from '@/features/purchase/transactions/paymentOfEachPurchase';
import type { Translator } from '@/i18n/useTranslation';

const ENOUGH_PAGES = 3;
const MOST_PAGES = 20;

/**
 * A payment made before the policy existed knows only its application. Whoever has paid much since has it far down:
 * until one is found, the list is read on.
 */
export async function loadPolicyPayments({
  id,
  proposal_id,
}: Pick<PolicyRecord, 'id' | 'proposal_id'>): Promise<PaymentRecord[]> {
  const own: PaymentRecord[] = [];
  for (let page = 1; page <= (own.length > 0 ? ENOUGH_PAGES : MOST_PAGES); page += 1) {
    const { items, info } = await PaymentsApi.list(page);
    const isOwn = (payment: PaymentRecord) =>
      payment.policy_id === id || (proposal_id && payment.proposal_id === proposal_id);
    own.push(...items.filter(isOwn));
    if (!info.hasMore) break;
  }
  return own;
}

const madeAt = ({ created_at }: PaymentRecord) => Date.parse(created_at ?? '') || 0;

/** Whether the policy is paid, judged by its latest purchase; no list means that it is still loading. */
export function paymentSummary(
  payments: readonly PaymentRecord[] | undefined,
  { t, language }: Pick<Translator, 't' | 'language'>,
): StatusInfo {
  const [first, ...others] = paymentOfEachPurchase(payments ?? []);
  if (!first) return { label: t(payments ? 'pdPaymentNone' : 'paymentsLoading'), tone: 'neutral' };

  const latest = others.reduce((held, each) => (madeAt(each) > madeAt(held) ? each : held), first);
  const status = paymentStatusInfo(latest.status, language);
  if (status.tone === 'success') return { label: t('pdPaidUpToDate'), tone: 'success' };
  // Who has had their money back has nothing to pay.
  const isReturned = isRefund(latest.status);
  return status.tone === 'danger' || isReturned ? status : { label: t('pdPaymentPending'), tone: 'warning' };
}
