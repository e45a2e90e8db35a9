/*
 * Checks, against a test server, that a suspended colleague's earlier state stays hidden while the
 * new one fails to load or is still on its way. The steps build on each other: first load,
 * suspension, failed reload, retry, late answer.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useSession } from '@/core/session';
import { json, testServer } from '@/core/testServer';
import { StaffSecurityCard } from './StaffSecurityCard';

const server = testServer();
const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));
const button = (name: string) => screen.queryByRole('button', { name });

test('whoever was suspended is not shown as before while that is loaded again', async () => {
  useSession.setState({ activeWorkspace: { permissions: ['*'] } as never });
  let state = () => json({ security_state: 'NORMAL' });
  server.answer = ({ method }) => (method === 'POST' ? json({}) : state());
  render(<StaffSecurityCard userId="grace" isMe={false} onChanged={async () => {}} />);
  fireEvent.changeText(await screen.findByLabelText('Reason'), 'Phone stolen');

  // Swapped before the press: the suspension itself still succeeds, and the reload right after it
  // has to fail.
  state = () => json({}, 500);
  await press('Suspend access');
  expect(await screen.findByText('Access suspended and sessions signed out.')).toBeTruthy();
  expect(button('Suspend access')).toBeNull();

  // The reply to the retry is held back until `answer` is called, which makes the loading moment
  // long enough to be checked.
  let answer = () => {};
  server.answer = () =>
    new Promise<Response>((resolve) => {
      answer = () => resolve(json({ security_state: 'SUSPENDED' }));
    });
  await press('Retry');
  expect(screen.queryByText('Normal')).toBeNull();
  expect(button('Suspend access')).toBeNull();
  await act(async () => answer());
  expect(await screen.findByText('Suspended')).toBeTruthy();
});
