/*
 * Checks how a line code finds its family, name and asset types. PASSENGER is an accident line
 * because it begins with PA.
 */
import { assetTypesForLine, lineFamily, lineName } from './lines';

test.each([
  ['motor_comprehensive', 'motor'],
  ['PASSENGER', 'accident'],
  ['CARGO', null],
  ['', null],
])('the line %p is of the family %p', (line, expected) => {
  expect(lineFamily(line)).toBe(expected);
});

test('a line has a name in French too, and one without a family its code in words', () => {
  expect(lineName('business', 'fr')).toBe('Assurance entreprise');
  expect(lineName('CARGO_SEA', 'fr')).toBe('Cargo sea');
});

test('adds the asset types of the server to those the app knows', () => {
  const types = [
    { code: 'tractor', line_code: 'MOTOR' },
    { code: 'car', line_code: 'MOTOR' },
    { code: 'boat', line_code: 'SEA' },
  ];
  // TRACTOR is added in capitals, CAR is not repeated, and the lower-case line "motor" finds no
  // base types.
  expect(assetTypesForLine(types, 'MOTOR')).toEqual(['VEHICLE', 'MOTOR', 'CAR', 'MOTORCYCLE', 'TRACTOR']);
  expect(assetTypesForLine(null, 'motor')).toEqual([]);
});
