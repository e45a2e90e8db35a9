/*
 * Checks the texts shown for a policy and which field wins when several are present. An insured
 * object whose label is empty gives no text, so the asset is read instead.
 */
import { insuredLabel, insurerName, policyLine, policyTitle } from './policyDisplay';

test.each([
  ['Villa in Bonapriso', null, 'Villa in Bonapriso'],
  [
    { make: 'Toyota', model: 'Corolla', registration_number: 'LT 000 AA' },
    null,
    'Toyota · Corolla · LT 000 AA',
  ],
  [{ label: '' }, { label: 'My car', registration_number: 'LT 1' }, 'My car · LT 1'],
  [null, { label: null }, null],
])('the insured object %p with asset %p reads %p', (insured_object, risk_asset, expected) => {
  expect(insuredLabel({ insured_object, risk_asset })).toBe(expected);
});

test('only a missing member moves on to the next choice', () => {
  // An empty product_name is still a name here, so the product's own name is not used.
  expect(policyTitle({ product_name: '', product: { name: 'Auto' } }, 'Policy')).toBe('');
  expect(policyTitle({ product: { name: 'Auto' } }, 'Policy')).toBe('Auto');
  expect(policyTitle({ product: { name: { en: 'Car', fr: 'Auto' } } }, 'Policy', 'fr')).toBe('Auto');
  expect(policyTitle(null, 'Policy')).toBe('Policy');
  // The line code of the product wins over that of the policy.
  expect(policyLine({ line_code: 'MOTOR', product: { line_code: 'HOME' } })).toBe('HOME');
  expect(insurerName({ carrier: { party: { display_name: 'Zenith' } } })).toBe('Zenith');
});
