import { alphabet } from '@/core/domain/alphabet';
import { isOtherValue, labelOf, type MasterValue, normalizeLabel } from './masterValues';

/** How well a value answers a query. Misspelt words add up to 300 each. */
const SCORE = { equal: 1000, beginning: 800, alias: 700, aliasBeginning: 600, contained: 400, common: 40 };
const WORD_SCORE = 300;
const MISTAKE_COST = 50;
/** Shorter words match too much to be corrected. */
const SHORTEST_WORD = 3;

/** The values that answer a query, best first. "Other" always comes last and is never left out. */
export function searchMasterValues(
  values: readonly MasterValue[],
  query: string,
  language: string,
): MasterValue[] {
  const others = values.filter(isOtherValue);
  const listed = values.filter((value) => !isOtherValue(value));
  const words = normalizeLabel(query);
  if (!words) return [...listed, ...others];

  const found = listed
    .map((value) => ({ value, score: scoreOf(value, words) }))
    .filter(({ score }) => score > 0)
    .sort(
      (a, b) => b.score - a.score || alphabet.compare(labelOf(a.value, language), labelOf(b.value, language)),
    );
  return [...found.map(({ value }) => value), ...others];
}

function scoreOf(value: MasterValue, query: string): number {
  const score = matchScore(value, query);
  return score && value.common ? score + SCORE.common : score;
}

function matchScore(value: MasterValue, query: string): number {
  const { labels, code, aliases, words } = searchable(value);
  const names = [...labels, code];

  if (names.includes(query)) return SCORE.equal;
  if (labels.some((label) => label.startsWith(query))) return SCORE.beginning;
  if (aliases.includes(query)) return SCORE.alias;
  if (aliases.some((alias) => alias.startsWith(query))) return SCORE.aliasBeginning;
  if ([...names, ...aliases].some((name) => name.includes(query))) return SCORE.contained;
  return fuzzyScore(query, words);
}

interface Searchable {
  readonly labels: readonly string[];
  readonly code: string;
  readonly aliases: readonly string[];
  /** Of the labels and aliases, each once. */
  readonly words: readonly string[];
}

/** Lists hold hundreds of values, and each letter typed searches them all again. */
const prepared = new WeakMap<MasterValue, Searchable>();

function searchable(value: MasterValue): Searchable {
  const known = prepared.get(value);
  if (known) return known;
  const labels = [value.label.en, value.label.fr].map(normalizeLabel);
  const aliases = (value.aliases ?? []).map(normalizeLabel);
  const words = new Set([...labels, ...aliases].join(' ').split(' ').filter(Boolean));
  const made = { labels, code: normalizeLabel(value.code), aliases, words: [...words] };
  prepared.set(value, made);
  return made;
}

/** 0 as soon as one word of the query resembles none of the text's words. */
function fuzzyScore(query: string, words: readonly string[]): number {
  let score = 0;
  for (const typed of query.split(' ')) {
    if (typed.length < SHORTEST_WORD) continue;
    const allowed = typed.length <= 4 ? 1 : 2;
    const distances = words
      // The beginning of a longer word is enough.
      .map((word) => (word.length > typed.length + 2 ? word.slice(0, typed.length) : word))
      // Each letter too few is a mistake already.
      .filter((word) => Math.abs(word.length - typed.length) <= allowed)
      .map((word) => levenshtein(typed, word));
    const mistakes = Math.min(...distances);
    if (mistakes > allowed) return 0;
    score += WORD_SCORE - MISTAKE_COST * mistakes;
  }
  return score;
}

/** How many letters must be added, dropped or changed to make one text of the other. */
export function levenshtein(a: string, b: string): number {
  let previous = Array.from({ length: b.length + 1 }, (_, index) => index);
  for (let row = 1; row <= a.length; row += 1) {
    const current = [row];
    for (let column = 1; column <= b.length; column += 1) {
      const changed = a[row - 1] === b[column - 1] ? 0 : 1;
      current[column] = Math.min(
        (current[column - 1] ?? 0) + 1,
        (previous[column] ?? 0) + 1,
        (previous[column - 1] ?? 0) + changed,
      );
    }
    previous = current;
  }
  return previous[b.length] ?? 0;
}
