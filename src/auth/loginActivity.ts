/*
 * Rates the events of the sign-in history and arranges them for display. `loginStatus` gives each
 * event one status; `groupLoginActivity` sorts the events, cuts them into days and uses that
 * status to decide which neighbours may share a cluster. Grouping, the device list and the device
 * filter use the same device key, so an id from `activityDevices` can be passed to
 * `matchesDevice`. Nothing is kept between calls, and the lists passed in are not reordered.
 */
import type { DeviceRecord, LoginEventRecord } from '@/core/api/account';
import { DAY_MS } from '@/core/domain/dates';
import { listOf } from '@/core/domain/json';
import type { StatusTone } from '@/core/domain/tones';
import { dayKey } from '@/i18n/dayAndTime';
import { byDate } from '@/ui/filters/comparators';

type Event = LoginEventRecord;

/**
 * The type is derived from this list, so a new status also needs its tone below before the code
 * compiles.
 */
export const LOGIN_STATUSES = ['Recognized', 'New Device', 'Suspicious', 'Signed Out'] as const;
export type LoginStatus = (typeof LOGIN_STATUSES)[number];

export const LOGIN_TONES: Readonly<Record<LoginStatus, StatusTone>> = {
  Recognized: 'success',
  'New Device': 'warning',
  Suspicious: 'danger',
  'Signed Out': 'neutral',
};

/**
 * Codes are compared in capitals, and a missing one counts as empty.
 */
const upper = (code?: string | null) => (code ?? '').toUpperCase();

/** An event without a type is a sign-in. */
const isSignIn = (event: Event) => (upper(event.event_type) || 'LOGIN') === 'LOGIN';

/**
 * An event without an outcome does not count as failed.
 */
export const isFailedEvent = ({ outcome }: Event): boolean =>
  Boolean(outcome) && upper(outcome) !== 'SUCCESS';

/** A new device is told apart from the server's other warnings. */
export const riskFlags = ({ anomaly_flags }: Event): readonly string[] =>
  listOf(anomaly_flags).filter((flag) => flag !== 'NEW_DEVICE');

export const isSuspicious = (event: Event): boolean => riskFlags(event).length > 0 || isFailedEvent(event);

export function loginStatus(event: Event): LoginStatus {
  // The order decides: a failed sign-in on a new device is suspicious, and a flagged sign-out is
  // too.
  if (isSuspicious(event)) return 'Suspicious';
  if (event.new_device) return 'New Device';
  const signedOut = ['LOGOUT', 'SIGN_OUT_EVERYWHERE'].includes(upper(event.event_type));
  return signedOut ? 'Signed Out' : 'Recognized';
}

/**
 * `||` and not `??`, so an empty id gives way to the name as well. Events that tell nothing of
 * their device share the key `unknown` and count as one device.
 */
const deviceKey = ({ device_id, device_name, platform }: Event) =>
  device_id || device_name || platform || 'unknown';

export interface LoginCluster {
  /** The id of its newest event. */
  readonly key: string;
  /**
   * Set once: events arrive newest first, so later ones in the cluster are older.
   */
  readonly latest: Event;
  /** Newest first, `latest` included. */
  readonly rows: readonly Event[];
}

export interface LoginDayGroup {
  /**
   * The calendar day in the time zone asked for, or `unknown` when the time cannot be read.
   */
  readonly day: string;
  readonly relative?: 'today' | 'yesterday';
  readonly clusters: readonly LoginCluster[];
}

/** Days, newest first, in which a device's ordinary sign-ins in a row are one cluster. Unreadable times come last. */
export function groupLoginActivity(
  events: readonly Event[],
  timeZone: string,
  now: number = Date.now(),
): LoginDayGroup[] {
  // When clocks go back, 24 hours ago can still be the same day. Both keys are then equal, and
  // `today` wins because it is written last.
  const relatives: Readonly<Record<string, LoginDayGroup['relative']>> = {
    [dayKey(now - DAY_MS, timeZone)]: 'yesterday',
    [dayKey(now, timeZone)]: 'today',
  };
  const groups: { day: string; relative: LoginDayGroup['relative']; clusters: Cluster[] }[] = [];
  // Sorted as a copy, because `sort` changes its array. The loop relies on the order: it looks
  // only at the last group and the last cluster.
  for (const event of [...events].sort(byDate(({ occurred_at }) => occurred_at))) {
    const day = dayKey(event.occurred_at, timeZone);
    if (groups.at(-1)?.day !== day) groups.push({ day, relative: relatives[day], clusters: [] });
    const clusters = groups.at(-1)?.clusters ?? [];
    const last = clusters.at(-1);
    // Comparing with the newest event is enough, since a cluster grows only by ordinary sign-ins
    // of one device. A tablet's sign-in between two of the phone's therefore leaves three
    // clusters.
    if (last && continues(last.latest, event)) last.rows.push(event);
    else clusters.push({ key: event.id, latest: event, rows: [event] });
  }
  return groups;
}

/**
 * The rows can be added to while the groups are built; callers get them as read-only.
 */
type Cluster = LoginCluster & { rows: Event[] };

/**
 * The status alone is not enough: other harmless events, of types that have no status of their
 * own, are `Recognized` too.
 */
const isOrdinary = (event: Event) => isSignIn(event) && loginStatus(event) === 'Recognized';
const continues = (latest: Event, event: Event) =>
  isOrdinary(event) && isOrdinary(latest) && deviceKey(latest) === deviceKey(event);

export interface ActivityDevice {
  readonly id: string;
  readonly label: string;
}

/** The devices of the events, each once. */
export function activityDevices(events: readonly Event[]): ActivityDevice[] {
  const labels = new Map<string, string>();
  for (const event of events) {
    const id = deviceKey(event);
    // The first event of a device gives its label, and a later name does not replace it. The map
    // keeps the order in which devices first appear.
    if (!labels.has(id)) labels.set(id, event.device_name || event.platform || id);
  }
  return [...labels].map(([id, label]) => ({ id, label }));
}

/** Every event matches when no device is asked for. */
export const matchesDevice = (event: Event, device?: string | null): boolean =>
  !device || deviceKey(event) === device;

/** The device in hand first, then the one last seen. */
export function sortSessions(devices: readonly DeviceRecord[]): DeviceRecord[] {
  const sorted = [...devices].sort(byDate(({ last_seen_at }) => last_seen_at));
  // `filter` keeps the order, so both parts stay sorted by when they were last seen.
  return [...sorted.filter(({ current }) => current), ...sorted.filter(({ current }) => !current)];
}
