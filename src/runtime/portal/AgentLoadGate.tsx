import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import type { IconName } from '@/ui/kit/iconPaths';
import { AgentEmptyState } from './AgentEmptyState';
import { AgentSkeleton } from './AgentSkeleton';

const FAILED = {
  information: { title: 'loadErrorTitle', retry: 'retry' },
  earnings: { title: 'ernLoadError', retry: 'ernRetry' },
} as const;

interface Props<Data> {
  loading: boolean;
  error?: unknown;
  data: Data | null | undefined;
  /** Comes with the load state: `<AgentLoadGate {...useLoad(...)}>`. */
  reload: () => unknown;
  /** What is said to have failed. */
  what?: keyof typeof FAILED;
  /** How many rows stand in for the content. */
  rows?: number;
  /** A record that cannot be loaded again is not shown as it was: its state may be another by now. */
  fresh?: boolean;
  /** For a record that does not exist. */
  missing?: { icon: IconName; title: string; body: string };
  children: (data: NonNullable<Data>) => ReactNode;
}

/** What an agent's screen shows: its data as soon as there is any, else that it comes, failed to come or is not there. */
export function AgentLoadGate<Data>({
  loading,
  error,
  data,
  reload,
  what = 'information',
  rows = 4,
  fresh = false,
  missing,
  children,
}: Props<Data>) {
  const { t } = useTranslation();
  const failed = Boolean(error) && !loading;
  if (data !== undefined && data !== null && !(fresh && failed)) return children(data);
  if (failed) {
    return (
      <AgentEmptyState
        failed
        icon="cloud-off"
        title={t(FAILED[what].title)}
        body={t('loadErrorBody')}
        actionLabel={t(FAILED[what].retry)}
        onAction={reload}
      />
    );
  }
  if (loading || data === undefined) return <AgentSkeleton rows={rows} />;
  return (
    <AgentEmptyState
      {...(missing ?? { icon: 'file-question-mark', title: t('pdNotFound'), body: t('ernNotFound') })}
    />
  );
}
