import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { EmptyState } from './EmptyState';
import { ErrorState } from './ErrorState';
import { LoadingState } from './LoadingState';

interface Props<Data> {
  loading: boolean;
  error?: unknown;
  data: Data | undefined;
  /** Comes with the load state; what "Retry" and "Refresh" do unless the screen says otherwise. */
  reload?: () => unknown;
  onRetry?: () => unknown;
  /** What is not there is always empty; by default a list without elements is too. */
  isEmpty?: (data: NonNullable<Data>) => boolean;
  emptyTitle?: string;
  emptyMessage?: string;
  emptyAction?: string;
  onEmptyAction?: () => unknown;
  loadingLabel?: string;
  children: (data: NonNullable<Data>) => ReactNode;
}

const hasNoRows = (data: unknown) => Array.isArray(data) && data.length === 0;

/**
 * A screen's content once its data is there, and until then what is known: `<StatePanel {...useLoad(...)}>`.
 * Data that has arrived stays on screen while it is loaded again, and when that fails.
 */
export function StatePanel<Data>({
  error,
  data,
  reload,
  onRetry = reload,
  isEmpty = hasNoRows,
  emptyTitle,
  emptyMessage,
  emptyAction,
  onEmptyAction = onRetry,
  loading,
  loadingLabel,
  children,
}: Props<Data>) {
  const { t } = useTranslation();
  if (data === undefined) {
    const failed = !loading && error !== undefined && error !== null;
    return failed ? <ErrorState error={error} onRetry={onRetry} /> : <LoadingState label={loadingLabel} />;
  }
  if (data === null || isEmpty(data)) {
    return (
      <EmptyState
        title={emptyTitle ?? t('emptyDefaultTitle')}
        message={emptyMessage ?? t('emptyDefaultBody')}
        action={emptyAction ?? t('refresh')}
        onPress={onEmptyAction}
      />
    );
  }
  return children(data);
}
