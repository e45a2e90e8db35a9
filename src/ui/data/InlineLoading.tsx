import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Spinner } from '../kit/Spinner';
import { space } from '../theme';

/** Where one part of a screen is still on its way; `LoadingState` stands for the whole. */
export function InlineLoading() {
  const { t } = useTranslation();
  return (
    <View accessible role="progressbar" aria-label={t('loading')} style={styles.holder}>
      <Spinner />
    </View>
  );
}

const styles = StyleSheet.create({ holder: { alignItems: 'center', paddingVertical: space.x4 } });
