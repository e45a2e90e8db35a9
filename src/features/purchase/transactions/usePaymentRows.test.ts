/*
 * Checks that usePaymentRows names payments by applications it loads itself, using a test server
 * in place of the real one. Rows exist before the applications arrive, hence the waiting.
 */
import { renderHook, waitFor } from '@testing-library/react-native';
import { json, testServer } from '@/core/testServer';
import { usePaymentRows } from './usePaymentRows';

const server = testServer();

test('a payment is named after its application also when a further page of them cannot be loaded', async () => {
  // Announces two pages, of which the second is refused with 403; the name from the first must
  // survive.
  const first = { data: [{ id: 'A', product_name: 'Sahel Auto' }], meta: { current_page: 1, last_page: 2 } };
  server.answer = ({ address }) =>
    address.endsWith('page=1') ? new Response(JSON.stringify(first)) : json(null, 403);
  const payments = [{ id: '1', status: 'FAILED', proposal_id: 'A' }];
  const { result } = renderHook(() => usePaymentRows(payments, []));
  await waitFor(() => expect(result.current[0]?.insured?.product_name).toBe('Sahel Auto'));
  // Proves that the second page was really asked for.
  expect(server.sent).toHaveLength(2);
});

test('an earlier year is named after the insurer who was paid for it, not after the one who renewed the policy', async () => {
  const applications = [
    { id: 'A', product_name: 'Sahel Auto', carrier_name: 'Sahel' },
    { id: 'B', product_name: 'Noun Auto', carrier_name: 'Noun' },
  ];
  server.answer = () => json(applications);
  // The policy now bears Noun's names but still points to application A, as after a renewal with
  // another insurer.
  const policies = [{ ...applications[1], id: 'policy', proposal_id: 'A', policy_number: 'POL-1' }];
  const payments = ['B', 'A'].map((id) => ({ id, proposal_id: id, policy_id: 'policy' }));
  const { result } = renderHook(() => usePaymentRows(payments, policies));
  // Payment B agrees with the policy on Noun. Payment A takes Sahel from its application and only
  // the policy number from the policy.
  await waitFor(() =>
    expect(result.current.map(({ insured }) => insured)).toMatchObject([
      { carrier_name: 'Noun', policy_number: 'POL-1' },
      { carrier_name: 'Sahel', product_name: 'Sahel Auto', policy_number: 'POL-1' },
    ]),
  );
});
