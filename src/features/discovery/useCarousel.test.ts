/*
 * Drives useCarousel without drawing a list: fake timers pass the time, a mocked hook plays the
 * focus of the screen, and a bare scrollTo stands in for the scroller. Events are handed straight
 * to the hook's own handlers, and the page is read back after each step.
 */
import { act, renderHook } from '@testing-library/react-native';
import type {
  GestureResponderEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollView,
} from 'react-native';
import { motion } from '@/platform/motion';
import { useCarousel } from './useCarousel';

/**
 * Jest lifts the mock factory above the imports and lets it refer only to outer variables whose
 * names begin with "mock".
 */
const mockScreen = { focused: true };
jest.mock('expo-router', () => ({
  useFocusEffect: (effect: () => () => void) => {
    const { focused } = mockScreen;
    // Focus is read while rendering, so a change takes effect only after a rerender, when the
    // cleanup stops the timer.
    jest.requireActual('react').useEffect(() => (focused ? effect() : undefined), [focused, effect]);
  },
}));

const PAGE = 350;
const touch = {} as GestureResponderEvent;
const scrolledTo = (x: number) =>
  ({ nativeEvent: { contentOffset: { x, y: 0 } } }) as NativeSyntheticEvent<NativeScrollEvent>;
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function carousel(pages: number) {
  const hook = renderHook(() => useCarousel(pages, PAGE));
  const scrollTo = jest.fn();
  hook.result.current.scroller.current = { scrollTo } as unknown as ScrollView;
  // Lets the promise for the motion setting settle before a test goes on.
  await pass(0);
  return { ...hook, scrollTo, page: () => hook.result.current.page };
}

beforeEach(() => {
  jest.useFakeTimers();
  mockScreen.focused = true;
});

test('the pages turn in a circle, from where a swipe has left them', async () => {
  const { result, page, scrollTo } = await carousel(3);
  await pass(4_000);
  expect(scrollTo).toHaveBeenLastCalledWith({ x: PAGE, animated: true });
  const scroll = (x: number) => act(() => result.current.scrolling.onScroll?.(scrolledTo(x)));
  // At 20 the nearest page is still 0 while the turn to page 1 is under way, so it is ignored.
  // Arriving at 350 ends the turn, and 703 then counts as a swipe to page 2.
  scroll(20);
  expect(page()).toBe(1);
  scroll(PAGE);
  scroll(2 * PAGE + 3);
  expect(page()).toBe(2);
  await pass(4_000);
  expect(page()).toBe(0);
});

test('a finger holds the page, and for a while after it is lifted', async () => {
  const { result, page } = await carousel(2);
  act(() => result.current.scrolling.onTouchStart?.(touch));
  await pass(9_000);
  expect(page()).toBe(0);
  act(() => result.current.scrolling.onTouchEnd?.(touch));
  // Lifted at 9,000, the page rests until 15,000. The tick at 12,000 is skipped, and the one at
  // 16,000 turns it.
  await pass(5_900);
  expect(page()).toBe(0);
  await pass(4_000);
  expect(page()).toBe(1);
});

test('nothing turns out of sight, on a single page, or for people who switched motion off', async () => {
  const single = await carousel(1);
  const several = await carousel(2);
  mockScreen.focused = false;
  several.rerender({});
  await pass(9_000);
  expect([single.page(), several.page()]).toEqual([0, 0]);

  mockScreen.focused = true;
  jest.spyOn(motion, 'isReduced').mockResolvedValue(true);
  const still = await carousel(2);
  await pass(9_000);
  expect(still.page()).toBe(0);
});
