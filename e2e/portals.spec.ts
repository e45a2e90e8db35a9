import { expect, test } from './app';
import { LANGUAGES } from './words';

const SAID = {
  en: {
    payments: 'Premium payments',
    refunds: 'Refunds',
    customer: 'Customer',
    reason: 'No agreement',
    claim: 'Their claim has moved on.',
  },
  fr: {
    payments: 'Paiements de primes',
    refunds: 'Remboursements',
    customer: 'Client',
    reason: "Pas de convention avec l'assureur",
    claim: 'Son sinistre a avancé.',
  },
} as const;

for (const [language, words] of LANGUAGES) {
  const said = SAID[language];

  test.describe(language, () => {
    test('a finance officer reads a module as cards and as a table, then the payments of an insurer', async ({
      app,
      page,
    }) => {
      await app.signIn('finance', { language });
      await expect(page).toHaveURL('/workspace/finance');
      await expect(page.getByRole('button', { name: said.refunds })).toBeDisabled();
      // She has no other workspace.
      await expect(page.getByRole('button', { name: words.changeWorkspace })).toHaveCount(0);

      await page.getByRole('button', { name: said.payments }).click();
      const columns = page.getByText(said.customer, { exact: true });
      await expect(columns.nth(1)).toBeVisible();
      await page.setViewportSize({ width: 800, height: 844 });
      await expect(page.getByText(words.wsScrollHint)).toBeVisible();
      await expect(columns).toHaveCount(1);

      await page.setViewportSize({ width: 390, height: 844 });
      await page.getByRole('button', { name: words.back }).click();
      await page.getByRole('button', { name: words.faqTopicPayments, exact: true }).click();
      await expect(page).toHaveURL('/carrier/payments');
      await expect(page.getByRole('heading', { level: 1 })).toBeVisible();
      // The insurer's tabs are not hers: they would lead to refusals.
      await expect(page.getByRole('tab')).toHaveCount(0);
      await page.getByRole('button', { name: words.back }).click();
      await expect(page).toHaveURL('/workspace/finance');
    });

    test('a partner reads the news of their clients, and gets to what each is about', async ({
      app,
      page,
    }) => {
      await app.signIn('agent', { language });
      await app.open('/agent/notifications');
      const unread = page.getByRole('button', { name: new RegExp(`^${words.unreadOne}\\. `) });
      await expect(unread).toHaveCount(25);
      await unread.filter({ hasText: said.claim }).first().click();
      await expect(page).toHaveURL(/\/agent\/claims\/claim-/);
      await expect(page.getByRole('heading', { name: words.pdNotFound })).toHaveCount(0);
      await page.goBack();
      await expect(unread).toHaveCount(24);
      await page.getByRole('button', { name: words.markAllRead }).click();
      await expect(unread).toHaveCount(0);

      await app.open('/agent');
      await app.open('/agent/notifications');
      await expect(page.getByRole('button', { name: /Aminata Ngo Bassa/ }).first()).toBeVisible();
      await expect(unread).toHaveCount(0);
    });

    test('an agent looks up what she may sell, and why not the rest', async ({ app, page }) => {
      await app.signIn('agent', { language });
      await page.getByRole('button', { name: words.catTitle }).click();
      await expect(page.getByText(words.catSellable, { exact: true }).first()).toBeVisible();
      await expect(page.getByText(said.reason).first()).toBeVisible();
    });
  });
}

test('however many tabs a person opens, one step back leads home', async ({ app, page }) => {
  await app.signIn('carrier');
  for (const [tab, address] of [
    ['Underwriting', '/carrier/referrals'],
    ['Claims', '/carrier/claims'],
    ['Policies', '/carrier/policies'],
  ] as const) {
    await page.getByRole('tab', { name: tab }).click();
    await expect(page).toHaveURL(address);
    await expect(page.getByRole('tab', { name: tab })).toHaveAttribute('aria-selected', 'true');
  }
  await page.goBack();
  await expect(page).toHaveURL('/carrier');
});

