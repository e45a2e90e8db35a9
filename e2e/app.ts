import { test as base, expect, type Page } from '@playwright/test';
import { accounts, password } from '../sandbox/accounts.json';
import type { Fault, SeenRequest } from '../sandbox/controls';
import { createSandbox } from '../sandbox/sandbox';
import { shiftDate, startToday } from '../scripts/today.cjs';

export { expect };

// Before a journey names next year.
startToday();

export type Account =
  | 'aminata'
  | 'paul'
  | 'agent'
  | 'broker'
  | 'clerk'
  | 'carrier'
  | 'handler'
  | 'platform'
  | 'compliance'
  | 'finance'
  | 'claims'
  | 'nadine'
  | 'roger';

const API = 'https://api.velmora.test';

/** The running app with the controls of the stand-in backend inside its page. */
export class App {
  constructor(readonly page: Page) {}

  /** Starts the app like a first start on a new phone, in the language asked for. */
  async start(path = '/', { language = 'en' as 'en' | 'fr' } = {}) {
    await this.page.addInitScript((choice) => {
      localStorage.setItem(
        'velmora.language_choice.v1',
        localStorage.getItem('velmora.language_choice.v1') ?? choice,
      );
    }, language);
    await this.page.goto(path);
  }

  /** Starts the app with this person signed in, as on the day after, and waits for their home. */
  async signIn(account: Account, { language = 'en' }: { language?: 'en' | 'fr' } = {}) {
    // A page without the app, which would take seconds to start only to be left again.
    await this.start('/mockServiceWorker.js', { language });
    const stored = await this.page.evaluate(() => localStorage.getItem('sandbox.state'));
    const { fetch, box } = createSandbox({ state: JSON.parse(stored ?? '{}') });
    const ask = async (method: string, path: string, body: object) => {
      const headers = { 'Content-Type': 'application/json', 'Idempotency-Key': crypto.randomUUID() };
      const answer = await fetch(new Request(API + path, { method, headers, body: JSON.stringify(body) }));
      return (await answer.json()).data;
    };

    const phone = accounts.find(({ id }) => id === account)?.phone;
    const device = { fingerprint: 'journey', name: 'Velmora android', platform: 'android' };
    const session = await ask('POST', '/api/v1/auth/mobile/password-login', {
      phone,
      phone_e164: phone,
      password,
      device,
    });
    // Whoever was signed in before had another workspace, and another name.
    await this.page.evaluate(() => {
      for (const key of Object.keys(localStorage))
        if (/^velmora\.(tenant_id|session_cache)/.test(key)) localStorage.removeItem(key);
    });
    await this.page.evaluate((items) => Object.assign(localStorage, items), {
      'sandbox.state': JSON.stringify(box.state),
      'velmora.access_token': session.access_token,
      'velmora.refresh_token': session.refresh_token,
      'velmora.onboarding_seen': '1',
    });
    await this.page.goto('/');
    await this.pastSplash();
  }

  /** The same person on another phone, or with the app installed anew: it knows only who is signed in. */
  async changePhones() {
    await this.page.evaluate(() => {
      const kept = /^sandbox\.|token$|onboarding_seen|language_choice/;
      for (const key of Object.keys(localStorage)) if (!kept.test(key)) localStorage.removeItem(key);
    });
    await this.page.goto('/');
    await this.pastSplash();
  }

  /** The address can't tell: the splash screen and the customer's home share it. */
  async pastSplash() {
    const splash = this.page.getByRole('heading', { name: 'Velmora', exact: true });
    // On a busy machine a start takes long; what follows does not.
    await expect(this.page.getByRole('main').filter({ hasNot: splash }).first()).toBeVisible({
      timeout: 40_000,
    });
  }

  /** Opens a screen by its address inside the running app, without starting it anew. */
  async open(path: string) {
    await expect(async () => {
      await this.push(path);
      await expect(this.page).toHaveURL(path, { timeout: 1_000 });
    }).toPass({ timeout: 10_000 });
  }

  push(path: string) {
    return this.page.evaluate((detail) => dispatchEvent(new CustomEvent('sandbox:open', { detail })), path);
  }

  /** Puts the app into the background, and back in front. */
  async leave() {
    await this.show('hidden');
  }
  async comeBack() {
    await this.show('visible');
  }
  private show(state: 'hidden' | 'visible') {
    return this.page.evaluate((value) => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  }

  fail(fault: Fault) {
    return this.call('POST', '/sandbox/faults', fault);
  }

  advance(advanceMs: number) {
    return this.call('POST', '/sandbox/clock', { advanceMs });
  }

  async requests(path: string, method?: string): Promise<SeenRequest[]> {
    const seen = (await this.call('GET', '/sandbox/requests')) as SeenRequest[];
    return seen.filter((request) => request.path.startsWith(path) && (!method || request.method === method));
  }

  /** Asks the backend from inside the page, where it lives, as whoever is signed in. */
  call(method: string, path: string, body?: unknown, extra: Record<string, string> = {}): Promise<unknown> {
    const headers = {
      'Content-Type': 'application/json',
      'Idempotency-Key': crypto.randomUUID(),
      ...extra,
    };
    const init = { method, headers, body: body === undefined ? undefined : JSON.stringify(body) };
    return this.page.evaluate(
      async ([url, request]) => {
        const headers = new Headers(request.headers);
        const token = localStorage.getItem('velmora.access_token');
        const tenant = localStorage.getItem('velmora.tenant_id');
        if (token && !headers.has('Authorization')) headers.set('Authorization', `Bearer ${token}`);
        if (tenant && !headers.has('X-Tenant-Id')) headers.set('X-Tenant-Id', tenant);
        // The backend starts with the app; until then the address does not exist.
        for (let tries = 0; ; tries += 1) {
          try {
            const answer = await (await fetch(url, { ...request, headers })).text();
            return answer ? JSON.parse(answer).data : null;
          } catch (error) {
            if (tries > 40) throw error;
            await new Promise((resolve) => setTimeout(resolve, 100));
          }
        }
      },
      [API + path, init] as const,
    );
  }
}

export const test = base.extend<{ app: App }>({
  // Each journey starts at the same minute, also when those before it took an hour.
  context: async ({ context }, use) => {
    await context.addInitScript(shiftDate, startToday());
    await use(context);
  },
  app: async ({ page }, use) => use(new App(page)),
});
