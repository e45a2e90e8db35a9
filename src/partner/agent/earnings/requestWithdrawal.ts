import { AgentApi, type WithdrawalRecord } from '@/core/api/agent';
import { isRefused } from '@/core/api/calls';
import { AppError } from '@/core/apiError';
import { WithdrawalKeys, type WithdrawalOrder } from '@/core/withdrawalKeys';

/** However often it is sent, an order is paid out once until the server has clearly answered it. */
export async function requestWithdrawal(order: WithdrawalOrder): Promise<WithdrawalRecord> {
  const sent = await WithdrawalKeys.forOrder(order);
  try {
    const withdrawal = await AgentApi.requestWithdrawal(sent.order, sent.key);
    if (!withdrawal) throw new AppError('REQUEST_FAILED');
    await WithdrawalKeys.forget(order);
    return withdrawal;
  } catch (error) {
    if (isRefused(error)) await WithdrawalKeys.forget(order);
    throw error;
  }
}
