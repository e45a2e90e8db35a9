/*
 * Sends typed answers through buildFacts and back through valuesFromFacts, and expects the same
 * texts. The schema mixes kinds whose facts differ from what was typed, such as amounts, lists and
 * a repeater.
 */
import { valuesFromFacts } from './factValues';
import { buildFacts } from './fieldFacts';
import { normalizeRiskSchema } from './riskSchema';

test('a quote that is edited starts from the answers that were sent with it', () => {
  const schema = normalizeRiskSchema(
    {
      steps: [
        {
          fields: [
            { key: 'make_code', type: 'vehicle_make', text_key: 'make' },
            { key: 'value_minor', type: 'money' },
            { key: 'seats', type: 'number' },
            { key: 'insured_before', type: 'boolean' },
            { key: 'garage', type: 'select_master', source: { domain: 'd', list: 'l' } },
            { key: 'countries', type: 'multi_select_master', source: { domain: 'd', list: 'l' } },
            {
              key: 'drivers',
              type: 'repeater',
              item_fields: [{ key: 'name' }, { key: 'wage_minor', type: 'money' }],
            },
            { key: 'note' },
          ],
        },
      ],
    },
    'motor',
  );
  // Narrows the type for the calls below, and stops early if the schema was refused.
  if (!schema) throw new Error('No schema');
  // The make has a name but no code, which is why the review id is sent and can come back; the
  // note is left unanswered on purpose.
  const typed = {
    make: 'Lifan',
    vehicle_review_id: 'r-1',
    value_minor: '5000000',
    seats: '5',
    insured_before: 'false',
    garage: 'OTHER',
    garage_other: 'Garage du Rail',
    countries: '["CM","GA"]',
    drivers: '[{"name":"Paul","wage_minor":"150000"}]',
  };
  expect(valuesFromFacts(schema, buildFacts(schema, typed))).toEqual(typed);
});
