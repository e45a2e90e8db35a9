import type { InsuredPerson } from '@/core/domain/insuredPerson';
import type { PaymentRecord } from '@/core/domain/purchaseRecords';
import { accounts } from '../accounts.json';
import { issuanceCases } from '../market/issuance';
import { cheapest } from '../market/offers';
import {
  doubleCharges,
  operators,
  outlived,
  type Payment,
  paymentById,
  payments,
  refuseToIssue,
} from '../market/payments';
import { issuePolicy, policies as policiesOf, policyById } from '../market/policies';
import { createProposal, isPaid, moveTo, type Proposal, proposalById, proposals } from '../market/proposals';
import { createQuote, rate } from '../market/quotes';
import type { Dice } from './dice';
import { HOUR, Person, startApp, survive } from './person';
import { PURCHASE_HABITS } from './terseServer';
import { termOf } from './witness';

const PAUL = accounts.find(({ id }) => id === 'paul')?.phone ?? '';
const CUSTOMER = 'customer-paul';
const TRIP = {
  destination_country: 'FRANCE',
  departure_date: '2027-02-01',
  return_date: '2027-02-15',
  traveller_count: 1,
};
const CAR = { make: 'TOYOTA', model: 'COROLLA', fiscal_power: 8 };
const LIFE = { insured_age: 35, cover_amount_minor: 1_000_000_000 };
const SELF = { mode: 'self' } as const;
const daughter = (full_name: string) =>
  ({ mode: 'other', relationship: 'CHILD', full_name, date_of_birth: '2015-03-01' }) as const;

interface Wish {
  readonly line: string;
  readonly facts: object;
  /** Whom it insures, in the ways in which people write their name. */
  readonly insured: readonly [InsuredPerson, ...InsuredPerson[]];
  readonly plates?: readonly [string, ...string[]];
}

/** What people want to insure once. Only of the last two can nobody but them tell which is which. */
const WISHES: readonly Wish[] = [
  { line: 'motor', facts: CAR, insured: [SELF], plates: ['LT 900 AA', 'lt900aa', 'LT-900-AA'] },
  { line: 'motor', facts: CAR, insured: [SELF], plates: ['LT 901 AA', 'LT901AA'] },
  { line: 'travel', facts: TRIP, insured: [SELF] },
  { line: 'travel', facts: TRIP, insured: [daughter('Élise Tchoupo'), daughter('ELISE  TCHOUPO')] },
  {
    line: 'travel',
    facts: { ...TRIP, departure_date: '2027-03-01', return_date: '2027-03-15' },
    insured: [SELF],
  },
  { line: 'life', facts: { ...LIFE, purpose: 'EDUCATION' }, insured: [SELF] },
  { line: 'life', facts: { ...LIFE, purpose: 'SAVINGS' }, insured: [SELF] },
];
/** The trip whose policy is renewed. */
const RENEWED: Wish = { line: 'travel', facts: { ...TRIP, destination_country: 'GABON' }, insured: [SELF] };

const OTHER_WALLET: [phone: string, provider: string] = ['+237677100218', 'orange_money'];

/** What the phone may fail to read or write. */
const NOTES = [
  'payment_attempt_keys.n',
  'payment_attempt_keys.c0',
  'started_payments.c0',
  'pending_payment_id',
  'quotes_of_applications.c0',
  'terms_of_quotes.c0',
] as const;

const parts = () => ({
  ...(require('@/core/purchase/useInsurance') as typeof import('@/core/purchase/useInsurance')),
  ...(require('@/core/purchase/sameCover') as typeof import('@/core/purchase/sameCover')),
  ...(require('@/core/purchase/startedPayments') as typeof import('@/core/purchase/startedPayments')),
  ...(require('@/core/domain/statuses') as typeof import('@/core/domain/statuses')),
  ...(require('@/features/purchase/payment/samePurchase') as typeof import('@/features/purchase/payment/samePurchase')),
  ...(require('@/features/purchase/payment/payApplication') as typeof import('@/features/purchase/payment/payApplication')),
  ...(require('@/core/api/proposals') as typeof import('@/core/api/proposals')),
  ...(require('@/core/api/insurance') as typeof import('@/core/api/insurance')),
  ...(require('@/features/purchase/renewal/priceRenewal') as typeof import('@/features/purchase/renewal/priceRenewal')),
  ...(require('@/features/purchase/renewal/payRenewal') as typeof import('@/features/purchase/renewal/payRenewal')),
  ...(require('@/features/purchase/renewal/renewalFlow') as typeof import('@/features/purchase/renewal/renewalFlow')),
});

