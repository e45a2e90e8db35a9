/*
 * Renders the feed with made-up items and checks what a user reads: how many banners appear, which
 * heading is chosen, and that a failed load of payments offers a retry.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { PriorityFeed } from './PriorityFeed';

/**
 * Six items, two more than the feed shows, so that the cut and the count differ.
 */
const items = ['a', 'b', 'c', 'd', 'e', 'f'].map((key) => ({
  key,
  icon: 'credit-card' as const,
  tint: 'red' as const,
  title: `Payment ${key}`,
  body: '',
  go: () => {},
}));
const there = {
  data: { items: [], underWay: null, failure: undefined },
  error: undefined,
  reload: jest.fn(),
};

test('the most pressing four are shown, and all are counted', () => {
  render(<PriorityFeed items={items} isWhole payments={there} />);
  expect(screen.getAllByText(/^Payment/)).toHaveLength(4);
  expect(screen.getByText('Needs your attention (6)')).toBeTruthy();
});

// Without `data` and with an error the payments count as lost, and `isWhole` being false picks the
// heading without a number.
test('payments that did not load are missed, and what is there is not counted', () => {
  const lost = { ...there, data: undefined, error: new Error() };
  render(<PriorityFeed items={items.slice(0, 1)} isWhole={false} payments={lost} />);
  expect(screen.getByText('Needs your attention')).toBeTruthy();
  fireEvent.press(screen.getByText('Retry'));
  expect(lost.reload).toHaveBeenCalled();
});
