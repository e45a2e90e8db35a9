/*
 * Checks how a language is picked from tags, the phone's list and the person's choice; one
 * `useLanguage` store is shared throughout, so the order of steps matters.
 */
import { memoryPhone } from '@/platform/memoryPhone';
import { deviceLanguageFrom, normalizeLanguage, useLanguage } from './language';

const language = () => useLanguage.getState().language;

/** The person changes the phone's languages in its settings and comes back. */
function changePhoneLanguages(...tags: string[]) {
  // The store listens for 'active' and rereads the tags then, so the new list must be set before
  // it.
  memoryPhone.place.set('background');
  memoryPhone.device.languages = tags;
  memoryPhone.place.set('active');
}

test.each([
  ['fr-CM', 'fr'],
  ['EN_us', 'en'],
  [' fr ', 'fr'],
  ['french', null],
  ['', null],
  [7, null],
])('the tag %j stands for %s', (tag, expected) => {
  expect(normalizeLanguage(tag)).toBe(expected);
});

test.each([
  [['de-DE', 'fr-FR', 'en-US'], 'fr'],
  [['de-DE'], 'en'],
  [[], 'en'],
])('a phone that speaks %j gets %s', (tags, expected) => {
  expect(deviceLanguageFrom(tags)).toBe(expected);
});

test("the phone's languages count until the person chooses, and the choice outlives a restart", async () => {
  changePhoneLanguages('de-DE', 'fr-CM');
  expect(language()).toBe('fr');

  useLanguage.getState().setLanguage('en');
  changePhoneLanguages('fr-CM');
  expect(language()).toBe('en');

  // Clears only the memory: the phone still says 'fr-CM', so 'en' can come only from the kept
  // choice.
  useLanguage.setState({ choice: null, language: 'fr' });
  await useLanguage.getState().loadLanguage();
  expect(language()).toBe('en');
});