/** Fails with the first that fails, but not before all have ended. */
async function both(taps: readonly Promise<unknown>[]): Promise<unknown> {
  await Promise.allSettled(taps);
  return Promise.all(taps);
}

/** One phone with the app, and the screen that it shows. */
class Phone {
  app;
  constructor(readonly name: string) {
    this.app = this.start();
  }
  /** The name is sent with each request. */
  start(stored?: Parameters<typeof startApp>[1]) {
    const app = startApp(parts, stored);
    Object.assign(app.environmentConfig, { appVersion: this.name });
    return app;
  }
  isDying = false;
  screen: { name: 'checkout' | 'payment'; id: string } | null = null;
  /** The page of a payment that failed. It may have been opened long ago. */
  failed: PaymentRecord | null = null;
  /** The pairs of applications of which the person has said that they are not for the same. */
  readonly denied = new Set<string>();
}

const nameOf = (wish: Wish) => `wish ${WISHES.indexOf(wish)}`;

/** What an application is to insure, as only the person knows. */
const wishOf = ({ offer, renews }: Proposal) =>
  `${offer.quote.risk_facts.wish}${renews ? ` after ${renews.ends_at}` : ''}`;

/**
 * Somebody who buys two policies, asks for their prices more than once, and renews a third, with two bad phones and a
 * worse network, and every promise the app makes them.
 */
class Buyer extends Person {
  private phone = new Phone('first');
  private otherPhone: Phone | null = null;
  private readonly wishes: readonly [Wish, Wish];
  /** The latest application for each wish, and the quote it was made from. */
  private readonly applications: [string, string] = ['', ''];
  private readonly quotes: [string, string] = ['', ''];
  private policyId = '';
  /** The next term of that policy. */
  private nextTerm = '';
  /** Each price asked for a renewal can end in another application. */
  private readonly renewals: string[] = [];
  /** The pairs of payments of which the app has said that only one may be approved. */
  private readonly advised = new Set<string>();
  private order: [phone: string, provider: string] = ['+237677100200', 'mtn_momo'];

  constructor(luck: Dice) {
    super(luck, PURCHASE_HABITS);
    operators(this.sandbox.box).keep_prompts = luck.chance(0.2);
    const first = luck.below(WISHES.length);
    const second = (first + 1 + luck.below(WISHES.length - 1)) % WISHES.length;
    this.wishes = [WISHES[first] ?? RENEWED, WISHES[second] ?? RENEWED];
  }

  private get store() {
    return this.phone.app.useInsurance.getState();
  }
  private get signedIn() {
    return this.phone.app.useSession.getState().status === 'authenticated';
  }

  private signIn = () => this.signInTo(this.phone.app, PAUL);

  /** Answers the questions anew, in other letters than the last time. */
  private async apply(wish: Wish) {
    const { pick } = this.dice;
    const registration_number = wish.plates && pick(wish.plates);
    this.store.setProduct(wish.line);
    this.store.setRiskFacts({ ...wish.facts, registration_number, wish: nameOf(wish) });
    this.store.setInsured(pick(wish.insured));
    return this.askForOffers();
  }

  private async askForOffers() {
    const quoted = await this.wait(this.store.submitQuote(CUSTOMER));
    const proposal = quoted?.offers[0] && (await this.wait(this.store.selectOffer(quoted.offers[0])));
    return proposal ? { id: proposal.id, quoteId: quoted.quote.id } : null;
  }

