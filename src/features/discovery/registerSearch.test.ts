/*
 * Runs the register's filters and counts over small hand-made lists and compares the ids that come
 * back, so both the choice and the order are checked. The insurers are shared by the insurer, city
 * and count tests, while the brokers are built within their own test.
 */
import type { InstitutionRecord } from '@/core/api/institutions';
import {
  directoryCities,
  filterBrokers,
  filterByCity,
  filterInsurers,
  registerCounts,
} from './registerSearch';

const ids = (entries: readonly InstitutionRecord[]) => entries.map(({ id }) => id).join(' ');

/**
 * The gaps matter: c has neither branch nor city, and d isn't marked as official, so filters find
 * d but the counts leave it out.
 */
const insurers: InstitutionRecord[] = [
  { id: 'a', name: 'Société du Sahel', branch: 'IARD', city: 'DOUALA', is_official_register: true },
  {
    id: 'b',
    name: 'Noun Vie',
    branch: 'LIFE',
    head_office: { city: 'Yaoundé' },
    branches: [{ name: 'Akwa', city: 'Douala' }],
    product_families: ['Épargne retraite'],
    is_official_register: true,
  },
  { id: 'c', name: 'Mandara', is_official_register: true },
  { id: 'd', name: 'Lobé', branch: 'IARD' },
];

test.each([
  ['accents and case don’t count', 'all', ' societe ', 'a'],
  ['a product family', 'all', 'epargne', 'b'],
  ['a city of a branch office', 'all', 'douala', 'a b'],
  ['words of two fields', 'all', 'noun yaounde', ''],
  ['the branch of insurance', 'IARD', '', 'a d'],
] as const)('an insurer is found by %s', (_, branch, query, expected) => {
  expect(ids(filterInsurers(insurers, branch, query))).toBe(expected);
});

test.each([
  ['012', 'x'],
  ['12', 'x'],
  ['1', ''],
  [' akwa ', 'y'],
  ['', 'x y z'],
])('a broker is found by "%s"', (query, expected) => {
  // x holds its number as a number and y as a string. "012" becomes 12 and is compared strictly,
  // so x alone is found. "1" finds nobody, although "Cabinet 1" contains it.
  const brokers = [
    { id: 'x', name: 'Cabinet 1', regulator_number: 12 },
    { id: 'y', name: 'Akwa Courtage', regulator_number: '12' },
    { id: 'z', name: 'Wouri', city: 'Douala' },
  ];
  expect(ids(filterBrokers(brokers, query))).toBe(expected);
});

test('a city finds all its spellings', () => {
  expect(directoryCities(insurers)).toEqual(expect.arrayContaining(['Douala', 'DOUALA', 'Yaoundé']));
  expect(ids(filterByCity(insurers, 'douala'))).toBe('a b');
  expect(filterByCity(insurers, null)).toHaveLength(4);
});

test('only the official register is counted', () => {
  expect(registerCounts(insurers)).toEqual({ total: 3, IARD: 1, LIFE: 1 });
});
