import type { SaleRecord, WithdrawalRecord } from '@/core/api/agent';
import type { SentWithdrawal } from '@/core/purchase/withdrawalKeys';
import type { EarlierWithdrawal, WithdrawalDesk } from '@/partner/agent/earnings/requestWithdrawal';
import type { FollowedSale } from '@/partner/agent/followedSales';
import type { SoldAlready } from '@/partner/agent/sellCover';
import { accounts } from '../accounts.json';
import { doubleCharges, type Payment, payments } from '../market/payments';
import { isPaid, proposalById } from '../market/proposals';
import { withdrawalsOf } from '../market/withdrawals';
import type { Dice } from './dice';
import { Person, startApp, survive } from './person';
import { AGENT_HABITS } from './terseServer';

const ESTELLE = accounts.find(({ id }) => id === 'agent')?.phone ?? '';
const OTHER_WALLET = '+237699100003';
interface Client {
  readonly customer_id: string;
  readonly renewalOf?: string;
}

/** Rosine travels now and then. Moussa wants his policy renewed, once. */
const CLIENTS: readonly [Client, Client] = [
  { customer_id: 'customer-rosine' },
  { customer_id: 'customer-moussa', renewalOf: 'policy-moussa-travel' },
];
/** No more trips than can follow each other in a while. */
const MOST_TRIPS = 3;

/** What the phone may fail to read or write. */
const NOTES = ['withdrawal_keys.a.n', 'withdrawal_keys.b.c0', 'open_sales.a.c0', 'open_sales.b.n'] as const;

const parts = () => ({
  ...(require('@/core/api/agent') as typeof import('@/core/api/agent')),
  ...(require('@/core/purchase/openSales') as typeof import('@/core/purchase/openSales')),
  ...(require('@/core/purchase/withdrawalKeys') as typeof import('@/core/purchase/withdrawalKeys')),
  ...(require('@/core/api/stepUp') as typeof import('@/core/api/stepUp')),
  ...(require('@/partner/agent/followedSales') as typeof import('@/partner/agent/followedSales')),
  ...(require('@/partner/agent/saleStage') as typeof import('@/partner/agent/saleStage')),
  ...(require('@/partner/agent/sellCover') as typeof import('@/partner/agent/sellCover')),
  ...(require('@/partner/agent/paymentPrompt') as typeof import('@/partner/agent/paymentPrompt')),
  ...(require('@/partner/agent/earnings/requestWithdrawal') as typeof import('@/partner/agent/earnings/requestWithdrawal')),
});

const NO_SALE: SaleRecord = { id: '' };

/** An agent at a market with a bad network: she sells a client one policy after the other, and takes out her earnings. */
class Agent extends Person {
  private app = startApp(parts);
  private isDying = false;
  private sale: SaleRecord = NO_SALE;
  /** The payments whose end she has seen: only then may the client be asked again. */
  private readonly ended = new Set<string>();
  /** The proposals of her sales. */
  private readonly proposals = new Set<string>();
  private readonly client = this.dice.pick(CLIENTS);
  /** The last digits of the numbers that the client may pay with. */
  private clientNumbers: readonly [number, ...number[]] = [1, 2, 2, 3, 8];
  /** The policies that she has seen. */
  private readonly policies = new Set<string | undefined>([this.client.renewalOf]);
  /** What she wants to take out now, in francs, and how often she has wanted each amount. */
  private wish = 1_000;
  private readonly wishes = new Map([[this.wish, 1]]);
  /** The withdrawals that she has read of. */
  private readonly known = new Set<string>();
  /** The orders that she has sent once more because nobody could tell her whether they had arrived. */
  private readonly repeated = new Set<string>();
  private form = this.newForm();

  constructor(luck: Dice) {
    super(luck, AGENT_HABITS);
  }

  private prompts = (): Payment[] =>
    payments(this.sandbox.box).filter(({ proposal_id }) => proposal_id === this.sale.proposal_id);

  private policyOf = (proposalId?: string | null) =>
    proposalById(this.sandbox.box, proposalId ?? '').policy_id;

  private show = (sale: SaleRecord) => {
    this.sale = sale;
    if (sale.proposal_id) this.proposals.add(sale.proposal_id);
    const { paid, failed } = this.app.saleStage(sale);
    // She knows it again by its client and its dates, also where the sale does not name it.
    const policyId = paid && this.policyOf(sale.proposal_id);
    if (policyId) this.policies.add(policyId);
    if (failed) {
      for (const { id, status } of this.prompts()) if (/FAILED|EXPIRED/.test(status)) this.ended.add(id);
    }
  };

  private async refresh(id = this.sale.id) {
    const sale = await this.wait(this.app.AgentApi.sale(id));
    if (sale) this.show(sale);
  }

  private async giveUp() {
    if (await this.wait(this.app.giveUpSale(this.sale, this.show))) this.sale = NO_SALE;
  }

