import { InsuranceApi } from '@/core/api/insurance';
import { PaymentsApi } from '@/core/api/payments';
import type { PolicyRecord } from '@/core/api/policies';
import { WalletApi } from '@/core/api/wallet';
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { statusCode } from '@/core/domain/statuses';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { type Insured, insuredBy } from './insuredBy';

interface PaidFor {
  /** If it can be found: a fresh one may stand on the receipt only. */
  policy: PolicyRecord | null;
  /** Names product and insurer, also while there is no policy yet. */
  insured: Insured | null;
}

/** What a payment is for. */
export function useRelatedPolicy(payment: PaymentRecord): PaidFor {
  const { language } = useTranslation();
  const { id, policy_id, proposal_id } = payment;
  const isPaid = statusCode(payment.status) === 'SUCCEEDED';
  const { data } = useLoad(async () => {
    const receipt = policy_id || !isPaid ? null : await PaymentsApi.receipt(id).catch(() => null);
    const found = policy_id || receipt?.policy_id;
    const policy = found ? await WalletApi.policy(found).catch(() => null) : null;
    const proposal =
      policy || !proposal_id ? null : await InsuranceApi.proposal(proposal_id).catch(() => null);
    return { policy, proposal };
  }, [id, policy_id, proposal_id, isPaid]);
  const policy = data?.policy ?? null;
  return { policy, insured: policy ?? (data?.proposal ? insuredBy(data.proposal, language) : null) };
}
