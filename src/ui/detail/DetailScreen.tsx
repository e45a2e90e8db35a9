import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { BrandHeader } from '../brand/BrandHeader';
import { EmptyState } from '../data/EmptyState';
import { ErrorCard } from '../data/ErrorCard';
import { ErrorState } from '../data/ErrorState';
import { LoadingState } from '../data/LoadingState';
import type { LoadState } from '../data/useLoad';
import { Screen } from '../kit/Screen';
import { DetailFailure } from './DetailFailure';
import { StaleNote } from './StaleNote';

interface Props<Data> {
  title: string;
  subtitle?: string | ((record: NonNullable<Data>) => string | undefined);
  /** What `useLoad` gives; it loads another record when the id among its `deps` changes. */
  record: Omit<LoadState<Data>, 'setData'>;
  loadingLabel?: string;
  /** In place of the general words, for a failure that says nothing itself. */
  failedLabel?: string;
  /** By default null is a record that does not exist. */
  isMissing?: (record: Data) => boolean;
  missingTitle?: string;
  missingMessage?: string;
  /** False where asking again finds nothing either. */
  retryMissing?: boolean;
  /** For partners: tells forbidden, missing, offline and other failures apart, and says when data is old. */
  partner?: boolean;
  /** Between the header and the record, whatever became of it. */
  above?: ReactNode;
  /** At the bottom edge. */
  footer?: (record: NonNullable<Data>) => ReactNode;
  /** In place of the usual header. */
  header?: ReactNode;
  children: (record: NonNullable<Data>) => ReactNode;
}

/** A screen with one record: loading, failed, missing, and then what it says. */
export function DetailScreen<Data>({
  title,
  subtitle,
  record,
  loadingLabel,
  failedLabel,
  isMissing = (data) => data === null,
  missingTitle,
  missingMessage,
  retryMissing = true,
  partner = false,
  above,
  footer,
  header,
  children,
}: Props<Data>) {
  const { t } = useTranslation();
  const { data, loading, error, reload } = record;
  const isThere = data !== undefined && data !== null && !isMissing(data);
  const line =
    typeof subtitle === 'function' ? (isThere ? subtitle(data as NonNullable<Data>) : undefined) : subtitle;

  const content = () => {
    if (isThere) return children(data as NonNullable<Data>);
    if (data === undefined) {
      if (loading || !error) return <LoadingState label={loadingLabel} />;
      return partner ? (
        <DetailFailure error={error} onRetry={reload} />
      ) : failedLabel ? (
        <ErrorCard error={error} fallback={failedLabel} onRetry={() => void reload()} />
      ) : (
        <ErrorState error={error} onRetry={reload} />
      );
    }
    if (partner) return <DetailFailure kind="missing" onRetry={reload} />;
    return (
      <EmptyState
        title={missingTitle ?? t('dtMissingTitle')}
        message={missingMessage ?? t('dtMissingBody')}
        action={retryMissing ? t('retry') : undefined}
        onPress={reload}
      />
    );
  };

  return (
    <Screen onRefresh={reload} footer={isThere ? footer?.(data as NonNullable<Data>) : undefined}>
      {header ?? <BrandHeader title={title} subtitle={line} />}
      {above}
      <StaleNote record={record} partner={partner} />
      {content()}
    </Screen>
  );
}
