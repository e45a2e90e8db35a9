/*
 * Pins down the form into which `normalizeText` brings a value and which queries `matchesText`
 * finds in a row's fields, one table row per case.
 */
import { matchesText, normalizeText } from './searchText';

test.each([
  ['  Crédit   d’Épargne ', "credit d'epargne"],
  [undefined, ''],
  [12, '12'],
])('%j is searched as %j', (value, expected) => {
  expect(normalizeText(value)).toBe(expected);
});

// In the cases with `+237 699 30 00 69` the query shrinks to 699300069, as nine digits follow the
// 237; `+237 699 3` stays 2376993 and is found at the start of 237699300069.
test.each([
  ['every word in any order', 'auto dou', ['Douala', 'Automobile'], true],
  ['a missing word', 'dou auto', ['Douala', null], false],
  ['a word across two fields', 'laau', ['Douala', 'Auto'], false],
  ['a query of spaces', '  ', [], true],
  ['a phone number however it is spaced', '+237 699 30 00 69', ['Élodie', '699300069'], true],
  ['another number of the same groups', '+237 699 30 00 69', ['+237 699 69 30 00'], false],
  ['the beginning of a number', '+237 699 3', ['+237699300069'], true],
  ['a name beside a number', 'elodie 699.30.00.69', ['Élodie', '+237 699 30 00 69'], true],
  ['another name beside it', 'paul 699300069', ['Élodie', '+237 699 30 00 69'], false],
  ['numbers that are none of a phone', '2026 42', ['N° 42', '2026-01'], true],
])('%s', (_, query, fields, expected) => {
  expect(matchesText(query, fields)).toBe(expected);
});
