import { AgentApi } from '@/core/api/agent';
import { ApiError } from '@/core/apiError';
import { WithdrawalKeys, type WithdrawalOrder } from '@/core/withdrawalKeys';

/** Not looked at: no connection, a time-out, a broken server, or a code or a pause wanted first. */
const LEAVES_OPEN = [0, 401, 408, 428, 429];

const isClear = (error: unknown) =>
  error instanceof ApiError && error.status < 500 && !LEAVES_OPEN.includes(error.status);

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
