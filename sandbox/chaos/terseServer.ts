/*
 * Wraps a server so that its successful answers leave members out, use other words, lag behind or
 * turn into refusals. A habit joins a pattern for the method and path with a function that
 * rewrites one record, and sometimes one that rearranges the list. The habits are drawn once, when
 * the server is wrapped; after that, fetch sends a request on, runs each record through the habits
 * that match, and builds a new answer from what is left. The order of the habit lists matters,
 * because a habit sees what the ones before it have made of the record.
 */
import type { Box } from '../box';
import { paymentById, payments } from '../market/payments';
import { proposalById } from '../market/proposals';
import type { Server } from './badNetwork';
import type { Dice } from './dice';

type Sent = Readonly<Record<string, unknown>>;

/** What is sent in place of a record. Null: nobody hears of it yet. */
type Say = (record: Sent, box: Box) => Sent | Response | null;

/** Which requests are answered so: `GET /path`. */
type Habit = readonly [name: string, request: RegExp, say: Say, arrange?: (list: Sent[]) => Sent[]];

/** They exclude each other: a server has one of them at most. */
export type Habits = readonly [Habit, ...Habit[]];

/**
 * Fits the list and a single application, but nothing below one, such as `/proposals/x/status`.
 * The patterns leave the start of the path open, so any prefix will do.
 */
const APPLICATIONS = /\/proposals(\/[^/]+)?$/;
const PAYMENTS = /\/payments(\/[^/]+(\/initiate|\/retry)?)?$/;
const OWN_PAYMENTS = /GET .*\/mobile\/payments$/;
const PURCHASES = /\/purchases\/[^/]+\/status$/;
const POLICIES = /\/mobile\/wallet$/;

/**
 * Makes a new Response at each call, since a body can be read only once.
 */
const refuse = (status: number, code: string) => Response.json({ errors: [{ code }] }, { status });

const pickMembers =
  (isSent: (member: string) => boolean): Say =>
  (record) =>
    Object.fromEntries(Object.entries(record).filter(([member]) => isSent(member)));
const only = (...members: string[]) => pickMembers((member) => members.includes(member));
const without = (missing: string) => pickMembers((member) => member !== missing);

/**
 * Rewords the status and the named members. Where `word` knows no other word, the old one stays:
 * with a table that holds just FAILED, SUCCEEDED is left as it is. Members that are absent or not
 * text are not touched.
 */
const inWords =
  (word: (said: string) => string | undefined, ...members: string[]): Say =>
  (record) => {
    const inOthers = [...members, 'status'].flatMap((member) => {
      const said = record[member];
      return typeof said === 'string' ? [[member, word(said) ?? said]] : [];
    });
    return { ...record, ...Object.fromEntries(inOthers) };
  };
const toLowerCase = (said: string) => said.toLowerCase();
/**
 * Keeps the last three digits: +237677100208 becomes +237 6•• ••• 208.
 */
const masked =
  (member: string): Say =>
  (record) => ({ ...record, [member]: `+237 6•• ••• ${String(record[member]).slice(-3)}` });

/**
 * Looks at the status as earlier habits have left it. The conditions are written in capitals, so
 * the habit that puts words in lower case has to come after them in the list.
 */
const when =
  (status: RegExp, say: Say): Say =>
  (record, box) =>
    status.test(String(record.status)) ? say(record, box) : record;
/**
 * Anchored at both ends, so that PAYMENT_OK_ISSUANCE_FAILED, which is paid, does not fit.
 */
const UNPAID = /^PAYMENT_(PROCESSING|FAILED)$/;

/** A later payment is no news to the purchase before that has paid. */
const failureBefore: Say = (record, box) => {
  // Needs the payment in the record, so this habit has to stand before those that leave `payment`
  // out.
  const latest = paymentById(box, String((record.payment as Sent).id));
  // Takes the order of the box's list as the order of the payments, and finds the nearest failure
  // before the latest one for the same application. Without such a failure the record stays as it
  // is.
  const earlier = payments(box).slice(0, payments(box).indexOf(latest));
  const failed = earlier.findLast(
    ({ proposal_id, status }) => proposal_id === latest.proposal_id && status === 'FAILED',
  );
  return failed ? { ...record, status: 'PAYMENT_FAILED', payment: { id: failed.id } } : record;
};

