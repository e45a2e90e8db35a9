/*
 * Presents a downloaded update in two forms: a modal dialog that asks for the restart, and a pill
 * that keeps the offer within reach after it was put off. Both take their state and handlers from
 * the same DownloadedUpdate value, so they hold nothing themselves. While restarting is true, both
 * change their text and block a second restart.
 */
import { Modal, StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { TopPill } from './TopPill';
import type { DownloadedUpdate } from './useDownloadedUpdate';

/** Offers the restart that brings the new code. */
export function UpdateNotice({ restarting, restart, putOff }: DownloadedUpdate) {
  const { t } = useTranslation();
  // Android's back button arrives through onRequestClose and counts as "Later". A tap beside the
  // card does nothing, since the backdrop has no press handler.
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

/** What is left of the notice after "Later". */
export function UpdatePill({ restarting, restart }: DownloadedUpdate) {
  const { t } = useTranslation();
  // No onClose is passed, so the pill cannot be dismissed. Its label stays the restart action,
  // whatever the visible text says.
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

/**
 * The backdrop is a sibling of the dialog and not its parent, because its opacity of 0.5 would
 * otherwise fade the card too.
 */
const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: 'center', padding: space.x5 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: colors.navy950, opacity: 0.5 },
  dialog: { width: '100%', maxWidth: 420, alignSelf: 'center' },
  card: { alignItems: 'center', padding: space.x6 },
  text: { textAlign: 'center' },
  button: { alignSelf: 'stretch' },
});
