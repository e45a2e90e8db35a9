import { InsuranceApi } from '@/core/api/insurance';
import { noteChange } from '@/core/changes';
import { orNone } from '@/core/domain/errors';
import { isRefund, statusCode } from '@/core/domain/statuses';
import { StartedPayments } from '@/core/purchase/startedPayments';
import { statusOfPayment } from './statusOfPayment';

export interface PurchaseUnderWay {
  readonly proposalId: string;
  /** Where the person can follow it. */
  readonly screen: '/payment' | '/confirmation';
  /** While the money is still to come. CREATED: the operator may not have been told of it yet. */
  readonly paymentStatus?: string;
  readonly isIssued?: boolean;
}

/**
 * How far an application is between the payment and the policy. Null when nobody pays it, or when its policy is
 * there. Fails when that is unknown.
 */
export async function purchaseUnderWay(proposalId: string): Promise<PurchaseUnderWay | null> {
  const found = await followMoney(proposalId);
  if (!found || found.isIssued) return null;
  // Its policy can come at any time, without the person's doing.
  noteChange('policies');
  return found;
}

/** Where the money of an application is, also when its policy is there. Null when there is none, or no longer. */
export async function followMoney(proposalId: string): Promise<PurchaseUnderWay | null> {
  // There is none before somebody has tried to pay.
  const purchase = await InsuranceApi.purchaseStatus(proposalId).catch(orNone);
  const status = statusCode(purchase?.status);
  switch (status) {
    case 'PAYMENT_PROCESSING': {
      // One that the account does not show counts as only created, too.
      const paymentStatus = (await statusOfPayment(proposalId, purchase)) || 'CREATED';
      // It prompts nobody unless this phone has started it.
      if (paymentStatus === 'CREATED' && !(await StartedPayments.of(proposalId))) return null;
      return { proposalId, screen: '/payment', paymentStatus };
    }
    case 'ISSUANCE_PENDING':
      return { proposalId, screen: '/confirmation' };
    case 'POLICY_ISSUED':
    case 'PAYMENT_OK_ISSUANCE_FAILED': {
      const isRefunded = isRefund(await statusOfPayment(proposalId, purchase));
      return isRefunded
        ? null
        : { proposalId, screen: '/confirmation', isIssued: status === 'POLICY_ISSUED' };
    }
    default:
      return null;
  }
}
