import { randomUuid } from '@/platform/random';
import { inTurn } from '../inTurn';
import { orTellPerson } from '../secureJson';
import { useSession } from '../session';
import { wholeJson } from '../wholeJson';
import { isSameNumber, ownDigits } from './paymentKeys';

export interface WithdrawalOrder {
  readonly amount_minor: number;
  readonly provider: string;
  readonly destination_phone: string;
}

/** A withdrawal as the server lists it. */
type Listed = { readonly id: string } & { readonly [Fact in keyof WithdrawalOrder]?: unknown };

export interface SentWithdrawal {
  readonly key: string;
  readonly order: WithdrawalOrder;
  /** The withdrawals like it that there were before it. */
  readonly before: readonly string[];
  /** By the phone's clock. */
  readonly at?: string;
  /** The server says that it has had this order, but does not list it. */
  readonly isUnlisted?: boolean;
  /** The agent knows that it has no answer, and has ordered the same amount to another wallet. */
  readonly isPassedOver?: boolean;
}

type Order = Omit<Listed, 'id'>;

/** By it an order is known for the same. */
export const termsOf = ({ amount_minor, provider, destination_phone }: Order) =>
  [amount_minor, provider, ownDigits(String(destination_phone))].join(':');

/** Where the server masks the number, amount, operator and its last digits have to do. */
function isLike(order: WithdrawalOrder, listed: Listed): boolean {
  const { destination_phone } = order;
  return (
    isSameNumber(String(listed.destination_phone), destination_phone) &&
    termsOf(order) === termsOf({ ...listed, destination_phone })
  );
}

/** Whether this is what the order has led to. */
export const isOutcomeOf = ({ order, before }: SentWithdrawal, withdrawal: Listed): boolean =>
  isLike(order, withdrawal) && !before.includes(withdrawal.id);

/** Whose the withdrawals are: two agents can share a phone, and one agent can have two employers. */
export const earner = () => `${useSession.getState().activeWorkspace?.membership_id ?? ''}:`;

// A key that got lost between a read and a write would pay somebody twice.
const oneByOne = inTurn();

/** The keys that have ended, also where the phone could not forget them. */
const over = new Set<string>();

const keys = wholeJson<Record<string, SentWithdrawal>>('velmora.withdrawal_keys');
const read = async () => Object.entries((await keys.find()) ?? {});
const isOpen = ([, { key }]: readonly [string, SentWithdrawal]) => !over.has(key);

const end = (isOver: (sent: SentWithdrawal, slot: string) => boolean): Promise<void> =>
  oneByOne(async () => {
    const stored = await read();
    for (const [slot, sent] of stored) if (isOver(sent, slot)) over.add(sent.key);
    const open = stored.filter(isOpen);
    if (open.length < stored.length) await keys.write(Object.fromEntries(open));
  });

/**
 * The withdrawals that an agent has ordered and of which she does not know yet what became. Until she does, each
 * keeps its idempotency key, also over a security code, a restart and signing out: else it would be paid out twice.
 */
export const WithdrawalKeys = {
  open: (own: string): Promise<readonly SentWithdrawal[]> =>
    orTellPerson(
      oneByOne(async () =>
        (await read()).filter((each) => isOpen(each) && each[0].startsWith(own)).map(([, sent]) => sent),
      ),
    ),

  /**
   * Also gives the order in its first writing: a server may refuse a known key with another body. Fails when the
   * phone cannot keep the key: after a restart the order would be sent as another one.
   */
  forOrder: (
    own: string,
    order: WithdrawalOrder,
    history: () => Promise<readonly Listed[]>,
  ): Promise<SentWithdrawal> =>
    oneByOne(async () => {
      const slot = own + termsOf(order);
      const open = Object.fromEntries((await orTellPerson(read())).filter(isOpen));
      const known = open[slot];
      if (known) return known;
      const before = (await history()).filter((each) => isLike(order, each)).map(({ id }) => id);
      const sent = { key: randomUuid(), order, before, at: new Date().toISOString() };
      await orTellPerson(keys.write({ ...open, [slot]: sent }));
      return sent;
    }),

  note: (key: string, facts: Pick<SentWithdrawal, 'isUnlisted' | 'isPassedOver'>): Promise<void> =>
    oneByOne(async () => {
      const stored = await read();
      const noted = stored.map(([slot, sent]) => [slot, sent.key === key ? { ...sent, ...facts } : sent]);
      await keys.write(Object.fromEntries(noted));
    }),

  /** The agent has read what became of it: the next order like it is another withdrawal. */
  forget: (key: string): Promise<void> => end((sent) => sent.key === key),

  /** The agent has opened this withdrawal: it may be the outcome of an order whose answer was lost. */
  opened: (withdrawal: Listed): Promise<void> => {
    const own = earner();
    return end((sent, slot) => slot.startsWith(own) && isOutcomeOf(sent, withdrawal));
  },
};
