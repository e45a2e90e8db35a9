/*
 * Tests the withdrawal form against a fake server, partly through its whole route and partly
 * alone. The first two tests follow an order whose answer is a failed withdrawal; the next three
 * check which payout number is offered as the profile comes, is late or is lost; the last checks
 * that a retry stays the same order. Answers held back by late() let a test act while a request is
 * still under way.
 */
import { act, fireEvent } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { WithdrawalKeys } from '@/core/purchase/withdrawalKeys';
import { useSession } from '@/core/session';
import { json, testServer } from '@/core/testServer';
import { StepUpVault } from '@/core/vault';
import AgentWithdrawalScreen from '@/routes/agent/withdrawal';
import { WithdrawalForm } from './WithdrawalForm';

const server = testServer();

beforeEach(async () => {
  // A step-up grant that is valid for another minute, so that a press on the button can go through
  // to the request.
  await StepUpVault.save({
    purpose: 'COMMISSION_WITHDRAWAL',
    grant_token: 'grant',
    expires_at: new Date(Date.now() + 60_000).toISOString(),
  } as never);
  useSession.setState({ bootstrap: { user: { phone_e164: '+237677100003' }, workspaces: [] } as never });
});

const PAYOUT = 'Registered payout number';
/**
 * A function and not a value, because the field changes between the checks and has to be read
 * afresh.
 */
const payoutNumber = () => screen.getByLabelText(PAYOUT).props.value;
/**
 * Waits for the button to appear; the async act then lets the work that the press starts settle
 * before the test goes on.
 */
const press = async (name = 'Request withdrawal') =>
  act(async () => fireEvent.press(await screen.findByRole('button', { name })));
/** An answer that comes when the test sends it. */
function late() {
  let send = (_: Response) => {};
  const answer = new Promise<Response>((resolve) => {
    send = resolve;
  });
  // Sent within act, so that the updates which the answer causes are done before the next check.
  return { answer, send: (response: Response) => act(async () => send(response)) };
}

/**
 * 500,000 in minor units is the 5000 francs that the tests type.
 */
const FAILED = { id: 'withdrawal-1', amount_minor: 500_000, status: 'FAILED' };

test('a repeated order that has failed since is shown as it stands, and the next one is another', async () => {
  server.answer = ({ method, address }) => {
    if (method === 'POST') return json(FAILED);
    return address.endsWith('/profile') ? json({}) : json([]);
  };
  // The blank detail route is there only so that the path shows where the form has led.
  const app = renderRouter({ index: AgentWithdrawalScreen, 'agent/withdrawals/[id]': () => null });
  fireEvent.changeText(await screen.findByLabelText('Amount in FCFA'), '5000');
  await press();
  expect(app.getPathname()).toBe('/agent/withdrawals/withdrawal-1');
  // No key is left open, so the next order cannot be taken for a repeat of this one.
  expect(await WithdrawalKeys.open('')).toEqual([]);
});

test('an order that fails when she has left its form leads on when she is back there', async () => {
  const order = late();
  server.answer = ({ method, address }) => {
    if (method === 'POST') return order.answer;
    return address.endsWith('/profile') ? json({}) : json([]);
  };
  const app = renderRouter({
    // The stack keeps the form mounted beneath the screen that is pushed over it, so the pending
    // order can still finish there.
    _layout: () => <Stack />,
    index: AgentWithdrawalScreen,
    elsewhere: () => null,
    'agent/withdrawals/[id]': () => null,
  });
  fireEvent.changeText(await screen.findByLabelText('Amount in FCFA'), '5000');
  await press();
  act(() => router.push('/elsewhere' as never));
  await order.send(json(FAILED));
  // The answer must not pull her away from the screen she is on now. The key stays until she is
  // back at the form, and only then does the form lead on to the withdrawal.
  expect(app.getPathname()).toBe('/elsewhere');
  expect(await WithdrawalKeys.open('')).toHaveLength(1);
  await act(async () => router.back());
  expect(app.getPathname()).toBe('/agent/withdrawals/withdrawal-1');
});

// The profile's own number goes first; without one, the phone of the session is offered. Until the
// profile has come the field stays empty, even though the session's phone is known already.
test.each([
  ['has a number', { momo_phone_e164: '+237699000008' }, '+237699000008'],
  ['has none', {}, '+237677100003'],
])('a profile that %s offers one once it is known', async (_, profile, offered) => {
  const loading = late();
  server.answer = ({ address }) => (address.endsWith('/profile') ? loading.answer : json([]));
  renderRouter({ index: () => <WithdrawalForm onAccepted={() => {}} /> });
  await screen.findByLabelText(PAYOUT);
  expect(payoutNumber()).toBe('');
  await loading.send(json(profile));
  expect(payoutNumber()).toBe(offered);
});

test('a number that comes late is not offered beside another operator than its own', async () => {
  const loading = late();
  server.answer = ({ address }) => (address.endsWith('/profile') ? loading.answer : json([]));
  renderRouter({ index: () => <WithdrawalForm onAccepted={() => {}} /> });
  const choose = async (name: string) => {
    await act(async () => fireEvent.press(screen.getByRole('combobox', { name: /provider/ })));
    await act(async () => fireEvent.press(screen.getByRole('radio', { name })));
  };
  await screen.findByLabelText(PAYOUT);
  // Chosen while the profile is still loading, so the number arrives beside a provider that it
  // does not belong to.
  await choose('Orange Money');
  await loading.send(json({}));
  expect(payoutNumber()).toBe('');
  // The number was only held back: it appears once the provider fits it.
  await choose('MTN MoMo');
  expect(payoutNumber()).toBe('+237677100003');
});

test('a profile that is lost offers no number until it is loaded, and leaves alone what she types', async () => {
  // Can be reassigned, so the same server fails at first and answers properly after the retry.
  let profile = () => json(null, 500);
  server.answer = ({ address }) => (address.endsWith('/profile') ? profile() : json([]));
  renderRouter({ index: () => <WithdrawalForm onAccepted={() => {}} /> });
  await screen.findByText('Could not load. Check your connection.');
  expect(payoutNumber()).toBe('');
  // Typing and then clearing leaves an empty string as the typed number, which would still hide
  // the profile's; the retry has to discard it for the number to show.
  for (const typed of ['699', '']) fireEvent.changeText(screen.getByLabelText(PAYOUT), typed);
  profile = () => json({ momo_phone_e164: '+237699000008' });
  await press('Retry');
  expect(payoutNumber()).toBe('+237699000008');
});

test('a profile that comes after a lost answer does not make the next press another withdrawal', async () => {
  const profile = late();
  server.answer = ({ method, address }) => {
    if (method === 'POST') return json(null, 500);
    return address.endsWith('/profile') ? profile.answer : json([]);
  };
  renderRouter({ index: () => <WithdrawalForm onAccepted={() => {}} /> });
  fireEvent.changeText(await screen.findByLabelText('Amount in FCFA'), '5000');
  // The same number as the session's, but typed with spaces. Being typed, it must outlast the
  // other number that the profile brings between the two presses.
  fireEvent.changeText(screen.getByLabelText(PAYOUT), '677 10 00 03');
  await press();
  await profile.send(json({ momo_phone_e164: '+237699000008' }));
  await press();

  const [first, second] = server.sent.filter(({ method }) => method === 'POST');
  // The same body and the same key mark the second press as a repeat of the first order, not as
  // another withdrawal.
  expect(second?.body).toEqual(first?.body);
  expect(second?.headers.get('Idempotency-Key')).toBe(first?.headers.get('Idempotency-Key'));
});
