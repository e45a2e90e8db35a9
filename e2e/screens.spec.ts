/*
 * Checks which screens open for whom, from inside the app, by link and at start, and what remains
 * on screen when something breaks or an answer is empty. Refused screens are mostly proven by the
 * history: a forbidden path is pushed between two allowed ones, and going back once must land on
 * the first of them. Links come in either as a velmora:link event in the running page or as the
 * address the app starts with. The later tests cover the change of workspace, a drawing error and
 * answers without data.
 */
import { en } from '../src/i18n/en';
import { expect, test } from './app';
import { fillSignIn } from './signInForm';

test('a signed-out phone opens the open screens and no guarded one', async ({ app, page }) => {
  await app.start('/terms');
  await app.open('/verify');
  // Until something is drawn, no screen is closed yet; what was opened then goes when they are.
  await expect(page.getByRole('heading', { name: 'Verify insurance' })).toBeVisible();
  // Both are pushed without a look at the address, because what counts is whether they leave an
  // entry in the history. The step back below tells.
  await app.push('/agent');
  await app.push('/checkout');
  await app.open('/institutions/brokers');
  // A closed screen that had opened would lie between the two.
  await page.goBack();
  await expect(page).toHaveURL('/verify');
});

test('an agent reaches the agent screens and no broker screen', async ({ app, page }) => {
  await app.signIn('agent');
  await app.open('/agent/leads');
  await app.push('/broker');
  // Not only the broker's screen is closed to an agent, a customer's is too. If either had opened,
  // going back from the client would end there and not at the leads.
  await app.push('/quote/offers');
  await app.open('/agent/clients/7');
  await page.goBack();
  await expect(page).toHaveURL('/agent/leads');
});

test('a link from outside opens what links may open, and nothing else', async ({ app, page }) => {
  // Hands the address to the running page as the detail of an event, the way the app hears of
  // links. It goes in as an argument of evaluate because the function runs in the browser and
  // cannot see the test's variables.
  const follow = (url: string) =>
    page.evaluate((detail) => dispatchEvent(new CustomEvent('velmora:link', { detail })), url);
  await app.signIn('aminata');
  await follow('velmora://policy/5');
  await expect(page).toHaveURL('/policy/5');
  // Nothing is asserted right here. The step back from the invitation lands on the policy, which
  // it could not do if the security screen had opened in between.
  await follow('https://velmora.test/app/account/security');
  // The outside path /invitations/accept is turned into the app's own /invitation, with the token
  // kept.
  await follow('https://velmora.test/invitations/accept?token=abc');
  await expect(page).toHaveURL('/invitation?token=abc');
  await page.goBack();
  await expect(page).toHaveURL('/policy/5');
});

test('a link that starts the app waits until it is known who is signed in, and opens no other portal', async ({
  app,
  page,
}) => {
  await app.signIn('aminata');
  // The script runs before the page's own ones on every load, the reload included. Holding the
  // session's answer back for half a second makes the link arrive while nobody is known to be
  // signed in.
  await page.addInitScript(() => {
    const send = window.fetch;
    window.fetch = async (...call) => {
      if (String(call[0]).endsWith('/auth/mobile/session')) await new Promise((go) => setTimeout(go, 500));
      return send(...call);
    };
  });
  await page.goto('/policy/policy-corolla?from=sms');
  await expect(page.getByRole('heading', { name: 'Policy details' })).toBeVisible();
  // On a slow phone the first screen may be drawn only when the session has long been there.
  await page.route('**/web/index-*.js', async (route) => {
    await new Promise((go) => setTimeout(go, 800));
    await route.continue();
  });
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Policy details' })).toBeVisible();
  // Later loads in this test get the script without the 800 ms. The held-back session stays, as
  // init scripts are not removed by this.
  await page.unrouteAll();
  await expect(page).toHaveURL('/policy/policy-corolla?from=sms');
  // The link's screen was the first one, so nothing of the app lies beneath it. Going back must
  // lead home instead of out of the app.
  await page.getByRole('button', { name: 'Go back' }).click();
  await app.pastSplash();
  await expect(page).toHaveURL('/');

  await app.signIn('agent');
  // The same link as before, now for an agent: it ends at the agent's own start and does not open
  // the customer's policy.
  await page.goto('/policy/policy-corolla');
  await expect(page).toHaveURL('/agent');
});

test('a link that starts a signed-out app opens after the sign-in, in the workspace chosen there', async ({
  app,
  page,
}) => {
  await app.start('/agent/leads');
  await app.open('/sign-in');
  // This person has more than one workspace, so the sign-in stops at the choice. The address the
  // app was started with must outlast both steps.
  await fillSignIn(page, 'nadine');
  await page.getByRole('button', { name: 'Insurance agent, Agence Mbarga' }).click();
  await expect(page).toHaveURL('/agent/leads');
});

