/*
 * Checks what `usePurchaseStatus` shows and what it leaves in the vault once a policy is issued.
 * One test lets the server answer, the other looks at the state before any answer.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { useInsurance } from '@/core/purchase/useInsurance';
import { json, testServer } from '@/core/testServer';
import { TokenVault } from '@/core/vault';
import { usePurchaseStatus } from './usePurchaseStatus';

const server = testServer();

test.each<[string, object | undefined, string | null]>([
  ['its own payment', { id: 'waiting' }, null],
  ['no payment', undefined, null],
  ['another payment', { id: 'older' }, 'waiting'],
])('an issued policy that names %s leaves the payment to pick up: %s', async (_, payment, left) => {
  // The last column of the table is what remains of this id: it goes unless the purchase names a
  // different payment.
  await TokenVault.setPendingPayment('waiting');
  server.answer = () => json({ status: 'POLICY_ISSUED', policy: { id: 'policy' }, payment });
  const screen = renderHook(() => usePurchaseStatus('proposal', ''));
  // `refreshing` ends after the vault has been dealt with, so the vault can be read right after.
  await waitFor(() => expect(screen.result.current.refreshing).toBe(false));
  expect(screen.result.current.stage).toBe('issued');
  expect(await TokenVault.pendingPayment()).toBe(left);
});

test('whoever has paid is not told to approve it before the first answer is there', async () => {
  const payment = { id: 'paid', proposal_id: 'proposal', status: 'PROCESSING' };
  useInsurance.setState({ payment, purchase: { status: 'ISSUANCE_PENDING' } });
  const screen = renderHook(() => usePurchaseStatus('proposal', ''));
  // Nothing is found yet, so the stage comes from the payment and purchase in the store.
  expect(screen.result.current).toMatchObject({ refreshing: true, stage: 'issuing' });
  await waitFor(() => expect(screen.result.current.refreshing).toBe(false));
});
