/*
 * Drives `runWithStepUp` through a table of cases with a fake port and a scripted action, then
 * checks which profile edits call for a proof. Each case lists in order what the port and the
 * action will answer, and the test body records the flag that each try of the action hears. The
 * result and the recorded flags are both compared, so a right answer reached by a wrong number of
 * tries still fails.
 */
import { ApiError } from '@/core/apiError';
import { runWithStepUp, STEP_UP_CANCELLED, type StepUpOutcome } from './runWithStepUp';
import { accountProfileStepUpPurpose, agentProfileStepUpPurpose } from './stepUpPurposes';

/**
 * The first two errors count as a call for proof by different marks: this one by its code, the
 * next by its status of 428 alone. `broken` has neither.
 */
const required = new ApiError(401, 'STEP_UP_REQUIRED', 'Verify first.');
const precondition = new ApiError(428, 'PRECONDITION', 'Verify first.');
const broken = new ApiError(500, 'SERVER_ERROR', 'Broken.');

interface Case {
  held?: boolean;
  outcomes?: StepUpOutcome[];
  /** What the action does, try by try; it works after these. */
  failures?: Error[];
  result: unknown;
  /** What the action heard, try by try. */
  tries: boolean[];
  /**
   * Left out, the purpose becomes 'PAYOUT'; null passes through, since a default fills in only for
   * undefined.
   */
  purpose?: null;
}

// In 'repeats once only' a second grant lies ready, so a further round would run and show as a
// third entry in `tries`.
test.each<[string, Case]>([
  ['asks nothing when nothing is sensitive', { purpose: null, result: 'done', tries: [false] }],
  [
    'lets a refusal through when nothing is sensitive',
    { purpose: null, failures: [required], result: required, tries: [false] },
  ],
  ['uses a grant in hand', { held: true, result: 'done', tries: [true] }],
  ['asks for a grant first', { outcomes: ['granted'], result: 'done', tries: [true] }],
  ['never acts when the person backs out', { outcomes: ['cancelled'], result: STEP_UP_CANCELLED, tries: [] }],
  [
    'goes without where the server asks for none',
    { outcomes: ['unsupported'], result: 'done', tries: [false] },
  ],
  [
    'renews a grant that the server refuses',
    { held: true, failures: [precondition], outcomes: ['granted'], result: 'done', tries: [true, true] },
  ],
  [
    'stops when the person backs out of the renewal',
    { held: true, failures: [required], outcomes: ['cancelled'], result: STEP_UP_CANCELLED, tries: [true] },
  ],
  [
    'tells that the server wants what it does not offer',
    { outcomes: ['unsupported', 'unsupported'], failures: [required], result: required, tries: [false] },
  ],
  [
    'repeats once only',
    {
      held: true,
      failures: [required, required],
      outcomes: ['granted', 'granted'],
      result: required,
      tries: [true, true],
    },
  ],
  ['asks nothing after another failure', { held: true, failures: [broken], result: broken, tries: [true] }],
])('%s', async (_, { held = false, outcomes = [], failures = [], purpose = 'PAYOUT', result, tries }) => {
  const heard: boolean[] = [];
  let grant = held;
  const port = {
    hasGrant: async () => grant,
    obtain: async () => {
      // After a refusal the old grant must be cleared before a new one is sought; with `grant`
      // still true here the case fails.
      if (grant) throw new Error('The refused grant is still held.');
      const outcome = outcomes.shift();
      if (!outcome) throw new Error('Asked once too often.');
      return outcome;
    },
    clear: async () => {
      grant = false;
    },
  };
  const action = async (granted: boolean) => {
    heard.push(granted);
    const failure = failures.shift();
    if (failure) throw failure;
    return 'done';
  };
  // A rejection is turned into a value, so `toBe` also proves that the very same error object
  // comes out, not a wrapped one.
  expect(await runWithStepUp(purpose, action, port).catch((error) => error)).toBe(result);
  expect(heard).toEqual(tries);
});

test('only a new address or a new payout number is sensitive', () => {
  expect(accountProfileStepUpPurpose('Awa@Velmora.test ', 'awa@velmora.test')).toBeNull();
  expect(accountProfileStepUpPurpose(null, 'awa@velmora.test')).toBe('PROFILE_SECURITY_CHANGE');
  expect(agentProfileStepUpPurpose(undefined, { momo_phone_e164: '' })).toBeNull();
  expect(
    agentProfileStepUpPurpose({ momo_phone_e164: '+237 677100001' }, { momo_phone_e164: '+237677100002' }),
  ).toBe('PAYOUT_DESTINATION_CHANGE');
});
