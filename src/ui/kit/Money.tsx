import { StyleSheet } from 'react-native';
import { formatXaf } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '../Text';
import { type } from '../theme';

/** An amount in whole francs. */
export function Money({ amount, size = 'normal' }: { amount: number; size?: 'normal' | 'large' }) {
  const { language } = useTranslation();
  return (
    <Text type="label" style={[styles.figures, size === 'large' && styles.large]}>
      {formatXaf(amount, language)}
    </Text>
  );
}

const styles = StyleSheet.create({
  figures: { fontVariant: ['tabular-nums'] },
  large: { fontFamily: type.display.fontFamily, fontSize: 28, lineHeight: 34 },
});
