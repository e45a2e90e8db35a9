import { render, screen } from '@testing-library/react-native';
import { Text } from './Text';

test.each([
  ['polite', 'polite'],
  ['off', 'none'],
  [undefined, undefined],
] as const)('the phone is told how to announce a text whose changes are "%s"', (live, region) => {
  render(<Text aria-live={live}>3 results</Text>);
  expect(screen.getByText('3 results').props.accessibilityLiveRegion).toBe(region);
});
