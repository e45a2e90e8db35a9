import { noteChange } from '@/core/changes';
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { statusCode } from '@/core/domain/statuses';
import { hasMoney, issuanceOf, type Money } from '@/core/purchase/moneyOf';

export interface PurchaseUnderWay {
  readonly proposalId: string;
  /** Where the person can follow it. */
  readonly screen: '/payment' | '/confirmation';
  /** While the money is still to come. CREATED: the operator may not have been told of it yet. */
  readonly paymentStatus?: string;
  readonly isIssued?: boolean;
}

/** Where the person can follow the money of an application. Null when nobody pays it, or when it has gone back. */
export function underWay(proposalId: string, money: Money): PurchaseUnderWay | null {
  const { stage, payment, purchase } = money;
  if (stage === 'paying')
    return { proposalId, screen: '/payment', paymentStatus: statusCode(payment?.status) };
  const isIssued = statusCode(purchase?.status) === 'POLICY_ISSUED';
  return hasMoney(money) ? { proposalId, screen: '/confirmation', isIssued } : null;
}

/**
 * How far an application is between the payment and the policy. Null when nobody pays it, or when its policy is
 * there. Fails when that is unknown.
 */
export async function purchaseUnderWay(
  proposalId: string,
  /** Whoever has read the account's payments just now need not ask for them again. */
  account?: readonly PaymentRecord[],
): Promise<PurchaseUnderWay | null> {
  const found = underWay(proposalId, await issuanceOf(proposalId, account && Promise.resolve(account)));
  if (!found || found.isIssued) return null;
  // Its policy can come at any time, without the person's doing.
  noteChange('policies');
  return found;
}
