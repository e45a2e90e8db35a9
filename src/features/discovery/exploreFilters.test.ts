/*
 * Checks filtering, sorting, the offered filter options and the reading of link parameters on four
 * small institutions. Their product counts are 2, 1, 1 and 0, which explains the default order.
 */
import { applyExploreFilters, exploreSections, listParam, offersCategory } from './exploreFilters';

/**
 * A null line code is allowed, and such a product still counts towards the number of products.
 */
const product = (line_code: string | null) => ({ id: String(line_code), line_code });
const institutions = [
  { id: 'zenith', type: 'insurer', name: 'Zenith', products: [product('auto_tpl'), product('HEALTH')] },
  { id: 'activa', type: 'insurer', name: 'Activa', short_name: 'ACT', products: [product(null)] },
  { id: 'broker', type: 'broker', name: 'Akwa Courtage', products: [product('LIFE')] },
  { id: 'empty', type: 'insurer', name: 'Éclair' },
];

// The stray `kind` value in one case shows that this filter ignores it.
test.each([
  ['most products first', {}, 'zenith activa broker empty'],
  ['by name', { sort: ['name'] }, 'activa broker empty zenith'],
  ['a category', { cat: ['motor'] }, 'zenith'],
  ['one of two categories', { cat: ['motor', 'life'], kind: ['x'] }, 'zenith broker'],
  ['providers', { prov: ['empty', 'activa'], sort: ['best'] }, 'activa empty'],
  ['the tile for everything is no category', { cat: ['more'] }, ''],
])('%s', (_, values, expected) => {
  expect(
    applyExploreFilters(institutions, values)
      .map(({ id }) => id)
      .join(' '),
  ).toBe(expected);
});

// The broker is left out for its type and "Éclair" for having no products; Activa appears under
// its short name.
test('only insurers that sell something can be chosen', () => {
  const [category, provider, sort] = exploreSections(institutions, (key) => key);
  expect(category.options).toHaveLength(7);
  expect(provider.options.map(({ label }) => label)).toEqual(['Zenith', 'ACT']);
  expect(sort.options[0]?.value).toBe('best');
  expect(offersCategory({ id: 'x', name: 'X' }, 'motor')).toBe(false);
});

test.each([
  ['motor,,health', ['motor', 'health']],
  ['', []],
  [undefined, []],
  [['motor'], []],
])('the parameter %j gives %j', (value, expected) => {
  expect(listParam(value)).toEqual(expected);
});
