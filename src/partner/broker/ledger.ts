import { BrokerFinanceApi, type CommissionAccrual } from '@/core/api/broker';
import { BrokerWorkspaceApi } from '@/core/api/brokerWorkspace';
import type { CommissionRecord } from '@/core/api/partnerBook';
import { num } from '@/core/domain/num';
import { forgetWithPerson } from '@/core/forgetting';
import { useSession } from '@/core/session';
import { isUnpaid } from '../commissions/commissionModel';

const KEPT_MS = 30_000;

export interface BrokerLedger {
  readonly rows: readonly CommissionRecord[];
  /** False: what was paid of some lines is not known, and they look unpaid. */
  readonly isWhole: boolean;
}

let held: { readonly startedAt: number; readonly ledger: Promise<BrokerLedger> } | null = null;
const forget = () => {
  held = null;
};
forgetWithPerson(forget);
useSession.subscribe(({ activeWorkspace }, before) => {
  if (activeWorkspace?.membership_id !== before.activeWorkspace?.membership_id) forget();
});

/**
 * The firm's commissions. All screens that show some share one ledger for half a minute; `force` always asks anew.
 */
export function loadBrokerLedger(force = false): Promise<BrokerLedger> {
  const now = Date.now();
  if (!force && held && now - held.startedAt < KEPT_MS) return held.ledger;
  const ledger = load();
  const entry = { startedAt: now, ledger };
  held = entry;
  ledger.catch(() => {
    if (held === entry) forget();
  });
  return ledger;
}

/** Commissions to show beside other records, which are there without a ledger all the same. */
export const brokerCommissions = async (): Promise<readonly CommissionRecord[]> =>
  (await loadBrokerLedger()).rows;

async function load(): Promise<BrokerLedger> {
  const [rows, accruals] = await Promise.all([
    BrokerWorkspaceApi.commissionLedger(),
    BrokerFinanceApi.accruals().catch(() => []),
  ]);
  const stored = new Map(accruals.map((accrual) => [accrual.id, accrual]));
  const filled = rows.map((row) => withStored(row, stored.get(row.id)));
  return { rows: filled, isWhole: !filled.some((row) => isUnpaid(row) && num(row.paid_minor) === null) };
}

/** What the finance ledger knows of a line fills in what the line itself does not say. */
export function withStored(row: CommissionRecord, stored?: CommissionAccrual): CommissionRecord {
  if (!stored) return row;
  return {
    ...row,
    paid_minor: row.paid_minor ?? stored.paid_minor ?? 0,
    clawed_back_minor: row.clawed_back_minor ?? stored.clawed_back_minor ?? 0,
    rule_version: row.rule_version ?? stored.rule_version ?? null,
    source_id: row.source_id ?? stored.source_id ?? null,
    accrued_at: row.accrued_at ?? stored.earned_at ?? null,
    available_at: row.available_at ?? stored.available_at ?? stored.vests_at ?? null,
    payable_at: row.payable_at ?? stored.payable_at ?? null,
    paid_at: row.paid_at ?? stored.paid_at ?? null,
  };
}
