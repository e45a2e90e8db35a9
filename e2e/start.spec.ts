/*
 * Covers how the app starts: the first welcome, the home of each kind of account, and starts on a
 * bad line, on a full phone or with an ended session. Several tests bring about such a state
 * inside the browser, with scripts that replace a part of it before the app's own code runs. An
 * added script takes effect at the next load and runs again at every later one, so the order of
 * signIn, addInitScript and goto decides what the app gets to see.
 */
import type { Page } from '@playwright/test';
import { type Account, expect, test } from './app';
import { fillSignIn } from './signInForm';
import { LANGUAGES } from './words';

for (const [language, words] of LANGUAGES) {
  test(`a first start leads through the welcome to signing in (${language})`, async ({ app, page }) => {
    await app.start('/', { language });
    await expect(page.getByRole('heading', { name: words.welcome1Top })).toBeVisible();

    await page.getByRole('button', { name: words.partnersJoin }).click();
    await expect(page).toHaveURL('/invitation');
    // The comparison is with the whole list, so a second launch event, or another kind of event
    // sent on the way to the invitation, would fail it.
    const events = (await app.requests('/mobile/runtime/telemetry')).map(
      ({ body }) => JSON.parse(body).event,
    );
    expect(events).toEqual(['APP_LAUNCHED']);
    await page.goto('/');
    const next = page.getByRole('button', { name: words.next });
    await next.click();
    await expect(page.getByRole('heading', { name: words.welcome2Top })).toBeVisible();
    // The app's own back event has to turn the welcome back by one page, not leave it.
    await page.evaluate(() => dispatchEvent(new Event('velmora:back')));
    await expect(page.getByRole('heading', { name: words.welcome1Top })).toBeVisible();

    const start = page.getByRole('button', { name: words.getStarted });
    // The number of slides is not fixed here: each try presses "Next" at most once, until the last
    // slide shows. The short timeouts let a try that meets a turning page fail quickly and start
    // over.
    await expect(async () => {
      if (!(await start.isVisible())) await next.click({ timeout: 500 });
      await expect(start).toBeVisible({ timeout: 500 });
    }).toPass();
    // Sooner, it would count as the second half of a double tap on "Next".
    await page.waitForTimeout(500);
    await page.getByRole('button', { name: words.haveAccountSignIn }).click();
    await expect(page).toHaveURL('/sign-in');

    // A second start skips the welcome, although nobody has signed in yet.
    await page.goto('/');
    await expect(page).toHaveURL('/sign-in');
  });
}

