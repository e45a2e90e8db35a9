/*
 * Gives a screen the state and the two actions for a person's account safety: switching the
 * biometric lock and signing out on all devices. Both actions go through `run`, which marks the
 * busy one, clears older errors and files a failure under that action's name. The stored lock
 * setting is read once on mount, and until it arrives the lock is reported as off.
 */
import { router } from 'expo-router';
import { useEffect, useState } from 'react';
import { SpokenError } from '@/core/apiError';
import { useSession } from '@/core/session';
import type { CopyKey } from '@/i18n/en';
import { useTranslation } from '@/i18n/useTranslation';
import { biometrics } from '@/platform/biometrics';
import { ask } from '@/platform/dialogs';
import { BiometricLock } from '@/runtime/BiometricLock';
import { mayLeave } from '@/runtime/leaving';
import { withoutRelock } from '@/runtime/lockPolicy';
import { actionErrorText } from '@/ui/kit/actionErrorText';
import { STEP_UP_CANCELLED } from '@/ui/stepUp/runWithStepUp';
import { withStepUp } from '@/ui/stepUp/stepUp';
import { STEP_UP_PURPOSES } from '@/ui/stepUp/stepUpPurposes';

type Doing = 'lock' | 'everywhere';

/** What a person can do for the safety of their account, whatever the screen looks like. */
export function useSecurity() {
  const { t } = useTranslation();
  const [lockOn, setLockOn] = useState<boolean>();
  const [busy, setBusy] = useState<Doing | null>(null);
  const [errors, setErrors] = useState<Partial<Record<Doing, string>>>({});

  useEffect(() => {
    // A choice made before the stored one is read counts more.
    void BiometricLock.enabled().then((stored) => setLockOn((chosen) => chosen ?? stored));
  }, []);

  // A failure of `work` ends here as a text under `what`, so callers need no catch. The busy mark
  // is cleared on success and failure alike.
  const run = async (what: Doing, fallback: CopyKey, work: () => Promise<void>) => {
    setBusy(what);
    setErrors({});
    try {
      await work();
    } catch (failure) {
      setErrors({ [what]: actionErrorText(failure, t(fallback)) });
    } finally {
      setBusy(null);
    }
  };

  const switchLock = () =>
    run('lock', 'actionFailed', async () => {
      if (lockOn) {
        // The store is changed before the state, here and when enabling, so a failed write leaves
        // the switch where it was.
        await BiometricLock.disable();
        setLockOn(false);
      } else if (!(await biometrics.isSetUp())) {
        throw new SpokenError(t('biometricSetupFirst'));
      } else if (await withoutRelock(() => biometrics.confirm(t('biometricEnablePrompt')))) {
        // Reached only after the person confirmed the prompt. A prompt that was not confirmed
        // changes nothing and shows no error.
        await BiometricLock.enable();
        setLockOn(true);
      }
    });

  const signOutEverywhere = async () => {
    // Both questions come before `run`, so backing out of either shows no busy mark and keeps
    // earlier errors.
    if (!(await mayLeave())) return;
    const isSure = await ask({
      title: t('signOutAllTitle'),
      body: t('signOutAllConfirm'),
      confirm: t('signOutAll'),
      cancel: t('cancel'),
      danger: true,
    });
    if (!isSure) return;
    await run('everywhere', 'signOutAllFailed', async () => {
      const leave = () => useSession.getState().signOutEverywhere();
      const result = await withStepUp(STEP_UP_PURPOSES.signOutEverywhere, leave);
      // A cancelled step-up does not count as a failure: no error appears and the person stays on
      // this screen.
      if (result !== STEP_UP_CANCELLED) router.replace('/(auth)/sign-in');
    });
  };

  return { lockOn: lockOn ?? false, busy, errors, switchLock, signOutEverywhere };
}
