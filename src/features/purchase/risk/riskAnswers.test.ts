/*
 * Pins down which answers about a risk survive when the vehicle, the saved asset or the insured
 * person changes. Answers that must go are set to empty strings and not removed, so several tests
 * drop empty values before they compare. Others check the way back: whether answers still fit a
 * saved asset, and which vehicle they describe.
 */
import type { FormValues } from '@/forms/formValues';
import { pickMake, pickModel } from '@/forms/vehicle/vehiclePicks';
import { selectionToValues, valuesToSelection } from '@/forms/vehicle/vehicleSelection';
import { isAboutAsset, withAsset, withoutPerson, withVehicle } from './riskAnswers';

/**
 * A fully chosen vehicle, as a selection. The answers use other names for some keys, such as
 * `vehicle_generation_code`.
 */
const corolla = {
  make_code: 'TOYOTA',
  make: 'Toyota',
  model_code: 'TOYOTA_COROLLA',
  model: 'Corolla',
  generation_code: 'E170',
  year: '2016',
  body_type: 'SEDAN',
};

// Each row gives the next selection and the vehicle answers that should remain filled. The year
// 2016 comes from the pick itself, which carries it over; `withVehicle` empties the year before it
// applies a selection.
test.each([
  ['another make', pickMake(corolla, { code: 'KIA', name: 'Kia' }), { make: 'Kia', year: '2016' }],
  [
    'another model',
    pickModel(
      { ...corolla, powertrain: 'PETROL' },
      { code: 'TOYOTA', name: 'Toyota' },
      { code: 'H', name: 'Hilux' },
    ),
    { make: 'Toyota', model: 'Hilux', year: '2016' },
  ],
  ['one that is being typed by hand', null, {}],
])('%s leaves nothing of the vehicle chosen before it', (_, vehicle, told) => {
  const described = { registration_number: 'LT 482 CE', fiscal_power: '8', powertrain: 'PETROL' };
  // The inner call ties plate, power and fuel to the Corolla, and the outer one replaces that car.
  // Only `cover_type` is about no vehicle and stays. The two codes are split off because the rows
  // do not list them.
  const { make_code, model_code, ...values } = withVehicle(
    withVehicle({ ...described, cover_type: 'THIRD_PARTY' }, corolla),
    vehicle,
  );
  const filled = Object.entries(values).filter(([, value]) => value);
  expect(Object.fromEntries(filled)).toEqual({ ...told, cover_type: 'THIRD_PARTY' });
});

test('what was answered before the vehicle was named stays, also beside one typed by hand', () => {
  const answered = { registration_number: 'CE 10 AA', fiscal_power: '9' };
  // Only a make is known here, with no model, so the plate and power still wait for their vehicle
  // and stay even when the make changes to Kia.
  const made = withVehicle(answered, pickMake(null, { code: 'TOYOTA', name: 'Toyota' }));
  expect(withVehicle(made, corolla)).toMatchObject(answered);
  expect(withVehicle(made, pickMake(null, { code: 'KIA', name: 'Kia' }))).toMatchObject(answered);
  const typed = { make: 'Lifan', model: 'X60', year: '2015', manual: true };
  // Going over to typing by hand passes null first. As only a make was chosen, that clears the
  // make and spares the answers.
  const named = withVehicle(withVehicle(made, null), typed);
  expect(named).toMatchObject(answered);
  // Now a model has been named, so giving up the vehicle takes its plate and power along.
  expect(withVehicle(named, null)).toMatchObject({ registration_number: '', fiscal_power: '' });
});

test('a saved vehicle leaves nothing of the one chosen before it', () => {
  const typed = { cover_type: 'THIRD_PARTY', fiscal_power: '8', vehicle_value_minor: '6500000' };
  const chosen = withVehicle(typed, { ...corolla, variant_code: '1.6', review_id: 'r1' });
  // The chosen car has no plate to compare, so it counts as another one and its value and power
  // go. A null year is passed over and does not become the text "null".
  const values = withAsset(chosen, { id: 'a1', registration_number: 'LT 482 CE', make: 'Kia', year: null });
  const filled = Object.entries(values).filter(([, value]) => value);
  expect(Object.fromEntries(filled)).toEqual({
    cover_type: 'THIRD_PARTY',
    registration_number: 'LT 482 CE',
    make: 'Kia',
  });
});

