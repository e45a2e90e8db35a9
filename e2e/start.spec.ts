import { type Account, expect, test } from './app';
import { LANGUAGES } from './words';

for (const [language, words] of LANGUAGES) {
  test(`a first start leads through the welcome to signing in (${language})`, async ({ app, page }) => {
    await app.start('/', { language });
    await expect(page.getByRole('heading', { name: words.welcome1Top })).toBeVisible();

    await page.getByRole('button', { name: words.partnersJoin }).click();
    await expect(page).toHaveURL('/invitation');
    await page.goto('/');
    const next = page.getByRole('button', { name: words.next });
    await next.click();
    await expect(page.getByRole('heading', { name: words.welcome2Top })).toBeVisible();
    await page.evaluate(() => dispatchEvent(new Event('velmora:back')));
    await expect(page.getByRole('heading', { name: words.welcome1Top })).toBeVisible();

    await expect(async () => {
      await next.click({ timeout: 500 });
      await expect(page.getByRole('button', { name: words.getStarted })).toBeVisible({ timeout: 500 });
    }).toPass();
    await page.getByRole('button', { name: words.haveAccountSignIn }).click();
    await expect(page).toHaveURL('/sign-in');

    await page.goto('/');
    await expect(page).toHaveURL('/sign-in');
  });
}

test('a second tap on "Next" does not press the button that has just taken its place', async ({
  app,
  page,
}) => {
  await page.clock.install();
  await app.start('/welcome');
  const next = page.getByRole('button', { name: 'Next' });
  await expect(next).toBeVisible();
  await page.clock.pauseAt(Date.now() + 60_000);
  await next.click();
  await page.clock.runFor(400);
  await next.click();
  const start = page.getByRole('button', { name: 'Get started' });
  await page.clock.runFor(399);
  await start.click();
  await expect(start).toBeVisible();
  await page.clock.runFor(1);
  await start.click();
  await expect(page).toHaveURL('/sign-up');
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
