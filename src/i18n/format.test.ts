/*
 * Checks amounts in francs and dates in words, in both languages and across time zones. The
 * results come from Intl, whose blanks are made visible before they are compared. Most rows for
 * dates are about one rule: when a moment at which a day begins stands for that day everywhere,
 * and when it is an ordinary moment.
 */
import { formatCameroonDate, formatXaf } from './format';

/** Groups of digits are joined by blanks that look alike; here they are all written as "_". */
const visible = (text: string) => text.replace(/[\u202f\u00a0]/g, '_');

// Halves round upwards, towards the positive side: 1,234,567.5 becomes 1,234,568, but -2.5 becomes
// -2. The -0.4 rounds to -0, which would be shown with its sign if 0 were not added.
test.each<[number, string, string]>([
  [1_234_567.5, 'en', '1,234,568 FCFA'],
  [1_234_567.5, 'fr', '1_234_568 FCFA'],
  [-2.5, 'en', '-2 FCFA'],
  [-0.4, 'en', '0 FCFA'],
  [Number.NaN, 'en', '—'],
])('%d francs in %s', (francs, language, expected) => {
  expect(visible(formatXaf(francs, language))).toBe(expected);
});

// Without a time, midnight in UTC or in Douala stands for its day: "2026-12-31" is read as
// midnight UTC, which is still 30 December in New York, yet the 31st is expected. 23:30 UTC begins
// no day, so there the zone decides. With the time shown it decides too: midnight in Douala is
// 19:00 the day before in Toronto. The row before 1970 has a negative timestamp, and the two in
// January show that "1er" is for the first alone, not for the 31st.
test.each<[string, Parameters<typeof formatCameroonDate>, string]>([
  ['a moment in Douala', ['2026-12-31T23:30:00Z', 'en', false, 'Africa/Douala'], '1 Jan 2027'],
  ['the same moment in New York', ['2026-12-31T23:30:00Z', 'en', false, 'America/New_York'], '31 Dec 2026'],
  [
    'the last day of a cover, west of Greenwich',
    ['2026-12-31', 'en', false, 'America/New_York'],
    '31 Dec 2026',
  ],
  [
    'the last day of a cover, in the far east',
    ['2026-12-31', 'fr', false, 'Pacific/Auckland'],
    '31 déc. 2026',
  ],
  ['a day that began in Douala', ['2026-08-11T23:00:00Z', 'en', false, 'America/Toronto'], '12 Aug 2026'],
  ['a day that began in UTC', ['2026-08-12T00:00:00Z', 'en', false, 'America/Toronto'], '12 Aug 2026'],
  ['a day before 1970', ['1969-08-12T00:00:00+01:00', 'en', false, 'America/Toronto'], '12 Aug 1969'],
  ['its first minute', ['2026-08-12T00:00:00+01:00', 'en', true, 'America/Toronto'], '11 Aug 2026, 19:00'],
  ['the first of a month', ['2027-01-01', 'fr', false], '1er janv. 2027'],
  ['the last of a month', ['2027-01-31', 'fr', false], '31 janv. 2027'],
  ['with its time', ['2026-12-31T09:05:00Z', 'en', true, 'Africa/Douala'], '31 Dec 2026, 10:05'],
  ['no date', [null, 'en'], '—'],
  ['a text that is none', ['soon', 'en'], '—'],
])('%s', (_, given, expected) => {
  // Spreading the arguments lets the shorter rows leave out the last ones, which then take their
  // defaults.
  expect(visible(formatCameroonDate(...given))).toBe(expected);
});
