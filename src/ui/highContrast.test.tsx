/*
 * Checks that mounted controls learn of the contrast setting and follow its changes.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { memoryPhone } from '@/platform/memoryPhone';
import { useHighContrast } from './highContrast';

test('controls follow the setting, also one that was on before the app started', async () => {
  memoryPhone.highContrast.set(true);
  const first = renderHook(useHighContrast);
  // The setting is asked for asynchronously, so the first render still shows the default.
  expect(first.result.current).toBe(false);
  await waitFor(() => expect(first.result.current).toBe(true));

  // The answer is kept outside the hook, so a later control has it from its first render.
  const later = renderHook(useHighContrast);
  expect(later.result.current).toBe(true);

  act(() => memoryPhone.highContrast.set(false));
  expect([first.result.current, later.result.current]).toEqual([false, false]);
});
