import { waitFor } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import { json, testServer } from '@/core/testServer';
import { type Home, useHome } from './useHome';

const server = testServer();

test('a purchase that cannot be read is unknown, and the payments are told all the same', async () => {
  const paying = { id: 'payment', proposal_id: 'trip', status: 'PROCESSING' };
  const failed = { id: 'older', proposal_id: 'villa', status: 'FAILED' };
  server.answer = ({ address }) => {
    if (/purchases|payments\/payment/.test(address)) return json(null, 500);
    return json(/payments/.test(address) ? [paying, failed] : []);
  };
  let home = {} as Home;
  renderRouter({
    index: () => {
      home = useHome();
      return null;
    },
  });
  await waitFor(() => expect(home.payments.data).toBeDefined());
  expect(home.payments.data).toMatchObject({ underWay: undefined, failure: { status: 500 } });
  expect(home.unpaid.map(({ id }) => id)).toEqual(['older']);
});
