import { View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { CardLink } from '../kit/CardLink';
import { Notice } from '../kit/Notice';

/** In a card whose content could not be loaded; `ErrorState` stands for the whole screen. */
export function InlineFailure({ onRetry }: { onRetry: () => unknown }) {
  const { t } = useTranslation();
  return (
    <View>
      <Notice tone="error" text={t('loadErrorShort')} />
      <CardLink onPress={onRetry}>{t('retry')}</CardLink>
    </View>
  );
}