  /** Another quote for what has one already: begun anew, or by "Edit quote". */
  private async quoteAgain(index: 0 | 1, isEdited: boolean) {
    if (isEdited && !(await this.wait(this.store.loadQuote(this.quotes[index])))) return;
    const made = await (isEdited ? this.askForOffers() : this.apply(this.wishes[index]));
    if (!made) return;
    this.story.push(`  ${made.id} for ${nameOf(this.wishes[index])}`);
    this.applications[index] = made.id;
    this.quotes[index] = made.quoteId;
  }

  /** Another insurer, whatever has become of the application so far. */
  private async changeOffer(index: 0 | 1) {
    const quoted = await this.wait(this.store.loadQuote(this.quotes[index]));
    const offer = quoted?.offers[this.dice.below(quoted.offers.length)];
    if (!offer) return;
    const proposal = await this.wait(this.store.selectOffer(offer));
    if (proposal) this.applications[index] = proposal.id;
    // A phone that has made none of the quote's applications learns only now that they belong together, or never does.
    for (const phone of [this.phone, this.otherPhone]) phone?.denied.clear();
  }

  /** The insurer asks nothing more. */
  private approveAll() {
    const { box } = this.sandbox;
    for (const each of proposals(box))
      if (each.status === 'DISCLOSURES_PENDING') moveTo(box, each, 'APPROVED');
  }

  /** Now and then the insurer sends back what it issues no policy for. */
  private refund() {
    const { box } = this.sandbox;
    for (const each of issuanceCases(box)) {
      const isStuck = paymentById(box, each.payment_id).payer_phone_e164.endsWith('7');
      if (each.status !== 'REQUESTED' || !isStuck || this.dice.chance(0.7)) continue;
      this.story.push(`  ${each.payment_id} for ${each.proposal_id} is paid back`);
      refuseToIssue(box, each, 'No');
    }
  }

  /** An agent insures what they want, for cash: none of their payments tells of it. */
  private async buyElsewhere() {
    await this.settle();
    // The agent takes some time, and an order may reach the server long after the phone has given it up.
    await jest.advanceTimersByTimeAsync(120_000);
    const { box } = this.sandbox;
    const { coverage_ends_at } = policyById(box, this.policyId);
    const trip = { departure_date: coverage_ends_at, return_date: '2027-04-01' };
    const renewal = { ...RENEWED, facts: { ...RENEWED.facts, ...trip }, name: this.nextTerm };
    const cars = this.wishes.filter(({ plates }) => plates).map((car) => ({ ...car, name: nameOf(car) }));
    const { line, facts, plates, name } = this.dice.pick([renewal, ...cars]);
    const isBought = (each: Proposal) =>
      wishOf(each) === name && (isPaid(each) || this.hasMoneyOnTheWay(each.id));
    if (proposals(box).some(isBought)) return;
    const risk_facts = { ...facts, registration_number: plates?.[0], wish: name };
    const quote = createQuote(box, { line_code: line.toUpperCase(), customer_id: CUSTOMER, risk_facts });
    rate(box, quote);
    const offer = cheapest(quote.offers);
    if (offer) this.story.push(`  ${issuePolicy(box, createProposal(box, quote, offer)).id} for ${name}`);
  }

  private async checkout(id: string) {
    this.phone.screen = { name: 'checkout', id };
    await this.wait(this.store.loadProposal(id), this.patience());
  }

  /** The list also holds applications whose making the phone never heard of. */
  private async openAny() {
    const listed = await this.wait(this.phone.app.ProposalsApi.list());
    const { proposalStatusInfo } = this.phone.app;
    const open = listed?.items.filter(({ status }) => proposalStatusInfo(status).stage === 'payable');
    const chosen = open?.[this.dice.below(open.length)];
    if (chosen) await this.checkout(chosen.id);
  }

