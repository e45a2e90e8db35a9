/*
 * Checks how proposals are sorted into buckets, which actions they allow and which of several
 * fields is read first. The tables mix upper and lower case on purpose, since status codes are
 * compared without regard to it. Several rows pit the server's list of transitions against the
 * status, to show which of the two decides.
 */
import {
  canResubmitProposal,
  canWithdrawProposal,
  checklistProgress,
  draftBucket,
  isAnswersLocked,
  proposalActivityAt,
  proposalLineCode,
  proposalOfferId,
  proposalProductName,
  requiredDocumentInfo,
} from './proposals';

test.each([
  ['documents_pending', 'awaiting'],
  ['COUNTEROFFERED', 'ready'],
  ['QUOTING', 'progress'],
  ['DECLINED', 'other'],
  [null, 'other'],
])('a proposal in %p is in the bucket %p', (status, expected) => {
  expect(draftBucket(status)).toBe(expected);
});

// One of three is in, so the share is rounded to 0.33; an empty list gives null rather than 0, as
// there is nothing to measure.
test('counts the documents that are in', () => {
  const documents = ['uploaded', 'MISSING', 'REJECTED'].map((status) => ({ status }));
  expect(checklistProgress(documents)).toBe(0.33);
  expect(checklistProgress([])).toBeNull();
});

// An empty status is shown as missing, and an unknown one keeps its own key with the warning tone.
test.each([
  ['', { key: 'propDoc_MISSING', tone: 'warning', done: false }],
  ['reviewing', { key: 'propDoc_REVIEWING', tone: 'info', done: true }],
  ['VERIFIED', { key: 'propDoc_VERIFIED', tone: 'success', done: true }],
  ['EXPIRED', { key: 'propDoc_EXPIRED', tone: 'danger', done: false }],
  ['SCANNED', { key: 'propDoc_SCANNED', tone: 'warning', done: false }],
])('shows a required document that is %p', (status, expected) => {
  expect(requiredDocumentInfo(status)).toEqual(expected);
});

// A list with entries overrides the status in both directions; an empty or absent list leaves the
// decision to the status.
test.each([
  ['approved', [], true],
  ['APPROVED', ['RESUBMIT'], false],
  ['PAID', ['withdraw'], true],
  ['PAYMENT_PENDING', undefined, false],
])(
  'whether a proposal in %p with the transitions %j may be withdrawn: %p',
  (status, transitions, expected) => {
    expect(canWithdrawProposal(status, transitions)).toBe(expected);
  },
);

// Only blocking codes that start with `DOCUMENT_` hold the answer back, so `NOTE_MISSING` does
// not.
test.each([
  ['INFORMATION_REQUIRED', undefined, undefined, true],
  ['INFORMATION_REQUIRED', ['resubmit'], ['NOTE_MISSING'], true],
  ['INFORMATION_REQUIRED', [], ['DOCUMENT_ID_CARD_MISSING'], false],
  ['INFORMATION_REQUIRED', ['WITHDRAW'], [], false],
  ['UNDER_REVIEW', ['RESUBMIT'], [], false],
  // Some servers write an empty list as an object.
  ['INFORMATION_REQUIRED', {}, {}, true],
])('in %p with the transitions %j, blocked by %j, an answer may be sent: %p', (...row) => {
  const [status, transitions, blocking, expected] = row;
  expect(canResubmitProposal(status, transitions as string[], blocking as string[])).toBe(expected);
});

// Both the 422 and the `status` field are needed; either alone is not enough.
test.each([
  [{ status: 422, fields: { status: ['The answers are final.'] } }, true],
  [{ status: 422, fields: { smoker: ['Answer this question.'] } }, false],
  [{ status: 409, fields: { status: ['Conflict.'] } }, false],
  [null, false],
])('whether the refusal %j means that the answers are final: %p', (error, expected) => {
  expect(isAnswersLocked(error)).toBe(expected);
});

test('reads a proposal by the fields that it has', () => {
  // The offer and the snapshot carry different ids, so the result shows which one was read.
  const offer = { id: 'o1', product: { name: { fr: 'Voyage Zen' } }, quote: { line_code: 'TRAVEL' } };
  const made = { id: 'p1', offer, terms_snapshot: { offer_id: 'o2' }, created_at: '2026-05-04' };
  expect(proposalProductName(made, 'fr')).toBe('Voyage Zen');
  expect(proposalProductName({ id: 'p2' }, 'en')).toBe('Insurance application');
  expect(proposalLineCode(made)).toBe('TRAVEL');
  expect(proposalOfferId(made)).toBe('o1');
  expect(proposalOfferId({ ...made, offer: null })).toBe('o2');
  expect(proposalActivityAt({ ...made, submitted_at: '2026-05-05' })).toBe('2026-05-05');
});
