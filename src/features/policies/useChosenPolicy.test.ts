/*
 * Checks which policy counts as chosen when the list comes late, holds one policy, or meets a
 * given id.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useChosenPolicy } from './useChosenPolicy';

const CAR = { id: 'car' };

test('a single policy is chosen already, unless the person came with another or has gone on without one', () => {
  const late = renderHook((open: (typeof CAR)[]) => useChosenPolicy(open), { initialProps: [] });
  expect(late.result.current[0]).toBeUndefined();
  // Null is a choice, unlike undefined: the single policy that arrives afterwards must not replace
  // it.
  act(() => late.result.current[1](null));
  late.rerender([CAR]);
  expect(late.result.current[0]).toBeNull();

  expect(renderHook(() => useChosenPolicy([CAR])).result.current[0]).toBe('car');
  expect(renderHook(() => useChosenPolicy([CAR], 'expired')).result.current[0]).toBe('expired');
});
