import { AgentApi, type WithdrawalRecord } from '@/core/api/agent';
import { isRefused, wasReceived } from '@/core/api/calls';
import { ApiError, AppError } from '@/core/apiError';
import {
  earner,
  isOutcomeOf,
  type SentWithdrawal,
  termsOf,
  WithdrawalKeys,
  type WithdrawalOrder,
} from '@/core/purchase/withdrawalKeys';
import { StepUpVault, TokenVault } from '@/core/vault';

export const WITHDRAWAL_PURPOSE = 'COMMISSION_WITHDRAWAL';

const DAY_MS = 86_400_000;

export interface AcceptedWithdrawal {
  readonly withdrawal: WithdrawalRecord;
  /** To be forgotten when the agent reads that the order was accepted, and not before: she may have left. */
  readonly orderKey: string;
}

/** An order of the same amount, of which the agent does not know yet what became. */
export interface EarlierWithdrawal {
  readonly sent: SentWithdrawal;
  /** How it stands in the history, if it does. */
  readonly withdrawal?: WithdrawalRecord;
  /** To go on is to send that one once more, and not to order another. */
  readonly isRepeat: boolean;
}

/** Where an order is pressed: what was settled there about an earlier one, a second press does not ask again. */
export interface WithdrawalDesk {
  readonly settled: Set<string>;
  readonly mayGoOn: (earlier: EarlierWithdrawal) => Promise<boolean>;
}

const settling = ({ key }: SentWithdrawal, order: WithdrawalOrder) => `${key} ${termsOf(order)}`;

/** Whoever meets a bad network also tries another wallet. After a day nothing is on its way any more. */
function isAnother({ order, at }: SentWithdrawal, next: WithdrawalOrder): boolean {
  if (order.amount_minor !== next.amount_minor) return false;
  return termsOf(order) === termsOf(next) || Math.abs(Date.now() - Date.parse(at ?? '')) < DAY_MS;
}

type History = () => Promise<readonly WithdrawalRecord[]>;

async function maySend(
  order: WithdrawalOrder,
  open: readonly SentWithdrawal[],
  history: History,
  { settled, mayGoOn }: WithdrawalDesk,
): Promise<boolean> {
  const earlier = open.filter(
    (sent) => isAnother(sent, order) && (sent.isUnlisted || !settled.has(settling(sent, order))),
  );
  const listed = earlier.length > 0 ? await history() : [];
  for (const sent of earlier) {
    const withdrawal = listed.find((each) => isOutcomeOf(sent, each));
    const isKnown = Boolean(withdrawal || sent.isUnlisted);
    const isRepeat = !isKnown && termsOf(sent.order) === termsOf(order);
    if (!(await mayGoOn({ sent, withdrawal, isRepeat }))) return false;
    settled.add(settling(sent, order));
    // She has read what became of it.
    if (isKnown) await WithdrawalKeys.forget(sent.key).catch(() => {});
  }
  return true;
}

/**
 * However often it is sent, an order is paid out once until the agent knows what became of it. Null when she would
 * rather not order the same amount again.
 */
export async function requestWithdrawal(
  order: WithdrawalOrder,
  desk: WithdrawalDesk,
): Promise<AcceptedWithdrawal | null> {
  // She may change to another employer before it is sent.
  const own = earner();
  const { tenant } = await TokenVault.origin();
  const history = () => AgentApi.withdrawals(tenant);
  // Without a code nothing leaves the phone: then there is no order to remember.
  if (!(await StepUpVault.valid(WITHDRAWAL_PURPOSE))) throw new ApiError(401, 'STEP_UP_REQUIRED', '');
  if (!(await maySend(order, await WithdrawalKeys.open(own), history, desk))) return null;

  const sent = await WithdrawalKeys.forOrder(own, order, history);
  const orderKey = sent.key;
  desk.settled.add(settling(sent, order));
  try {
    const withdrawal = await AgentApi.requestWithdrawal(sent.order, orderKey, tenant);
    if (!withdrawal) throw new AppError('REQUEST_FAILED');
    return { withdrawal, orderKey };
  } catch (error) {
    if (isRefused(error)) await WithdrawalKeys.forget(orderKey).catch(() => {});
    if (!wasReceived(error)) throw error;
    const withdrawal = (await history()).find((each) => isOutcomeOf(sent, each));
    if (withdrawal) return { withdrawal, orderKey };
    await WithdrawalKeys.noteUnlisted(orderKey).catch(() => {});
    throw error;
  }
}
