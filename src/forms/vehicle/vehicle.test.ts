/*
 * Checks the vehicle rules as plain functions, with nothing rendered or requested: reading raw
 * answers, judging and proposing a typed vehicle, and carrying a selection from pick to pick. The
 * last two tests feed the result of one function into the next, so they also cover which codes and
 * fields are handed over.
 */
import {
  emptyManualEntry,
  selectionFromManual,
  suggestionOutcome,
  validateManualEntry,
  vehicleSuggestionPayload,
} from './manualVehicle';
import { pickGeneration, pickMake, pickModel, pickVariant, pickYear } from './vehiclePicks';
import {
  generationYears,
  modelYears,
  normalizeMakes,
  normalizeReference,
  normalizeVariants,
} from './vehicleReference';
import { applyVariant, selectionLabel, selectionToValues, variantSummary } from './vehicleSelection';

/**
 * Given to the reference in place of the clock, so that "the year after" is 2027 whenever the test
 * runs.
 */
const NOW = new Date('2026-06-01');
const COROLLA = { make: 'Toyota', model: 'Corolla', year: '2018' };

test('makes come from a bare list or an envelope; one without a name is left out', () => {
  const rows = [{ code: 7, name: 'Toyota', aliases: [1, ''], models_count: '12' }, { code: 'X' }, null];
  // The code 7 becomes text, the empty alias goes, and the rows without a name are dropped. The
  // count "12" is text, which is not read as a count; toEqual passes over the undefined field.
  expect(normalizeMakes(rows)).toEqual([
    { code: '7', name: 'Toyota', country_of_origin: null, aliases: ['1'] },
  ]);
  expect(normalizeMakes({ data: rows })).toEqual(normalizeMakes(rows));
  expect(normalizeMakes(null)).toEqual([]);
});

test('an engine is described under its new names or its old ones, and completes the vehicle', () => {
  // Mixes both namings: engine_label wins over name, and powertrain stands in for the fuel type
  // that specs lacks. The blank body type and transmission count as not given.
  const [engine] = normalizeVariants([
    {
      code: 'e',
      name: 'old',
      engine_label: '1.6',
      powertrain: 'PETROL',
      body_type: ' ',
      specs: { power_hp: '110', transmission: '' },
    },
  ]);
  if (!engine) throw new Error('No engine');
  const reference = normalizeReference({ powertrains: [{ code: 'PETROL', label: { fr: 'Essence' } }] }, 'fr');
  // Without a reference the fuel shows as its code; with one, as its French label.
  expect(variantSummary(engine)).toBe('110 hp · PETROL');
  expect(variantSummary(engine, reference)).toBe('110 hp · Essence');
  // The engine's 110 replaces the held 90, while its blank body type leaves the sedan alone.
  expect(applyVariant({ ...COROLLA, body_type: 'SEDAN', power_hp: '90' }, engine)).toMatchObject({
    variant: '1.6',
    body_type: 'SEDAN',
    powertrain: 'PETROL',
    power_hp: '110',
  });
});

test('the reference falls back to English names, to codes, and to every year up to the next', () => {
  const reference = normalizeReference(
    { data: { body_types: [{ code: 'SUV', label: { en: 'Off-road' } }, { code: 'VAN' }, {}] } },
    'fr',
    NOW,
  );
  // The first entry has no French label and takes the English one, the second has no label and
  // shows its code, and the empty one is dropped.
  expect(reference.body_types).toEqual([
    { code: 'SUV', label: 'Off-road' },
    { code: 'VAN', label: 'VAN' },
  ]);
  expect(reference.model_years).toEqual({ min: 1950, max: 2027 });
  expect(modelYears({ min: 2020, max: 2022 })).toEqual(['2022', '2021', '2020']);
  // With no last year the generation is still open, so only its start cuts the range: 2020 goes,
  // 2021 and 2022 stay.
  const built = { code: 'g', name: 'G', variants_count: 0, year_from: 2021 };
  expect(generationYears(built, { min: 2000, max: 2022 })).toEqual(['2022', '2021']);
});

