import { AgentApi, type WithdrawalRecord } from '@/core/api/agent';
import { isRefused } from '@/core/api/calls';
import { AppError } from '@/core/apiError';
import { WithdrawalKeys, type WithdrawalOrder } from '@/core/purchase/withdrawalKeys';
import { TokenVault } from '@/core/vault';

export interface AcceptedWithdrawal {
  readonly withdrawal: WithdrawalRecord;
  /** To be forgotten when the agent reads that the order was accepted, and not before: she may have left. */
  readonly orderKey: string;
}

/** However often it is sent, an order is paid out once until the agent knows what became of it. */
export async function requestWithdrawal(order: WithdrawalOrder): Promise<AcceptedWithdrawal> {
  // She may have changed to another employer before it is sent.
  const [{ tenant }, sent] = await Promise.all([
    TokenVault.origin(),
    WithdrawalKeys.forOrder(order, AgentApi.withdrawals),
  ]);
  try {
    const withdrawal = await AgentApi.requestWithdrawal(sent.order, sent.key, tenant);
    if (!withdrawal) throw new AppError('REQUEST_FAILED');
    return { withdrawal, orderKey: sent.key };
  } catch (error) {
    if (isRefused(error)) await WithdrawalKeys.forget(sent.key).catch(() => {});
    throw error;
  }
}
