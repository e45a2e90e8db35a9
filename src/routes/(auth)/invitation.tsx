import { router, useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { InvitationApi } from '@/core/api/invitations';
import { portalRoute } from '@/core/portals';
import { useSession } from '@/core/session';
import { useTranslation } from '@/i18n/useTranslation';
import { AppHeader } from '@/ui/brand/AppHeader';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { Screen } from '@/ui/kit/Screen';
import { TextField } from '@/ui/kit/TextField';
import { SupportContactList } from '@/ui/support/SupportContactList';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';

const INVITATION_CODE = /^\S{64}$/;

export default function Invitation() {
  const params = useLocalSearchParams<{ token?: string; error?: string }>();
  const { t } = useTranslation();
  const signedIn = useSession((state) => state.status === 'authenticated');
  const [typed, setTyped] = useState(params.token ?? '');
  const [busy, setBusy] = useState(false);
  const [error, setError] = useState(params.error ?? '');
  const code = typed.trim();

  const accept = async () => {
    setBusy(true);
    await openInvitedWorkspace(code).catch((failure: unknown) =>
      setError(failure instanceof Error ? failure.message : t('invAcceptFailed')),
    );
    setBusy(false);
  };

  const submit = () => {
    if (!INVITATION_CODE.test(code)) return setError(t('invCodeInvalid'));
    setError('');
    if (signedIn) void accept();
    else router.push({ pathname: '/(auth)/sign-in', params: { invite: code } });
  };

  return (
    <Screen>
      <AppHeader back title={t('invTitle')} subtitle={t('invSubtitle')} />
      <Card feature>
        <TintedIcon icon="handshake" />
        <Text type="cardTitle" role="heading" aria-level={2}>
          {t('invHow')}
        </Text>
        <Text color={colors.neutral700}>{t('invBody1')}</Text>
        <Text color={colors.neutral700}>{t('invSteps')}</Text>
      </Card>
      <Card>
        <TextField
          label={t('invCode')}
          placeholder={t('invCodePlaceholder')}
          value={typed}
          onChangeText={setTyped}
          autoCapitalize="none"
          autoCorrect={false}
          error={error}
        />
        <Button
          icon="key-round"
          label={t(signedIn ? 'invAccept' : 'invContinue')}
          loading={busy}
          disabled={!code}
          onPress={submit}
        />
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
      </Card>
    </Screen>
  );
}

async function openInvitedWorkspace(code: string): Promise<void> {
  const { tenant_id } = await InvitationApi.accept(code);
  const { workspaces } = await useSession.getState().refreshWorkspaces(tenant_id ?? undefined);
  const { activeWorkspace } = useSession.getState();
  if (activeWorkspace) router.replace(portalRoute(activeWorkspace));
  else router.replace(workspaces.length > 0 ? '/(auth)/role' : '/access-denied');
}