test('a saved home or business empties what described the last one', () => {
  const home = {
    property_type: 'VILLA',
    city: 'Douala',
    declared_value_minor: '1',
    start_date: '2030-01-01',
  };
  // The start date concerns the cover and stays. The saved home has no plate, make, model or year
  // to fill in, and its label is not copied.
  expect(withAsset(home, { id: 'a2', label: 'Flat' })).toEqual({
    property_type: '',
    city: '',
    declared_value_minor: '',
    start_date: '2030-01-01',
  });
});

test('a saved vehicle that was described by hand already keeps its answers, and nothing half typed', () => {
  const values = { ...selectionToValues(corolla), registration_number: 'lt482ce', fiscal_power: '8' };
  const saved = { id: 'a1', registration_number: 'LT 482 CE', make: 'TOYOTA', model: 'Corolla', year: 2015 };
  // The plates match once spacing and case are set aside, and so do make and model. Answers
  // already filled win over the record: the year stays 2016, though the record says 2015. Only the
  // half-typed other make is emptied.
  expect(withAsset({ ...values, make_code_other: '{"make":"Lifan"}' }, saved)).toEqual({
    ...values,
    make_code_other: '',
  });
});

test('another person is asked for their own age and occupation', () => {
  const values = {
    insured_age: '35',
    occupation_class: 'OFFICE',
    occupancy: 'RENTED',
    coverage_zone: 'CEMAC',
  };
  // The key must hold the word as a whole part between underscores. `coverage_zone` merely ends
  // its first part in "age", and `occupancy` is not "occupation", so both stay.
  expect(withoutPerson(values)).toEqual({ ...values, insured_age: '', occupation_class: '' });
});

// When both sides have a plate, it alone decides: the second row fails although make and model
// agree. Without one, make and model are compared, and what is missing does not count as
// different. An emptied make is checked before the plate, hence the last row.
test.each([
  ['its plate, written otherwise', { registration_number: 'lt482 ce', make: 'KIA' }, true],
  ['another plate', { registration_number: 'LT 1 AA', make: 'Kia', model: 'Rio' }, false],
  ['another model and no plate yet', { make: 'Kia', model: 'Ceed' }, false],
  ['nothing yet', {}, true],
  ['its plate and a vehicle that was given up', { registration_number: 'LT 482 CE', make: '' }, false],
])('the answers stay tied to a saved vehicle while they name %s: %p', (_, values, expected) => {
  const saved = { id: 'a1', registration_number: 'LT 482 CE', make: 'Kia', model: 'Rio' };
  expect(isAboutAsset(values as FormValues, saved)).toBe(expected);
});

// A model without a `model_code` marks the vehicle as typed by hand, even beside a listed make. A
// make alone does not.
test.each([
  ['a make alone', { model: '' }, false],
  ['a listed make with a model that is not', { model: 'Stout' }, true],
  ['a listed model', { model: 'Corolla', model_code: 'TOYOTA_COROLLA' }, false],
])('%s: typed by hand %p', (_, named, manual) => {
  const values = withVehicle({}, { make_code: 'TOYOTA', make: 'Toyota', ...named });
  expect(valuesToSelection(values)?.manual).toBe(manual);
});

test('the answers give back the vehicle that they were made from, and forget it when it is cleared', () => {
  const values = withVehicle({}, corolla);
  expect(valuesToSelection(values)).toMatchObject({
    make_code: 'TOYOTA',
    generation_code: 'E170',
    year: '2016',
    manual: false,
  });
  // Clearing leaves the keys in place with empty strings, which must read back as no vehicle at
  // all.
  const cleared = withVehicle(values, null);
  expect(valuesToSelection(cleared)).toBeNull();
  expect(cleared).toMatchObject({ model_code: '', vehicle_generation_code: '', body_type: '' });
});
