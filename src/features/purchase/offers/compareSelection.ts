const MAX_COMPARED = 3;

/** A fourth offer is refused, not swapped in: people lose track of which one left the table. */
export function toggleCompared(ids: readonly string[], id: string): readonly string[] {
  if (ids.includes(id)) return ids.filter((other) => other !== id);
  return ids.length < MAX_COMPARED ? [...ids, id] : ids;
}
