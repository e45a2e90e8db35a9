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
  /** Names product and insurer as they were paid, also while there is no policy yet. */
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
    const [policy, proposal] = await Promise.all([
      found ? WalletApi.policy(found).catch(() => null) : null,
      proposal_id ? InsuranceApi.proposal(proposal_id).catch(() => null) : null,
    ]);
    return { policy, proposal };
  }, [id, policy_id, proposal_id, isPaid]);
  const policy = data?.policy ?? null;
  return { policy, insured: data?.proposal ? insuredBy(data.proposal, language, policy) : policy };
}
