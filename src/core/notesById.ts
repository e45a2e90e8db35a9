import { inTurn } from './inTurn';
import { SecureJson } from './secureJson';

const MAX_NOTES = 20;

/** What the phone keeps of the latest applications or quotes, one text for each. Fails when the phone cannot be read just now. */
export function notesById(item: string) {
  const oneByOne = inTurn();
  const all = async () => (await SecureJson.find<Record<string, string>>(item)) ?? {};
  return {
    all,
    of: async (id: string): Promise<string | undefined> => (await all())[id],

    add: (id: string, note: string): Promise<void> =>
      oneByOne(async () => {
        const { [id]: _, ...others } = await all();
        const notes = [...Object.entries(others), [id, note] as const];
        await SecureJson.write(item, Object.fromEntries(notes.slice(-MAX_NOTES)));
      }),

    forget: (id: string): Promise<void> =>
      oneByOne(async () => {
        const { [id]: known, ...others } = await all();
        if (known) await SecureJson.write(item, others);
      }),
  };
}
