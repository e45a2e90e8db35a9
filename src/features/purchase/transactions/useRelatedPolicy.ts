import { PaymentsApi } from '@/core/api/payments';
import type { PolicyRecord } from '@/core/api/policies';
import { WalletApi } from '@/core/api/wallet';
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { statusCode } from '@/core/domain/statuses';
import { useLoad } from '@/ui/data/useLoad';

/** The policy that a payment was for, if it can be found: a fresh one may stand on the receipt only. */
export function useRelatedPolicy(payment: PaymentRecord): PolicyRecord | null {
  const { id, policy_id } = payment;
  const isPaid = statusCode(payment.status) === 'SUCCEEDED';
  const { data } = useLoad(async () => {
    const receipt = policy_id || !isPaid ? null : await PaymentsApi.receipt(id).catch(() => null);
    const found = policy_id || receipt?.policy_id;
    return found ? WalletApi.policy(found).catch(() => null) : null;
  }, [id, policy_id, isPaid]);
  return data ?? null;
}
