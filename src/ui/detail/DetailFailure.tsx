import { useTranslation } from '@/i18n/useTranslation';
import { ErrorState } from '../data/ErrorState';
import { StateNotice } from '../data/StateNotice';
import { Button } from '../kit/Button';
import { type DetailErrorKind, detailErrorKind } from './detailErrorKind';

const NOTICES = {
  forbidden: { icon: 'lock', tint: 'neutral', title: 'dtForbiddenTitle', message: 'dtForbiddenBody' },
  missing: { icon: 'file-question-mark', tint: 'neutral', title: 'dtMissingTitle', message: 'dtMissingBody' },
  offline: { icon: 'cloud-off', tint: 'red', title: 'dtOfflineTitle', message: 'dtOfflineBody' },
} as const;

interface Props {
  error?: unknown;
  /** Known without an error: a record that its list does not hold is missing. */
  kind?: DetailErrorKind;
  onRetry?: () => unknown;
}

/** Where a partner's record would stand, and why it does not. */
export function DetailFailure({ error, kind = detailErrorKind(error), onRetry }: Props) {
  const { t } = useTranslation();
  if (kind === 'error') return <ErrorState error={error} onRetry={onRetry} />;
  const { icon, tint, title, message } = NOTICES[kind];
  return (
    <StateNotice alert icon={icon} tint={tint} title={t(title)} message={t(message)}>
      {kind !== 'forbidden' && onRetry && (
        <Button variant="secondary" label={t('retry')} onPress={() => void onRetry()} />
      )}
    </StateNotice>
  );
}
