/*
 * Explains to someone that their current role or account may not open what they asked for, and
 * offers the ways out that fit their session. The message names the active workspace's role and
 * tenant if there is one. Signed-in users can sign out or, with several workspaces, pick another;
 * others are sent to sign in.
 */
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { roleToPortal } from '@/core/portals';
import { useSession } from '@/core/session';
import { useTranslation } from '@/i18n/useTranslation';
import { MessageCard } from '@/runtime/MessageCard';
import { useSignOut } from '@/runtime/useSignOut';
import { BrandArt } from '@/ui/art/BrandArt';
import { Button } from '@/ui/kit/Button';
import { Screen } from '@/ui/kit/Screen';
import { SupportContactList } from '@/ui/support/SupportContactList';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

/**
 * Replaces this screen, so going back from sign-in doesn't land on the refusal again.
 */
const toSignIn = () => router.replace('/(auth)/sign-in');

export default function AccessDenied() {
  const { t, td } = useTranslation();
  const isSignedIn = useSession((state) => state.status === 'authenticated');
  const workspace = useSession((state) => state.activeWorkspace);
  // Needs at least two workspaces: with one there is nothing to switch to, and a missing bootstrap
  // counts as 0.
  const hasChoice = useSession((state) => (state.bootstrap?.workspaces.length ?? 0) > 1);

  // The role text is looked up by portal, not by the raw role code, so roles that share a portal
  // share a name. The raw code goes along as the second argument, and the result is lowercased to
  // sit within a sentence.
  return (
    <Screen style={styles.page}>
      <BrandArt name="logo_wide_alt" width={180} />
      <MessageCard
        icon="lock-keyhole"
        iconColor={colors.danger}
        title={t('adTitle')}
        body={
          workspace
            ? t('adRoleBody', {
                role: td(`role_${roleToPortal(workspace.role_code)}`, workspace.role_code).toLowerCase(),
                tenant: workspace.tenant_name,
              })
            : t('adNoneBody')
        }
      >
        <Text color={colors.neutral700}>{t('adMistake')}</Text>
        <SupportContactList />
        {isSignedIn && hasChoice && (
          <Button
            label={t('adChooseWorkspace')}
            variant="secondary"
            onPress={() => router.replace('/(auth)/role')}
          />
        )}
        {isSignedIn ? <SignOut /> : <Button label={t('adGoSignIn')} onPress={toSignIn} />}
      </MessageCard>
      <View>
        <BrandArt name="network_arcs" width={200} opacity={0.5} />
        <BrandArt name="corner_ornament" width={36} opacity={0.6} style={styles.corner} />
      </View>
    </Screen>
  );
}

/**
 * The button shows its loading state while signingOut is true, so the wait is visible.
 */
function SignOut() {
  const { t } = useTranslation();
  const { signingOut, signOut } = useSignOut();
  return <Button label={t('adSignOut')} icon="log-out" loading={signingOut} onPress={signOut} />;
}

const styles = StyleSheet.create({
  page: { paddingTop: space.x8 },
  corner: { alignItems: 'flex-end' },
});
