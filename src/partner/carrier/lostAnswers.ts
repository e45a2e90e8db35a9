import { isUnclear } from '@/core/api/calls';

interface Decision<Record> {
  send: () => Promise<Record>;
  /** The record as the server has it. */
  read: () => Promise<Record>;
  show: (record: Record) => void;
  /** Whether the record still waits for this decision. */
  isOpen: (record: Record) => boolean;
}

/** Sends a decision. One whose answer is lost may have been taken: then the record says so, and nothing failed. */
export async function decide<Record>({ send, read, show, isOpen }: Decision<Record>): Promise<void> {
  try {
    show(await send());
  } catch (error) {
    if (!isUnclear(error)) throw error;
    const record = await read().catch(() => null);
    if (record) show(record);
    if (!record || isOpen(record)) throw error;
  }
}

/**
 * The answer of a decision that the record itself does not hold. When it was lost and the decision taken, the
 * same write is sent again: it carries the same key, and the server repeats what it said.
 */
export async function answerOf<Answer>(
  send: () => Promise<Answer>,
  isTaken: () => Promise<boolean>,
): Promise<Answer> {
  try {
    return await send();
  } catch (error) {
    if (!isUnclear(error) || !(await isTaken().catch(() => false))) throw error;
    return send();
  }
}
