/*
 * Ranks items against a query by their best-scoring name or alias, both sides reduced to plain
 * capitals and digits.
 */
import { withoutAccents } from '@/core/domain/text';

/** "Mercedes-Benz" reads "MERCEDESBENZ". */
const folded = (text: string): string =>
  withoutAccents(text)
    .toUpperCase()
    .replace(/[^A-Z0-9]/g, '');

/** The makes or models that a query means, best first. */
export function filterByQuery<T extends { readonly name: string; readonly aliases: readonly string[] }>(
  items: readonly T[],
  query: string,
): readonly T[] {
  const wanted = folded(query);
  // A query of blanks or signs alone folds to nothing and keeps the whole list.
  if (!wanted) return items;
  return items
    .map((item) => ({
      item,
      score: Math.max(...[item.name, ...item.aliases].map((text) => score(folded(text), wanted))),
    }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score)
    .map(({ item }) => item);
}

function score(text: string, wanted: string): number {
  if (text === wanted) return 3;
  if (text.startsWith(wanted)) return 2;
  // A single letter counts at the start only: "OR" finds "FORD", "O" does not.
  return wanted.length >= 2 && text.includes(wanted) ? 1 : 0;
}
