import { parseFields } from '@/forms/contractField';
import type { Place } from '@/platform/location';
import { claimCoordinates } from './coordinates';
import { fieldsToFill, locationGroups } from './locationGroups';
import { findPlace, matchPlace, placeSummary } from './matchPlace';

const value = (code: string, en: string, fr = en, parent?: string) => ({ code, label: { en, fr }, parent });

const regions = [
  value('NW', 'North-West', 'Nord-Ouest'),
  value('LT', 'Littoral'),
  value('EN', 'Far North', 'Extrême-Nord'),
  { ...value('OTHER', 'Abroad'), is_other: true },
];
const departments = [value('WOURI', 'Wouri', 'Wouri', 'LT'), value('MEZAM', 'Mezam', 'Mezam', 'NW')];
const cities = [
  value('DLA', 'Douala', 'Douala', 'WOURI'),
  value('BALI', 'Bali', 'Bali', 'MEZAM'),
  value('AKWA', 'Akwa', 'Akwa', 'WOURI'),
];
const lists = { regions, departments, cities };

test.each([
  ['North West Region', 'NW'],
  ['Northwest', 'NW'],
  ['Région du Nord-Ouest', 'NW'],
  ["Région de l'Extrême-Nord", 'EN'],
  ['Far North', 'EN'],
  ['Abroad', undefined],
  ['Region', undefined],
])('a phone that says "%s" means %s', (text, code) => {
  expect(findPlace(regions, text)?.code).toBe(code);
});

test.each<[string, Place, (string | undefined)[]]>([
  ['a town gives its department and region', { city: 'Douala' }, ['LT', 'WOURI', 'DLA']],
  [
    'a town of another region is passed over for the district',
    { region: 'Littoral', city: 'Bali', district: 'Akwa' },
    ['LT', 'WOURI', 'AKWA'],
  ],
  ['a department without a town', { region: 'Littoral', subregion: 'Wouri' }, ['LT', 'WOURI', undefined]],
  [
    'a department of another region is none',
    { region: 'Littoral', subregion: 'Mezam' },
    ['LT', undefined, undefined],
  ],
])('%s', (_, place, codes) => {
  const { region, department, city } = matchPlace(place, lists);
  expect([region?.code, department?.code, city?.code]).toEqual(codes);
});

test('a place that no list knows is told in its own words', () => {
  expect(placeSummary(matchPlace({ city: ' Libreville ', region: 'Estuaire' }, lists), 'fr')).toBe(
    'Libreville, Estuaire',
  );
  expect(placeSummary(matchPlace({ region: 'Northwest' }, lists), 'fr')).toBe('Nord-Ouest');
});

const home = parseFields([
  { key: 'home_region', type: 'select_master', source: { domain: 'geography', list: 'cameroon_region' } },
  { key: 'home_department' },
  { key: 'home_city' },
  { key: 'city' },
]);

test.each([
  ['an empty address', {}, { home_region: 'LT', home_department: 'WOURI', home_city: 'DLA' }],
  ['an address in another region', { home_region: 'NW' }, {}],
  ['an address in another department', { home_department: 'MEZAM' }, { home_region: 'LT' }],
  ['an address with another town', { home_city: 'AKWA' }, { home_region: 'LT', home_department: 'WOURI' }],
])('%s takes what fits', (_, values, expected) => {
  const found = fieldsToFill(locationGroups(home), matchPlace({ city: 'Douala' }, lists), values);
  expect(Object.fromEntries(Object.entries(found).map(([key, { code }]) => [key, code]))).toEqual(expected);
});

test('a town waits for its department', () => {
  const { region, city } = matchPlace({ city: 'Douala' }, lists);
  expect(fieldsToFill(locationGroups(home), { region, city }, {})).toEqual({ home_region: region });
});

test('a request carries a position to six decimals, or none', () => {
  expect(claimCoordinates({ latitude: 4.05123456, longitude: 9.7 })).toEqual({
    latitude: 4.051235,
    longitude: 9.7,
  });
  expect(claimCoordinates({ latitude: Number.NaN, longitude: 9.7 })).toEqual({});
  expect(claimCoordinates(null)).toEqual({});
});
