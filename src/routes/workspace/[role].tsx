/*
 * Draws the landing screen of one back-office portal, named by the route and checked against the
 * session's active workspace before any content appears. What follows comes from two sources: the
 * dashboard reply gives the heading, the figures and the module cards, while the session's
 * permissions decide the carrier cards and which module cards are marked as restricted. The links
 * and the sign-out at the bottom don't wait for the reply, so they are there while it loads and
 * after it fails.
 */
import { Redirect, router, useLocalSearchParams } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { WorkspaceApi, type WorkspaceMetric, type WorkspaceModuleEntry } from '@/core/api/workspace';
import { roleToPortal } from '@/core/portals';
import { useSession } from '@/core/session';
import { useTranslation } from '@/i18n/useTranslation';
import { hasPermission, specialistCarrierModules } from '@/runtime/capabilityRules';
import { CARRIER_MODULE_HREF, CARRIER_MODULE_LABEL } from '@/runtime/carrierModules';
import { useSignOut } from '@/runtime/useSignOut';
import { useWorkspaceLinks } from '@/runtime/useWorkspaceLinks';
import { ModuleCard } from '@/runtime/workspace/ModuleCard';
import { useLoad } from '@/ui/data/useLoad';
import { actionErrorText } from '@/ui/kit/actionErrorText';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { Spinner } from '@/ui/kit/Spinner';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { useColumns } from '@/ui/useColumns';

/** The home of the back office: what it shows is the server's. */
export default function Workspace() {
  const { role } = useLocalSearchParams<{ role: string }>();
  const { t, td } = useTranslation();
  const workspace = useSession((state) => state.activeWorkspace);
  const workspaceLinks = useWorkspaceLinks();
  const { signingOut, signOut } = useSignOut();
  // The spinner below shows only while there is no data, but the error card doesn't look at the
  // data, so a failure can stand above modules that are already there. Pulling the screen down and
  // the button on the error card both run the same reload.
  const { data, error, loading, reload } = useLoad(WorkspaceApi.dashboard);
  const portal = roleToPortal(workspace?.role_code);
  // This return has to stay below the hooks, as React needs them to run in the same order on each
  // render. It turns away a session without a workspace, a role code that maps to no portal, and
  // an address that names another portal than the person's own. The check runs on each render, so
  // a change of workspace while the screen is open is caught too.
  if (!workspace || !portal || portal !== role) return <Redirect href="/access-denied" />;

  const { permissions, tenant_name, role_code } = workspace;
  // Empty until a reply has come, which leaves out the whole list instead of drawing an empty one
  // with its spacing.
  const modules = data?.modules ?? [];
  // Worked out from the portal and the permissions alone, so these cards don't depend on the
  // dashboard request.
  const carrierModules = specialistCarrierModules(portal, permissions);
  // Only the module's key travels in the address; the module screen loads the records with it.
  const open = (module: WorkspaceModuleEntry) =>
    router.push({ pathname: '/workspace/[role]/module/[module]', params: { role, module: module.key } });

  return (
    <Screen onRefresh={reload}>
      <View style={styles.head}>
        <Text type="eyebrow" color={colors.gold600} style={styles.role}>
          {td(`role_${portal}`, role_code)}
        </Text>
        <Text type="pageTitle" role="heading" aria-level={1}>
          {data?.title ?? tenant_name}
        </Text>
        <Text color={colors.neutral600}>{data?.subtitle ?? tenant_name}</Text>
      </View>
      {!data && loading && <Spinner size="large" />}
      {Boolean(error) && (
        <Card>
          <Text role="alert">{actionErrorText(error, t('wsLoadFailed'))}</Text>
          <Button variant="secondary" label={t('tryAgain')} loading={loading} onPress={reload} />
        </Card>
      )}
      <Figures metrics={data?.metrics ?? []} />
      {modules.length > 0 && (
        <View style={styles.list}>
          {modules.map((module) => (
            <ModuleCard
              key={module.key}
              title={module.label ?? module.title ?? module.key}
              subtitle={module.description}
              restricted={Boolean(module.permission) && !hasPermission(permissions, module.permission ?? '')}
              onPress={() => open(module)}
            />
          ))}
        </View>
      )}
      {carrierModules.length > 0 && (
        <View style={styles.list}>
          <Text type="eyebrow" role="heading" aria-level={2} color={colors.neutral600}>
            {t('cdCarrierOperations')}
          </Text>
          {carrierModules.map((module) => (
            <ModuleCard
              key={module}
              title={t(CARRIER_MODULE_LABEL[module])}
              onPress={() => router.push(CARRIER_MODULE_HREF[module])}
            />
          ))}
        </View>
      )}
      <View style={styles.list}>
        {workspaceLinks.map(({ label, icon, to }) => (
          <Button key={to} variant="secondary" icon={icon} label={t(label)} onPress={() => router.push(to)} />
        ))}
        <Button
          variant="tertiary"
          icon="log-out"
          label={t('signOut')}
          loading={signingOut}
          onPress={signOut}
        />
      </View>
    </Screen>
  );
}

/**
 * Without metrics it draws nothing, so no empty row takes up space while the dashboard loads. A
 * figure's caption falls back from label to title to key. A value that is null or undefined
 * becomes an empty text, whereas a 0 is kept and shows as "0".
 */
function Figures({ metrics }: { metrics: readonly WorkspaceMetric[] }) {
  const { row, item } = useColumns();
  if (metrics.length === 0) return null;
  return (
    <View style={row}>
      {metrics.map(({ key, label, title, value }) => (
        <Card key={key} style={[item, styles.figure]}>
          <Text type="meta" color={colors.neutral600}>
            {label ?? title ?? key}
          </Text>
          <Text type="sectionTitle">{String(value ?? '')}</Text>
        </Card>
      ))}
    </View>
  );
}

/**
 * The minimum height with space-between keeps a figure's caption at the top and its value at the
 * bottom, even where the two texts don't fill the card.
 */
const styles = StyleSheet.create({
  head: { gap: space.x1, paddingTop: space.x6 },
  role: { textTransform: 'uppercase' },
  list: { gap: space.x3 },
  figure: { minHeight: 105, justifyContent: 'space-between' },
});
