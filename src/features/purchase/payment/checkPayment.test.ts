/*
 * Plays a failed payment followed by a second one whose start gets an error for an answer, and
 * checks that the store stops showing the first failure. The fake server answers from a growing
 * list of payments and can be switched into trouble.
 */
import { purchaseStep } from '@/core/domain/statuses';
import { useInsurance } from '@/core/purchase';
import { json, testServer } from '@/core/testServer';
import { checkPayment } from './checkPayment';

const server = testServer();
const store = () => useInsurance.getState();
/**
 * Judges the store's payment and purchase together, as `purchaseStep` does, so a failure left in
 * either record could show.
 */
const shown = () => purchaseStep(store().payment?.status, store().purchase?.status);

test('a payment that has failed is no longer shown once another one may be going through', async () => {
  const payments = [{ id: 'first', proposal_id: 'A', status: 'FAILED' }];
  let trouble = false;
  // Once `trouble` is set, only '/payments' still answers.
  server.answer = ({ address }) => {
    if (address.endsWith('/initiate') || (trouble && address !== '/payments')) return json({}, 500);
    if (address === '/payments') return json(payments.at(-1));
    if (address.includes('/purchases/')) return json({ status: 'PAYMENT_FAILED' });
    return json(payments.find(({ id }) => address.endsWith(id)));
  };
  store().setProposal({ id: 'A' });
  await store().requestPayment('mtn_momo', '+237677000001');
  await checkPayment();
  expect(shown().failed).toBe(true);

  payments.push({ id: 'second', proposal_id: 'A', status: 'CREATED' });
  await expect(store().requestPayment('mtn_momo', '+237677000001')).rejects.toThrow();
  trouble = true;
  // The check itself may reject here; what counts is the state it leaves in the store.
  await checkPayment().catch(() => {});
  expect(shown().failed).toBe(false);
});
