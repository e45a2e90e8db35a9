import type { Box } from '../box';
import { paymentById, payments } from '../market/payments';
import type { Server } from './badNetwork';
import type { Dice } from './dice';

type Sent = Readonly<Record<string, unknown>>;

/** What is sent in place of a record. */
type Say = (record: Sent, box: Box) => Sent | Response;

type Habit = readonly [name: string, path: RegExp, say: Say];

/** They exclude each other: a server has one of them at most. */
export type Habits = readonly [Habit, ...Habit[]];

const APPLICATIONS = /\/proposals(\/[^/]+)?$/;
const PAYMENTS = /\/payments(\/[^/]+(\/initiate|\/retry)?)?$/;
const PURCHASES = /\/purchases\/[^/]+\/status$/;

const refuse = (status: number, code: string) => Response.json({ errors: [{ code }] }, { status });

const pickMembers =
  (isSent: (member: string) => boolean): Say =>
  (record) =>
    Object.fromEntries(Object.entries(record).filter(([member]) => isSent(member)));
const only = (...members: string[]) => pickMembers((member) => members.includes(member));
const without = (missing: string) => pickMembers((member) => member !== missing);

const inWords =
  (word: (status: string) => string | undefined): Say =>
  (record) =>
    typeof record.status === 'string' ? { ...record, status: word(record.status) ?? record.status } : record;

const when =
  (status: RegExp, say: Say): Say =>
  (record, box) =>
    status.test(String(record.status)) ? say(record, box) : record;
const UNPAID = /^PAYMENT_(PROCESSING|FAILED)$/;

/** A later payment is no news to the purchase before that has paid. */
const failureBefore: Say = (record, box) => {
  const latest = paymentById(box, String((record.payment as Sent).id));
  const earlier = payments(box).slice(0, payments(box).indexOf(latest));
  const failed = earlier.findLast(
    ({ proposal_id, status }) => proposal_id === latest.proposal_id && status === 'FAILED',
  );
  return failed ? { ...record, status: 'PAYMENT_FAILED', payment: { id: failed.id } } : record;
};

/** The oldest application of whoever buys. */
const refusesOldest = (status: number): Habit => [
  `proposal-1 is refused with ${status} once it is issued`,
  /\/(proposals|purchases)\/proposal-1(\/status)?$/,
  when(/ISSUED$/, () => refuse(status, 'REFUSED')),
];

/** What servers may leave out, or say in other words, while somebody buys. */
export const PURCHASE_HABITS: readonly Habits[] = [
  [refusesOldest(403), refusesOldest(410), refusesOldest(500)],
  [
    ['a purchase is not found before it is paid', PURCHASES, when(UNPAID, () => refuse(404, 'NOT_FOUND'))],
    ['a purchase tells of the failure before its payment', PURCHASES, when(UNPAID, failureBefore)],
  ],
  [
    ['a purchase names its payment once that has paid', PURCHASES, when(UNPAID, without('payment'))],
    ['a purchase names no payment', PURCHASES, without('payment')],
  ],
  [
    [
      'a purchase without a policy is refused',
      PURCHASES,
      when(/ISSUANCE_FAILED/, () => refuse(409, 'PAYMENT_OK_ISSUANCE_FAILED')),
    ],
    [
      'a purchase without a policy is ISSUANCE_FAILED',
      PURCHASES,
      inWords((status) => status.replace('PAYMENT_OK_', '')),
    ],
  ],
  [['a purchase has no status', PURCHASES, without('status')]],
  [
    ['lists and new applications hold an id and a status', /\/proposals$/, only('id', 'status')],
    ['a new application holds its id', /\/v1\/proposals$/, only('id')],
  ],
  [['an application has no date', APPLICATIONS, without('created_at')]],
  [
    [
      'applications are in other words',
      APPLICATIONS,
      inWords((status) => ({ APPROVED: 'PAYMENT_PENDING', PAID: 'ISSUED' })[status]),
    ],
  ],
  ...['policy_id', 'created_at', 'updated_at', 'provider'].map(
    (member): Habits => [[`a payment has no ${member}`, PAYMENTS, without(member)]],
  ),
  [
    // While it waits, nobody could tell whether another order would ask the same person twice.
    [
      'a payment that has ended has no payer_phone_e164',
      PAYMENTS,
      when(/^(SUCCEEDED|FAILED|EXPIRED|CANCELLED)$/, without('payer_phone_e164')),
    ],
  ],
  [['a payment that failed is cancelled', PAYMENTS, inWords((status) => ({ FAILED: 'CANCELLED' })[status])]],
  [
    [
      'words are in lower case',
      /\/(proposals|payments|purchases)(\/|$)/,
      inWords((status) => status.toLowerCase()),
    ],
  ],
];

/** All servers have the habits with these words in their name, and no others: `CHAOS_HABIT='no status'`. */
const { CHAOS_HABIT } = process.env;

function chosenFrom(habits: readonly Habits[], { chance, pick }: Dice): readonly Habit[] {
  if (CHAOS_HABIT) return habits.flat().filter(([name]) => name.includes(CHAOS_HABIT));
  return chance(1 / 3) ? habits.filter(() => chance(0.3)).map(pick) : [];
}

/** In one life of three, a server that leaves members out and uses other words, as it may. It keeps to its habits. */
export function terseServer(server: Server, box: Box, dice: Dice, habits: readonly Habits[]) {
  const own = chosenFrom(habits, dice);
  return {
    habits: own.map(([name]) => name),
    async fetch(request: Request): Promise<Response> {
      const answer = await server(request);
      const { pathname } = new URL(request.url);
      const shown = own.filter(([, path]) => path.test(pathname));
      if (!answer.ok || shown.length === 0) return answer;
      const { data, ...rest } = await answer.json();
      const say = (record: Sent) =>
        shown.reduce<Sent | Response>(
          (said, [, , next]) => (said instanceof Response ? said : next(said, box)),
          record,
        );
      const said = Array.isArray(data) ? data.map(say) : say(data);
      return said instanceof Response
        ? said
        : Response.json({ ...rest, data: said }, { status: answer.status });
    },
  };
}