for (const portal of ['agent', 'broker', 'carrier'] as const) {
  test(`the figures of a home are those of each return (${portal})`, async ({ app, page }) => {
    await app.signIn(portal);
    const [, tab] = await page.getByRole('tab').all();
    await expect(page.getByRole('button', { name: /: \d/ }).first()).toBeVisible();
    await tab?.click();
    await expect(page).toHaveURL(/\/\w+\/\w+/);
    const dashboard = `/mobile/${portal}/dashboard`;
    const metrics = [{ label: 'Renewals due', value: '417', tone: 'warning' }];
    await app.fail({ path: dashboard, body: { data: { metrics } } });
    await page.getByRole('tab').first().click();
    await expect(page.getByText('417', { exact: true })).toBeVisible();
    expect(await app.requests(dashboard)).toHaveLength(2);
  });
}

test('a home that came in beneath a tab is up to date when it is first seen', async ({ app, page }) => {
  await app.signIn('carrier');
  await page.goto('/carrier/claims');
  await page.getByRole('tab', { name: 'Policies' }).click();
  await expect.poll(() => app.requests('/mobile/carrier/dashboard')).toHaveLength(1);
  const metrics = [{ label: 'Issuance queue', value: '417' }];
  await app.fail({ path: '/mobile/carrier/dashboard', body: { data: { metrics } } });
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(page.getByText('417', { exact: true })).toBeVisible();
});

test('a tile opens its list at the top, and a tab where the list was left', async ({ app, page }) => {
  await app.signIn('broker');
  const title = page.getByRole('heading', { level: 1, name: 'Policies' });
  const openTab = (name: string) => page.getByRole('tab', { name }).click();
  await openTab('Policies');
  await expect(title).toBeInViewport();
  await expect(page.getByRole('button', { name: /POL-/ }).first()).toBeInViewport();
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 1_500);
  await expect(title).not.toBeInViewport();
  // A list notes its place when it has come to rest.
  await page.waitForTimeout(500);
  await openTab('Home');
  await page.getByRole('button', { name: /^Policies in force/ }).click();
  await expect(page.getByText(/^\d+ results/)).toBeInViewport();
  await expect(title).toBeInViewport();
  await openTab('Home');
  await openTab('Policies');
  await expect(title).not.toBeInViewport();
});

test('whatever a partner’s search finds can be opened', async ({ app, page }) => {
  for (const [account, portal] of [
    ['carrier', 'carrier'],
    ['agent', 'agent'],
  ] as const) {
    await app.signIn(account);
    await app.open(`/search?role=${portal}&q=motor`);
    const policy = page.getByRole('button', { name: /^POL-/ }).first();
    await expect(policy).toBeVisible();
    // What customers buy is nothing to press for a partner.
    await expect(page.getByRole('button', { name: 'Get a Quote' })).toHaveCount(0);
    await policy.click();
    await expect(page).toHaveURL(new RegExp(`/${portal}/policies/policy-`));
    await expect(page.getByText('Record not found')).toHaveCount(0);
  }
});

test('a module that the server takes from a person closes while the app runs, and opens again', async ({
  app,
  page,
}) => {
  const claims = (view: boolean) =>
    app.call('PATCH', '/sandbox/people/carrier', { capabilities: { claims: { view, actions: [] } } });
  const restricted = page.getByRole('alert').filter({ hasText: 'Access restricted' });

  await app.signIn('carrier');
  await page.getByRole('tab', { name: 'Claims' }).click();
  await expect(page.getByRole('heading', { level: 1 })).toBeVisible();
  await claims(false);
  await app.leave();
  await app.comeBack();
  await expect(restricted).toBeVisible();
  await claims(true);
  await app.leave();
  await app.comeBack();
  await expect(restricted).toHaveCount(0);
});
