import { timeNow } from '../serverTime';
import { notesById } from './notesById';

const notes = notesById('velmora.started_payments');
/** No server takes longer to find what it has created. */
const FOUND_WITHIN_MS = 120_000;

/**
 * The latest payment of each proposal. It stays when somebody signs out, unlike the keys: their prompt may
 * still be waiting on their phone, and a new key would be a second payment.
 */
export const StartedPayments = {
  forget: notes.forget,
  add: (proposalId: string, id: string): Promise<void> => notes.add(proposalId, `${id} ${timeNow()}`),

  /** `isNew`: the server may still have to find it. */
  async of(proposalId: string): Promise<{ id?: string; isNew: boolean }> {
    const [id, at] = (await notes.of(proposalId))?.split(' ') ?? [];
    return { id, isNew: timeNow() - Number(at) < FOUND_WITHIN_MS };
  },
};
