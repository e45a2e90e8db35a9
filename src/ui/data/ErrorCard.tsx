import { StyleSheet, View } from 'react-native';
import { errorMessage } from '@/core/domain/errors';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '../kit/Button';
import { Card } from '../kit/Card';
import { Icon } from '../kit/Icon';
import { Text } from '../Text';
import { colors, space } from '../theme';

interface Props {
  error: unknown;
  /** For an error that says nothing itself. */
  fallback?: string;
  onRetry?: () => void;
  retryLabel?: string;
}

/** An error among other content of a screen; `ErrorState` stands where the content would be. */
export function ErrorCard({ error, fallback, onRetry, retryLabel }: Props) {
  const { t, language } = useTranslation();
  return (
    <Card>
      <View style={styles.row}>
        <Icon name="circle-alert" color={colors.dangerText} />
        <Text role="alert" style={styles.words}>
          {errorMessage(error, fallback ?? t('loadErrorBody'), language)}
        </Text>
      </View>
      {onRetry && <Button variant="secondary" label={retryLabel || t('tryAgain')} onPress={onRetry} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.x3 },
  words: { flex: 1 },
});
