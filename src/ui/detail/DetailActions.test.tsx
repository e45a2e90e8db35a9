/*
 * Plays two actions that both need a security code, and checks that a code given for one does not
 * carry it out once the person turns to the other.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ApiError } from '@/core/apiError';
import { settleStepUp } from '../stepUp/stepUp';
import { type DetailAction, DetailActions } from './DetailActions';

jest.mock('expo-router', () => ({ router: { push: jest.fn() } }));

const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));

/** Two decisions on one case, for which the server wants a code until it was given. */
function decide() {
  const done: string[] = [];
  let isProved = false;
  const action = (key: string): DetailAction => ({
    key,
    label: key,
    allowed: true,
    confirm: `${key}?`,
    stepUpPurpose: 'DECISION',
    // Refuses until the code was given, and notes only the runs that got through.
    run: async () => {
      if (!isProved) throw new ApiError(401, 'STEP_UP_REQUIRED', '');
      done.push(key);
    },
  });
  render(<DetailActions actions={[action('Issue'), action('Reject')]} />);
  const giveCode = () =>
    act(async () => {
      // Set before the step-up settles, so that a run started from then on would succeed and show
      // in `done`.
      isProved = true;
      settleStepUp('granted');
    });
  return { done, giveCode };
}

test('whoever chooses otherwise after a code does not do what the code was given for', async () => {
  const { done, giveCode } = decide();
  await press('Issue');
  await press('Confirm');
  await giveCode();
  await press('Reject');
  // Choosing Reject closes the question for Issue; if that still waited for its press, there would
  // be two Confirm buttons.
  expect(screen.getAllByRole('button', { name: 'Confirm' })).toHaveLength(1);
  await press('Cancel');
  expect(screen.queryByRole('button', { name: 'Confirm' })).toBeNull();
  expect(screen.queryByText(/One press is missing/)).toBeNull();
  await press('Reject');
  await press('Confirm');
  expect(done).toEqual(['Reject']);
});
