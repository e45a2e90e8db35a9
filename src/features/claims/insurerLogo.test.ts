/*
 * Checks the order in which a logo is looked for: on the records themselves, then in the register
 * by id, then by name.
 */
import { insurerLogo } from './insurerLogo';

/**
 * `i2` has no logo, so a search by its id must go on to the name. `i3` carries its logo under
 * `logo` and its name in other capitals than the record that looks for it.
 */
const REGISTER = [
  { id: 'i1', name: 'Sahel Assurances', logo_url: 'https://r/sahel.png' },
  { id: 'i2', name: 'Noun Mutuelle' },
  { id: 'i3', name: 'NOUN Mutuelle SA', logo: 'https://r/noun.png' },
];

test.each([
  [
    'the first record with a logo of its own',
    [{ carrier_logo_url: 'https://own/1' }, { logo: 'https://own/2' }],
    'https://own/1',
  ],
  [
    'an own logo of the second before the register',
    [{ carrier_id: 'i1' }, { logo: 'https://own/2' }],
    'https://own/2',
  ],
  ['the register by id', [null, { carrier: { id: 'i1' } }], 'https://r/sahel.png'],
  [
    'the name where the id has no logo',
    [{ carrier_id: 'i2', carrier_name: 'noun mutuelle sa' }],
    'https://r/noun.png',
  ],
  ['an empty logo counts as none', [{ carrier_logo_url: '', logo_url: 'https://own/1' }], null],
  ['no record', [], null],
])('%s', (_, records, logo) => {
  expect(insurerLogo(REGISTER, ...records)).toBe(logo);
});
