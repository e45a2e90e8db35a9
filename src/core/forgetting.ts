let farewells = 0;
const memories = new Set<() => unknown>([
  () => {
    farewells += 1;
  },
]);

/** How many people have left this phone. What was begun before the latest did is not the next one's. */
export const farewellsSoFar = (): number => farewells;

/**
 * Whatever keeps something of the person in memory says here how to forget it; all of it goes when they do.
 * What lies in the phone's storage is named in `wipePersonalData`, since its module may not have been loaded.
 */
export function forgetWithPerson(forget: () => unknown): void {
  memories.add(forget);
}

export const memoriesOfPerson = (): readonly (() => unknown)[] => [...memories];
