/**
 * Checks that a pending roll-back neither counts as waiting nor reaches the listener, while a
 * pending update without one does. The mock of `expo-updates` keeps the registered listener in
 * `tell`, through which the test plays changes of state.
 */
let tell: (event: { context: object }) => void;
jest.mock('expo-updates', () => ({
  latestContext: { isUpdatePending: true, rollback: { commitTime: '2027-01-01T00:00:00.000Z' } },
  addUpdatesStateChangeListener: (listener: typeof tell) => {
    tell = listener;
    return { remove: () => {} };
  },
}));

test('a roll-back that waits for the next start is no new version', () => {
  const { updates } = jest.requireActual<typeof import('./updates')>('./updates.ts');
  const heard = jest.fn();
  updates.onWaiting(heard);
  tell({ context: { isUpdatePending: true, rollback: {} } });
  expect([updates.isWaiting(), heard.mock.calls.length]).toEqual([false, 0]);

  tell({ context: { isUpdatePending: true } });
  expect(heard).toHaveBeenCalledTimes(1);
});
