/*
 * Renders `usePaymentCheck` on a routed screen and moves the clock by hand, so that a first check
 * fails and a later one, made by the hook itself, gets through. Where the router stands tells
 * whether `onPaid` or `onNone` was called.
 */
import { act } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { StartedPayments } from '@/core/purchase/startedPayments';
import { useInsurance } from '@/core/purchase/useInsurance';
import { json, testServer } from '@/core/testServer';
import { usePaymentCheck } from './usePaymentCheck';

const server = testServer();

/**
 * Overwritten at each render, so the tests read the latest result of the hook.
 */
let shown: ReturnType<typeof usePaymentCheck>;

function Payment({ proposalId }: { proposalId?: string }) {
  shown = usePaymentCheck({
    proposalId,
    onPaid: () => router.replace('/confirmation'),
    onNone: () => router.replace('/checkout'),
  });
  return null;
}

test('leads on from a payment that is known to be paid as soon as the network is back', async () => {
  const paid = { id: 'p1', proposal_id: 'A', status: 'SUCCEEDED' };
  useInsurance.setState({ payment: paid });
  server.answer = () => json({}, 500);
  const app = renderRouter({ index: () => <Payment />, confirmation: () => null });
  // The stored payment is paid already, yet a failed check must not lead on.
  await act(() => jest.advanceTimersByTimeAsync(1_000));
  expect(app.getPathname()).toBe('/');

  server.answer = ({ address }) => json(address.startsWith('/mobile/payments') ? [paid] : paid);
  // Six seconds outlast the hook's interval of five, so it looks again without a press.
  await act(() => jest.advanceTimersByTimeAsync(6_000));
  expect(app.getPathname()).toBe('/confirmation');
});

test('stays with a prompt that was sent from here and that the server does not find yet', async () => {
  // This note of a prompt sent from here is what keeps a 404 from counting as unpaid, which would
  // lead to checkout.
  await StartedPayments.add('B', 'p2');
  useInsurance.setState({ payment: null });
  server.answer = () => json({}, 404);
  const app = renderRouter({ index: () => <Payment proposalId="B" />, checkout: () => null });
  await act(() => jest.advanceTimersByTimeAsync(1_000));
  expect([app.getPathname(), shown.error]).toMatchObject(['/', { code: 'PAYMENT_NOT_KNOWN_YET' }]);

  const asked = { id: 'p2', proposal_id: 'B', status: 'PENDING_CUSTOMER' };
  // Just the payment's own address answers, so it has to be found by the noted id.
  server.answer = ({ address }) => (address.endsWith('p2') ? json(asked) : json({}, 404));
  await act(() => jest.advanceTimersByTimeAsync(6_000));
  expect([shown.payment, shown.error]).toEqual([asked, undefined]);
});
