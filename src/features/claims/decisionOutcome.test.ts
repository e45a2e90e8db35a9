/*
 * Checks how a claim's outcome is read from its status and, once it is contested, from its
 * timeline.
 */
import { decisionOutcome, latestDecision } from './decisionOutcome';

const at = (day: number, to_status?: string) => ({ occurred_at: `2027-01-0${day}T08:00:00Z`, to_status });
/**
 * Out of order on purpose. By day it runs submitted, rejected, approved, disputed: the dispute on
 * day 6 is no decision, so the approval of day 5 is the latest, ahead of the refusal of day 3.
 */
const REFUSED_THEN_APPROVED = [at(5, 'APPROVED'), at(1, 'SUBMITTED'), at(3, 'rejected'), at(6, 'DISPUTED')];

test.each([
  ['a refusal contested', 'DISPUTED', [at(2, 'DECLINED'), at(3, 'DISPUTED')], 'DECLINED'],
  ['a better decision contested', 'DISPUTED', REFUSED_THEN_APPROVED, 'APPROVED'],
  ['contested, but no decision on record', 'DISPUTED', [at(1)], 'APPROVED'],
  ['contested, the record not here yet', 'DISPUTED', undefined, null],
  ['an old name', 'REJECTED', undefined, 'DECLINED'],
  ['paid after a partial approval', 'PAID', [at(2, 'PARTIALLY_APPROVED')], 'APPROVED'],
  ['not decided', 'ASSESSMENT', [], null],
])('%s', (_, status, timeline, outcome) => {
  expect(decisionOutcome(status, timeline)).toBe(outcome);
});

test('the latest decision counts, however the events are listed', () => {
  expect(latestDecision(REFUSED_THEN_APPROVED)).toEqual({ decision: 'APPROVED', at: at(5).occurred_at });
  // Reversing the list shows that dates decide, not positions.
  expect(latestDecision([...REFUSED_THEN_APPROVED].reverse())?.decision).toBe('APPROVED');
});
