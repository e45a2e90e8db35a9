/*
 * Checks which answers a saved profile form sends, above all when the list of beneficiaries goes
 * along, goes empty or stays out.
 */
import type { CustomerProfile } from '@/core/api/account';
import type { Facts } from '@/forms/masterFields';
import { profileChange } from './profileChange';

const ada = { name: 'Ada', share_percent: 100 };
const somebody = { beneficiaries: [ada] };
const nobody = { beneficiaries: [] };

test.each<[string, Facts, CustomerProfile | undefined, object]>([
  ['names somebody', { city: 'DLA', ...somebody }, nobody, somebody],
  ['takes the last one out', nobody, somebody, nobody],
  ['has nobody to lose', {}, nobody, nobody],
  ['does not know yet whom the server has', somebody, undefined, {}],
  ['never showed them', {}, somebody, {}],
])('a form that %s', (_, form, loaded, expected) => {
  // The city is checked apart, so that the rest must equal the expected object by itself: a list
  // sent without need shows up as an extra key.
  const { city, ...sent } = profileChange(form, loaded, {});
  expect(city).toBe(form.city);
  expect(sent).toEqual(expected);
});

test('another region takes back the town that was saved under the one before, but nothing that was never seen', () => {
  const loaded = { region: 'LITTORAL', city: 'DOUALA', occupation: 'MASON', ...nobody };
  // The city is present but empty, so it is sent as null. The occupation has no key here, which
  // means that the form never showed it, and it must stay out.
  const values = { region: 'CENTRE', city: '' };
  expect(profileChange({ region: 'CENTRE' }, loaded, values)).toEqual({
    region: 'CENTRE',
    city: null,
    ...nobody,
  });
});
