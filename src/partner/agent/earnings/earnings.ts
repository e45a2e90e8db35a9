/*
 * Translates raw commission and withdrawal records into what an agent reads: a few plain words, a
 * payment state, a masked phone number and the figures of her wallet. Statuses are first reduced
 * to a word by commissionVocab or withdrawalVocab, and filters and sums then compare that word
 * instead of the server's codes. The arithmetic of a commission is left to commissionModel.
 * Nothing is stored here, and whatever depends on the month takes an optional `now`.
 */
import type { WithdrawalRecord } from '@/core/api/agent';
import type { CommissionRecord } from '@/core/api/partnerBook';
import { num } from '@/core/domain/num';
import { statusCode } from '@/core/domain/statuses';
import type { StatusTone } from '@/core/domain/tones';
import {
  commissionTotals,
  HELD_STATES,
  netAmount,
  owedAmount,
  PAYABLE_STATES,
  paidAmount,
  REVERSED_STATES,
  runCommissions,
  stageOf,
} from '@/partner/commissions/commissionModel';
import type { FilterValues } from '@/ui/filters/filterTypes';
import { inPeriod } from '@/ui/filters/periods';
import { applyFilters, type Matchers } from '@/ui/filters/runList';

/* The plain words in which an agent follows her earnings. */

type Row = CommissionRecord;

export const COMMISSION_VOCAB = ['accrued', 'pending', 'available', 'paid', 'reversed', 'disputed'] as const;
export type CommissionVocab = (typeof COMMISSION_VOCAB)[number];

/**
 * Keyed by the full vocabulary, so a word added to COMMISSION_VOCAB does not compile until it has
 * a look here.
 */
const COMMISSION_LOOK: Readonly<Record<CommissionVocab, readonly [word: string, tone: StatusTone]>> = {
  accrued: ['Accrued', 'neutral'],
  pending: ['Pending', 'warning'],
  available: ['Available', 'info'],
  paid: ['Paid', 'success'],
  reversed: ['Reversed', 'danger'],
  disputed: ['Disputed', 'warning'],
};

/** The word that names the chip and its text. */
export const commissionWord = (word: CommissionVocab): string => COMMISSION_LOOK[word][0];
export const commissionTone = (word: CommissionVocab): StatusTone => COMMISSION_LOOK[word][1];

/**
 * The order of the tests is the rule: reversed and held states win over any payment, and a status
 * that no test knows ends as 'accrued' unless its amounts show it as paid.
 */
export function commissionVocab(row: Row): CommissionVocab {
  const status = statusCode(row.status);
  if (REVERSED_STATES.includes(status)) return 'reversed';
  if (HELD_STATES.includes(status)) return 'disputed';
  if (status === 'PAID') return 'paid';
  // Settled before the ledger's stage or the fallback below can give these rows another word.
  if (['ESTIMATED', 'PENDING', 'PENDING_ELIGIBILITY'].includes(status)) return 'pending';
  // Payment can show in the amounts before it shows in the status: ACCRUED with 1,000 of 1,000
  // paid reads as 'paid'. A row without an amount is not judged this way.
  if (row.amount_minor != null && stageOf(row) === 'paid') return 'paid';
  return PAYABLE_STATES.includes(status) ? 'available' : 'accrued';
}

export const WITHDRAWAL_VOCAB = [
  'requested',
  'under_review',
  'processing',
  'paid',
  'failed',
  'rejected',
  'reversed',
  'cancelled',
] as const;
export type WithdrawalVocab = (typeof WITHDRAWAL_VOCAB)[number];

/**
 * The order is the progress, since withdrawalReached returns the position: 'processing' is 2. A
 * word left out of this list counts as a terminal failure.
 */
export const WITHDRAWAL_FLOW: readonly WithdrawalVocab[] = [
  'requested',
  'under_review',
  'processing',
  'paid',
];

