/*
 * Reads the time zones on offer and the person's settings, and saves the time zone for display as
 * a change of the kind `preferences`.
 */
import type { SentList } from '../domain/json';
import { api, apiList } from '../request';
import { patch } from './calls';

export interface UserSettings {
  display_timezone?: string | null;
  effective_display_timezone?: string | null;
  business_timezone?: string | null;
}

export interface Timezone {
  readonly timezone: string;
  readonly countries?: SentList<string>;
}

/** The person's own settings. */
export const SettingsApi = {
  // An entry with an empty or missing name is dropped, as it could not be chosen; the rest keep
  // their order.
  timezones: async () => (await apiList<Timezone>('/settings/timezones')).filter(({ timezone }) => timezone),
  me: () => api<UserSettings>('/me/settings'),
  /** Null goes back to the business time zone. */
  updateMe: (display_timezone: string | null) =>
    patch<UserSettings | null>('/me/settings', { display_timezone }, { changes: 'preferences' }),
};
