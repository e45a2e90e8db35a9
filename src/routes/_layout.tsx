import { Stack } from 'expo-router';
import { useEffect } from 'react';
import { useSession } from '@/core/session';
import { openGroups, ROUTE_GROUPS, type RouteGroup } from '@/runtime/routeGroups';
import { colors } from '@/ui/theme';

const GUARDED = (Object.keys(ROUTE_GROUPS) as RouteGroup[]).filter((group) => group !== 'open');

export default function RootLayout() {
  const status = useSession((state) => state.status);
  const activeWorkspace = useSession((state) => state.activeWorkspace);
  const hydrate = useSession((state) => state.hydrate);
  const open = openGroups({ status, activeWorkspace });

  useEffect(() => {
    void hydrate();
  }, [hydrate]);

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
