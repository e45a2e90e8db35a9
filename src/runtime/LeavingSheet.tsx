/*
 * Puts the question held in the leaving store on screen, with the number of items still waiting.
 * Each way out of the sheet answers it: true from the sign-out button, false from closing the
 * sheet or going to look at the waiting work.
 */
import { router } from 'expo-router';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { Sheet } from '@/ui/kit/Sheet';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { useLeaving } from './leaving';
import { useCovers } from './useCovers';

/** Asks whoever signs out while work still waits for a connection. */
export function LeavingSheet() {
  const { t } = useTranslation();
  const question = useLeaving((state) => state.question);
  // Signing out is possible from the lock page too, so the question can come up while the app is
  // locked. The button to the sync screen is then left out, as that screen lies beneath the lock.
  const locked = useCovers((state) => state.locked);
  if (!question) return null;

  const { waiting, answer } = question;
  // Going to look means staying signed in, so the question is answered with false before the
  // screen changes.
  const view = () => {
    answer(false);
    router.navigate('/sync');
  };
  return (
    <Sheet visible title={t('offlinePendingCount', { count: waiting })} onClose={() => answer(false)}>
      <Text color={colors.neutral700}>{t('signOutWaiting')}</Text>
      {!locked && <Button label={t('viewSync')} icon="refresh-cw" onPress={view} />}
      <Button variant="danger" label={t('signOut')} icon="log-out" onPress={() => answer(true)} />
    </Sheet>
  );
}
