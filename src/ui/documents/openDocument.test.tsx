/*
 * Renders a router with a bare viewer that prints its route parameters, then opens a link and
 * checks that nothing in it was changed on the way.
 */
import { act, screen } from '@testing-library/react-native';
import { useLocalSearchParams } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { Text } from '../Text';
import { openDocumentUrl } from './openDocument';

function Viewer() {
  const { source, title } = useLocalSearchParams<{ source: string; title: string }>();
  return <Text>{`${title} | ${source}`}</Text>;
}

test('a signed link and a title reach the viewer letter by letter', () => {
  renderRouter({ index: () => null, 'documents/view': Viewer });
  // Holds %20, %2F and %3D, and the title a lone percent sign: one decoding too many would alter
  // the link or fail on the title.
  const link = 'https://files.velmora.test/a%20b.pdf?key=A%2FB&signature=x%2By%3D';
  act(() => openDocumentUrl(link, 'Cover 100 % + taxes'));
  expect(screen.getByText(`Cover 100 % + taxes | url:${link}`)).toBeTruthy();
});
