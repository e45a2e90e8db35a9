/*
 * Checks the wording of a policy's kind of cover in English and French. Each case is a partial
 * policy that gets an id and goes through policyIdentity to its label.
 */
import type { PolicyRecord } from '@/core/api/policies';
import type { Language } from '@/i18n/copyText';
import { translate, translateDynamic } from '@/i18n/translate';
import type { Translator } from '@/i18n/useTranslation';
import { policyIdentity } from './policyIdentity';

/**
 * Replaces the hook with a fixed language. The label needs both functions: t for the count of
 * covers, td for keys built from codes in the data, with the raw code passed along.
 */
const speaking = (language: Language) =>
  ({
    language,
    t: (key, values) => translate(language, key, values),
    td: (key, raw) => translateDynamic(language, key, raw),
  }) as Translator;

const covers = { coverages: [{ code: 'A' }, { code: 'B' }] };

// A cover type beats the MOTOR line code, an empty plan name is passed over for HOME, and two
// coverages without a name are counted.
test.each<[string, Omit<PolicyRecord, 'id'>, string]>([
  [
    'the cover type',
    { terms_snapshot: { coverage_snapshot: { cover_type: 'COMPREHENSIVE' }, line_code: 'MOTOR' } },
    'Comprehensive',
  ],
  ['the next name that is there', { terms_snapshot: { plan_name: '', line_code: 'HOME' } }, 'Home'],
  [
    'the number of covers',
    { proposal: { offer: { id: '1', coverage_snapshot: covers } } },
    '2 covers included',
  ],
  ['nothing', {}, '—'],
])('the kind of cover: %s', (_, policy, expected) => {
  expect(policyIdentity({ id: 'p', ...policy }, speaking('en')).coverLabel).toBe(expected);
});

// The cases use different families of keys: line_HEALTH and risk_cover_type_COMPREHENSIVE.
test.each([
  ['a product category', { line_code: 'HEALTH' }, 'Santé'],
  ['a cover type', { coverage_snapshot: { cover_type: 'COMPREHENSIVE' } }, 'Tous risques'],
])('the kind of cover is French where it is %s', (_, terms_snapshot, expected) => {
  expect(policyIdentity({ id: 'p', terms_snapshot }, speaking('fr')).coverLabel).toBe(expected);
});
