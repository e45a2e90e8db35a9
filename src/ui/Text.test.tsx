/*
 * Renders `Text` and reads the props that reach the platform's own text: the live region, the
 * joined spaces, the content and the limit on font growth. The test renderer lays nothing out, so
 * the last test sends the layout events by hand, line by line.
 */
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

// An underscore in the expected text marks a space that must not break; the plain spaces left are
// where a line may end.
test.each([
  [
    'LT 482 CE · Added 31 Dec 2026 · 2 offers · 500 FCFA',
    'LT_482_CE_· Added 31_Dec_2026_· 2 offers_· 500_FCFA',
  ],
  ['Payé le 1er janv. 2027 : 20 % de 12 mois', 'Payé le 1er_janv._2027_: 20_% de 12 mois'],
])('no line ends within a date, an amount or a number plate: %s', (text, expected) => {
  render(<Text testID="facts">{text}</Text>);
  expect(screen.getByTestId('facts').props.children).toBe(expected.replaceAll('_', '\u00a0'));
});

test('draws nothing for a record where a text belongs', () => {
  // The double cast carries an object past the type check, as a reply from a server would at run
  // time.
  const status = { code: 'PAID' } as unknown as string;
  render(<Text testID="status">{status}</Text>);
  expect(screen.getByTestId('status').props.children).toBeNull();
});

test('large letters grow only as far as the longest word has room', () => {
  render(<Text>Contrats, Souscription</Text>);
  const text = () => screen.getByText(/Souscription/);
  const layOut = (...lines: string[]) =>
    fireEvent(text(), 'textLayout', { nativeEvent: { lines: lines.map((line) => ({ text: line })) } });

  // "Souscription" cut into "Souscriptio" and "n" is the sign that a word had no room.
  layOut('Contrats, ', 'Souscriptio', 'n');
  const smaller = text().props.maxFontSizeMultiplier;
  expect(smaller).toBeLessThan(PixelRatio.getFontScale());
  // The whole word fits now, yet the limit must stay: if it rose again, the word would break again
  // and the layout would swing to and fro.
  layOut('Contrats, ', 'Souscription');
  expect(text().props.maxFontSizeMultiplier).toBe(smaller);
});
