/*
 * Checks which existing policy the agent is asked about before she sells a client cover, and
 * whether it is named as the renewal of the one that is due. A table gives the policies, the id
 * being renewed and the expected answer; one body runs `earlierCover` on each row against a fixed
 * clock.
 */
import { earlierCover } from './earlierCover';

/**
 * Passed in as the server's time, so that the results do not depend on the day of the run.
 */
const NOW = Date.parse('2027-03-10T12:00:00Z');
const day = (days: number) => new Date(NOW + days * 86_400_000).toISOString();
/**
 * Start and end are days from NOW, negative in the past; `more` comes last and so overrides any
 * field.
 */
const policy = (id: string, from: number, to: number, more: object = {}) => ({
  id,
  status: 'ACTIVE',
  customer_id: 'rosine',
  line_code: 'MOTOR',
  coverage_starts_at: day(from),
  coverage_ends_at: day(to),
  ...more,
});
/**
 * Runs 365 days and ends in 20, near enough for a renewal to be due.
 */
const DUE = policy('due', -345, 20);
/**
 * Starts at the very moment DUE ends, a gap of 0 days, which makes it surely the renewal.
 */
const NEXT_YEAR = policy('next year', 20, 385);
/**
 * Still ACTIVE though it ended 10 days ago. It has DUE's id, so that the same `renewalOf` finds
 * it.
 */
const ENDED = policy('due', -375, -10);

// Columns: title, policies, `renewalOf`, expected answer, where null means no question. For
// example, "begins on the day after": the other car's cover ends on day 35 and the next starts on
// day 36. One day still counts as going on from it, so that policy belongs to the other car and
// the answer is null.
test.each([
  ['a client without cover', [], undefined, null],
  ['a client who has cover of that line, named otherwise', [{ ...DUE, line_code: 'AUTO' }], undefined, 'due'],
  ['of several, the cover that lasts longest', [NEXT_YEAR, DUE], undefined, 'next year'],
  ['another client', [{ ...DUE, customer_id: 'moussa' }], undefined, null],
  ['another line', [{ ...DUE, line_code: 'TRAVEL' }], undefined, null],
  ['a cover of which the server does not name the line', [{ ...DUE, line_code: null }], undefined, 'due'],
  ['the renewal of a policy without a line', [{ ...DUE, line_code: null }], 'due', null],
  [
    'a renewal after which a policy without a line begins',
    [DUE, { ...NEXT_YEAR, line_code: null }],
    'due',
    'next year',
  ],
  ['a cover that has ended', [{ ...DUE, status: 'EXPIRED' }], undefined, null],
  ['a cover whose end has passed, though its insurer keeps it open', [ENDED], undefined, null],
  ['a cover that waits for its payment', [{ ...DUE, status: 'PENDING_PAYMENT' }], undefined, 'due'],
  ['the renewal of the policy itself', [DUE], 'due', null],
  ['a second renewal', [DUE, NEXT_YEAR], 'due', 'next year, renewal of due'],
  ['a renewal by somebody who has a second car', [DUE, policy('other car', -100, 265)], 'due', null],
  [
    'a renewal after that of another car',
    [DUE, policy('other car', -330, 35), policy('its next year', 35, 400)],
    'due',
    null,
  ],
  [
    'a renewal after that of a car whose cover has ended',
    [DUE, policy('other car', -370, -5, { status: 'EXPIRED' }), policy('its next year', -5, 360)],
    'due',
    null,
  ],
  [
    'a renewal after that of another car, which begins on the day after',
    [DUE, policy('other car', -330, 35), policy('its next year', 36, 400)],
    'due',
    null,
  ],
  [
    'a second renewal, of the first of two cars',
    [DUE, NEXT_YEAR, policy('other car', -330, 35)],
    'due',
    'next year, renewal of due',
  ],
  [
    'a second renewal, of two cars insured on one day',
    [DUE, NEXT_YEAR, { ...DUE, id: 'other car' }],
    'due',
    'next year, renewal of due',
  ],
  ['a late renewal by somebody who has a second car', [ENDED, policy('other car', -100, 265)], 'due', null],
  ['a second late renewal', [ENDED, policy('late', -2, 363)], 'due', 'late'],
  [
    'a second renewal of a policy that has expired since she opened it',
    [{ ...ENDED, status: 'EXPIRED' }, policy('late', -2, 363)],
    'due',
    'late',
  ],
  [
    'a renewal of what was renewed more than once since, by the month',
    [policy('due', -75, -45), policy('next', -45, -15), policy('latest', -15, 15)],
    'due',
    'latest',
  ],
  [
    'a renewal where the new cover may be that of a second car',
    [DUE, policy('new car', -30, 335)],
    'due',
    'new car',
  ],
  [
    'a renewal of a policy that was cancelled since she opened it',
    [{ ...DUE, status: 'CANCELLED' }, policy('in its place', -100, 265)],
    'due',
    'in its place',
  ],
  ['a renewal of what was renewed under its own number', [policy('due', -345, 385)], 'due', 'due'],
  ['a renewal that became a sale to somebody else', [DUE, { ...NEXT_YEAR, customer_id: 'x' }], 'x', 'due'],
])('the agent is asked: %s', (_, policies, renewalOf, asked) => {
  const earlier = earlierCover(policies, { customerId: 'rosine', line: 'motor', renewalOf }, NOW);
  const renews = earlier?.renews ? `, renewal of ${earlier.renews.id}` : '';
  // Without a match `earlier` is null and passes through as null; `+` binds before `&&`, so
  // otherwise id and suffix are compared as one string.
  expect(earlier && earlier.policy.id + renews).toBe(asked);
});
