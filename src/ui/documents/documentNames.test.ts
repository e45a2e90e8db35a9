/*
 * Checks by tables how file names are cleaned, how the page indicator reads and how a file's kind
 * is told from its first characters.
 */
import { detectKind, imageMime } from './documentKind';
import { pageIndicator, safeFileName } from './documentNames';

test.each([
  ['Reçu – Août 2024', 'Recu-Aout-2024.pdf'],
  ['---', 'document.pdf'],
  [undefined, 'document.pdf'],
  ['Policy.PDF', 'Policy.PDF'],
  ['../../keys', '..-..-keys.pdf'],
  ['a'.repeat(100), `${'a'.repeat(80)}.pdf`],
])('%s is saved as %s', (name, expected) => {
  // The ending is added after the cut, so 100 letters become 80 and ".pdf".
  expect(safeFileName(name)).toBe(expected);
});

test.each([
  [3, 0, ''],
  [0, 4, '1 / 4'],
  [7, 5, '5 / 5'],
])('page %i of %i reads "%s"', (page, count, expected) => {
  // The page is held between 1 and the count: 7 of 5 reads as 5.
  expect(pageIndicator(page, count)).toBe(expected);
});

test.each([
  ['JVBERi0xLjQ', 'application/octet-stream', 'pdf'],
  ['iVBORw0KGgo', 'application/pdf', 'image'],
  ['PCFkb2N0eXBl', 'Text/HTML; charset=utf-8', 'html'],
  ['AAAA', 'image/avif', 'image'],
  ['AAAA', undefined, 'unknown'],
])('%s served as %s is %s', (base64, mime, kind) => {
  // "AAAA" matches no known beginning, so there the served type decides.
  expect(detectKind(base64, mime)).toBe(kind);
});

test('an image keeps its own type', () => {
  expect(['R0lGODlh', 'UklGRg', '/9j/4AA', 'AAAA'].map(imageMime)).toEqual([
    'image/gif',
    'image/webp',
    'image/jpeg',
    'image/jpeg',
  ]);
});
