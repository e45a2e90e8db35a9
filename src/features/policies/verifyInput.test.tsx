/*
 * Checks how typed text and links are read into a reference and a token, and that a route carries
 * both to the screen unchanged. The testing library's `screen` is renamed, because the last test
 * has a screen of its own.
 */
import { act, screen as phone } from '@testing-library/react-native';
import { router, useLocalSearchParams } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { Text } from '@/ui/Text';
import { parseVerifyInput, verifyRoute } from './verifyInput';

// Only the first '=' parts name from value, so 't=a%3D=' gives 'a=='. An empty code counts as
// present and hides 'ref', yet the path may still supply the reference. With a broken escape the
// value stays as written, plus sign included: '1%+2'. What follows '#' is never searched for a
// path.
test.each<[string, unknown, string | null, string | null]>([
  ['a typed reference', '  att-2027 01 ', 'att-2027 01', null],
  ['nothing', '  ', null, null],
  ['no text at all', undefined, null, null],
  ['a web link', 'https://velmora.test/fr/verify/ATT%2F1/?t=a%3D=', 'ATT/1', 'a=='],
  ['a blank token', 'https://velmora.test/verify/ATT1?t=+%20', 'ATT1', null],
  ['a link of the app', 'VELMORA://verify/ATT1?token=k', 'ATT1', 'k'],
  ['a link of the app with more behind', 'velmora://verify/ATT1/more#x', 'ATT1', null],
  ['a link of the app with a parameter', 'velmora://verify?code=ATT1', 'ATT1', null],
  ['the last of two', 'https://velmora.test/?code=A&code=B', 'B', null],
  ['an empty code that hides the next name', 'https://velmora.test/?code=&ref=B', null, null],
  ['an empty code beside a path', 'https://velmora.test/verify/C?code=&ref=B', 'C', null],
  ['a broken escape', 'https://velmora.test/verify/50%?t=1%+2', '50%', '1%+2'],
  ['a path that goes on', 'https://velmora.test/verify/ATT1/more', null, null],
  ['another page', 'https://velmora.test/about#/verify/ATT1', null, null],
  ['a reference of blanks', 'https://velmora.test/verify/%20', '', null],
])('reads %s', (_, input, reference, token) => {
  // A null reference in the table stands for no result at all, not for a result that holds null.
  expect(parseVerifyInput(input)).toEqual(reference === null ? null : { reference, token });
});

test('the route carries only what there is', () => {
  expect(verifyRoute({ reference: 'ATT1', token: null })).toEqual({
    pathname: '/verify/[code]',
    params: { code: 'ATT1' },
  });
});

test('everything reaches the screen letter by letter', () => {
  // Joins the parameters in the order in which the route sets them: code, t, source, title.
  const screen = () => <Text>{Object.values(useLocalSearchParams()).join(' | ')}</Text>;
  renderRouter({ index: () => null, 'verify/[code]': screen });
  // The link has escapes of its own: decoding once too often would turn %2F into a slash and %2B
  // into a plus, and the file's address would no longer be the same.
  const link = 'https://files.velmora.test/a%20b.pdf?key=A%2FB&signature=x%2By%3D';
  act(() => router.push(verifyRoute({ reference: 'ATT/1 %', token: 'a+b%2F=' }, link, 'Cover 100 %')));
  expect(phone.getByText(`ATT/1 % | a+b%2F= | ${link} | Cover 100 %`)).toBeTruthy();
});
