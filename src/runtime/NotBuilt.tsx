/*
 * Shows the current path with a "not available yet" text and, below it, links to the routes that
 * are open in the present session. The session's status and workspace go through openGroups, which
 * decides the route groups; their names are then expanded, filtered and turned into addresses.
 * Nothing is fetched or kept here.
 */
import { type Href, Link, usePathname } from 'expo-router';
import { useSession } from '@/core/session';
import { useTranslation } from '@/i18n/useTranslation';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { Text } from '@/ui/Text';
import { colors, space, type } from '@/ui/theme';
import { openGroups, ROUTE_GROUPS, type RouteGroup } from './routeGroups';

const TABS = ['explore', 'policies', 'claims', 'profile', 'compare'].map((tab) => `(customer)/(tabs)/${tab}`);

/** Stands in for a screen that is still to come and leads to every other one that is open now. */
export function NotBuilt() {
  const { t } = useTranslation();
  const pathname = usePathname();
  const status = useSession((state) => state.status);
  const activeWorkspace = useSession((state) => state.activeWorkspace);
  const open = openGroups({ status, activeWorkspace });
  // The single name "(customer)" is widened to its tab root and the tabs in TABS. Names with "["
  // or "+" are dropped, because a dynamic segment has no value to fill it here.
  const names = (Object.keys(ROUTE_GROUPS) as RouteGroup[])
    .filter((group) => open[group])
    .flatMap((group): readonly string[] => ROUTE_GROUPS[group])
    .flatMap((name) => (name === '(customer)' ? ['(customer)/(tabs)', ...TABS] : name))
    .filter((name) => !/[[+]/.test(name));

  return (
    <Screen>
      <Card>
        <Text type="cardTitle">{pathname}</Text>
        <Text>{t('dtNotAvailableYet')}</Text>
      </Card>
      {names.map((name) => {
        // A trailing "index" is no part of an address: "staff/index" becomes "/staff", and a bare
        // "index" becomes "/".
        const address = `/${name.replace(/\/?index$/, '')}`;
        return (
          <Link
            key={name}
            href={address as Href}
            push
            style={{ ...type.body, color: colors.blue600, paddingVertical: space.x3 }}
          >
            {address}
          </Link>
        );
      })}
    </Screen>
  );
}
