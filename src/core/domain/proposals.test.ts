import { checklistProgress, draftBucket } from './proposals';

test.each([
  ['documents_pending', 'awaiting'],
  ['COUNTEROFFERED', 'ready'],
  ['QUOTING', 'progress'],
  ['DECLINED', 'other'],
  [null, 'other'],
])('a proposal in %p is in the bucket %p', (status, expected) => {
  expect(draftBucket(status)).toBe(expected);
});

test('counts the documents that are in', () => {
  const documents = ['uploaded', 'MISSING', 'REJECTED'].map((status) => ({ status }));
  expect(checklistProgress(documents)).toBe(0.33);
  expect(checklistProgress([])).toBeNull();
});
