/*
 * Checks what becomes of a decision whose answer is lost, against a refusal that did arrive. Plain
 * strings stand for records, and `shown` collects in order what would be displayed.
 */
import { ApiError } from '@/core/apiError';
import { answerOf, decide } from './lostAnswers';

/**
 * Status 0 takes the unclear path, where the record is read; the 403 below is thrown on at once.
 */
const lost = () => Promise.reject(new ApiError(0, 'NETWORK_UNAVAILABLE', ''));
const refused = () => Promise.reject(new ApiError(403, 'AUTHORITY_EXCEEDED', ''));

test.each([
  ['a lost answer to a decision that was taken is no failure', lost, 'APPROVED', ['APPROVED'], true],
  ['one that was not taken is', lost, 'PENDING', ['PENDING'], false],
  ['a refusal is, whatever others have decided meanwhile', refused, 'APPROVED', [], false],
])('%s', async (_, send, status, expected, isTaken) => {
  const shown: string[] = [];
  // Both outcomes become a boolean, so one assertion covers success and failure.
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

test('the answer to a decision that was taken is asked for again, and if it never comes the record tells', async () => {
  const shown: string[] = [];
  const decision = {
    read: async () => 'ISSUED',
    show: (record: string) => void shown.push(record),
    isOpen: (record: string) => record === 'PENDING',
  };
  // Lost once, then answered: the repeat brings the number, and the record need not be shown.
  const send = jest.fn().mockImplementationOnce(lost).mockResolvedValue('POL-1');
  expect(await answerOf({ ...decision, send })).toBe('POL-1');
  expect(shown).toEqual([]);
  await expect(answerOf({ ...decision, send: lost })).rejects.toMatchObject({ status: 0 });
  expect(shown).toEqual(['ISSUED']);
  const expired = () => Promise.reject(new ApiError(401, 'STEP_UP_REQUIRED', ''));
  // Lost, then refused with 401: the caller still gets the first error, and the record is shown a
  // second time.
  const late = jest.fn(expired).mockImplementationOnce(lost);
  await expect(answerOf({ ...decision, send: late })).rejects.toMatchObject({ status: 0 });
  expect(shown).toEqual(['ISSUED', 'ISSUED']);
  // The record is still open, so nothing is sent again or shown.
  const untaken = { ...decision, read: async () => 'PENDING', send: lost };
  await expect(answerOf(untaken)).rejects.toMatchObject({ status: 0 });
  expect(shown).toEqual(['ISSUED', 'ISSUED']);
});
