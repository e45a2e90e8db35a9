import { InsuranceApi } from '@/core/api/insurance';
import { isNotFound } from '@/core/domain/errors';
import { statusCode } from '@/core/domain/statuses';
import { StartedPayments } from '@/core/startedPayments';
import { StartedRenewals } from '@/core/startedRenewals';
import { statusOfPayment } from '@/features/purchase/payment/statusOfPayment';

export interface RenewalUnderWay {
  readonly proposalId: string;
  /** Where the person can follow it. */
  readonly screen: '/payment' | '/confirmation';
  /** The operator may not have been told of the payment yet. */
  readonly isUnsent?: boolean;
}

/** The application whose money already renews the policy, or may be about to. Fails when that is unknown. */
export async function renewalUnderWay(policyId: string, besides?: string): Promise<RenewalUnderWay | null> {
  const others = (await StartedRenewals.of(policyId)).filter((id) => id !== besides);
  const found = await Promise.all(others.map(follow));
  return found.find((each) => each !== null) ?? null;
}

async function follow(proposalId: string): Promise<RenewalUnderWay | null> {
  const purchase = await InsuranceApi.purchaseStatus(proposalId).catch((error) => {
    // Nobody has tried to pay this application.
    if (isNotFound(error)) return null;
    throw error;
  });
  switch (statusCode(purchase?.status)) {
    case 'POLICY_ISSUED':
      await StartedRenewals.forget(proposalId);
      return null;
    case 'PAYMENT_PROCESSING': {
      const isUnsent = (await statusOfPayment(purchase)) === 'CREATED';
      // A payment whose creation this phone never heard of will prompt nobody.
      if (isUnsent && !(await StartedPayments.of(proposalId))) return null;
      return { proposalId, screen: '/payment', isUnsent };
    }
    case 'ISSUANCE_PENDING':
      return { proposalId, screen: '/confirmation' };
    case 'PAYMENT_OK_ISSUANCE_FAILED': {
      const isRefunded = (await statusOfPayment(purchase)).startsWith('REFUND');
      return isRefunded ? null : { proposalId, screen: '/confirmation' };
    }
    default:
      return null;
  }
}
