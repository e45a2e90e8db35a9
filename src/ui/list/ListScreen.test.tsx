/*
 * Renders `ListScreen` inside a router with a failed, empty record set.
 */
import { renderRouter, screen } from 'expo-router/testing-library';
import { Text } from '../Text';
import { ListScreen } from './ListScreen';

test('a list that was empty and could not be loaded again does not pass for empty', async () => {
  // `data` is an empty array, not undefined, so the rows count as known despite the error.
  const none = { data: [], loading: false, error: new Error(), reload: async () => {} };
  renderRouter({
    index: () => <ListScreen list="test" title="Cases" records={none} render={() => <Text>Case</Text>} />,
  });
  expect(await screen.findByText(/may be out of date/)).toBeTruthy();
});
