/*
 * Checks the rules that decide whether a step of a form may be left: the messages of single
 * fields, the order of two dates, bounds on dates, the conditions under which a field shows, and
 * which fields are emptied when another changes. Most cases build their field from raw contract
 * data through `parseContractField`, so the parser is tested along with the rules. The journey and
 * the motor case use the schemas that the app holds itself.
 */
import { clearedDependents } from './clearedDependents';
import { type ContractFieldSpec, parseContractField } from './contractField';
import { dateBoundError, resolveDateBound } from './dateBounds';
import { isFieldVisible } from './fieldVisibility';
import type { FormValues } from './formValues';
import { localRiskSchema } from './localRiskSchema';
import { allFields } from './riskSchema';
import { validateStep } from './validateStep';

/**
 * Reads a field from its raw form, with a key and labels that a case may override. A raw field
 * that the parser refuses throws here, so a mistake in a case does not pass for a missing error.
 */
function field(raw: object): ContractFieldSpec {
  const read = parseContractField({ key: 'f', label: 'Field', label_fr: 'Champ', ...raw });
  if (!read) throw new Error('Not a field');
  return read;
}

/**
 * The message for one field, or undefined when nothing is wrong. A plain string is put under the
 * field's own key; a case that needs a second key, such as `f_other`, gives the whole set of
 * values.
 */
function errorFor(raw: object, value: string | FormValues, language?: string) {
  const asked = field(raw);
  const values = typeof value === 'string' ? { [asked.key]: value } : value;
  return validateStep({ fields: [asked] }, values, language)[asked.key];
}

const POWER = { type: 'number', min: 1, max: 60 };
const CHOICE = { type: 'select', options: ['A', 'B'] };
/**
 * No `other_allowed` here: "OTHER" is then accepted without asking for a text.
 */
const LISTED = { type: 'select', endpoint: '/x' };
/**
 * With `other_allowed` the field is checked like a master list, which asks for the text in
 * `f_other`.
 */
const OPEN = { ...LISTED, other_allowed: true };

// Blank means blank after trimming, so two spaces fail a required field and spare an optional one
// its bounds and pattern. Bounds belong to the allowed range: with 1 to 60, "0" and "61" are the
// first whole numbers to fail. A text without a limit of its own may have 200 characters, so 201
// are too long.
test.each<[string, object, string | FormValues, string | undefined]>([
  ['an optional field left blank', { ...POWER, pattern: 'x' }, '  ', undefined],
  ['a required field left blank', { required: true }, '  ', 'Field is required.'],
  ['a required field that is hidden', { required: true, visible_when: { fuel: 'BEV' } }, '', undefined],
  ['an amount with blanks between its digits', { type: 'money', min: 1000000 }, '1 000 000', undefined],
  ['an amount with points between its digits', { type: 'money', min: 100000 }, '500.000', undefined],
  ['a number with a unit', POWER, '8 CV', 'Enter a number.'],
  ['a number below its bound', POWER, '0', 'Must be at least 1.'],
  ['a number above its bound', POWER, '61', 'Must be at most 60.'],
  ['30 February', { type: 'date' }, '2024-02-30', 'Choose a valid date.'],
  ['29 February of a leap year', { type: 'date' }, '2024-02-29', undefined],
  ['a choice that is not offered', CHOICE, 'C', 'Choose an option.'],
  [
    'any choice of a list that is loaded elsewhere',
    { key: 'body_type', type: 'select', options: ['SUV'] },
    'SEDAN',
    undefined,
  ],
  ['"other" where nobody spoke of it', LISTED, 'OTHER', undefined],
  ['"other" where it is refused', { ...LISTED, other_allowed: false }, 'OTHER', 'Choose an option.'],
  ['"other" without its text', OPEN, 'OTHER', 'Describe the value that is not listed.'],
  ['"other" with its text', OPEN, { f: 'OTHER', f_other: 'Moto' }, undefined],
  ['neither yes nor no', { type: 'boolean' }, 'yes', 'Choose yes or no.'],
  ['a short text', { min_length: 5 }, 'abc', 'At least 5 characters.'],
  ['a long text', {}, 'x'.repeat(201), 'Too long.'],
  ['a text in the wrong form', { pattern: '^\\d+$' }, '12a', 'Check the format.'],
  ['a text under a pattern that is none', { pattern: '(' }, 'abc', undefined],
  [
    'a make without a code',
    { type: 'vehicle_make', required: true, text_key: 'make' },
    { make: 'Lada' },
    undefined,
  ],
])('checks %s', (_, raw, value, error) => {
  expect(errorFor(raw, value)).toBe(error);
});

// The French message takes the French label too.
test('speaks French to those who read it', () => {
  expect(errorFor({ required: true }, '', 'fr')).toBe('Champ : champ obligatoire.');
});

