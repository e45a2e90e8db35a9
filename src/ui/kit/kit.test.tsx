/*
 * Renders the kit's controls and checks them through roles, names and visible text, as a screen
 * reader or a user meets them. Several tests render once and then rerender with one prop changed,
 * so that both sides of a rule are seen on the same mounted control.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Button } from './Button';
import { Card } from './Card';
import { Chip } from './Chip';
import { TextField } from './TextField';

// Loading and disabled are announced apart: a loading button is busy but not disabled, yet neither
// state lets a press through.
test.each([
  ['works', { loading: true }, { busy: true, disabled: false }],
  ['is disabled', { disabled: true }, { busy: false, disabled: true }],
])('a button that %s says so and takes no press', (_, state, announced) => {
  const press = jest.fn();
  render(<Button label="Pay" onPress={press} {...state} />);
  const button = screen.getByRole('button', { name: 'Pay', ...announced });
  fireEvent.press(button);
  expect(press).not.toHaveBeenCalled();
});

test('a field shows its error in place of its hint, and an empty error is none', () => {
  const { rerender } = render(<TextField label="Phone" hint="With country code" error="Too short" />);
  expect(screen.getByRole('alert')).toHaveTextContent('Too short');
  expect(screen.queryByText('With country code')).toBeNull();
  // The empty string must count as no error, so the alert goes and the hint returns.
  rerender(<TextField label="Phone" hint="With country code" error="" />);
  expect(screen.queryByRole('alert')).toBeNull();
  expect(screen.getByText('With country code')).toBeVisible();
});

test('a field keeps the name and the listeners that its caller gives', () => {
  const focus = jest.fn();
  render(<TextField label="Code" aria-label="Code sent by SMS" onFocus={focus} />);
  fireEvent(screen.getByLabelText('Code sent by SMS'), 'focus', {});
  expect(focus).toHaveBeenCalledTimes(1);
});

test('a chip shows a count of 0 and none that is absent', () => {
  const { rerender } = render(<Chip label="Expired" count={0} />);
  expect(screen.getByText('0')).toBeVisible();
  // A plain truthiness check would treat 0 like `null`; the two renders keep them apart.
  rerender(<Chip label="Expired" count={null} />);
  expect(screen.queryByText('0')).toBeNull();
});

test('only a card that can be pressed has a name of its own', () => {
  const { rerender } = render(<Card accessibilityLabel="Policy" />);
  expect(screen.queryByLabelText('Policy')).toBeNull();
  rerender(<Card accessibilityLabel="Policy" onPress={() => {}} />);
  expect(screen.getByRole('button', { name: 'Policy' })).toBeVisible();
});
