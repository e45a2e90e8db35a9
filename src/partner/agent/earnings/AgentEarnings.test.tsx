/*
 * Runs the wallet screen against a test server to check that the withdrawable sum ignores the
 * chosen period, and that a failed reload is announced.
 */
import { act } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter, screen } from 'expo-router/testing-library';
import { noteChange } from '@/core/changes';
import { json, testServer } from '@/core/testServer';
import AgentEarnings from '@/routes/agent/wallet';

const server = testServer();

test('an agent reads what she can withdraw, whatever the period, and when it may be out of date', async () => {
  // Accrued in 2020, outside the period shown: the "Available" figure is 0, yet 900_000 less the
  // 500_000 being withdrawn leaves 400_000 minor units, 4 000 FCFA.
  const earned = { status: 'AVAILABLE', amount_minor: 900_000, accrued_at: '2020-01-05T09:00:00Z' };
  let withdrawals = () => json([{ id: 'sent', status: 'PROCESSING', amount_minor: 500_000 }]);
  server.answer = ({ address }) => {
    if (address.endsWith('/withdrawals')) return withdrawals();
    return json(address.endsWith('/commissions') ? [{ id: 'old', ...earned }] : []);
  };
  renderRouter({ _layout: () => <Stack />, index: AgentEarnings, elsewhere: () => null });
  expect(await screen.findByText(/^Available to withdraw: 4.000 FCFA$/)).toBeVisible();
  expect(screen.getByRole('button', { name: /^Available: 0 FCFA/ })).toBeVisible();
  expect(screen.queryAllByRole('alert')).toEqual([]);

  // The server calls `withdrawals` anew at each request, so reassigning it makes the next load
  // fail.
  withdrawals = () => json(null, 500);
  act(() => router.push('/elsewhere' as never));
  // Noted while another screen is in front, so that coming back reloads both lists; one failure
  // must give exactly one warning.
  noteChange(['withdrawals', 'commissions']);
  await act(async () => router.back());
  expect(await screen.findAllByText(/may be out of date/)).toHaveLength(1);
});
