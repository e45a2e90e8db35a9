/*
 * Draws a list of commission lines below four sums, a comparison and a filter toolbar, from rows
 * that the parent passes in. `useListFilters` holds the filter state: the cards write its
 * `lifecycle` value, the toolbar works on the same object, and the shown lines are derived from it
 * at each render. Sums, stages, dates and owed amounts come from `commissionModel`, so a change to
 * what counts as paid or owed belongs there.
 */
import { StyleSheet, View } from 'react-native';
import type { CommissionRecord } from '@/core/api/partnerBook';
import { num } from '@/core/domain/num';
import { fcfa, withDecimals } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { EmptyState } from '@/ui/data/EmptyState';
import { FilterToolbar } from '@/ui/filters/FilterToolbar';
import type { InitialFilters } from '@/ui/filters/selection';
import { useListFilters } from '@/ui/filters/useListFilters';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { RecordRow } from '@/ui/kit/RecordRow';
import { ListRows } from '@/ui/list/ListRows';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { useColumns } from '@/ui/useColumns';
import {
  basisDate,
  basisOf,
  commissionTotals,
  kpiRows,
  owedAmount,
  periodComparison,
  runCommissions,
  stageOf,
} from '../commissions/commissionModel';
import { FigureText } from '../FigureText';
import { joined } from '../joined';
import { ledgerSections } from './ledgerSections';

interface Props {
  rows: readonly CommissionRecord[];
  /** False: some lines may look unpaid although they are not. */
  isWhole: boolean;
  /** Offers to tell the firm's people apart. */
  producers: boolean;
  initial?: InitialFilters;
}

/**
 * `value` is the lifecycle that a card sets as filter, `of` the field of the totals that it shows.
 * The two differ for `payable`, which reads `available`. The literal types from `as const` let
 * `of` index the totals directly.
 */
const CARDS = [
  { value: 'all', label: 'pcEarned', of: 'total' },
  { value: 'unpaid', label: 'pcUnpaid', of: 'unpaid' },
  { value: 'payable', label: 'pcLife_payable', of: 'available' },
  { value: 'paid', label: 'pcPaid', of: 'paid' },
] as const;

