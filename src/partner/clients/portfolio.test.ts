/*
 * Checks the client filters from both ends: whether a matcher accepts a client, and which options
 * the sections offer. The cases in the table share three policies and one client and overlay a few
 * fields on her, so each shows what those fields change. The clock is fixed and passed in, which
 * keeps the renewal cases independent of the day they run.
 */
import { portfolioMatchers, portfolioSections } from './portfolio';

const NOW = Date.parse('2027-03-10T12:00:00Z');
/**
 * Takes fractions: 30.9 lands 21 hours 36 minutes after the thirtieth day, and -0.04 just under an
 * hour before NOW.
 */
const in_ = (days: number) => new Date(NOW + days * 86_400_000).toISOString();

/**
 * The second policy has no customer id, so only its cleaned name can link it to Aminata. The third
 * has her name but belongs to customer b.
 */
const policies = [
  {
    id: '1',
    customer_id: 'a',
    customer_name: 'Aminata Ngo',
    carrier_id: 'sahel',
    carrier_name: 'Sahel',
    status: 'ACTIVE',
  },
  { id: '2', customer_name: ' aminata NGO ', carrier_id: 'noun', line_code: 'LIFE' },
  { id: '3', customer_id: 'b', customer_name: 'Aminata Ngo', carrier_id: 'lobe' },
];
const matchers = portfolioMatchers(policies, NOW);
const aminata = { id: 'a', full_name: 'Aminata Ngo' };

test.each([
  ['her policy, by her id', 'carrier_id', 'sahel', {}, true],
  ['a policy that only has her name', 'line_code', 'LIFE', {}, true],
  ["another customer's of the same name", 'carrier_id', 'lobe', {}, false],
  ["the server's own list counts more", 'carrier_id', 'sahel', { carrier_ids: ['noun'] }, false],
  ['a renewal in 30 days and some hours', 'renewal_window', '30', { renewal_due_at: in_(30.9) }, true],
  ['a renewal in 31 days', 'renewal_window', '30', { renewal_due_at: in_(31) }, false],
  ['a renewal an hour ago', 'renewal_window', '30', { renewal_due_at: in_(-0.04) }, false],
  ['no balance stated', 'payment_state', 'CLEAR', {}, true],
  ['no balance stated is none due', 'payment_state', 'OUTSTANDING', {}, false],
  ['an open origin', 'ownership', 'UNLOCKED', {}, true],
  [
    'an origin in the words of the server',
    'ownership',
    'LOCKED',
    { ownership: 'SHARED', origin_locked: true },
    false,
  ],
])('%s', (_, key, value, more, matches) => {
  // An unknown key gives undefined, which is neither true nor false, so a misspelt key fails its
  // case.
  expect(matchers[key]?.({ ...aminata, ...more }, value)).toBe(matches);
});

test('until the policies are there, no client is left out for want of one', () => {
  // Undefined means not loaded yet; an empty array would mean that nobody holds a policy.
  const unread = portfolioMatchers(undefined, NOW);
  const passes = (key: string, value: string, more = {}) => unread[key]?.({ ...aminata, ...more }, value);
  expect(['carrier_id', 'line_code', 'policy_status'].map((key) => passes(key, 'sahel'))).toEqual([
    true,
    true,
    true,
  ]);
  // Lists and balances on the client herself need no policies, so these filters decide at once.
  expect(passes('carrier_id', 'sahel', { carrier_ids: ['noun'] })).toBe(false);
  expect(passes('payment_state', 'OUTSTANDING')).toBe(false);
});

test('only what the clients hold is offered', () => {
  const words = { t: (key: string) => key, td: (key: string) => key };
  const sections = portfolioSections([aminata], policies, words);
  const offered = (key: string) =>
    sections.find((section) => section.key === key)?.options.map(({ label }) => label);
  // Lobe is on customer b's policy alone, so it is not offered. Noun shows its id because that
  // policy gives no carrier name.
  expect(offered('carrier_id')).toEqual(['noun', 'Sahel']);
  expect(offered('payment_state')).toEqual([]);
  expect(offered('ownership')).toEqual(['fltOriginLocked', 'fltOriginOpen']);
});

test('places and colleagues are offered by the names that people know', () => {
  const clients = [
    { id: '1', city: 'DOUALA', producer_user_id: 'user-1', producer_name: 'Estelle Mbarga' },
    { id: '2', city: 'Douala', producer_user_id: 'user-2' },
    { id: '3', city: 'NANGA_EBOKO' },
    { id: '4', city: 'Yaoundé ' },
    { id: '5', city: 'YAOUNDE' },
  ];
  const sections = portfolioSections(clients, [], { t: (key) => key, td: (key) => key });
  const offered = (key: string) => sections.find((section) => section.key === key)?.options;
  // Each offered value goes back through the matcher, so option and filter must agree on what one
  // town is.
  const places = offered('city')?.map(({ value, label }) => [
    label,
    clients.filter((client) => matchers.city?.(client, value)).length,
  ]);
  expect(places).toEqual([
    ['Douala', 2],
    ['Nanga Eboko', 1],
    ['Yaoundé', 2],
  ]);
  // The second colleague has no name and is therefore not offered.
  expect(offered('producer_user_id')).toEqual([{ value: 'user-1', label: 'Estelle Mbarga' }]);
});
