/*
 * Reads and changes a person's own account through thin calls to fixed server addresses. Reads go
 * through `api`, `apiList` or `apiRecord`, writes through the helpers of `./calls`, often with a
 * `changes` label for the kind of data concerned. Beside their ids the records promise little, so
 * a reader has to cope with both missing and null fields. Saving preferences gives back the
 * server's answer, or the values sent when that answer is null.
 */
import type { SentList } from '../domain/json';
import { api, apiList, apiRecord } from '../request';
import { patch, path, post, put, remove } from './calls';

export interface CustomerProfile {
  date_of_birth?: string | null;
  occupation?: string | null;
  region?: string | null;
  city?: string | null;
  address_line1?: string | null;
  /**
   * By its type this is not yet a plain array, and it may be missing. The commission code passes
   * such lists through `listOf` before it uses them.
   */
  beneficiaries?: SentList<ProfileBeneficiary>;
  latitude?: number | null;
  longitude?: number | null;
  allowed_actions?: SentList<string>;
  /** The server's own form decides what else is asked. */
  [field: string]: unknown;
}

export interface ProfileBeneficiary {
  name?: string | null;
  relationship?: string | null;
  relationship_other?: string | null;
  /**
   * Convert before adding up shares: with text, 50 + "50" gives "5050" and not 100.
   */
  share_percent?: number | string | null;
}

export interface DeviceRecord {
  id: string;
  name?: string | null;
  platform?: string | null;
  os_version?: string | null;
  model?: string | null;
  app_version?: string | null;
  first_seen_at?: string | null;
  last_seen_at?: string | null;
  last_auth_method?: string | null;
  approx_location?: string | null;
  /** The device that asks. */
  current?: boolean | null;
}

export interface LoginEventRecord {
  id: string;
  occurred_at?: string | null;
  event_type?: string | null;
  outcome?: string | null;
  method?: string | null;
  device_id?: string | null;
  device_name?: string | null;
  platform?: string | null;
  app_version?: string | null;
  country_code?: string | null;
  masked_ip?: string | null;
  new_device?: boolean | null;
  anomaly_flags?: SentList<string>;
}

/** One switch for each kind of message. The server may know more kinds than the app. */
export type NotificationPreferences = Readonly<Record<string, boolean>>;

/** The person's own account, in whichever portal: profile, devices, sign-ins, messages. */
export const AccountApi = {
  registerPushToken: (token: string) =>
    post('/mobile/account/push-tokens', { token, provider: 'expo', platform: 'android' }),
  customerProfile: () => api<CustomerProfile>('/mobile/account/customer-profile'),
  updateCustomerProfile: (fields: CustomerProfile) =>
    patch('/mobile/account/customer-profile', fields, { changes: 'profile' }),
  // A field that is left out and an email of null are different requests: JSON drops the first and
  // sends the second as null.
  updateProfile: (fields: { full_name?: string; email?: string | null }) =>
    patch('/mobile/account/profile', fields, {
      changes: 'profile',
      stepUpIfGranted: 'PROFILE_SECURITY_CHANGE',
    }),
  setLocale: (locale: string) => put('/mobile/account/locale', { locale }),
  devices: () => apiList<DeviceRecord>('/mobile/account/devices'),
  // Lies under `/me/security`, unlike its neighbours under `/mobile/account`.
  loginActivity: () => apiList<LoginEventRecord>('/me/security/login-activity'),
  // `path` encodes the id as one segment, so an id such as `1/2` becomes `1%2F2` and cannot lead
  // to another address.
  revokeDevice: (id: string) =>
    remove(path`/mobile/account/devices/${id}`, undefined, { changes: 'devices' }),
  notificationPreferences: () =>
    apiRecord<NotificationPreferences>('/mobile/account/notification-preferences'),
  /** Gives what the account then holds. */
  saveNotificationPreferences: async (
    preferences: NotificationPreferences,
  ): Promise<NotificationPreferences> =>
    (await put<NotificationPreferences | null>('/mobile/account/notification-preferences', preferences, {
      changes: 'preferences',
    })) ?? preferences,
};
