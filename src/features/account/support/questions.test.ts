/*
 * Checks `foundTopics` against the real topic list with French copy, flattening the result to
 * question keys so that searches can be compared directly.
 */
import { translate } from '@/i18n/translate';
import { foundTopics } from './questions';

const found = (search: string, topic: Parameters<typeof foundTopics>[1] = null) =>
  foundTopics(search, topic, (key) => translate('fr', key)).flatMap(({ questions }) =>
    questions.map(({ question }) => question),
  );

// A blank search keeps all twelve questions; 'faqQ4' belongs to payments, so the claims topic
// finds nothing for 'orange'.
test('accents and letter case do not count, every word does, and answers are searched too', () => {
  expect(found(' ')).toHaveLength(12);
  expect(found('TELEPHONE perdu')).toEqual(found('téléphone PERDU'));
  expect(found('telephone perdu')).toContain('faqQ11');
  expect(found('telephone perdu assureur')).toEqual([]);
  expect(found('orange')).toEqual(['faqQ4']);
  expect(found('orange', 'faqTopicClaims')).toEqual([]);
});
