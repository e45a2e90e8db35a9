/*
 * Checks what `useFormatters` makes of unreadable values, of days without a time, and of a second
 * render with the same settings.
 */
import { renderHook } from '@testing-library/react-native';
import { formatXaf } from '@/i18n/format';
import { useTimezone } from '@/i18n/timezone';
import { useFormatters } from './useFormatters';

test('amounts and dates that cannot be read show a dash', () => {
  const { xaf, date, dateTime, range } = renderHook(() => useFormatters()).result.current;
  // The input is in hundredths: 1,250,000 / 100 = 12,500 francs.
  expect(xaf(1_250_000)).toBe(formatXaf(12_500, 'en'));
  expect([xaf('125'), xaf(null), xaf(Number.POSITIVE_INFINITY), date(''), dateTime('soon')]).toEqual(
    Array(5).fill('—'),
  );
  expect(range('2024-01-15', null).replaceAll('\u00A0', ' ')).toBe(`${date('2024-01-15')} — —`);
});

test('a day without a time is the same day west of Greenwich', () => {
  // Read as midnight UTC, 2024-01-15 would be 19:00 on the 14th in New York.
  useTimezone.setState({ timezone: 'America/New_York' });
  const { result, rerender } = renderHook(() => useFormatters());
  const first = result.current;
  expect(first.date('2024-01-15')).toMatch(/15/);
  rerender({});
  expect(result.current).toBe(first);
});
