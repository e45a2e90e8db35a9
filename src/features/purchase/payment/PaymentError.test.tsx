/*
 * Checks which words PaymentError shows for an ordinary error.
 */
import { render, screen } from '@testing-library/react-native';
import { ApiError } from '@/core/apiError';
import { PaymentError } from './PaymentError';

// A technical message from the phone gives way to the fallback, while the server's own sentence is
// shown as it is.
test.each([
  ['the phone', new Error('getValueWithKeyAsync has been rejected'), 'Nothing was charged.'],
  ['the server', new ApiError(409, 'TAKEN', 'Already paid.'), 'Already paid.'],
])('says in plain words what %s refused', (_, error, words) => {
  render(<PaymentError error={error} fallback="Nothing was charged." />);
  expect(screen.getByText(words)).toBeTruthy();
});
