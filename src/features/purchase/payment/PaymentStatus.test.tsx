import { render, screen } from '@testing-library/react-native';
import { PaymentStatus } from './PaymentStatus';

test.each([
  ['PROCESSING', 'under way', 'Processing', 'Awaiting Confirmation'],
  // The insurer has the money, and the payment's own answer was lost.
  ['PENDING_CUSTOMER', 'done', 'Paid', 'Payment received. Issuance in progress.'],
  // The purchase has given it up, and the operator has not.
  ['PROCESSING', 'failed', 'Failed', 'Payment not completed'],
  ['EXPIRED', 'failed', 'Expired', 'Payment not completed'],
])('a payment that is %s and %s reads "%s" above "%s"', (status, became, chip, title) => {
  render(
    <PaymentStatus payment={{ id: 'p', status }} done={became === 'done'} failed={became === 'failed'} />,
  );
  expect(screen.getByText(chip)).toBeTruthy();
  expect(screen.getByText(title)).toBeTruthy();
  expect(screen.queryByText(/Never share your PIN/)).toBeNull();
});
