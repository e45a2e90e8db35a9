import { router } from 'expo-router';
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { MessageCard } from '@/runtime/MessageCard';
import { Button } from '@/ui/kit/Button';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

export default function SessionExpired() {
  const { t } = useTranslation();
  return (
    <Screen style={styles.centred}>
      <MessageCard icon="timer-reset" iconColor={colors.warning} title={t('seTitle')} body={t('seBody')}>
        <Text color={colors.neutral700}>{t('seIdleNote')}</Text>
        <Button label={t('seSignIn')} onPress={() => router.replace('/(auth)/sign-in')} />
      </MessageCard>
    </Screen>
  );
}

const styles = StyleSheet.create({ centred: { flexGrow: 1, justifyContent: 'center' } });
