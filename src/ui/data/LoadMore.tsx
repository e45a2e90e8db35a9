/*
 * Offers the next page of a list through a button that turns into a retry, under an error notice,
 * when the last attempt failed.
 */
import { View } from 'react-native';
import { errorMessage } from '@/core/domain/errors';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '../kit/Button';
import { Notice } from '../kit/Notice';
import { space } from '../theme';

interface Props {
  hasMore: boolean;
  loading: boolean;
  error?: unknown;
  onPress: () => void;
}

/** The last row of a list that comes page by page. */
export function LoadMore({ hasMore, loading, error, onPress }: Props) {
  const { t, language } = useTranslation();
  // Comes first, so a leftover error is not shown either once there are no more pages.
  if (!hasMore) return null;
  // The same `onPress` serves loading and retrying.
  return (
    <View style={{ gap: space.x2 }}>
      {Boolean(error) && <Notice tone="error" text={errorMessage(error, t('loadMoreFailed'), language)} />}
      <Button
        variant="secondary"
        label={t(error ? 'loadMoreRetry' : 'loadMore')}
        loading={loading}
        onPress={onPress}
      />
    </View>
  );
}
