import { render, screen } from '@testing-library/react-native';
import { PriorityFeed } from './PriorityFeed';

test('the most pressing four are shown, and all are counted', () => {
  const items = ['a', 'b', 'c', 'd', 'e', 'f'].map((key) => ({
    key,
    icon: 'credit-card' as const,
    tint: 'red' as const,
    title: `Payment ${key}`,
    body: '',
    go: () => {},
  }));
  render(<PriorityFeed items={items} />);
  expect(screen.getAllByText(/^Payment/)).toHaveLength(4);
  expect(screen.getByText('Needs your attention (6)')).toBeTruthy();
});
