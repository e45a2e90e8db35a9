/*
 * Draws status chips for commissions and withdrawals, mapping each raw status to a vocabulary
 * entry and then to its word; a commission's tone comes from that same entry.
 */
import type { CommissionRecord } from '@/core/api/partnerBook';
import { AgentStatusChip } from '@/runtime/portal/AgentStatusChip';
import { commissionTone, commissionVocab, commissionWord, withdrawalVocab, withdrawalWord } from './earnings';

export function CommissionChip({ row }: { row: CommissionRecord }) {
  const word = commissionVocab(row);
  return <AgentStatusChip status={commissionWord(word)} tone={commissionTone(word)} />;
}

export const WithdrawalChip = ({ status }: { status?: string | null }) => (
  <AgentStatusChip status={withdrawalWord(withdrawalVocab(status))} />
);
