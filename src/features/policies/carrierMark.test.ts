/*
 * Runs carrierMark against a register of two insurers and compares the whole mark, so a change to
 * its name, logo or initials shows up.
 */
import { carrierMark } from './carrierMark';

/**
 * The second insurer has no short name, initials or logo, so its mark must come from the full
 * name: "Noun Vie" gives NV and a null logo.
 */
const insurers = [
  {
    id: 'a',
    name: 'Assurances du Sahel',
    short_name: 'Sahel',
    initials: 'ADS',
    logo: 'https://a.test/a.png',
  },
  { id: 'b', name: 'Noun Vie' },
];

test.each([
  [
    'the name of the record and the initials of the register',
    'a',
    { name: 'Sahel Assur' },
    { name: 'Sahel Assur', logoUrl: 'https://a.test/a.png', initials: 'ADS' },
  ],
  [
    'the logo of the record',
    'a',
    { logoUrl: 'https://own.test/o.png' },
    { name: 'Sahel', logoUrl: 'https://own.test/o.png', initials: 'ADS' },
  ],
  ['initials of the first two words', 'b', {}, { name: 'Noun Vie', logoUrl: null, initials: 'NV' }],
  [
    'what the record says while the register is missing',
    'c',
    { name: ' la  pirogue sa' },
    { name: 'la  pirogue sa', logoUrl: null, initials: 'LP' },
  ],
  ['a point for nobody', null, { name: ' ' }, { name: null, logoUrl: null, initials: '•' }],
])('%s', (_, id, own, expected) => {
  expect(carrierMark(insurers, id, own)).toEqual(expected);
});
