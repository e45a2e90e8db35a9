import { type Account, expect, test } from './app';
import { LANGUAGES } from './words';

for (const [language, words] of LANGUAGES) {
  test(`a first start leads through the welcome to signing in (${language})`, async ({ app, page }) => {
    await app.start('/', { language });
    await expect(page.getByRole('heading', { name: words.welcome1Top })).toBeVisible();

    await page.getByRole('button', { name: words.partnersJoin }).click();
    await expect(page).toHaveURL('/invitation');
    const events = (await app.requests('/mobile/runtime/telemetry')).map(
      ({ body }) => JSON.parse(body).event,
    );
    expect(events).toEqual(['APP_LAUNCHED']);
    await page.goto('/');
    const next = page.getByRole('button', { name: words.next });
    await next.click();
    await expect(page.getByRole('heading', { name: words.welcome2Top })).toBeVisible();
    await page.evaluate(() => dispatchEvent(new Event('velmora:back')));
    await expect(page.getByRole('heading', { name: words.welcome1Top })).toBeVisible();

    const start = page.getByRole('button', { name: words.getStarted });
    await expect(async () => {
      if (!(await start.isVisible())) await next.click({ timeout: 500 });
      await expect(start).toBeVisible({ timeout: 500 });
    }).toPass();
    // Sooner, it would count as the second half of a double tap on "Next".
    await page.waitForTimeout(500);
    await page.getByRole('button', { name: words.haveAccountSignIn }).click();
    await expect(page).toHaveURL('/sign-in');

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
    const { x, y, width, height } = (await next.boundingBox()) ?? { x: 0, y: 0, width: 0, height: 0 };
    await page.mouse.click(x + width / 2, y + height / 2, { clickCount: 2, delay: 20 });
    await expect(page.getByRole('heading', { name: heading }).first()).toBeVisible();
    await page.waitForTimeout(500);
  }
  await expect(page.getByRole('button', { name: 'Get started' })).toBeVisible();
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
  await page.addInitScript(() => {
    Object.defineProperty(navigator, 'onLine', { get: () => localStorage.getItem('offline') === null });
  });
  await app.signIn('agent');
  await page.evaluate(() => {
    const copies = Object.keys(localStorage).filter((key) => key.startsWith('velmora.session'));
    for (const key of copies) localStorage.removeItem(key);
    localStorage.setItem('offline', '1');
  });
  await page.goto('/');
  await expect(page.getByRole('alert')).toHaveText('We could not reach Velmora');
  await page.evaluate(() => localStorage.removeItem('offline'));
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(page).toHaveURL('/agent');
});
