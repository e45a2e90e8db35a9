import { PaymentsApi } from '@/core/api/payments';
import type { PolicyRecord } from '@/core/api/policies';
import { WalletApi } from '@/core/api/wallet';
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { statusCode } from '@/core/domain/statuses';
import { useLoad } from '@/ui/data/useLoad';

const isSucceeded = ({ status }: PaymentRecord) => statusCode(status) === 'SUCCEEDED';

/** The policy that a payment was for, if it can be found: a fresh one may stand on the receipt only. */
export function useRelatedPolicy(payment: PaymentRecord): PolicyRecord | null {
  const { id, policy_id, status } = payment;
  const { data } = useLoad(async () => {
    const receipt =
      policy_id || !isSucceeded(payment) ? null : await PaymentsApi.receipt(id).catch(() => null);
    const found = policy_id || receipt?.policy_id;
    return found ? WalletApi.policy(found).catch(() => null) : null;
  }, [id, policy_id, status]);
  return data ?? null;
}
