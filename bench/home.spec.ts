/*
 * Measures in a browser what a start of the app costs with a customer signed in, and how long a
 * press takes to bring up the next screen. The tests share openHome, which signs in against a
 * sandbox in the test's own process, hands the tokens to the page and waits for a text box.
 * Scripts that watch the page have to be added before openHome loads it. The processor is slowed
 * before the load where the load is measured, and after it where the presses are. The figures go
 * as rows into the file named by TABLE.
 */
import { appendFileSync, writeFileSync } from 'node:fs';
import { expect, type Page, test } from '@playwright/test';
import { accounts, password } from '../sandbox/accounts.json';
import { createSandbox } from '../sandbox/sandbox';

const SLOWER = 6;
const customer = accounts[0];
const MODULES = 'build/bench-modules.txt';

/** Adds a row to the table of results. */
const note = (what: string, found: string | number) =>
  appendFileSync(process.env.TABLE ?? '', `| ${what} | ${found} |\n`);

/** The backend answers from outside the page, so that only the app's own work is measured. */
async function openHome(page: Page): Promise<void> {
  const sandbox = createSandbox();
  // The answer is read to its end and returned in the shape that route.fulfill takes, so the
  // sign-in and the page's own requests share this one way to the sandbox.
  const ask = async (url: string, init: RequestInit) => {
    const answer = await sandbox.fetch(new Request(url, init));
    return { status: answer.status, headers: Object.fromEntries(answer.headers), body: await answer.text() };
  };
  const device = { fingerprint: 'bench', name: 'Velmora android', platform: 'android' };
  const login = { phone: customer?.phone, phone_e164: customer?.phone, password, device };
  // This runs before the page exists, so signing in adds nothing to the app's figures. The tokens
  // come from the same sandbox that later answers the page.
  const { body } = await ask('https://api.velmora.test/api/v1/auth/mobile/password-login', {
    method: 'POST',
    headers: { 'Idempotency-Key': 'bench' },
    body: JSON.stringify(login),
  });
  const { access_token, refresh_token } = JSON.parse(body).data;

  // The page comes from localhost, so its calls to the API cross origins: a preflight is answered
  // here without asking the sandbox, and the other answers get the CORS headers added.
  await page.route('https://api.velmora.test/**', async (route) => {
    const request = route.request();
    const cors = { 'Access-Control-Allow-Origin': '*', 'Access-Control-Allow-Headers': '*' };
    if (request.method() === 'OPTIONS') return route.fulfill({ status: 204, headers: cors });
    const answer = await ask(request.url(), {
      method: request.method(),
      headers: await request.allHeaders(),
      body: request.postData(),
    });
    return route.fulfill({ ...answer, headers: { ...answer.headers, ...cors } });
  });
  // An init script runs before the page's own scripts, so the app finds the tokens at its first
  // look. The function is sent to the browser as text and can't see variables here, hence the
  // argument.
  await page.addInitScript(
    ([access, refresh]) => {
      localStorage.setItem('velmora.access_token', access);
      localStorage.setItem('velmora.refresh_token', refresh);
      localStorage.setItem('velmora.language_choice.v1', 'en');
    },
    [access_token, refresh_token] as const,
  );
  await page.goto(`http://localhost:${process.env.PORT}/`);
  // The long limit leaves room for a load on the slowed processor.
  await expect(page.getByRole('textbox').first()).toBeVisible({ timeout: 120_000 });
}

