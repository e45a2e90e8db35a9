/*
 * Shows a large spinner with a line of text, read out together as one progress bar.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Spinner } from '../kit/Spinner';
import { Text } from '../Text';
import { colors, space } from '../theme';

export function LoadingState({ label }: { label?: string }) {
  const { t } = useTranslation();
  // Shared by the visible text and the spoken name, so they always agree. Only a missing label
  // falls back to the translation; an empty one stays empty.
  const text = label ?? t('loading');
  return (
    <View accessible role="progressbar" aria-label={text} style={styles.panel}>
      <Spinner size="large" />
      <Text type="meta" color={colors.neutral600} style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: space.x3, paddingVertical: space.x12 },
  text: { textAlign: 'center' },
});
