/*
 * Holds the zone that dates are shown in, with the person's own choice and the organisation's zone
 * beside it. Loading first shows the zone kept on the phone, then lets the server's settings
 * replace it; saving goes to the server first. Both end in the same step, which works out the
 * three values, sets them together and keeps the shown zone for the next start.
 */
import { create } from 'zustand';
import { SettingsApi, type UserSettings } from '@/core/api/settings';
import { plainItems } from '@/platform/plainItems';

export const DEFAULT_TIMEZONE = 'Africa/Douala';
const CACHE_KEY = 'velmora.display_timezone';

interface TimezoneStore {
  /** The zone that dates are shown in; the phone's date formatter knows it for sure. */
  readonly timezone: string;
  /** The person's own choice; null follows the organisation. */
  readonly own: string | null;
  readonly business: string;
  load(): Promise<void>;
  save(zone: string | null): Promise<void>;
  reset(): void;
}

const INITIAL = { timezone: DEFAULT_TIMEZONE, own: null, business: DEFAULT_TIMEZONE };

export const useTimezone = create<TimezoneStore>()((set, get) => {
  const take = (settings: UserSettings) => {
    const zones = zonesFrom(settings);
    set(zones);
    plainItems.set(CACHE_KEY, zones.timezone).catch(() => {});
  };
  return {
    ...INITIAL,
    async load() {
      const cached = await plainItems.get(CACHE_KEY).catch(() => null);
      if (cached) set({ timezone: usableTimezone(cached) });
      // A failed request is swallowed, so the kept zone, or the default, stays in place.
      await SettingsApi.me()
        .then(take)
        .catch(() => {});
    },
    // A refused save rejects to the caller, with store and cache unchanged.
    async save(zone) {
      // Saved is saved, also when the answer does not repeat it.
      take(
        (await SettingsApi.updateMe(zone)) ?? { display_timezone: zone, business_timezone: get().business },
      );
    },
    reset() {
      set(INITIAL);
      plainItems.remove(CACHE_KEY).catch(() => {});
    },
  };
});

export function usableTimezone(zone?: string | null): string {
  if (!zone) return DEFAULT_TIMEZONE;
  try {
    // The constructor throws a RangeError for a zone this engine does not know; that leads to the
    // default.
    new Intl.DateTimeFormat('en', { timeZone: zone }).format(0);
    return zone;
  } catch {
    return DEFAULT_TIMEZONE;
  }
}

/**
 * The effective zone wins, then the own one, then the organisation's. After `save('Europe/Paris')`
 * without an answer there is no effective zone, so Europe/Paris is shown; after `save(null)` it is
 * the organisation's.
 */
function zonesFrom({ effective_display_timezone, display_timezone, business_timezone }: UserSettings) {
  return {
    timezone: usableTimezone(effective_display_timezone ?? display_timezone ?? business_timezone),
    own: display_timezone ?? null,
    business: business_timezone || DEFAULT_TIMEZONE,
  };
}
