import { type StepUpGrant, StepUpVault } from '../vault';
import { post, postAnew } from './calls';

export interface StepUpChallenge {
  challenge_id: string;
  /** Says where the code went, in words. */
  delivery_hint?: string | null;
}

/** Security codes for sensitive actions. */
export const StepUpApi = {
  request: (purpose: string) => postAnew<StepUpChallenge>('/mobile/security/step-up/request', { purpose }),

  /** Keeps the grant, which the sensitive call then takes along. */
  async verify(challenge_id: string, purpose: string, code: string): Promise<void> {
    const grant = await post<StepUpGrant>('/mobile/security/step-up/verify', { challenge_id, purpose, code });
    // A fresh one that seems to have run out only tells that this phone's clock is ahead: the server knows its end.
    const isClockAhead = Date.parse(grant.expires_at) <= Date.now();
    await StepUpVault.save(isClockAhead ? { ...grant, expires_at: '' } : grant);
  },
};
