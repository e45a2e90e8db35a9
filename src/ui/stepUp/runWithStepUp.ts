/** What comes back in place of the action's result when the person backs out. */
export const STEP_UP_CANCELLED: unique symbol = Symbol('step-up cancelled');

/** "unsupported": the server asks for no verification of this purpose. */
export type StepUpOutcome = 'granted' | 'cancelled' | 'unsupported';

export interface StepUpPort {
  hasGrant(purpose: string): Promise<boolean>;
  obtain(purpose: string): Promise<StepUpOutcome>;
  clear(): Promise<void>;
}

export function isStepUpRequired(error: unknown): boolean {
  const { code, status } = (error ?? {}) as { code?: unknown; status?: unknown };
  return code === 'STEP_UP_REQUIRED' || status === 428;
}

/**
 * Runs a sensitive action once the person has proved who they are; the action hears whether they have.
 * When the server still wants a proof, it is asked for and the action repeated, once. A purpose of null
 * means that nothing sensitive is done.
 */
export async function runWithStepUp<Result>(
  purpose: string | null,
  action: (granted: boolean) => Promise<Result>,
  port: StepUpPort,
): Promise<Result | typeof STEP_UP_CANCELLED> {
  if (!purpose) return action(false);
  const outcome = (await port.hasGrant(purpose)) ? 'granted' : await port.obtain(purpose);
  if (outcome === 'cancelled') return STEP_UP_CANCELLED;

  try {
    return await action(outcome === 'granted');
  } catch (error) {
    if (!isStepUpRequired(error)) throw error;
    await port.clear();
    const renewed = await port.obtain(purpose);
    if (renewed === 'cancelled') return STEP_UP_CANCELLED;
    if (renewed === 'unsupported') throw error;
    return action(true);
  }
}
