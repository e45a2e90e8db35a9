/*
 * Draws a warning band while the connectivity store says that the app is offline, and nothing
 * otherwise. The session decides whether the band is a button that leads to /sync or a plain
 * status text.
 */
import { router } from 'expo-router';
import { StyleSheet } from 'react-native';
import { useResilience } from '@/core/connectivity';
import { useSession } from '@/core/session';
import { useTranslation } from '@/i18n/useTranslation';
import { Press } from '@/ui/kit/Press';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export function OfflineBand() {
  const { t } = useTranslation();
  const online = useResilience((state) => state.online);
  // Failed operations count as well, as they have not arrived either: 2 pending and 1 failed give
  // 3.
  const waiting = useResilience(({ summary }) => summary.pending + summary.failed);
  const signedIn = useSession(({ status }) => status === 'authenticated');
  // This return has to stay below the hooks, which must run in the same order on each draw.
  if (online) return null;

  const texts = [t('offlineBanner')];
  if (signedIn) texts.push(t('viewSync'));
  if (waiting > 0) texts.push(t('offlinePendingCount', { count: waiting }));
  return (
    <Press
      role={signedIn ? 'button' : 'status'}
      aria-live="polite"
      label={signedIn ? `${t('offlineBanner')} ${t('viewSync')}` : undefined}
      // The list of what waits is the person's own.
      disabled={!signedIn}
      onPress={() => router.navigate('/sync')}
      style={styles.band}
    >
      <Text type="meta" color={colors.warningText} style={styles.text}>
        {texts.join(' · ')}
      </Text>
    </Press>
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
