/*
 * Plays a list's scroll and size events into `useListState` by hand, and the focus of its screen
 * through a replaced `useFocusEffect`. Each `openList` renders a new hook, so what one finds of
 * another comes from the offsets kept in the module.
 */
import { renderHook } from '@testing-library/react-native';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useListState } from './useListState';

let focus: () => void = () => {};
jest.mock('expo-router', () => ({
  useFocusEffect: (effect: () => void) => {
    focus = effect;
  },
}));

const scrolledTo = (y: number) =>
  ({ nativeEvent: { contentOffset: { x: 0, y } } }) as NativeSyntheticEvent<NativeScrollEvent>;

function openList(key?: string) {
  const list = renderHook(() => useListState(key)).result.current;
  const scrollToOffset = jest.fn();
  list.ref({ scrollToOffset });
  return { ...list, scrollToOffset };
}

test('a list returns once to where it was left, when it is long enough', () => {
  openList('claims').onScroll(scrolledTo(900));

  const list = openList('claims');
  // 600 is shorter than the stored 900, so nothing is scrolled and the place is still due; 1200
  // brings it, and `restored` stops 1800.
  list.onContentSizeChange(390, 600);
  expect(list.scrollToOffset).not.toHaveBeenCalled();
  list.onContentSizeChange(390, 1200);
  list.onContentSizeChange(390, 1800);
  expect(list.scrollToOffset.mock.calls).toEqual([[{ offset: 900, animated: false }]]);

  openList().onScroll(scrolledTo(500));
  for (const key of ['quotes', undefined]) {
    const other = openList(key);
    other.onContentSizeChange(390, 1200);
    expect(other.scrollToOffset).not.toHaveBeenCalled();
  }
});

test('coming back to the screen tells it, opening it does not', () => {
  const onRefocus = jest.fn();
  renderHook(() => useListState('quotes', onRefocus));
  // The first focus is the opening itself, so three calls report two returns.
  focus();
  expect(onRefocus).not.toHaveBeenCalled();
  focus();
  focus();
  expect(onRefocus).toHaveBeenCalledTimes(2);
});
