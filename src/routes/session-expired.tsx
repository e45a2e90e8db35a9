/*
 * Tells the user that the session has ended and offers the way to sign in, which replaces this
 * screen so that going back doesn't lead to it again. The body text depends on whether the
 * purchase store holds a payment that hasn't failed.
 */
import { router } from 'expo-router';
import { StyleSheet } from 'react-native';
import { isFailedPayment } from '@/core/domain/statuses';
import { useInsurance } from '@/core/purchase/useInsurance';
import { useTranslation } from '@/i18n/useTranslation';
import { MessageCard } from '@/runtime/MessageCard';
import { Button } from '@/ui/kit/Button';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

export default function SessionExpired() {
  const { t } = useTranslation();
  // Without a payment, or with a failed one, this is false and the usual `seBody` text stays.
  const isPaying = useInsurance(({ payment }) => payment !== null && !isFailedPayment(payment.status));
  return (
    <Screen style={styles.centred}>
      <MessageCard
        icon="timer-reset"
        iconColor={colors.warning}
        title={t('seTitle')}
        // The usual words say that nothing was paid.
        body={t(isPaying ? 'payStatusFailed' : 'seBody')}
      >
        <Text color={colors.neutral700}>{t('seIdleNote')}</Text>
        <Button label={t('seSignIn')} onPress={() => router.replace('/(auth)/sign-in')} />
      </MessageCard>
    </Screen>
  );
}

const styles = StyleSheet.create({ centred: { flexGrow: 1, justifyContent: 'center' } });