/** The payment of a renewal belongs to the policy that it is to renew. */
const renewedPolicy: Say = (record, box) => {
  // Asks the box for the application, because an earlier habit may have taken `proposal_id` out of
  // the record.
  const { renews } = proposalById(box, paymentById(box, String(record.id)).proposal_id);
  // A policy that the payment already names wins. Without a renewal the member is null, not
  // absent.
  return { ...record, policy_id: record.policy_id ?? renews?.policy_id ?? null };
};

/** What has just been written need not be there to be read. */
const onceItIsKnown: Say = (record, box) =>
  box.now() - Date.parse(String(record.created_at)) < 3_000 ? null : record;

/**
 * The status that is shown in place of one that is too new. A status that is not in this table,
 * such as CREATED, is shown unchanged.
 */
const BEFORE: Readonly<Record<string, string>> = {
  PENDING_CUSTOMER: 'CREATED',
  PROCESSING: 'PENDING_CUSTOMER',
  SUCCEEDED: 'PROCESSING',
  FAILED: 'PENDING_CUSTOMER',
};

/** Lists as they were some seconds ago. */
const behind = (seconds: number): Habit => [
  `lists are ${seconds} s behind`,
  /GET .*\/mobile\/(payments|wallet)$/,
  (record, box) => {
    // A date that an earlier habit has left out parses to NaN, which is not below any limit, so
    // such a record counts as old.
    const isNew = (at: unknown) => box.now() - Date.parse(String(at)) < seconds * 1_000;
    const { created_at, updated_at, status } = record;
    const before = isNew(updated_at) ? BEFORE[String(status)] : null;
    // With 3 seconds, a payment created 5 s ago that succeeded 1 s ago is still PROCESSING, and
    // one created 2 s ago is not listed yet.
    return isNew(created_at) ? null : { ...record, status: before ?? status };
  },
];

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
  ...['policy_id', 'updated_at', 'provider'].map(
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
  [
    ['an operator is in capitals', PAYMENTS, inWords((word) => word.toUpperCase(), 'provider')],
    ['an operator is in short', PAYMENTS, inWords((word) => word.replace(/_mo.*/, ''), 'provider')],
  ],
  [['a payment has a masked number', PAYMENTS, masked('payer_phone_e164')]],
  [['payments are listed without their application', OWN_PAYMENTS, without('proposal_id')]],
  [
    // Where both are so, nobody could tell which payment is the latest.
    ['a payment has no created_at', PAYMENTS, without('created_at')],
    ['payments are listed with the oldest first', OWN_PAYMENTS, (record) => record, (list) => list.reverse()],
  ],
  [['a new payment has no status', /POST .*\/v1\/payments$/, without('status')]],
  [['a payment names the policy that it is to renew', PAYMENTS, renewedPolicy]],
  [['a payment is not found in its first seconds', /GET .*\/payments(\/[^/]+)?$/, onceItIsKnown]],
  [['a payment that failed is cancelled', PAYMENTS, inWords((status) => ({ FAILED: 'CANCELLED' })[status])]],
  [['words are in lower case', /\/(proposals|payments|purchases)(\/|$)/, inWords(toLowerCase)]],
  [behind(1), behind(3), behind(8)],
  [
    ['policies answer 503', POLICIES, () => refuse(503, 'UNAVAILABLE')],
    ['policies answer 500', POLICIES, () => refuse(500, 'SERVER_ERROR')],
    ['a policy has no coverage_starts_at', POLICIES, without('coverage_starts_at')],
    ['a policy has no terms_snapshot', POLICIES, without('terms_snapshot')],
    ['a policy has no proposal_id', POLICIES, without('proposal_id')],
  ],
];

const OWN_WITHDRAWALS = /\/agent\/withdrawals$/;
/**
 * Fits the list of sales and whatever lies below it, while the pattern for policies fits their
 * list alone.
 */
