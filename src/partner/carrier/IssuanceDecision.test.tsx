/*
 * Takes an approval from the first press to its confirmation, against a server that answers null
 * where a policy is expected.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { json, testServer } from '@/core/testServer';
import { IssuanceDecision } from './IssuanceDecision';

const server = testServer();
/**
 * The async act lets pending promises and state updates settle, so the next press can find a
 * button that this one brought up.
 */
const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));

// Without a policy the number becomes an empty string and the general message is used. The single
// request shows that the approval was not sent twice.
test('a policy whose answer does not name it is issued all the same', async () => {
  server.answer = () => json(null);
  const onDecided = jest.fn(async () => {});
  const item = { id: 'case-1', status: 'PENDING', capabilities: ['approve'] } as never;
  render(<IssuanceDecision item={item} show={() => {}} onDecided={onDecided} />);
  await press('Approve and issue');
  await press('Confirm');
  expect(server.sent).toHaveLength(1);
  expect(onDecided).toHaveBeenCalledWith('Policy issued.', '');
});
