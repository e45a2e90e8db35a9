/*
 * Tests how an account is protected: signing out of phones, the code asked for before it, the list
 * of devices and the app lock. A second phone exists only as a session made by calls to the
 * server, while the page plays the first, so a test can end one from the other and see the effect
 * on both. The sign-out and device tests run per language, the last three in English. Answers to
 * browser dialogs are registered before the press that opens them.
 */
import { accounts, password } from '../sandbox/accounts.json';
import { CODE } from '../sandbox/codes';
import { REFUSALS } from '../sandbox/refusals';
import { type App, expect, test } from './app';
import { LANGUAGES } from './words';

/**
 * Found by id and not by place in the list. If the account were gone, this would be undefined and
 * the sign-in elsewhere would send no number.
 */
const phone = accounts.find(({ id }) => id === 'aminata')?.phone;

/** The same person on another phone. */
async function signInElsewhere(app: App, name: string) {
  // The name doubles as fingerprint, and the refresh below has to send the same one. Two phones in
  // a test therefore need different names, which is also how the list of devices tells them apart.
  const device = { fingerprint: name, name, platform: 'android' };
  const body = { phone, phone_e164: phone, password, device };
  const session = (await app.call('POST', '/api/v1/auth/mobile/password-login', body)) as {
    access_token: string;
    refresh_token: string;
  };
  // Finds out by really refreshing, and any answer that is not empty counts as signed in. It sends
  // the token of the first sign-in and keeps no newer one, so the tests ask just once per session.
  const isSignedIn = async () => {
    const refresh = { refresh_token: session.refresh_token, device_fingerprint: name };
    return Boolean(await app.call('POST', '/api/v1/auth/mobile/refresh', refresh));
  };
  return { ...session, isSignedIn };
}

