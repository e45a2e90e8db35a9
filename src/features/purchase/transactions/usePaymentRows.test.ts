import { renderHook, waitFor } from '@testing-library/react-native';
import { json, testServer } from '@/core/testServer';
import { usePaymentRows } from './usePaymentRows';

const server = testServer();

test('a payment is named after its application also when a further page of them cannot be loaded', async () => {
  const first = { data: [{ id: 'A', product_name: 'Sahel Auto' }], meta: { current_page: 1, last_page: 2 } };
  server.answer = ({ address }) =>
    address.endsWith('page=1') ? new Response(JSON.stringify(first)) : json(null, 403);
  const payments = [{ id: '1', status: 'FAILED', proposal_id: 'A' }];
  const { result } = renderHook(() => usePaymentRows(payments, []));
  await waitFor(() => expect(result.current[0]?.insured?.product_name).toBe('Sahel Auto'));
  expect(server.sent).toHaveLength(2);
});
