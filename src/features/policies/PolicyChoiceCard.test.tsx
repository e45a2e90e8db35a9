/*
 * Checks both uses of the policy card, as a selectable radio and as a plain display, by what a
 * user sees or hears.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { PolicyChoiceCard } from './PolicyChoiceCard';

/**
 * The status is in lower case on purpose for the first test, which expects the readable word
 * "Expired".
 */
const policy = {
  status: 'expired',
  policy_number: 'AUTO-2026-1',
  product_name: 'Motor cover',
  line_code: 'MOTOR',
  carrier_name: 'Sahel Assurances',
  insured_object: 'LT 123 AB',
};

test('is a choice that says which policy it is, with the number as it is written down', () => {
  const choose = jest.fn();
  render(<PolicyChoiceCard policy={policy} selected onPress={choose} />);
  const card = screen.getByRole('radio', { checked: true });
  // Accepts the label under either prop name, whichever the rendered element carries.
  expect(card.props['aria-label'] ?? card.props.accessibilityLabel).toBe(
    'Motor cover. Sahel Assurances. AUTO-2026-1. LT 123 AB',
  );
  expect(screen.getByText('Expired')).toBeTruthy();
  fireEvent.press(card);
  expect(choose).toHaveBeenCalled();
});

// An empty record exercises the fallbacks for title and status; leaving out `onPress` is what
// removes the radio role.
test('shows a policy of which little is known, and is then no choice', () => {
  render(<PolicyChoiceCard policy={{}} />);
  expect(screen.getByText('Policy')).toBeTruthy();
  expect(screen.getByText('Active')).toBeTruthy();
  expect(screen.queryByRole('radio')).toBeNull();
});
