/*
 * Works out what partners have earned from their clients' applications, and records what was paid
 * of it. Only payouts and disputes are stored; a line is computed at each call from the proposal,
 * payment, policy and clock of the box, so its status moves on without anyone writing it.
 * Balances, payouts and statements all read the lines through commissionsOf. A payout or dispute
 * finds its line again by the id that lineOf derives from the proposal's id.
 */
import { type Box, boxAt, slice } from '../box';
import type { Text } from '../text';
import { type Client, clientsOf } from './clients';
import { payments } from './payments';
import { type Policy, policies } from './policies';
import { isUnpaid, type Proposal, proposals } from './proposals';

/**
 * Time from the issue of the policy until its commission can be paid out.
 */
const VESTING_MS = 30_000;
/** The month's statement is paid on the fifth of the next. */
const PAY_DAY_MS = 4 * 86_400_000;

/** Basis points of the premium without tax and fee. */
const RATES: Readonly<Record<string, number>> = {
  MOTOR: 1_250,
  HEALTH: 1_000,
  TRAVEL: 2_000,
  HOME: 1_500,
  BUSINESS: 1_200,
  LIFE: 900,
  ACCIDENT: 1_800,
};
/**
 * 1_250 stands for 12.5 %. A line of business without an entry gets 10 %.
 */
export const commissionRate = (line: string): number => RATES[line] ?? 1_000;

type Status = 'ESTIMATED' | 'ACCRUED' | 'AVAILABLE' | 'PAID' | 'REVERSED' | 'DISPUTED';

export interface CommissionLine {
  readonly id: string;
  readonly partner_id: string;
  readonly producer_user_id: string;
  readonly status: Status;
  readonly currency: 'XAF';
  readonly amount_minor: number;
  /**
   * Sum of the payouts recorded for this line. It stays as it is when the line is reversed later.
   */
  readonly paid_minor: number;
  readonly clawed_back_minor: number;
  readonly rate_bps: number;
  readonly premium_minor: number;
  readonly basis: Text;
  /**
   * Set for a reversed line, and for one that is held back; an unpaid application can carry one
   * too, since it does not depend on status.
   */
  readonly reason: Text | null;
  readonly rule_version: string;
  readonly statement_number: string | null;
  readonly sale_at: string;
  readonly issued_at: string | null;
  readonly accrued_at: string | null;
  /**
   * Null unless the line is AVAILABLE or PAID, even if the vesting time of a reversed or disputed
   * line is over.
   */
  readonly available_at: string | null;
  readonly paid_at: string | null;
  readonly proposal_id: string;
  readonly quote_id: string;
  readonly policy_id: string | null;
  readonly policy_number: string | null;
  readonly policy_status: string | null;
  readonly customer_id: string;
  readonly customer_name: string;
  readonly carrier_id: string;
  readonly carrier_name: string;
  readonly product_name: Text;
  readonly line_code: string;
}

/** Money that left for the partner, by withdrawal or with a statement. */
interface Payout {
  readonly line_id: string;
  readonly amount_minor: number;
  readonly reference: string;
  readonly paid_at: string;
}

const payouts = slice<Payout[]>('commissionPayouts', () => []);
/** Lines that a person holds back, with the reason. */
const disputes = slice<Record<string, Text>>('commissionDisputes', () => ({}));

const CANCELLED: Text = { en: 'The policy was cancelled', fr: 'Le contrat a été résilié' };
const REFUNDED: Text = { en: 'The premium was given back', fr: 'La prime a été remboursée' };

/**
 * The partner's lines, newest sale first. A line is nothing of its own: it says what an application of one of
 * the partner's clients has earned so far, and what was paid of that.
 */
export function commissionsOf(box: Box, partnerId: string): CommissionLine[] {
  // Clients by id, so that each proposal needs one lookup and not a search. A proposal of anyone
  // else finds no client and is dropped.
  const served = new Map(clientsOf(box, partnerId).map((client) => [client.id, client]));
  return proposals(box)
    .flatMap((proposal) => {
      const client = served.get(proposal.customer_id);
      // What the customer applied for before this partner brought them earns nothing. The
      // timestamps are compared as text, which works because they share one ISO format.
      const sold = client && proposal.created_at >= client.created_at;
      // Unpaid applications stay in as estimates. One that is no longer unpaid counts only with a
      // collected payment; otherwise the empty array makes flatMap leave it out.
      return sold && (isUnpaid(proposal) || collected(box, proposal)) ? lineOf(box, proposal, client) : [];
    })
    .sort((a, b) => b.sale_at.localeCompare(a.sale_at));
}

/** The payment that the commission rests on, also when it was given back. */
const collected = (box: Box, { id }: Proposal) =>
  payments(box).find(
    ({ proposal_id, status }) =>
      proposal_id === id && ['SUCCEEDED', 'REFUND_PENDING', 'REFUNDED'].includes(status),
  );