test.each([
  [
    { make: '', year: '' },
    { make: 'vehicleErrRequired', year: 'vehicleErrRequired' },
  ],
  [
    { model: 'x'.repeat(121), year: '1949' },
    { model: 'vehicleErrTooLong', year: 'vehicleErrYear' },
  ],
  [
    { year: '2018.5', vin: '  ' },
    { year: 'vehicleErrYear', vin: 'vehicleErrVin' },
  ],
  [{ vin: 'AB-12', registration_number: ' '.repeat(41) }, { registration_number: 'vehicleErrTooLong' }],
])('a vehicle typed as %j', (typed, errors) => {
  // Each row overrides a valid Corolla, so toEqual also proves that no other field is reported.
  // The year 1949 lies one below the lowest, and a name of 121 letters one above the longest.
  expect(validateManualEntry({ ...emptyManualEntry(), ...COROLLA, ...typed })).toEqual(errors);
});

test('a vehicle typed by hand is proposed, reviewed and goes on with the quote', () => {
  const entry = { ...emptyManualEntry(), ...COROLLA, vin: ' ab-123 ', vehicle_usage: 'TAXI' };
  // The year goes out as a number and the VIN trimmed and in capitals; fields left empty are
  // absent from the attributes.
  expect(vehicleSuggestionPayload(entry, 'asset')).toEqual({
    domain: 'vehicle',
    list: 'models',
    text: 'Corolla',
    parent: 'Toyota',
    attributes: { model_year: 2018, usage: 'TAXI', vin: 'AB-123', risk_asset_id: 'asset' },
  });
  expect(vehicleSuggestionPayload({ ...entry, model: ' ' })).toMatchObject({ list: 'makes', text: 'Toyota' });

  // The model code is the number 5, not text, so it is not taken: only the make code arrives and
  // the vehicle stays manual.
  const outcome = suggestionOutcome({ data: { review: { id: 'r' }, value: { make: 'TOY', model: 5 } } });
  const selection = selectionFromManual(entry, outcome.reviewId, outcome);
  expect(selection).toMatchObject({ make_code: 'TOY', manual: true, review_id: 'r' });
  expect(selectionLabel(selection)).toBe('Toyota Corolla · 2018');
  // The unset model code is still written, as an empty string.
  expect(selectionToValues(selection)).toEqual({
    make: 'Toyota',
    model: 'Corolla',
    make_code: 'TOY',
    model_code: '',
    year: '2018',
    vin: 'AB-123',
    vehicle_usage: 'TAXI',
    vehicle_review_id: 'r',
  });
});

test('each step of the choice keeps what still holds, and names the generation to a form that lost it', () => {
  const toyota = { code: 'TOYOTA', name: 'Toyota' };
  const generation = { code: 'E170', name: 'E170', variants_count: 1, year_from: 2013, body_type: 'SEDAN' };
  const engine = { code: 'V', name: '1.6', specs: { power_hp: 132 } };
  const before = { make: 'Kia', model: 'Rio', year: '2016', vehicle_usage: 'TAXI', variant_code: 'K' };

  const made = pickMake(before, toyota);
  // The usage and the engine belonged to the Kia and are gone; the year stays.
  expect(made).toEqual({ make_code: 'TOYOTA', make: 'Toyota', model: '', year: '2016' });
  // The spread puts the Kia's names and engine back but brings no model code. pickModel therefore
  // sees no other model: it keeps the usage, writes the new names over the old, and drops the
  // engine and the review.
  const modelled = pickModel({ ...made, ...before, review_id: 'r' }, toyota, { code: 'C', name: 'Corolla' });
  expect(modelled).toEqual({
    make_code: 'TOYOTA',
    make: 'Toyota',
    model_code: 'C',
    model: 'Corolla',
    year: '2016',
    vehicle_usage: 'TAXI',
    manual: false,
  });
  expect(pickGeneration(modelled, generation)).toMatchObject({ generation: 'E170', body_type: 'SEDAN' });
  expect(pickYear(modelled, generation, '2018')).toMatchObject({ generation_code: 'E170', year: '2018' });
  // The power arrives as the number 132 and is held as text.
  expect(pickVariant(modelled, generation, engine)).toMatchObject({ generation: 'E170', power_hp: '132' });
});