  /** "Pay" on one of the phones. */
  private async press(phone: Phone, number: string, provider: string) {
    const id = phone.screen?.id ?? '';
    this.story.push(`  ${phone.name}: ${provider} ${number} for ${id}`);
    const { payApplication, useInsurance } = phone.app;
    const next = await this.answer(phone, id, () => payApplication(id, provider, number));
    const paid = useInsurance.getState().payment?.proposal_id;
    if (next?.proposalId === id && paid && paid !== id) this.broken.push(`paid ${paid} for ${id}`);
    if (!next || phone.screen?.id !== id) return;
    phone.screen = { name: 'payment', id: next.proposalId };
    this.readAdvice(phone);
  }

  /** Not everybody does what the payment's screen says. */
  private readAdvice(phone: Phone) {
    const { payment, prompts } = phone.app.useInsurance.getState();
    const besides = prompts.find(({ id }) => id !== payment?.id);
    if (!payment || !besides) return;
    this.story.push(`  only one of ${payment.id} and ${besides.id} may be approved`);
    this.advised.add([payment.id, besides.id].sort().join(' and '));
    const other = paymentById(this.sandbox.box, besides.id);
    if (this.dice.chance(0.5) && other.status === 'PENDING_CUSTOMER') other.status = 'FAILED';
  }

  private async pay(number: string, provider: string) {
    const press = () => this.press(this.phone, number, provider);
    const taps = this.dice.chance(0.3) ? [press(), press()] : [press()];
    await this.wait(both(taps), this.patience());
  }

  /** On both phones: in the same second, or half a minute later; for the same application or by another quote. */
  private async payTogether() {
    const { chance, pick, below } = this.dice;
    const index = pick<0 | 1>([0, 1]);
    const here = this.phone;
    await this.checkout(this.applications[index]);
    await this.changePhones();
    if (!this.signedIn) return;
    if (chance(0.5)) await this.quoteAgain(index, false);
    this.approveAll();
    await this.checkout(this.applications[index]);
    const later = chance(0.5) ? below(1_000) : below(30_000);
    const presses = [here, this.phone].map(async (phone, place) => {
      await new Promise((resolve) => setTimeout(resolve, place * later));
      return this.press(phone, ...(chance(0.7) ? this.order : OTHER_WALLET));
    });
    await this.wait(both(presses));
  }

  /**
   * Shown another payment that may be for the same, the person knows whether it is: then they follow it. `id` is the
   * application they want to pay, or the offer that it will be made from.
   */
  private async answer<T>(phone: Phone, id: string, pay: () => Promise<T>): Promise<T | null> {
    const { MaybePaidError, MaybeInsuredError } = phone.app;
    for (;;) {
      const denied = new Set(phone.denied);
      try {
        return await pay();
      } catch (error) {
        const { box } = this.sandbox;
        const wanted = proposals(box).find((each) => each.id === id || each.offer_id === id);
        if (error instanceof MaybeInsuredError) {
          const { policies } = error;
          const asked = policies.map((policy) => policy.id);
          const held = (asked.length > 0 ? asked : policiesOf(box).map((policy) => policy.id)).flatMap(
            (policyId) => proposals(box).findLast((each) => each.policy_id === policyId) ?? [],
          );
          const isSame = held.some((each) => wanted && wishOf(each) === wishOf(wanted));
          this.story.push(
            `  asked about ${asked.join(' and ') || 'policies'}: ${isSame ? 'the same' : 'no'}`,
          );
          // The end of the renewed policy itself may have moved since its price was asked for.
          if (asked.length > 0 && !isSame && !asked.includes(this.policyId))
            this.broken.push(`asked about ${asked}, which is clearly not ${id}`);
          if (isSame) {
            phone.screen = null;
            return null;
          }
          error.deny();
          continue;
        }
        if (!(error instanceof MaybePaidError)) throw error;
        const { proposalId, screen } = error.underWay;
        const paid = proposalById(box, proposalId);
        const isSame = wanted && wishOf(wanted) === wishOf(paid);
        this.story.push(`  asked about ${proposalId}: ${isSame ? 'the same' : 'something else'}`);
        if (isSame) {
          phone.screen = screen === '/payment' ? { name: 'payment', id: proposalId } : null;
          return null;
        }
        const pair = `${wanted?.id} and ${proposalId}`;
        if (denied.has(pair)) this.broken.push(`asked again about ${proposalId}`);
        // What the server refuses to show cannot be told apart.
        if (error.application && paid.line_code !== 'LIFE')
          this.broken.push(`asked about ${proposalId}, which is clearly not ${id}`);
        phone.denied.add(pair);
        error.deny();
      }
    }
  }

