/*
 * Checks that DetailRow shows a number given where its type asks for a string.
 */
import { render, screen } from '@testing-library/react-native';
import { DetailRow } from './DetailRow';

test('a fact that the server sent as a number is shown', () => {
  render(<DetailRow label="Holder" value={4820 as unknown as string} />);
  expect(screen.getByText('4820')).toBeTruthy();
});
