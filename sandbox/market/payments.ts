/*
 * Plays a mobile money payment from the order to a policy or a refund. createPayment records it,
 * initiate sends the prompt, and delayed tasks then approve and settle it with an outcome chosen
 * by the last digit of the payer's number. A success goes through collect, which marks the
 * proposal as paid, opens an issuance case and plans the policy; an insurer's refusal sends the
 * money back. Tasks receive only an id and read the status again when they run, since it may have
 * changed meanwhile. purchaseOf sums up payments and proposal as one status.
 */
import { task } from '../agenda';
import { type Box, slice } from '../box';
import { byId, found, Refusal } from '../http';
import { text } from '../text';
import { isByHand } from './byHand';
import { caseOfProposal, closeCase, type IssuanceCase, openCase } from './issuance';
import { notify } from './notifications';
import { issuePolicy, type Policy, policyById } from './policies';
import { isPaid, moveTo, type Proposal, proposalById, proposals } from './proposals';
import { isSameCover, isSameOrder } from './sameCover';

const EXPIRY_MS = 120_000;
const ISSUANCE_MS = 8_000;
const REFUND_MS = 10_000;

export interface Payment {
  readonly id: string;
  readonly key: string;
  readonly proposal_id: string;
  readonly customer_id: string;
  readonly provider: 'mtn_momo' | 'orange_money';
  readonly payer_phone_e164: string;
  readonly amount_minor: number;
  readonly fee_minor: number;
  status:
    | 'CREATED'
    | 'PENDING_CUSTOMER'
    | 'PROCESSING'
    | 'SUCCEEDED'
    | 'FAILED'
    | 'EXPIRED'
    | 'CANCELLED'
    | 'REFUND_PENDING'
    | 'REFUNDED';
  provider_reference: string | null;
  policy_id: string | null;
  readonly created_at: string;
  updated_at: string;
}

/** What the payer does with the prompt, by the last digit of the number; any other pays soon. */
type Outcome = readonly [status: 'SUCCEEDED' | 'FAILED' | 'EXPIRED', afterMs: number] | null;
/**
 * With null nothing is scheduled, so the prompt stays in PENDING_CUSTOMER unless a later order
 * cancels it. Two more digits act outside this table: 5 is refused at the order, and 7 pays but
 * gets no policy by itself.
 */
const OUTCOMES: Readonly<Record<string, Outcome>> = {
  0: ['SUCCEEDED', 90_000],
  1: ['SUCCEEDED', 8_000],
  2: ['FAILED', 4_000],
  3: ['EXPIRED', EXPIRY_MS],
  4: null,
};
const PAYS_SOON: Outcome = ['SUCCEEDED', 4_000];

const endsIn = (digit: number, { payer_phone_e164 }: Pick<Payment, 'payer_phone_e164'>) =>
  payer_phone_e164.endsWith(String(digit));

const RECEIVED = {
  type: 'PAYMENT_SUCCEEDED',
  severity: 'SUCCESS',
  title: { en: 'Payment received', fr: 'Paiement reçu' },
  body: { en: 'Your insurer is issuing the policy.', fr: 'Votre assureur établit le contrat.' },
} as const;
const NOT_RECEIVED = {
  type: 'PAYMENT_FAILED',
  severity: 'CRITICAL',
  title: { en: 'Your payment did not go through', fr: "Votre paiement n'a pas abouti" },
  body: { en: 'Nothing was taken from your wallet.', fr: "Rien n'a été prélevé sur votre compte." },
} as const;
const NOT_ISSUED = {
  type: 'ISSUANCE_REJECTED',
  severity: 'CRITICAL',
  title: { en: 'The insurer did not issue your policy', fr: "L'assureur n'a pas établi votre contrat" },
  body: { en: 'Your payment will be returned to you.', fr: 'Votre paiement vous sera rendu.' },
} as const;
const REFUNDED = {
  type: 'PAYMENT_REFUNDED',
  severity: 'SUCCESS',
  title: { en: 'Your money is back', fr: 'Vous êtes remboursé' },
  body: { en: 'It is in the wallet that had paid.', fr: "L'argent est revenu sur le compte qui avait payé." },
} as const;

export const payments = slice<Payment[]>('payments', () => []);