test('a link neither speaks for the app nor accepts an invitation unseen', async ({ app, page }) => {
  // The error in the address is text that whoever wrote the link chose. It must not appear as a
  // message of the app, while the token may fill the field.
  await app.start('/invitation?token=abc&error=Your+account+is+blocked.+Call+699000000.');
  await expect(page.getByRole('textbox')).toHaveValue('abc');
  await expect(page.getByRole('alert')).toBeHidden();
  // An address of the sign-in that carries an invitation is led to the invitation screen, where
  // the code waits in the field to be accepted by hand.
  await page.goto('/sign-in?invite=abcd');
  await expect(page).toHaveURL('/invitation?token=abcd');
  await expect(page.getByRole('textbox')).toHaveValue('abcd');
});

test('a closed area offers another workspace to whoever has one, and the way out', async ({ app, page }) => {
  // Declared once for both people, as it is only looked up when used: hidden for the first, who
  // has no other workspace, and pressed for the second.
  const choose = page.getByRole('button', { name: 'Choose another workspace' });
  await app.signIn('aminata');
  await app.open('/access-denied');
  await expect(page.getByText('Your customer role at Velmora is not available')).toBeVisible();
  await expect(choose).toBeHidden();
  await page.getByRole('button', { name: 'Sign out' }).click();
  await expect(page).toHaveURL('/sign-in');

  await app.signIn('nadine');
  await app.open('/access-denied');
  await choose.click();
  await expect(page).toHaveURL('/role');
});

test('who is customer and agent changes the workspace from either account', async ({ app, page }) => {
  await app.signIn('nadine');
  await page.getByRole('button', { name: 'Insurance agent, Agence Mbarga' }).click();
  await app.open('/agent/account');
  await page.getByRole('button', { name: 'Change workspace' }).click();
  // Only the beginning is matched, because the name after the comma is of no concern here.
  await page.getByRole('button', { name: /^Customer, / }).click();
  await expect(page).toHaveURL('/');
  await app.open('/profile');
  await page.getByRole('button', { name: 'Change workspace' }).click();
  await page.getByRole('button', { name: 'Insurance agent, Agence Mbarga' }).click();
  await expect(page).toHaveURL('/agent');

  await app.signIn('broker');
  await app.open('/broker/account');
  await expect(page.getByRole('button', { name: 'Partner invitation' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Change workspace' })).toBeHidden();
});

test('a screen that breaks is tried again where it was, and the others are still there', async ({
  app,
  page,
}) => {
  await app.signIn('aminata');
  await app.open('/system/status');
  await expect(page.getByText('Mobile Money')).toBeVisible();
  // A function cannot be passed out of the browser. The handle keeps the original there, so that
  // it can be put back after the screen has broken.
  const usual = await page.evaluateHandle(() => String.prototype.replaceAll);
  // Pressed at once: a late answer would break the screen before.
  await page.getByRole('button', { name: 'Refresh status' }).evaluate((refresh: HTMLElement) => {
    // Replacing and pressing happen in one call inside the page, so no drawing can come between
    // them and fail before the refresh does.
    String.prototype.replaceAll = () => {
      throw new Error('Broken');
    };
    refresh.click();
  });
  await expect(page.getByRole('heading', { name: 'Something went wrong' })).toBeVisible();

  // Has to happen before "Try again", which would otherwise run into the same error.
  await usual.evaluate((replaceAll) => {
    String.prototype.replaceAll = replaceAll;
  });
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText('Mobile Money')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('Quick Actions')).toBeVisible();
});

test('an answer that holds nothing is told in words', async ({ app, page }) => {
  await app.signIn('aminata');
  // Holds the screen to open, the request that gets the empty answer and the words expected. The
  // search text is completed first: its {q} becomes "corolla", as on the screen.
  const told = [
    ['/verify/VL-CM-000001', '/public/verify', en.vfStatus_NOT_FOUND],
    ['/institutions/insurer/insurer-sahel', '/public/institutions/insurer-sahel', en.dtMissingTitle],
    ['/policy/policy-corolla', '/mobile/wallet/policies/policy-corolla', en.errNotFound],
    ['/search?q=corolla', '/search', en.searchNoResults.replace('{q}', 'corolla')],
  ] as const;
  for (const [screen, path, words] of told) {
    // The request succeeds but brings null as its data, which is another case than a refusal. It
    // is set up before the screen opens and asks.
    await app.fail({ path, body: { data: null } });
    await app.open(screen);
    await expect(page.getByText(words)).toBeVisible();
    // Exactly one main heading: the message neither drops the screen's title nor adds a second.
    await expect(page.getByRole('heading', { level: 1 })).toHaveCount(1);
  }
  // Takes the first notification straight from the server, to know its id and the text the screen
  // must show.
  const [news] = (await app.call('GET', '/api/v1/mobile/notifications')) as { id: string; body: string }[];
  const path = `/mobile/notifications/${news?.id}/read`;
  // Here only marking as read comes back empty, and the message must still be shown. The path goes
  // without the /api/v1 that app.call is given.
  await app.fail({ path, body: { data: null } });
  await app.open(`/notifications/${news?.id}`);
  await expect(page.getByRole('main').getByText(news?.body ?? '', { exact: true })).toBeVisible();
});
