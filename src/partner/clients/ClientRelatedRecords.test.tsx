/*
 * Renders a client's related records against a test server and checks the headings when one list
 * fails. A count appears only for a list that is known, and claims also need the policies through
 * which they are found.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { json, testServer } from '@/core/testServer';
import { ClientRelatedRecords, useClientRecords } from './ClientRelatedRecords';

const server = testServer();
/**
 * Keyed by the last segment of the address. The claim names no customer and is tied to this client
 * only through policy-1.
 */
const BOOK: Readonly<Record<string, readonly object[]>> = {
  policies: [{ id: 'policy-1', customer_id: 'moussa', policy_number: 'POL-1' }],
  proposals: [],
  claims: [{ id: 'claim-1', policy_id: 'policy-1', claim_number: 'CLM-1' }],
};

const Records = () => <ClientRelatedRecords portal="agent" records={useClientRecords('agent', 'moussa')} />;
/**
 * A heading's children may be one string or several pieces, so they are flattened and joined.
 */
const titles = () => screen.getAllByRole('heading').map(({ props }) => [props.children].flat().join(''));

test.each([
  ['policies', ['Policies', 'Proposals (0)', 'Claims'], 2],
  ['claims', ['Policies (1)', 'Proposals (0)', 'Claims'], 1],
])('without the %s nobody counts them, nor what is found through them', async (lost, known, retries) => {
  const answer = (address: string) => BOOK[address.split('/').at(-1) ?? ''];
  server.answer = ({ address }) => (address.endsWith(lost) ? json({}, 500) : json(answer(address)));
  render(<Records />);
  expect(await screen.findAllByText('Retry')).toHaveLength(retries);
  expect(titles()).toEqual(known);
  // A list that failed must not say that it is empty.
  expect(screen.queryByText(/^No (policies|claims)/)).toBeNull();

  server.answer = ({ address }) => json(answer(address));
  // One press on the last retry has to bring back the lost policies as well.
  await act(async () => void fireEvent.press(screen.getAllByText('Retry').at(-1) as never));
  expect(await screen.findByText('CLM-1')).toBeTruthy();
  expect(titles()).toEqual(['Policies (1)', 'Proposals (0)', 'Claims (1)']);
});
