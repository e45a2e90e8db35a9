import { useRef, useState } from 'react';
import { AccountApi, type NotificationPreferences } from '@/core/api/account';
import { inTurn } from '@/core/inTurn';
import { ensureGoesOn, TokenVault } from '@/core/vault';
import { useLoad } from '@/ui/data/useLoad';

/** In the order shown. */
const SWITCHES = ['push', 'sms', 'email', 'renewals', 'claims', 'payments'] as const;
type Key = (typeof SWITCHES)[number];

/** Also across screens: whoever comes back while a press is being saved waits for what is held then. */
const oneByOne = inTurn();
const load = () => oneByOne(async () => {}).then(AccountApi.notificationPreferences);

interface Press {
  readonly on: boolean;
}

/**
 * Switches for messages that are saved as they are pressed, one after the other. There are none before it is known how
 * they stand.
 */
export function usePreferenceSwitches() {
  const { data, setData, ...record } = useLoad(load);
  const [pressed, setPressed] = useState<Partial<Record<Key, Press>>>({});
  const [failed, setFailed] = useState(false);
  // What the server is known to hold: the next save may begin before the screen has the answer of the last one.
  const held = useRef<NotificationPreferences | undefined>(undefined);
  held.current ??= data;

  const turn = (key: Key, on: boolean) => {
    const press = { on };
    const session = TokenVault.session();
    setPressed((all) => ({ ...all, [key]: press }));
    return oneByOne(async () => {
      try {
        // Whoever has signed in while it waited has switches of their own.
        ensureGoesOn({ session });
        // What else the server knows goes back as it came, also when an answer leaves it out.
        const wanted = { ...held.current, [key]: on };
        held.current = { ...wanted, ...(await AccountApi.saveNotificationPreferences(wanted)) };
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

  const switches = data && SWITCHES.map((key) => ({ key, on: pressed[key]?.on ?? Boolean(data[key]) }));
  return { switches: { ...record, data: switches }, turn, failed };
}
