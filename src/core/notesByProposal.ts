import { inTurn } from './inTurn';
import { SecureJson } from './secureJson';

const MAX_PROPOSALS = 20;

/** What the phone keeps of the latest proposals, one text for each. Fails when the phone cannot be read just now. */
export function notesByProposal(item: string) {
  const oneByOne = inTurn();
  const all = async () => (await SecureJson.find<Record<string, string>>(item)) ?? {};
  return {
    all,
    of: async (proposalId: string): Promise<string | undefined> => (await all())[proposalId],

    add: (proposalId: string, note: string): Promise<void> =>
      oneByOne(async () => {
        const { [proposalId]: _, ...others } = await all();
        const notes = [...Object.entries(others), [proposalId, note] as const];
        await SecureJson.write(item, Object.fromEntries(notes.slice(-MAX_PROPOSALS)));
      }),

    forget: (proposalId: string): Promise<void> =>
      oneByOne(async () => {
        const { [proposalId]: known, ...others } = await all();
        if (known) await SecureJson.write(item, others);
      }),
  };
}
