import { render, screen } from '@testing-library/react-native';
import { PaymentStatus } from './PaymentStatus';

test.each([
  ['PROCESSING', false, 'Processing', 'Awaiting Confirmation'],
  // The purchase has given it up, and the operator has not.
  ['PROCESSING', true, 'Failed', 'Payment not completed'],
  ['EXPIRED', true, 'Expired', 'Payment not completed'],
])('a payment that is %s, failed: %s, reads "%s" above "%s"', (status, failed, chip, title) => {
  render(<PaymentStatus payment={{ id: 'p', status }} failed={failed} />);
  expect(screen.getByText(chip)).toBeTruthy();
  expect(screen.getByText(title)).toBeTruthy();
});
