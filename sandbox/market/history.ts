/*
 * Builds the sandbox's past by running seed stories through the ordinary market functions on boxes
 * set back in time. The history slice fixes the order: clients first, then the main customer's
 * purchases and open quotes, the partners' sales with their ledger, the insurer's desk,
 * beneficiaries and claims, and the notifications last. Each story's name becomes part of its ids,
 * by which later steps find its quote, proposal, payment or policy. catchUp has to run before put,
 * which overwrites what the scheduled work has left behind.
 */
import { catchUp } from '../agenda';
import { type Box, boxAt, slice } from '../box';
import { byId, found } from '../http';
import { BOUGHT, NAMED, OPEN, OTHER_TRIES, type Story, type Unfinished } from '../seed/aminata';
import { AMINATA_CLAIMS, BROKER_CLAIMS } from '../seed/claims';
import { DESK_OPEN, DESK_PAID } from '../seed/insurerDesk';
import { AMINATA_NEWS } from '../seed/notifications';
import { AGENT_SALES, BROKER_SALES, PARTNER_APPLICATIONS } from '../seed/partnerSales';
import { replaceBeneficiaries } from './beneficiaries';
import { insurerDesk } from './byHand';
import { tellClaim } from './claimStories';
import { clients, seedClients } from './clients';
import { seedLedger } from './commissions';
import { deliveries } from './deliveries';
import { workAtDesk } from './deskHistory';
import { caseOfProposal } from './issuance';
import { seedLeads } from './leads';
import { lineOf } from './lines';
import { notifications } from './notifications';
import { createPayment, initiate, paymentById, recall } from './payments';
import { type PolicyStatus, policyById } from './policies';
import { acceptOffer, createProposal, moveTo, type Proposal, proposalById, submitAnswers } from './proposals';
import { createQuote, decline, type Quote, quotes, rate } from './quotes';
import { seedWithdrawals } from './withdrawals';

const MINUTE_MS = 60_000;
const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;
/**
 * Buyer in every story that names no customer.
 */
const CUSTOMER = 'customer-aminata';
const PAYS = '+237677100001';
const FAILS = '+237677100002';

/** The same sandbox on an earlier day, giving ids by name. */
function earlier(box: Box, { daysAgo, name }: Pick<Story, 'daysAgo' | 'name'>): Box {
  // Counts ids by kind. For the story rav4 the first policy is policy-rav4 and a second would be
  // policy-rav4-2. The count starts anew with each call of earlier, so one story must not create
  // the same kind through two of these boxes, or ids would repeat.
  const given: Record<string, number> = {};
  return {
    ...boxAt(box, box.now() - daysAgo * DAY_MS),
    id: (kind) => {
      given[kind] = (given[kind] ?? 0) + 1;
      return `${kind}-${name}${given[kind] > 1 ? `-${given[kind]}` : ''}`;
    },
  };
}

function askForPrices(box: Box, story: Story): Quote {
  // Days count from today and not from the day of the story, so a risk date can be set relative to
  // the present.
  const day = (days: number) => box.time(days * DAY_MS).slice(0, 10);
  const risk_facts = { ...story.facts(day), insured_person: { relationship: 'SELF' } };
  const then = earlier(box, story);
  const quote = createQuote(then, {
    line_code: story.line,
    customer_id: story.customer ?? CUSTOMER,
    risk_facts,
  });
  rate(then, quote);
  return quote;
}

function apply(box: Box, story: Story): Proposal {
  const then = earlier(box, story);
  const quote = askForPrices(box, story);
  // The story names the insurer whose offer is taken; that insurer must be among those that priced
  // the quote.
  const offer = found(quote.offers.find(({ carrier_id }) => carrier_id === story.carrier));
  acceptOffer(then, quote, offer.id);
  return createProposal(then, quote, offer);
}

function answer(box: Box, proposal: Proposal, yes?: readonly string[]): void {
  // No list means that the questions stay unanswered. An empty list is different: it answers all
  // of them with no and submits.
  if (!yes) return;
  const { questions } = lineOf(proposal.line_code);
  // Every question gets an answer: true if its id is in the list, false otherwise.
  proposal.answers = Object.fromEntries(questions.map(({ id }) => [id, yes.includes(id)]));
  submitAnswers(box, proposal);
}

function pay(box: Box, story: Story, payer_phone_e164: string): void {
  const then = earlier(box, story);
  const proposal = apply(box, story);
  // Approved directly, with no answers submitted, so that payment can follow at once.
  moveTo(then, proposal, 'APPROVED');
  // One key for each story, so that no two seeded payments share one.
  const key = `seed:${story.name}`;
  initiate(then, createPayment(then, proposal, { key, provider: 'mtn_momo', payer_phone_e164 }));
}

function leaveOpen(box: Box, { stop, yes, ...story }: Unfinished): void {
  if (stop === 'FAILED_PAYMENT') pay(box, story, FAILS);
  else if (stop === 'APPLICATION') answer(earlier(box, story), apply(box, story), yes);
  else {
    const quote = askForPrices(box, story);
    // With any stop other than the three named here, the quote is left with its prices and nobody
    // acts on it.
    if (stop === 'DECLINED') decline(box, quote, 'PRICE_TOO_HIGH');
  }
}

