/*
 * Runs `useFreshLoad` on fake timers with a focus that the tests switch, and counts loads while
 * time passes, on a return and in the background.
 */
import { act, renderHook } from '@testing-library/react-native';
import { memoryPhone } from '@/platform/memoryPhone';
import { useFreshLoad } from './useFreshLoad';

const mockScreen = { focused: true };
jest.mock('expo-router', () => ({
  useFocusEffect: (effect: () => () => void) => {
    // Read while rendering, so a changed `focused` takes effect only with the next `rerender`.
    const { focused } = mockScreen;
    jest.requireActual('react').useEffect(() => (focused ? effect() : undefined), [focused, effect]);
  },
}));

const MINUTE = 60_000;
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => {
  memoryPhone.reset();
  mockScreen.focused = true;
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

test('a screen loads again on each return; what it shows grows old when that fails', async () => {
  const load = jest.fn(async () => 'events');
  const { result, rerender } = renderHook(() => useFreshLoad(load, [], 'security'));
  await pass(0);
  expect(load).toHaveBeenCalledTimes(1);
  const loadedAt = result.current.lastUpdatedAt;
  expect(loadedAt).toBe(Date.now());

  await pass(5 * MINUTE);
  expect(result.current.stale).toBe(false);
  load.mockRejectedValue(new Error('offline'));
  mockScreen.focused = false;
  rerender({});
  mockScreen.focused = true;
  rerender({});
  // The new ticker sets the clock at 6 minutes, past the limit of 5; the tick at exactly 5 was
  // not, as the comparison is strict.
  await pass(MINUTE);
  expect(load).toHaveBeenCalledTimes(2);
  expect(result.current).toMatchObject({ data: 'events', stale: true, lastUpdatedAt: loadedAt });
});

test('a watched list loads by itself, but not in the background', async () => {
  const load = jest.fn(async () => 'payments');
  renderHook(() => useFreshLoad(load, [], 'payments'));
  await pass(MINUTE);
  // Payments are polled every 30 seconds: the opening load, then those at 30 and 60 seconds.
  expect(load).toHaveBeenCalledTimes(3);
  memoryPhone.place.set('background');
  await pass(MINUTE);
  expect(load).toHaveBeenCalledTimes(3);
});
