import { randomUuid } from '@/platform/random';
import { inTurn } from '../inTurn';
import { orTellPerson } from '../secureJson';
import { useSession } from '../session';
import { wholeJson } from '../wholeJson';
import { digits } from './paymentKeys';

export interface WithdrawalOrder {
  readonly amount_minor: number;
  readonly provider: string;
  readonly destination_phone: string;
}

/** A withdrawal as the server lists it. */
type Listed = { readonly id: string } & { readonly [Fact in keyof WithdrawalOrder]?: unknown };

interface Sent {
  readonly key: string;
  readonly order: WithdrawalOrder;
  /** The withdrawals like it that there were before it. */
  readonly before: readonly string[];
}

/** Two agents can share a phone, and one agent can have two employers. The country may be left out of a number. */
const slotOf = ({ amount_minor, provider, destination_phone }: Omit<Listed, 'id'>) => {
  const earner = useSession.getState().activeWorkspace?.membership_id;
  const phone = digits(String(destination_phone)).replace(/^237/, '');
  return [earner, amount_minor, provider, phone].join(':');
};

// A key that got lost between a read and a write would pay somebody twice.
const oneByOne = inTurn();

/** The keys that have ended, also where the phone could not forget them. */
const over = new Set<string>();

const keys = wholeJson<Record<string, Sent>>('velmora.withdrawal_keys');
const read = async () => Object.entries((await keys.find()) ?? {});

const isOpen = ([, { key }]: readonly [string, Sent]) => !over.has(key);

const end = (isOver: (slot: string, sent: Sent) => boolean): Promise<void> =>
  oneByOne(async () => {
    const stored = await read();
    for (const [slot, sent] of stored) if (isOver(slot, sent)) over.add(sent.key);
    const open = stored.filter(isOpen);
    if (open.length < stored.length) await keys.write(Object.fromEntries(open));
  });

/**
 * The idempotency keys of withdrawals of which the agent does not know yet what became of them. Until she does, the
 * same amount to the same wallet is the same order, also over a security code, a restart and signing out: else it
 * would be paid out twice.
 */
export const WithdrawalKeys = {
  /**
   * Also gives the order in its first writing: a server may refuse a known key with another body. Fails when the
   * phone cannot keep the key: after a restart the order would be sent as another one.
   */
  forOrder: (order: WithdrawalOrder, history: () => Promise<readonly Listed[]>): Promise<Sent> => {
    const slot = slotOf(order);
    return oneByOne(async () => {
      const open = Object.fromEntries((await orTellPerson(read())).filter(isOpen));
      const known = open[slot];
      if (known) return known;
      const before = (await history()).filter((each) => slotOf(each) === slot).map(({ id }) => id);
      const sent = { key: randomUuid(), order, before };
      await orTellPerson(keys.write({ ...open, [slot]: sent }));
      return sent;
    });
  },

  /** The agent has read that the order was accepted or refused: the next one like it is another withdrawal. */
  forget: (key: string): Promise<void> => end((_, sent) => sent.key === key),

  /** The agent has read these withdrawals: an order whose answer was lost may be a new one among them. */
  seen: (withdrawals: readonly Listed[]): Promise<void> =>
    end((slot, { before }) => withdrawals.some((each) => slotOf(each) === slot && !before.includes(each.id))),
};
