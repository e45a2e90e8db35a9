/*
 * Checks how the answers of a quote become one line, and when a policy's own name takes precedence
 * over them.
 */
import { insuredObjectLabel, riskFactsLabel } from './insuredObject';

// Blank answers count as missing, and an answer that is not text, such as the number 12, gives
// null. Places change their case, while a company name keeps its own.
test.each([
  [{ vehicle_make: 'Toyota', model: ' Corolla ', plate_number: 'LT 123 AB' }, 'Toyota Corolla · LT 123 AB'],
  [{ make: ' ', vehicle_model: '', registration_number: 'CE 1' }, 'CE 1'],
  [{ property_type: 'DETACHED_HOUSE', city: 'DOUALA bonaberi' }, 'Detached house · Douala Bonaberi'],
  [{ city: 'ÉDÉA' }, 'Édéa'],
  [{ destination: 'FRANCE', company_name: 'BOULANGERIE du lac' }, 'France · BOULANGERIE du lac'],
  [{ city: 12 }, null],
  [null, null],
])('puts the answers %j into one line', (facts, label) => {
  expect(riskFactsLabel(facts)).toBe(label);
});

// In the last case the answers passed in beat those of the snapshot: LIMBE wins over KRIBI.
test('names what a policy insures by its record first, then by the answers', () => {
  const terms_snapshot = { risk_facts: { city: 'KRIBI' } };
  expect(insuredObjectLabel({ insured_object: 'Villa', terms_snapshot })).toBe('Villa');
  expect(insuredObjectLabel({ insured_object: '  ', risk_asset: { label: 'Villa' } })).toBe('Villa');
  expect(insuredObjectLabel({ insured_object: {}, terms_snapshot })).toBe('Kribi');
  expect(insuredObjectLabel({ terms_snapshot }, { city: 'LIMBE' })).toBe('Limbe');
});
