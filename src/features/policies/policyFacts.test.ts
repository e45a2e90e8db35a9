/*
 * Checks what the app works out from a policy, such as how far its term has run, what its holder
 * may do with it and how its payments stand. Most of it is plain values in and out; the loading of
 * payments goes through a test server, whose answer is swapped between calls.
 */
import type { PolicyRecord } from '@/core/api/policies';
import { policyStatusInfo } from '@/core/domain/statuses';
import { json, testServer } from '@/core/testServer';
import type { Language } from '@/i18n/copyText';
import { translate } from '@/i18n/translate';
import type { Translator } from '@/i18n/useTranslation';
import { policyIdentity } from './policyIdentity';
import { loadPolicyPayments, paymentSummary } from './policyPayments';
import { policyRights } from './policyRights';
import { termProgress } from './termProgress';

const speaking = (language: Language) =>
  ({ language, t: (key, values) => translate(language, key, values) }) as Translator;
const english = speaking('en');

describe('the term', () => {
  // Counts days from 1 January 2027 in UTC, so day(365) is 1 January 2028, one full year later.
  const day = (days: number) => new Date(Date.UTC(2027, 0, 1 + days)).toISOString();

  // Ten days still count as one month, and five of them gone gives 0.5. The share stays between 0
  // and 1: day 400 of a 365-day term gives 1, and day 0 of a term that starts on day 5 gives 0.
  // Where start and end coincide, or the end is missing, the share is 0 and no number of months is
  // given.
  test.each<[string, string | null, string | null, number, object]>([
    ['a short one counts a month', day(0), day(10), 5, { share: 0.5, months: 1 }],
    ['a year', day(0), day(365), 400, { share: 1, months: 12 }],
    ['one that has not begun', day(5), day(35), 0, { share: 0, months: 1 }],
    ['one that ends before it starts', day(5), day(5), 6, { share: 0 }],
    ['one without an end', day(0), null, 6, { share: 0 }],
  ])('%s', (_, from, to, now, expected) => {
    expect(termProgress(from, to, Date.parse(day(now)))).toEqual(expected);
  });
});

describe('the kind of cover', () => {
  const covers = { coverages: [{ code: 'A' }, { code: 'B' }] };

  test.each<[string, Omit<PolicyRecord, 'id'>, string]>([
    [
      'the cover type',
      { terms_snapshot: { coverage_snapshot: { cover_type: 'THIRD_PARTY' } } },
      'Third party',
    ],
    ['the next name that is there', { terms_snapshot: { plan_name: '', line_code: 'HOME' } }, 'Home'],
    [
      'the number of covers',
      { proposal: { offer: { id: '1', coverage_snapshot: covers } } },
      '2 covers included',
    ],
    ['nothing', {}, '—'],
  ])('%s', (_, policy, expected) => {
    expect(policyIdentity({ id: 'p', ...policy }, english).coverLabel).toBe(expected);
  });

  test('speaks French where it is a product category', () => {
    const policy = { id: 'p', terms_snapshot: { line_code: 'HEALTH' } };
    expect(policyIdentity(policy, speaking('fr')).coverLabel).toBe('Santé');
  });
});

// Without allowed_actions the status decides. An empty list is not the same as none: it takes from
// an ACTIVE policy the rights that its status would give. Listing actions does not open them for a
// SUSPENDED one, and a status new to the app leaves just the last right.
test.each([
  ['ACTIVE', undefined, [true, true, true]],
  ['CANCELLATION_PENDING', undefined, [false, true, true]],
  ['EXPIRED', undefined, [true, false, true]],
  ['SUSPENDED', ['renew', 'file_claim'], [false, false, false]],
  ['ACTIVE', [], [false, false, false]],
  ['SOMETHING_NEW', undefined, [false, false, true]],
])('what a customer may do with a policy that is %s', (status, allowed_actions, expected) => {
  const rights = policyRights({ id: 'p', status, allowed_actions }, policyStatusInfo(status));
  // Compares by position, so the order in which policyRights returns its keys is part of this
  // test.
  expect(Object.values(rights)).toEqual(expected);
});

describe('the payments', () => {
  const server = testServer();
  const payment = (id: string, owner: object) => ({ id, ...owner });

  test('match by policy or application, on three pages at most', async () => {
    // 'a' belongs by its policy although its application differs, and 'c' by its application
    // alone. 'b' has a null proposal_id, which must not match a policy whose own is null.
    const pages = [
      [payment('a', { policy_id: 'p', proposal_id: 'other' }), payment('b', { proposal_id: null })],
      [payment('c', { proposal_id: 'q' })],
      [payment('d', { policy_id: 'other' })],
    ];
    // Claims nine pages whatever is asked for, so the three requests counted below show the limit
    // of the loader and not the end of the data.
    server.answer = ({ address }) => {
      const current_page = Number(/page=(\d+)/.exec(address)?.[1]);
      return new Response(
        JSON.stringify({ data: pages[current_page - 1] ?? [], meta: { current_page, last_page: 9 } }),
      );
    };
    const ids = async (policy: PolicyRecord) => (await loadPolicyPayments(policy)).map(({ id }) => id);
    expect(await ids({ id: 'p', proposal_id: 'q' })).toEqual(['a', 'c']);
    expect(server.sent).toHaveLength(3);
    expect(await ids({ id: 'p', proposal_id: null })).toEqual(['a']);
    server.answer = () => json([payment('e', { policy_id: 'p' })]);
    expect(await ids({ id: 'p' })).toEqual(['e']);
  });

  const made = (status: string, created_at?: string) => ({ id: status, status, created_at });

  // An empty list and undefined must read differently: the first means that nothing was paid, the
  // second that the answer is still awaited. A cancelled payment reads as pending, not as failed.
  test.each([
    ['the latest decides', [made('FAILED', '2027-01-01'), made('SUCCEEDED', '2027-01-02')], 'Up to date'],
    ['one without a date is the oldest', [made('SUCCEEDED'), made('FAILED', '2027-01-01')], 'Failed'],
    ['a cancelled one leaves it open', [made('CANCELLED', '2027-01-01')], 'Payment pending'],
    ['none', [], 'No payment recorded'],
    ['not known yet', undefined, 'Loading payments…'],
  ])('%s', (_, payments, expected) => {
    expect(paymentSummary(payments, english).label).toBe(expected);
  });
});
