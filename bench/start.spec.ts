/*
 * Measures a start of the app in two ways: which modules run before the home can be used, and how
 * much processor time a start takes beside that of an empty app. The functions that open a page
 * have the same shape, so workOf can run any of them several times in new browser contexts. Each
 * one returns when something on its screen can be seen, and that moment ends the measurement.
 */
import { writeFileSync } from 'node:fs';
import { expect, type Page, test } from '@playwright/test';
import { accounts, password } from '../sandbox/accounts.json';
import { answerFromOutside, note } from './measure';

const customer = accounts[0];
const EMPTY_APP = 'http://localhost:8192';
const MODULES = 'build/bench-modules.txt';

/** A start with somebody signed in, until their home can be used. */
async function openHome(page: Page): Promise<void> {
  // The sandbox that will answer the page also issues the tokens below, so it knows them when the
  // app sends them.
  const sandbox = await answerFromOutside(page);
  const device = { fingerprint: 'bench', name: 'Velmora android', platform: 'android' };
  const login = { phone: customer?.phone, phone_e164: customer?.phone, password, device };
  const answer = await sandbox.fetch(
    new Request('https://api.velmora.test/api/v1/auth/mobile/password-login', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', 'Idempotency-Key': 'bench' },
      body: JSON.stringify(login),
    }),
  );
  const { access_token, refresh_token } = (await answer.json()).data;
  await page.addInitScript(
    ([access, refresh]) => {
      localStorage.setItem('velmora.access_token', access);
      localStorage.setItem('velmora.refresh_token', refresh);
      localStorage.setItem('velmora.language_choice.v1', 'en');
    },
    [access_token, refresh_token] as const,
  );
  await page.goto('/');
  await expect(page.getByRole('textbox').first()).toBeVisible();
}

/**
 * Nothing is put into the storage, so the app starts with nobody signed in.
 */
async function openWelcome(page: Page): Promise<void> {
  await answerFromOutside(page);
  await page.goto('/');
  await expect(page.getByRole('button', { name: 'Next' })).toBeVisible();
}

/**
 * Needs no backend. The full address overrides the base address of the configuration, as the empty
 * app is served on a port of its own.
 */
async function openEmptyApp(page: Page): Promise<void> {
  await page.goto(EMPTY_APP);
  await expect(page.getByRole('heading')).toBeVisible();
}

/** Runs in the page before the app: notes each module when it runs, not when it is defined. */
function noteModules() {
  type Define = (factory: (...args: unknown[]) => unknown, id: string, ...rest: unknown[]) => void;
  const page = globalThis as unknown as { ran: string[]; __d: Define };
  page.ran = [];
  let define: Define;
  Object.defineProperty(page, '__d', {
    set(given: Define) {
      define = given;
    },
    get:
      (): Define =>
      (factory, id, ...rest) => {
        // Takes the factory's place in the definition and passes its arguments and result through
        // unchanged, so the app runs as it would without the list.
        const noted = (...args: unknown[]) => {
          page.ran.push(String(id));
          return factory(...args);
        };
        define(noted, id, ...rest);
      },
  });
}

test('modules that ran before the home could be used', async ({ page }) => {
  await page.addInitScript(noteModules);
  await openHome(page);
  const modules = await page.evaluate(() => (globalThis as unknown as { ran: string[] }).ran);
  const own = modules.filter((name) => name.startsWith('src/'));
  const screens = own.filter((name) => name.startsWith('src/routes/'));
  const packages = new Map<string, number>();
  for (const name of modules) {
    // Takes the package after the last node_modules in the path, with its scope if it has one.
    // Modules outside node_modules give undefined and are left out of the count.
    const found = /node_modules\/((?:@[^/]+\/)?[^/]+)\/(?!.*node_modules)/.exec(name)?.[1];
    if (found) packages.set(found, (packages.get(found) ?? 0) + 1);
  }
  const largest = [...packages].sort(([, a], [, b]) => b - a).slice(0, 12);

  writeFileSync(MODULES, `${modules.join('\n')}\n`);
  note('modules that ran before the home', `${modules.length}, named in ${MODULES}`);
  note('of the app itself', own.length);
  note('screens and layouts among them', screens.map((name) => name.slice('src/routes/'.length)).join(', '));
  note('packages', largest.map(([name, count]) => `${name} ${count}`).join(', '));
});

const TRIES = 5;

/** In seconds of the processor, so that whatever else the machine does counts little: the middle of several tries. */
async function workOf(page: Page, open: (page: Page) => Promise<void>): Promise<number> {
  const found: number[] = [];
  for (let tries = 0; tries < TRIES; tries += 1) {
    // A new context has empty storage and cache, so no try gains from the one before. The page
    // that was passed in serves just to reach the browser. Playwright's test runner gives such
    // contexts the configured options too, which is why goto('/') works in them.
    const context = await page.context().browser()?.newContext();
    const fresh = await context?.newPage();
    if (!fresh) throw new Error('No browser');
    const devtools = await fresh.context().newCDPSession(fresh);
    // With threadTicks a task counts for the time its thread spent on the processor, not for the
    // time that passed. It is enabled before the page is opened, so that the start is counted.
    await devtools.send('Performance.enable', { timeDomain: 'threadTicks' });
    await open(fresh);
    const { metrics } = await devtools.send('Performance.getMetrics');
    found.push(metrics.find(({ name }) => name === 'TaskDuration')?.value ?? 0);
    await fresh.context().close();
  }
  // Sorted as numbers, of which the third of five is taken: 1.4, 1.1, 3.0, 1.2 and 1.3 give 1.3,
  // and the one slow try has no weight.
  return found.sort((a, b) => a - b)[Math.floor(TRIES / 2)] ?? 0;
}

test('work until the app can be used, beside an empty app', async ({ page }) => {
  // Measured first, as both rows are set against it: 1.50 s beside 0.30 s reads '5.0 times'. With
  // five tries for each of the three pages, this one test makes fifteen starts.
  const empty = await workOf(page, openEmptyApp);
  for (const [name, open] of [
    ['welcome', openWelcome],
    ['home', openHome],
  ] as const) {
    const work = await workOf(page, open);
    note(
      `work until the ${name} can be used`,
      `${work.toFixed(2)} s, ${(work / empty).toFixed(1)} times an empty app's`,
    );
  }
});
