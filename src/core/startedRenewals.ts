import { notesById } from './notesById';

const { all, of: policyOf, add, forget } = notesById('velmora.started_renewals');

/**
 * Which applications renew which policy, until the renewed policy is there. Each new price leads to a new
 * application, and only one of them may be paid. It outlives restarts and signing out, as the payments do.
 */
export const StartedRenewals = {
  policyOf,
  add,
  forget,
  of: async (policyId: string): Promise<string[]> =>
    Object.entries(await all()).flatMap(([proposalId, policy]) => (policy === policyId ? proposalId : [])),
};
