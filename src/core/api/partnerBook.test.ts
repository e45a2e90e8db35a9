/*
 * Checks that the agent's and the broker's commission ledgers fill gaps from the policies and
 * survive without them. Each test sets `server.answer` before it calls, and the address decides
 * between policies and commissions.
 */
import { json, testServer } from '../testServer';
import { AgentWorkspaceApi } from './agentWorkspace';
import { BrokerWorkspaceApi } from './brokerWorkspace';

const server = testServer();

const POLICY = {
  id: 'p1',
  policy_number: 'POL-1',
  status: 'ACTIVE',
  customer_name: 'Aminata',
  line_code: 'MOTOR',
};
/**
 * Its customer name differs from the policy's 'Aminata', which shows whose word wins.
 */
const OWN = { id: 'c1', policy_id: 'p1', customer_name: 'As sold', producer_name: 'Grace' };
const STRAY = { id: 'c2', policy_id: 'gone' };

test('a commission keeps its own words and takes only the missing ones from its policy', async () => {
  server.answer = ({ address }) => json(address.endsWith('/policies') ? [POLICY] : [OWN, STRAY]);
  const [own, stray] = await AgentWorkspaceApi.commissionLedger();
  // The agent's ledger is expected to blank the producer, although the commission names 'Grace'.
  expect(own).toMatchObject({
    customer_name: 'As sold',
    policy_number: 'POL-1',
    line_code: 'MOTOR',
    policy_status: 'ACTIVE',
    producer_name: null,
  });
  expect(stray).toMatchObject({ id: 'c2', policy_number: null, customer_name: null });
});

test('commissions show also when the policies do not come', async () => {
  server.answer = ({ address }) =>
    address.endsWith('/policies') ? json({}, 500) : json({ accruals: [OWN], statements: [] });
  await expect(BrokerWorkspaceApi.commissionLedger()).resolves.toMatchObject([
    { customer_name: 'As sold', producer_name: 'Grace', policy_number: null },
  ]);
});
