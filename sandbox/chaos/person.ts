import type * as MemoryPhoneModule from '@/platform/memoryPhone';
import { password } from '../accounts.json';
import { API_BASE } from '../box';
import { createSandbox } from '../sandbox';
import { badNetwork } from './badNetwork';
import { type Dice, dice } from './dice';
import { type Habits, terseServer } from './terseServer';
import { witness } from './witness';

const RUNS = Number(process.env.CHAOS_RUNS) || 12;
const FIRST_SEED = Number(process.env.CHAOS_SEED) || 1;
const STEPS = 25;

/** What a phone that cannot read or write just now fails with. */
export const STORAGE_FAILS = new Error('The phone cannot read or write just now');

/** The app as it starts: only what the phone has stored is still there. `parts` requires what the person uses. */
export function startApp<Parts extends object>(
  parts: () => Parts,
  stored?: Pick<typeof MemoryPhoneModule.memoryPhone, 'secure' | 'secureWhenFull' | 'plain' | 'files'>,
) {
  jest.resetModules();
  const app = {
    ...(require('@/platform/memoryPhone') as typeof import('@/platform/memoryPhone')),
    ...(require('@/core/environment') as typeof import('@/core/environment')),
    ...(require('@/core/request') as typeof import('@/core/request')),
    ...(require('@/core/api/auth') as typeof import('@/core/api/auth')),
    ...(require('@/core/session') as typeof import('@/core/session')),
    ...parts(),
  };
  Object.assign(app.environmentConfig, { apiBaseUrl: API_BASE });
  app.onSessionExpired(() => void app.useSession.getState().invalidate());
  for (const [key, value] of stored?.secureWhenFull ?? stored?.secure ?? [])
    app.memoryPhone.secure.set(key, value);
  for (const [key, value] of stored?.plain ?? []) app.memoryPhone.plain.set(key, value);
  for (const [uri, bytes] of stored?.files ?? []) app.memoryPhone.files.set(uri, bytes);
  return app;
}

type App = Pick<ReturnType<typeof startApp>, 'AuthApi' | 'useSession'>;
type MemoryPhone = ReturnType<typeof startApp>['memoryPhone'];

export const HOUR = 3_600_000;

/** Somebody with a phone and a bad network, what they did, and every promise of the app that it broke. */
export abstract class Person {
  /** How far the phone's clock is ahead of the market's. */
  private ahead = 0;
  readonly sandbox = createSandbox({ clock: () => Date.now() - this.ahead });
  readonly server;
  readonly network;
  readonly witness;
  readonly story: string[] = [];
  readonly broken: string[] = [];
  /** What no app could have kept from happening. */
  readonly unavoidable: string[] = [];
  private unfinished = 0;

  /** `habits`: those that the server may have. */
  constructor(
    protected readonly dice: Dice,
    habits: readonly Habits[] = [],
  ) {
    const { fetch, box } = this.sandbox;
    this.server = terseServer(fetch, box, dice, habits);
    this.story.push(...this.server.habits);
    this.network = badNetwork(this.server.fetch, dice);
    this.witness = witness(this.network, box);
    jest.spyOn(globalThis, 'fetch').mockImplementation((url, init) => this.witness.fetch(url, init));
  }

  abstract live(): Promise<void>;

  /** Lets time pass until the work is done, or until the person no longer waits for it. Undefined when it failed. */
  protected async wait<T>(work: Promise<T>, patience = 120_000): Promise<T | undefined> {
    let over = false;
    let result: T | undefined;
    this.unfinished += 1;
    const done = () => {
      over = true;
      this.unfinished -= 1;
    };
    work.then(
      (value) => {
        result = value;
        done();
      },
      (error) => {
        if (!('code' in error) && error !== STORAGE_FAILS)
          this.broken.push(`an error of the app itself: ${error.stack}`);
        this.story.push(`  ${error.code ?? error.message}`);
        done();
      },
    );
    await this.pass(patience, () => over);
    return result;
  }

  /** Waits for what the person has given up and what still goes on. */
  protected async settle() {
    await this.pass(120_000, () => this.unfinished === 0);
  }

  /** Somebody sets the phone's clock, or puts it right again. */
  protected setClock() {
    const ahead = HOUR * this.dice.pick([0, -30, 2, 30, 24 * 40]);
    jest.setSystemTime(Date.now() + ahead - this.ahead);
    this.ahead = ahead;
    this.story.push(`  the phone's clock is ${ahead / HOUR} h ahead`);
  }

  /** Kills the app between any two things it stores, which it then is, has one of these notes fail, or fills the phone. */
  protected spoilStorage(memoryPhone: MemoryPhone, notes: readonly [string, ...string[]]): boolean {
    const { below, chance, pick } = this.dice;
    const isDying = chance(0.1);
    if (isDying) {
      memoryPhone.killAfter(below(40));
      this.story.push('  the app will be killed');
    }
    if (chance(0.1)) {
      const [operation, note] = [pick(['get', 'set', 'remove']), pick(notes)];
      memoryPhone.failNext(`secureItems.${operation}`, `velmora.${note}`, STORAGE_FAILS);
      this.story.push(`  cannot ${operation} ${note}`);
    }
    if (chance(0.05)) {
      memoryPhone.fillUp();
      this.story.push('  the phone is full until the app starts again');
    }
    return isDying;
  }

  private async pass(ms: number, isOver: () => boolean) {
    for (let waited = 0; !isOver() && waited < ms; waited += 500) await jest.advanceTimersByTimeAsync(500);
  }

  protected async signInTo({ AuthApi, useSession }: App, phone: string) {
    const signedIn = AuthApi.passwordLogin(phone, password).then((document) =>
      useSession.getState().completeAuthentication(document),
    );
    await this.wait(signedIn);
  }

  /** A while of this life on a network that fails three times in ten, and then its last requests. */
  protected async stumble(step: () => Promise<unknown>) {
    this.network.trouble = 0.3;
    for (let steps = 0; steps < STEPS && this.broken.length === 0; steps += 1) await step();
    this.network.trouble = 0;
  }
}

/** Lets many such people live, each with a luck of their own that can be repeated. */
export function survive(promise: string, Somebody: new (dice: Dice) => Person) {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => {
    jest.useRealTimers();
    jest.restoreAllMocks();
  });

  test(
    `${RUNS} ${promise}`,
    async () => {
      const failed: string[] = [];
      const unavoidable: string[] = [];
      let story: readonly string[] = [];
      for (let seed = FIRST_SEED; seed < FIRST_SEED + RUNS; seed += 1) {
        jest.setSystemTime(Date.UTC(2027, 0, 4, 9));
        const person = new Somebody(dice(seed));
        await person.live();
        unavoidable.push(...person.unavoidable);
        if (person.broken.length === 0) continue;
        if (failed.length === 0) story = person.story;
        failed.push(`CHAOS_SEED=${seed}: ${person.broken.join('; ')}`);
      }
      for (const what of new Set(unavoidable))
        console.log(`${unavoidable.filter((each) => each === what).length} of ${RUNS}: ${what}`);
      if (failed.length > 0)
        throw new Error(['Broken promises:', ...failed, '', 'The first life:', ...story].join('\n'));
    },
    60_000 + RUNS * 20_000,
  );
}
