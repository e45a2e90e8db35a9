import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '../Text';
import { colors } from '../theme';
import { InlineFailure } from './InlineFailure';
import type { LoadState } from './useLoad';

interface Props<Data> {
  record: Pick<LoadState<Data>, 'data' | 'error' | 'reload'>;
  loadingLabel?: string;
  /** Said only when it is known that there is nothing. */
  empty: string;
  children: (data: NonNullable<Data>) => ReactNode;
}

/**
 * A part of a screen with a load of its own: loading, failed with a retry, none, or what it holds. `StatePanel` stands
 * for the content of a whole screen.
 */
export function InlineState<Data>({ record, loadingLabel, empty, children }: Props<Data>) {
  const { t } = useTranslation();
  const { data, error, reload } = record;
  const isKnown = data !== undefined;
  if (data != null && !(Array.isArray(data) && data.length === 0)) return children(data);
  if (!isKnown && error) return <InlineFailure error={error} onRetry={reload} />;
  return (
    <Text type="meta" color={colors.neutral600}>
      {isKnown ? empty : (loadingLabel ?? t('loading'))}
    </Text>
  );
}
