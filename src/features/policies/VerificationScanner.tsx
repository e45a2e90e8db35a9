/*
 * Turns the camera's readings into a move to the verification screen. VerificationScanner first
 * checks that a QR camera exists, then Scanner waits for the permission state, asks for access if
 * needed, and shows the camera. A reading is parsed and checked for length before it is followed.
 * The first accepted one locks the scanner, and a refused one changes the hint and leaves the
 * camera running.
 */
import { router } from 'expo-router';
import { type ReactNode, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { cameraPermission } from '@/platform/cameraPermission';
import { useLoad } from '@/ui/data/useLoad';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { hasQrCamera, QrCamera } from '@/ui/QrCamera';
import { Text } from '@/ui/Text';
import { colors, radius, space } from '@/ui/theme';
import { parseVerifyInput, verifyRoute } from './verifyInput';

/**
 * References below this length are refused: "ab" has two characters and counts as unknown, while
 * three are enough.
 */
const SHORTEST = 3;

/** Reads the QR code of a document and leads to what the register says of it. */
export function VerificationScanner() {
  const { t } = useTranslation();
  // Scanner is a component of its own so that its permission load starts only where a camera can
  // be used.
  return hasQrCamera() ? <Scanner /> : <Notice icon="camera-off" text={t('vfScanUnavailable')} />;
}

function Scanner() {
  const { t } = useTranslation();
  // The setter lets the answer to a permission request replace the loaded state, which moves the
  // screen on without a second load.
  const { data: permission, setData: setPermission } = useLoad(cameraPermission.now);
  const [isRejected, setRejected] = useState(false);
  // A ref and not state, because it changes at once. Several readings can arrive before the next
  // render, and they would all still see the old state value.
  const hasLeft = useRef(false);

  const read = (text: string) => {
    // The camera reads the same code many times before the next screen is there.
    if (hasLeft.current) return;
    const input = parseVerifyInput(text);
    // A refused reading doesn't set the lock, so the next code is still read. The hint stays on
    // "unknown" until an accepted code leads away.
    if (!input || input.reference.length < SHORTEST) return setRejected(true);
    // Set before navigating, so that a reading arriving during the change of screen is already
    // ignored.
    hasLeft.current = true;
    // Replaces the scanner in the history, so going back doesn't return to it.
    router.replace(verifyRoute(input));
  };

  if (!permission) return <Notice icon="camera" text={t('vfScanStarting')} />;
  // When the system no longer lets the app ask, the explanation stands without a button.
  if (!permission.granted) {
    return (
      <Notice icon="scan" text={t('vfCameraPermission')}>
        {permission.canAskAgain && (
          <Button
            label={t('vfAllowCamera')}
            onPress={() => void cameraPermission.ask().then(setPermission)}
          />
        )}
      </Notice>
    );
  }
  // The reticle lies over the camera picture and takes no touches. It is just a guide: read gets
  // no position, so a code outside it is treated alike.
  return (
    <View style={styles.frame}>
      <QrCamera onRead={read} />
      <View pointerEvents="none" style={styles.reticle} />
      <Text aria-live="polite" color={colors.white} style={styles.hint}>
        {t(isRejected ? 'vfScanUnknown' : 'vfScanHint')}
      </Text>
    </View>
  );
}

/**
 * Shared by the states without a picture: no camera, starting up, and no permission. Just the last
 * passes children, for its button.
 */
function Notice({ icon, text, children }: { icon: IconName; text: string; children?: ReactNode }) {
  return (
    <Card style={styles.notice}>
      <Icon name={icon} size={40} color={colors.blue600} />
      <Text style={styles.words}>{text}</Text>
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({
  frame: {
    height: 360,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.feature,
    overflow: 'hidden',
    backgroundColor: colors.navy950,
  },
  reticle: { width: 200, height: 200, borderWidth: 3, borderColor: colors.white, borderRadius: radius.card },
  hint: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    padding: space.x3,
    textAlign: 'center',
    backgroundColor: colors.navy950,
  },
  notice: { alignItems: 'center' },
  words: { textAlign: 'center' },
});
