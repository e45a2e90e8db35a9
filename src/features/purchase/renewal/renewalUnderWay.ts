import { InsuranceApi } from '@/core/api/insurance';
import { isNotFound } from '@/core/domain/errors';
import { statusCode } from '@/core/domain/statuses';
import { StartedPayments } from '@/core/startedPayments';
import { StartedRenewals } from '@/core/startedRenewals';

export interface RenewalUnderWay {
  readonly proposalId: string;
  /** Where the person can follow it. */
  readonly screen: '/payment' | '/confirmation';
}

/** The application whose money already renews the policy, or may be about to. Fails when that is unknown. */
export async function renewalUnderWay(policyId: string, besides?: string): Promise<RenewalUnderWay | null> {
  const others = (await StartedRenewals.of(policyId)).filter((id) => id !== besides);
  const found = await Promise.all(others.map(follow));
  return found.find((each) => each !== null) ?? null;
}

async function follow(proposalId: string): Promise<RenewalUnderWay | null> {
  const purchase = await InsuranceApi.purchaseStatus(proposalId).catch((error) => {
    // Nobody has tried to pay this one.
    if (isNotFound(error)) return null;
    throw error;
  });
  switch (statusCode(purchase?.status)) {
    case 'POLICY_ISSUED':
      await StartedRenewals.forget(proposalId);
      return null;
    case 'PAYMENT_PROCESSING':
      // A payment that this phone never heard of has prompted nobody.
      return (await StartedPayments.of(proposalId)) ? { proposalId, screen: '/payment' } : null;
    case 'ISSUANCE_PENDING':
      return { proposalId, screen: '/confirmation' };
    case 'PAYMENT_OK_ISSUANCE_FAILED':
      return (await isRefunded(purchase?.payment?.id)) ? null : { proposalId, screen: '/confirmation' };
    default:
      return null;
  }
}

async function isRefunded(paymentId: string | null | undefined): Promise<boolean> {
  if (!paymentId) return false;
  const { status } = await InsuranceApi.payment(paymentId);
  return statusCode(status).startsWith('REFUND');
}
