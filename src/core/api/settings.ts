import { api } from '../request';
import { patch } from './calls';

export interface UserSettings {
  display_timezone?: string | null;
  effective_display_timezone?: string | null;
  business_timezone?: string | null;
}

export const SettingsApi = {
  timezones: () => api<unknown>('/settings/timezones'),
  me: () => api<UserSettings>('/me/settings'),
  /** Null goes back to the business time zone. */
  updateMe: (display_timezone: string | null) =>
    patch<UserSettings>('/me/settings', { display_timezone }, { changes: 'preferences' }),
};
