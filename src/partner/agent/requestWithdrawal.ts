import { AgentApi } from '@/core/api/agent';
import { isTurnedAway, isUnclear } from '@/core/api/calls';
import { ApiError } from '@/core/apiError';
import { WithdrawalKeys, type WithdrawalOrder } from '@/core/withdrawalKeys';

const isClear = (error: unknown) => error instanceof ApiError && !isUnclear(error) && !isTurnedAway(error);

/** However often it is sent, an order is paid out once until the server has clearly answered it. */
export async function requestWithdrawal(order: WithdrawalOrder) {
  const key = await WithdrawalKeys.forOrder(order);
  try {
    const withdrawal = await AgentApi.requestWithdrawal(order, key);
    await WithdrawalKeys.forget(order);
    return withdrawal;
  } catch (error) {
    if (isClear(error)) await WithdrawalKeys.forget(order);
    throw error;
  }
}
