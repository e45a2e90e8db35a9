/*
 * Checks what `choose` answers for each button, and for a dialog closed without one.
 */
import { Alert } from 'react-native';

const WAYS = { leave: 'Leave without saving', save: 'Save changes' };

test.each([
  ['Leave without saving', 'leave'],
  ['Save changes', 'save'],
  ['the back button of the phone', null],
])('%s answers %s', async (pressed, answer) => {
  // Presses the button with the row's text. Where none has it, the dialog closes only if it is
  // cancelable; otherwise the promise would stay open and the test would time out.
  jest.spyOn(Alert, 'alert').mockImplementation((_title, _body, buttons, options) => {
    const button = buttons?.find(({ text }) => text === pressed);
    if (button) button.onPress?.();
    else if (options?.cancelable) options.onDismiss?.();
  });
  const { choose } = jest.requireActual<typeof import('./dialogs')>('./dialogs.ts');
  expect(await choose('Your changes are not saved yet.', WAYS)).toBe(answer);
});