  private async askForPayment() {
    const { waits, paid } = this.app.saleStage(this.sale);
    if (waits || paid) return this.refresh();
    return this.wait(this.app.askClientToPay(this.sale, this.show), this.patience());
  }

  private checkPrompts() {
    const open = this.prompts().filter(({ id }) => !this.ended.has(id));
    if (open.length > 1) this.broken.push(`a client was asked by ${open.map(({ id }) => id).join(' and ')}`);
  }

  private async giveCode() {
    const { StepUpApi } = this.app;
    const purpose = 'COMMISSION_WITHDRAWAL';
    const verified = StepUpApi.request(purpose).then(({ challenge_id }) =>
      StepUpApi.verify(challenge_id, purpose, '123456'),
    );
    await this.wait(verified);
  }

  /** What she is asked when she comes to the form again after an order of which she has not read. */
  private newForm(): WithdrawalDesk {
    const mayGoOn = async ({ sent, withdrawal, isRepeat }: EarlierWithdrawal) => {
      this.story.push(`  asked about ${sent.key}: ${withdrawal?.id ?? 'no answer'}`);
      if (isRepeat) {
        this.repeated.add(sent.key);
        return true;
      }
      if (withdrawal) return !this.readOf(withdrawal);
      return sent.isUnlisted ? this.isAnother(sent) : false;
    };
    return { sentHere: new Set(), mayGoOn };
  }

  /**
   * Whether she wants another, where the server has had her order and the app cannot tell which one in her history it
   * is. She can, by its amount; where the history is closed to her, she takes the server's word for it.
   */
  private async isAnother({ key, order }: SentWithdrawal): Promise<boolean> {
    const { amount_minor } = order;
    try {
      const listed = await this.app.AgentApi.withdrawals();
      return !listed.some((each) => each.amount_minor === amount_minor && this.readOf(each));
    } catch (error) {
      return (error as { status?: number }).status === 403 && !this.readOf({ id: key, amount_minor });
    }
  }

  /** Whether it is news to her: then she has what she wanted. */
  private readOf({ id, amount_minor }: WithdrawalRecord): boolean {
    const isNews = !this.known.has(id);
    this.known.add(id);
    if (isNews && amount_minor === this.wish * 100) this.wishAgain();
    return isNews;
  }

  private async withdraw(destination_phone = this.dice.chance(0.2) ? OTHER_WALLET : ESTELLE) {
    if (this.dice.chance(0.5)) this.form = this.newForm();
    const order = { amount_minor: this.wish * 100, provider: 'mtn_momo', destination_phone };
    const accepted = await this.wait(this.app.requestWithdrawal(order, this.form), this.patience());
    if (!accepted) return;
    const { withdrawal, orderKey } = accepted;
    // Where withdrawals are listed with too little to know them by, she has read of some that seem unanswered.
    const mayBeKnown = this.server.habits.length > 0 && this.repeated.has(orderKey);
    if (!this.readOf(withdrawal) && !mayBeKnown)
      this.broken.push(`${withdrawal.id} is shown as a new withdrawal`);
    await this.wait(this.app.WithdrawalKeys.forget(orderKey));
    this.form = this.newForm();
  }

  /** The history stands far below; she reads what she opens. */
  private async openHistory() {
    this.form = this.newForm();
    const [latest] = (await this.wait(this.app.AgentApi.withdrawals())) ?? [];
    if (!latest) return;
    this.readOf(latest);
    await this.wait(this.app.WithdrawalKeys.opened(latest));
  }

  /** The same amount again, or another. */
  private wishAgain() {
    if (this.dice.chance(0.5)) this.wish += 1;
    this.wishes.set(this.wish, (this.wishes.get(this.wish) ?? 0) + 1);
  }

  private patience() {
    return this.dice.chance(0.2) ? this.dice.below(20_000) : 120_000;
  }

  private async restart() {
    const { memoryPhone } = this.app;
    memoryPhone.killAfter(0);
    this.isDying = false;
    this.app = startApp(parts, memoryPhone);
    this.sale = NO_SALE;
    await this.wait(this.app.useSession.getState().hydrate());
  }

  private async signOut() {
    this.sale = NO_SALE;
    await this.wait(this.app.useSession.getState().signOut());
  }

  /** Whether the client wants one more than they have. */
  private maySell = async (earlier: SoldAlready, open: readonly FollowedSale[]) => {
    this.story.push(`  asked about ${earlier === 'open sale' ? earlier : earlier.policy.id}`);
    if (earlier === 'open sale') {
      const isKnown = ({ proposal_id }: FollowedSale) =>
        Boolean(proposal_id) && this.policies.has(this.policyOf(proposal_id) ?? '');
      return !this.client.renewalOf && this.policies.size <= MOST_TRIPS && open.every(isKnown);
    }
    const { id } = earlier.policy;
    const isNews = !this.policies.has(id);
    this.policies.add(id);
    if (this.client.renewalOf) return id === this.client.renewalOf;
    return !isNews && this.policies.size <= MOST_TRIPS;
  };

