/*
 * Loads the account's notification switches, lays the user's unsaved flips over them and writes
 * the merged set back on demand. `turn` records a flip in `switched`, `save` sends the merge and
 * puts the server's answer in place of the loaded data, and `useUnsavedChanges` gets the same
 * `save` for its question on going back. A failed save leaves the flips in place for another try.
 */
import { useState } from 'react';
import { AccountApi, type NotificationPreferences } from '@/core/api/account';
import { useTranslation } from '@/i18n/useTranslation';
import { openNotificationSettings, registerForPush } from '@/runtime/push';
import { useLoad } from '@/ui/data/useLoad';
import { actionErrorText } from '@/ui/kit/actionErrorText';
import { useUnsavedChanges } from '../useUnsavedChanges';

/** The account's switches for messages, changed on the phone until they are saved. */
export function useNotificationPreferences() {
  const { t } = useTranslation();
  const load = useLoad(AccountApi.notificationPreferences);
  const [switched, setSwitched] = useState<NotificationPreferences>({});
  const [saving, setSaving] = useState(false);
  const [saved, setSaved] = useState(false);
  const [error, setError] = useState('');

  const fail = (failure: unknown) => setError(actionErrorText(failure));

  /** Push needs this phone to be known first. */
  const canPush = async (): Promise<boolean> => {
    const push = await registerForPush();
    if (push.status === 'registered') return true;
    setError(t(push.status === 'denied' ? 'notifPushDenied' : 'errGeneric'));
    if (push.status === 'denied' && !push.canAskAgain) await openNotificationSettings();
    return false;
  };

  const turn = async (key: string, on: boolean) => {
    setSaved(false);
    setError('');
    try {
      // Turning push on stops here when registration does not succeed, so the switch keeps its
      // position; turning it off asks for nothing.
      if (key === 'push' && on && !(await canPush())) return;
      setSwitched((held) => ({ ...held, [key]: on }));
    } catch (failure) {
      fail(failure);
    }
  };

  // The later spread wins: loaded { push: false } with { push: true } switched shows true. Until
  // something is loaded this is falsy, and `save` returns false without sending.
  const preferences = load.data && { ...load.data, ...switched };

  const save = async (): Promise<boolean> => {
    if (!preferences) return false;
    setSaving(true);
    try {
      load.setData(await AccountApi.saveNotificationPreferences(preferences));
      // What was switched since the save began stays.
      setSwitched((held) =>
        Object.fromEntries(Object.entries(held).filter(([key, on]) => on !== preferences[key])),
      );
      setError('');
      setSaved(true);
      return true;
    } catch (failure) {
      fail(failure);
      return false;
    } finally {
      setSaving(false);
    }
  };

  // A switch flipped there and back leaves its key in `switched`, so values are compared instead
  // of keys counted.
  const changed = Object.entries(switched).some(([key, on]) => load.data?.[key] !== on);
  useUnsavedChanges(changed, save);

  return { load: { ...load, data: preferences }, turn, save, saving, saved, error };
}
