/*
 * Runs `useAction` against a hand-made navigation whose focus the tests switch, to see what
 * becomes of questions, codes and follow-up steps once the person looks elsewhere. `leave` only
 * lowers a flag; `comeBack` raises it and calls the focus listeners that `whenHere` has
 * registered. Dialogs are replaced by spies, while codes go through the step-up module itself,
 * settled by `giveCode`.
 */
import { act, renderHook } from '@testing-library/react-native';
import { NavigationContext } from 'expo-router/react-navigation';
import { createElement, type ReactNode } from 'react';
import { ApiError } from '@/core/apiError';
import * as dialogs from '@/platform/dialogs';
import { hasPendingStepUp, settleStepUp } from '../stepUp/stepUp';
import { useAction } from './useAction';

jest.mock('expo-router', () => ({ router: { push: jest.fn() } }));

const refusal = new ApiError(401, 'STEP_UP_REQUIRED', '');
const giveCode = () => act(async () => settleStepUp('granted'));

/** An action on a screen that the person can leave. */
function onScreen() {
  let isFocused = true;
  const returns = new Set<() => void>();
  const addListener = (_: 'focus', listener: () => void) => {
    returns.add(listener);
    return () => returns.delete(listener);
  };
  const navigation = { isFocused: () => isFocused, addListener } as never;
  const wrapper = ({ children }: { children: ReactNode }) =>
    createElement(NavigationContext.Provider, { value: navigation }, children);
  return {
    ...renderHook(() => useAction(), { wrapper }),
    leave: () => {
      isFocused = false;
    },
    /** A screen that is only passed on the way to another one is left again by the time anything runs there. */
    comeBack: (passing = false) =>
      act(async () => {
        isFocused = true;
        // `whenHere` is released by its listener but looks at `isFocused` again only in a later
        // microtask, when this loop and the next line are done. With `passing` it therefore finds
        // false and registers anew. Its listener removes itself during the loop, which iterating a
        // Set allows.
        for (const listener of returns) listener();
        isFocused = !passing;
      }),
  };
}

test('what a slow action has to ask is asked on its own screen only', async () => {
  const ask = jest.spyOn(dialogs, 'ask').mockResolvedValue(true);
  const { result, leave } = onScreen();
  const question = { title: 'Sell again?', confirm: 'Yes', cancel: 'No' };
  expect(await result.current.askHere(question)).toBe(true);
  leave();
  expect(await result.current.askHere(question)).toBe(false);
  expect(ask).toHaveBeenCalledTimes(1);
});

test('whoever looks elsewhere is led on at the return, once, and can press nothing again until then', async () => {
  const { result, leave, comeBack } = onScreen();
  const after = jest.fn();
  const send = jest.fn(async () => 'sent');
  // `void` matters: off screen `run` does not settle before the return, and awaiting it would hang
  // here.
  const press = () => act(async () => void result.current.run(send, { after }));
  leave();
  await press();
  await press();
  await comeBack(true);
  // The wait for the return lies inside the `try` of `run`, so `finally` has not yet reset
  // `started` and `running`; that is also why the second press sent nothing.
  expect(result.current.running).toBe(true);
  expect(after).not.toHaveBeenCalled();

  await comeBack();
  expect(result.current.running).toBe(false);
  leave();
  await comeBack();
  expect(send).toHaveBeenCalledTimes(1);
  expect(after.mock.calls).toEqual([['sent']]);
});

test('the way on waits also where the button has gone with its answer', async () => {
  const { result, leave, comeBack, unmount } = onScreen();
  const after = jest.fn();
  leave();
  // The work removes the hook's own component. The wait still ends, because the listener belongs
  // to the navigation and not to the component.
  await act(async () => void result.current.run(async () => unmount(), { after }));
  expect(after).not.toHaveBeenCalled();
  await comeBack();
  expect(after).toHaveBeenCalledTimes(1);
});

test('whoever is asked something else after a code is asked the first question again', async () => {
  const asked: string[] = [];
  jest.spyOn(dialogs, 'ask').mockImplementation(async ({ title }) => {
    asked.push(title);
    // Only "Accept?" gets a yes, so the run for "Reject?" stops at the dialog, after it has
    // already cleared `proved`.
    return title === 'Accept?';
  });
  const { result } = renderHook(useAction);
  const decide = (title: string) =>
    act(async () => {
      const options = { ask: { title, confirm: 'Yes' }, stepUpReturn: 'DECISION' };
      void result.current.run(() => Promise.reject(refusal), options);
    });

  await decide('Accept?');
  await giveCode();
  expect(result.current.onePressMissing).toBe(true);
  await decide('Reject?');
  expect(result.current.onePressMissing).toBe(false);
  await decide('Accept?');
  expect(asked).toEqual(['Accept?', 'Reject?', 'Accept?']);
});

test.each([{ stepUp: 'CHANGE' }, { stepUpReturn: 'CHANGE' }])(
  'whoever has left a slow action is asked for no code that would send it again: %j',
  async (options) => {
    const { result, leave } = onScreen();
    let refuse = (_: Error) => {};
    const send = () => new Promise((_, reject) => (refuse = reject));

    await act(async () => void result.current.run(send, options));
    await giveCode();
    leave();
    // With `stepUpReturn` the catch finds `isHere()` false and does not reach
    // `handleStepUpRequired`; with `stepUp` the same check is handed to `withStepUp`.
    await act(async () => refuse(refusal));
    expect(hasPendingStepUp('CHANGE')).toBe(false);
  },
);
