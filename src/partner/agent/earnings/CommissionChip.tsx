import type { CommissionRecord } from '@/core/api/partnerBook';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentStatusChip } from '@/runtime/portal/AgentStatusChip';
import { commissionTone, commissionVocab, commissionWord, withdrawalVocab, withdrawalWord } from './earnings';

export function CommissionChip({ row }: { row: CommissionRecord }) {
  const word = commissionVocab(row);
  return <AgentStatusChip status={commissionWord(word)} tone={commissionTone(word)} />;
}

/** A withdrawal has texts of its own: in French it is "payé" where a commission is "payée". */
export function WithdrawalChip({ status }: { status?: string | null }) {
  const { td } = useTranslation();
  const word = withdrawalVocab(status);
  return <AgentStatusChip status={withdrawalWord(word)} label={td(`withdrawalSt_${word}`, word)} />;
}
