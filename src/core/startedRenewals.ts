import { inTurn } from './inTurn';
import { SecureJson } from './secureJson';

const ITEM = 'velmora.started_renewals';
const MAX_APPLICATIONS = 20;

const oneByOne = inTurn();

/** Fails when the phone cannot be read just now. */
const read = async () => (await SecureJson.find<Record<string, string>>(ITEM)) ?? {};

/**
 * Which applications renew which policy, until the renewed policy is there. Each new price leads to a new
 * application, and only one of them may be paid. It outlives restarts and signing out, as the payments do.
 */
export const StartedRenewals = {
  policyOf: async (proposalId: string): Promise<string | undefined> => (await read())[proposalId],

  of: async (policyId: string): Promise<string[]> =>
    Object.entries(await read()).flatMap(([proposalId, policy]) => (policy === policyId ? proposalId : [])),

  add: (proposalId: string, policyId: string): Promise<void> =>
    oneByOne(async () => {
      const { [proposalId]: _, ...others } = await read();
      const all = [...Object.entries(others), [proposalId, policyId] as const];
      await SecureJson.write(ITEM, Object.fromEntries(all.slice(-MAX_APPLICATIONS)));
    }),

  forget: (proposalId: string): Promise<void> =>
    oneByOne(async () => {
      const { [proposalId]: known, ...others } = await read();
      if (known) await SecureJson.write(ITEM, others);
    }),
};
