/*
 * Checks when the insured person counts as known: the customer needs no details, anyone else a
 * name, a relationship and a full date of birth.
 */
import { isInsuredNamed } from './insuredPerson';

/**
 * The const assertion keeps mode as the literal 'other', which the union type requires.
 */
const paul = {
  mode: 'other',
  full_name: 'Paul',
  relationship: 'SPOUSE',
  date_of_birth: '1988-05-12',
} as const;

test.each([
  ['the customer', { mode: 'self' } as const, true],
  ['somebody described', paul, true],
  ['a blank name', { ...paul, full_name: '  ' }, false],
  ['no relationship', { ...paul, relationship: '' }, false],
  ['a date without its day', { ...paul, date_of_birth: '1988-05-' }, false],
])('whether it is known who is insured, with %s', (_, insured, expected) => {
  expect(isInsuredNamed(insured)).toBe(expected);
});
