/*
 * Follows customers through the home and policies tabs: a first visit, partial failures, filters,
 * and policies bought elsewhere. Failures are set before the sign-in or return that loads the
 * data, because the home reads its sections at that moment. Several tests then count the requests
 * the sandbox received, to tell a section that was read again from one that was kept. The first
 * three run in each language, the others in English only.
 */
import { en } from '../src/i18n/en';
import { expect, test } from './app';
import { applyFor, applyForTrip, payElsewhere, trip } from './application';
import { fillSignIn } from './signInForm';
import { LANGUAGES } from './words';

for (const [language, words] of LANGUAGES) {
  test(`a new customer's home leads to a first policy (${language})`, async ({ app, page }) => {
    await app.signIn('paul', { language });
    const screen = page.getByRole('main');
    const tab = (key: keyof typeof words) => page.getByRole('tab', { name: words[key], exact: true });

    await expect(screen.getByRole('heading', { name: /^Paul / })).toBeVisible();
    await expect(screen.getByText(words.homeNoUnread)).toBeVisible();
    // Only the words before the first bracket are looked for, so a title whose bracketed part
    // differs is still found.
    await expect(screen.getByText(words.prioTitle.split('(')[0] ?? '')).toHaveCount(0);
    await expect(screen.getByText(words.homeNoPolicies)).toHaveCount(2);

    const search = screen.getByRole('textbox', { name: words.searchLabel });
    // The spaces are trimmed before the length counts: one letter is too short to search for and
    // opens the explore page, while the two letters of ' au ' lead to the results as q=au.
    await search.fill(' a ');
    await search.press('Enter');
    await expect(page).toHaveURL('/explore');
    await tab('home').click();
    await search.fill(' au ');
    await search.press('Enter');
    await expect(page).toHaveURL('/search?q=au');
    await page.goBack();

    await screen.getByRole('button', { name: words.filtersTitle, exact: true }).click();
    await page.getByRole('checkbox', { name: words.catMotor, exact: true }).click();
    await page.getByRole('button', { name: words.filtersShowResults }).click();
    // The text typed on the home goes along with the chosen category, so filtering does not throw
    // the search away.
    await expect(page).toHaveURL('/explore?cat=motor&prov=&sort=best&q=au');

    await tab('policies').click();
    await expect(screen.getByText(words.policiesEmpty)).toBeVisible();
    await screen.getByRole('button', { name: words.compareInsurance, exact: true }).click();
    await expect(page).toHaveURL('/quote/product');
  });

  test(`a home whose claims cannot be loaded tells all the rest (${language})`, async ({ app, page }) => {
    await app.start('/sign-in', { language });
    // The failure has to be in place before the form is sent, since signing in is what loads the
    // home.
    await app.fail({ path: '/mobile/claims', kind: 'fail', status: 500 });
    await fillSignIn(page, 'aminata', words);

    const failed = page.getByRole('alert').filter({ hasText: words.loadErrorShort });
    // One failed list gives one alert. The policies and the failed payment beside it show that the
    // other sections do not wait for the claims.
    await expect(failed).toHaveCount(1);
    await expect(page.getByRole('button', { name: /^POL-/ }).first()).toBeVisible();
    await expect(page.getByText(words.prioPaymentFailed, { exact: true })).toBeVisible();
    await expect(page.getByText(words.prioClaimEvidence, { exact: true })).toHaveCount(0);

    await page.getByRole('button', { name: words.retry, exact: true }).click();
    await expect(page.getByText(words.prioClaimEvidence, { exact: true })).toBeVisible();
    await expect(failed).toHaveCount(0);
    // The wallet was read once, at sign-in, so the retry asked for the claims and did not load the
    // whole home again.
    expect(await app.requests('/mobile/wallet?page=1')).toHaveLength(1);

    // What changes without the person is read again on each return, the rest is not.
    await page.getByRole('tab', { name: words.explore, exact: true }).click();
    await page.getByRole('tab', { name: words.home, exact: true }).click();
    // Both lists are polled because the tab shows before its requests arrive. The quotes are
    // counted afterwards, when the return has visibly done its reading, so a count of one means
    // they were kept.
    await expect.poll(() => app.requests('/mobile/notifications')).toHaveLength(2);
    await expect.poll(() => app.requests('/mobile/payments')).toHaveLength(2);
    expect(await app.requests('/mobile/quotes')).toHaveLength(1);
  });

  test(`policies are searched, filtered and put in order (${language})`, async ({ app, page }) => {
    await app.signIn('aminata', { language });
    await page.getByRole('tab', { name: words.policies, exact: true }).click();
    const screen = page.getByRole('main');
    // A card is told from the other buttons by its name, which holds at least three full stops
    // followed by a space.
    const cards = screen.getByRole('button', { name: /\. .*\. .*\. / });
    await expect(cards.first()).toBeVisible();

    // The number is taken from the first card instead of being written here, so the test does not
    // depend on which policy comes first.
    const [number = ''] = /POL-\d{4}-\d+/.exec((await cards.first().textContent()) ?? '') ?? [];
    await screen.getByRole('textbox').fill(number);
    await expect(screen.getByText(words.fltResultsOne)).toBeVisible();
    await expect(cards).toHaveCount(1);
    await screen.getByRole('button', { name: words.clearSearch }).click();

    await screen.getByRole('button', { name: words.filtersTitle, exact: true }).click();
    // The two choices narrow each other: no policy is both suspended and for travel, so the list
    // is empty and says that the filters are the reason.
    await page.getByRole('checkbox', { name: words.policyFilter_suspended, exact: true }).click();
    await page.getByRole('checkbox', { name: words.catTravel, exact: true }).click();
    await page.getByRole('button', { name: words.filtersShowResults }).click();
    await expect(screen.getByText(words.policiesFilterEmpty)).toBeVisible();

    // The filters stay while another tab is open.
    await page.getByRole('tab', { name: words.home, exact: true }).click();
    await page.getByRole('tab', { name: words.policies, exact: true }).click();
    await screen.getByRole('button', { name: words.showAll, exact: true }).click();
    await expect(cards.first()).toBeVisible();
    await cards.first().click();
    await expect(page).toHaveURL(/\/policy\/./);
  });
}

