/*
 * Explains that the chosen way to pay is not available with this insurer, and offers a customer
 * two ways on. PaymentError shows it in place of the usual error card, without a retry. All that
 * it needs from the error is the message found by providerErrorMessage.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { providerErrorMessage } from '@/core/domain/errors';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

interface Props {
  /**
   * Optional: the general explanation stands without it.
   */
  error?: unknown;
  /** Whoever sells has no use for the ways that lead a customer on. */
  isSeller?: boolean;
}

/** In place of an error: the insurer cannot take the chosen operator's payments yet. */
export function ProviderNotConfigured({ error, isSeller = false }: Props) {
  const { t } = useTranslation();
  // Shown in small print below the explanation, and left out when there is none.
  const reason = providerErrorMessage(error);
  // Support is pushed, so going back returns here; the list of applications replaces this screen,
  // so going back does not lead to the payment that cannot be made.
  return (
    <Card>
      <View style={styles.heading}>
        <Icon name="plug" size={24} color={colors.warning} />
        <Text type="cardTitle" role="alert" style={styles.title}>
          {t('payNotAvailableTitle')}
        </Text>
      </View>
      <Text>{t('payNotAvailableBody')}</Text>
      {reason && (
        <Text type="meta" color={colors.neutral600}>
          {reason}
        </Text>
      )}
      {!isSeller && (
        <>
          <Button
            variant="secondary"
            label={t('contactSupport')}
            onPress={() => router.push('/support/new')}
          />
          <Button
            variant="tertiary"
            label={t('myApplications')}
            onPress={() => router.replace('/proposals')}
          />
        </>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  title: { flex: 1 },
});
