/*
 * Drives the cover, the lock and the end of a session through a fake page clock, installed before
 * every test so that minutes pass without real waiting. Tests of the lock sign in first, then set
 * the biometric flag in localStorage, and answer the browser dialog that asks for confirmation:
 * accepting it opens the app, dismissing it leaves the lock in place. Leaving and coming back are
 * played by the app helper, with the clock moved in between.
 */
import { expect, test } from './app';
import { fillSignIn } from './signInForm';

const SECOND = 1000;
const MINUTE = 60 * SECOND;

test.beforeEach(async ({ page }) => {
  await page.clock.install();
});

test('the app covers itself in the background, and locks after a minute there', async ({ app, page }) => {
  await app.signIn('aminata');
  await page.evaluate(() => localStorage.setItem('velmora.biometric_enabled', 'true'));
  await app.open('/system/status');
  // From here page time moves only when the test runs it. The target has to lie ahead, as the
  // clock has kept running since it was installed and cannot be paused in its past.
  await page.clock.pauseAt(Date.now() + MINUTE);
  const screen = page.getByRole('heading', { name: 'Service status' }).first();
  const lock = page.getByRole('heading', { name: 'Velmora is locked' });

  await app.leave();
  await expect(page.getByText('Sensitive information is hidden while the app is inactive.')).toBeVisible();
  await expect(screen).toBeHidden();
  // One second short of the minute, so coming back lifts the cover without a lock; the 60 seconds
  // further down reach the limit.
  await page.clock.runFor(59 * SECOND);
  await app.comeBack();
  await expect(screen).toBeVisible();

  await app.leave();
  await page.clock.runFor(60 * SECOND);
  page.once('dialog', (prompt) => prompt.dismiss());
  await app.comeBack();
  await expect(lock).toBeVisible();
  await expect(screen).toBeHidden();

  // The listener has to be there before the click that opens the dialog. Without one, Playwright
  // dismisses dialogs by itself and the lock would stay.
  page.once('dialog', (prompt) => prompt.accept());
  await page.getByRole('button', { name: 'Unlock securely' }).click();
  await expect(screen).toBeVisible();
});

test('a phone that no longer unlocks the app still lets its owner sign out', async ({ app, page }) => {
  await app.signIn('aminata');
  await page.evaluate(() => localStorage.setItem('velmora.biometric_enabled', 'true'));
  // Stays for the whole test, unlike once, so that a prompt after the reload and another after the
  // button are both refused.
  page.on('dialog', (prompt) => prompt.dismiss());
  await page.reload();
  await page.getByRole('button', { name: 'Unlock securely' }).click();
  await expect(page.getByRole('alert')).toHaveText(/did not confirm that it is you/);
  await page.getByRole('button', { name: 'Sign out', exact: true }).click();
  await expect(page).toHaveURL('/sign-in');
  await expect(page.getByRole('textbox').first()).toBeVisible();
});

test('a session that nobody touches ends after 15 minutes, and signing in leads back home', async ({
  app,
  page,
}) => {
  await app.signIn('agent');
  await app.open('/system/status');
  // These five minutes pass before the press. If the press did not start the count anew, 5:00 and
  // 14:59 would add up to more than 15 minutes and the session would already be over. The later 31
  // seconds bring the idle time to 15:30.
  await page.clock.pauseAt(Date.now() + 5 * MINUTE);
  await page.getByRole('button', { name: 'Refresh status' }).click();
  await page.clock.runFor(14 * MINUTE + 59 * SECOND);
  await expect(page).toHaveURL('/system/status');
  await page.clock.runFor(31 * SECOND);
  // The phone is cleared first, which takes real time, and only then the next screen is drawn.
  await page.clock.resume();
  await expect(page.getByRole('heading', { name: 'Session expired' })).toBeVisible();
  await page.getByRole('button', { name: 'Sign in securely' }).click();
  await fillSignIn(page, 'agent');
  await expect(page).toHaveURL('/agent');
});

test('a session that the server has ended leads to signing in', async ({ app, page }) => {
  await app.signIn('aminata');
  await app.fail({ path: '/auth/mobile/refresh', kind: 'fail', status: 401, times: 9 });
  await app.advance(16 * MINUTE);
  await app.leave();
  await app.comeBack();
  await expect(page.getByRole('heading', { name: 'Session expired' })).toBeVisible();
  await page.getByRole('button', { name: 'Sign in securely' }).click();
  await expect(page).toHaveURL('/sign-in');
});

test('cover and lock lie above an open sheet', async ({ app, page }) => {
  await app.signIn('aminata');
  await page.evaluate(() => localStorage.setItem('velmora.biometric_enabled', 'true'));
  await page.getByRole('button', { name: 'Report a problem' }).click();
  const note = page.getByRole('textbox', { name: 'What went wrong?' });
  await note.fill('A secret');
  // A visible element may still be covered by another, which toBeVisible does not notice. This
  // asks which element lies one pixel inside the text's top left corner and accepts the text
  // itself or something within it.
  const isOnTop = (text: string) =>
    page.getByText(text).evaluate((words) => {
      const { left, top } = words.getBoundingClientRect();
      return words.contains(document.elementFromPoint(left + 1, top + 1));
    });

  await app.leave();
  expect(await isOnTop('Sensitive information is hidden while the app is inactive.')).toBe(true);
  await page.clock.fastForward(2 * MINUTE);
  page.once('dialog', (prompt) => prompt.dismiss());
  await app.comeBack();
  expect(await isOnTop('Velmora is locked')).toBe(true);

  page.once('dialog', (prompt) => prompt.accept());
  await page.getByRole('button', { name: 'Unlock securely' }).click();
  await expect(note).toHaveValue('A secret');
});
