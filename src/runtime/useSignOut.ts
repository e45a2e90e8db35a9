/*
 * Signs out once mayLeave agrees, then replaces the screen, so that going back doesn't return to
 * it; a refusal leaves session and screen untouched.
 */
import { router } from 'expo-router';
import { useSession } from '@/core/session';
import { useAction } from '@/ui/data/useAction';
import { mayLeave } from './leaving';

/** What every button for signing out does. */
export function useSignOut() {
  const { running, run } = useAction();
  const signOut = () =>
    run(async () => {
      if (!(await mayLeave())) return;
      await useSession.getState().signOut();
      router.replace('/(auth)/sign-in');
    });
  return { signingOut: running, signOut };
}