/** Some leave a prompt open when another one was ordered in its place, or when its application has ended. */
export const operators = slice('operators', () => ({ keep_prompts: false }));

/** The prompts that were approved after their application had been withdrawn. */
export const outlived = slice<string[]>('outlivedPrompts', () => []);

/** Applications that were paid though they, or another one for the same cover, had been paid: the app's worst fault. */
export const doubleCharges = slice<{ proposal_id: string; payment_ids: string[] }[]>(
  'doubleCharges',
  () => [],
);

/** What was tried, or paid twice, besides the payment that counts for a purchase. */
export function recall(box: Box, id: string, counted: Payment, status: Payment['status']): void {
  // Goes straight into the list without planning a task, so no timer moves the given status on.
  payments(box).push({
    ...counted,
    id,
    key: `seed:${id}`,
    status,
    policy_id: null,
    created_at: box.time(),
    updated_at: box.time(),
  });
}

export const paymentById = (box: Box, id: string): Payment => byId(payments(box), id, 'Payment');

const isLive = ({ status }: Payment) => ['CREATED', 'PENDING_CUSTOMER', 'PROCESSING'].includes(status);
const ofProposal = (box: Box, id: string) => payments(box).filter(({ proposal_id }) => proposal_id === id);

/**
 * Status changes go through here because purchaseOf counts the issuance time from updated_at.
 */
function change(box: Box, payment: Payment, status: Payment['status']): void {
  payment.status = status;
  payment.updated_at = box.time();
}

type Order = Pick<Payment, 'key' | 'provider' | 'payer_phone_e164'>;

export function createPayment(box: Box, proposal: Proposal, order: Order): Payment {
  // An order repeated with the same key gets its first payment back, whatever its state. This
  // stands before the refusals, so a retry after a success receives the payment and not a 409.
  const known = ofProposal(box, proposal.id).find(({ key }) => key === order.key);
  if (known) return known;
  if (isPaid(proposal) || isRenewed(box, proposal)) {
    throw new Refusal(
      409,
      'DUPLICATE_SUBMISSION',
      text('This application is already paid.', 'Cette demande est déjà payée.'),
    );
  }
  if (proposal.status !== 'APPROVED' && proposal.status !== 'PAYMENT_PENDING') {
    throw new Refusal(
      422,
      'INVALID_STATE',
      text('This application cannot be paid.', 'Cette demande ne peut pas être payée.'),
      {
        proposal_id: ['Not payable.'],
      },
    );
  }
  if (endsIn(5, order)) {
    const detail = 'This payment provider is not configured for the insurer.';
    throw new Refusal(422, 'VALIDATION_FAILED', detail, { provider: [detail] });
  }
  // A new order cancels open ones that use another provider or number. Those with the same pair
  // stay, as does one in PROCESSING, so two can be live at once and both succeed; collect records
  // that.
  for (const older of ofProposal(box, proposal.id).filter(isLive)) {
    const same = older.provider === order.provider && older.payer_phone_e164 === order.payer_phone_e164;
    // What the payer has approved can no longer be called back.
    const isKept = operators(box).keep_prompts && older.status === 'PENDING_CUSTOMER';
    if (!same && !isKept && older.status !== 'PROCESSING') change(box, older, 'CANCELLED');
  }
  const payment: Payment = {
    ...order,
    id: box.id('payment'),
    proposal_id: proposal.id,
    customer_id: proposal.customer_id,
    amount_minor: proposal.terms_snapshot.total_minor,
    fee_minor: 0,
    status: 'CREATED',
    provider_reference: null,
    policy_id: null,
    created_at: box.time(),
    updated_at: box.time(),
  };
  payments(box).push(payment);
  // Ends an order whose prompt is not sent within two minutes.
  lapseLater(box, EXPIRY_MS, payment.id);
  return payment;
}

