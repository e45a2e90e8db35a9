/*
 * Checks how sign-in events are rated, grouped by day and device, and filtered, and in which order
 * devices are listed. Times are given in UTC and read in another zone, so that the day of an event
 * can differ from its UTC date.
 */
import type { LoginEventRecord } from '@/core/api/account';
import {
  activityDevices,
  groupLoginActivity,
  loginStatus,
  matchesDevice,
  sortSessions,
} from './loginActivity';

/**
 * One hour ahead of UTC all year: 23:10 UTC on 4 January is 00:10 on the 5th here.
 */
const DOUALA = 'Africa/Douala';

// The rows also fix what outweighs what: a failure counts more than a new device, a foreign
// country more than a sign-out. Neither the case of a code nor the flag `NEW_DEVICE` changes the
// result.
test.each<[Partial<LoginEventRecord>, string]>([
  [{}, 'Recognized'],
  [{ outcome: 'success', anomaly_flags: ['NEW_DEVICE'] }, 'Recognized'],
  [{ new_device: true }, 'New Device'],
  [{ new_device: true, outcome: 'FAILED' }, 'Suspicious'],
  [{ event_type: 'logout' }, 'Signed Out'],
  [{ event_type: 'LOGOUT', anomaly_flags: ['FOREIGN_COUNTRY'] }, 'Suspicious'],
])('%j is %s', (event, status) => expect(loginStatus({ id: '1', ...event })).toBe(status));

test('ordinary sign-ins of one device in a row are one cluster of their day', () => {
  const at = (id: string, occurred_at: string, rest: Partial<LoginEventRecord> = {}) => ({
    id,
    occurred_at,
    device_id: 'phone',
    ...rest,
  });
  // Not in the order expected of the result, and with an unreadable time in front, so the sorting
  // is tested too.
  const events = [
    at('?', 'soon'),
    at('oldest', '2027-01-04T08:00:00Z'),
    at('failed', '2027-01-04T09:00:00Z', { outcome: 'FAILED' }),
    at('second', '2027-01-04T10:00:00Z'),
    at('newest', '2027-01-04T11:00:00Z'),
    at('tablet', '2027-01-04T12:00:00Z', { device_id: 'tablet' }),
    at('today', '2027-01-04T23:10:00Z'),
  ];
  const groups = groupLoginActivity(events, DOUALA, Date.parse('2027-01-04T23:30:00Z'));
  // Of the phone's sign-ins on the 4th, 11:00 and 10:00 join. The failure at 9:00 stands alone and
  // keeps the one at 8:00 out of their cluster.
  expect(
    groups.map(({ day, relative, clusters }) => [
      day,
      relative,
      clusters.map(({ rows }) => rows.map(({ id }) => id).join()),
    ]),
  ).toEqual([
    ['2027-01-05', 'today', ['today']],
    ['2027-01-04', 'yesterday', ['tablet', 'newest,second', 'failed', 'oldest']],
    ['unknown', undefined, ['?']],
  ]);
});

test('a device is known by its id, else its name, else its platform', () => {
  const events = [
    { id: '1', device_id: 'a', device_name: 'Tecno' },
    { id: '2', platform: 'android' },
    { id: '3' },
  ];
  // The events are passed twice, yet each device comes back once.
  expect(activityDevices([...events, ...events])).toEqual([
    { id: 'a', label: 'Tecno' },
    { id: 'android', label: 'android' },
    { id: 'unknown', label: 'unknown' },
  ]);
  expect(events.filter((event) => matchesDevice(event, 'android')).map(({ id }) => id)).toEqual(['2']);
});

test('the device in hand comes first, then the one last seen', () => {
  const devices = [
    { id: 'old', last_seen_at: '2027-01-01T08:00:00Z' },
    { id: 'new', last_seen_at: '2027-01-03T08:00:00Z' },
    { id: 'mine', last_seen_at: '2027-01-02T08:00:00Z', current: true },
  ];
  // `mine` was seen a day before `new` and still leads, because it is the current one.
  expect(sortSessions(devices).map(({ id }) => id)).toEqual(['mine', 'new', 'old']);
});
