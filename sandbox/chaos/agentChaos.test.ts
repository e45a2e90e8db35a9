import type { SaleRecord } from '@/core/api/agent';
import { accounts, password } from '../accounts.json';
import { API_BASE } from '../box';
import { doubleCharges, type Payment, payments } from '../market/payments';
import { withdrawalsOf } from '../market/withdrawals';
import { createSandbox } from '../sandbox';
import { badNetwork } from './badNetwork';
import { type Dice, dice } from './dice';

const RUNS = Number(process.env.CHAOS_RUNS) || 12;
const FIRST_SEED = Number(process.env.CHAOS_SEED) || 1;
const STEPS = 25;
const ESTELLE = accounts.find(({ id }) => id === 'agent')?.phone ?? '';

/** The app as it starts: only what the phone has stored is still there. */
function startApp(stored?: { secure: Map<string, string>; plain: Map<string, string> }) {
  jest.resetModules();
  const app = {
    ...(require('@/platform/memoryPhone') as typeof import('@/platform/memoryPhone')),
    ...(require('@/core/environment') as typeof import('@/core/environment')),
    ...(require('@/core/api/auth') as typeof import('@/core/api/auth')),
    ...(require('@/core/api/agent') as typeof import('@/core/api/agent')),
    ...(require('@/core/api/stepUp') as typeof import('@/core/api/stepUp')),
    ...(require('@/core/session') as typeof import('@/core/session')),
    ...(require('@/partner/agent/paymentPrompt') as typeof import('@/partner/agent/paymentPrompt')),
    ...(require('@/partner/agent/requestWithdrawal') as typeof import('@/partner/agent/requestWithdrawal')),
  };
  Object.assign(app.environmentConfig, { apiBaseUrl: API_BASE });
  for (const [key, value] of stored?.secure ?? []) app.memoryPhone.secure.set(key, value);
  for (const [key, value] of stored?.plain ?? []) app.memoryPhone.plain.set(key, value);
  return app;
}

/** An agent at a market with a bad network: she asks a client to pay, and takes out her earnings. */
class Agent {
  readonly sandbox = createSandbox({ clock: Date.now });
  readonly network;
  readonly story: string[] = [];
  readonly broken: string[] = [];
  private app = startApp();
  private sale: SaleRecord = { id: '' };
  private prompt = this.app.paymentPrompt();
  /** The payments whose end she has seen: only then may the client be asked again. */
  private readonly ended = new Set<string>();
  /** What she wants to take out now, in francs; no two of her wishes are the same amount. */
  private wish = 1_000;

  constructor(private readonly dice: Dice) {
    this.network = badNetwork(this.sandbox.fetch, dice);
    jest.spyOn(globalThis, 'fetch').mockImplementation((url, init) => this.network.fetch(url, init));
  }

  /** Lets time pass until the work is done; gives undefined when it failed. */
  private async wait<T>(work: Promise<T>): Promise<T | undefined> {
    let over = false;
    let result: T | undefined;
    work.then(
      (value) => {
        result = value;
        over = true;
      },
      (error) => {
        if (!('status' in error)) this.broken.push(`an error of the app itself: ${error.stack}`);
        this.story.push(`  ${error.code} ${error.message}`);
        over = true;
      },
    );
    for (let waited = 0; !over && waited < 120_000; waited += 500) await jest.advanceTimersByTimeAsync(500);
    return result;
  }

  private async signIn() {
    const { AuthApi, useSession } = this.app;
    await this.wait(
      AuthApi.passwordLogin(ESTELLE, password).then((document) =>
        useSession.getState().completeAuthentication(document),
      ),
    );
  }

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
    this.app = startApp(this.app.memoryPhone);
    this.prompt = this.app.paymentPrompt();
    await this.wait(this.app.useSession.getState().hydrate());
    // Nothing leads back to a sale once the app has been closed.
    await this.sell();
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
    const action = pick(['ask', 'ask', 'ask', 'refresh', 'withdraw', 'withdraw', 'code', 'restart', 'sell']);
    this.story.push(`${action} (${this.sale.id} ${this.sale.payment_status}, ${this.wish} F)`);
    if (chance(0.2)) await jest.advanceTimersByTimeAsync(below(60_000));
    if (this.app.useSession.getState().status !== 'authenticated') return this.signIn();
    if (action === 'ask') return this.askForPayment();
    if (action === 'refresh') return this.refresh();
    if (action === 'withdraw') return this.withdraw();
    if (action === 'code') return this.giveCode();
    return action === 'restart' ? this.restart() : this.sell();
  }

  async live() {
    await this.signIn();
    await this.sell();
    this.network.trouble = 0.3;
    for (let steps = 0; steps < STEPS && this.broken.length === 0; steps += 1) {
      await this.step();
      this.checkPrompts();
    }
    this.network.trouble = 0;
    await jest.advanceTimersByTimeAsync(130_000);
    this.checkPrompts();
    const { box } = this.sandbox;
    if (doubleCharges(box).length > 0) this.broken.push('a client has paid twice');
    const amounts = withdrawalsOf(box, 'tenant-agent').map(({ amount_minor }) => amount_minor);
    const twice = amounts.find((amount, index) => amounts.indexOf(amount) !== index);
    if (twice) this.broken.push(`${twice / 100} F were paid out twice`);
  }
}

beforeEach(() => jest.useFakeTimers({ now: Date.UTC(2027, 0, 4, 9) }));
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test(
  `${RUNS} days of an agent in bad luck: no client is asked twice, and no earnings leave twice`,
  async () => {
    for (let seed = FIRST_SEED; seed < FIRST_SEED + RUNS; seed += 1) {
      const agent = new Agent(dice(seed));
      await agent.live();
      if (agent.broken.length > 0) {
        throw new Error(
          `CHAOS_SEED=${seed} breaks a promise:\n${[...agent.broken, '', ...agent.story].join('\n')}`,
        );
      }
    }
  },
  60_000 + RUNS * 5_000,
);
