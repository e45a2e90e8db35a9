/*
 * Lets the user choose a workspace, and opens it unasked when there is only one. Both ways run
 * `open`, which first selects the workspace in the session and then leaves for the route that
 * `homeOrLink` gives. A failure keeps the user here with a notice. An anonymous session is
 * redirected to sign-in.
 */
import { Redirect, router } from 'expo-router';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { homeOrLink } from '@/auth/homeOrLink';
import { type Portal, portalRoute, roleToPortal } from '@/core/portals';
import { useSession } from '@/core/session';
import type { WorkspaceMembership } from '@/core/sessionTypes';
import { useTranslation } from '@/i18n/useTranslation';
import { useSignOut } from '@/runtime/useSignOut';
import { BrandArt } from '@/ui/art/BrandArt';
import { AppHeader } from '@/ui/brand/AppHeader';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { actionErrorText } from '@/ui/kit/actionErrorText';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Icon } from '@/ui/kit/Icon';
import type { IconName } from '@/ui/kit/iconPaths';
import { Notice } from '@/ui/kit/Notice';
import { Screen } from '@/ui/kit/Screen';
import { SupportContactList } from '@/ui/support/SupportContactList';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * Typed as a full record, so a new `Portal` does not compile until it has an icon here.
 */
const PORTAL_ICONS: Readonly<Record<Portal, IconName>> = {
  customer: 'user',
  agent: 'briefcase',
  broker_admin: 'store',
  broker_staff: 'store',
  carrier: 'shield',
  platform_admin: 'building',
  compliance: 'gavel',
  finance: 'landmark',
  claims: 'receipt',
};

/**
 * One shared list for a session without workspaces: a fresh `[]` from the selector would look like
 * a change each time and cause needless renders.
 */
const NONE: readonly WorkspaceMembership[] = [];

export default function RoleSelect() {
  const { t } = useTranslation();
  const status = useSession((state) => state.status);
  const workspaces = useSession((state) => state.bootstrap?.workspaces ?? NONE);
  const active = useSession((state) => state.activeWorkspace);
  const [error, setError] = useState('');
  // The `membership_id` of the workspace being opened. While it is set, the cards in the list
  // ignore presses.
  const [opening, setOpening] = useState<string | null>(null);
  const only = workspaces.length === 1 ? workspaces[0] : undefined;

  const open = async (workspace: WorkspaceMembership) => {
    setOpening(workspace.membership_id);
    setError('');
    // The route changes only after the session has taken the workspace, so the portal does not
    // start with the previous one. A rejected selection ends in the notice instead.
    await useSession
      .getState()
      .selectWorkspace(workspace)
      .then(
        () => router.replace(homeOrLink(portalRoute(workspace))),
        (failure: unknown) => setError(actionErrorText(failure, t('roleOpenFailed'))),
      );
    // Reached after a failed selection too, since the second handler has dealt with the error: the
    // cards can be pressed again.
    setOpening(null);
  };

  // An effect event sees the latest `only` without being a dependency, so the effect below need
  // not list the workspace object.
  const openOnly = useEffectEvent(() => {
    if (only) void open(only);
  });
  // An id compares by value: a reloaded list with the same single membership brings new objects,
  // but does not open the workspace a second time.
  const onlyId = only?.membership_id;
  useEffect(() => {
    if (status === 'authenticated' && onlyId) openOnly();
  }, [status, onlyId]);

  // Stands below the hooks, which must run in the same order at each render.
  if (status === 'anonymous') return <Redirect href="/(auth)/sign-in" />;

  // False without an error, so it shows nothing and also switches off the two buttons that depend
  // on it below.
  const failure = Boolean(error) && <Notice tone="error" text={error} />;

  // With a single workspace there is no list to press: the title stands alone while it opens, and
  // retry and sign-out appear only after a failure.
  if (only) {
    return (
      <Screen>
        <AppHeader title={t('roleOpening')} />
        {failure}
        {failure && <Button label={t('retry')} icon="refresh-cw" onPress={() => open(only)} />}
        {failure && <SignOutButton />}
      </Screen>
    );
  }

  return (
    <Screen>
      <AppHeader back={active !== null} title={t('roleChoose')} subtitle={t('roleChooseSubtitle')} />
      <View style={styles.umbrella}>
        <TintedIcon icon="umbrella" size={72} />
      </View>
      {failure}
      {workspaces.length === 0 && (
        <Card>
          <Text type="cardTitle">{t('roleNone')}</Text>
          <Text color={colors.neutral700}>{t('roleNoneBody')}</Text>
          <SupportContactList />
        </Card>
      )}
      <View style={styles.list}>
        {workspaces.map((workspace) => (
          <WorkspaceCard
            key={workspace.membership_id}
            workspace={workspace}
            current={workspace.membership_id === active?.membership_id}
            onPress={() => !opening && open(workspace)}
          />
        ))}
      </View>
      <Button
        variant="secondary"
        icon="ticket"
        label={t('partnerJoinInvitation')}
        onPress={() => router.push('/(auth)/invitation')}
      />
      <SignOutButton />
      <BrandArt name="mist_wave" width={320} opacity={0.45} />
    </Screen>
  );
}

interface CardProps {
  workspace: WorkspaceMembership;
  current: boolean;
  onPress: () => void;
}

function WorkspaceCard({ workspace, current, onPress }: CardProps) {
  const { t, td } = useTranslation();
  const { role_code, tenant_name } = workspace;
  // A role that belongs to no portal still gets a card, with its bare code as the title, a general
  // subtitle and the building icon.
  const portal = roleToPortal(role_code);
  const title = portal ? td(`role_${portal}`, role_code) : role_code;
  const subtitle = portal ? td(`role_${portal}_sub`) : t('roleAuthorised');

  return (
    <Card onPress={onPress} accessibilityLabel={`${title}, ${tenant_name}`} style={styles.card}>
      <TintedIcon icon={portal ? PORTAL_ICONS[portal] : 'building'} />
      <View style={styles.texts}>
        <Text type="label">{title}</Text>
        <Text type="meta" color={colors.neutral600}>
          {[tenant_name, subtitle, current && t('roleCurrent')].filter(Boolean).join(' · ')}
        </Text>
      </View>
      <Icon name="chevron-right" color={colors.neutral400} />
    </Card>
  );
}

/**
 * Calls `useSignOut` itself, so both views above can place the button without passing anything
 * down.
 */
function SignOutButton() {
  const { t } = useTranslation();
  const { signingOut, signOut } = useSignOut();
  return (
    <Button variant="tertiary" icon="log-out" label={t('signOut')} loading={signingOut} onPress={signOut} />
  );
}

const styles = StyleSheet.create({
  umbrella: { alignItems: 'center' },
  list: { gap: space.x3 },
  card: { flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1, gap: space.x1 },
});
