/*
 * Checks how copyText fills in values, counts in each language and falls back when a language or
 * key is unknown. It reads the real tables, so a new wording of one of these texts has to be
 * followed here.
 */
import { copyText } from './copyText';

test('fills in the values it is given and leaves the other placeholders', () => {
  expect(copyText('en', 'cmpDays', { count: 3 })).toBe('3 days');
  expect(copyText('en', 'cmpDays', { other: 3 })).toBe('{count} days');
  // The text is walked through once, so a value that looks like a placeholder is put in as it
  // stands and not filled again.
  expect(copyText('en', 'cmpDays', { count: '{count}' })).toBe('{count} days');
});

// A {s} in a French text goes by the number filled in before it: below 2 it vanishes, from 2 on it
// is an "s", at every place where it stands.
test.each([
  [1, '1 fichier envoyé'],
  [2, '2 fichiers envoyés'],
])('counts %i in French', (count, text) => {
  expect(copyText('fr', 'claimFilesUploaded', { count })).toBe(text);
});

// English texts are written for many and put into the singular afterwards: "1 active policies"
// loses "ies" for "y", and "offer(s)" loses its ending after 1 and gains an "s" after 2. The 21 is
// there because it ends in 1: the pattern wants a 1 that begins the number, so "21 days" stays.
test.each([
  ['bkPolicyCount', 1, '1 active policy'],
  ['policyRenewsInDays', 1, 'Renews in 1 day'],
  ['policyRenewsInDays', 21, 'Renews in 21 days'],
  ['qwSentOffered', 1, '1 insurer offer received'],
  ['qwSentOffered', 2, '2 insurer offers received'],
])('counts in English: %s of %i', (key, count, text) => {
  // The number goes in under both names, since the texts don't all use the same one; a value that
  // a text has no place for is ignored.
  expect(copyText('en', key, { count, days: count })).toBe(text);
});

// Every object inherits a member called "constructor", so a plain lookup would return a function
// here. Asking for own keys only makes both tables miss, and the key comes back.
test('gives the key itself when no table holds it', () => {
  expect(copyText('fr', 'constructor')).toBe('constructor');
});

test('counts every language but French as English', () => {
  expect(copyText('de', 'catMotor')).toBe('Motor');
});
