import { inTurn } from './inTurn';
import { SecureJson } from './secureJson';

const ITEM = 'velmora.started_payments';
const MAX_PROPOSALS = 20;

const oneByOne = inTurn();

/**
 * The latest payment of each proposal. It stays when somebody signs out, unlike the keys: their prompt may
 * still be waiting on their phone, and a new key would be a second payment.
 */
export const StartedPayments = {
  of: async (proposalId: string): Promise<string | undefined> =>
    (await SecureJson.read<Record<string, string>>(ITEM, {}))[proposalId],

  add: (proposalId: string, paymentId: string): Promise<void> =>
    oneByOne(async () => {
      const { [proposalId]: _, ...others } = await SecureJson.read<Record<string, string>>(ITEM, {});
      const all = [...Object.entries(others), [proposalId, paymentId] as const];
      await SecureJson.write(ITEM, Object.fromEntries(all.slice(-MAX_PROPOSALS)));
    }),
};
