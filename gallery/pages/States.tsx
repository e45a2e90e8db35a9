/*
 * Shows what a screen draws in place of its content: loading, failed or empty. Nothing is fetched;
 * the errors are built by hand while rendering.
 */
import { ApiError } from '@/core/apiError';
import { useTranslation } from '@/i18n/useTranslation';
import { EmptyState } from '@/ui/data/EmptyState';
import { ErrorState } from '@/ui/data/ErrorState';
import { InlineLoading } from '@/ui/data/InlineLoading';
import { LoadingState } from '@/ui/data/LoadingState';
import { Sample, Samples } from '../Samples';

export function States() {
  const { t } = useTranslation();
  // The connection error has status 0 and a code of its own, and comes with a retry handler. The
  // plain error has neither code nor message, and no handler, so ErrorState must manage without
  // them.
  return (
    <Samples title="States">
      <Sample name="loading">
        <LoadingState />
        <InlineLoading />
      </Sample>
      <Sample name="no connection">
        <ErrorState error={new ApiError(0, 'NETWORK_UNAVAILABLE', '')} onRetry={() => {}} />
      </Sample>
      <Sample name="any other failure">
        <ErrorState error={new Error()} />
      </Sample>
      <Sample name="empty">
        <EmptyState title={t('emptyDefaultTitle')} message={t('emptyDefaultBody')} action={t('refresh')} />
      </Sample>
    </Samples>
  );
}