function lineOf(box: Box, proposal: Proposal, client: Client): CommissionLine {
  // proposal-carine-mbida-home gives commission-carine-mbida-home. Stored payouts and disputes
  // hold this id, so a different form would cut them off from their lines.
  const id = proposal.id.replace('proposal', 'commission');
  const payment = isUnpaid(proposal) ? undefined : collected(box, proposal);
  const policy = policies(box).find((each) => each.id === proposal.policy_id);
  // There is no issue date on the proposal, so the last update of an issued one serves. Whatever
  // touches updated_at after that also moves the vesting.
  const issued_at = proposal.status === 'ISSUED' ? proposal.updated_at : null;
  const vests_at = issued_at && new Date(Date.parse(issued_at) + VESTING_MS).toISOString();
  const rate_bps = commissionRate(proposal.line_code);
  const { premium_minor } = proposal.terms_snapshot;
  // Rounded to whole hundreds of minor units. A premium of 1_234_500 at 1_250 basis points gives
  // 1543.125, rounded to 1543, and so 154_300. Dividing by 1_000_000 covers both the 10_000 of the
  // basis points and the hundred that is multiplied back.
  const amount_minor = Math.round((premium_minor * rate_bps) / 1_000_000) * 100;
  const paid = payouts(box).filter(({ line_id }) => line_id === id);
  const paid_minor = paid.reduce((sum, each) => sum + each.amount_minor, 0);
  // The same order as in the status below: a reversal hides the reason of a dispute.
  const reason = reversal(policy, payment?.status) ?? disputes(box)[id] ?? null;
  // The first match wins. Without a payment nothing else matters; a reversal outranks a dispute,
  // and a dispute outranks vesting, so a disputed line cannot become available by waiting. A line
  // paid in part stays AVAILABLE until payouts reach the full amount.
  const status = ((): Status => {
    if (!payment) return 'ESTIMATED';
    if (reversal(policy, payment.status)) return 'REVERSED';
    if (disputes(box)[id]) return 'DISPUTED';
    if (!vests_at || Date.parse(vests_at) > box.now()) return 'ACCRUED';
    return paid_minor < amount_minor ? 'AVAILABLE' : 'PAID';
  })();
  return {
    id,
    partner_id: client.partner_id,
    producer_user_id: client.producer_user_id,
    status,
    currency: 'XAF',
    amount_minor,
    paid_minor,
    clawed_back_minor: 0,
    rate_bps,
    premium_minor,
    basis: { en: 'Premium without tax and fee', fr: 'Prime hors taxe et frais' },
    reason,
    rule_version: '2026-07',
    statement_number: paid.at(-1)?.reference ?? null,
    sale_at: proposal.created_at,
    issued_at,
    accrued_at: payment?.updated_at ?? null,
    available_at: status === 'AVAILABLE' || status === 'PAID' ? vests_at : null,
    paid_at: paid.at(-1)?.paid_at ?? null,
    proposal_id: proposal.id,
    quote_id: proposal.quote_id,
    policy_id: proposal.policy_id,
    policy_number: policy?.policy_number ?? null,
    policy_status: policy?.status ?? null,
    customer_id: client.id,
    customer_name: client.full_name,
    carrier_id: proposal.offer.carrier_id,
    carrier_name: proposal.carrier_name,
    product_name: proposal.product_name,
    line_code: proposal.line_code,
  };
}

/**
 * Takes in both REFUND_PENDING and REFUNDED, the two refund states that collected lets through.
 * The cancellation is named first when both apply.
 */
function reversal(policy: Policy | undefined, payment: string | undefined): Text | null {
  if (policy?.status === 'CANCELLED') return CANCELLED;
  return payment?.startsWith('REFUND') ? REFUNDED : null;
}

/**
 * What can still be paid out of one line. An estimated, accrued, disputed or reversed line gives
 * 0, whatever was paid on it before.
 */
const left = ({ status, amount_minor, paid_minor }: CommissionLine) =>
  status === 'AVAILABLE' ? amount_minor - paid_minor : 0;

/** What is earned and not yet paid, whether it can be paid out or not. */
export const outstandingTo = (box: Box, partnerId: string): number =>
  commissionsOf(box, partnerId)
    .filter(({ status }) => status !== 'ESTIMATED' && status !== 'REVERSED')
    .reduce((sum, { amount_minor, paid_minor }) => sum + amount_minor - paid_minor, 0);

export const availableTo = (box: Box, partnerId: string): number =>
  commissionsOf(box, partnerId).reduce((sum, line) => sum + left(line), 0);

