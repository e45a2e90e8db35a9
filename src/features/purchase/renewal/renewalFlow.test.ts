import { RenewalFlow, renewalPeriod } from './renewalFlow';

test('keeps the choices of one policy and forgets them with the next', () => {
  expect(RenewalFlow.update({ selectedOfferId: 'x' })).toBeNull();

  RenewalFlow.start({ id: 'a' }, null);
  RenewalFlow.update({ selectedOfferId: 'o1', addons: ['GLASS'] });
  expect(RenewalFlow.start({ id: 'a' }, null)).toMatchObject({ selectedOfferId: 'o1', addons: ['GLASS'] });
  expect(RenewalFlow.get('b')).toBeNull();

  expect(RenewalFlow.start({ id: 'b' }, null)).toMatchObject({ selectedOfferId: null, addons: [] });
  expect(RenewalFlow.get('a')).toBeNull();
});

test('renews for a year', () => {
  expect(renewalPeriod('2024-02-29T10:00:00Z')).toEqual({
    start: '2024-02-29T10:00:00.000Z',
    end: '2025-03-01T10:00:00.000Z',
  });
  expect(renewalPeriod('soon')).toBeNull();
});
