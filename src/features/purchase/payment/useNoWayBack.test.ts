/*
 * Feeds stacks of open screens to `withoutRoadTo` and checks which ones stay beneath the
 * confirmation.
 */
import { withoutRoadTo } from './useNoWayBack';

const id = 'A';
const home = { name: '(customer)' };
const risk = { name: 'quote/risk' };
const offers = { name: 'quote/offers' };
const application = { name: 'proposals/[id]', params: { id } };
const terms = { name: 'quote/terms', params: { proposalId: id } };
/**
 * Its params name the policy and not the application, so the renewal is recognised by its route
 * name alone.
 */
const renewal = { name: 'policy/[id]/renewal-offers', params: { id: 'policy-1' } };
const policy = { name: 'policy/[id]', params: { id: 'policy-1' } };
/**
 * Unlike `quotes/[id]`, the list is no part of the road, so the cut starts just above it.
 */
const saved = { name: 'quotes/index' };
const confirmation = { name: 'confirmation', params: { proposalId: id } };

test.each([
  ['the whole purchase', [home, risk, offers, application, terms], [home]],
  ['not the list it began in', [home, saved, offers, application], [home, saved]],
  ['a renewal', [home, policy, renewal], [home, policy]],
  ['not another purchase that a notification has interrupted', [home, risk], [home, risk]],
])('takes away from beneath the confirmation %s', (_, beneath, left) => {
  expect(withoutRoadTo([...beneath, confirmation], id)).toEqual([...left, confirmation]);
});
