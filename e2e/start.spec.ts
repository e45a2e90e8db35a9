import { type Account, expect, test } from './app';

test('a first start leads to the welcome, a later one to signing in', async ({ app, page }) => {
  await app.start();
  await expect(page).toHaveURL('/welcome');
  await page.evaluate(() => localStorage.setItem('velmora.onboarding_seen', '1'));
  await page.goto('/');
  await expect(page).toHaveURL('/sign-in');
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
