/*
 * Drives the app in a browser through the market, the register of insurers and brokers,
 * notifications, search and the profile. The scenarios in the loop run once for each entry of
 * LANGUAGES and take their labels from the same entry, so that the locators follow the interface
 * language. The `app` fixture signs in or starts the app and can hold back, replace or fail an
 * answer, which has to be arranged before the step that asks for it. The two tests after the loop
 * pass no language, and the partner test expects English labels.
 */
import { expect, test } from './app';
import { LANGUAGES } from './words';

for (const [language, words] of LANGUAGES) {
  test(`from the market to an insurer, and into a quote of theirs (${language})`, async ({ app, page }) => {
    await app.signIn('aminata', { language });
    await page.getByRole('tab', { name: words.explore, exact: true }).click();
    const screen = page.getByRole('main');
    const search = screen.getByRole('textbox', { name: words.searchLabel });
    await expect(screen.getByText(words.exploreRegisterEntryBody)).toBeVisible();

    // What a person looks for narrows the list of everybody, and can be taken back at once.
    await search.fill('mandara xyz');
    await expect(screen.getByText(words.exploreNoResults)).toBeVisible();
    // With no results more than one button can carry this label, and a click on several matches is
    // an error in Playwright, hence last().
    await screen.getByRole('button', { name: words.clearSearch, exact: true }).last().click();
    await search.fill('mandara');
    const row = screen.getByRole('button', { name: `Mandara Assurances. ${words.insurer}`, exact: true });
    await row.click();

    await expect(page).toHaveURL(/\/institutions\/insurer\//);
    await expect(page.getByRole('heading', { name: 'Mandara Assurances' })).toBeVisible();
    const product = page.getByRole('button', { name: new RegExp(words.compareThisProduct) });
    // The locator is evaluated anew at each use: the same `product` counts 2 before "see all" is
    // pressed and 4 afterwards.
    await expect(product).toHaveCount(2);
    await page.getByRole('button', { name: words.seeAll, exact: true }).last().click();
    await expect(product).toHaveCount(4);
    await page.getByRole('button', { name: words.propGetQuote, exact: true }).click();
    await expect(page).toHaveURL('/quote/risk');
    await expect(page.getByText(words.qtProdSub_motor)).toBeVisible();
  });

  test(`a visitor finds a broker by its number, and is asked to sign in to compare (${language})`, async ({
    app,
    page,
  }) => {
    await app.start('/institutions/insurers', { language });
    await expect(
      page.getByRole('heading', { name: words.licensedInsurers.replace('{count}', '30') }),
    ).toBeVisible();

    // The list does not follow what was found to its place among the others.
    const search = page.getByRole('textbox', { name: words.searchInsurersPlaceholder });
    await search.fill('vie');
    // Matches a count in either language, such as "12 results" or "12 résultats".
    await expect(page.getByText(/^\d+ r[eé]sult/)).toBeVisible();
    await page.getByRole('button', { name: words.clearSearch, exact: true }).click();
    await expect(page.getByText(/^\d+ r[eé]sult/)).toBeHidden();
    // A ratio of 1 wants the whole field in sight, so a list left scrolled down to the found entry
    // fails here.
    await expect(search).toBeInViewport({ ratio: 1 });

    await page.getByRole('button', { name: words.filtersTitle, exact: true }).click();
    // The label becomes a regular expression, where brackets would form a group and no longer
    // match themselves. Each one is replaced by a dot, so "A (B)" turns into "A .B.", which still
    // matches the brackets. The pattern has no end, so the name may go on after the label.
    await page.getByRole('radio', { name: new RegExp(`^${words.branchLIFE.replace(/[()]/g, '.')}`) }).click();
    await page.getByRole('button', { name: words.filtersShowResults }).click();
    await expect(page.getByRole('button', { name: /^Sahel\. / })).toHaveCount(0);

    await page.getByRole('button', { name: words.browseAuthorizedBrokers }).click();
    await page.getByRole('textbox', { name: words.searchBrokers }).fill('0042');
    // Waiting for the single result comes before the click, because getByText also finds parts of
    // a text: "42" is contained in "420" as well.
    await expect(page.getByText(words.fltResultsOne)).toBeVisible();
    await page.getByText(words.regulatorNumber.replace('{number}', '42')).click();
    await expect(page).toHaveURL('/institutions/broker/broker-42');
    await expect(page.getByText(words.brokerVerifyNote).last()).toBeVisible();

    await app.open('/institutions/insurer/insurer-sahel');
    await page.getByRole('button', { name: words.insurerCompareShort, exact: true }).click();
    await expect(page).toHaveURL('/sign-in');
  });

  test(`a notification is read, leads to what it is about, and back (${language})`, async ({ app, page }) => {
    await app.signIn('aminata', { language });
    await page.getByRole('button', { name: words.notifications, exact: true }).click();
    // Unread rows have a name that begins with this word and a full stop, so a row drops out of
    // the locator once it is read. The count goes from 12 to 11 after the policy notification, to
    // 10 after the one found by search, and to 0 after marking all as read.
    const unread = page.getByRole('button', { name: new RegExp(`^${words.unreadOne}\\. `) });
    await expect(unread).toHaveCount(12);
    await unread.filter({ hasText: words.notifActionPolicy }).first().click();
    await expect(page).toHaveURL('/policy/policy-villa');
    await page.goBack();
    await expect(unread).toHaveCount(11);

    // News of nothing in the app has a page of its own.
    await page
      .getByRole('textbox', { name: words.notifSearchPlaceholder })
      .fill(language === 'fr' ? 'attestation hors' : 'certificate offline');
    await expect(page.getByText(words.fltResultsOne)).toBeVisible();
    // This click needs exactly one match, which the wait for a single result has just ensured.
    await unread.click();
    await expect(page.getByText(words.severity_INFO, { exact: true })).toBeVisible();
    await page.goBack();
    // The search has to be emptied before the count of 10 below, which is about the full list.
    await page.getByRole('button', { name: words.clearSearch }).click();

    // No `times` is given, and the second press below is expected to succeed, so this failure has
    // to be used up by the first. A refused request must leave the 10 unread rows as they were.
    await app.fail({ path: '/mobile/notifications/read-all', kind: 'fail', status: 422 });
    const readAll = page.getByRole('button', { name: words.markAllRead });
    await readAll.click();
    await expect(page.getByRole('alert')).toBeVisible();
    await expect(unread).toHaveCount(10);
    await readAll.click();
    await expect(unread).toHaveCount(0);
    await expect(readAll).toBeHidden();
  });

  test(`one search finds policies, claims and papers, and the latest one counts (${language})`, async ({
    app,
    page,
  }) => {
    await app.signIn('aminata', { language });
    await app.open('/search');
    const search = page.getByRole('textbox', { name: words.searchTitle });
    await search.fill('x');
    await search.press('Enter');
    await expect(page.getByText(words.searchMinChars)).toBeVisible();

    // Holds back the answer for "corolla" by 2.5 seconds, while "0001" is asked right after it and
    // answered first. The late answer must not take the place of the newer one.
    await app.fail({ path: '/search', delayMs: 2500 });
    await search.fill('corolla');
    await search.press('Enter');
    await search.fill('0001');
    await search.press('Enter');
    const heading = (type: string) => page.getByRole('heading', { name: new RegExp(`^${type} \\(\\d+\\)$`) });
    for (const type of ['policies', 'claims', 'documents'] as const) {
      await expect(heading(words[`searchType_${type}`])).toBeVisible();
    }
    // Nothing visible marks the arrival of an outdated answer, so the test waits a fixed time:
    // 3000 ms is longer than the delay of 2500 ms.
    await page.waitForTimeout(3000);
    // The query is quoted in the English or the French manner; \s also covers the non-breaking
    // spaces inside the French marks.
    await expect(page.getByText(/“0001”|«\s0001\s»/).first()).toBeVisible();
    await expect(heading(words.searchType_documents)).toBeVisible();

    await page.getByRole('button', { name: words.filtersTitle, exact: true }).click();
    await page.getByRole('radio', { name: new RegExp(`^${words.searchType_claims}`) }).click();
    await page.getByRole('button', { name: words.filtersShowResults }).click();
    await expect(heading(words.searchType_claims)).toBeVisible();
    await expect(heading(words.searchType_policies)).toHaveCount(0);
    await page
      .getByRole('button', { name: /^SIN-|^CLM-/ })
      .first()
      .click();
    await expect(page).toHaveURL(/\/claim\/./);
  });

  test(`the profile says what is missing, and leads everywhere (${language})`, async ({ app, page }) => {
    await app.signIn('paul', { language });
    await page.getByRole('tab', { name: words.profile, exact: true }).click();
    await expect(
      page.getByRole('img', { name: new RegExp(words.profileCompletionA11y.replace('{percent}', '\\d+')) }),
    ).toBeVisible();
    // Nothing can be pushed to a browser, so the server hears of no address for it.
    expect(await app.requests('/mobile/account/push-tokens')).toEqual([]);
    await page.getByRole('button', { name: words.devThis, exact: true }).click();
    await expect(page).toHaveURL('/security/device-status');
    await page.goBack();
    await page.getByRole('button', { name: words.profileCompleteCta }).click();
    await expect(page).toHaveURL('/onboarding/kyc');
    await page.goBack();
    await page.getByRole('button', { name: words.signOutSecurely, exact: true }).click();
    await expect(page).toHaveURL('/sign-in');
  });
}

test('partners read of an insurer’s products, and are offered no quote', async ({ app, page }) => {
  await app.signIn('broker');
  await app.open('/institutions/insurer/insurer-sahel');
  // Waiting for a product first gives the checks below their meaning, since a page that is still
  // loading has no buttons either.
  await expect(page.getByText('Sahel Motor')).toBeVisible();
  for (const name of ['Compare', 'View Products', 'Get a quote', /Compare this product/]) {
    await expect(page.getByRole('button', { name, exact: true })).toHaveCount(0);
  }
});

test('an insurer without a logo goes by the letters of the register on every screen', async ({
  app,
  page,
}) => {
  await app.signIn('aminata');
  const policy = await app.call('GET', '/api/v1/policies/policy-corolla');
  const { certificate_number } = policy as { certificate_number: string };
  // No screen has read the register yet.
  await page.goto('/terms');
  // The register is read before its answer is replaced. The copy keeps the other fields of each
  // insurer but sets the letters to ZZZ, which can then be looked for on screens about different
  // insurers. The high `times` cover the repeated requests of seven screens.
  const register = (await app.call('GET', '/api/v1/public/institutions?type=insurer')) as object[];
  const data = register.map((insurer) => ({ ...insurer, initials: 'ZZZ', logo_url: null }));
  await app.fail({ path: '/public/institutions', body: { data }, times: 100 });
  await app.fail({ path: '/public/logos', kind: 'fail', times: 1_000 });
  for (const address of [
    '/policy/policy-corolla',
    '/claim/claim-bumper',
    '/claim/claim-clinic/decision',
    `/verify/${certificate_number}`,
    '/proposals',
    '/checkout?proposalId=proposal-warehouse',
    '/confirmation?proposalId=proposal-corolla',
  ]) {
    await app.open(address);
    const letters = page.getByText('ZZZ', { exact: true }).filter({ visible: true });
    await expect(letters.first(), address).toBeVisible();
  }
});
