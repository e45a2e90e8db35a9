import { act, fireEvent } from '@testing-library/react-native';
import { renderRouter, screen } from 'expo-router/testing-library';
import { useSession } from '@/core/session';
import { json, testServer } from '@/core/testServer';
import { StepUpVault } from '@/core/vault';
import AgentWithdrawalScreen from '@/routes/agent/withdrawal';
import { WithdrawalForm } from './WithdrawalForm';

const server = testServer();

beforeEach(async () => {
  await StepUpVault.save({
    purpose: 'COMMISSION_WITHDRAWAL',
    grant_token: 'grant',
    expires_at: new Date(Date.now() + 60_000).toISOString(),
  } as never);
  useSession.setState({ bootstrap: { user: { phone_e164: '+237677100003' }, workspaces: [] } as never });
});

test('a repeated order that has failed since is shown as it stands, and not as accepted', async () => {
  server.answer = ({ method, address }) => {
    if (method === 'POST') return json({ id: 'withdrawal-1', amount_minor: 500_000, status: 'FAILED' });
    return address.endsWith('/profile') ? json({}) : json([]);
  };
  const app = renderRouter({ index: AgentWithdrawalScreen, 'agent/withdrawals/[id]': () => null });
  fireEvent.changeText(await screen.findByLabelText('Amount in FCFA'), '5000');
  await act(async () => fireEvent.press(await screen.findByRole('button', { name: 'Request withdrawal' })));
  expect(app.getPathname()).toBe('/agent/withdrawals/withdrawal-1');
});

test('a profile that comes after a lost answer does not make the next press another withdrawal', async () => {
  let sendProfile = (_: Response) => {};
  server.answer = ({ method, address }) => {
    if (method === 'POST') return json(null, 500);
    if (!address.endsWith('/profile')) return json([]);
    return new Promise((resolve) => {
      sendProfile = resolve;
    });
  };
  const orders = () => server.sent.filter(({ method }) => method === 'POST');
  const press = async (count: number) => {
    await act(async () => fireEvent.press(await screen.findByRole('button', { name: 'Request withdrawal' })));
    expect(orders()).toHaveLength(count);
  };

  renderRouter({ index: () => <WithdrawalForm onAccepted={() => {}} /> });
  fireEvent.changeText(await screen.findByLabelText('Amount in FCFA'), '5000');
  await press(1);
  await act(async () => sendProfile(json({ momo_phone_e164: '+237699000008' })));
  await press(2);

  const [first, second] = orders();
  expect(second?.body).toEqual(first?.body);
  expect(second?.headers.get('Idempotency-Key')).toBe(first?.headers.get('Idempotency-Key'));
});