test('a double tap on "Next" turns one page, and presses nothing of the slide that comes', async ({
  app,
  page,
}) => {
  await app.start('/welcome');
  const next = page.getByRole('button', { name: 'Next' });
  for (const heading of ['Buy, renew and', /./]) {
    // The mouse clicks at a point on the screen, not on a locator, so the second tap hits whatever
    // has come to lie there. If the button had no box, the zeros would make the click miss, and
    // the heading check would fail.
    const { x, y, width, height } = (await next.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
    await page.mouse.click(x + width / 2, y + height / 2, { clickCount: 2, delay: 20 });
    await expect(page.getByRole('heading', { name: heading }).first()).toBeVisible();
    await page.waitForTimeout(500);
  }
  await expect(page.getByRole('button', { name: 'Get started' })).toBeVisible();
  // Still being on /welcome shows that no second tap reached a button that leads away from the
  // last slide.
  await expect(page).toHaveURL('/welcome');
});

const HOMES: [Account, string][] = [
  ['aminata', '/'],
  ['agent', '/agent'],
  ['clerk', '/broker'],
  ['carrier', '/carrier'],
  ['finance', '/workspace/finance'],
];
for (const [account, home] of HOMES) {
  test(`${account} starts at ${home}`, async ({ app, page }) => {
    await app.signIn(account);
    await expect(page).toHaveURL(home);
  });
}

test('a start without a connection keeps the session and offers to try again', async ({ app, page }) => {
  // The getter reads the flag each time it is asked, so the test can cut and restore the
  // connection without another script. While the flag is missing, as during signIn, the browser
  // counts as online.
  await page.addInitScript(() => {
    Object.defineProperty(navigator, 'onLine', { get: () => localStorage.getItem('offline') === null });
  });
  await app.signIn('agent');
  await page.evaluate(() => {
    // Only the copies of the session go. The tokens are stored under other names and stay, which
    // is why "Retry" can reach /agent without a new sign-in.
    const copies = Object.keys(localStorage).filter((key) => key.startsWith('velmora.session'));
    for (const key of copies) localStorage.removeItem(key);
    localStorage.setItem('offline', '1');
  });
  await page.goto('/');
  await expect(page.getByRole('alert')).toHaveText('We could not reach Velmora');
  // Removing the flag fires no "online" event, so it is the press of "Retry" that makes the app
  // ask again.
  await page.evaluate(() => localStorage.removeItem('offline'));
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(page).toHaveURL('/agent');
});

/** Starts the app on a line on which nothing says who is signed in until the function that this gives is called. */
async function startOnHangingLine(page: Page): Promise<() => Promise<void>> {
  await page.addInitScript(() => {
    const ask = window.fetch;
    // The promise belongs to one load of the page. Once resolved, it lets later requests through
    // at once, but a new load starts with a new one and hangs again.
    const released = new Promise((resolve) => addEventListener('line:works', resolve));
    window.fetch = async (...request) => {
      const address = request[0] instanceof Request ? request[0].url : String(request[0]);
      // Only the question of who is signed in is held back; all other requests go straight on.
      if (address.endsWith('/auth/mobile/session')) await released;
      return ask(...request);
    };
  });
  await page.goto('/');
  return () => page.evaluate(() => void dispatchEvent(new Event('line:works')));
}

for (const [language, words] of LANGUAGES) {
  test(`a line that hangs keeps nobody out whom the phone knows (${language})`, async ({ app, page }) => {
    await app.signIn('aminata', { language });
    // The function that releases the line is not kept, so the answer stays away for the whole
    // test.
    await startOnHangingLine(page);
    await expect(page.getByText(/Aminata/).first()).toBeVisible();
    // Only that answer is late: the phone is not offline.
    await expect(page.getByRole('button', { name: /^POL-/ }).first()).toBeVisible();
    await expect(page.getByText(words.homeOfflineNotice)).toHaveCount(0);
  });

  test(`a full phone shows nobody who has signed out, and says to the next person that it is full (${language})`, async ({
    app,
    page,
  }) => {
    await app.signIn('aminata', { language });
    // Added after signIn, so the session is stored normally and removing fails only from the next
    // load on. Changing the prototype covers both localStorage and sessionStorage.
    await page.addInitScript(() => {
      Storage.prototype.removeItem = () => {
        throw new Error('The phone is full.');
      };
    });
    await page.goto('/');
    await app.pastSplash();
    await app.open('/profile');
    await page.getByRole('button', { name: words.signOutSecurely }).click();
    await expect(page).toHaveURL('/sign-in');

    // The old entries could not be removed, so this new start checks that the sign-out holds
    // without that.
    await page.goto('/');
    await expect(page).toHaveURL('/sign-in');
    await fillSignIn(page, 'paul', words);
    await expect(page.getByRole('alert')).toHaveText(words.errPhoneFull);
    // The phone turns away somebody new, yet lets in the person whose entries it already holds.
    await fillSignIn(page, 'aminata', words);
    await app.pastSplash();
    await expect(page.getByText(/Aminata/).first()).toBeVisible();
  });
}

test('a session that the server has ended is over as soon as the line lets it say so', async ({
  app,
  page,
}) => {
  await app.signIn('agent');
  // Only the tokens are spoilt. The copy of the session stays, so the app has somebody to show
  // until the server answers.
  await page.evaluate(() => {
    localStorage.setItem('velmora.access_token', 'ended');
    localStorage.setItem('velmora.refresh_token', 'ended');
  });
  const release = await startOnHangingLine(page);
  await release();
  await expect(page.getByRole('heading', { name: 'Session expired' })).toBeVisible();
  // This load hangs again, and nobody releases it. Reaching the sign-in all the same shows that
  // the phone itself has forgotten the session.
  await page.goto('/');
  await expect(page).toHaveURL('/sign-in');
});