/** Sends the prompt to the payer's phone. */
export function initiate(box: Box, payment: Payment): void {
  // A second call does nothing, so there is no second prompt and no second set of timers.
  if (payment.status !== 'CREATED') return;
  const proposal = proposalById(box, payment.proposal_id);
  // Checked again because another payment may have succeeded between the order and the prompt. The
  // cancellation comes before the throw, so this payment cannot be started later.
  if (isPaid(proposal) || isRenewed(box, proposal)) {
    change(box, payment, 'CANCELLED');
    throw new Refusal(
      409,
      'DUPLICATE_SUBMISSION',
      text('This application is already paid.', 'Cette demande est déjà payée.'),
    );
  }
  change(box, payment, 'PENDING_CUSTOMER');
  payment.provider_reference = `${payment.provider === 'mtn_momo' ? 'MP' : 'OM'}${box.now()}`;
  const digit = payment.payer_phone_e164.slice(-1);
  // The test with "in" is needed: a plain ?? would turn the null of digit 4 into a quick success.
  const outcome = digit in OUTCOMES ? OUTCOMES[digit] : PAYS_SOON;
  if (!outcome) return;
  const [status, afterMs] = outcome;
  // Approval falls halfway: for digit 1 after 4 seconds, with the settlement at 8. An expiring
  // prompt skips it and goes straight from PENDING_CUSTOMER to EXPIRED.
  if (status !== 'EXPIRED') approveLater(box, afterMs / 2, payment.id);
  settleLater(box, afterMs, payment.id);
}

const lapseLater = task('payment.lapse', (box, id) => {
  const payment = paymentById(box, id);
  if (payment.status === 'CREATED') change(box, payment, 'EXPIRED');
});

const approveLater = task('payment.approve', (box, id) => {
  const payment = paymentById(box, id);
  if (payment.status !== 'PENDING_CUSTOMER') return;
  // A withdrawn application cancels its prompt at this point. With keep_prompts on, the payment
  // goes on to PROCESSING instead and its id is noted in outlived.
  const isOff = proposalById(box, payment.proposal_id).status === 'WITHDRAWN';
  const isKept = isOff && operators(box).keep_prompts;
  if (isKept) outlived(box).push(id);
  change(box, payment, isOff && !isKept ? 'CANCELLED' : 'PROCESSING');
});

const settleLater = task('payment.settle', (box, id) => {
  const payment = paymentById(box, id);
  // A payment cancelled after its prompt was sent stops here, with neither a settlement nor a
  // message.
  if (!isLive(payment)) return;
  const [status] = OUTCOMES[payment.payer_phone_e164.slice(-1)] ?? PAYS_SOON;
  // Must come before collect, which moves the payment of a declined application on to
  // REFUND_PENDING; the other way round, SUCCEEDED would overwrite that.
  change(box, payment, status);
  if (status === 'SUCCEEDED') collect(box, payment);
  notify(box, {
    customer_id: payment.customer_id,
    path: `/payments/${payment.id}`,
    ...(status === 'SUCCEEDED' ? RECEIVED : NOT_RECEIVED),
  });
});

/** Another application has brought the policy its next year. */
const isRenewed = (box: Box, { renews }: Proposal) =>
  renews !== null && policyById(box, renews.policy_id).coverage_ends_at !== renews.ends_at;

/** Whoever gives up a policy may insure the same anew. */
const isGivenUp = (box: Box, { policy_id }: Proposal) =>
  Boolean(policy_id) && policyById(box, policy_id ?? '').status.startsWith('CANCEL');

function collect(box: Box, payment: Payment): void {
  const proposal = proposalById(box, payment.proposal_id);
  if (proposal.status === 'DECLINED') {
    refund(box, payment);
    return;
  }
  // Proposals whose policy was cancelled are left out, so buying the same cover again is not
  // recorded as a double charge.
  const paid = proposals(box).filter(
    (other) => isPaid(other) && isSameCover(proposal, other) && !isGivenUp(box, other),
  );
  const earlier = paid
    .flatMap(({ id }) => ofProposal(box, id))
    .filter(({ id, status }) => status === 'SUCCEEDED' && id !== payment.id);
  if (earlier.length > 0) {
    const payment_ids = [...earlier.map(({ id }) => id), payment.id];
    doubleCharges(box).push({ proposal_id: proposal.id, payment_ids });
  }
  // A repeat of the same order ends here, without a second case or policy. A different order for
  // the same cover goes on, though its double charge has been recorded above.
  if (paid.some((other) => isSameOrder(proposal, other))) return;
  moveTo(box, proposal, 'PAID');
  // The case has to be open before the issuing task runs, which looks it up by the proposal.
  openCase(box, proposal.id, payment.id);
  // For a number ending in 7 the case stays REQUESTED, and purchaseOf reports a failure once the 8
  // seconds have passed.
  if (!endsIn(7, payment)) issueLater(box, ISSUANCE_MS, payment.id);
}

