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

test('facts in a row break after their dots, not within a date, an amount or a number plate', () => {
  render(<Text>LT 482 CE · Added 31 Dec 2026 · 2 offers · 500 FCFA</Text>);
  expect(screen.getByText(/LT/).props.children).toBe(
    'LT\u00a0482\u00a0CE\u00a0· Added 31\u00a0Dec\u00a02026\u00a0· 2 offers\u00a0· 500\u00a0FCFA',
  );
});

test('draws nothing for a record where a text belongs', () => {
  const status = { code: 'PAID' } as unknown as string;
  render(<Text testID="status">{status}</Text>);
  expect(screen.getByTestId('status').props.children).toBeNull();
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