const WITHDRAWAL_WORDS: Readonly<Record<WithdrawalVocab, string>> = {
  requested: 'Requested',
  under_review: 'Under Review',
  processing: 'Processing',
  paid: 'Paid',
  failed: 'Failed',
  rejected: 'Rejected',
  reversed: 'Reversed',
  cancelled: 'Cancelled',
};

export const withdrawalWord = (word: WithdrawalVocab): string => WITHDRAWAL_WORDS[word];

/**
 * 'requested' has no entry because it is the fallback. A code belongs in one list only; in two,
 * the word that comes first in WITHDRAWAL_VOCAB would win.
 */
const WITHDRAWAL_STATUSES: Partial<Record<WithdrawalVocab, readonly string[]>> = {
  paid: ['PAID', 'COMPLETED', 'SUCCEEDED', 'SETTLED'],
  failed: ['FAILED', 'ERROR'],
  rejected: ['REJECTED', 'DECLINED'],
  reversed: ['REVERSED', 'REFUNDED'],
  cancelled: ['CANCELLED', 'CANCELED', 'VOID'],
  processing: ['PROCESSING', 'SUBMITTED', 'IN_PROGRESS', 'DISBURSING'],
  under_review: ['APPROVED', 'UNDER_REVIEW', 'IN_REVIEW', 'REVIEW'],
};

export function withdrawalVocab(status?: string | null): WithdrawalVocab {
  const code = statusCode(status);
  // Null and unknown codes read as 'requested', so they are neither added to the paid sums nor
  // shown as failed.
  return WITHDRAWAL_VOCAB.find((word) => WITHDRAWAL_STATUSES[word]?.includes(code)) ?? 'requested';
}

/** How far along the flow a withdrawal is; -1 when it has left it. */
export const withdrawalReached = (word: WithdrawalVocab): number => WITHDRAWAL_FLOW.indexOf(word);

export const isWithdrawalTerminalFailure = (word: WithdrawalVocab): boolean => withdrawalReached(word) < 0;

export const PAYMENT_STATES = ['unpaid', 'partial', 'paid'] as const;

/**
 * Null for a reversed row means that no payment state applies, so no value of the payment filter
 * matches it. With 1 of 1,000 paid the state is 'partial'.
 */
export function paymentState(row: Row): (typeof PAYMENT_STATES)[number] | null {
  if (commissionVocab(row) === 'reversed') return null;
  if (paidAmount(row) === 0) return 'unpaid';
  return owedAmount(row) > 0 ? 'partial' : 'paid';
}

/** "+237 6•• ••• 123": enough to recognise the number, too little to use it. */
export function maskPhone(phone?: string | null): string {
  const text = (phone ?? '').replace(/\s/g, '');
  if (!text) return '—';
  // Among the digits left in a masked number, the last three need not be the end of the real one,
  // so they are not shown as such.
  const isMasked = /[•*]/.test(text);
  const digits = text.replace(/\D/g, '');
  // '+237 600 000 123' leaves 600000123 here and ends as '+237 6•• ••• 123'.
  const local = digits.replace(/^237/, '');
  if (!local) return '•••';
  const prefix = text.startsWith('+') || digits.startsWith('237') ? '+237 ' : '';
  // Below seven digits the last three would give away too much of the number: '69912' becomes '6••
  // ••• •••'.
  const end = isMasked || local.length < 7 ? '•••' : local.slice(-3);
  return `${prefix}${local[0]}•• ••• ${end}`;
}

/** What the wallet opens with. */
export const DEFAULT_PERIOD = 'this_month';

export const EARNINGS_KEYS = [
  'period',
  'carriers',
  'products',
  'lines',
  'customers',
  'producers',
  'vocab',
  'payment',
  'policy_status',
  'branches',
] as const;

/** What each tile of the wallet leads to. */
export const TILE_FILTER = {
  available: { vocab: ['available'] },
  pending: { vocab: ['pending', 'accrued', 'disputed'] },
} as const satisfies Record<string, FilterValues>;

