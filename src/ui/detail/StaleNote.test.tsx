/*
 * Checks when the note about old data appears: after a failed reload, and for partners also when
 * offline or when the data has aged. Most cases hand in a ready-made load state; the last one uses
 * the real loading hook with a faked clock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useResilience } from '@/core/connectivity';
import { useLoad } from '../data/useLoad';
import { StaleNote } from './StaleNote';

const GIVEN = { data: 'as it was', loading: false, error: undefined, reload: async () => {} };
const FAILED = { ...GIVEN, error: new Error() };
const AGAIN = { ...GIVEN, loading: true };

const NOTHING = { ...AGAIN, data: undefined };

/**
 * Every load gives null again, so only the time of loading can tell a refresh from none.
 */
const none = async () => null;
const NoneYet = () => <StaleNote partner record={useLoad(none)} />;

const isShown = () => screen.queryByRole('alert') !== null;

// The connectivity store outlives a test, so an offline case would reach into the next one.
afterEach(() => useResilience.setState({ online: true }));

test('people are told when what they see could not be loaded again, until it was', () => {
  const { rerender } = render(<StaleNote record={NOTHING} />);
  // The same reloading state comes twice: hidden after a success, but shown after a failure until
  // the data has come.
  const seen = [GIVEN, AGAIN, FAILED, AGAIN, GIVEN].map((record) => {
    rerender(<StaleNote record={record} />);
    return isShown();
  });
  expect(seen).toEqual([false, false, true, true, false]);
});

// Columns after the name: record, online, partner, whether the note is shown.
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

test('a partner who has loaded it again is no longer told that it is old, though nothing has changed', async () => {
  jest.useFakeTimers({ now: new Date(2027, 0, 4, 9, 0) });
  render(<NoneYet />);
  await act(async () => {});
  // Loaded at 09:00 and seen at 09:06, the data counts as old; a minute after the refresh it does
  // not.
  await act(() => jest.advanceTimersByTimeAsync(6 * 60_000));
  expect(screen.getByText(/loaded 4 Jan 2027, 09:00/)).toBeVisible();
  await act(async () => void fireEvent.press(screen.getByRole('button', { name: 'Refresh' })));
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(isShown()).toBe(false);
  jest.useRealTimers();
});
