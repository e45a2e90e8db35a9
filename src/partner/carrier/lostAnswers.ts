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
 * same write is sent again: it carries the same key, and the server repeats what it said. If that is lost too, the
 * record is shown as it was read: it no longer waits.
 */
export async function answerOf<Answer, Record>({
  send,
  read,
  show,
  isOpen,
}: Omit<Decision<Record>, 'send'> & { send: () => Promise<Answer> }): Promise<Answer> {
  try {
    return await send();
  } catch (error) {
    if (!isUnclear(error)) throw error;
    const record = await read().catch(() => undefined);
    if (record === undefined || isOpen(record)) throw error;
    return send().catch(() => {
      show(record);
      // Not what the repeat was refused for: nobody gives a code for a decision that was taken.
      throw error;
    });
  }
}
