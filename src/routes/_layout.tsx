/*
 * Starts the app's runtime and decides which screens can be reached. Loading the module holds the
 * splash screen and installs error reporting; the root component then restores the session and
 * waits for fonts before it renders anything. After that, Screens turns the session's status and
 * workspace into guards around groups of routes.
 */
import { Stack, usePathname } from 'expo-router';
import { useEffect, useState } from 'react';
import { StatusBar } from 'react-native';
import { rememberColdStartPath } from '@/core/links';
import { useSession } from '@/core/session';
import { crash } from '@/platform/crash';
import { splash } from '@/platform/splash';
import { AppRuntime } from '@/runtime/AppRuntime';
import { ProductionErrorBoundary } from '@/runtime/ProductionErrorBoundary';
import { openGroups, ROUTE_GROUPS, type RouteGroup } from '@/runtime/routeGroups';
import { Telemetry } from '@/runtime/telemetry';
import { useFontsReady } from '@/ui/fonts';
import { colors } from '@/ui/theme';

// Runs on import, before the first render: the splash has to be held before the root returns null
// for missing fonts, and errors during start-up need handlers already in place.
splash.keep();
Telemetry.installGlobalHandlers();
crash.start();

/**
 * The 'open' group is left out because its routes need no guard.
 */
const GUARDED = (Object.keys(ROUTE_GROUPS) as RouteGroup[]).filter((group) => group !== 'open');

export default function RootLayout() {
  const ready = useFontsReady();
  const path = usePathname();
  const role = useSession((state) =>
    state.status === 'authenticated' ? (state.activeWorkspace?.role_code ?? null) : null,
  );

  useEffect(() => {
    void useSession.getState().hydrate();
  }, []);
  useEffect(() => crash.setRole(role), [role]);
  useEffect(() => Telemetry.setScreen(path), [path]);
  useEffect(() => {
    if (!ready) return;
    splash.hide();
    void Telemetry.launched();
  }, [ready]);

  // This return must stay below the hooks, since React needs them called in the same order on each
  // render.
  if (!ready) return null;
  return (
    <ProductionErrorBoundary>
      <AppRuntime>
        <StatusBar barStyle="dark-content" />
        <Screens />
      </AppRuntime>
    </ProductionErrorBoundary>
  );
}

function Screens() {
  const status = useSession((state) => state.status);
  const activeWorkspace = useSession((state) => state.activeWorkspace);
  const open = openGroups({ status, activeWorkspace });
  // The stack itself opens the link that started the app, if it knows by now who is signed in.
  const [isKnown] = useState(status === 'authenticated' && Boolean(activeWorkspace));
  // isKnown keeps its value from the first render, so a later sign-in doesn't trigger this.
  // Clearing the remembered path stops the starting link from being followed a second time.
  useEffect(() => {
    if (isKnown) rememberColdStartPath(null);
  }, [isKnown]);

  return (
    <Stack
      // A screen that breaks leaves the others, and what watches over them, as they are.
      screenLayout={({ children }) => <ProductionErrorBoundary>{children}</ProductionErrorBoundary>}
      screenOptions={{
        headerShown: false,
        animation: 'slide_from_right',
        contentStyle: { backgroundColor: colors.neutral50 },
      }}
    >
      <Stack.Screen name="index" />
      {GUARDED.map((group) => (
        <Stack.Protected key={group} guard={open[group]}>
          {ROUTE_GROUPS[group].map((name) => (
            <Stack.Screen key={name} name={name} />
          ))}
        </Stack.Protected>
      ))}
    </Stack>
  );
}
