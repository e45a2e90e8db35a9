/*
 * Shows the wallet's commissions with a search bar, a filter sheet, a count of what is left and
 * the list itself. Filter and search state come from the parent, which also does the filtering and
 * hands in both the full and the filtered list. Changes made here go to the setters in filters and
 * return as a new listed. Only the number of rows drawn is kept here.
 */
import { router } from 'expo-router';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CommissionRecord } from '@/core/api/partnerBook';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentButton } from '@/runtime/portal/AgentButton';
import { AgentCard } from '@/runtime/portal/AgentCard';
import { AgentEmptyState } from '@/runtime/portal/AgentEmptyState';
import { AgentSection } from '@/runtime/portal/AgentSection';
import { SearchBar } from '@/ui/filters/SearchBar';
import type { ListFilterState } from '@/ui/filters/useListFilters';
import { Press } from '@/ui/kit/Press';
import { Text } from '@/ui/Text';
import { agentLayout, agentType, colors } from '@/ui/theme';
import { CommissionItem } from './CommissionItem';
import { EarningsFiltersSheet } from './EarningsFiltersSheet';
import { periodOf, walletFilterCount } from './wallet';

/** The wallet scrolls as a whole: a long list shows its others on demand. */
const DRAWN_AT_ONCE = 40;

interface Props {
  /** All commissions, and those that the filters leave. */
  rows: readonly CommissionRecord[];
  /**
   * Compared with rows to choose the empty message: no rows at all means that there are no
   * commissions, while rows without any listed means that the filters match none.
   */
  listed: readonly CommissionRecord[];
  filters: ListFilterState;
}

export function WalletCommissions({ rows, listed, filters }: Props) {
  const { t } = useTranslation();
  // Grows by 40 with each press: of 95 listed rows it draws 40, then 80, then all 95, and the
  // button goes once the limit is no longer exceeded. Changed filters leave a raised limit as it
  // is.
  const [limit, setLimit] = useState(DRAWN_AT_ONCE);
  // The bar edits text, while the filter sheet and the line with the count go by query.
  const { values, setValues, text, setText, query } = filters;
  // Wrapped in an array because filter values are lists; the sheet gets it in place of whatever
  // period values holds.
  const period = [periodOf(values)];
  const count = walletFilterCount(values);
  // Replaces all the filter values, so every filter but the period is dropped, and the search text
  // with them. The link beside the count keeps the current period; the button of the empty list
  // passes 'any', since the period itself may be what leaves nothing.
  const keepOnly = (kept: readonly string[]) => {
    setValues({ period: kept });
    setText('');
  };

  // A search of nothing but spaces does not bring up the line with the count. The list is cut by
  // limit only when drawn, so that line counts every match.
  return (
    <>
      <SearchBar
        value={text}
        onChangeText={setText}
        placeholder={t('ernSearch')}
        label={t('ernSearch')}
        clearLabel={t('clearSearch')}
        onFilter={() => filters.setOpen(true)}
        filterLabel={t('ernFilters')}
        filterCount={count}
      />
      <EarningsFiltersSheet
        visible={filters.open}
        onClose={() => filters.setOpen(false)}
        rows={rows}
        value={{ ...values, period }}
        onApply={setValues}
        text={query}
      />
      {(count > 0 || query.trim() !== '') && (
        <View style={styles.result}>
          <Text aria-live="polite" color={colors.neutral600} style={[agentType.secondary, styles.count]}>
            {t('ernShowing', { n: listed.length, total: rows.length })}
          </Text>
          <Press onPress={() => keepOnly(period)} style={styles.clear}>
            <Text color={colors.blue700} style={agentType.cardTitle}>
              {t('ernClear')}
            </Text>
          </Press>
        </View>
      )}
      <AgentSection title={t('ernCommissions')}>
        {rows.length === 0 ? (
          <AgentEmptyState icon="coins" title={t('ernNoCommissions')} body={t('ernNoCommissionsBody')} />
        ) : listed.length === 0 ? (
          <AgentEmptyState
            icon="search"
            title={t('ernNoMatch')}
            body={t('ernNoMatchBody')}
            actionLabel={t('ernClear')}
            onAction={() => keepOnly(['any'])}
          />
        ) : (
          <AgentCard padded={false}>
            {listed.slice(0, limit).map((row, index) => (
              <CommissionItem
                key={row.id}
                first={index === 0}
                row={row}
                onPress={() => router.push({ pathname: '/agent/commissions/[id]', params: { id: row.id } })}
              />
            ))}
          </AgentCard>
        )}
        {listed.length > limit && (
          <AgentButton
            variant="secondary"
            label={t('loadMore')}
            onPress={() => setLimit(limit + DRAWN_AT_ONCE)}
          />
        )}
      </AgentSection>
    </>
  );
}

const styles = StyleSheet.create({
  result: { flexDirection: 'row', alignItems: 'center', gap: agentLayout.rowGap },
  count: { flex: 1 },
  clear: { minHeight: agentLayout.touchTarget, justifyContent: 'center' },
});
