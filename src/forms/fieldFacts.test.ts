/*
 * Checks what the form sends to the server, first one field at a time and then for whole motor
 * quotes. Raw specs are normalized into a schema before buildFacts sees them, so the cases cover
 * both steps together.
 */
import { parseContractField } from './contractField';
import { buildFacts } from './fieldFacts';
import type { FormValues } from './formValues';
import { localRiskSchema } from './localRiskSchema';
import { normalizeRiskSchema } from './riskSchema';

/**
 * Wraps the fields in a schema of one step; a refused schema gives no facts, so the comparison
 * fails.
 */
function factsOf(fields: readonly object[], values: FormValues) {
  const schema = normalizeRiskSchema({ steps: [{ fields }] }, 'X');
  return schema && buildFacts(schema, values);
}

const SOURCE = { source: { domain: 'd', list: 'l' } };
/**
 * The pay and the job check that items are converted like fields of their own: 1.500 francs become
 * 150000 hundredths.
 */
const PEOPLE = {
  key: 'f',
  type: 'repeater',
  item_fields: [
    { key: 'name' },
    { key: 'pay', type: 'money' },
    { key: 'job', type: 'select_master', ...SOURCE },
  ],
};

// Each row gives the extra spec of a field f, the typed values and the facts expected. The text
// 12.345 appears twice: as money its point groups thousands and gives 1234500, as a number it is a
// decimal point.
test.each<[string, object, FormValues, object]>([
  ['an amount in hundredths', { type: 'money' }, { f: '1 000 000' }, { f: 100000000 }],
  ['an amount with a decimal comma', { type: 'money' }, { f: '12500,50' }, { f: 1250050 }],
  ['an amount whose thousands a point groups', { type: 'money' }, { f: '12.345' }, { f: 1234500 }],
  ['a number with a decimal point', { type: 'number' }, { f: '12.345' }, { f: 12.345 }],
  ['a text as a code', {}, { f: ' douala é ' }, { f: 'DOUALA É' }],
  ['an identifier as a code', { free_text: { reason: 'IDENTIFIER' } }, { f: 'lt 1' }, { f: 'LT 1' }],
  ['a free text as typed', { free_text: {} }, { f: 'Rue Joss' }, { f: 'Rue Joss' }],
  ['no hidden field', { visible_when: { a: 'X' } }, { f: 'x' }, {}],
  ['nothing that is only asked', { submit: false }, { f: 'x' }, {}],
  [
    'a choice that is not listed',
    { type: 'select', endpoint: '/x', allow_other: true },
    { f: 'OTHER', f_other: ' Moto ' },
    { f: 'OTHER', f_other: 'Moto' },
  ],
  [
    'a plain option named OTHER',
    { type: 'select', options: ['OTHER'] },
    { f: 'OTHER', f_other: 'x' },
    { f: 'OTHER' },
  ],
  [
    'several choices',
    { type: 'multi_select_master', ...SOURCE },
    { f: '["A","OTHER"]', f_other: 'Moto' },
    { f: ['A', 'OTHER'], f_other: 'Moto' },
  ],
  [
    'items without the answers of older forms',
    PEOPLE,
    { f: JSON.stringify([{ name: 'Awa', pay: '1.500', job: 'OTHER', job_other: 'Weaver', old: 'x' }, {}]) },
    { f: [{ name: 'Awa', pay: 150000, job: 'OTHER', job_other: 'Weaver' }, {}] },
  ],
])('sends %s', (_, raw, values, expected) => {
  // Without this, a field that the parser refuses could pass the rows that expect no facts.
  expect(parseContractField({ key: 'f', ...raw })).not.toBeNull();
  expect(factsOf([{ key: 'f', ...raw }], values)).toEqual(expected);
});

// With both codes the review is left out; without them it goes along. usage_type is in neither
// input and is derived from vehicle_usage.
test.each<[string, FormValues, object]>([
  [
    'a family car',
    {
      make_code: 'TOY',
      make: 'Toyota',
      model_code: 'COR',
      vehicle_usage: 'PRIVATE_FAMILY',
      vehicle_review_id: 'r',
    },
    {
      make_code: 'TOY',
      make: 'Toyota',
      model_code: 'COR',
      vehicle_usage: 'PRIVATE_FAMILY',
      usage_type: 'PRIVATE',
    },
  ],
  [
    'a taxi typed by hand',
    { make: 'Lada', model: 'Niva', vehicle_usage: 'TAXI', vehicle_review_id: 'r' },
    { make: 'Lada', model: 'Niva', vehicle_usage: 'TAXI', usage_type: 'COMMERCIAL', vehicle_review_id: 'r' },
  ],
])('tells the server about %s', (_, values, expected) => {
  const motor = localRiskSchema('MOTOR');
  expect(motor && buildFacts(motor, values)).toEqual(expected);
});
