/*
 * Checks that MaybePaid looks again at the other payment when the person comes back from it. A
 * real router is rendered so that leaving and returning happen as in the app, and the test server
 * decides what the payment has become meanwhile.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { json, testServer } from '@/core/testServer';
import { MaybePaid } from './MaybePaid';
import { MaybePaidError } from './samePurchase';

const server = testServer();

test.each([
  ['FAILED', 'Failed', false],
  ['PROCESSING', 'Processing', true],
])(
  'back from the other payment, which is %s by now, it reads %s and still asks: %p',
  async (status, chip, asks) => {
    // The question starts from a payment that still waits for the customer; the status of the row
    // arrives later, from the server.
    const payment = { id: 'other', proposal_id: 'B', status: 'PENDING_CUSTOMER' };
    const underWay = { proposalId: 'B', screen: '/payment', paymentStatus: payment.status } as const;
    const deny = jest.fn();
    const pay = jest.fn();
    const question = new MaybePaidError(underWay, null, payment, deny);
    const checkout = () => <MaybePaid error={question} onPay={pay} />;
    renderRouter({ _layout: () => <Stack />, index: checkout, payment: () => null });
    fireEvent.press(screen.getByText('See this payment'));

    // Set after leaving, so that the new status can be found on the return. The purchase is not
    // found, and the payment is answered as a list or as a single record, depending on the
    // address.
    server.answer = ({ address }) => {
      if (address.includes('/purchases/')) return json({}, 404);
      return json(address.startsWith('/mobile') ? [{ ...payment, status }] : { ...payment, status });
    };
    await act(() => jest.advanceTimersByTimeAsync(1_000));
    act(() => router.back());
    await act(() => jest.advanceTimersByTimeAsync(1_000));
    expect(screen.getByText(chip)).toBeTruthy();
    expect(screen.queryByText('Have you paid for this already?') !== null).toBe(asks);
    // A payment still under way ends here. After a failed one the person goes straight on to pay,
    // and deny stays uncalled because no question was answered.
    if (asks) return;
    fireEvent.press(screen.getByText('Continue to payment'));
    expect(pay).toHaveBeenCalled();
    expect(deny).not.toHaveBeenCalled();
  },
);
