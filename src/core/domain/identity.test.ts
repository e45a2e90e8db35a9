/*
 * Checks the phase of an identity check, the documents to ask for and when it may be submitted,
 * with a fixed time so that expiry can be tested to the second.
 */
import { canSubmitKyc, kycPhase, suggestedPurposes } from './identity';

const now = Date.parse('2026-03-01T12:00:00Z');

// An approval ends at the very moment of its expiry: equal to now is expired, one second later is
// still approved.
test.each([
  ['approved', '2026-03-01T12:00:00Z', { phase: 'expired', editable: true, tone: 'danger' }],
  ['APPROVED', '2026-03-01T12:00:01Z', { phase: 'approved', editable: false, tone: 'success' }],
  ['VERIFIED', 'never', { phase: 'approved', editable: false, tone: 'success' }],
  ['UNDER_REVIEW', null, { phase: 'in_review', editable: false, tone: 'info' }],
  ['MORE_INFO_REQUIRED', null, { phase: 'more_info', editable: true, tone: 'warning' }],
  ['NOT_STARTED', null, { phase: 'start', editable: true, tone: 'warning' }],
  [undefined, undefined, { phase: 'start', editable: true, tone: 'warning' }],
])('status %p with expiry %p', (status, expiry, expected) => {
  expect(kycPhase(status, expiry, now)).toEqual(expected);
});

test('asks for each document once', () => {
  const codes = ['NATIONAL_ID', 'RESIDENCE_PERMIT', 'PASSPORT', 'NATIONAL_ID'];
  // RESIDENCE_PERMIT has no documents assigned and adds nothing.
  expect(suggestedPurposes(codes)).toEqual(['ID_FRONT', 'ID_BACK', 'PASSPORT']);
});

// Only an unmet mandatory requirement blocks sending. Null requirements block nothing, but at
// least one document is needed.
test.each([
  [true, 2, [{ mandatory: true, satisfied: false }], false],
  [true, 2, [{ mandatory: false, satisfied: false }], true],
  [true, 0, [], false],
  [false, 2, null, false],
  [true, 1, null, true],
])('editable %p with %p documents and %j may be sent: %p', (editable, documents, requirements, expected) => {
  expect(canSubmitKyc(editable, documents, requirements)).toBe(expected);
});
