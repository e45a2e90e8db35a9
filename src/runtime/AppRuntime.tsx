import './capabilities';
import { type Href, router, useSegments } from 'expo-router';
import { type ReactNode, useEffect, useState } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import { resolveSystemPath } from '@/core/links';
import { useSession } from '@/core/session';
import { useTranslation } from '@/i18n/useTranslation';
import { onIncomingLink } from '@/platform/incomingLinks';
import { notifications } from '@/platform/notifications';
import { onAnyTouch } from '@/platform/touches';
import { Button } from '@/ui/kit/Button';
import { Notice } from '@/ui/kit/Notice';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { CoverPage } from './CoverPage';
import { EnvironmentBand } from './EnvironmentBand';
import { LeavingSheet } from './LeavingSheet';
import { NewVersionNotice } from './NewVersionNotice';
import { OfflineBand } from './OfflineBand';
import { RuntimeGateView } from './RuntimeGateView';
import { noteActivity, supervise, unlock } from './supervise';
import { UpdateNotice, UpdatePill } from './UpdateNotice';
import { useCovers } from './useCovers';
import { type DownloadedUpdate, useDownloadedUpdate } from './useDownloadedUpdate';
import { useOpening } from './useOpening';
import { isBlocking, useRuntime } from './useRuntime';
import { useSignOut } from './useSignOut';

notifications.showWhileInFront();

const everyTouch = onAnyTouch(noteActivity);

/** Stands around all screens: covers them when it must, and watches over the app while it runs. */
export function AppRuntime({ children }: { children: ReactNode }) {
  const isBlocked = useRuntime((state) => isBlocking(state.gate));
  const { away, locked } = useCovers();
  // The screens stay drawn under a cover, so that nothing typed into them is lost.
  const [drawn, setDrawn] = useState(!isBlocked);
  if (!drawn && !isBlocked) setDrawn(true);

  useEffect(() => supervise(() => router.replace('/session-expired')), []);
  useEffect(() => onIncomingLink(openLink), []);
  useEffect(() => useSession.subscribe(clearBeneath), []);
  useOpenedScreens();
  const update = useDownloadedUpdate();

  if (!drawn) return <GatePage />;
  const over = (isBlocked && 'gate') || (away && 'privacy') || (locked && 'lock') || null;
  return (
    <View style={styles.fill} {...everyTouch}>
      <View style={styles.fill} aria-hidden={over !== null}>
        <UnderBands update={update}>{children}</UnderBands>
      </View>
      {over && (
        // A window of its own: a view would lie under an open sheet.
        <Modal animationType="none" statusBarTranslucent navigationBarTranslucent onRequestClose={() => {}}>
          {COVERS[over]}
        </Modal>
      )}
      <LeavingSheet />
      {/* The window that opened last lies on top: it opens again after each cover, as the gate may be waiting for this update. */}
      {update.isReady && !update.isPutOff && <UpdateNotice key={over} {...update} />}
    </View>
  );
}

type Session = ReturnType<typeof useSession.getState>;

/**
 * Some account screens stand outside the guards, and two firms can share one portal: left beneath, the former
 * person's or firm's screens would show to whoever goes back, and act in the name of the present one.
 */
function clearBeneath({ status, activeWorkspace }: Session, previous: Session) {
  const isOver = status === 'anonymous' && previous.status === 'authenticated';
  const before = previous.activeWorkspace?.tenant_id;
  const isElsewhere = before && activeWorkspace && activeWorkspace.tenant_id !== before;
  if ((isOver || isElsewhere) && router.canDismiss()) router.dismissAll();
}

function openLink(url: string) {
  const path = resolveSystemPath(url, false);
  if (path) router.push(path as Href);
}

/**
 * Opens the screen of a tapped notification, and above it that of a lost picture. The start and the sign-in end by
 * replacing the screen on top with the home, so they wait until these are over.
 */
function useOpenedScreens() {
  const route = useOpening((state) => state.route);
  const picture = useOpening((state) => state.picture);
  const [group, screen] = useSegments() as readonly string[];
  const isOnTheWay = !group || (group === '(auth)' && screen !== 'invitation');
  useEffect(() => {
    if (!route || isOnTheWay) return;
    useOpening.setState({ route: null });
    router.push(route as Href);
  }, [route, isOnTheWay]);
  useEffect(() => {
    // Where the person is there already, the screen has taken it by now: a second one would cover that.
    if (!picture || isOnTheWay || !useOpening.getState().picture) return;
    router.push(picture.screen as Href);
  }, [picture, isOnTheWay]);
}

/** Each screen leaves room for the phone's status bar itself; while there are bands above it, they do that. */
function UnderBands({ update, children }: { update: DownloadedUpdate; children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const [hasBands, setHasBands] = useState(false);
  return (
    <>
      <View style={{ paddingTop: hasBands ? insets.top : 0 }}>
        <View onLayout={({ nativeEvent }) => setHasBands(nativeEvent.layout.height > 0)}>
          {update.isReady && update.isPutOff && <UpdatePill {...update} />}
          <NewVersionNotice />
          <EnvironmentBand />
          <OfflineBand />
        </View>
      </View>
      <SafeAreaInsetsContext.Provider value={hasBands ? { ...insets, top: 0 } : insets}>
        <View style={styles.fill}>{children}</View>
      </SafeAreaInsetsContext.Provider>
    </>
  );
}

function GatePage() {
  const { gate, bootstrap, issues, check } = useRuntime();
  return <RuntimeGateView gate={gate} bootstrap={bootstrap} issues={issues} retry={check} />;
}

function PrivacyPage() {
  const { t } = useTranslation();
  return (
    <View style={styles.privacy}>
      <Text type="pageTitle" role="heading" aria-level={1}>
        Velmora
      </Text>
      <Text color={colors.neutral700} style={styles.centred}>
        {t('privacyCover')}
      </Text>
    </View>
  );
}

function LockPage() {
  const { t } = useTranslation();
  const [failed, setFailed] = useState(false);
  const { signingOut, signOut } = useSignOut();
  const tryAgain = async () => {
    setFailed(false);
    setFailed(!(await unlock()));
  };
  return (
    <CoverPage icon="lock-keyhole" title={t('lockedAppTitle')} body={t('lockedAppBody')}>
      {failed && <Notice tone="error" text={t('unlockFailed')} />}
      <Button label={t('unlockSecurely')} onPress={tryAgain} />
      {/* The phone's own screen lock may be gone, and then nothing unlocks. */}
      <Button variant="tertiary" label={t('signOut')} loading={signingOut} onPress={signOut} />
    </CoverPage>
  );
}

const COVERS = { gate: <GatePage />, privacy: <PrivacyPage />, lock: <LockPage /> };

const styles = StyleSheet.create({
  fill: { flex: 1 },
  privacy: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.x3,
    padding: space.x8,
    backgroundColor: colors.white,
  },
  centred: { textAlign: 'center' },
});