/** The firm's commissions: four sums that filter, and the lines behind them. */
export function CommissionLedger({ rows, isWhole, producers, initial }: Props) {
  const translator = useTranslation();
  const { t, td, date } = translator;
  const { row: grid, item } = useColumns({ minItem: 150 });
  const sections = ledgerSections(rows, translator, producers);
  const filters = useListFilters('broker.commissions', sections, initial);
  const { values, query } = filters;

  const shown = runCommissions(rows, values, query);
  // The cards sum what `kpiRows` returns, while `found` sums exactly the lines in the list. They
  // are kept apart because the text above the list has to agree with the lines below it.
  const sums = commissionTotals(kpiRows(rows, values, query));
  const found = commissionTotals(shown);
  const basis = basisOf(values, rows);
  // Only the first lifecycle value counts here, and no value is read as `all`, so that card is
  // marked when nothing has been chosen.
  const lifecycle = values.lifecycle?.[0] ?? 'all';
  // Undefined for `all` and for a lifecycle without a card. The text above the list then adds
  // estimates to the total: 10,000 in total and 2,000 estimated give 12,000. With `paid` chosen it
  // shows `found.paid` alone.
  const card = CARDS.find(({ value }) => value === lifecycle && value !== 'all');

  // The name falls through empty strings as well as null, because of `||`. The set drops the
  // second status word when it equals the first. The outstanding amount appears only on a line
  // that is partly paid: 6,000 paid with 4,000 owed shows 4,000, while a line with nothing paid
  // leaves it out. The date follows the same basis that is named above the list.
  const draw = (line: CommissionRecord) => {
    const owed = owedAmount(line);
    // A sale has a product before it has a policy; an adjustment has neither.
    const name = line.policy_number || line.reason || line.product_name || t('agCommissionAdjustment');
    // Most states have the word of their stage.
    const states = new Set([
      t(`pcStage_${stageOf(line)}`),
      td(`commissionStatus_${line.status}`, line.status),
    ]);
    return (
      <RecordRow
        icon="coins"
        title={`${fcfa(line.amount_minor)} · ${name}`}
        subtitle={joined(
          line.customer_name,
          line.carrier_name,
          line.producer_name,
          date(basisDate(line, basis)),
          owed > 0 && (num(line.paid_minor) ?? 0) > 0 && t('pcOutstanding', { amount: fcfa(owed) }),
        )}
        status={joined(...states)}
        to={{ pathname: '/broker/commissions/[id]', params: { id: line.id, kind: 'accrual' } }}
      />
    );
  };

  return (
    <View style={styles.ledger}>
      {!isWhole && (
        <Text type="meta" role="alert" color={colors.warningText}>
          {t('dtStaleNoTime')}
        </Text>
      )}
      <View style={grid}>
        {CARDS.map(({ value, label, of }) => {
          // Pressing a card keeps the other filters and replaces `lifecycle` alone. Pressing the
          // chosen card sets the same value again and does not switch it off; the `all` card
          // widens the list.
          const amount = fcfa(sums[of]);
          return (
            <Card
              key={value}
              style={[item, value === lifecycle && styles.chosen]}
              accessibilityLabel={t('pcKpiA11y', { label: t(label), amount })}
              onPress={() => filters.setValues({ ...values, lifecycle: [value] })}
            >
              <Text type="meta" color={colors.neutral600}>
                {t(label)}
              </Text>
              <FigureText value={amount} />
            </Card>
          );
        })}
      </View>
      {sums.estimated > 0 && (
        <Text color={colors.neutral600}>{t('pcEstimatedNote', { amount: fcfa(sums.estimated) })}</Text>
      )}
      <Comparison {...periodComparison(rows, values, query)} />
      <FilterToolbar
        filled
        filters={filters}
        sections={sections}
        count={(candidate) => runCommissions(rows, candidate, filters.text).length}
        placeholder={t('pcSearch')}
        subtitle={t('pcFiltersSubtitle')}
      />
      <Text type="meta" color={colors.neutral600} aria-live="polite">
        {joined(
          t('pcShowing', { n: shown.length, total: rows.length, basis: t(`pcBasis_${basis}`) }),
          shown.length > 0 &&
            t('pcShownTotal', { amount: fcfa(card ? found[card.of] : found.total + found.estimated) }),
        )}
      </Text>
      {shown.length > 0 ? (
        <ListRows rows={shown} keyOf={({ id }) => id} draw={draw} apart={false} />
      ) : (
        <EmptyState
          title={t('pcNoMatch')}
          message={t('fltNoMatchesBody')}
          action={t('fltClearAll')}
          onPress={filters.clear}
        />
      )}
    </View>
  );
}

/** Against the period before; nothing while no period is chosen. */
function Comparison({ previous, change = null }: { previous?: number; change?: number | null }) {
  const { t, language } = useTranslation();
  // Tests for undefined and not for a falsy value, so a previous period with a sum of 0 is still
  // compared.
  if (previous === undefined) return null;
  const fell = change !== null && change < 0;
  // A change of 12.5 gets a plus and one decimal, 8 a plus and none, and 0 no sign at all. Null,
  // where there is no percentage to give, becomes a dash without a percent sign. The no-break
  // space keeps the number and its sign on one line.
  const inPercent =
    change === null
      ? '—'
      : `${change > 0 ? '+' : ''}${withDecimals(change, Number.isInteger(change) ? 0 : 1, language)}\u00A0%`;
  return (
    <View style={styles.comparison}>
      <Icon
        name={fell ? 'trending-down' : 'trending-up'}
        color={fell ? colors.dangerText : colors.successText}
      />
      <Text>{t('pcCompare', { amount: fcfa(previous), change: inPercent })}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  ledger: { gap: space.x4 },
  chosen: { borderColor: colors.blue600, borderWidth: 2 },
  comparison: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
});