  /** Mostly the app leads her back to an earlier sale. */
  private async sell(isLedBack = this.dice.chance(0.8)) {
    const { followedSales, sellCover } = this.app;
    const open = await this.wait(followedSales());
    if (!open) return;
    if (open[0] && isLedBack) return this.refresh(open[0].id);
    const { customer_id, renewalOf } = this.client;
    const payment_phone_e164 = `+23767710020${this.dice.pick(this.clientNumbers)}`;
    const sale = { customer_id, product: 'Travel', payment_phone_e164 };
    // She begins at the policy that is due, or at the client.
    const from = this.dice.chance(0.7) ? renewalOf : undefined;
    const id = await this.wait(sellCover(sale, from, (earlier) => this.maySell(earlier, open)));
    if (id) await this.refresh(id);
  }

  private async step() {
    const { pick, below, chance } = this.dice;
    if (this.isDying) await this.restart();
    const action = pick([
      'ask',
      'ask',
      'ask',
      'refresh',
      'withdraw',
      'withdraw',
      'history',
      'code',
      'restart',
      'sell',
      'give up',
      'sign out',
    ]);
    this.story.push(`${action} (${this.sale.id} ${this.sale.payment_status}, ${this.wish} F)`);
    if (chance(0.2)) await jest.advanceTimersByTimeAsync(below(60_000));
    if (chance(0.05)) this.setClock();
    if (this.spoilStorage(this.app.memoryPhone, NOTES)) this.isDying = true;
    if (this.app.useSession.getState().status !== 'authenticated') return this.signInTo(this.app, ESTELLE);
    if (action === 'withdraw') return this.withdraw();
    if (action === 'history') return this.openHistory();
    if (action === 'code') return this.giveCode();
    if (action === 'restart') return this.restart();
    if (action === 'sign out') return this.signOut();
    if (action === 'sell' || !this.sale.id) return this.sell();
    if (action === 'give up') return this.giveUp();
    return action === 'ask' ? this.askForPayment() : this.refresh();
  }

  private paid = () => [...this.proposals].filter((id) => isPaid(proposalById(this.sandbox.box, id)));

  /** However it went so far, she withdraws once more, and sells the client what they still want. */
  private async finish() {
    if (this.isDying) await this.restart();
    this.app.memoryPhone.restart();
    if (this.app.useSession.getState().status !== 'authenticated') await this.signInTo(this.app, ESTELLE);
    const known = this.known.size;
    for (let tries = 0; tries < 8 && this.known.size === known; tries += 1) {
      await this.giveCode();
      // What has no answer yet is sent once more, to the wallet that it was meant for.
      await this.withdraw(tries % 2 ? OTHER_WALLET : ESTELLE);
    }
    if (this.known.size === known) this.broken.push('she cannot withdraw');

    const paid = this.paid().length;
    const wanted = this.client.renewalOf ? 1 : Math.min(paid + 1, MOST_TRIPS);
    this.clientNumbers = [8];
    for (let tries = 0; tries < 12 && this.paid().length < wanted; tries += 1) {
      await this.sell(tries % 2 === 0);
      if (this.app.saleStage(this.sale).failed) await this.giveUp();
      if (this.sale.id) await this.askForPayment();
      await jest.advanceTimersByTimeAsync(tries < 6 ? 10_000 : 100_000);
      if (this.sale.id) await this.refresh();
    }
    if (this.paid().length < wanted) this.broken.push('she cannot sell');
  }

  async live() {
    await this.signInTo(this.app, ESTELLE);
    await this.sell();
    await this.stumble(async () => {
      await this.step();
      this.checkPrompts();
    });
    await jest.advanceTimersByTimeAsync(130_000);
    this.checkPrompts();
    this.story.push('the network is good again');
    await this.finish();
    const { box } = this.sandbox;
    if (doubleCharges(box).length > 0) this.broken.push('a client has paid twice');
    const paid = this.paid();
    const wanted = this.client.renewalOf ? 1 : this.policies.size;
    if (paid.length > wanted)
      this.broken.push(`the client wanted ${wanted} policies and has paid ${paid.join(' and ')}`);
    for (const [wish, times] of this.wishes) {
      const sent = withdrawalsOf(box, 'tenant-agent').filter(
        ({ amount_minor }) => amount_minor === wish * 100,
      );
      if (sent.length > times)
        this.broken.push(`${wish} F were paid out ${sent.length} times, wanted ${times}`);
    }
  }
}

survive(
  'days of an agent in bad luck: no client is asked or pays twice, no earnings leave twice, and she can go on',
  Agent,
);
