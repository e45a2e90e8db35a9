/*
 * Checks the choice of a language for a name, codes put in words, and the reduced form in which
 * plates and names are compared.
 */
import { bare, humanize, localized } from './text';

// A null text passes to English, but an English member that isn't a text ends the search with an
// empty one.
test.each([
  ['', 'en', ''],
  [12, 'fr', '12'],
  [true, 'en', ''],
  [{ en: 'Car', fr: 'Auto' }, 'fr', 'Auto'],
  [{ en: 'Car', fr: null }, 'fr', 'Car'],
  [{ fr: 'Auto' }, 'en', 'Auto'],
  [{ de: 'Wagen' }, 'en', 'Wagen'],
  [{ en: { text: 'Car' } }, 'en', ''],
  [{}, 'en', ''],
  [null, 'en', ''],
])('names %p in %s as %p', (value, language, expected) => {
  expect(localized(value, language)).toBe(expected);
});

test.each([
  ['PENDING_PAYMENT', 'Pending payment'],
  ['mtn_momo', 'Mtn momo'],
  ['_X', ' x'],
  [null, ''],
])('puts the code %p in words', (code, expected) => {
  expect(humanize(code)).toBe(expected);
});

// Hyphens, non-breaking spaces and both kinds of apostrophe vanish.
test.each([
  ['LT 900 AA', 'lt900aa'],
  ['lt-900-aa', 'LT 900\u00A0AA'],
  ['Ngo-Bassa Élise', 'NGO BASSA ELISE'],
  ["N'Djamena", 'N’DJAMENA'],
  [null, ''],
])('%p and %p are one writing', (one, other) => {
  expect(bare(one)).toBe(bare(other));
});
