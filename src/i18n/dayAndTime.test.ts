/*
 * Checks that a moment is split into the day and the time of the zone asked for, and that input
 * which is no time gives a fixed text instead of an error.
 */
import { dayKey, timeOf } from './dayAndTime';

/**
 * An hour ahead of UTC all year, so 23:30 UTC is already 00:30 of the next day there.
 */
const DOUALA = 'Africa/Douala';

test('days are those of the zone shown, and an unreadable time breaks nothing', () => {
  expect(dayKey('2027-01-04T23:30:00Z', DOUALA)).toBe('2027-01-05');
  // The hour after midnight is written 00, not 24.
  expect(timeOf('2027-01-04T23:05:00Z', DOUALA, 'fr')).toBe('00:05');
  // Null must not be read as a number: new Date(null) would be the first moment of 1970.
  expect([dayKey('soon', DOUALA), timeOf(null, DOUALA, 'en')]).toEqual(['unknown', '—']);
});
