import { matchesText, normalizeText } from './searchText';

test.each([
  ['  Crédit   d’Épargne ', "credit d'epargne"],
  [undefined, ''],
  [12, '12'],
])('%j is searched as %j', (value, expected) => {
  expect(normalizeText(value)).toBe(expected);
});

test.each([
  ['every word in any order', 'auto dou', ['Douala', 'Automobile'], true],
  ['a missing word', 'dou auto', ['Douala', null], false],
  ['a word across two fields', 'laau', ['Douala', 'Auto'], false],
  ['a query of spaces', '  ', [], true],
])('%s', (_, query, fields, expected) => {
  expect(matchesText(query, fields)).toBe(expected);
});
