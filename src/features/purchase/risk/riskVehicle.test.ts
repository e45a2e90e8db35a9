import type { FormValues } from '@/forms/formValues';
import { valuesToSelection } from '@/forms/vehicle/vehicleSelection';
import { isAboutAsset, withAsset, withVehicle } from './riskVehicle';

const corolla = {
  make_code: 'TOYOTA',
  make: 'Toyota',
  model_code: 'TOYOTA_COROLLA',
  model: 'Corolla',
  generation_code: 'E170',
  year: '2016',
  body_type: 'SEDAN',
};

test('a saved vehicle leaves nothing of the one chosen before it', () => {
  const chosen = withVehicle({ zone: 'DOUALA' }, { ...corolla, variant_code: '1.6', review_id: 'r1' });
  const saved = { id: 'a1', registration_number: 'LT 482 CE', make: 'Kia', model: 'Rio', year: 2019 };
  const values = withAsset(chosen, saved);
  expect(values).toMatchObject({ zone: 'DOUALA', registration_number: 'LT 482 CE', year: '2019' });
  expect(valuesToSelection(values)).toMatchObject({ make: 'Kia', model: 'Rio', year: '2019', manual: true });
  expect(JSON.stringify(valuesToSelection(values))).not.toMatch(/TOYOTA|E170|1\.6|r1/);
});

test('an asset that tells little keeps what was typed', () => {
  const values = withAsset({ registration_number: 'LT 1 AA', year: '2015' }, { id: 'a1', year: null });
  expect(values).toMatchObject({ registration_number: 'LT 1 AA', year: '2015' });
});

test.each([
  ['its plate, written otherwise', { registration_number: 'lt482 ce', make: 'KIA' }, true],
  ['another plate', { registration_number: 'LT 1 AA', make: 'Kia', model: 'Rio' }, false],
  ['another model and no plate yet', { make: 'Kia', model: 'Ceed' }, false],
  ['nothing yet', {}, true],
])('the answers stay tied to a saved vehicle while they name %s: %p', (_, values, expected) => {
  const saved = { id: 'a1', registration_number: 'LT 482 CE', make: 'Kia', model: 'Rio' };
  expect(isAboutAsset(values as FormValues, saved)).toBe(expected);
});

test('the answers give back the vehicle that they were made from, and forget it when it is cleared', () => {
  const values = withVehicle({}, corolla);
  expect(valuesToSelection(values)).toMatchObject({
    make_code: 'TOYOTA',
    generation_code: 'E170',
    year: '2016',
    manual: false,
  });
  const cleared = withVehicle(values, null);
  expect(valuesToSelection(cleared)).toBeNull();
  expect(cleared).toMatchObject({ model_code: '', vehicle_generation_code: '', body_type: 'SEDAN' });
});
