/*
 * Checks the messages for repeaters whose items carry shares, and for a required multiple choice.
 * Raw definitions pass through `parseContractField` first, so the tests cover the reading of a
 * definition together with its validation. Items are handed over as JSON text, the way a form
 * holds them.
 */
import { type ContractFieldSpec, parseContractField } from './contractField';
import { validateMasterField } from './masterFields';
import { validateRepeater } from './repeater';

const SHARES = {
  required: true,
  allocation: { field: 'share', total: 100, group_by: 'group' },
  item_fields: [
    { key: 'share', type: 'number', max: 100 },
    { key: 'born', type: 'date' },
    { key: 'name', required: true },
  ],
};

const field = (raw: object) =>
  parseContractField({ key: 'f', label: 'Vehicle Usage', ...raw }) as ContractFieldSpec;
/**
 * An omitted group disappears in `JSON.stringify`, so such an item counts towards `PRIMARY`.
 */
const shares = (...list: [share: string, group?: string][]) =>
  list.map(([share, group]) => ({ name: 'Awa', share, group }));

// Sums are rounded after every item: the thirds run 33.33, 66.66, 99.99 and miss 100 by more than
// the tolerance. In the grouped case 60 and 40 meet in `PRIMARY`, although only the second names
// it.
test.each<[string, object[], string | null]>([
  ['nobody', [], 'Add at least 1.'],
  ['shares that add up in each group', shares(['60'], ['100', 'CONTINGENT'], ['40', 'PRIMARY']), null],
  ['shares with a decimal comma', shares(['33,5'], ['66,5']), null],
  ['a missing share', shares(['60'], ['30']), 'Shares (primary) must total 100% — currently 90%.'],
  ['shares that only add up without rounding errors', shares(['28.71'], ['35.34'], ['35.95']), null],
  [
    'thirds that are not quite a whole',
    shares(['33.333'], ['33.333'], ['33.333']),
    'Shares (primary) must total 100% — currently 99.99%.',
  ],
])('a policy for %s', (_, items, error) => {
  expect(validateRepeater(field({ type: 'repeater', ...SHARES }), JSON.stringify(items)).error).toBe(error);
});

test('each item says what it lacks', () => {
  // The first item passes without a share, which is optional, and its date is judged by form, not
  // by the calendar. Because other items have errors, the shares are not added up.
  const items = [
    { name: 'Awa', born: '2024-02-30' },
    { share: '1.000,5', born: 'May' },
    { name: 'Ben', share: '101' },
  ];
  expect(validateRepeater(field({ type: 'repeater', ...SHARES }), JSON.stringify(items))).toEqual({
    error: 'Complete every entry.',
    itemErrors: [
      {},
      { share: 'Enter a number.', born: 'Choose a valid date.', name: 'Required.' },
      { share: '≤ 100' },
    ],
  });
});

test('a required list of choices names itself', () => {
  const usage = field({ type: 'multi_select_master', required: true, source: { domain: 'd', list: 'l' } });
  expect(validateMasterField(usage, {})).toBe('Choose at least one vehicle usage.');
  // A blank description is trimmed away and so counts as missing.
  expect(validateMasterField(usage, { f: '["OTHER"]', f_other: ' ' })).toBe(
    'Describe the value that is not listed.',
  );
});
