/*
 * Lists withdrawals, either all or those behind one selected figure, and opens the details of the
 * one pressed. AgentLoadGate takes the load state and calls the function inside it with the
 * records. What is shown is filtered from them on each render, so the full list stays at hand to
 * tell an empty history from a selection without matches.
 */
import { router } from 'expo-router';
import type { WithdrawalRecord } from '@/core/api/agent';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentCard } from '@/runtime/portal/AgentCard';
import { AgentEmptyState } from '@/runtime/portal/AgentEmptyState';
import { AgentLoadGate } from '@/runtime/portal/AgentLoadGate';
import { AgentSection } from '@/runtime/portal/AgentSection';
import type { LoadState } from '@/ui/data/useLoad';
import { type PaidOutTile, paidOutOf } from './earnings';
import { WithdrawalItem } from './WithdrawalItem';

interface Props {
  /**
   * The whole load state and not just its data, because the gate needs it to tell a failed load
   * from an empty list.
   */
  withdrawals: Omit<LoadState<readonly WithdrawalRecord[]>, 'setData'>;
  /** The figure whose withdrawals are shown; without one, all are. */
  countedBy: PaidOutTile | null;
}

/** A list that did not come says so: whoever takes it for empty withdraws again. */
export function WithdrawalHistory({ withdrawals, countedBy }: Props) {
  const { t } = useTranslation();
  return (
    <AgentSection title={t('ernWithdrawals')}>
      <AgentLoadGate {...withdrawals} what="earnings" rows={2}>
        {(all) => {
          const shown = countedBy ? paidOutOf(all, countedBy) : all;
          // Has to come before the next check, which looks only at shown: with three withdrawals
          // and none under the chosen figure, she would otherwise read that she has never
          // withdrawn.
          if (all.length > 0 && shown.length === 0) {
            return <AgentEmptyState icon="wallet" title={t('fltNoMatches')} />;
          }
          if (shown.length === 0) {
            return (
              <AgentEmptyState icon="wallet" title={t('ernNoWithdrawals')} body={t('ernNoWithdrawalsBody')} />
            );
          }
          // The first row goes by its place in the filtered list, so the top row has no line above
          // it under any selection.
          return (
            <AgentCard padded={false}>
              {shown.map((withdrawal, index) => (
                <WithdrawalItem
                  key={withdrawal.id}
                  first={index === 0}
                  row={withdrawal}
                  onPress={() =>
                    router.push({ pathname: '/agent/withdrawals/[id]', params: { id: withdrawal.id } })
                  }
                />
              ))}
            </AgentCard>
          );
        }}
      </AgentLoadGate>
    </AgentSection>
  );
}
