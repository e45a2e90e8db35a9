import { AgentApi, type WithdrawalRecord } from '@/core/api/agent';
import { isRefused, wasReceived } from '@/core/api/calls';
import { ApiError, AppError } from '@/core/apiError';
import { orClosed } from '@/core/domain/errors';
import { inTurn } from '@/core/inTurn';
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

/** The form on which an order is pressed. */
export interface WithdrawalDesk {
  /** The keys that were sent from here: a second press is the same order, and asks nothing. */
  readonly sentHere: Set<string>;
  readonly mayGoOn: (earlier: EarlierWithdrawal) => Promise<boolean>;
}

// Whoever leaves a slow form and orders on another must be asked about what the first one is about to send.
const oneByOne = inTurn();

type History = () => Promise<readonly WithdrawalRecord[]>;

async function maySend(
  order: WithdrawalOrder,
  open: readonly SentWithdrawal[],
  history: History,
  { sentHere, mayGoOn }: WithdrawalDesk,
): Promise<boolean> {
  const isSame = (sent: SentWithdrawal) => termsOf(sent.order) === termsOf(order);
  // Whoever meets a bad network also tries another wallet.
  const earlier = open.filter(
    (sent) =>
      sent.order.amount_minor === order.amount_minor &&
      (isSame(sent) ? sent.isUnlisted || !sentHere.has(sent.key) : !sent.isPassedOver),
  );
  const listed = earlier.length > 0 ? await history() : [];
  for (const sent of earlier) {
    const withdrawal = listed.find((each) => isOutcomeOf(sent, each));
    const isKnown = Boolean(withdrawal || sent.isUnlisted);
    const isRepeat = !isKnown && isSame(sent);
    if (!(await mayGoOn({ sent, withdrawal, isRepeat }))) {
      // She has read of it now: her next press may mean another, also on the form that sent it.
      if (isKnown) sentHere.delete(sent.key);
      return false;
    }
    // She has read what became of it, or that nobody knows.
    if (isKnown) await WithdrawalKeys.forget(sent.key).catch(() => {});
    else if (!isRepeat) await WithdrawalKeys.note(sent.key, { isPassedOver: true }).catch(() => {});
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
  const history = () => AgentApi.withdrawals(tenant).catch(orClosed);
  // Without a code nothing leaves the phone: then there is no order to remember.
  if (!(await StepUpVault.valid(WITHDRAWAL_PURPOSE))) throw new ApiError(401, 'STEP_UP_REQUIRED', '');
  const sent = await oneByOne(async () => {
    const open = await WithdrawalKeys.open(own);
    return (await maySend(order, open, history, desk)) ? WithdrawalKeys.forOrder(own, order, history) : null;
  });
  if (!sent) return null;

  const orderKey = sent.key;
  desk.sentHere.add(orderKey);
  try {
    const withdrawal = await AgentApi.requestWithdrawal(sent.order, orderKey, tenant);
    if (!withdrawal?.id) throw new AppError('REQUEST_FAILED');
    return { withdrawal: { ...sent.order, ...withdrawal }, orderKey };
  } catch (error) {
    if (isRefused(error)) await WithdrawalKeys.forget(orderKey).catch(() => {});
    if (!wasReceived(error)) throw error;
    const withdrawal = (await history()).find((each) => isOutcomeOf(sent, each));
    if (withdrawal) return { withdrawal, orderKey };
    await WithdrawalKeys.note(orderKey, { isUnlisted: true }).catch(() => {});
    throw error;
  }
}
