/*
 * Checks in each language what stands between a person and the app: maintenance, a version that is
 * too old, and a service in trouble. Each test first changes what the sandbox answers, then makes
 * the app ask again by a return, a reload or a button, and looks at the words shown.
 */
import { expect, test } from './app';
import { LANGUAGES } from './words';

const MINUTE = 60_000;

for (const [language, words] of LANGUAGES) {
  test(`maintenance covers the screens and gives them back as they were (${language})`, async ({
    app,
    page,
  }) => {
    // The clock is replaced before the app starts, so that its timers and times obey the jump of
    // five minutes below.
    await page.clock.install();
    await app.start('/sign-in', { language });
    const phone = page.getByRole('textbox', { name: words.mobileNumber });
    await phone.fill('677');
    await app.call('PATCH', '/sandbox/runtime', { maintenance: { active: true } });

    // The time passes while the app is away, so the maintenance is discovered on the return.
    await app.leave();
    await page.clock.fastForward(5 * MINUTE);
    await app.comeBack();
    await expect(page.getByRole('heading', { name: words.gateMaintenanceTitle })).toBeVisible();
    await expect(phone).toBeHidden();

    await app.call('PATCH', '/sandbox/runtime', { maintenance: { active: false } });
    await page.getByRole('button', { name: words.gateCheckAgain }).click();
    // The digits typed before the maintenance are still there, which a form built anew would have
    // lost.
    await expect(phone).toHaveValue(/677/);
  });

  test(`a version that is too old asks for the store's (${language})`, async ({ app, page }) => {
    await app.start('/sign-in', { language });
    await app.call('PATCH', '/sandbox/runtime', {
      release: { force_update: false, minimum_version: '1.10.0', store_url: 'https://store.velmora.test' },
    });
    await page.goto('/');
    await expect(page.getByRole('heading', { name: words.gateUpdateTitle })).toBeVisible();
    await expect(page.getByRole('button', { name: words.gateOpenUpdate })).toBeVisible();
    await expect(page.getByRole('button', { name: words.gateCheckAgain })).toBeHidden();
  });

  test(`a service in trouble is named, and a check that fails is no good news (${language})`, async ({
    app,
    page,
  }) => {
    await app.signIn('aminata', { language });
    await app.open('/system/status');
    await expect(page.getByText(words.serviceStatus_DEGRADED)).toBeVisible();
    await app.fail({ path: '/mobile/runtime/bootstrap', kind: 'fail', status: 503 });
    await page.getByRole('button', { name: words.statusRefresh }).click();
    await expect(page.getByText(words.loadErrorTitle)).toBeVisible();
  });
}
