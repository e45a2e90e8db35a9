/*
 * Turns an offer's status and its payment status into the four steps of a payout. The flags are
 * worked out from the last step backwards, each one including the later one, so a done step can't
 * follow an open one.
 */
import type { SettlementOffer } from '@/core/api/claims';
import { statusCode } from '@/core/domain/statuses';
import type { CopyKey } from '@/i18n/en';

const PAID = ['PAID', 'SETTLED', 'COMPLETED'];
const STARTED = ['PENDING', 'INITIATED', 'PROCESSING', 'SUBMITTED'];

interface PayoutStep {
  readonly key: string;
  readonly title: CopyKey;
  readonly body: CopyKey;
  readonly done: boolean;
}

/** The road of the money. A later step that is done makes the earlier ones done. */
export function settlementSteps({ status, payment_status }: SettlementOffer): readonly PayoutStep[] {
  // Only the payment status goes through `statusCode`; the test's lower-case 'processing' is found
  // in the upper-case lists that way.
  const payment = statusCode(payment_status);
  const paid = PAID.includes(payment);
  const initiated = paid || STARTED.includes(payment);
  // An offer that is itself PAID counts as accepted and no further: the last two steps depend on
  // the payment alone.
  const accepted = initiated || status === 'ACCEPTED' || status === 'PAID';
  return [
    { key: 'approved', title: 'settleStepApproved', body: 'settleStepApprovedBody', done: true },
    { key: 'accepted', title: 'settleStepAccepted', body: 'settleStepAcceptedBody', done: accepted },
    { key: 'initiated', title: 'settleStepInitiated', body: 'settleStepInitiatedBody', done: initiated },
    { key: 'paid', title: 'settleStepPaid', body: 'settleStepPaidBody', done: paid },
  ];
}
