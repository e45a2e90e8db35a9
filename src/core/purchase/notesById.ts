import { inTurn } from '../inTurn';
import { SECURE_CHUNK_CHARS, SecureJson } from '../secureJson';

type Notes = Readonly<Record<string, string>>;

/** The latest that the secure store takes in one piece: of two, the app could be closed after the first. */
export function latestOf(notes: Notes): Notes {
  const [, ...newer] = Object.entries(notes);
  return JSON.stringify(notes).length > SECURE_CHUNK_CHARS ? latestOf(Object.fromEntries(newer)) : notes;
}

/** What the phone keeps of the latest applications or quotes, one text for each. Fails when the phone cannot be read just now. */
export function notesById(item: string) {
  const oneByOne = inTurn();
  const all = async () => (await SecureJson.find<Notes>(item)) ?? {};
  return {
    all,
    of: async (id: string): Promise<string | undefined> => (await all())[id],

    /** `instead`: the id under which the same was noted so far. */
    add: (id: string, note: string, instead = id): Promise<void> =>
      oneByOne(async () => {
        const { [id]: _, [instead]: __, ...others } = await all();
        await SecureJson.write(item, latestOf({ ...others, [id]: note }));
      }),

    forget: (id: string): Promise<void> =>
      oneByOne(async () => {
        const { [id]: _, ...others } = await all();
        await SecureJson.write(item, others);
      }),
  };
}
