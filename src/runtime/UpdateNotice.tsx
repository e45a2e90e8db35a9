import { useEffect, useRef, useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { appState } from '@/platform/appState';
import { updates } from '@/platform/updates';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { TopPill } from './TopPill';

/** Offers to restart with new code that has come over the air. */
export function UpdateNotice() {
  const { t } = useTranslation();
  const { isReady, isPutOff, putOff } = useDownloadedUpdate();
  const [restarting, setRestarting] = useState(false);
  if (!isReady) return null;

  const restart = async () => {
    setRestarting(true);
    await updates.restart().catch(() => setRestarting(false));
  };

  if (isPutOff) {
    return (
      <TopPill
        icon="refresh-cw"
        text={t(restarting ? 'updateRestarting' : 'updateReadyShort')}
        label={t('updateRestart')}
        busy={restarting}
        onPress={restart}
      />
    );
  }
  return (
    <Modal
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={putOff}
    >
      <View style={styles.window}>
        <View style={styles.backdrop} />
        <View role="alertdialog" style={styles.dialog}>
          <Card style={styles.card}>
            <Icon name="refresh-cw" size={32} color={colors.blue600} />
            <Text type="cardTitle" role="heading" aria-level={1}>
              {t('updateReadyTitle')}
            </Text>
            <Text color={colors.neutral700} style={styles.text}>
              {t('updateReadyBody')}
            </Text>
            <Button
              label={t(restarting ? 'updateRestarting' : 'updateRestart')}
              loading={restarting}
              onPress={restart}
              style={styles.button}
            />
            <Button
              label={t('updateLater')}
              variant="tertiary"
              disabled={restarting}
              onPress={putOff}
              style={styles.button}
            />
          </Card>
        </View>
      </View>
    </Modal>
  );
}

function useDownloadedUpdate() {
  const [isReady, setReady] = useState(updates.isWaiting);
  const [isPutOff, setPutOff] = useState(false);
  const looking = useRef(false);

  useEffect(() => {
    const look = async () => {
      if (!updates.isEnabled || looking.current) return;
      looking.current = true;
      try {
        if (await updates.download()) {
          setReady(true);
          setPutOff(false);
        }
      } catch {
        // The next return to the app looks again.
      }
      looking.current = false;
    };
    void look();
    const stops = [
      updates.onWaiting(() => setReady(true)),
      appState.listen((place) => {
        if (place === 'active') void look();
      }),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, []);

  return { isReady, isPutOff, putOff: () => setPutOff(true) };
}

const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: 'center', padding: space.x5 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: colors.navy950, opacity: 0.5 },
  dialog: { width: '100%', maxWidth: 420, alignSelf: 'center' },
  card: { alignItems: 'center', padding: space.x6 },
  text: { textAlign: 'center' },
  button: { alignSelf: 'stretch' },
});
