import { router } from 'expo-router';
import { AuthApi } from '@/core/api/auth';
import { sessionHome } from '@/core/portals';
import { useSession } from '@/core/session';
import type { SessionBootstrap } from '@/core/sessionTypes';
import { translateNow } from '@/i18n/translate';
import { tell } from '@/platform/dialogs';
import { actionErrorText } from '@/ui/kit/actionErrorText';
import { acceptInvitation } from './acceptInvitation';
import { homeOrLink } from './homeOrLink';

/** Makes a session of the answer to any sign-in, and leaves the signed-out screens. */
export async function finishSignIn(answer: SessionBootstrap, invitation?: string): Promise<void> {
  const { document, error } = await accept(answer, invitation);
  await useSession.getState().completeAuthentication(document);

  if (answer.password_reset_required) {
    void tell({ title: translateNow('newPasswordTitle'), body: translateNow('newPasswordBody') });
  }
  if (error) router.replace({ pathname: '/(auth)/invitation', params: { error, token: invitation } });
  else router.replace(homeOrLink(sessionHome(useSession.getState()) ?? '/(auth)/role'));
}

/** An invitation adds a workspace, so the document is read anew. Without it the person still gets in. */
async function accept(answer: SessionBootstrap, invitation?: string) {
  if (!invitation) return { document: answer };
  try {
    return { document: await acceptInvitation(invitation, AuthApi.session) };
  } catch (failure) {
    const error = actionErrorText(failure, translateNow('invAcceptFailed'));
    return { document: answer, error };
  }
}
