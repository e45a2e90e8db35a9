/*
 * Measures how soon, and after how many requests, a payment is ordered once somebody presses to
 * pay, for customers with short and long histories. A case fills the sandbox market directly, then
 * signs the started app in over a mocked fetch that takes half a second to answer. Fake timers
 * drive the waiting, so time must be advanced while a promise is pending and before it is awaited,
 * or the test would hang.
 */
import { accounts, password } from '../accounts.json';
import type { Box } from '../box';
import { payments } from '../market/payments';
import { issuePolicy } from '../market/policies';
import { createProposal, moveTo, type Proposal } from '../market/proposals';
import { createQuote, rate } from '../market/quotes';
import { createSandbox } from '../sandbox';
import { startApp } from './person';

const CUSTOMER = 'customer-paul';
const PHONE = accounts.find(({ id }) => id === 'paul')?.phone ?? '';
const DAY = 86_400_000;
const ANSWER_MS = 500;
const ORDER = 'POST /api/v1/payments';

/**
 * A function, because these modules must be required after startApp has reset the registry, so
 * that they share its fresh session.
 */
const parts = () => ({
  ...(require('@/core/purchase/useInsurance') as typeof import('@/core/purchase/useInsurance')),
  ...(require('@/features/purchase/payment/payApplication') as typeof import('@/features/purchase/payment/payApplication')),
});

function applyFor(box: Box, registration_number: string): Proposal {
  const risk_facts = { make: 'TOYOTA', model: 'COROLLA', fiscal_power: 8, registration_number };
  const quote = createQuote(box, { line_code: 'MOTOR', customer_id: CUSTOMER, risk_facts });
  rate(box, quote);
  const [offer] = quote.offers;
  if (!offer) throw new Error('No offer');
  const proposal = createProposal(box, quote, offer);
  moveTo(box, proposal, 'APPROVED');
  return proposal;
}

function insureCar(box: Box, number: number, paidAgo: number) {
  const proposal = applyFor(box, `LT ${100 + number} AA`);
  payments(box).push({
    id: box.id('payment'),
    key: `key ${number}`,
    proposal_id: proposal.id,
    customer_id: CUSTOMER,
    provider: 'mtn_momo',
    payer_phone_e164: PHONE,
    amount_minor: 1,
    fee_minor: 0,
    status: 'SUCCEEDED',
    provider_reference: null,
    policy_id: issuePolicy(box, proposal).id,
    created_at: box.time(-paidAgo),
    updated_at: box.time(-paidAgo),
  });
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each([
  ['who has never paid', 0, 0, '', 1, 6],
  ['with five cars insured today', 5, 60_000, '', 2, 12],
  ['with 300 payments that name no policy', 300, DAY, 'policy_id', 3, 50],
  // Five of the requests are pages of as many policies.
  ['with 300 payments in three years that name no application', 300, 3.65 * DAY, 'proposal_id', 3, 25],
])('somebody %s has soon ordered', async (_, count, apart, unnamed, seconds, most) => {
  const { box, fetch } = createSandbox({ clock: Date.now });
  // Counts down so that the oldest payment is stored first: five cars a minute apart were paid for
  // 5, 4, 3, 2 and 1 minutes ago.
  for (let number = count; number > 0; number -= 1) insureCar(box, number, number * apart);
  const { id } = applyFor(box, 'LT 900 AA');
  let asked: string[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, init) => {
    const request = new Request(String(url), init);
    const { pathname } = new URL(request.url);
    // Noted before the wait, so a request counts from when it is sent, not from its answer.
    asked.push(`${request.method} ${pathname}`);
    await new Promise((resolve) => setTimeout(resolve, ANSWER_MS));
    const answer = await fetch(request);
    if (!pathname.endsWith('/mobile/payments')) return answer;
    const { data, meta } = await answer.json();
    return Response.json({ data: data.map((row: object) => ({ ...row, [unnamed]: undefined })), meta });
  });

  const { AuthApi, useSession, useInsurance, payApplication } = startApp(parts);
  const signedIn = AuthApi.passwordLogin(PHONE, password).then(useSession.getState().completeAuthentication);
  await jest.advanceTimersByTimeAsync(10_000);
  await signedIn;
  useInsurance.setState({ proposal: { id } });
  // Keeps the requests of the sign-in out of the count.
  asked = [];
  const paying = payApplication(id, 'mtn_momo', '+237677100208');
  // Two answers in a row take 1,000 ms, so one second leaves room for two rounds before the order.
  // The 10 ms let an order sent right on the boundary still count.
  await jest.advanceTimersByTimeAsync(seconds * 1_000 + 10);
  expect(asked).toContain(ORDER);
  // The index is the number of requests sent before the order. Without an order it would be -1 and
  // pass, hence the check above.
  expect(asked.indexOf(ORDER)).toBeLessThanOrEqual(most);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await paying).toEqual({ proposalId: id, screen: '/payment' });
});
