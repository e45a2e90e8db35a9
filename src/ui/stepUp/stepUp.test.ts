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
  settleStepUp('cancelled');
  expect(await second).toBe('granted');
  expect(hasPendingStepUp('TWO')).toBe(false);
});

test('a failure opens the step-up screen only when it asks for that by its code', () => {
  jest.mocked(router.push).mockClear();
  expect(handleStepUpRequired(new ApiError(428, 'PRECONDITION', ''), 'REFUND', '/payments/1')).toBe(false);
  expect(router.push).not.toHaveBeenCalled();
  expect(handleStepUpRequired(new ApiError(401, 'STEP_UP_REQUIRED', ''), 'REFUND', '/payments/1')).toBe(true);
  expect(router.push).toHaveBeenCalledWith({
    pathname: '/security/step-up',
    params: { purpose: 'REFUND', returnTo: '/payments/1' },
  });
});
