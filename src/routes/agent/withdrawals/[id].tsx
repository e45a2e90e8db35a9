/*
 * Shows one withdrawal: its amount and status, its facts, a timeline of its steps, and a button
 * that opens a support request already filled in. The record is looked up by id with the call that
 * lists withdrawals. Once it is on screen, WithdrawalKeys is told that it was opened.
 */
import { router, useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback } from 'react';
import { AgentApi, type WithdrawalRecord } from '@/core/api/agent';
import { WithdrawalKeys } from '@/core/purchase/withdrawalKeys';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { WithdrawalChip } from '@/partner/agent/earnings/CommissionChip';
import { EarningsHero } from '@/partner/agent/earnings/EarningsHero';
import { Timeline } from '@/partner/agent/earnings/Timeline';
import { WithdrawalFacts } from '@/partner/agent/earnings/WithdrawalFacts';
import { withdrawalReference, withdrawalSteps } from '@/partner/agent/earnings/withdrawals';
import { AgentButton } from '@/runtime/portal/AgentButton';
import { AgentCard } from '@/runtime/portal/AgentCard';
import { AgentLoadGate } from '@/runtime/portal/AgentLoadGate';
import { AgentSection } from '@/runtime/portal/AgentSection';
import { AgentShell } from '@/runtime/portal/AgentShell';
import { KV } from '@/runtime/portal/KV';
import { useListRecord } from '@/ui/detail/useListRecord';
import { Text } from '@/ui/Text';
import { agentType, colors } from '@/ui/theme';

/**
 * Loads the record and leaves the drawing to Withdrawal, which is mounted only with a record in
 * hand and so needs no checks for a missing one.
 */
export default function AgentWithdrawalDetail() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t } = useTranslation();
  // There is no call for a single withdrawal here: the list is loaded and the id picks the record
  // from it.
  const withdrawal = useListRecord(AgentApi.withdrawals, id, 'withdrawals');
  return (
    <AgentShell variant="drilldown" title={t('ernWdTitle')} onRefresh={withdrawal.reload}>
      <AgentLoadGate fresh {...withdrawal} what="earnings" rows={5}>
        {(record) => <Withdrawal record={record} />}
      </AgentLoadGate>
    </AgentShell>
  );
}

function Withdrawal({ record }: { record: WithdrawalRecord }) {
  const { t, td, date } = useTranslation();
  const { amount_minor, status, transaction_reference, requested_at } = record;
  const { estimated_settlement_at: due, estimated_settlement_text, failure_reason, reason } = record;
  // Serves both the timeline and the check below, so the two cannot disagree about the state.
  const steps = withdrawalSteps(record);
  // Over means that no step is left open: done, done, failed is over, while one step in any other
  // state is enough to say no. An empty list of steps would also count as over.
  const isOver = steps.every(({ state }) => state === 'done' || state === 'failed');
  useFocusEffect(
    useCallback(() => {
      // Runs when the page gains focus, and again if the record changes while it has it. A failure
      // is swallowed, because the page can be read without this note being kept.
      WithdrawalKeys.opened(record).catch(() => {});
    }, [record]),
  );
  // An exact time wins over the server's wording. Either is shown only while the withdrawal is not
  // over, since an expected date means nothing after that.
  const settlement = due ? date(due, true) : estimated_settlement_text;

  // Opens the support form under the payment category with the texts already written.
  const askSupport = () => {
    // One reference goes into the parameter, the subject and the body, so that support finds the
    // same withdrawal from each.
    const ref = withdrawalReference(record);
    const facts = { ref, amount: fcfa(amount_minor), date: date(requested_at, true) };
    router.push({
      pathname: '/support/new',
      params: {
        category: 'PAYMENT',
        reference: ref,
        subject: t('ernWdSupportSubject', { ref }),
        body: t('ernWdSupportBody', facts),
      },
    });
  };

  // The settlement and transaction lines appear only when there is something to say. A failed step
  // carries the first text that is not empty: failure_reason, then reason, then a standard
  // sentence; other steps carry no note.
  return (
    <>
      <EarningsHero amount={fcfa(amount_minor)}>
        <WithdrawalChip status={status} />
      </EarningsHero>
      <WithdrawalFacts withdrawal={record}>
        {settlement && !isOver && <KV label={t('ernWdSettlement')} value={settlement} />}
        {transaction_reference && <KV label={t('wdTransaction')} value={transaction_reference} />}
      </WithdrawalFacts>
      <AgentSection title={t('ernWdStatusTimeline')}>
        <AgentCard>
          <Timeline
            steps={steps.map(({ word, at, state }) => ({
              label: td(`withdrawalSt_${word}`, word),
              date: at && date(at, true),
              state,
              note: state === 'failed' ? failure_reason || reason || t('ernWdFailedBody') : null,
            }))}
          />
        </AgentCard>
      </AgentSection>
      <AgentButton variant="secondary" icon="headset" label={t('ernWdContact')} onPress={askSupport} />
      <Text color={colors.neutral600} style={agentType.secondary}>
        {t('wdNoFeeNotice')}
      </Text>
    </>
  );
}
