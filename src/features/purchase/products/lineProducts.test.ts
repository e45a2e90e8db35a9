/*
 * Checks how a category's lines are matched to product and catalogue codes, and how covers get
 * their names.
 */
import { catalogueLine, coverNames, insurersOf } from './lineProducts';

const motor = { lines: ['MOTOR', 'AUTO'] };

test('an insurer offers a category when one of its products names the line exactly', () => {
  const insurers = [
    { id: 'a', name: 'A', products: [{ id: '1', line_code: 'auto' }] },
    { id: 'b', name: 'B', products: [{ id: '2', line_code: 'MOTOR_FLEET' }] },
    { id: 'c', name: 'C' },
  ];
  expect(insurersOf(motor, insurers).map(({ id }) => id)).toEqual(['a']);
});

// The exact match wins though AUTO_PLUS stands first and also begins with AUTO: the whole
// catalogue is searched for equality before a prefix counts.
test.each([
  [['AUTO_PLUS', 'auto'], 'auto'],
  [['HEALTH', 'MOTOR_FLEET'], 'MOTOR_FLEET'],
  [['HEALTH'], undefined],
])('among the lines %j, %p describes cars', (codes, expected) => {
  expect(
    catalogueLine(
      motor,
      codes.map((code) => ({ code })),
    )?.code,
  ).toBe(expected);
});

// The last cover has neither a name nor a code, so it is dropped.
test('covers are named in the language of the person, else by their code', () => {
  const covers = [{ name: { en: 'Theft', fr: 'Vol' } }, { code: 'FIRE', name: null }, { name: '' }];
  expect(coverNames(covers, 'fr')).toEqual(['Vol', 'FIRE']);
});
