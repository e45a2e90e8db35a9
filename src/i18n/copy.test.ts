/*
 * Holds the English and French texts against each other, key by key. Each rule in the table is a
 * predicate on one key, and the test runs it over the whole list of English keys. A last test
 * looks at the few texts that must be in capitals.
 */
import { type CopyKey, en } from './en';
import { fr } from './fr';

/**
 * Object.keys gives plain strings, so the cast brings back the key type that both tables are
 * indexed with.
 */
const keys = Object.keys(en) as CopyKey[];

/**
 * Leaves out {s}, the French plural mark, which English does without: "{count} offre{s}" gives
 * only {count}. A text without placeholders gives an empty list, not null.
 */
const placeholders = (text: string) => text.match(/\{(?!s\})\w+\}/g) ?? [];
const lines = (text: string) => text.split('\n').length;

/** The compiler compares the keys, and finds a placeholder that French lost; the rest is held here. */
test.each<[string, (key: CopyKey) => boolean]>([
  ['says something in both languages', (key) => en[key].trim() !== '' && fr[key].trim() !== ''],
  [
    'has the same placeholders in the same order, each once',
    (key) => {
      // Only the English names are tested for repeats; the French list has to equal them, so it
      // can't repeat one either.
      const names = placeholders(en[key]);
      return names.join() === placeholders(fr[key]).join() && new Set(names).size === names.length;
    },
  ],
  ['has as many lines in French', (key) => lines(en[key]) === lines(fr[key])],
  ['joins the text before it in the same way', (key) => en[key].startsWith(' ') === fr[key].startsWith(' ')],
  ['has no no-break space', (key) => !/[\u00a0\u202f]/.test(en[key] + fr[key])],
])('every text %s', (_, holds) => {
  // Gathers the keys that break the rule, so that a failure names them all at once instead of
  // stopping at the first.
  expect(keys.filter((key) => !holds(key))).toEqual([]);
});

// The capitals are part of these texts themselves, so a new wording has to be typed in capitals,
// accents included.
test.each(['splashTagline', 'welcomeFooter', 'welcomeFooter3'] as const)('%s is in capitals', (key) => {
  expect([en[key], fr[key]]).toEqual([en[key].toUpperCase(), fr[key].toUpperCase()]);
});
