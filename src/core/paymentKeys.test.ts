/*
 * Checks the store of payment attempt keys: its limit of twenty slots, forgetting by proposal, and
 * changes made at the same time.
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
  // Proposal `ab` begins with the same letter, so matching must not stop at the bare id.
  expect(forgetProposalSlots({ 'a:1': 'x', 'ab:1': 'y' }, 'a')).toEqual({ 'ab:1': 'y' });
});

test('slots made and forgotten at once do not lose each other', async () => {
  memoryPhone.reset();
  const slot = (proposal: string) => paymentAttemptSlot(proposal, 1, 'mtn_momo', '+237 6');
  await PaymentAttemptKeys.forSlot(slot('paid'));
  // Both change the same stored record; a lost update would bring back `paid` or drop `open`.
  const [, key] = await Promise.all([
    PaymentAttemptKeys.forgetProposal('paid'),
    PaymentAttemptKeys.forSlot(slot('open')),
  ]);
  // The slot holds the phone's digits only, and the key is stored without its `pay:` prefix.
  expect(JSON.parse(memoryPhone.secure.get('velmora.payment_attempt_keys.c0') ?? '')).toEqual({
    'open:1:mtn_momo:2376': key.slice('pay:'.length),
  });
});
