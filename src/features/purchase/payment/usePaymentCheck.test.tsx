import { act } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { useInsurance } from '@/core/purchase/useInsurance';
import { json, testServer } from '@/core/testServer';
import { usePaymentCheck } from './usePaymentCheck';

const server = testServer();

function Payment() {
  usePaymentCheck({
    proposalId: undefined,
    onPaid: () => router.replace('/confirmation'),
    onNone: () => {},
  });
  return null;
}

test('leads on from a payment that is known to be paid as soon as the network is back', async () => {
  const paid = { id: 'p1', proposal_id: 'A', status: 'SUCCEEDED' };
  useInsurance.setState({ payment: paid });
  server.answer = () => json({}, 500);
  const app = renderRouter({ index: Payment, confirmation: () => null });
  await act(() => jest.advanceTimersByTimeAsync(1_000));
  expect(app.getPathname()).toBe('/');

  server.answer = ({ address }) => json(address.startsWith('/mobile/payments') ? [paid] : paid);
  await act(() => jest.advanceTimersByTimeAsync(6_000));
  expect(app.getPathname()).toBe('/confirmation');
});