/** Pays the oldest lines first; the last of them perhaps in part. */
export function payOut(box: Box, partnerId: string, amount: number, reference: string): void {
  // Should not exceed availableTo: what goes beyond it finds no line and is recorded nowhere.
  let rest = amount;
  // commissionsOf builds a new array, so reversing it disturbs nobody. With 300 and 500 left on
  // two lines, an amount of 450 pays 300 on the older and 150 on the newer; after that the rest is
  // 0 and later lines get no payout.
  for (const line of commissionsOf(box, partnerId).reverse()) {
    const amount_minor = Math.min(rest, left(line));
    if (amount_minor > 0)
      payouts(box).push({ line_id: line.id, amount_minor, reference, paid_at: box.time() });
    rest -= amount_minor;
  }
}

const dispute = (box: Box, sale: string, reason: Text) => {
  // Has to match the id from lineOf, so sale is the proposal's id without its prefix.
  disputes(box)[`commission-${sale}`] = reason;
};

/** Brokers are paid once a month, with a statement; the last one left a part of its last line open. */
export function seedLedger(box: Box): void {
  dispute(box, 'odile-health', {
    en: 'Another agent says that she brought this client',
    fr: 'Une autre agente dit avoir amené cette cliente',
  });
  dispute(box, 'carine-mbida-home', {
    en: 'The insurer has not confirmed the rate',
    fr: "L'assureur n'a pas confirmé le taux",
  });
  const today = new Date(box.now());
  // First moment of the month that lies back months ago, in UTC. Date.UTC carries negative months
  // over: in January, back 1 gives the first of December of the year before.
  const monthStart = (back: number) => Date.UTC(today.getUTCFullYear(), today.getUTCMonth() - back);
  // Oldest first, because each statement must see the payouts of those before it. A month is left
  // out until its pay day has come: on the third, last month is missing and three statements
  // remain.
  const statements = [4, 3, 2, 1].filter((back) => monthStart(back - 1) + PAY_DAY_MS <= box.now());
  for (const back of statements) {
    const end = monthStart(back - 1);
    // The ledger as it stood on the pay day: vesting is judged by that clock, and the payouts
    // carry its date.
    const then = boxAt(box, end + PAY_DAY_MS);
    // Lines that became available only after the month ended wait for the next statement.
    const due = commissionsOf(then, 'tenant-broker').filter(
      ({ available_at }) => available_at && Date.parse(available_at) < end,
    );
    const total = due.reduce((sum, line) => sum + left(line), 0);
    // Only the latest statement leaves something open: two fifths of the newest due line. With
    // 625_000 left on it, 250_000 stay open. payOut begins with the oldest sale, so the money runs
    // short at the newer end.
    const open = back === statements.at(-1) && due[0] ? Math.round(left(due[0]) / 250) * 100 : 0;
    payOut(
      then,
      'tenant-broker',
      total - open,
      `REL-${new Date(monthStart(back)).toISOString().slice(0, 7)}`,
    );
  }
}

/** What was paid to a broker's firm at once, and what was still open then. */
export function statementsOf(box: Box, partnerId: string) {
  const lines = commissionsOf(box, partnerId);
  // A payout does not name its partner; it is theirs if its line is.
  const own = payouts(box).filter(({ line_id }) => lines.some(({ id }) => id === line_id));
  // One statement for each reference. The form REL-2026-03 is required, since the period is read
  // back from it; it also makes sorting by text the same as sorting by month.
  return [...new Set(own.map(({ reference }) => reference))].sort().map((reference) => {
    const month = reference.replace('REL-', '');
    const period_start = `${month}-01`;
    // A date without a time is read as midnight UTC, hence the UTC setters. For 2026-03 this moves
    // to the first of April, and one millisecond less gives 2026-03-31 as the end of the period.
    const nextMonth = new Date(Date.parse(period_start));
    nextMonth.setUTCMonth(nextMonth.getUTCMonth() + 1);
    const paid = own.filter((payout) => payout.reference === reference);
    const paid_minor = paid.reduce((sum, { amount_minor }) => sum + amount_minor, 0);
    // Full amounts of the lines that became available in this month, as they stand now: one
    // reversed since then has no available_at and drops out.
    const earned = lines.filter(({ available_at }) => available_at?.startsWith(month));
    const earned_minor = earned.reduce((sum, { amount_minor }) => sum + amount_minor, 0);
    return {
      id: reference.replace('REL', 'statement'),
      statement_number: reference,
      period_start,
      period_end: new Date(nextMonth.getTime() - 1).toISOString().slice(0, 10),
      earned_minor,
      paid_minor,
      closing_balance_minor: Math.max(0, earned_minor - paid_minor),
      currency: 'XAF',
      status: 'PAID',
      paid_at: paid[0]?.paid_at ?? null,
    };
  });
}
