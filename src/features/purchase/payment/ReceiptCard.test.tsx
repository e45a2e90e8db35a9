/*
 * Checks that the receipt shows the payment named by the purchase, even while the store holds
 * another application's payment.
 */
import { render, screen, waitFor } from '@testing-library/react-native';
import { useInsurance } from '@/core/purchase/useInsurance';
import { json, testServer } from '@/core/testServer';
import { ReceiptCard } from './ReceiptCard';

const server = testServer();

test.each([
  ['the payment that the purchase names', 200, 'MP-named', /7,000/],
  ['no amount rather than that of another application', 404, 'named', '—'],
])('shows %s', async (_, status, reference, amount) => {
  // Belongs to application B while the card is asked about A, so neither its reference nor its
  // amount of 100,000 minor units may appear.
  const elsewhere = { id: 'other', proposal_id: 'B', provider_reference: 'MP-other', amount_minor: 100_000 };
  useInsurance.setState({
    payment: elsewhere,
    proposal: { id: 'B', terms_snapshot: { total_minor: 100_000 } },
  });
  // With status 200 the 700,000 minor units are shown as 7,000. With 404 only the id 'named' is
  // left for the reference, and a dash for the amount.
  server.answer = () => json({ id: 'named', provider_reference: 'MP-named', amount_minor: 700_000 }, status);
  render(<ReceiptCard proposalId="A" paymentId="named" />);
  await waitFor(() => expect(server.sent).toHaveLength(1));
  expect(await screen.findByText(reference)).toBeTruthy();
  expect(await screen.findByText(amount)).toBeTruthy();
});