  /** The wizard in one go: its price, which it keeps until the renewal is paid, any offer, and the last button. */
  private async renew() {
    const { InsuranceApi, RenewalFlow, priceRenewal, payRenewal } = this.phone.app;
    const { policyId } = this;
    const draft = RenewalFlow.get(policyId);
    const policy = draft?.policy ?? (await this.wait(InsuranceApi.policy(policyId)));
    if (!policy) return;
    const result = draft?.result ?? (await this.wait(priceRenewal(policy)));
    const offer = result?.offers[this.dice.below(result.offers.length)];
    if (!result || !offer) return;
    RenewalFlow.start(policy, result);
    const [phone, provider] = this.order;
    this.story.push(`  ${provider} ${phone} to renew ${policyId} by ${offer.id}`);
    const press = () =>
      this.answer(this.phone, offer.id, () => payRenewal({ result, offer, provider, phone })).then((next) => {
        if (!next) return;
        this.story.push(`  ${next.proposalId} leads to ${next.screen}`);
        if (!this.renewals.includes(next.proposalId)) this.renewals.push(next.proposalId);
        if (next.screen === '/confirmation') RenewalFlow.clear();
        else this.phone.screen = { name: 'payment', id: next.proposalId };
        this.readAdvice(this.phone);
      });
    const taps = this.dice.chance(0.3) ? [press(), press()] : [press()];
    await this.wait(both(taps));
  }

  private async look() {
    const id = this.phone.screen?.id;
    const found = await this.wait(this.store.followMoney(id));
    if (/issu|refund/.test(found?.stage ?? '')) this.phone.app.RenewalFlow.clear();
    if (found?.stage === 'unpaid' && id) {
      const started = (await this.wait(this.phone.app.StartedPayments.of(id)))?.id;
      if (started && this.hasMoneyOnTheWay(id))
        this.broken.push(`leads back to the checkout of ${id}, but ${started} was started here`);
      return this.checkout(id);
    }
    const { payment } = found ?? this.store;
    if (found && id && payment?.proposal_id !== id)
      this.broken.push(`shows ${payment?.proposal_id} for ${id}`);
    const failed = found ? found.stage === 'payment failed' : this.phone.app.isFailedPayment(payment?.status);
    this.story.push(`  ${payment?.id} ${payment?.status}, ${found?.stage}`);
    if (this.phone.app.statusCode(payment?.status) === 'FAILED') this.phone.failed = payment;
    if (failed && this.hasMoneyOnTheWay(payment?.proposal_id))
      this.broken.push(
        `${payment?.id} for ${payment?.proposal_id} is shown as failed, but money is on its way`,
      );
    if (!failed || !id) return undefined;
    // "Try again", with a number that has money.
    this.order = ['+237677100200', 'mtn_momo'];
    return this.checkout(id);
  }

  private async retry() {
    const { failed } = this.phone;
    if (!failed) return;
    this.story.push(`  ${failed.id} for ${failed.proposal_id} again`);
    // Most have money in their wallet by now.
    const wallet = { payer_phone_e164: `+23767710020${this.dice.pick([0, 1, 2, 8])}` };
    Object.assign(paymentById(this.sandbox.box, failed.id), wallet);
    const again = this.answer(this.phone, failed.proposal_id ?? '', () =>
      this.phone.app.retryPayment(failed),
    );
    const payment = await this.wait(again, this.patience());
    if (payment && this.phone.app.statusCode(payment.status) !== 'FAILED') this.phone.failed = null;
  }

