/*
 * Checks that one step-up request is open at a time and that a failure opens the screen only by
 * its code. The router is mocked, so `settleStepUp` plays the screen's part.
 */
import { router } from 'expo-router';
import { ApiError } from '@/core/apiError';
import { handleStepUpRequired, hasPendingStepUp, requestStepUp, settleStepUp } from './stepUp';

jest.mock('expo-router', () => ({ router: { push: jest.fn() } }));

test('a second request cancels the first, and its own outcome comes once', async () => {
  const first = requestStepUp('ONE');
  const second = requestStepUp('TWO');
  expect(await first).toBe('cancelled');
  expect([hasPendingStepUp('ONE'), hasPendingStepUp('TWO')]).toEqual([false, true]);
  settleStepUp('granted');
  // Nothing is open any more, so this second answer falls away.
  settleStepUp('cancelled');
  expect(await second).toBe('granted');
  expect(hasPendingStepUp('TWO')).toBe(false);
});

test('a failure opens the step-up screen only when it asks for that by its code', async () => {
  jest.mocked(router.push).mockClear();
  expect(await handleStepUpRequired(new ApiError(428, 'PRECONDITION', ''), 'REFUND')).toBeNull();
  expect(router.push).not.toHaveBeenCalled();
  // Not awaited yet: the promise stays pending until `settleStepUp` answers it.
  const outcome = handleStepUpRequired(new ApiError(401, 'STEP_UP_REQUIRED', ''), 'REFUND');
  expect(hasPendingStepUp('REFUND')).toBe(true);
  settleStepUp('granted');
  expect(await outcome).toBe('granted');
});
