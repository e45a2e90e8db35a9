import { Stack } from 'expo-router';
import { useEffect } from 'react';
import { StatusBar } from 'react-native';
import { useSession } from '@/core/session';
import { crash } from '@/platform/crash';
import { splash } from '@/platform/splash';
import { openGroups, ROUTE_GROUPS, type RouteGroup } from '@/runtime/routeGroups';
import { useFontsReady } from '@/ui/fonts';
import { colors } from '@/ui/theme';

splash.keep();
crash.start();

const GUARDED = (Object.keys(ROUTE_GROUPS) as RouteGroup[]).filter((group) => group !== 'open');

export default function RootLayout() {
  const ready = useFontsReady();
  const role = useSession((state) =>
    state.status === 'authenticated' ? (state.activeWorkspace?.role_code ?? null) : null,
  );

  useEffect(() => {
    void useSession.getState().hydrate();
  }, []);
  useEffect(() => crash.setRole(role), [role]);
  useEffect(() => {
    if (ready) splash.hide();
  }, [ready]);

  if (!ready) return null;
  return (
    <>
      <StatusBar barStyle="dark-content" />
      <Screens />
    </>
  );
}

function Screens() {
  const status = useSession((state) => state.status);
  const activeWorkspace = useSession((state) => state.activeWorkspace);
  const open = openGroups({ status, activeWorkspace });

  return (
    <Stack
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
