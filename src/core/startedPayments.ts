import { inTurn } from './inTurn';
import { SecureJson } from './secureJson';

const ITEM = 'velmora.started_payments';
const MAX_PROPOSALS = 20;

const oneByOne = inTurn();

/** Fails when the phone cannot be read just now. */
const read = async () => (await SecureJson.find<Record<string, string>>(ITEM)) ?? {};

/**
 * The latest payment of each proposal. It stays when somebody signs out, unlike the keys: their prompt may
 * still be waiting on their phone, and a new key would be a second payment.
 */
export const StartedPayments = {
  of: async (proposalId: string): Promise<string | undefined> => (await read())[proposalId],

  add: (proposalId: string, paymentId: string): Promise<void> =>
    oneByOne(async () => {
      const { [proposalId]: _, ...others } = await read();
      const all = [...Object.entries(others), [proposalId, paymentId] as const];
      await SecureJson.write(ITEM, Object.fromEntries(all.slice(-MAX_PROPOSALS)));
    }),
};
