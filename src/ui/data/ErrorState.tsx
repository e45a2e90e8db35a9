import { ApiError } from '@/core/apiError';
import { apiErrorCopyKey } from '@/i18n/apiErrorCopy';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '../kit/Button';
import { StateNotice } from './StateNotice';

interface Props {
  error: unknown;
  /** Takes the place of what the error would say. */
  message?: string;
  onRetry?: () => unknown;
}

/** The app's own text for a known code or a missing record; never the server's words. */
function ownMessage(error: unknown): string {
  const isOurs = error instanceof ApiError && (apiErrorCopyKey(error.code) || error.status === 404);
  return isOurs ? error.message : '';
}

export function ErrorState({ error, message, onRetry }: Props) {
  const { t } = useTranslation();
  const isForbidden = error instanceof ApiError && error.status === 403;
  return (
    <StateNotice
      alert
      icon="cloud-off"
      tint="red"
      title={t('loadErrorTitle')}
      message={message || ownMessage(error) || t(isForbidden ? 'loadForbiddenBody' : 'loadErrorBody')}
    >
      {onRetry && <Button variant="secondary" icon="refresh-cw" label={t('retry')} onPress={onRetry} />}
    </StateNotice>
  );
}