  /** Once the one in hand has nothing left to send: what two phones send at once only the server can sort out. */
  private async changePhones() {
    await this.settle();
    const taken = this.otherPhone ?? new Phone('second');
    const { screen } = this.phone;
    this.otherPhone = this.phone;
    this.phone = taken;
    if (!this.signedIn) await this.signIn();
    // Most go on with the same there.
    if (screen && this.dice.chance(0.7)) await this.checkout(screen.id);
  }

  private hasMoneyOnTheWay(id: string | null | undefined) {
    const { box } = this.sandbox;
    return payments(box).some(
      ({ proposal_id, status }) =>
        proposal_id === id && ['PENDING_CUSTOMER', 'PROCESSING', 'SUCCEEDED'].includes(status),
    );
  }

  private patience() {
    return this.dice.chance(0.2) ? this.dice.below(20_000) : 120_000;
  }

  private async restart() {
    const { memoryPhone } = this.phone.app;
    memoryPhone.killAfter(0);
    this.phone.isDying = false;
    this.phone.app = this.phone.start(memoryPhone);
    this.phone.screen = null;
    this.phone.denied.clear();
    await this.wait(this.phone.app.useSession.getState().hydrate());
  }

  /** The phone can read and write whatever it wants to. */
  private async recover() {
    if (this.phone.isDying) await this.restart();
    this.phone.app.memoryPhone.restart();
  }

  private async step() {
    const { pick, below, chance } = this.dice;
    if (this.phone.isDying) await this.restart();
    if (!this.signedIn) {
      this.story.push('signs in');
      return this.signIn();
    }
    const action = pick([
      'on',
      'on',
      'on',
      'on',
      'on',
      'on',
      'on',
      'on',
      'other',
      'again',
      'restart',
      'sign out',
      'review',
      'notification',
      'retry',
      'other phone',
      'other offer',
      'new quote',
      'edit quote',
      'renew',
      'renew',
      'renewal',
      'my applications',
      'clock',
      'agent',
      'both phones',
    ]);
    this.story.push(`${action} (${this.phone.screen?.name} ${this.phone.screen?.id})`);
    this.approveAll();
    this.refund();
    if (chance(0.1)) await jest.advanceTimersByTimeAsync(below(60_000));
    if (this.spoilStorage(this.phone.app.memoryPhone, NOTES)) this.phone.isDying = true;
    if (action === 'other phone') return this.changePhones();
    if (action === 'both phones') return this.payTogether();
    if (action === 'clock') return this.setClock();
    if (action === 'agent') return this.buyElsewhere();
    if (action === 'my applications') return this.openAny();
    if (action === 'retry') return this.retry();
    if (action === 'other offer') return this.changeOffer(pick([0, 1]));
    if (action.endsWith('quote')) {
      const index = pick<0 | 1>([0, 1]);
      await this.quoteAgain(index, action === 'edit quote');
      return this.checkout(this.applications[index]);
    }
    if (action.startsWith('renew')) {
      const known = this.renewals[below(this.renewals.length)];
      return action === 'renewal' && known ? this.checkout(known) : this.renew();
    }
    if (action === 'other') return this.checkout(pick(this.applications));
    if (action === 'again' && this.phone.screen) return this.checkout(this.phone.screen.id);
    if (action === 'restart') {
      await this.restart();
      if (chance(0.5)) this.phone.screen = { name: 'payment', id: pick(this.applications) };
      return undefined;
    }
    if (action === 'notification') {
      this.phone.screen = { name: 'payment', id: pick(this.applications) };
      return undefined;
    }
    if (action === 'sign out') {
      await this.wait(this.phone.app.useSession.getState().signOut());
      this.phone.screen = null;
      this.phone.denied.clear();
      return undefined;
    }
    // The page of an application that is still open reads it again.
    if (action === 'review')
      return this.wait(this.store.refreshProposal(pick(this.applications)), below(5_000));
    if (this.phone.screen?.name === 'payment') return this.look();
    if (!this.phone.screen) return this.checkout(pick(this.applications));
    // Most people try the same number again; some have two wallets.
    if (chance(0.3))
      this.order = [
        `+2376771002${pick([0, 1])}${pick([0, 0, 0, 1, 2, 2, 2, 3, 4, 6, 7, 7, 8])}`,
        pick(['mtn_momo', 'orange_money']),
      ];
    return this.pay(...this.order);
  }