/** Runs in the page before the app: notes each module when it runs, not when it is defined. */
function noteModules() {
  type Define = (factory: (...args: unknown[]) => unknown, id: string, ...rest: unknown[]) => void;
  const page = globalThis as unknown as { ran: string[]; __d: Define };
  page.ran = [];
  let define: Define;
  // An accessor takes the place of a plain __d: when the bundle assigns its define function, the
  // setter keeps it, and whoever reads __d gets a wrapper around it. This has to be in place
  // before the bundle's first line runs.
  Object.defineProperty(page, '__d', {
    set(given: Define) {
      define = given;
    },
    get:
      (): Define =>
      (factory, id, ...rest) => {
        // Defining a module passes this wrapper on in place of its factory. The id is noted when
        // the factory is called, so a module that is defined but not required stays out of the
        // list.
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
    const found = /node_modules\/((?:@[^/]+\/)?[^/]+)\/(?!.*node_modules)/.exec(name)?.[1];
    if (found) packages.set(found, (packages.get(found) ?? 0) + 1);
  }
  const largest = [...packages].sort(([, a], [, b]) => b - a).slice(0, 12);

  writeFileSync(MODULES, `${modules.join('\n')}\n`);
  note('modules that ran', `${modules.length}, named in ${MODULES}`);
  note('of the app itself', own.length);
  note('screens and layouts among them', screens.map((name) => name.slice('src/routes/'.length)).join(', '));
  note('packages', largest.map(([name, count]) => `${name} ${count}`).join(', '));
});

test('main-thread time until the home could be used', async ({ page }) => {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable');
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
  await openHome(page);
  const { metrics } = await devtools.send('Performance.getMetrics');
  const seconds = (name: string) => metrics.find((metric) => metric.name === name)?.value.toFixed(1);
  note(`main thread, processor slowed ${SLOWER} times`, `${seconds('TaskDuration')} s`);
  note('of it in scripts', `${seconds('ScriptDuration')} s`);
});

/** Runs in the page: notes when the screen changed last. */
function noteChanges() {
  const page = globalThis as unknown as { changedAt: number };
  page.changedAt = 0;
  const observer = new MutationObserver(() => {
    page.changedAt = performance.now();
  });
  observer.observe(document, { attributes: true, characterData: true, childList: true, subtree: true });
}

/** Where to press, and what stands at the top of the screen that opens. */
const PRESSES: readonly [name: string, button: string | RegExp, heading: string | RegExp][] = [
  ['policies tab', 'Policies', 'My policies'],
  ['a policy', /POL-2026-00012/, 'Policy details'],
  ['claims tab', 'Claims', /claims/i],
  ['explore tab', 'Explore', /explore/i],
  ['profile tab', 'Profile', /profile/i],
];

test('from a press to the screen', async ({ page }) => {
  await page.addInitScript(noteChanges);
  await openHome(page);
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });

  for (const [name, button, heading] of PRESSES) {
    // A string has to be the whole name of a tab, while a pattern may match part of it. What isn't
    // a tab, such as the policy, is found as a button in the main area.
    const target = page
      .getByRole('tab', { name: button, exact: typeof button === 'string' })
      .or(page.getByRole('main').getByRole('button', { name: button }))
      .first();
    await target.scrollIntoViewIfNeeded();
    // Read before the click, so Playwright's own checks and the way to the browser are part of the
    // figure.
    const pressed = await page.evaluate(() => performance.now());
    await target.click();
    await expect(page.getByRole('heading', { name: heading, level: 1 }).last()).toBeVisible();
    const seen = await page.evaluate(() => performance.now());
    // All is drawn when nothing has moved for a while.
    await expect
      .poll(
        () =>
          page.evaluate(() => performance.now() - (globalThis as never as { changedAt: number }).changedAt),
        {
          timeout: 60_000,
        },
      )
      .toBeGreaterThan(1_500);
    // The time of the last change, not of this reading, so the quiet wait isn't counted: pressed
    // at 10,000 and last changed at 10,640 gives 640 ms, though the wait ends after 12,140.
    const drawn = await page.evaluate(() => (globalThis as never as { changedAt: number }).changedAt);
    note(`press to ${name}`, `${Math.round(seen - pressed)} ms, all drawn ${Math.round(drawn - pressed)} ms`);
    if (name === 'a policy') await page.goBack();
  }
});
