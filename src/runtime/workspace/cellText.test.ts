/*
 * Pins down which values read as text and which leave a cell empty.
 */
import { cellText } from './cellText';

test.each([
  [0, '0'],
  [false, 'false'],
  [null, ''],
  [undefined, ''],
  [12.5, '12.5'],
  [{ en: 'Paid', fr: 'Payé' }, 'Payé'],
])('the cell %j reads "%s"', (value, text) => expect(cellText(value, 'fr')).toBe(text));
