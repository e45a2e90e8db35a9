import { router } from 'expo-router';
import { ApiError } from '@/core/apiError';
import { StepUpVault } from '@/core/vault';
import { runWithStepUp, type StepUpOutcome, type StepUpPort } from './runWithStepUp';

interface OpenRequest {
  readonly purpose: string;
  readonly resolve: (outcome: StepUpOutcome) => void;
}

/** Somebody who waits for the step-up screen's answer. */
let open: OpenRequest | null = null;

/** Shows the step-up screen and waits for its outcome. A request that was still open is cancelled. */
export function requestStepUp(purpose: string): Promise<StepUpOutcome> {
  settleStepUp('cancelled');
  return new Promise((resolve) => {
    open = { purpose, resolve };
    router.push({ pathname: '/security/step-up', params: { purpose, mode: 'await' } });
  });
}

export function settleStepUp(outcome: StepUpOutcome): void {
  const settled = open;
  open = null;
  settled?.resolve(outcome);
}

export const hasPendingStepUp = (purpose: string): boolean => open?.purpose === purpose;

const grants: Omit<StepUpPort, 'obtain'> = {
  hasGrant: async (purpose) => (await StepUpVault.valid(purpose)) !== null,
  clear: StepUpVault.clear,
};

/**
 * Wraps a sensitive call: gives its result, or `STEP_UP_CANCELLED` when the person backs out. Whoever has left by the
 * time the server wants a code is not asked for it: what they closed must not go on.
 */
export const withStepUp = <Result>(
  purpose: string | null,
  action: (granted: boolean) => Promise<Result>,
  isHere = () => true,
) =>
  runWithStepUp(purpose, action, {
    ...grants,
    obtain: async (wanted) => (isHere() ? requestStepUp(wanted) : 'cancelled'),
  });

/**
 * The other way, for a call that has failed for want of a grant: the person proves who they are, comes back
 * to the screen as they left it and repeats the action. Null: the error says something else.
 */
export async function handleStepUpRequired(error: unknown, purpose: string): Promise<StepUpOutcome | null> {
  return error instanceof ApiError && error.code === 'STEP_UP_REQUIRED' ? requestStepUp(purpose) : null;
}
