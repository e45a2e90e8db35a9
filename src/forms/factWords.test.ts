/*
 * Covers one route to a value in each row: a listed option, an amount, a yes or no, a place, and a
 * fact that finds no words and stays as it is.
 */
import { fcfa } from '@/i18n/format';
import { factWords } from './factWords';

test.each([
  ['property_type', 'VILLA', 'fr', ['Type de logement', 'Villa']],
  ['declared_value_minor', 70_000_000_00, 'en', ['Declared value (FCFA)', fcfa(70_000_000_00)]],
  ['previously_insured', false, 'fr', ['Le véhicule était-il déjà assuré ?', 'Non']],
  ['city', 'GAROUA-BOULAI', 'fr', ['Ville', 'Garoua-Boulai']],
  ['night_guard', 'PART_TIME', 'fr', ['Night guard', 'PART_TIME']],
] as const)('%s is said in words', (name, fact, language, words) => {
  expect(factWords(name, fact, language)).toEqual(words);
});
