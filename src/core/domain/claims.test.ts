/*
 * Checks how a claim status sent as text becomes a tracker, a rail, a stage, a list segment, a set
 * of allowed actions and step dates. The tables pass raw texts straight in, because each function
 * under test normalizes the status itself. LOST and A_NEW_WORD play a status that the app does not
 * know, null and undefined a missing one.
 */
import { en } from '@/i18n/en';
import {
  CLAIM_STATUSES,
  claimActionAllowed,
  claimActionClosed,
  claimDecisionDate,
  claimRail,
  claimSegment,
  claimStage,
  claimStatusKey,
  claimTone,
  claimTracker,
  isActiveClaim,
  normalizeClaimStatus,
  trackerStepDates,
} from './claims';

// Case does not matter and older names map to current ones, but a leading space is not trimmed, so
// ' PAID' counts as unknown.
test.each([
  ['rejected', 'DECLINED'],
  ['SETTLED', 'PAID'],
  ['under_review', 'CARRIER_REVIEW'],
  [' PAID', null],
  [undefined, null],
])('reads the status %p as %p', (status, expected) => {
  expect(normalizeClaimStatus(status)).toBe(expected);
});

// Done, current, attention, upcoming, rejected (X).
test.each([
  ['DRAFT', 'UUUUUUU', 'UUUU', -1],
  ['SUBMITTED', 'CUUUUUU', 'CUUU', 0],
  ['ACKNOWLEDGED', 'DDCUUUU', 'DCUU', 1],
  ['EVIDENCE_PENDING', 'DDCUAUU', 'DCUU', 1],
  ['ASSESSMENT', 'DDDCUUU', 'DCUU', 2],
  ['CARRIER_REVIEW', 'DDDCUUU', 'DCUU', 2],
  ['APPROVED', 'DDDDDCU', 'DDDC', 3],
  ['PARTIALLY_APPROVED', 'DDDDDCU', 'DDDC', 3],
  ['DECLINED', 'DDDDDCU', 'DDXU', 3],
  ['DISPUTED', 'DDDDDCU', 'DDCU', 3],
  ['PAYMENT_PENDING', 'DDDDDDC', 'DDDC', 4],
  ['PAID', 'DDDDDDD', 'DDDD', 5],
  ['CLOSED', 'DDDDDDD', 'DDDD', 5],
  ['LOST', 'UUUUUUU', 'UUUU', 0],
])('%s: tracker %s, rail %s, stage %i', (status, tracker, rail, stage) => {
  // The first letters of the other four states differ, so one string can show a whole row.
  const letters = (states: readonly string[]) =>
    states.map((state) => (state === 'rejected' ? 'X' : state.charAt(0).toUpperCase())).join('');
  // EVIDENCE_PENDING has step 2 and attention 4: indexes 0 and 1 are done, 2 is current, 3
  // upcoming and 4 attention, hence DDCUAUU.
  expect(letters(claimTracker(status))).toBe(tracker);
  // The second rail entry sums up tracker steps 1 to 4, and one current or attention step makes it
  // current: DCUA becomes C. Approved claims bypass this and already show settlement as current.
  expect(letters(claimRail(status))).toBe(rail);
  // An unknown status falls back to stage 0, unlike DRAFT with -1; 5 is one past the last stage.
  expect(claimStage(status)).toBe(stage);
});

test('every status has a text', () => {
  // LOST resolves to the UNKNOWN key, so the fallback text must exist too.
  for (const status of [...CLAIM_STATUSES, 'LOST']) expect(en).toHaveProperty(claimStatusKey(status));
});

test('a declined claim is completed in the list and still active', () => {
  expect([claimSegment('DECLINED'), isActiveClaim('DECLINED')]).toEqual(['completed', true]);
  expect([claimSegment('CLOSED'), isActiveClaim('CLOSED')]).toEqual(['completed', false]);
  expect([claimSegment(null), isActiveClaim(null), claimTone(null)]).toEqual(['progress', false, 'info']);
});

test.each([
  ['DRAFT', ['incident', 'evidence', 'checklist', 'message']],
  ['PARTIALLY_APPROVED', ['repair', 'settlement', 'appeal', 'decision', 'message']],
  ['CLOSED', []],
  [null, []],
])('a claim in %p allows %p', (status, expected) => {
  const actions = [
    'incident',
    'evidence',
    'checklist',
    'inspection',
    'repair',
    'settlement',
    'appeal',
    'information',
    'decision',
    'message',
  ] as const;
  // The filter keeps the order of the list above, so the expected arrays must follow it.
  expect(actions.filter((action) => claimActionAllowed(action, status))).toEqual(expected);
});

test.each([
  ['CARRIER_REVIEW', true],
  ['settled', true],
  ['ASSESSMENT', false],
  ['A_NEW_WORD', false],
  ['', false],
  [undefined, false],
])('in %p it is known that files come too late: %p', (status, expected) => {
  // False has two meanings here: ASSESSMENT still takes evidence, while an unknown or empty status
  // settles nothing.
  expect(claimActionClosed('evidence', status)).toBe(expected);
});

// The transitions are out of order on purpose. The decision step takes 03-05 from the approval,
// not 03-09 from the later refusal, and DISPUTED dates no step.
test('a tracker step keeps the earliest date at which it was reached', () => {
  const transitions = [
    { occurred_at: '2026-03-09', to_status: 'DECLINED' },
    { occurred_at: '2026-03-05', to_status: 'approved' },
    { occurred_at: '2026-03-01', to_status: 'SUBMITTED' },
    { occurred_at: '2026-03-10', to_status: 'DISPUTED' },
  ];
  expect(trackerStepDates(transitions, '2026-03-02')).toEqual([
    '2026-03-01',
    '2026-03-02',
    null,
    null,
    null,
    '2026-03-05',
    null,
  ]);
  expect(claimDecisionDate(transitions)).toBe('2026-03-05');
});
