/*
 * Runs payRenewal against a scripted server while application A already stands for the same policy
 * year as the new offer B. SameCover is filled first to link the two, then the tests vary how the
 * server refuses A and which payments the account lists. The outcome is either a payment for B or
 * a rejection.
 */
import { memoriesOfPerson } from '@/core/forgetting';
import { SameCover } from '@/core/purchase/sameCover';
import { json, testServer } from '@/core/testServer';
import { MaybePaidError } from '@/features/purchase/payment/samePurchase';
import { payRenewal } from './payRenewal';

const server = testServer();
// Notes and denials of one test must not reach the next.
beforeEach(() => {
  for (const forget of memoriesOfPerson()) forget();
});

const prompt = { id: 'old', proposal_id: 'A', status: 'PENDING_CUSTOMER' };
const started = { id: 'new', proposal_id: 'B', status: 'PENDING_CUSTOMER' };

/** By offer B, after A was made for the same year. `refusal` is all that the server says of A. */
async function renew(refusal: number, payments: readonly object[]) {
  const year = { id: 'policy', coverage_ends_at: '2027-01-04' };
  await SameCover.noteRenewal('quote A', year);
  await SameCover.note('A', 'quote A');
  await SameCover.noteRenewal('quote B', year);
  // The order matters: A is matched before the general proposals branch, which would answer for it
  // with B, and /payments is compared whole so that longer addresses pass on to the branches
  // below.
  server.answer = ({ address, method }) => {
    if (address === '/payments') return json(started);
    if (address.startsWith('/mobile/payments')) return json(payments);
    if (/^\/(proposals|mobile\/purchases)\/A/.test(address)) return json({}, refusal);
    if (address.startsWith('/proposals')) return json({ id: 'B', status: 'APPROVED', offer_id: 'offer B' });
    if (address.includes('/purchases/')) return json({}, 404);
    return method === 'POST' ? json({}) : json(prompt);
  };
  const offer = { id: 'offer B' };
  const result = { quote: { id: 'quote B' }, offers: [offer] };
  return payRenewal({ result, offer, provider: 'mtn_momo', phone: '+237677000001' });
}

// Only GET requests may have gone out, so neither an application nor a charge was sent.
test('nobody renews anew while the account shows money on its way for the same year', async () => {
  await expect(renew(500, [{ ...prompt, status: 'PROCESSING' }])).rejects.toThrow();
  expect(server.sent.every(({ method }) => method === 'GET')).toBe(true);
});

test.each([
  ['that the server refuses for good', 403, []],
  ['that is gone, with a prompt that nobody has answered', 404, [prompt]],
])('an earlier application %s keeps nobody from renewing', async (_, refusal, payments) => {
  expect(await renew(refusal, payments)).toEqual({ proposalId: 'B', screen: '/payment' });
});

// Denying the question has to outlast the call: the second attempt meets the same server answers
// and goes through.
test('an unanswered prompt of an application that the server refuses is put to the person', async () => {
  const question = await renew(410, [prompt]).catch((error) => error);
  expect(question).toBeInstanceOf(MaybePaidError);
  question.deny();
  expect(await renew(410, [prompt])).toEqual({ proposalId: 'B', screen: '/payment' });
});
