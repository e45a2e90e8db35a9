/*
 * Takes an invitation code, from the route's `token` or typed by hand, and goes one of two ways. A
 * signed-in user accepts it at once in `openInvitedWorkspace`, which then picks the next screen
 * from the session. Anyone else goes to sign-in through `askToSignIn`, which passes the code along
 * as `invite`.
 */
import { router, useLocalSearchParams } from 'expo-router';
import { acceptInvitation } from '@/auth/acceptInvitation';
import { invitationCode } from '@/auth/invitationCode';
import { portalRoute } from '@/core/portals';
import { useSession } from '@/core/session';
import { FormScreen } from '@/forms/FormScreen';
import { useFields } from '@/forms/useFields';
import { useTranslation } from '@/i18n/useTranslation';
import { AppHeader } from '@/ui/brand/AppHeader';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { TextField } from '@/ui/kit/TextField';
import { SupportContactList } from '@/ui/support/SupportContactList';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

export default function Invitation() {
  const params = useLocalSearchParams<{ token?: string; error?: string }>();
  const { t } = useTranslation();
  // Any status other than `authenticated` takes the way through sign-in.
  const signedIn = useSession((state) => state.status === 'authenticated');
  // The starting values, the check, and the error that the route may bring along for the code.
  const form = useFields(
    { code: params.token ?? '' },
    ({ code }) => ({ code: invitationCode(code) ? '' : t('invCodeInvalid') }),
    { code: params.error },
  );

  return (
    <FormScreen
      title={t('invTitle')}
      header={<AppHeader back title={t('invTitle')} subtitle={t('invSubtitle')} />}
      above={
        <Card feature>
          <TintedIcon icon="handshake" />
          <Text type="cardTitle" role="heading" aria-level={2}>
            {t('invHow')}
          </Text>
          <Text color={colors.neutral700}>{t('invBody1')}</Text>
          <Text color={colors.neutral700}>{t('invSteps')}</Text>
        </Card>
      }
      form={form}
      onSubmit={(typed) => {
        // The check above only asks whether a code can be found in the text; what goes on from
        // here is the code found, not the text as typed.
        const code = invitationCode(typed.code);
        return signedIn ? openInvitedWorkspace(code) : askToSignIn(code);
      }}
      submitIcon="key-round"
      submitLabel={t(signedIn ? 'invAccept' : 'invContinue')}
      disabled={!form.values.code.trim()}
      below={
        <>
          <Text type="meta" color={colors.neutral600}>
            {t('invNoInvite')}
          </Text>
          <SupportContactList partner />
          {!signedIn && (
            <Button
              variant="tertiary"
              label={t('invCustomerInstead')}
              onPress={() => router.replace('/(auth)/sign-up')}
            />
          )}
        </>
      }
    >
      <TextField
        label={t('invCode')}
        placeholder={t('invCodePlaceholder')}
        autoCapitalize="none"
        autoCorrect={false}
        {...form.field('code')}
      />
    </FormScreen>
  );
}

async function askToSignIn(invite: string) {
  // Pushed, not replaced, so going back from sign-in leads to this form again.
  router.push({ pathname: '/(auth)/sign-in', params: { invite } });
}

async function openInvitedWorkspace(code: string): Promise<void> {
  const { workspaces } = await acceptInvitation(code, useSession.getState().refreshWorkspaces);
  // Read again after the wait: accepting may have changed the session, and a value from before
  // would be out of date.
  const { activeWorkspace } = useSession.getState();
  // An active workspace wins. Without one, a list of two leads to the choice of role and an empty
  // list to the refusal. `replace` keeps the form with the used code out of the way back.
  if (activeWorkspace) router.replace(portalRoute(activeWorkspace));
  else router.replace(workspaces.length > 0 ? '/(auth)/role' : '/access-denied');
}
