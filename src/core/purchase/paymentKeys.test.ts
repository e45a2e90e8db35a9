/*
 * Checks how payment keys are bounded, dropped and stored, first with plain records, then against
 * an in-memory phone. The module reads the phone once in a run, so `memoryPhone.reset()` leaves
 * its keys in memory and the last test starts with the slot `open` still known.
 */
import { memoryPhone } from '@/platform/memoryPhone';
import {
  forgetProposalSlots,
  PaymentAttemptKeys,
  paymentAttemptSlot,
  rememberAttemptKey,
} from './paymentKeys';

test('the twenty-first slot drops the oldest one', () => {
  let keys = {};
  for (let slot = 1; slot <= 21; slot += 1) keys = rememberAttemptKey(keys, `p:${slot}`, `uuid-${slot}`);
  expect(Object.keys(keys)).toHaveLength(20);
  expect(Object.keys(keys)[0]).toBe('p:2');
});

test('forgets the slots of one proposal only', () => {
  expect(forgetProposalSlots({ 'a:1': 'x', 'ab:1': 'y' }, 'a')).toEqual({ 'ab:1': 'y' });
});

test('slots made and forgotten at once do not lose each other', async () => {
  memoryPhone.reset();
  const slot = (proposal: string) => paymentAttemptSlot(proposal, 1, 'mtn_momo', '+237 6');
  await PaymentAttemptKeys.forSlot(slot('paid'));
  const [, key] = await Promise.all([
    PaymentAttemptKeys.forgetProposal('paid'),
    PaymentAttemptKeys.forSlot(slot('open')),
  ]);
  // `+237 6` is kept as its digits, 2376, and the stored UUID lacks the `pay:` that the caller
  // gets.
  expect(JSON.parse(memoryPhone.secure.get('velmora.payment_attempt_keys.c0') ?? '')).toEqual({
    'open:1:mtn_momo:2376': key.slice('pay:'.length),
  });
});

test('however many payments are open, an app closed while it notes another key loses none of the latest', async () => {
  memoryPhone.reset();
  // From 10 to 29, so that the ids are equally long.
  const proposal = (index: number) => `0b9c6f2e-7c1d-4a57-9f0e-0000000000${index + 10}`;
  for (let index = 0; index < 20; index += 1) {
    await PaymentAttemptKeys.forSlot(paymentAttemptSlot(proposal(index), 1, 'mtn_momo', '+237677456122'));
  }
  const stored = [...memoryPhone.secure.keys()].filter((key) => /attempt_keys\.c\d/.test(key));
  expect(stored).toEqual(['velmora.payment_attempt_keys.c0']);
  // To stay within one chunk the oldest slots may go, but not the newest, index 19.
  expect(memoryPhone.secure.get(stored[0] ?? '')).toContain(proposal(19));
});
