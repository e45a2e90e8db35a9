/*
 * Checks both halves of the search: what matchLocally finds in a small register, and how the
 * server is asked and its answer merged with those matches. The translator reads the English texts
 * directly, so the expected matches depend on the wording in en. Only runSearch sends anything to
 * the test server.
 */
import type { InstitutionRecord } from '@/core/api/institutions';
import { SEARCH_TYPES } from '@/core/domain/search';
import { testServer } from '@/core/testServer';
import { en } from '@/i18n/en';
import { matchLocally, runSearch, searchResults, searchScopes } from './results';

const server = testServer();
const translator = {
  t: (key: keyof typeof en) => en[key],
  td: (key: string, raw?: string | null) => (en as Record<string, string>)[key] ?? raw ?? '',
};
/**
 * A product's name doubles as its id. One given without a line code, like Sahel Plus, ends up
 * without a category.
 */
const insurer = (id: string, ...products: [name: string, line_code?: string][]): InstitutionRecord => ({
  id,
  type: 'insurer',
  name: `${id} Assurances`,
  products: products.map(([name, line_code]) => ({ id: name, name, line_code })),
});
/**
 * "Courtage 7" has the number 12, and 7 belongs to Akwa, so the query "7" tells a match by number
 * from one by name.
 */
const register = {
  insurers: [
    insurer('Sahel', ['Sahel Auto', 'MOTOR_FLEET'], ['Sahel Plus']),
    insurer('Noun', ['Noun Auto', 'MOTOR']),
  ],
  brokers: [
    { id: 'b12', type: 'broker', name: 'Courtage 7', regulator_number: 12 },
    { id: 'b7', type: 'broker', name: 'Akwa', regulator_number: 7 },
  ],
};
const match = (query: string, values = {}) => {
  const { products, offers, providers, brokers } = matchLocally(query, register, values, translator);
  return [
    products.map(({ id }) => id),
    offers.map(({ product }) => product.name),
    providers.map(({ id }) => id),
    brokers.map(({ id }) => id),
  ];
};

test.each([
  ['motor', {}, [['motor'], ['Sahel Auto', 'Noun Auto'], ['Sahel', 'Noun'], []]],
  ['sahel', {}, [[], ['Sahel Auto', 'Sahel Plus'], ['Sahel'], []]],
  // A product without a category is in none that can be chosen.
  ['sahel', { cat: ['motor'] }, [[], ['Sahel Auto'], ['Sahel'], []]],
  ['auto', { sort: ['name'] }, [[], ['Noun Auto', 'Sahel Auto'], ['Noun', 'Sahel'], []]],
  ['auto', { prov: ['Noun'] }, [[], ['Noun Auto'], ['Noun'], []]],
  // Digits are a number in the register, and no part of a name.
  ['7', {}, [[], [], [], ['b7']]],
  ['', {}, [[], [], [], []]],
])('"%s" with %j', (query, values, expected) => {
  expect(match(query, values)).toEqual(expected);
});

test('one type is asked for alone and at length; products are no type of the server', async () => {
  await runSearch('lt 482', 'policies');
  // A local scope falls back on the broad request, with the smaller limit and no types.
  await runSearch('lt 482', 'products');
  expect(server.sent.map(({ address }) => decodeURIComponent(address))).toEqual([
    '/search?q=lt+482&limit=20&types[]=policies',
    '/search?q=lt+482&limit=5',
  ]);
});

test('counts are the server’s own, which knows of more than it sends, and hits where it gives none', () => {
  const local = matchLocally('motor', register, {}, translator);
  const hit = { id: '1' };
  const { count, isEmpty } = searchResults(
    { counts: { policies: 40, quotes: 2 }, results: { policies: [hit], claims: [hit] } },
    local,
  );
  // Policies take the server's 40 over the one hit sent, and claims have no count, so their one
  // hit counts. Products are 1 kind of cover plus 2 offers. The whole is 40 + 1 + 2 quotes + 3 + 2
  // providers = 48.
  expect(['policies', 'claims', 'products', 'providers', 'all'].map(count)).toEqual([40, 1, 3, 2, 48]);
  // Quotes are counted as 2 and empty all the same, because no hit came along to draw.
  expect(['all', 'policies', 'products', 'quotes', 'brokers'].filter(isEmpty)).toEqual(['quotes', 'brokers']);
});

test('customers are found by partners only', () => {
  expect(searchScopes('customer')).not.toContain('customers');
  expect(searchScopes('agent')).toEqual(['all', ...SEARCH_TYPES]);
});