/** Brings a policy into a state that time alone does not bring about. */
function put(box: Box, name: string, status: PolicyStatus): void {
  // The policy must exist by now, so put comes after catchUp. A state such as CANCELLED needs
  // nothing beyond this one field.
  const policy = policyById(box, `policy-${name}`);
  policy.status = status;
  if (status !== 'PENDING_PAYMENT' && status !== 'PAID_PENDING_ISSUANCE') return;

  // In these two states the policy is not issued yet, so proposal, payment and issuance case are
  // taken back with it, or they would contradict the policy.
  Object.assign(policy, { issued_at: null, certificate_number: null });
  const paid = status === 'PAID_PENDING_ISSUANCE';
  const proposal = proposalById(box, `proposal-${name}`);
  const payment = paymentById(box, `payment-${name}`);
  // Only an issued policy is known to them.
  Object.assign(proposal, { status: paid ? 'PAID' : 'PAYMENT_PENDING', policy_id: null });
  payment.policy_id = null;
  // Once paid, the issuance case is open again and undecided. Before that, the payment itself
  // still waits for the customer.
  if (paid) Object.assign(caseOfProposal(box, proposal.id), { status: 'REQUESTED', decided_at: null });
  else payment.status = 'PENDING_CUSTOMER';
}

function recallOtherTries(box: Box): void {
  // The number in the id runs through the whole list and does not start again for each payment.
  for (const [index, { name, minutes, status }] of OTHER_TRIES.entries()) {
    const counted = paymentById(box, `payment-${name}`);
    // Minutes are measured from the creation of the payment that counted, not from now.
    const then = boxAt(box, Date.parse(counted.created_at) + minutes * MINUTE_MS);
    recall(then, `payment-${name}-try-${index + 1}`, counted, status);
  }
}

/** After the customer's own past, whose numbers stay as they are. */
function sellThroughPartners(box: Box): void {
  const sales = [...AGENT_SALES, ...BROKER_SALES];
  // Each client pays from their own number, which is read from the client list; seedClients must
  // have run.
  for (const story of sales) pay(box, story, byId(clients(box), story.customer).phone_e164);
  for (const story of PARTNER_APPLICATIONS) leaveOpen(box, story);
  catchUp(box);
  // Only the offer that was taken is kept: the browser stores all of this.
  for (const quote of quotes(box)) {
    // Only quotes behind a completed sale are cut down. Those of the partners' open applications
    // keep all their offers.
    if (sales.some(({ name }) => quote.id === `quote-${name}`)) {
      quote.offers = quote.offers.filter(({ status }) => status === 'ACCEPTED');
    }
  }
  // Before the ledger, because commissions depend on the policy's status: a sale cancelled here
  // must not be paid out by a statement.
  for (const { name, status } of sales) if (status) put(box, name, status);
  seedLedger(box);
  seedWithdrawals(box);
}

/** The insurer whose people use the app leaves them some work of the last days. */
function fillDesk(box: Box): void {
  // Stays on until the scheduled work of these stories has run, and is then switched off again, so
  // that the finished history starts with it off.
  insurerDesk(box).by_hand = true;
  for (const story of DESK_OPEN) leaveOpen(box, story);
  for (const story of DESK_PAID) pay(box, story, PAYS);
  workAtDesk(box);
  catchUp(box);
  insurerDesk(box).by_hand = false;
}

/** The busy customer's past, lived through by the same rules as everything that follows. */
export const history = slice('history', (box) => {
  // First of all, as partner sales need the clients' numbers, and a commission needs a sale that
  // is not older than its client.
  seedClients(box);
  seedLeads(box);
  for (const story of BOUGHT) pay(box, story, PAYS);
  for (const story of OPEN) leaveOpen(box, story);
  catchUp(box);
  for (const { name, status } of BOUGHT) if (status) put(box, name, status);
  recallOtherTries(box);
  sellThroughPartners(box);
  // The status is set directly, so nobody is notified. This comes before fillDesk, so deliveries
  // that arise from the desk's sales are not touched.
  for (const delivery of deliveries(box)) {
    // The car with the new number plate gets a new sticker, once its owner has said where to.
    delivery.status = delivery.policy_id === 'policy-rav4' ? 'PREPARING' : 'DELIVERED';
  }
  fillDesk(box);
  // What remains in when is the story's day and name, just what earlier needs; the name also leads
  // to the policy.
  for (const { people, reason, ...when } of NAMED) {
    replaceBeneficiaries(earlier(box, when), policyById(box, `policy-${when.name}`), people, reason);
  }
  for (const story of [...AMINATA_CLAIMS, ...BROKER_CLAIMS]) tellClaim(earlier(box, story), story);
  const lastMonth = box.time(-30 * DAY_MS);
  // Last, because the steps before it send notifications as they go. Those of the main customer
  // are all replaced by the prepared ones; other customers keep theirs from the last 30 days.
  box.state.notifications = [
    // Partners read what their clients heard.
    ...notifications(box).filter((news) => news.customer_id !== CUSTOMER && news.created_at > lastMonth),
    ...AMINATA_NEWS.map(({ hoursAgo, ...news }, index) => ({
      ...news,
      id: `notification-seed-${index + 1}`,
      customer_id: CUSTOMER,
      created_at: box.time(-hoursAgo * HOUR_MS),
    })),
  ];
  // The slice itself holds only the moment at which the past was finished; everything else lies in
  // the other slices.
  return { since: box.time() };
});
