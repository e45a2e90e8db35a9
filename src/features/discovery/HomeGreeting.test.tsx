/*
 * Checks that the greeting moves on by itself while the screen stays mounted.
 */
import { act, render, screen } from '@testing-library/react-native';
import { HomeGreeting } from './HomeGreeting';

test('a home that stays open greets by the hour of the day', () => {
  // Half a minute before noon, local time; one minute later it is 12:00:30.
  jest.useFakeTimers({ now: new Date(2027, 0, 4, 11, 59, 30) });
  render(<HomeGreeting />);
  expect(screen.getByText('Good morning,')).toBeVisible();
  act(() => jest.advanceTimersByTime(60_000));
  expect(screen.getByText('Good afternoon,')).toBeVisible();
});
