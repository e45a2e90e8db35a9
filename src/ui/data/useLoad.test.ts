/*
 * Counts and steers the loads of `useLoad`: when a return or a noted change starts one, and which
 * answer may be shown. Focus comes from a replaced `NavigationContext`, whose listeners `comeBack`
 * calls. Two tests hold back the loader's promises and resolve them by hand, to see what is shown
 * while a load is under way.
 */
import { act, renderHook } from '@testing-library/react-native';
import { nextMoment, noteChange } from '@/core/changes';
import { useLanguage } from '@/i18n/language';
import { useLoad } from './useLoad';

const mockFocus: (() => void)[] = [];
let mockIsFocused = true;
jest.mock('expo-router/react-navigation', () => ({
  NavigationContext: jest.requireActual('react').createContext({
    // This is the default value of the context, so the hook gets it without a provider.
    isFocused: () => mockIsFocused,
    addListener: (_: string, listener: () => void) => {
      mockFocus.push(listener);
      return () => mockFocus.splice(mockFocus.indexOf(listener), 1);
    },
  }),
}));
/** Does it, and lets what follows begin. */
const then = (happen: () => unknown) =>
  act(async () => {
    await happen();
    // A timer fires after the waiting microtasks, so a load that is put off by some of them has
    // begun when `then` ends.
    await new Promise((begun) => setTimeout(begun));
  });
const comeBack = () =>
  then(() => {
    mockIsFocused = true;
    for (const focus of mockFocus) focus();
  });

test('a screen loads again on its return after a change of what it shows or of the language, and only then', async () => {
  const load = jest.fn(async () => 1);
  renderHook(() => useLoad(load, [], ['claims', 'policies']));
  await comeBack();
  noteChange('payments');
  await comeBack();
  expect(load).toHaveBeenCalledTimes(1);

  noteChange('policies');
  await comeBack();
  await comeBack();
  expect(load).toHaveBeenCalledTimes(2);

  useLanguage.getState().setLanguage('fr');
  await comeBack();
  await comeBack();
  expect(load).toHaveBeenCalledTimes(3);
});

test('what was sent before the person came is loaded with its answer, and what this screen sends is not', async () => {
  const load = jest.fn(async () => 1);
  renderHook(() => useLoad(load, [], 'claims'));
  // Later than the opening load and earlier than the return: its answer may bring news, whereas a
  // moment taken after `comeBack` belongs to a change sent from this screen.
  const sentBefore = nextMoment();
  await comeBack();
  await then(() => noteChange('claims', nextMoment()));
  expect(load).toHaveBeenCalledTimes(1);

  mockIsFocused = false;
  await then(() => noteChange('claims', sentBefore));
  expect(load).toHaveBeenCalledTimes(1);
  await comeBack();
  expect(load).toHaveBeenCalledTimes(2);
  await then(() => noteChange('policies', sentBefore));
  expect(load).toHaveBeenCalledTimes(2);
  await then(() => noteChange('claims', sentBefore));
  expect(load).toHaveBeenCalledTimes(3);
});

test('a screen that loads by itself at a return or after an answer loads once', async () => {
  const load = jest.fn(async () => 1);
  const { result } = renderHook(() => useLoad(load, [], 'claims'));
  // Starts its load a microtask after the event, as a screen with a reload of its own may; the
  // hook must not add a second, so the count rises by one each time.
  const reloadNext = () => void Promise.resolve().then(result.current.reload);
  const sentBefore = nextMoment();
  noteChange('claims');
  mockFocus.push(reloadNext);
  await comeBack();
  expect(load).toHaveBeenCalledTimes(2);
  await then(() => {
    noteChange('claims', sentBefore);
    reloadNext();
  });
  expect(load).toHaveBeenCalledTimes(3);
});

test('another id never shows the record of the former one', async () => {
  const answers: Record<string, (value: string) => void> = {};
  const { result, rerender } = renderHook(
    ({ id }: { id: string }) =>
      useLoad(() => new Promise<string>((resolve) => (answers[id] = resolve)), [id]),
    { initialProps: { id: 'a' } },
  );
  await act(async () => answers.a?.('first'));
  expect(result.current).toMatchObject({ data: 'first', loading: false });

  // In the first render with 'b', `held.deps` is still ['a'], so the old value is withheld before
  // the effect has begun the new load.
  rerender({ id: 'b' });
  expect(result.current).toMatchObject({ data: undefined, loading: true });
  await act(async () => answers.b?.('second'));
  expect(result.current).toMatchObject({ data: 'second', loading: false });
});

test('what was read before a change does not come back after it', async () => {
  const answers: ((status: string) => void)[] = [];
  const load = () => new Promise<string>((resolve) => answers.push(resolve));
  const { result } = renderHook(() => useLoad(load));
  await act(async () => answers[0]?.('unpaid'));
  act(() => void result.current.reload());
  // A load is running, so `setData` shows its value and starts a third load. That makes the second
  // one outdated, and its 'unpaid' is dropped.
  act(() => result.current.setData('asked to pay'));
  await act(async () => answers[1]?.('unpaid'));
  expect(result.current.data).toBe('asked to pay');
  await act(async () => answers[2]?.('paid'));
  expect(result.current).toMatchObject({ data: 'paid', loading: false });
});

test('a change whose answer holds nothing is read again', async () => {
  const load = jest.fn<Promise<{ status: string } | null>, []>(async () => ({ status: 'NEW' }));
  const { result } = renderHook(() => useLoad(load));
  await act(async () => {});
  load.mockResolvedValue({ status: 'CONTACTED' });
  // Null may not replace a record: the shown one stays, and the loader is asked again.
  await act(async () => result.current.setData(null));
  expect(result.current.data).toEqual({ status: 'CONTACTED' });
});
