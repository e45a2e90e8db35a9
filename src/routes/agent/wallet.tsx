/*
 * Shows what the agent has earned, what can be withdrawn, and the history of both. The commission
 * ledger and the withdrawals are loaded separately: the ledger opens the page, while missing
 * withdrawals turn the sums that depend on them into a dash. One set of filter values drives the
 * period button, two of the tiles and the commission list. The other two tiles hold their own
 * selection, which goes to the withdrawal history.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AgentApi } from '@/core/api/agent';
import { AgentWorkspaceApi } from '@/core/api/agentWorkspace';
import { colon, fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { EarningsHero } from '@/partner/agent/earnings/EarningsHero';
import { EarningsTiles } from '@/partner/agent/earnings/EarningsTiles';
import type { PaidOutTile } from '@/partner/agent/earnings/earnings';
import { PeriodButton } from '@/partner/agent/earnings/PeriodButton';
import { WalletCommissions } from '@/partner/agent/earnings/WalletCommissions';
import { WithdrawalHistory } from '@/partner/agent/earnings/WithdrawalHistory';
import {
  isTileOn,
  periodLabel,
  periodOf,
  type TileFilter,
  toggleTile,
  walletOf,
} from '@/partner/agent/earnings/wallet';
import { amountUnderWay, availableToWithdraw } from '@/partner/agent/earnings/withdrawals';
import { together } from '@/partner/together';
import { AgentButton } from '@/runtime/portal/AgentButton';
import { AgentLoadGate } from '@/runtime/portal/AgentLoadGate';
import { AgentShell } from '@/runtime/portal/AgentShell';
import { useLoad } from '@/ui/data/useLoad';
import { StaleNote } from '@/ui/detail/StaleNote';
import { filtersFromParams } from '@/ui/filters/selection';
import { useListFilters } from '@/ui/filters/useListFilters';
import { Text } from '@/ui/Text';
import { agentColors, agentLayout, agentType, colors, space } from '@/ui/theme';

export default function AgentEarnings() {
  const { t, td, language } = useTranslation();
  const ledger = useLoad(AgentWorkspaceApi.commissionLedger, [], 'commissions');
  const withdrawals = useLoad(AgentApi.withdrawals, [], 'withdrawals');
  // Starts from the filters in the route's parameters, so a link can open the page with a filter
  // already set.
  const filters = useListFilters('agent-earnings', [], filtersFromParams(useLocalSearchParams()));
  // Kept apart from the filters because these tiles concern withdrawals, not commissions; null
  // means that neither tile is selected.
  const [paidOut, setPaidOut] = useState<PaidOutTile | null>(null);
  // Treats both loads as one record for the stale note and for reloading, so that a refresh does
  // not renew one half of the figures alone.
  const all = together(withdrawals, ledger);
  const { values, setValues, query } = filters;
  const period = periodLabel(td, periodOf(values));
  // Comes to nothing while the withdrawals are missing, and the line about money under way is then
  // left out.
  const underWay = amountUnderWay(withdrawals.data ?? []);
  // For sums that need the withdrawals. Before they are there the amount would be computed from an
  // empty list and look like a real figure, so a dash is shown; with them, a sum of 0 is printed
  // as 0.
  const countingWithdrawals = (amount: number) => (withdrawals.data ? fcfa(amount) : '—');

  // A tile that filters the commissions. Whether it is selected is read from the filter values,
  // not stored, so it stays in step when the filters are changed elsewhere.
  const tile = (key: TileFilter, label: string, amount: string) => ({
    key,
    label,
    amount,
    selected: isTileOn(values, key),
    onPress: () => setValues(toggleTile(values, key)),
  });
  // A tile that selects withdrawals, with its amount hidden behind a dash until they are loaded.
  const paidOutTile = (key: PaidOutTile, label: string, amount: number) => ({
    key,
    label,
    amount: countingWithdrawals(amount),
    selected: paidOut === key,
    // A second press on the selected tile clears it; a press on the other tile moves the
    // selection, so both are never on together.
    onPress: () => setPaidOut(paidOut === key ? null : key),
  });

  // The load gate gets the ledger's state but the reload of both loads. Picking a period replaces
  // that one filter value and leaves the others as they are.
  return (
    <AgentShell onRefresh={all.reload}>
      <View style={styles.head}>
        <View style={styles.titles}>
          <Text role="heading" aria-level={1} color={agentColors.heading} style={agentType.screenTitle}>
            {t('ernTitle')}
          </Text>
          <Text color={colors.neutral600} style={agentType.secondary}>
            {t('ernSubtitle')}
          </Text>
        </View>
        <PeriodButton
          period={periodOf(values)}
          onPick={(picked) => setValues({ ...values, period: [picked] })}
        />
      </View>
      <StaleNote record={all} />
      <AgentLoadGate {...ledger} what="earnings" reload={all.reload}>
        {(rows) => {
          // Sums and list come from one call with the same filter values and search. Missing
          // withdrawals count as an empty list here, which is why the sums that rest on them go
          // through countingWithdrawals.
          const { summary, listed } = walletOf(rows, withdrawals.data ?? [], values, query);
          const total = fcfa(summary.total);
          // Computed from all ledger rows, without the filters: narrowing the period may change
          // the tiles, but not what this line says can be withdrawn.
          const available = countingWithdrawals(availableToWithdraw(rows, withdrawals.data ?? []));
          return (
            <>
              <EarningsHero
                title={t('ernTotalEarned')}
                amount={total}
                note={period}
                label={`${t('ernTotalEarned')}${colon(language)}${total}, ${period}`}
              />
              <EarningsTiles
                tiles={[
                  tile('available', t('ernAvailable'), countingWithdrawals(summary.available)),
                  tile('pending', t('ernPending'), fcfa(summary.pending)),
                  paidOutTile('paid_month', t('ernPaidMonth'), summary.paidMonth),
                  paidOutTile('withdrawn', t('ernWithdrawn'), summary.withdrawn),
                ]}
              />
              <View style={styles.withdrawal}>
                <Text color={agentColors.heading} style={agentType.cardTitle}>
                  {`${t('ernWdAvailable')}${colon(language)}${available}`}
                </Text>
                {underWay > 0 && (
                  <Text color={colors.neutral600} style={agentType.secondary}>
                    {t('ernWdUnderWay', { amount: fcfa(underWay) })}
                  </Text>
                )}
                <AgentButton
                  label={t('ernRequestWithdrawal')}
                  onPress={() => router.push('/agent/withdrawal')}
                />
              </View>
              <WalletCommissions rows={rows} listed={listed} filters={filters} />
              <WithdrawalHistory withdrawals={withdrawals} countedBy={paidOut} />
            </>
          );
        }}
      </AgentLoadGate>
    </AgentShell>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: agentLayout.rowGap },
  titles: { flex: 1 },
  withdrawal: { gap: space.x3 },
});
