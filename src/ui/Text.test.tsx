import { fireEvent, render, screen } from '@testing-library/react-native';
import { PixelRatio } from 'react-native';
import { Text } from './Text';

test.each([
  ['polite', 'polite'],
  ['off', 'none'],
  [undefined, undefined],
] as const)('the phone is told how to announce a text whose changes are "%s"', (live, region) => {
  render(<Text aria-live={live}>3 results</Text>);
  expect(screen.getByText('3 results').props.accessibilityLiveRegion).toBe(region);
});

test('large letters grow only as far as the longest word has room', () => {
  render(<Text>Contrats, Souscription</Text>);
  const text = () => screen.getByText(/Souscription/);
  const layOut = (...lines: string[]) =>
    fireEvent(text(), 'textLayout', { nativeEvent: { lines: lines.map((line) => ({ text: line })) } });

  layOut('Contrats, ', 'Souscriptio', 'n');
  const smaller = text().props.maxFontSizeMultiplier;
  expect(smaller).toBeLessThan(PixelRatio.getFontScale());
  layOut('Contrats, ', 'Souscription');
  expect(text().props.maxFontSizeMultiplier).toBe(smaller);
});