const SALES = /\/agent\/sales(\/|$)/;
const BOOK = /\/agent\/policies$/;
const CLOSED: Say = () => refuse(403, 'FORBIDDEN');

/** What servers may leave out, or say in other words, while an agent sells and withdraws. */
export const AGENT_HABITS: readonly Habits[] = [
  [
    ['withdrawals are closed to her', /GET .*\/agent\/withdrawals$/, CLOSED],
    ['a withdrawal has no number', OWN_WITHDRAWALS, without('destination_phone')],
    ['a withdrawal has a masked number', OWN_WITHDRAWALS, masked('destination_phone')],
  ],
  [['a withdrawal has no operator', OWN_WITHDRAWALS, without('provider')]],
  [['a withdrawal has no status', OWN_WITHDRAWALS, without('status')]],
  [['a request to pay is answered without payment_status', /\/payment-request$/, without('payment_status')]],
  ...['status', 'product', 'policy_id'].map(
    (member): Habits => [[`a sale has no ${member}`, SALES, without(member)]],
  ),
  [
    ['policies are closed to her', BOOK, CLOSED],
    ...['status', 'coverage_ends_at', 'line_code', 'policy_number'].map(
      (member): Habit => [`a policy has no ${member}`, BOOK, without(member)],
    ),
  ],
  [
    [
      'words are in lower case',
      /\/agent\/(sales|policies|withdrawals)(\/|$)/,
      inWords(toLowerCase, 'payment_status'),
    ],
  ],
];

/** All servers have the habits that these words fit, and no others: `CHAOS_HABIT='no status|oldest first'`. */
const { CHAOS_HABIT } = process.env;

/**
 * Keeps the order of the lists, which is the order in which the habits are applied.
 */
function chosenFrom(habits: readonly Habits[], { chance, pick }: Dice): readonly Habit[] {
  // Takes whatever fits, even several of one group, and throws no dice. The same seed therefore
  // gives a different life with CHAOS_HABIT than without it.
  if (CHAOS_HABIT) return habits.flat().filter(([name]) => new RegExp(CHAOS_HABIT).test(name));
  // Each group joins in three times out of ten and then gives one of its habits: of ten groups,
  // about three on average.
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
      // The path comes without its query, so patterns that end in `$` also fit the pages of a
      // list.
      const shown = own.filter(([, asked]) => asked.test(`${request.method} ${pathname}`));
      // Failures and requests without a habit go back with their body unread. Below this the body
      // is used up, so a new answer has to be built.
      if (!answer.ok || shown.length === 0) return answer;
      const { data, ...rest } = await answer.json();
      // Hands the record from habit to habit. Once one of them hides or refuses it, the rest are
      // skipped, as they could not read a null or a Response.
      const say = (record: Sent) =>
        shown.reduce<ReturnType<Say>>(
          (said, [, , next]) => (said === null || said instanceof Response ? said : next(said, box)),
          record,
        );
      // A single record becomes a list of one, so that both kinds of answer take the same way.
      const said = [data].flat().map(say);
      const records = said.filter((each): each is Sent => each !== null && !(each instanceof Response));
      // A list is refused as a whole.
      const refusal = said.find((each) => each instanceof Response);
      // A single record that is hidden is not found, whereas a list whose records are all hidden
      // is still answered, as an empty list.
      const isMissing = !Array.isArray(data) && records.length === 0;
      // Whatever it leaves out, it tells the time.
      const { status, headers } = answer;
      // Has to come before the check for a hidden record: a refused single record leaves `records`
      // empty too, and its 403 would turn into a 404.
      if (refusal) return new Response(refusal.body, { status: refusal.status, headers });
      if (isMissing) return Response.json({ errors: [{ code: 'NOT_FOUND' }] }, { status: 404, headers });
      // Arranges what is left after the records have been rewritten. Reversing in place is
      // harmless, because `records` is an array of this call's own.
      const list = shown.reduce((rows, [, , , arrange]) => arrange?.(rows) ?? rows, records);
      return Response.json({ ...rest, data: Array.isArray(data) ? list : list[0] }, { status, headers });
    },
  };
}
