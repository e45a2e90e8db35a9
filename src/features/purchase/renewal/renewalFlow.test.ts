/*
 * Checks that the flow holds the choices of one policy at a time, and how the renewed term is
 * dated.
 */
import { RenewalFlow, renewalPeriod } from './renewalFlow';

// The first update comes before a start, so there is no policy to hold it and null comes back.
test('keeps the choices of one policy and forgets them with the next', () => {
  expect(RenewalFlow.update({ selectedOfferId: 'x' })).toBeNull();

  RenewalFlow.start({ id: 'a' }, null);
  RenewalFlow.update({ selectedOfferId: 'o1', addons: ['GLASS'] });
  expect(RenewalFlow.start({ id: 'a' }, null)).toMatchObject({ selectedOfferId: 'o1', addons: ['GLASS'] });
  expect(RenewalFlow.get('b')).toBeNull();

  expect(RenewalFlow.start({ id: 'b' }, null)).toMatchObject({ selectedOfferId: null, addons: [] });
  expect(RenewalFlow.get('a')).toBeNull();
});

// The term starts at the policy's end or now, whichever is later; a year from 29 February 2024
// lands on 1 March, as 2025 has no such day.
test.each([
  ['that still runs', '2024-01-10T10:00:00Z', '2024-02-29T10:00:00.000Z', '2025-03-01T10:00:00.000Z'],
  ['that is over', '2024-05-10T10:00:00Z', '2024-05-10T10:00:00.000Z', '2025-05-10T10:00:00.000Z'],
])('renews a policy %s for a year', (_, now, start, end) => {
  expect(renewalPeriod('2024-02-29T10:00:00Z', Date.parse(now))).toEqual({ start, end });
  expect(renewalPeriod('soon')).toBeNull();
});
