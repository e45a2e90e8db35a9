import { type App, expect, test } from './app';
import { fillSignIn } from './signInForm';

/** Taps a notification with this content while the app runs. */
const tap = ({ page }: App, data: object) =>
  page.evaluate((detail) => dispatchEvent(new CustomEvent('velmora:notification', { detail })), data);

test('a notification that starts the app opens its screen once, with the home behind it', async ({
  app,
  page,
}) => {
  await app.signIn('aminata');
  await page.evaluate(() =>
    localStorage.setItem('sandbox.launch_notification', JSON.stringify({ path: 'velmora://claim/7' })),
  );
  await page.goto('/');
  await expect(page).toHaveURL('/claim/7');
  await page.goBack();
  await expect(page).toHaveURL('/');
  await app.pastSplash();

  await page.reload();
  await app.pastSplash();
  await expect(page).toHaveURL('/');
});

test('a notification tapped in the running app opens its screen, a foreign address nothing', async ({
  app,
  page,
}) => {
  await app.signIn('aminata');
  await tap(app, { path: 'https://elsewhere.test/policy/1' });
  await tap(app, { category: 'security', path: '/policy/1' });
  await expect(page).toHaveURL('/account/security');
  await tap(app, { deep_link: '/policy/12/' });
  await expect(page).toHaveURL('/policy/12');
});

test('a notification tapped by a partner opens a screen of their own portal', async ({ app, page }) => {
  await app.signIn('broker');
  await tap(app, { path: '/carrier/claims/claim-1' });
  await tap(app, { path: 'velmora://broker/claims/claim-1' });
  await expect(page).toHaveURL('/broker/claims/claim-1');
  await page.goBack();
  await expect(page).toHaveURL('/broker');
});

test('a notification tapped while signed out waits for the sign-in, and not for the next person', async ({
  app,
  page,
}) => {
  await app.start('/sign-in');
  await expect(page.getByRole('button', { name: 'Sign in', exact: true })).toBeVisible();
  await tap(app, { path: '/policy/12' });
  await expect(page).toHaveURL('/sign-in');
  await fillSignIn(page, 'aminata');
  await expect(page).toHaveURL('/policy/12');
  // The home comes in beneath, not in its place.
  await expect(page.getByText('Quick Actions')).toBeAttached();
  await expect(page).toHaveURL('/policy/12');

  await page.goBack();
  await page.getByRole('button', { name: 'Report a problem on this screen' }).click();
  await page.getByRole('textbox', { name: 'What went wrong?' }).fill('Nothing');
  await app.fail({ path: '/auth/mobile/refresh', kind: 'fail', status: 401 });
  await app.advance(15 * 60_000);
  await page.getByRole('button', { name: 'Send report' }).click();
  await expect(page).toHaveURL('/session-expired');

  await app.push('/sign-in');
  await fillSignIn(page, 'paul');
  await app.pastSplash();
  await expect(page).toHaveURL('/');
});
