/*
 * Shows the brand while the session settles, then replaces itself with the route that fits the
 * session. useMovingOn watches the session store and starts a timer once the status is neither
 * booting nor an error. Signed-out visitors are sent on by what is stored about them: a code still
 * awaited, or whether onboarding was seen. On an error the offline card appears, and its retry
 * calls hydrate, whose change of state can set the effect going again.
 */
import { type Href, router, useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AwaitedCode } from '@/auth/awaitedCode';
import { homeOrLink } from '@/auth/homeOrLink';
import { sessionHome } from '@/core/portals';
import { Preferences } from '@/core/preferences';
import { useSession } from '@/core/session';
import { useTranslation } from '@/i18n/useTranslation';
import { OnboardingCanvas } from '@/runtime/onboarding/OnboardingCanvas';
import { OnboardingFooter } from '@/runtime/onboarding/OnboardingFooter';
import { SideArt } from '@/runtime/onboarding/SideArt';
import { EntryLockup } from '@/ui/art/EntryLockup';
import { Button } from '@/ui/kit/Button';
import { Later } from '@/ui/Later';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/** Long enough to see the brand, and for a session that is still settling. */
const MOVE_ON_AFTER_MS = 700;
/** Below this height the offer to try again needs the footer's place. */
const SHORT_WINDOW = 640;

/** The first screen, and the one on which every closed guard group ends: it leads on by the session's state. */
export default function Splash() {
  const { t } = useTranslation();
  const status = useSession((state) => state.status);
  const insets = useSafeAreaInsets();
  const window = useWindowDimensions();
  const { icon, side } = sizesFor(window.width);
  // A fifth of the height, but no more than 140: a window 600 high gets 120, and from 700 upwards
  // it stays at 140. The footer is padded by the same amount to stand above the wave.
  const wave = Math.min(140, window.height / 5);
  useMovingOn();

  return (
    <View role="main" style={[styles.page, { paddingTop: insets.top, paddingBottom: insets.bottom }]}>
      {/* Whoever signs in only passes through. */}
      <Later>
        <OnboardingCanvas edgeWidth={32} waveHeight={wave} />
        {side >= 80 && <SideArt size={side} map={0.8} script={0.36} style={styles.side} />}
      </Later>
      <ScrollView
        style={styles.column}
        contentContainerStyle={styles.centre}
        showsVerticalScrollIndicator={false}
      >
        <Text role="heading" aria-level={1} style={styles.unseen}>
          Velmora
        </Text>
        <EntryLockup iconSize={icon} tagline={t('splashTagline')} />
        {status === 'error' && <OfflineCard />}
      </ScrollView>
      {window.height >= SHORT_WINDOW && (
        <View aria-hidden pointerEvents="none" style={{ paddingBottom: wave }}>
          <OnboardingFooter tagline={t('welcomeFooter')} plain />
        </View>
      )}
    </View>
  );
}

/**
 * Any change to the watched values clears the timer and starts a new one, so the wait counts from
 * the last change and the route is chosen from current values, not from an earlier render.
 */
function useMovingOn() {
  const status = useSession((state) => state.status);
  const bootstrap = useSession((state) => state.bootstrap);
  const activeWorkspace = useSession((state) => state.activeWorkspace);
  // A screen opened on top goes first; this one moves on when the person comes back to it.
  const shown = useIsFocused();

  useEffect(() => {
    // While booting there is nothing to decide yet, and on an error the person must be able to
    // stay and retry. When another screen lies on top, a replace from here would disturb it.
    if (!shown || status === 'booting' || status === 'error') return;
    // Clearing the timer cannot stop a callback that has already started and is waiting for
    // storage. This flag is checked after the wait, so a late answer does not change the route.
    let left = false;
    const timer = setTimeout(async () => {
      const home = sessionHome({ status, bootstrap, activeWorkspace });
      // The stored sign-in state is read only when the session yields no home.
      const next = home ? homeOrLink(home) : await signedOutStart();
      if (!left) router.replace(next);
    }, MOVE_ON_AFTER_MS);
    return () => {
      left = true;
      clearTimeout(timer);
    };
  }, [shown, status, bootstrap, activeWorkspace]);
}

/**
 * The awaited code comes first: someone who left to fetch it returns to the code screen, not to
 * sign-in. Its fields travel along as route params. Only without one does the onboarding flag
 * choose between sign-in and welcome.
 */
async function signedOutStart(): Promise<Href> {
  const code = await AwaitedCode.left();
  if (code) return { pathname: '/(auth)/verify-code', params: code };
  return (await Preferences.onboardingSeen()) ? '/(auth)/sign-in' : '/welcome';
}

function OfflineCard() {
  const { t } = useTranslation();
  const hydrate = useSession((state) => state.hydrate);
  const [busy, setBusy] = useState(false);

  // The busy flag is dropped after hydrate returns, so if the status is still an error the button
  // can be pressed again.
  const retry = async () => {
    setBusy(true);
    await hydrate();
    setBusy(false);
  };

  return (
    <View style={styles.offline}>
      <Text type="cardTitle" role="alert" style={styles.centred}>
        {t('splashOfflineTitle')}
      </Text>
      <Text color={colors.neutral700} style={styles.centred}>
        {t('splashOfflineBody')}
      </Text>
      <Button label={t('retry')} icon="refresh-cw" loading={busy} onPress={retry} />
    </View>
  );
}

/**
 * The side art gets half the width, less half the centred icon and a gap of 8, held between 0 and
 * 240. At 360 wide the icon is 120 and the side 180 - 60 - 8 = 112; at 280 it is 72, below the 80
 * the page asks for, so the art is left out. At 900 the sum gives 370 and is cut to 240.
 */
function sizesFor(width: number) {
  const icon = width < 380 ? 120 : 144;
  return { icon, side: Math.min(240, Math.max(0, width / 2 - icon / 2 - 8)) };
}

/**
 * The unseen style keeps the heading in the tree at one transparent pixel, so that screen readers
 * have a page title where others see the lockup.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  side: { position: 'absolute', top: space.x12, right: space.x1 },
  column: { alignSelf: 'center', width: '100%', maxWidth: 480 },
  centre: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: space.x6,
    paddingHorizontal: space.x10,
    paddingVertical: space.x4,
  },
  unseen: { position: 'absolute', width: 1, height: 1, opacity: 0 },
  offline: { gap: space.x3 },
  centred: { textAlign: 'center' },
});
