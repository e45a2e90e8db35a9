/*
 * Lets a partner take out commission through a withdrawal that moves on with the clock. `withdraw`
 * checks the amount against what is still free, adds the record to the box's list and schedules
 * the first move. The task then advances the status one step at a time, scheduling itself again,
 * until `settle` ends it as paid or failed. `seedWithdrawals` takes the same path at past moments,
 * so seeded records go through the same steps as new ones.
 */
import { catchUp, task } from '../agenda';
import { type Box, boxAt, slice } from '../box';
import { byId, Refusal } from '../http';
import type { Text } from '../text';
import { availableTo, payOut } from './commissions';
import { numbered } from './numbered';

const STEP_MS = 10_000;
const DAY_MS = 86_400_000;

export interface Withdrawal {
  readonly id: string;
  readonly partner_id: string;
  status: 'REQUESTED' | 'UNDER_REVIEW' | 'PROCESSING' | 'PAID' | 'FAILED';
  readonly amount_minor: number;
  readonly provider: 'mtn_momo' | 'orange_money';
  readonly destination_phone: string;
  readonly requested_at: string;
  reviewed_at: string | null;
  processing_at: string | null;
  paid_at: string | null;
  failed_at: string | null;
  failure_reason: Text | null;
  readonly payout_number: string;
  transaction_reference: string | null;
  readonly estimated_settlement_at: string;
}

const withdrawals = slice<Withdrawal[]>('withdrawals', () => []);

/**
 * Newest first. `filter` makes a new array, so the sort leaves the stored list in the order in
 * which it was filled.
 */
export const withdrawalsOf = (box: Box, partnerId: string): Withdrawal[] =>
  withdrawals(box)
    .filter(({ partner_id }) => partner_id === partnerId)
    .sort((a, b) => b.requested_at.localeCompare(a.requested_at));

/**
 * A failed withdrawal frees its amount again; a paid one is handed to `payOut` instead of being
 * held back here.
 */
const isUnderWay = ({ status }: Withdrawal) => status !== 'PAID' && status !== 'FAILED';

type Order = Pick<Withdrawal, 'partner_id' | 'amount_minor' | 'provider' | 'destination_phone'>;

/** What is available and not yet promised to a withdrawal. */
export function withdrawable(box: Box, partnerId: string): number {
  const promised = withdrawalsOf(box, partnerId)
    .filter(isUnderWay)
    .reduce((sum, { amount_minor }) => sum + amount_minor, 0);
  // With 300_000 available and 200_000 promised, 100_000 is left; promises beyond the available
  // sum give 0, not a negative balance.
  return Math.max(0, availableTo(box, partnerId) - promised);
}

export function withdraw(box: Box, order: Order): Withdrawal {
  if (order.amount_minor > withdrawable(box, order.partner_id)) {
    throw new Refusal(422, 'INSUFFICIENT_BALANCE', {
      en: 'This is more than the commission that you can withdraw now.',
      fr: 'Ce montant dépasse les commissions que vous pouvez retirer.',
    });
  }
  const withdrawal: Withdrawal = {
    ...order,
    id: box.id('withdrawal'),
    status: 'REQUESTED',
    requested_at: box.time(),
    reviewed_at: null,
    processing_at: null,
    paid_at: null,
    failed_at: null,
    failure_reason: null,
    payout_number: numbered(box, 'RET', withdrawals(box)),
    transaction_reference: null,
    estimated_settlement_at: box.time(3 * STEP_MS),
  };
  withdrawals(box).push(withdrawal);
  // The moves come 10, 20 and 30 seconds after the request: UNDER_REVIEW, PROCESSING, then the
  // end. That is why the estimate above counts three steps; a further status would have to change
  // both.
  moveLater(box, STEP_MS, withdrawal.id);
  return withdrawal;
}

const moveLater = task('withdrawal.move', (box, id) => {
  const withdrawal = byId(withdrawals(box), id, 'Withdrawal');
  if (withdrawal.status === 'REQUESTED') {
    withdrawal.status = 'UNDER_REVIEW';
    withdrawal.reviewed_at = box.time();
  } else if (withdrawal.status === 'UNDER_REVIEW') {
    withdrawal.status = 'PROCESSING';
    withdrawal.processing_at = box.time();
  } else return settle(box, withdrawal);
  return moveLater(box, STEP_MS, id);
});

function settle(box: Box, withdrawal: Withdrawal): void {
  // The last digit decides the outcome, so a failure can be had at will: of the seeded numbers,
  // the one ending in 32 fails.
  if (withdrawal.destination_phone.endsWith('2')) {
    withdrawal.status = 'FAILED';
    withdrawal.failed_at = box.time();
    withdrawal.failure_reason = {
      en: 'The operator does not know this number.',
      fr: "L'opérateur ne connaît pas ce numéro.",
    };
    return;
  }
  withdrawal.status = 'PAID';
  withdrawal.paid_at = box.time();
  withdrawal.transaction_reference = `${withdrawal.provider === 'mtn_momo' ? 'MP' : 'OM'}${box.now()}`;
  payOut(box, withdrawal.partner_id, withdrawal.amount_minor, withdrawal.payout_number);
}

/** What the agent took out so far: all of it, a part, and once to a wrong number. */
export function seedWithdrawals(box: Box): void {
  const past = [
    { daysAgo: 88, share: 1, destination_phone: '+237677100003' },
    { daysAgo: 52, share: 0.6, destination_phone: '+237677100003' },
    { daysAgo: 21, share: 0.4, destination_phone: '+237677100032' },
  ];
  for (const { daysAgo, share, destination_phone } of past) {
    const then = boxAt(box, box.now() - daysAgo * DAY_MS);
    // Rounded down to whole steps of 50_000: 430_000 available at a share of 0.6 gives 258_000,
    // hence 250_000.
    const amount_minor = Math.floor((availableTo(then, 'tenant-agent') * share) / 50_000) * 50_000;
    withdraw(then, { partner_id: 'tenant-agent', provider: 'mtn_momo', amount_minor, destination_phone });
    // A day leaves ample time for all three moves, so this withdrawal is settled before the next,
    // later one reads the balance. The list must therefore run from oldest to newest.
    catchUp(boxAt(box, box.now() - (daysAgo - 1) * DAY_MS));
  }
}
