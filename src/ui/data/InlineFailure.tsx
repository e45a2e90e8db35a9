import { View } from 'react-native';
import { ApiError } from '@/core/apiError';
import { useTranslation } from '@/i18n/useTranslation';
import { CardLink } from '../kit/CardLink';
import { Notice } from '../kit/Notice';
import { Text } from '../Text';
import { colors } from '../theme';

/** In a card whose content could not be loaded; `ErrorState` stands for the whole screen. */
export function InlineFailure({ error, onRetry }: { error: unknown; onRetry: () => unknown }) {
  const { t } = useTranslation();
  // Asked again, the server would refuse it again.
  if (error instanceof ApiError && error.status === 403) {
    return (
      <Text type="meta" color={colors.neutral600}>
        {t('loadForbiddenBody')}
      </Text>
    );
  }
  return (
    <View>
      <Notice tone="error" text={t('loadErrorShort')} />
      <CardLink onPress={onRetry}>{t('retry')}</CardLink>
    </View>
  );
}
