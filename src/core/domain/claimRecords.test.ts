/*
 * Checks the readers that turn loosely shaped claim and evidence data into sizes, icons and
 * answers about requirements.
 */
import { claimExtra, claimPolicy, evidenceIcon, formatBytes, requirementMet } from './claimRecords';

// Units change at exact powers of 1024, before rounding: 1,048,575 is one byte short of a
// megabyte, so it stays in kilobytes and rounds up to 1024.
test.each([
  [512, '512 B'],
  [1536, '2 KB'],
  [1_048_575, '1024 KB'],
  [5_242_880, '5.0 MB'],
  [0, null],
  [Number.NaN, null],
  ['512', null],
])('%p bytes read %p', (bytes, expected) => {
  expect(formatBytes(bytes)).toBe(expected);
});

// With no evidence list the answer is undefined, not false, unless the status alone already
// settles it.
test.each([
  ['UPLOADED', [], true],
  ['MISSING', [{ evidence_type: 'PHOTO', status: 'PENDING' }], true],
  ['MISSING', [{ evidence_type: 'PHOTO', status: 'REJECTED' }], false],
  ['MISSING', [{ evidence_type: 'VIDEO', status: 'PENDING' }], false],
  ['UPLOADED', undefined, true],
  ['MISSING', undefined, undefined],
])('a photo with status %s and the evidence %j is met: %s', (status, evidence, expected) => {
  expect(requirementMet(status, 'PHOTO', evidence)).toBe(expected);
});

test('reads the members that only some claims have', () => {
  expect(claimExtra({ place: 'Douala', note: '', count: 3 }, 'place')).toBe('Douala');
  expect(claimExtra({ place: 'Douala', note: '', count: 3 }, 'note')).toBeNull();
  // A bare id is a string, not an object, so it gives null.
  expect(claimPolicy({ policy: 'some-id' })).toBeNull();
  expect(claimPolicy({ policy: { id: 'some-id' } })).toEqual({ id: 'some-id' });
});

test('knows a film by its type even when its kind says photo', () => {
  expect(evidenceIcon({ mime_type: 'VIDEO/mp4', evidence_type: 'PHOTO' })).toBe('film');
  expect(evidenceIcon({ evidence_type: 'PHOTO' })).toBe('image');
  expect(evidenceIcon({})).toBe('file-text');
});