  async live() {
    await this.signIn();
    this.policyId = await this.insure();
    const { coverage_ends_at } = policyById(this.sandbox.box, this.policyId);
    this.nextTerm = `${nameOf(RENEWED)} after ${coverage_ends_at}`;
    await this.quoteAgain(0, false);
    await this.quoteAgain(1, false);
    if (this.applications.includes('')) throw new Error('No application');
    await this.stumble(() => this.step());
    await this.recover();
    if (this.otherPhone) await this.changePhones().then(() => this.recover());
    await jest.advanceTimersByTimeAsync(130_000);
    this.story.push('the network is good again');
    await this.finish(0);
    await this.finish(1);
    await this.finishRenewal();
    await this.buyAgain(this.dice.pick([0, 1]));
    await this.renewAgain();
    await this.checkWishes();
    for (const { proposal_id, payment_ids } of doubleCharges(this.sandbox.box))
      await this.judge(`${proposal_id} was paid by ${payment_ids.join(' and ')}`, payment_ids);
  }

  /** Two payments for the same are the app's fault, unless it could not know, or has advised against it. */
  private async judge(what: string, ids: readonly string[]) {
    const later = this.witness.later(ids);
    const other = ids.find((id) => id !== later?.id) ?? '';
    if (later && this.advised.has([later.id, other].sort().join(' and ')))
      return this.unavoidable.push('two prompts were approved against the advice');
    if (later && (await this.couldNotAdvise(later, other)))
      return this.unavoidable.push('two prompts were approved, and no phone could advise against it');
    const since = later && this.witness.isTwoSteps(later) ? Date.parse(later.created_at) : 0;
    if (!later || this.witness.couldKnow(later, other, 'payments', since)) return this.broken.push(what);
    return this.unavoidable.push('the server did not tell of the other payment in time');
  }

  /**
   * Whether an operator has kept the other prompt open and the phone that sent the later one could not say so: it never
   * heard that its own was sent, or another phone had replaced the other's application.
   */
  private async couldNotAdvise(later: Payment, otherId: string): Promise<boolean> {
    const { box } = this.sandbox;
    if (!operators(box).keep_prompts) return false;
    if (!this.witness.heardOf(later)) return true;
    const phone = [this.phone, this.otherPhone].find((each) => each?.name === this.witness.phoneOf(later));
    const cover = await phone?.app.SameCover.of({ id: later.proposal_id });
    return (
      outlived(box).includes(otherId) && !cover?.applications.includes(paymentById(box, otherId).proposal_id)
    );
  }

  private async insure(): Promise<string> {
    const id = (await this.apply(RENEWED))?.id ?? '';
    await this.checkout(id);
    await this.pay('+237677100208', 'mtn_momo');
    await jest.advanceTimersByTimeAsync(20_000);
    await this.look();
    this.phone.screen = null;
    return proposalById(this.sandbox.box, id).policy_id ?? '';
  }

  private async finishRenewal() {
    // Also by an application that the person never heard of, because the answer was lost.
    const isRenewed = () =>
      proposals(this.sandbox.box).some((each) => wishOf(each) === this.nextTerm && isPaid(each));
    this.order = [this.dice.pick(['+237677100207', '+237677100208']), 'mtn_momo'];
    for (let tries = 0; tries < 4 && !isRenewed(); tries += 1) {
      if (!this.signedIn) await this.signIn();
      await this.renew();
      // "Try another method", for a prompt that nobody answers.
      if (tries > 0 && this.phone.screen) {
        await this.checkout(this.phone.screen.id);
        await this.pay(...this.order);
      }
      await jest.advanceTimersByTimeAsync(10_000);
      if (this.phone.screen) await this.look();
    }
    if (!isRenewed()) this.broken.push(`${this.policyId} cannot be renewed`);
  }

