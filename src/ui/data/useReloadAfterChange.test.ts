/*
 * Plays a screen that is left and returned to, and counts how often it reloads after real calls to
 * the API against a test server.
 */
import { renderHook } from '@testing-library/react-native';
import { PolicyServicesApi } from '@/core/api/policies';
import { json, testServer } from '@/core/testServer';
import { useReloadAfterChange } from './useReloadAfterChange';

/**
 * Jest lifts `jest.mock` above the declarations and lets its factory use outer variables only if
 * their names begin with `mock`.
 */
const mockScreen = { focused: true };
jest.mock('expo-router', () => ({
  useFocusEffect: (effect: () => () => void) => {
    const { focused } = mockScreen;
    // Runs the effect again whenever `focused` turns true, which stands for the return.
    jest.requireActual('react').useEffect(() => (focused ? effect() : undefined), [focused, effect]);
  },
}));

const server = testServer();
const request = { type: 'ADDRESS_CHANGE', reason: 'Moved' };

test('the screen beneath loads once after a change of its records, also when the answer was lost', async () => {
  const reload = jest.fn();
  const { rerender } = renderHook(() => useReloadAfterChange(/policies/, reload));
  const leaveFor = async (visit: () => Promise<unknown>) => {
    mockScreen.focused = false;
    rerender({});
    await visit();
    mockScreen.focused = true;
    rerender({});
  };

  await leaveFor(() => PolicyServicesApi.list());
  expect(reload).not.toHaveBeenCalled();

  // Two writes during one absence still make one reload.
  await leaveFor(async () => {
    await PolicyServicesApi.create({ policy_id: '1', ...request });
    await PolicyServicesApi.addMessage('2', 'Thanks');
  });
  expect(reload).toHaveBeenCalledTimes(1);
  await leaveFor(() => PolicyServicesApi.list());
  expect(reload).toHaveBeenCalledTimes(1);

  // A failed answer does not prove that nothing was written, so this attempt counts as a change
  // too.
  server.answer = () => json({}, 500);
  await leaveFor(() => PolicyServicesApi.create({ policy_id: '1', ...request }).catch(() => {}));
  expect(reload).toHaveBeenCalledTimes(2);
});
