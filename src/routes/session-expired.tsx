import { router } from 'expo-router';
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

export default function SessionExpired() {
  const { t } = useTranslation();
  return (
    <Screen style={styles.centred}>
      <Card feature>
        <Icon name="timer-reset" size={32} color={colors.warning} />
        <Text type="sectionTitle" role="heading" aria-level={1}>
          {t('seTitle')}
        </Text>
        <Text color={colors.neutral700}>{t('seBody')}</Text>
        <Text color={colors.neutral700}>{t('seIdleNote')}</Text>
        <Button label={t('seSignIn')} onPress={() => router.replace('/(auth)/sign-in')} />
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({ centred: { flexGrow: 1, justifyContent: 'center' } });