/**
 * The keys that runCommissions handles; the others need a matcher below. A key in neither place
 * narrows nothing.
 */
const LEDGER_KEYS = ['period', 'carriers', 'lines', 'producers', 'sort', 'basis'];

const EARNINGS_MATCHERS: Matchers<Row> = {
  products: (row, name) => row.product_name === name,
  // The name stands in only where the id is missing, so a row that has an id is not found by its
  // customer's name.
  customers: (row, customer) => (row.customer_id ?? row.customer_name) === customer,
  vocab: (row, word) => commissionVocab(row) === word,
  payment: (row, state) => paymentState(row) === state,
  policy_status: (row, status) => row.policy_status === status,
  branches: (row, id) => row.branch_id === id,
};

/**
 * Works in two passes: the ledger applies its own keys and the search text, then the matchers
 * narrow what is left. The ledger gets only its own keys, so no other filter can act there.
 */
export function runEarnings(rows: readonly Row[], filters: FilterValues, text = '', now?: Date): Row[] {
  const ledger = Object.fromEntries(Object.entries(filters).filter(([key]) => LEDGER_KEYS.includes(key)));
  return applyFilters(runCommissions(rows, ledger, text, now), filters, EARNINGS_MATCHERS);
}

export interface EarningsSummary {
  total: number;
  available: number;
  /**
   * Also holds estimates, which `total` leaves out, and disputed money.
   */
  pending: number;
  paidMonth: number;
  withdrawn: number;
}

/** The two figures that count withdrawals. */
export type PaidOutTile = 'paid_month' | 'withdrawn';

/** The withdrawals that such a figure adds up. */
export const paidOutOf = (withdrawals: readonly WithdrawalRecord[], tile: PaidOutTile, now?: Date) =>
  withdrawals.filter(
    ({ status, paid_at }) =>
      withdrawalVocab(status) === 'paid' && (tile === 'withdrawn' || inPeriod(paid_at, 'this_month', now)),
  );

/**
 * A missing or negative amount counts as zero, so one odd record cannot lower the sum.
 */
export const sumOf = (withdrawals: readonly WithdrawalRecord[]) =>
  withdrawals.reduce((sum, { amount_minor }) => sum + Math.max(0, num(amount_minor) ?? 0), 0);

/** Of a period's commissions, and of all withdrawals. */
export function earningsSummary(
  rows: readonly Row[],
  withdrawals: readonly WithdrawalRecord[],
  now?: Date,
): EarningsSummary {
  // With 5,000 available, 1,000 disputed and 300 estimated, unpaid is 6,000 and pending becomes
  // 6,000 - 5,000 + 300 = 1,300. The floor at zero keeps a larger available sum from eating into
  // the estimates.
  const { total, available, unpaid, estimated } = commissionTotals(rows);
  return {
    total,
    available,
    pending: Math.max(0, unpaid - available) + estimated,
    paidMonth: sumOf(paidOutOf(withdrawals, 'paid_month', now)),
    withdrawn: sumOf(paidOutOf(withdrawals, 'withdrawn')),
  };
}

/** How one commission was reckoned. Nothing is reckoned yet while it is an estimate. */
export function calculationLines(row: Row) {
  const estimated = row.status === 'ESTIMATED';
  // Null, not zero, so that an estimate shows no result; `net` follows it, while a clawback is
  // shown regardless.
  const gross = estimated ? null : num(row.amount_minor);
  // May come with either sign: 100 and -100 both give -100, and zero gives no adjustment at all.
  const clawback = num(row.clawed_back_minor);
  return {
    estimated,
    premium: num(row.premium_minor),
    rate_bps: row.rate_bps ?? null,
    gross,
    adjustments: clawback ? -Math.abs(clawback) : null,
    net: gross === null ? null : netAmount(row),
  };
}
