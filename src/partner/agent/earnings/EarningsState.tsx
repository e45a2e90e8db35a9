import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentEmptyState } from '@/runtime/portal/AgentEmptyState';
import { AgentSkeleton } from '@/runtime/portal/AgentSkeleton';
import type { LoadState } from '@/ui/data/useLoad';

interface Props<Data> {
  state: Omit<LoadState<Data>, 'setData'>;
  /** How many rows stand in for what is still to come. */
  rows?: number;
  onRetry?: () => unknown;
  /** A record that cannot be loaded again is not shown as it was: its state may be another by now. */
  fresh?: boolean;
  children: (data: NonNullable<Data>) => ReactNode;
}

/** What an earnings screen shows: its records, or that they come, failed to come or do not exist. */
export function EarningsState<Data>({ state, rows = 5, onRetry, fresh, children }: Props<Data>) {
  const { t } = useTranslation();
  const { data, loading, error, reload } = state;
  const failed = Boolean(error) && !loading;
  if (data !== undefined && data !== null && !(fresh && failed)) return children(data);
  if (loading) return <AgentSkeleton rows={rows} />;
  if (failed) {
    return (
      <AgentEmptyState
        failed
        icon="cloud-off"
        title={t('ernLoadError')}
        body={t('loadErrorBody')}
        actionLabel={t('ernRetry')}
        onAction={onRetry ?? reload}
      />
    );
  }
  return <AgentEmptyState icon="file-question-mark" title={t('pdNotFound')} body={t('ernNotFound')} />;
}
