import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '../brand/BrandHeader';
import { EmptyState } from '../data/EmptyState';
import { ErrorCard } from '../data/ErrorCard';
import { ErrorState } from '../data/ErrorState';
import { LoadingState } from '../data/LoadingState';
import { LoadMore } from '../data/LoadMore';
import type { LoadState } from '../data/useLoad';
import type { PagedListState } from '../data/usePagedList';
import { StaleNote } from '../detail/StaleNote';
import { Screen } from '../kit/Screen';
import { Text } from '../Text';
import { colors } from '../theme';
import { FilteredList, type FilteredListProps } from './FilteredList';

type Records<Row> = Omit<LoadState<readonly Row[]>, 'setData'> | PagedListState<Row>;

interface Props<Row> extends Omit<FilteredListProps<Row>, 'rows' | 'inline' | 'instead'> {
  title: string;
  subtitle?: string;
  /** What `useLoad` or `usePagedList` gives. */
  records: Records<Row>;
  loadingLabel?: string;
  /** In place of the general words, for a failure that says nothing itself. */
  failedLabel?: string;
  /** For a list without any record; `emptyTitle` and its sisters speak of filters that leave none. */
  noneTitle?: string;
  noneMessage?: string;
  noneAction?: string;
  onNone?: () => unknown;
  /** In place of the usual header. */
  header?: ReactNode;
  /** Without the arrow back: a tab. */
  back?: boolean;
  /** Stays at the bottom edge, like a portal's tabs. */
  bar?: ReactNode;
}

/** A screen with one list: loading, failing, empty, filtered, and back where it was left. */
export function ListScreen<Row extends object>({
  title,
  subtitle,
  records,
  loadingLabel,
  failedLabel,
  noneTitle,
  noneMessage,
  noneAction,
  onNone,
  header,
  back,
  bar,
  above,
  ...list
}: Props<Row>) {
  const { t } = useTranslation();
  const { loading, reload } = records;
  const isPaged = 'items' in records;
  const rows = isPaged ? records.items : records.data;
  const paged = isPaged && records.hasMore ? records : null;
  // After a failure further pages come only from the button.
  const goesOn = paged && !paged.moreError ? paged : null;
  const isIdle = !loading && !paged?.fetchingAll;

  const isEmpty = !rows?.length;
  const isKnown = isPaged ? !loading && !records.error && !paged : rows !== undefined;
  const error = records.error ?? (isEmpty ? paged?.moreError : undefined);
  const retry = records.error || !paged ? reload : paged.loadMore;

  // The first pages may hold nothing that this list shows.
  const seeksFirst = isEmpty && isIdle && goesOn?.loadingMore === false;
  const seekFirst = useEffectEvent(() => void goesOn?.loadMore());
  useEffect(() => {
    if (seeksFirst) seekFirst();
  }, [seeksFirst]);

  let instead = null;
  if (isEmpty) {
    instead = isKnown ? (
      <EmptyState
        title={noneTitle ?? t('emptyDefaultTitle')}
        message={noneMessage ?? t('emptyDefaultBody')}
        action={noneAction ?? t('refresh')}
        onPress={onNone ?? reload}
      />
    ) : loading || !error ? (
      <LoadingState label={loadingLabel} />
    ) : failedLabel ? (
      <ErrorCard error={error} fallback={failedLabel} onRetry={() => void retry()} />
    ) : (
      <ErrorState error={error} onRetry={retry} />
    );
  }
  const more = paged && !isEmpty && (
    <LoadMore
      hasMore
      loading={paged.loadingMore || paged.fetchingAll}
      error={paged.moreError}
      onPress={() => void paged.loadMore()}
    />
  );

  return (
    <Screen scroll={false} footer={bar}>
      <FilteredList
        {...list}
        rows={rows ?? []}
        instead={instead}
        above={
          <>
            {header ?? <BrandHeader title={title} subtitle={subtitle} back={back} />}
            <StaleNote record={{ ...records, data: isKnown || !isEmpty ? rows : undefined }} />
            {above}
            {paged?.fetchingAll && (
              <Text type="meta" aria-live="polite" color={colors.neutral600}>
                {t('fltLoadingAll')}
              </Text>
            )}
          </>
        }
        footer={
          <>
            {more}
            {list.footer}
          </>
        }
        refreshing={loading && !isEmpty}
        onRefresh={reload}
        loadRest={isIdle ? goesOn?.loadAll : undefined}
        onEndReached={goesOn?.loadMore}
      />
    </Screen>
  );
}
