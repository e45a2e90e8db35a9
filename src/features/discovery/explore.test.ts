/*
 * Checks the explore filters against a small register of two insurers and three brokers, using the
 * real English texts as translations. The cases run from link parameters through filtering and
 * search to the featured brokers and popular categories.
 */
import type { InstitutionRecord } from '@/core/api/institutions';
import { en } from '@/i18n/en';
import { activeFilterCount } from '@/ui/filters/selection';
import {
  exploredProviders,
  exploreFilterSections,
  exploreValues,
  featuredBrokers,
  popularCategories,
} from './explore';

const t = (key: keyof typeof en) => en[key];
const insurer = (name: string, city: string, ...lines: string[]): InstitutionRecord => ({
  id: name,
  type: 'insurer',
  name,
  city,
  products: lines.map((line_code) => ({ id: line_code, name: `${name} ${line_code}`, line_code })),
});
const broker = (name: string, regulator_number?: number): InstitutionRecord => ({
  id: name,
  type: 'broker',
  name,
  city: 'Douala',
  regulator_number,
});
/**
 * Deliberately out of order by name, by number of products and by register number, so that each
 * sort has something to do.
 */
const register = [
  broker('Sans numéro'),
  insurer('Zénith Assurance', 'Douala', 'AUTO'),
  broker('Wouri', 7),
  insurer('Activa', 'Yaoundé', 'AUTO', 'HEALTH'),
  broker('Late', 12_000),
];
const names = (institutions: readonly InstitutionRecord[]) => institutions.map(({ name }) => name);

// Two categories make two filters and the order by name the third; the kind stays at "all" and
// adds nothing. An unknown order falls back to "best".
test('a link chooses categories and the order, which count as three filters', () => {
  const values = exploreValues({ cat: 'motor,health', sort: 'name' });
  expect(activeFilterCount(values, exploreFilterSections(register, t))).toBe(3);
  expect(names(exploredProviders(register, values))).toEqual(['Activa', 'Zénith Assurance']);
  expect(exploreValues({ sort: 'cheapest' }).sort).toEqual(['best']);
});

// Zénith Assurance leads with one product, and the brokers, with none, keep their register order.
// The last query finds nothing because no single institution matches both words.
test.each([
  ['douala', ['Zénith Assurance', 'Sans numéro', 'Wouri', 'Late']],
  ['assurance auto', ['Zénith Assurance']],
  ['zenith yaounde', []],
])('"%s" finds %j', (query, expected) => {
  expect(names(exploredProviders(register, exploreValues({}), query))).toEqual(expected);
});

test('a category leaves no broker, since none lists products', () => {
  const values = { ...exploreValues({ cat: 'motor' }), kind: ['broker'] };
  expect(exploredProviders(register, values)).toEqual([]);
});

test('brokers come by their number in the register; one above 9999 comes after those without any', () => {
  expect(names(featuredBrokers(register))).toEqual(['Wouri', 'Sans numéro', 'Late']);
});

// "life" is a chosen category but not a popular one, so only "home" is left.
test('popular products follow the search and the chosen categories', () => {
  const ids = (cat: string[], query: string) => popularCategories({ cat }, query, t).map(({ id }) => id);
  expect(ids([], '')).toEqual(['motor', 'health', 'travel', 'home']);
  expect(ids(['life', 'home'], '')).toEqual(['home']);
  expect(ids([], 'motor')).toEqual(['motor']);
});
