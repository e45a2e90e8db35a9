/*
 * Gathers the ledger lines that belong to one sale and sums them up as a single commission. Lines
 * are matched by id first; those taken back stay in the count and the ids but add nothing to
 * amounts, rates or dates. The amounts come from the commission model, and the stage of the whole
 * follows from the stages and sums of the remaining lines.
 */
import type { CommissionRecord } from '@/core/api/partnerBook';
import { num } from '@/core/domain/num';
import type { MinorAmount } from '@/core/domain/purchaseRecords';
import { type CommissionStage, netAmount, owedAmount, paidAmount, stageOf } from './commissionModel';

/** A sale, by any of the records that it passed through. */
export interface Sale {
  policyId?: string | null;
  proposalId?: string | null;
  quoteId?: string | null;
  premiumMinor?: MinorAmount;
}

export interface SaleCommission {
  count: number;
  stage: CommissionStage;
  amount_minor: number;
  paid_minor: number;
  owed_minor: number;
  /** Where all lines have the same one. */
  rate_bps: number | null;
  /** What the commission is of the premium. */
  effective_rate_bps: number | null;
  paid_at: string | null;
  payable_from: string | null;
  ids: string[];
}

/** From the stages of those lines that were not taken back. */
function stageOfSale(stages: readonly CommissionStage[], paid: number, owed: number): CommissionStage {
  // Must come first: `every` is true for an empty list, so a sale with only reversed lines would
  // otherwise pass as estimated.
  if (stages.length === 0) return 'reversed';
  if (stages.every((stage) => stage === 'estimated')) return 'estimated';
  // One line still owed keeps the sale from being paid: 3,000 paid and 500 owed goes on to the
  // next step.
  if (owed === 0 && paid > 0) return 'paid';
  // The order of this list is the precedence: one held line outweighs any payable ones.
  return (['on_hold', 'payable'] as const).find((stage) => stages.includes(stage)) ?? 'accrued';
}

/**
 * Sorts as text, which is also the order in time for dates written alike, such as 2027-03-01
 * before 2027-03-02.
 */
const texts = (values: readonly (string | null | undefined)[]) =>
  values.filter((value) => typeof value === 'string' && value !== '').sort() as string[];

/** All that one sale earned; null when no line belongs to it. */
export function saleCommission(rows: readonly CommissionRecord[], sale: Sale): SaleCommission | null {
  // An empty or missing id matches nothing, even where the line's own field is just as empty.
  const is = (id: string | null | undefined, ...ids: (string | null | undefined)[]) =>
    Boolean(id) && ids.includes(id);
  const lines = rows.filter(
    ({ policy_id, proposal_id, quote_id, source_id }) =>
      is(sale.policyId, policy_id, source_id) ||
      is(sale.proposalId, proposal_id, source_id) ||
      is(sale.quoteId, quote_id, source_id),
  );
  if (lines.length === 0) return null;

  const live = lines.filter((row) => stageOf(row) !== 'reversed');
  const sum = (amount: (row: CommissionRecord) => number) =>
    live.reduce((total, row) => total + amount(row), 0);
  const [paid_minor, owed_minor] = [sum(paidAmount), sum(owedAmount)];
  const stage = stageOfSale(live.map(stageOf), paid_minor, owed_minor);
  // Estimates owe nothing, so a sale made only of them takes its net amounts instead; beside
  // earned lines they add nothing to what is owed.
  const amount_minor = stage === 'estimated' ? sum(netAmount) : owed_minor + paid_minor;
  const rates = new Set(live.map(({ rate_bps }) => rate_bps).filter((rate) => rate != null));
  // The sale's own premium goes first, then that of the first live line that has one. Without a
  // premium above zero there is no effective rate, which also avoids dividing by zero.
  const premium =
    num(sale.premiumMinor) ?? num(live.find((row) => row.premium_minor != null)?.premium_minor) ?? 0;

  return {
    count: lines.length,
    stage,
    amount_minor,
    paid_minor,
    owed_minor,
    rate_bps: rates.size === 1 ? ([...rates][0] ?? null) : null,
    effective_rate_bps:
      premium > 0 && amount_minor > 0 ? Math.round((amount_minor / premium) * 10_000) : null,
    paid_at: stage === 'paid' ? (texts(live.map((row) => row.paid_at)).at(-1) ?? null) : null,
    payable_from: texts(live.map((row) => row.payable_at ?? row.available_at))[0] ?? null,
    ids: lines.map(({ id }) => id),
  };
}
