import { type ReactElement, type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { colon, fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { SectionHeading } from '../brand/SectionHeading';
import { EmptyState } from '../data/EmptyState';
import { RecordList } from '../data/RecordList';
import { FilterToolbar } from '../filters/FilterToolbar';
import type { FilterValues } from '../filters/filterTypes';
import { totals } from '../filters/totals';
import { RecordRow, type RecordRowProps } from '../kit/RecordRow';
import { Text } from '../Text';
import { space } from '../theme';
import { ListRows } from './ListRows';
import { type ListFilterOptions, useFilteredRows } from './useFilteredRows';

interface Group<Row> {
  title?: string;
  rows: readonly Row[];
}

export interface FilteredListProps<Row> extends ListFilterOptions<Row> {
  rows: readonly Row[];
  /** A row's texts; rows stand together in one card. */
  row?: (row: Row) => RecordRowProps;
  /**
   * In place of `row`: a card of the list's own for each record. Cards are used again for other records as the
   * list scrolls: one with a state of its own, like a text that is typed into it, needs a key.
   */
  render?: (row: Row) => ReactElement;
  keyOf?: (row: Row) => string;
  /** Puts the shown rows under headings. */
  groups?: (shown: readonly Row[], values: FilterValues) => readonly Group<Row>[];
  /** In hundredths; puts the total of the shown rows above them. */
  amount?: (row: Row) => unknown;
  /** How the total is written, where not as in the partners' lists. */
  money?: (minor: number) => string;
  totalLabel?: (money: string, count: number) => string;
  placeholder?: string;
  /** Of the sheet with all filters. */
  filtersSubtitle?: string;
  /** Above the search, between filters and rows, and after the last row. */
  above?: ReactNode;
  below?: ReactNode | ((shown: readonly Row[], isFiltered: boolean) => ReactNode);
  footer?: ReactElement;
  /** One of several lists in a screen that scrolls; a list by itself fills the screen and scrolls. */
  inline?: boolean;
  refreshing?: boolean;
  onRefresh?: () => unknown;
  onEndReached?: () => unknown;
  /** Brings in the rows that are still missing, so that filters and search look at all of them. */
  loadRest?: () => unknown;
  /** Stands in place of filters and rows while there are none to show. */
  instead?: ReactElement | null;
  emptyTitle?: string;
  emptyMessage?: string;
  emptyAction?: string;
}

/** Records with search, filters, orders and totals. It loads nothing: `ListScreen` does. */
export function FilteredList<Row extends object>(props: FilteredListProps<Row>) {
  const { list, rows, spec, row, render, amount, totalLabel, above, below, footer, instead, inline } = props;
  const { t, language } = useTranslation();
  const { filters, sections, shown: found, count } = useFilteredRows(rows, props);
  const groups = props.groups?.(found, filters.values) ?? [{ rows: found }];
  const shown = groups.flatMap((group) => group.rows);
  const keyOf = props.keyOf ?? idOf;
  const draw = (record: Row) => {
    const drawn = render?.(record) ?? <RecordRow title="" {...row?.(record)} />;
    const title = groups.find((group) => group.rows[0] === record)?.title;
    if (!title) return drawn;
    return (
      <View style={styles.group}>
        <SectionHeading title={title} />
        {drawn}
      </View>
    );
  };
  const money = amount && shown.length > 0 ? (props.money ?? fcfa)(totals(shown, amount).total) : null;

  const { loadRest } = props;
  const wantsRest = Boolean(loadRest) && filters.active;
  const bringRest = useEffectEvent(() => void loadRest?.());
  useEffect(() => {
    if (wantsRest) bringRest();
  }, [wantsRest]);

  const hasFilters = !instead && (Boolean(props.search) || sections.length > 0);

  const header = (
    <>
      {above}
      {hasFilters && (
        <FilterToolbar
          filled
          filters={filters}
          sections={sections}
          count={count}
          placeholder={props.placeholder}
          subtitle={props.filtersSubtitle}
          // A customer's own few records are counted only while something filters them.
          resultCount={spec || filters.active ? shown.length : undefined}
        />
      )}
      {money !== null && !instead && (
        <Text type="label" aria-live="polite">
          {totalLabel?.(money, shown.length) ??
            t('fltTotalFiltered', { count: shown.length }) + colon(language) + money}
        </Text>
      )}
      {!instead && (typeof below === 'function' ? below(shown, filters.active) : below)}
    </>
  );
  const empty = instead ?? (
    <EmptyState
      title={props.emptyTitle ?? t('fltNoMatches')}
      message={props.emptyMessage ?? t('fltNoMatchesBody')}
      action={props.emptyAction ?? t('fltClearAll')}
      onPress={filters.clear}
    />
  );

  if (inline) {
    return (
      <View style={styles.inline}>
        {header}
        {instead || shown.length === 0 ? (
          empty
        ) : (
          <ListRows rows={shown} keyOf={keyOf} draw={draw} apart={!row} />
        )}
        {footer}
      </View>
    );
  }
  return (
    <RecordList
      // A link asks for other rows than those among which the list was left.
      listKey={props.initial ? undefined : list}
      rows={instead ? [] : shown}
      question={[filters.values, filters.query]}
      keyOf={keyOf}
      renderRow={({ item }) => draw(item)}
      joined={Boolean(row)}
      header={header}
      footer={footer}
      empty={empty}
      refreshing={props.refreshing}
      onRefresh={props.onRefresh}
      onEndReached={props.onEndReached}
    />
  );
}

const idOf = (row: object) => String((row as { id?: unknown }).id);

const styles = StyleSheet.create({ inline: { gap: space.x4 }, group: { gap: space.x3 } });
