/*
 * Checks which menu entries are left for given permissions and server capabilities.
 */
import { CARRIER_MENU, mayOpen } from './modules';

/**
 * Speaks of one module only; the permissions still open the others, as settlements in the last
 * row.
 */
const view = (name: string, isOpen: boolean) => ({
  data_scope: null,
  modules: { [name]: { view: isOpen, actions: [] } },
});

test.each([
  ['a claims handler', ['carrier.claims.read'], null, ['search', 'claims', 'account']],
  ['nobody in particular', [], null, ['search', 'account']],
  [
    'a finance clerk whose payments the server has closed',
    ['carrier.finance.read'],
    view('payments', false),
    ['search', 'settlements', 'bordereaux', 'account'],
  ],
])('%s finds the own modules in the menu', (_, permissions, capabilities, expected) => {
  const found = CARRIER_MENU.filter(([href]) => mayOpen(href, permissions, capabilities));
  // Leaves the last segment without its query: '/search?role=carrier' becomes 'search'.
  expect(found.map(([href]) => href.replace(/\?.*/, '').split('/').at(-1))).toEqual(expected);
});
