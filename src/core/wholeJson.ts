import { SecureJson } from './secureJson';

interface Kept<Value> {
  /** Grows with every write: the higher one is the later. */
  readonly turn: number;
  readonly value: Value;
}

/**
 * A value in the secure store that is never half written, however long it is: it has two places, and an app that is
 * closed while it writes one of them finds the other as it was.
 */
export function wholeJson<Value>(item: string) {
  const places = [`${item}.a`, `${item}.b`] as const;
  const read = () => Promise.all(places.map((place) => SecureJson.find<Kept<Value>>(place)));
  return {
    /** Null when nothing was written yet. Fails when the phone cannot be read just now. */
    find: async (): Promise<Value | null> => {
      const [a, b] = await read();
      return ((a?.turn ?? 0) > (b?.turn ?? 0) ? a : b)?.value ?? null;
    },
    write: async (value: Value): Promise<void> => {
      const [a, b] = (await read()).map((kept) => kept?.turn ?? 0) as [number, number];
      const place = places[a > b ? 1 : 0];
      // Pieces of two values could pass for a third.
      await SecureJson.remove(place);
      await SecureJson.write(place, { turn: Math.max(a, b) + 1, value });
    },
    clear: async (): Promise<void> => {
      for (const place of places) await SecureJson.remove(place);
    },
  };
}
