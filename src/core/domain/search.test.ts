/*
 * Checks that hits are grouped and ordered whichever way the answer is shaped, and that a hit
 * opens a screen only in portals that have one.
 */
import { groupSearch, type SearchHitFacts, searchHitRoute } from './search';

// The null hit and the one with an empty id are dropped. Claims take their type from the key they
// came under, and score 2 goes before 1.
test('groups hits by type, known types first and the best hits first', () => {
  const groups = groupSearch<SearchHitFacts>({
    results: {
      planets: [{ id: 'p', score: 9 }],
      claims: [{ id: 'c1', score: 1 }, null, { id: 'c2', score: 2 }, { id: '' }],
      customers: [{ id: 'u', type: 'customers' }],
      quotes: null,
    },
  });
  expect(groups.map(({ type, hits }) => [type, hits.map(({ id }) => id)])).toEqual([
    ['customers', ['u']],
    ['claims', ['c2', 'c1']],
    ['planets', ['p']],
  ]);
  expect(groupSearch({ results: [{ id: 'a', type: 'quotes' }] })).toHaveLength(1);
  expect(groupSearch(null)).toEqual([]);
});

// The space in the party id must arrive encoded, as `a%20b`.
test.each([
  ['documents', 'customer', '/documents/1'],
  ['documents', 'agent', null],
  ['vehicles', 'customer', '/assets/1'],
  ['policies', 'carrier', '/carrier/policies/1'],
  ['policies', 'agent', '/agent/policies/1'],
  ['customers', 'broker', '/broker/clients/1?partyId=a%20b'],
  ['planets', 'customer', null],
] as const)('a hit in %s opens for a %s %p', (type, portal, expected) => {
  expect(searchHitRoute({ id: '1', type, party_id: 'a b' }, portal)).toBe(expected);
});
