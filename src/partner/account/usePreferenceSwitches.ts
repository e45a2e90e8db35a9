import { useRef, useState } from 'react';
import { AccountApi, type NotificationPreferences } from '@/core/api/account';
import { inTurn } from '@/core/inTurn';
import { useLoad } from '@/ui/data/useLoad';

/** In the order in which they are shown, each with what it shows until the server has answered. */
const SWITCHES = {
  push: false,
  sms: true,
  email: false,
  renewals: true,
  claims: true,
  payments: true,
} as const;
type Key = keyof typeof SWITCHES;

interface Press {
  readonly on: boolean;
}

/** Switches for messages that are saved as they are pressed, one after the other. */
export function usePreferenceSwitches() {
  const { data, setData } = useLoad(AccountApi.notificationPreferences);
  const [pressed, setPressed] = useState<Partial<Record<Key, Press>>>({});
  const [failed, setFailed] = useState(false);
  const [save] = useState(inTurn);
  const held = useRef<NotificationPreferences | undefined>(undefined);
  // Never older than the last save, whose answer the first load may reach the phone after.
  held.current ??= data;

  const turn = (key: Key, on: boolean) => {
    const press = { on };
    setPressed((all) => ({ ...all, [key]: press }));
    return save(async () => {
      try {
        // Never the app's own guesses: what the server knows besides goes back as it came.
        const known = held.current ?? (await AccountApi.notificationPreferences());
        held.current = await AccountApi.saveNotificationPreferences({ ...known, [key]: on });
        setData(held.current);
        setFailed(false);
      } catch {
        setFailed(true);
      } finally {
        // From here on the switch shows what the server holds, unless it was pressed again.
        setPressed((all) => (all[key] === press ? { ...all, [key]: undefined } : all));
      }
    });
  };

  const keys = Object.keys(SWITCHES) as Key[];
  return {
    switches: keys.map((key) => ({
      key,
      on: pressed[key]?.on ?? (data ? Boolean(data[key]) : SWITCHES[key]),
    })),
    turn,
    failed,
  };
}
