/*
 * Checks how vehicleToSave merges the picker's answers with the form's.
 */
import { vehicleToSave } from './vehicleAsset';

/**
 * The year is there to be overruled by 2018, and the transmission to be left out, as it was not
 * chosen in the form.
 */
const vehicle = { make: 'Toyota', model: 'Corolla', make_code: 'TOY', year: '2015', transmission: 'MANUAL' };
const draft = { vehicle, details: {}, nickname: ' ', registration: '' };

test('a vehicle is saved with what was chosen last, and without what nobody said', () => {
  const details = { year: '2018' };
  expect(vehicleToSave({ ...draft, details, registration: ' lt 1 aa ' }, 'My vehicle')).toEqual({
    display_name: 'Toyota Corolla',
    registration_number: 'LT 1 AA',
    facts: { registration_number: 'LT 1 AA', make: 'Toyota', model: 'Corolla', make_code: 'TOY', year: 2018 },
  });
});