for (const [language, words] of LANGUAGES) {
  const button = ({ page }: App, key: keyof typeof words) =>
    page.getByRole('button', { name: words[key], exact: true });

  const askToLeaveEverywhere = async (app: App) => {
    await app.signIn('aminata', { language });
    await app.open('/account/security');
    // Must stand before the press: without a listener Playwright dismisses the dialog and nobody
    // is signed out.
    app.page.once('dialog', (dialog) => dialog.accept());
    await button(app, 'signOutAll').click();
  };

  test.describe(language, () => {
    test('signing out everywhere takes a code, and ends the sessions of all phones', async ({
      app,
      page,
    }) => {
      await app.signIn('aminata', { language });
      // The other phone has to be signed in before everything is left, or there would be no second
      // session to end.
      const other = await signInElsewhere(app, 'Tecno');
      await askToLeaveEverywhere(app);

      const code = page.getByRole('textbox', { name: words.suCode });
      // Five digits are too few, so the button stays shut and no try is spent. The six zeros that
      // follow are complete but wrong and do reach the server.
      await code.fill('12345');
      await expect(button(app, 'suVerify')).toBeDisabled();
      await code.fill('000000');
      await button(app, 'suVerify').click();
      await expect(page.getByRole('alert')).toHaveText(REFUSALS.wrongCode[language]);
      // As it is copied from a message.
      await code.fill(`${CODE.slice(0, 3)} ${CODE.slice(3)}`);
      await button(app, 'suVerify').click();

      await expect(page).toHaveURL('/sign-in');
      await expect(button(app, 'signIn')).toBeVisible();
      // Asked only after the sign-in screen has come, when the sign-out has been answered.
      expect(await other.isSignedIn()).toBe(false);
    });

    test('backing out of the code leaves everything as it was', async ({ app, page }) => {
      await askToLeaveEverywhere(app);
      await expect(page.getByRole('heading', { name: words.suHeading })).toBeVisible();
      await button(app, 'back').click();

      await expect(page).toHaveURL('/account/security');
      // The button must not go on waiting for a code that will not come, or it could not be
      // pressed again.
      await expect(button(app, 'signOutAll')).toHaveAttribute('aria-busy', 'false');
      await expect(page.getByRole('alert')).toHaveCount(0);
      // The sign-out is sent with the proof or not at all. Backing out means that the server never
      // heard of it.
      expect(await app.requests('/auth/mobile/logout-all')).toEqual([]);
    });

    test('a server that wants a proof and takes none is told of', async ({ app, page }) => {
      await app.signIn('aminata', { language });
      // The request for a code itself is refused, twice over, so that a second try at it would not
      // slip through.
      await app.fail({ path: '/mobile/security/step-up/request', kind: 'fail', status: 422, times: 2 });
      await app.open('/account/security');
      page.once('dialog', (dialog) => dialog.accept());
      await button(app, 'signOutAll').click();

      await expect(page.getByRole('alert')).toHaveText(words.errStepUpRequired);
      await expect(page).toHaveURL('/account/security');
      // The sign-out went out once and was not repeated without a proof, so the app does not go
      // round in circles.
      expect(await app.requests('/auth/mobile/logout-all')).toHaveLength(1);
    });

    test('a lost phone is signed out from the list, another one from its details', async ({ app, page }) => {
      await app.signIn('aminata', { language });
      const lost = await signInElsewhere(app, 'Tecno');
      const old = await signInElsewhere(app, 'Itel');
      await app.open('/account/devices');
      const detailOf = (name: string) =>
        page.getByRole('button', { name: words.devOpenDetail.replace('{name}', name) });

      // Three phones are signed in, but only two can be revoked here: the one in use has no such
      // button.
      await expect(button(app, 'devRevoke')).toHaveCount(2);
      // No dialog is answered here. Playwright would dismiss one by itself, so from the list the
      // press alone must do it, unlike in the details below.
      await button(app, 'devRevoke').first().click();
      await expect(detailOf('Tecno')).toBeHidden();
      expect(await lost.isSignedIn()).toBe(false);

      await detailOf('Itel').click();
      await expect(page).toHaveURL(/\/account\/device\//);
      page.once('dialog', (dialog) => dialog.accept());
      await button(app, 'devRevoke').click();
      await expect(page).toHaveURL('/account/devices');
      expect(await old.isSignedIn()).toBe(false);

      await app.open('/account/login-activity');
      // One entry for each way of revoking, from the list and from the details.
      await expect(page.getByText(words.loginEvent_DEVICE_REVOKED)).toHaveCount(2);
    });
  });
}

test('a phone that another one revokes is signed out, and shows nothing more of the account', async ({
  app,
  page,
}) => {
  await app.signIn('aminata');
  await app.open('/account/login-activity');
  // Screens beneath the top one stay in the page, hidden. Counting them too is what lets the end
  // of the test show that this one is gone and not merely covered.
  const activity = page.getByRole('heading', { name: 'Login activity', includeHidden: true });
  await expect(activity).toHaveCount(1);
  const { access_token } = await signInElsewhere(app, 'Tecno');
  // The calls are made as the other phone, by its token, and not as the one in the page.
  const headers = { Authorization: `Bearer ${access_token}`, 'X-Tenant-Id': 'tenant-market' };
  const devices = await app.call('GET', '/api/v1/mobile/account/devices', undefined, headers);
  // Seen from the other phone, the one that is not current is the phone under test.
  const [lost] = (devices as { id: string; current: boolean }[]).filter(({ current }) => !current);
  await app.call('DELETE', `/api/v1/mobile/account/devices/${lost?.id}`, undefined, headers);

  // The revoked phone is given one more screen to open. It has to end at the expired session
  // instead, with the old screen taken out of the page.
  await app.push('/account/login-activity/any');
  await expect(page).toHaveURL('/session-expired');
  await expect(activity).toHaveCount(0);
});

test('a code that an address asks for leads back once, and only into the app', async ({ app, page }) => {
  await app.signIn('aminata');
  await app.open('/account/devices');
  // The address to return to is encoded, so that its own signs cannot be read as part of the query
  // around it.
  const verify = async (returnTo: string) => {
    await app.push(
      `/security/step-up?purpose=PAYMENT_REFUND_REQUEST&returnTo=${encodeURIComponent(returnTo)}`,
    );
    await page.getByRole('textbox', { name: 'Verification code' }).fill(CODE);
    await page.getByRole('button', { name: 'Verify and return' }).click();
  };
  await verify('/account/devices');
  await expect(page).toHaveURL('/account/devices');
  // Hidden screens count as well: coming back must uncover the list that was there and not lay a
  // second one on top.
  await expect(page.getByRole('heading', { name: 'Signed-in devices', includeHidden: true })).toHaveCount(1);

  // The code is right and accepted, but the address lies outside the app, so the way leads home.
  await verify('https://velmora.example/phishing');
  await expect(page).toHaveURL('/');
});

test('the app lock is switched on with the phone’s own unlock, and off without', async ({ app, page }) => {
  await app.signIn('aminata');
  await app.open('/account/security');
  const lock = page.getByRole('switch', { name: 'Biometric unlock' });
  // In the browser a dialog plays the phone's unlock. Dismissed, it leaves the lock off, though
  // the switch was pressed.
  page.once('dialog', (dialog) => dialog.dismiss());
  await lock.click();
  await expect(page.getByText('Biometric protection off')).toBeVisible();
  page.once('dialog', (dialog) => dialog.accept());
  await lock.click();
  await expect(page.getByText('Biometric protection enabled')).toBeVisible();
  // No listener is set any more, and Playwright dismisses what it is asked. The lock could not go
  // off here if that needed the unlock again.
  await lock.click();
  await expect(page.getByText('Biometric protection off')).toBeVisible();
});
