import { router } from 'expo-router';
import { Pressable, StyleSheet } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { ripple } from '@/ui/kit/ripple';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { useResilience } from './connectivity';

export function OfflineBand() {
  const { t } = useTranslation();
  const online = useResilience((state) => state.online);
  const waiting = useResilience(({ summary }) => summary.pending + summary.failed);
  if (online) return null;

  const texts = [t('offlineBanner'), t('viewSync')];
  if (waiting > 0) texts.push(t('offlinePendingCount', { count: waiting }));
  return (
    <Pressable
      role="button"
      aria-label={`${t('offlineBanner')} ${t('viewSync')}`}
      onPress={() => router.push('/sync')}
      android_ripple={ripple()}
      style={styles.band}
    >
      <Text type="meta" color={colors.warningText} style={styles.text}>
        {texts.join(' · ')}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  band: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: space.x4,
    paddingVertical: space.x2,
    backgroundColor: colors.warningSoft,
  },
  text: { textAlign: 'center' },
});