  /** However it went so far, the person gets there in the end. */
  private async finish(index: 0 | 1) {
    const { box } = this.sandbox;
    const wish = nameOf(this.wishes[index]);
    const isInsured = () => proposals(box).some((each) => wishOf(each) === wish && isPaid(each));
    const followed = () => (this.phone.screen?.name === 'payment' ? this.phone.screen.id : null);
    this.phone.screen = null;
    const { chance, pick } = this.dice;
    for (let tries = 0; tries < 7 && !isInsured(); tries += 1) {
      // At first they have no money, are slow, or go on with the other phone.
      const isHasty = tries < 3;
      if (isHasty && chance(0.3)) {
        this.story.push('other phone');
        await this.changePhones();
        this.phone.screen = null;
      }
      if (!this.signedIn) await this.signIn();
      // Another offer was taken, and nobody heard of its application; or the money came back.
      if (['WITHDRAWN', 'DECLINED'].includes(proposalById(box, this.applications[index]).status))
        await this.quoteAgain(index, false);
      this.approveAll();
      // "Try another method" for another application's prompt, which nobody answers.
      await this.checkout(followed() ?? this.applications[index]);
      await this.pay(`+23767710020${isHasty ? pick([0, 0, 2, 7]) : 8}`, 'mtn_momo');
      await jest.advanceTimersByTimeAsync(tries < 2 ? 15_000 : 100_000);
      await this.look();
      this.refund();
    }
    if (!isInsured()) this.broken.push(`${this.applications[index]} for ${wish} cannot be paid`);
  }

  /** Whoever has lost count asks for another price, and has to hear that it is paid. */
  private async buyAgain(index: 0 | 1) {
    this.story.push('once more');
    await this.quoteAgain(index, false);
    this.approveAll();
    await this.checkout(this.applications[index]);
    await this.pay('+237677100208', 'mtn_momo');
    await jest.advanceTimersByTimeAsync(10_000);
    await this.look();
  }

  /** Two days later the insurer has still not issued what was paid, and they have another phone. */
  private async renewAgain() {
    const { box } = this.sandbox;
    const isAwaited = proposals(box).some(({ renews, status }) => renews && status === 'PAID');
    if (!isAwaited) return;
    this.story.push('two days later');
    jest.setSystemTime(Date.now() + 48 * HOUR);
    this.phone = new Phone('third');
    await this.signIn();
    await this.renew();
    await jest.advanceTimersByTimeAsync(10_000);
    await this.look();
  }

  private async checkWishes() {
    const { box } = this.sandbox;
    const paid = new Map<string, Proposal>();
    const own = proposals(box).filter(({ customer_id }) => customer_id === CUSTOMER);
    const paymentOf = ({ id }: Proposal) =>
      payments(box).find(({ proposal_id, status }) => proposal_id === id && status === 'SUCCEEDED');
    for (const each of own.filter(isPaid)) {
      const earlier = paid.get(wishOf(each));
      paid.set(wishOf(each), each);
      if (!earlier) continue;
      const what = `${earlier.id} and ${each.id} were both paid for ${wishOf(each)}`;
      const [one, other] = [earlier, each].map(paymentOf);
      if (one && other) await this.judge(what, [one.id, other.id]);
      else this.judgeSale(what, one ?? other, one ? each : earlier);
    }
  }

  /** What an agent has sold for cash. */
  private judgeSale(what: string, payment: Payment | undefined, sold: Proposal) {
    const policy = policyById(this.sandbox.box, sold.policy_id ?? '');
    const since = Date.parse(sold.updated_at);
    if (!payment || this.witness.couldKnow(payment, termOf(policy), 'wallet', since)) this.broken.push(what);
    else this.unavoidable.push('the server did not tell of the sold policy in time');
  }
}

survive('purchases in bad luck: nobody pays twice, for another application, or unawares', Buyer);