test('a policy that was paid for on another phone stands among the others at the next return', async ({
  app,
  page,
}) => {
  await app.signIn('aminata');
  const tab = (name: string) => page.getByRole('tab', { name, exact: true }).click();
  // The insurer's name at the start and the state further on must stand in the same card, so the
  // expired and the active policy of one insurer are not confused.
  const card = (state: string) =>
    page.getByRole('button', { name: new RegExp(`^Sahel Travel\\..*${state}`) });
  await tab(en.policies);
  await expect(card(en.policyFilter_expired)).toBeVisible();
  await expect(card(en.policyFilter_active)).toHaveCount(0);
  await tab(en.home);
  const { id } = await applyFor(app, 'customer-aminata', 'TRAVEL', trip);
  await payElsewhere(app, id, '+237677100201');
  // The payment was made outside this page, so nothing on the screen knows of it. Time moves on by
  // a minute before the tab is opened again.
  await app.advance(60_000);
  // Counted just before the return, so that the one more load expected below can only come from
  // opening the tab.
  const loads = (await app.requests('/mobile/wallet?page=1')).length;
  await tab(en.policies);
  await expect(card(en.policyFilter_active)).toBeVisible();
  expect(await app.requests('/mobile/wallet?page=1')).toHaveLength(loads + 1);
});

test('whose policies cannot be loaded is not told to have none', async ({ app, page }) => {
  await app.start('/sign-in');
  await app.fail({ path: '/mobile/wallet', kind: 'fail' });
  await fillSignIn(page, 'aminata', en);
  const failed = page.getByRole('alert').filter({ hasText: en.loadErrorShort });
  // Three sections depend on the wallet, and each says that it could not load. None may claim that
  // there are no policies, because a failed answer does not tell that. A single retry clears all
  // three.
  await expect(failed).toHaveCount(3);
  await expect(page.getByText(en.homeNoPolicies)).toHaveCount(0);
  await page.getByRole('button', { name: en.retry, exact: true }).first().click();
  await expect(failed).toHaveCount(0);
  await expect(page.getByRole('button', { name: /^POL-/ }).first()).toBeVisible();
});

test('whoever has just paid for a first policy is not sent to buy one when payments cannot be loaded', async ({
  app,
  page,
}) => {
  await app.signIn('paul');
  const none = page.getByRole('button', { name: en.homeNoPolicies });
  // Seen first, so that its absence later means something: before the payment this customer is
  // indeed told to have no policy.
  await expect(none).toBeVisible();
  await payElsewhere(app, (await applyForTrip(app)).id, '+237677100007');
  // Both tokens go before the page is loaded again. With one left, the app could still find a
  // session and pass over the sign-in form that sets off the loading.
  await page.evaluate(() => localStorage.removeItem('velmora.access_token'));
  await page.evaluate(() => localStorage.removeItem('velmora.refresh_token'));
  await page.goto('/sign-in');
  await app.fail({ path: '/mobile/payments', kind: 'fail' });
  await fillSignIn(page, 'paul', en);

  const failed = page.getByRole('alert').filter({ hasText: en.loadErrorShort });
  await expect(failed).toHaveCount(2);
  // The wallet alone cannot settle it: a policy that is paid but not yet issued is known from the
  // payments, and while these are missing the home must not conclude that there is none.
  await expect(none).toHaveCount(0);
  await page.getByRole('button', { name: en.retry, exact: true }).last().click();
  await expect(page.getByText(en.policyStatus_PAID_PENDING_ISSUANCE, { exact: true })).toBeVisible();
  await expect(failed).toHaveCount(0);
});

test('whoever has just signed up is led to the identity check once', async ({ app, page }) => {
  await app.signIn('paul');
  // The mark is read when the app starts, hence the full load of the root page after it is set.
  await page.evaluate(() => localStorage.setItem('velmora.pending_customer_onboarding', '1'));
  await page.goto('/');
  await expect(page).toHaveURL('/onboarding/kyc?first=1');
  const later = page.getByRole('button', { name: en.kycSkip });
  await expect(later).toBeInViewport();
  await later.click();
  await expect(page.getByRole('heading', { name: /^Paul / })).toBeVisible();
  // Skipping leads to the home and the address stays there, so the mark does not send the person
  // back to the check.
  await expect(page).toHaveURL('/');
});