const issueLater = task('payment.issue', (box, id) => {
  const { proposal_id, status } = paymentById(box, id);
  const issuance = caseOfProposal(box, proposal_id);
  // Whoever has asked for the money back gets no policy.
  if (issuance.status !== 'REQUESTED' || status !== 'SUCCEEDED') return;
  // With an insurer handled by hand the case stays open until issue or refuseToIssue is called for
  // it.
  if (!isByHand(box, proposalById(box, proposal_id).offer.carrier_id)) issue(box, issuance);
});

/** The insurer issues the policy that was paid for. */
export function issue(box: Box, issuance: IssuanceCase): Policy {
  const policy = issuePolicy(box, proposalById(box, issuance.proposal_id));
  paymentById(box, issuance.payment_id).policy_id = policy.id;
  closeCase(box, issuance, 'ISSUED');
  return policy;
}

/** Sends the money back, which takes a moment. */
export function refund(box: Box, payment: Payment): void {
  // The status is not checked here: callers pass only payments that have succeeded, and a second
  // call would plan a second return and message.
  change(box, payment, 'REFUND_PENDING');
  returnLater(box, REFUND_MS, payment.id);
}

const returnLater = task('payment.refund', (box, id) => {
  const payment = paymentById(box, id);
  change(box, payment, 'REFUNDED');
  notify(box, { customer_id: payment.customer_id, path: `/payments/${id}`, ...REFUNDED });
});

/** No policy after all: the money goes back. */
export function refuseToIssue(box: Box, issuance: IssuanceCase, reason: string): void {
  const proposal = proposalById(box, issuance.proposal_id);
  proposal.underwriting_case = { decisions: [{ notes: { en: reason, fr: reason } }] };
  moveTo(box, proposal, 'DECLINED');
  // Returns what has already been paid, double payments included. One that succeeds later finds
  // the proposal DECLINED and is refunded by collect.
  for (const payment of ofProposal(box, proposal.id))
    if (payment.status === 'SUCCEEDED') refund(box, payment);
  closeCase(box, issuance, 'REJECTED');
  notify(box, {
    customer_id: proposal.customer_id,
    path: `/payments/${issuance.payment_id}`,
    ...NOT_ISSUED,
  });
}

/** Where a purchase stands, with the payment that counts for it. */
export function purchaseOf(box: Box, proposal: Proposal) {
  const all = ofProposal(box, proposal.id);
  // Returned money still counts as paid, so such a purchase reads as a failed issuance and not as
  // a failed payment.
  const paid = all.find(({ status }) => ['SUCCEEDED', 'REFUND_PENDING', 'REFUNDED'].includes(status));
  // One that nobody was asked for yet counts less than one that waits for the PIN.
  const asked = all.findLast(({ status }) => status === 'PENDING_CUSTOMER' || status === 'PROCESSING');
  const payment = found(paid ?? asked ?? all.findLast(isLive) ?? all.at(-1), 'Purchase');
  if (!paid) return { status: isLive(payment) ? 'PAYMENT_PROCESSING' : 'PAYMENT_FAILED', payment };
  // Asked before the tests for failure, so an issued policy decides the status whatever has become
  // of the payment.
  if (proposal.policy_id) return { status: 'POLICY_ISSUED', payment };
  // The last test stands for a policy that does not come: a payment from a number ending in 7,
  // settled at 10:00:00, is ISSUANCE_PENDING at 10:00:07 and failed from 10:00:08 on.
  const failed =
    paid.status !== 'SUCCEEDED' ||
    proposal.status === 'DECLINED' ||
    (endsIn(7, payment) && Date.parse(payment.updated_at) + ISSUANCE_MS <= box.now());
  return { status: failed ? 'PAYMENT_OK_ISSUANCE_FAILED' : 'ISSUANCE_PENDING', payment };
}
