/*
 * Checks how loosely shaped answers of the server become the fields and steps that the forms work
 * with. The first table feeds single raw questions to `parseContractField`; the second feeds whole
 * documents to `normalizeRiskSchema` and compares a short outline of the result. The last test
 * covers the line code and the source, also for the app's own schemas from `localRiskSchema`.
 */
import { parseContractField } from './contractField';
import { localRiskSchema } from './localRiskSchema';
import { normalizeRiskSchema } from './riskSchema';

const CHOICES = ['A'];

// Each row holds raw input and the properties that matter; null means that the question is
// refused. A choice that cannot be offered, for want of options or a usable source, turns into a
// text field, so the question can still be answered. Where two words for "other" disagree,
// `allow_other` wins, and the text `'true'` does not make a question required.
test.each<[string, unknown, object | null]>([
  ['a question without a key', { type: 'text' }, null],
  ['something else than a question', null, null],
  ['a kind by its other name', { key: 'k', type: 'Integer' }, { type: 'number' }],
  ['a kind that the app does not know', { key: 'k', type: 'slider' }, { type: 'text' }],
  ['a choice without choices', { key: 'k', type: 'enum', options: [{ label: 'A' }, null] }, { type: 'text' }],
  [
    'a choice from the vehicle reference',
    { key: 'body_type', type: 'select' },
    { type: 'select', reference: 'body_types' },
  ],
  [
    'a choice from an address',
    { key: 'k', type: 'select', endpoint: '/x' },
    { type: 'select', valueKey: 'id' },
  ],
  [
    'a master list without its source',
    { key: 'k', type: 'select_master', source: '/x' },
    { type: 'text', source: '/x' },
  ],
  [
    'a master list',
    { key: 'k', type: 'select_master', source: { domain: 'd', list: 'l', parent: 'region' } },
    { type: 'select_master', master: { domain: 'd', list: 'l' }, parentField: 'region' },
  ],
  [
    'choices in every form',
    { key: 'k', type: 'select', options: ['THIRD_PARTY', { value: 5 }, { label: 'x' }, null] },
    {
      options: [
        { value: 'THIRD_PARTY', label: 'Third party' },
        { value: '5', label: '5' },
      ],
    },
  ],
  [
    'a condition with one value',
    { key: 'k', visible_when: { fuel: 'BEV', n: [1] } },
    { visibleWhen: { fuel: ['BEV'], n: ['1'] } },
  ],
  ['two words for "other"', { key: 'k', allow_other: true, other_allowed: false }, { otherAllowed: true }],
  ['no word for "other"', { key: 'k' }, { otherAllowed: undefined, required: false }],
  [
    'bounds of a date',
    { key: 'k', type: 'date', min: 'today', max: 5 },
    { dateMin: 'today', min: undefined },
  ],
  [
    'defaults of any kind',
    { key: 'k', default: false, required: 'true' },
    { defaultValue: 'false', required: false },
  ],
  ['an empty label', { key: 'k', label: '', label_en: 'English' }, { label: '' }],
  [
    'items with a useless question',
    { key: 'k', type: 'repeater', item_fields: [{}, { key: 'i' }] },
    { itemFields: [{ key: 'i' }] },
  ],
])('reads %s', (_, raw, expected) => {
  const field = parseContractField(raw);
  // `toMatchObject` ignores properties that a row leaves out, but one listed as `undefined` must
  // not have a value.
  if (expected) expect(field).toMatchObject(expected);
  else expect(field).toBeNull();
});

/**
 * Outlines a schema as one row per step: key, title, then the keys of its fields. A refused schema
 * is null, which the `?.` turns into `undefined`.
 */
const titles = (answer: unknown) =>
  normalizeRiskSchema(answer, 'motor')?.steps.map((step) => [
    step.key,
    step.title,
    ...step.fields.map((field) => field.key),
  ]);

// Steps are numbered before empty ones drop out, hence `Step 3` directly after `Step 1`. With
// questions inside the steps, `label` does not serve as the title, so `L` gives way to `Step 1`;
// in the other layout it does. There, `a` names no step and lands in the step without a key,
// because both are `undefined`; that step gets the key `step_1` from its index.
test.each<[string, object, unknown]>([
  [
    'questions inside their steps, an empty step left out',
    {
      steps: [{ label: 'L', fields: [{ key: 'a' }] }, { fields: [{}] }, { key: 's', fields: [{ key: 'b' }] }],
    },
    [
      ['step_0', 'Step 1', 'a'],
      ['s', 'Step 3', 'b'],
    ],
  ],
  [
    'questions that name their steps',
    {
      data: {
        steps: [{ key: 's', label: 'L' }, { title: 'T' }],
        fields: [{ key: 'a' }, { key: 'b', step: 's' }, null],
      },
    },
    [
      ['s', 'L', 'b'],
      ['step_1', 'T', 'a'],
    ],
  ],
  ['no usable question', { steps: [{ fields: [{}] }] }, undefined],
  ['no steps', { data: [] }, undefined],
])('a schema with %s', (_, answer, expected) => {
  expect(titles(answer)).toEqual(expected);
});

test('the line is the one asked for unless the server names it', () => {
  const steps = [{ fields: [{ key: 'a', options: CHOICES }] }];
  // The code asked for is put in upper case, as is one that the server names.
  expect(normalizeRiskSchema({ steps }, 'motor')).toMatchObject({ line_code: 'MOTOR', source: 'server' });
  // The server's `home` takes precedence over the `motor` that was asked for.
  expect(normalizeRiskSchema({ steps, line_code: 'home' }, 'motor')?.line_code).toBe('HOME');
  expect(localRiskSchema('travel')).toMatchObject({ line_code: 'TRAVEL', source: 'local' });
  // A line for which the app has no questions of its own gives null, not an empty schema.
  expect(localRiskSchema('pets')).toBeNull();
});
