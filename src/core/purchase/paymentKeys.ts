import { randomUuid } from '@/platform/random';
import { inTurn } from '../inTurn';
import { SecureJson } from '../secureJson';
import { latestOf } from './notesById';

const ITEM = 'velmora.payment_attempt_keys';
const MAX_SLOTS = 20;

/** The UUID of each payment slot, the oldest slot first. */
export type AttemptKeys = Readonly<Record<string, string>>;

export const digits = (phone: string) => phone.replace(/\D/g, '');

/** By it a number is known for the same: the country may be left out. */
export const ownDigits = (phone: string) => digits(phone).replace(/^237/, '');

/** How a server writes the digits that it hides. */
const MASK = /[•*x]/i;
const isMasked = (shown: string) => MASK.test(shown);

/** Whether the server may mean this number. Of a masked one the digits after the mask have to do. */
export const isSameNumber = (shown: string, phone: string): boolean =>
  isMasked(shown)
    ? digits(phone).endsWith(digits(shown.split(MASK).at(-1) ?? ''))
    : ownDigits(shown) === ownDigits(phone);

/** What makes two payment requests the same payment. The number may be written with or without blanks. */
export function paymentAttemptSlot(
  proposalId: string,
  attempt: number,
  provider: string,
  phone: string,
): string {
  return `${proposalId}:${attempt}:${provider}:${digits(phone)}`;
}

export function paymentIdempotencyKey(uuid: string): string {
  return `pay:${uuid}`.slice(0, 128);
}

export function rememberAttemptKey(
  keys: AttemptKeys,
  slot: string,
  uuid: string,
  limit = MAX_SLOTS,
): AttemptKeys {
  const others = Object.entries(keys).filter(([held]) => held !== slot);
  return Object.fromEntries([...others, [slot, uuid] as const].slice(-limit));
}

export function forgetProposalSlots(keys: AttemptKeys, proposalId: string): AttemptKeys {
  return Object.fromEntries(Object.entries(keys).filter(([slot]) => !slot.startsWith(`${proposalId}:`)));
}

// A key that got lost between a read and a write would let somebody pay twice.
const oneByOne = inTurn();
/** Read once in a run, so that keys count even if the phone could not store them. */
let known: AttemptKeys | null = null;

/** Fails when the phone cannot be read just now: a key that is there but not found would be made anew. */
async function read(): Promise<AttemptKeys> {
  known ??= (await SecureJson.find<AttemptKeys>(ITEM)) ?? {};
  return known;
}

/** The idempotency keys of payments. By the same key the server knows a repeated request from a new payment. */
export const PaymentAttemptKeys = {
  /** The slot's key, made the first time. */
  forSlot: (slot: string): Promise<string> =>
    oneByOne(async () => {
      const keys = await read();
      const uuid = keys[slot] || randomUuid();
      if (uuid !== keys[slot]) {
        known = rememberAttemptKey(keys, slot, uuid);
        await SecureJson.write(ITEM, latestOf(known)).catch(() => {});
      }
      return paymentIdempotencyKey(uuid);
    }),

  /** Forgets the keys of a proposal that is paid. */
  forgetProposal: (proposalId: string): Promise<void> =>
    oneByOne(async () => {
      const keys = await read();
      const left = forgetProposalSlots(keys, proposalId);
      const count = Object.keys(left).length;
      if (count === Object.keys(keys).length) return;
      known = left;
      await (count === 0 ? SecureJson.remove(ITEM) : SecureJson.write(ITEM, left));
    }),

  clear: (): Promise<void> =>
    oneByOne(async () => {
      known = {};
      await SecureJson.remove(ITEM);
    }),
};
