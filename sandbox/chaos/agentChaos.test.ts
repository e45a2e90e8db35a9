import type { SaleRecord } from '@/core/api/agent';
import { accounts } from '../accounts.json';
import { doubleCharges, type Payment, payments } from '../market/payments';
import { withdrawalsOf } from '../market/withdrawals';
import { Person, startApp, survive } from './person';

const ESTELLE = accounts.find(({ id }) => id === 'agent')?.phone ?? '';

const parts = () => ({
  ...(require('@/core/api/agent') as typeof import('@/core/api/agent')),
  ...(require('@/core/api/stepUp') as typeof import('@/core/api/stepUp')),
  ...(require('@/partner/agent/paymentPrompt') as typeof import('@/partner/agent/paymentPrompt')),
  ...(require('@/partner/agent/earnings/requestWithdrawal') as typeof import('@/partner/agent/earnings/requestWithdrawal')),
});

const NO_SALE: SaleRecord = { id: '' };

/** An agent at a market with a bad network: she asks a client to pay, and takes out her earnings. */
class Agent extends Person {
  private app = startApp(parts);
  private sale: SaleRecord = NO_SALE;
  private prompt = this.app.paymentPrompt();
  /** The payments whose end she has seen: only then may the client be asked again. */
  private readonly ended = new Set<string>();
  /** What she wants to take out now, in francs; no two of her wishes are the same amount. */
  private wish = 1_000;

  private prompts = (): Payment[] =>
    payments(this.sandbox.box).filter(({ proposal_id }) => proposal_id === this.sale.proposal_id);

  private show = (sale: SaleRecord) => {
    this.sale = sale;
    if (['DECLINED', 'EXPIRED'].includes(sale.payment_status ?? '')) {
      for (const { id, status } of this.prompts()) if (/FAILED|EXPIRED/.test(status)) this.ended.add(id);
    }
  };

  private async refresh() {
    const sale = await this.wait(this.app.AgentApi.sale(this.sale.id));
    if (sale) this.show(sale);
  }

  private async askForPayment() {
    if (['PENDING_CLIENT', 'PAID'].includes(this.sale.payment_status ?? '')) return this.refresh();
    return this.wait(this.prompt(this.sale, this.show));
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

  private async withdraw() {
    const order = { amount_minor: this.wish * 100, provider: 'mtn_momo', destination_phone: ESTELLE };
    if (await this.wait(this.app.requestWithdrawal(order))) this.wish += 1;
  }

  private async restart() {
    this.app = startApp(parts, this.app.memoryPhone);
    // Nothing leads back to a sale once the app has been closed.
    this.sale = NO_SALE;
    await this.wait(this.app.useSession.getState().hydrate());
  }

  private async signOut() {
    this.sale = NO_SALE;
    await this.wait(this.app.useSession.getState().signOut());
  }

  private async sell() {
    const order = {
      customer_id: 'customer-rosine',
      product: 'Travel',
      payment_phone_e164: `+23767710020${this.dice.pick([1, 2, 2, 3, 8])}`,
    };
    const sale = await this.wait(this.app.AgentApi.createSale(order));
    if (!sale) return;
    this.sale = sale;
    this.prompt = this.app.paymentPrompt();
  }

  private async step() {
    const { pick, below, chance } = this.dice;
    const action = pick([
      'ask',
      'ask',
      'ask',
      'refresh',
      'withdraw',
      'withdraw',
      'code',
      'restart',
      'sell',
      'sign out',
    ]);
    this.story.push(`${action} (${this.sale.id} ${this.sale.payment_status}, ${this.wish} F)`);
    if (chance(0.2)) await jest.advanceTimersByTimeAsync(below(60_000));
    if (this.app.useSession.getState().status !== 'authenticated') return this.signInTo(this.app, ESTELLE);
    if (action === 'withdraw') return this.withdraw();
    if (action === 'code') return this.giveCode();
    if (action === 'restart') return this.restart();
    if (action === 'sign out') return this.signOut();
    if (action === 'sell' || !this.sale.id) return this.sell();
    return action === 'ask' ? this.askForPayment() : this.refresh();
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
    const { box } = this.sandbox;
    if (doubleCharges(box).length > 0) this.broken.push('a client has paid twice');
    const amounts = withdrawalsOf(box, 'tenant-agent').map(({ amount_minor }) => amount_minor);
    const twice = amounts.find((amount, index) => amounts.indexOf(amount) !== index);
    if (twice) this.broken.push(`${twice / 100} F were paid out twice`);
  }
}

survive('days of an agent in bad luck: no client is asked twice, and no earnings leave twice', Agent);