// Coming back on the day of departure is allowed; one day earlier is not.
test.each([
  ['2026-05-01', '2026-05-01', undefined],
  ['2026-05-02', '2026-05-01', 'Return date must be after departure.'],
])('a journey from %s to %s', (departure_date, return_date, error) => {
  const [step] = localRiskSchema('TRAVEL')?.steps ?? [];
  // The country and the number of travellers are filled in so that the dates alone can cause an
  // error.
  const values = { destination_country: 'Gabon', traveller_count: '1', departure_date, return_date };
  // If the travel schema were missing, the result would be undefined, which does not equal an
  // empty object, and the test would fail.
  expect(step && validateStep(step, values)).toEqual(error ? { return_date: error } : {});
});

describe('dates between bounds', () => {
  // There is no zone in this text, so it means noon on the clock of the machine that runs the
  // test, and an hour earlier is still the same day.
  const NOON = new Date('2026-03-10T12:00:00');
  // An instant some seconds after noon, or before it when negative.
  const at = (seconds: number) => new Date(NOON.getTime() + seconds * 1000).toISOString();

  // Without a time whole days are compared, so a bound of "now" still refuses tomorrow. With a
  // time, "now" gives way by 59 seconds but not by 61, while "today" takes in any hour of the day.
  test.each<[string, Partial<ContractFieldSpec>, string, string | null]>([
    ['today, no later than today', { dateMax: 'today' }, '2026-03-10', null],
    ['tomorrow, no later than now', { dateMax: 'now' }, '2026-03-11', 'Cannot be in the future.'],
    ['yesterday, no earlier than today', { dateMin: 'today' }, '2026-03-09', 'Choose today or a later date.'],
    ['a day too early', { dateMin: '2026-01-01T08:00:00Z' }, '2025-12-31', 'Must be on or after 2026-01-01.'],
    ['59 seconds ahead', { dateMax: 'now', withTime: true }, at(59), null],
    ['61 seconds ahead', { dateMax: 'now', withTime: true }, at(61), 'Cannot be in the future.'],
    ['this morning, no later than today', { dateMax: 'today', withTime: true }, at(-3600), null],
  ])('%s', (_, bounds, value, error) => {
    expect(dateBoundError(bounds, value, 'en', NOON)).toBe(error);
  });

  test('just after midnight, today is the day in Cameroon, not the one in Greenwich', () => {
    // Months count from 0, so this is 10 March at 00:30 local time. One hour east of Greenwich it
    // is still 23:30 on 9 March in UTC, and a day taken from the UTC text would be one too early.
    const midnight = new Date(2026, 2, 10, 0, 30);
    expect(resolveDateBound('now', midnight, false)).toBe('2026-03-10');
  });
});

// Form values are text: a yes is compared with "true", and several choices are held as a JSON
// list. "5" is valid JSON but no list, so it contains nothing. When a field has both
// `visible_when` and `visible_if`, both must be met.
test.each<[string, object, FormValues, boolean]>([
  ['one of several values', { visible_if: { a: ['X', 'Y'] } }, { a: 'Y' }, true],
  ['a yes', { visible_if: { a: true } }, { a: 'false' }, false],
  ['nothing', { visible_if: { a: null } }, {}, true],
  ['several choices, one made', { visible_if: { a: { not_empty: true } } }, { a: '["X"]' }, true],
  ['several choices, none made', { visible_if: { a: { not_empty: true } } }, { a: '[]' }, false],
  ['a choice among several', { visible_if: { a: { contains: 'X' } } }, { a: '["Y","X"]' }, true],
  ['a single choice', { visible_if: { a: { contains: 'X' } } }, { a: 'X' }, true],
  ['a number, which is no list', { visible_if: { a: { contains: 5 } } }, { a: '5' }, false],
  [
    'both kinds of conditions, one unmet',
    { visible_when: { b: 'Z' }, visible_if: { a: 'X' } },
    { a: 'X' },
    false,
  ],
])('a field that shows for %s', (_, raw, values, visible) => {
  expect(isFieldVisible(field(raw), values)).toBe(visible);
});

test('another region empties the city and the district, with what was typed for them', () => {
  // The district is listed before the city it hangs on, and the region depends on the district in
  // turn. The search must therefore follow the chain whatever the order, and end although it runs
  // in a circle.
  const places = [
    field({ key: 'district', parent_field: 'city' }),
    field({ key: 'city', depends_on: 'region', text_key: 'city_name' }),
    field({ key: 'region', depends_on: 'district' }),
    field({ key: 'name' }),
  ];
  // The circle leads back to the region, so it is emptied as well, while `name` depends on nothing
  // and stays. The keys are sorted because their order does not matter.
  expect(Object.keys(clearedDependents(places, 'region')).sort()).toEqual(
    ['city', 'city_name', 'city_other', 'district', 'district_other', 'region', 'region_other'].sort(),
  );
  // The real motor form: another make empties the model's code, its "other" text and its typed
  // name.
  const motor = localRiskSchema('MOTOR');
  expect(motor && clearedDependents(allFields(motor), 'make_code')).toEqual({
    model_code: '',
    model_code_other: '',
    model: '',
  });
});
