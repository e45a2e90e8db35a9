import { render, screen } from '@testing-library/react-native';
import { useResilience } from '@/core/connectivity';
import { StaleNote } from './StaleNote';

const GIVEN = { data: 'as it was', loading: false, error: undefined, reload: async () => {} };
const FAILED = { ...GIVEN, error: new Error() };
const AGAIN = { ...GIVEN, loading: true };

const NOTHING = { ...AGAIN, data: undefined };

const isShown = () => screen.queryByRole('alert') !== null;

afterEach(() => useResilience.setState({ online: true }));

test('people are told when what they see could not be loaded again, until it was', () => {
  const { rerender } = render(<StaleNote record={NOTHING} />);
  const seen = [GIVEN, AGAIN, FAILED, AGAIN, GIVEN].map((record) => {
    rerender(<StaleNote record={record} />);
    return isShown();
  });
  expect(seen).toEqual([false, false, true, true, false]);
});

test.each([
  ['nothing has been loaded yet', { ...FAILED, data: undefined }, true, false, false],
  ['there was none, and one may have come since', { ...FAILED, data: null }, true, false, true],
  ['the phone is offline: the band tells', FAILED, false, false, false],
  ['a partner is offline', GIVEN, false, true, true],
])('%s', (_, record, online, partner, shown) => {
  useResilience.setState({ online });
  render(<StaleNote record={record} partner={partner} />);
  expect(isShown()).toBe(shown);
});

test('the time is that of the oldest part: one that could not be loaded again keeps it', () => {
  jest.useFakeTimers({ now: new Date(2027, 0, 4, 9, 0) });
  const { rerender } = render(<StaleNote record={NOTHING} />);
  rerender(<StaleNote record={GIVEN} />);
  jest.setSystemTime(new Date(2027, 0, 4, 11, 0));
  // The record itself has come again, and what stands beside it has not.
  for (const record of [AGAIN, FAILED]) rerender(<StaleNote record={{ ...record, data: 'as it is now' }} />);
  expect(screen.getByText(/loaded 4 Jan 2027, 09:00/)).toBeVisible();
  jest.useRealTimers();
});

test('the time is said only of what was loaded here', () => {
  const { rerender } = render(<StaleNote record={FAILED} />);
  expect(screen.queryByText(/loaded/)).toBeNull();
  for (const record of [GIVEN, FAILED]) rerender(<StaleNote record={{ ...record, data: 'as it is now' }} />);
  expect(screen.getByText(/loaded/)).toBeVisible();
});
