import { randomUuid } from '@/platform/random';
import { inTurn } from './inTurn';
import { digits } from './paymentKeys';
import { SecureJson } from './secureJson';
import { useSession } from './session';

const ITEM = 'velmora.withdrawal_keys';
const KEPT_MS = 86_400_000;

export interface WithdrawalOrder {
  readonly amount_minor: number;
  readonly provider: string;
  readonly destination_phone: string;
}

interface Sent {
  readonly key: string;
  readonly order: WithdrawalOrder;
  readonly since: number;
}

type Keys = Readonly<Record<string, Sent>>;

/** Two agents can share a phone, and one agent can have two employers. The country may be left out of a number. */
const slotOf = ({ amount_minor, provider, destination_phone }: WithdrawalOrder) => {
  const earner = useSession.getState().activeWorkspace?.membership_id;
  return [earner, amount_minor, provider, digits(destination_phone).replace(/^237/, '')].join(':');
};

// A key that got lost between a read and a write would pay somebody twice.
const oneByOne = inTurn();
/** Read once in a run, so that keys count even if the phone could not store them. */
let known: Keys | null = null;

/** Fails when the phone cannot be read just now: a key that is there but not found would be made anew. */
async function read(): Promise<Keys> {
  known ??= (await SecureJson.find<Keys>(ITEM)) ?? {};
  return Object.fromEntries(Object.entries(known).filter(([, { since }]) => Date.now() - since < KEPT_MS));
}

/**
 * The idempotency keys of withdrawals that the server has not clearly answered. The same amount to the same
 * wallet keeps its key for a day, also over a security code, a restart and signing out: else it would be paid out
 * twice.
 */
export const WithdrawalKeys = {
  /** Also gives the order in its first writing: a server may refuse a known key with another body. */
  forOrder: (order: WithdrawalOrder): Promise<Sent> =>
    oneByOne(async () => {
      const keys = await read();
      const slot = slotOf(order);
      const sent = { key: randomUuid(), order, ...keys[slot], since: Date.now() };
      known = { ...keys, [slot]: sent };
      await SecureJson.write(ITEM, known).catch(() => {});
      return sent;
    }),

  /** The server has accepted or refused the order: the next one like it is another withdrawal. */
  forget: (order: WithdrawalOrder): Promise<void> =>
    oneByOne(async () => {
      const { [slotOf(order)]: _, ...others } = await read();
      known = others;
      await SecureJson.write(ITEM, known).catch(() => {});
    }),
};
