/*
 * Checks how server figures become cards: which label and address they get, whether they count as
 * urgent, and when a link is withheld. Each case passes a single metric and looks at the one card
 * that comes of it.
 */
import { kpiCards } from './kpiCards';

const ROUTES = {
  Clients: { label: 'kpiClients', href: '/agent/clients' },
  earned: { label: 'kpiCommissionAvailable', href: '/agent/wallet' },
} as const;

const first = (metric: object, capabilities?: Parameters<typeof kpiCards>[2]) => {
  // The metric lands in one of the two lists, and spreading the missing first item of the other
  // adds nothing. `urgent` then tells which list it was.
  const { urgent, others } = kpiCards([metric], ROUTES, capabilities);
  return { ...urgent[0], ...others[0], urgent: urgent.length === 1 };
};

test.each([
  ['known by its label', { label: 'Clients' }, { label: 'kpiClients', href: '/agent/clients' }],
  ['known by its key', { key: 'earned', label: 'Clients' }, { label: 'kpiCommissionAvailable' }],
  ['with a strange key', { key: 'x', label: 'Clients' }, { label: null, ownLabel: 'Clients', href: null }],
  ['with its own way', { label: 'Clients', href: '/agent/leads' }, { href: '/agent/leads' }],
  ['leading out of the app', { label: 'Clients', href: '//evil.test' }, { href: '/agent/clients' }],
  ['with a web address', { label: 'x', href: 'https://evil.test' }, { href: null }],
  ['that warns of nothing', { label: 'x', tone: 'danger', value: 0 }, { urgent: false, value: '0' }],
  ['that warns', { label: 'x', tone: 'danger', value: '3' }, { urgent: true }],
])('a figure %s', (_, metric, card) => expect(first(metric)).toMatchObject(card));

test('a figure of a module that the person may not see leads nowhere', () => {
  const closed = { data_scope: null, modules: { commissions: { view: false, actions: [] } } };
  // The route of `earned` leads to the wallet, which these capabilities hide, so the card stays
  // without its link.
  expect(first({ key: 'earned' }, closed).href).toBeNull();
});
