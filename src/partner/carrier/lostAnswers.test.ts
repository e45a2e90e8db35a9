import { ApiError } from '@/core/apiError';
import { answerOf, decide } from './lostAnswers';

const lost = () => Promise.reject(new ApiError(0, 'NETWORK_UNAVAILABLE', ''));
const refused = () => Promise.reject(new ApiError(403, 'AUTHORITY_EXCEEDED', ''));

test.each([
  ['a lost answer to a decision that was taken is no failure', lost, 'APPROVED', ['APPROVED'], true],
  ['one that was not taken is', lost, 'PENDING', ['PENDING'], false],
  ['a refusal is, whatever others have decided meanwhile', refused, 'APPROVED', [], false],
])('%s', async (_, send, status, expected, isTaken) => {
  const shown: string[] = [];
  const done = decide({
    send,
    read: async () => status,
    show: (record: string) => void shown.push(record),
    isOpen: (record) => record === 'PENDING',
  }).then(
    () => true,
    () => false,
  );
  expect([await done, shown]).toEqual([isTaken, expected]);
});

test('the answer to a decision that was taken is asked for again', async () => {
  const send = jest.fn().mockImplementationOnce(lost).mockResolvedValue('POL-1');
  expect(await answerOf(send, async () => true)).toBe('POL-1');
  await expect(answerOf(lost, async () => false)).rejects.toMatchObject({ status: 0 });
});
