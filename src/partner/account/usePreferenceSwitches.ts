import { useRef, useState } from 'react';
import { AccountApi, type NotificationPreferences } from '@/core/api/account';
import { inTurn } from '@/core/inTurn';
import { useLoad } from '@/ui/data/useLoad';

/** The switches in the order shown, each with what it shows until the server has answered. */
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
  // What the server is known to hold. The first load may come after the answer of a save, which is newer.
  held.current ??= data;

  const turn = (key: Key, on: boolean) => {
    const press = { on };
    setPressed((all) => ({ ...all, [key]: press }));
    return save(async () => {
      try {
        // A save never sends the app's own guesses: what else the server knows goes back as it came.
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
