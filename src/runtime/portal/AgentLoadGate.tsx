import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentEmptyState } from './AgentEmptyState';
import { AgentSkeleton } from './AgentSkeleton';

interface Props<Data> {
  loading: boolean;
  error?: unknown;
  data: Data | null | undefined;
  /** Comes with the load state: `<AgentLoadGate {...useLoad(...)}>`. */
  reload: () => unknown;
  /** How many stand in for the content. */
  rows?: number;
  children: (data: NonNullable<Data>) => ReactNode;
}

/** What an agent's screen shows: its data as soon as there is any, until then that it comes or failed. */
export function AgentLoadGate<Data>({ loading, error, data, reload, rows = 4, children }: Props<Data>) {
  const { t } = useTranslation();
  if (data !== undefined && data !== null) return children(data);
  if (loading || !error) return <AgentSkeleton rows={rows} />;
  return (
    <AgentEmptyState
      failed
      icon="cloud-off"
      title={t('loadErrorTitle')}
      body={t('loadErrorBody')}
      actionLabel={t('retry')}
      onAction={reload}
    />
  );
}
