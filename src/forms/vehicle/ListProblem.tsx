/*
 * Shows a warning in words beside a small button that tries again. It keeps no state and ignores
 * what `onRetry` returns, so its owner decides when the field comes back.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/** Stands where a field would be whose list could not be had. */
export function ListProblem({ onRetry }: { onRetry: () => unknown }) {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <Icon name="triangle-alert" color={colors.dangerText} />
      <Text type="meta" role="alert" color={colors.dangerText} style={styles.words}>
        {t('vehicleLoadError')}
      </Text>
      <Button variant="secondary" size="small" label={t('retry')} onPress={onRetry} />
    </View>
  );
}

/**
 * The words take the width that the icon and the button leave.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x2 },
  words: { flex: 1 },
});
