import { renderHook, waitFor } from '@testing-library/react-native';
import { json, testServer } from '@/core/testServer';
import { TokenVault } from '@/core/vault';
import { usePurchaseStatus } from './usePurchaseStatus';

const server = testServer();

test.each<[string, object | undefined, string | null]>([
  ['its own payment', { id: 'waiting' }, null],
  ['no payment', undefined, null],
  ['another payment', { id: 'older' }, 'waiting'],
])('an issued policy that names %s leaves the payment to pick up: %s', async (_, payment, left) => {
  await TokenVault.setPendingPayment('waiting');
  server.answer = () => json({ status: 'POLICY_ISSUED', policy: { id: 'policy' }, payment });
  const screen = renderHook(() => usePurchaseStatus('proposal', ''));
  await waitFor(() => expect(screen.result.current.refreshing).toBe(false));
  expect(screen.result.current.stage).toBe('issued');
  expect(await TokenVault.pendingPayment()).toBe(left);
});
