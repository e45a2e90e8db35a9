/*
 * Turns one commission into the steps of its timeline. The word from commissionVocab decides how
 * far the money has come, while the row's dates say when; a date alone can also mark issue or
 * accrual as done.
 */
import type { CommissionRecord } from '@/core/api/partnerBook';
import type { CopyKey } from '@/i18n/en';
import { commissionVocab } from './earnings';
import type { TimelineStep } from './Timeline';

interface Step extends Pick<TimelineStep, 'state' | 'note'> {
  label: CopyKey;
  at?: string | null;
}

/** The way of a commission from the policy to the agent's pocket. */
export function commissionSteps(row: CommissionRecord): Step[] {
  const word = commissionVocab(row);
  // Paid money was available before, so this step is done even without a date of its own.
  const available = word === 'available' || word === 'paid';
  const steps: Step[] = [
    { label: 'ernTlIssued', at: row.issued_at, state: row.issued_at ? 'done' : 'todo' },
    {
      label: 'ernTlAccrued',
      at: row.accrued_at,
      state: row.accrued_at || word !== 'pending' ? 'done' : 'current',
    },
    {
      label: 'ernTlAvailable',
      at: row.available_at ?? row.payable_at,
      state: available ? 'done' : word === 'accrued' ? 'current' : 'todo',
    },
    {
      label: 'ernTlPaid',
      at: row.paid_at,
      state: word === 'paid' ? 'done' : word === 'available' ? 'current' : 'todo',
    },
  ];
  if (word === 'reversed') steps.push({ label: 'agentSt_Reversed', note: row.reason, state: 'failed' });
  return steps;
}
