/*
 * Checks the small facts shown about an insurer: its address, the number to call, its categories
 * and its branch count. Where a helper takes a DirectoryInfo, the entry goes through readDirectory
 * first, so the reading is tested along with it.
 */
import { readDirectory } from '../registerEntry';
import { addressLine, branchCount, categoriesOf, directionsText, firstCallable } from './insurerFacts';

/**
 * The box number is set in each case to show that neither text includes it.
 */
const office = (city: string | null, address: string | null) => ({ city, address, po_box: 'BP 1' });

test.each([
  [office('Douala', 'Rue Joffre'), 'Rue Joffre, Douala', 'Rue Joffre, Douala, Cameroun'],
  [office('Douala', 'Rue Joffre, Douala'), 'Rue Joffre, Douala', 'Rue Joffre, Douala, Douala, Cameroun'],
  [office('Douala', null), 'Douala', 'Douala, Cameroun'],
  [office(null, null), '', 'Cameroun'],
])('a head office is written and found: %j', (hq, written, searched) => {
  expect([addressLine(hq), directionsText(hq)]).toEqual([written, searched]);
});

test('the first number that can be dialled is the one to call', () => {
  // "n/a" leaves no digit to dial, so the search moves on to the second number.
  expect(firstCallable(readDirectory({ phones: ['n/a', '+237 233 00 01 00'] }))).toBe('tel:+237233000100');
  expect(firstCallable(readDirectory({ phone: 'n/a' }))).toBeNull();
});

test('a category stands once, for its first product, and a product without a line code goes by its name', () => {
  const product = (name: string, line_code?: string) => ({ id: name, name, line_code });
  // "Auto 2" falls into the category that "Auto 1" already holds, and "???" fits none.
  const found = categoriesOf([
    product('Santé Plus'),
    product('Auto 1', 'MOTOR'),
    product('Auto 2', 'MOTOR_FLEET'),
    product('???'),
  ]);
  expect(found.map(({ category, product: { name } }) => [category.id, name])).toEqual([
    ['health', 'Santé Plus'],
    ['motor', 'Auto 1'],
  ]);
});

test('the server knows of branches that it does not list', () => {
  const entry = { id: '1', name: 'A', branches: [{ phone: '1' }] };
  expect(branchCount(entry, readDirectory(entry))).toBe(1);
  expect(branchCount({ ...entry, branch_count: 12 }, readDirectory(entry))).toBe(12);
});
