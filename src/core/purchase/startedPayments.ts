import { notesById } from './notesById';

const { of, add, forget } = notesById('velmora.started_payments');

/**
 * The latest payment of each proposal. It stays when somebody signs out, unlike the keys: their prompt may
 * still be waiting on their phone, and a new key would be a second payment.
 */
export const StartedPayments = { of, add, forget };
