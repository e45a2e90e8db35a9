import { type StepUpGrant, StepUpVault } from '../vault';
import { post } from './calls';

export interface StepUpChallenge {
  challenge_id: string;
  /** Says where the code went, in words. */
  delivery_hint?: string | null;
}

export const StepUpApi = {
  request: (purpose: string) => post<StepUpChallenge>('/mobile/security/step-up/request', { purpose }),

  async verify(challenge_id: string, purpose: string, code: string): Promise<StepUpGrant> {
    const grant = await post<StepUpGrant>('/mobile/security/step-up/verify', { challenge_id, purpose, code });
    await StepUpVault.save(grant);
    return grant;
  },
};
