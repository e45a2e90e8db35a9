import { en } from '../src/i18n/en';
import { type App, expect, test } from './app';
import { applyForTrip, payElsewhere } from './application';
import { fillPayForm, payButton } from './payForm';
import { LANGUAGES } from './words';

interface Payment {
  status: string;
  provider: string;
  updated_at: string;
}

for (const [language, words] of LANGUAGES) {
  test.describe(language, () => {
    test.beforeEach(async ({ app, page }) => {
      await app.signIn('paul', { language });
      const { id } = await applyForTrip(app);
      await app.open(`/checkout?proposalId=${id}`);
      await page.clock.install();
    });

    test.afterEach(async ({ app }) => {
      expect(await app.call('GET', '/sandbox/double-charges')).toEqual([]);
    });

    const button = (app: App, key: keyof typeof words) =>
      app.page.getByRole('button', { name: words[key], exact: true });
    const heading = (app: App, key: keyof typeof words) =>
      app.page.getByRole('heading', { name: words[key], exact: true });
    const payments = (app: App) => app.call('GET', '/api/v1/mobile/payments') as Promise<Payment[]>;

    /** The last digit of the number decides what the payer does with the prompt. */
    async function pay(app: App, digit: number, operator = words.rrMtn) {
      const { page } = app;
      await page.getByRole('radio', { name: operator }).click();
      await fillPayForm(page, `+23767710020${digit}`, words);
      await payButton(page, words).click();
    }

    async function payUntilPrompted(app: App, digit: number, operator?: string) {
      await pay(app, digit, operator);
      await expect(heading(app, 'ppAwaiting')).toBeVisible();
    }

    /** Lets time pass, at the server and for the screen that asks it, until the screen says so. */
    async function waitUntil(app: App, key: keyof typeof words) {
      await expect(async () => {
        await app.advance(40_000);
        await app.page.clock.runFor(10_000);
        await expect(heading(app, key)).toBeVisible({ timeout: 1_000 });
      }).toPass();
    }

    test('paid, with the app closed in the middle, and the certificate read', async ({ app, page }) => {
      // Slow enough for a busy machine to start the app again meanwhile.
      await payUntilPrompted(app, 0);
      await page.setViewportSize({ width: 360, height: 640 });
      // Which phone it is that must approve.
      await expect(page.getByText(/\+237677100200\./)).toBeInViewport({ ratio: 0.99 });

      await page.goto('/');
      await app.pastSplash();
      await app.open('/payment');
      await expect(page.getByText('+237677100200', { exact: true })).toBeVisible();
      await waitUntil(app, 'cfCoveredTitle');

      await button(app, 'cfDownloadCert').click();
      await expect(page).toHaveURL(/\/documents\/view/);
    });

    test('from a phone that knows nothing of it, by the address in a notification', async ({ app, page }) => {
      const id = new URL(page.url()).searchParams.get('proposalId') ?? '';
      await payUntilPrompted(app, 0);
      const { id: next } = await applyForTrip(app);

      // As after installing the app anew.
      await page.evaluate(() => {
        for (const key of Object.keys(localStorage)) if (/payment/.test(key)) localStorage.removeItem(key);
      });
      await page.goto('/');
      await app.pastSplash();
      await app.open(`/checkout?proposalId=${id}`);
      // Some servers name the payment of a purchase only once it has paid.
      await app.fail({
        path: '/mobile/purchases',
        body: { data: { status: 'PAYMENT_PROCESSING' } },
        times: 9,
      });
      await pay(app, 0);
      await expect(heading(app, 'ppAwaiting')).toBeVisible();
      expect(await payments(app)).toHaveLength(1);
      await app.call('DELETE', '/sandbox/faults');

      // Nothing was paid for the other one yet: there is nothing to wait for.
      await app.push(`/payment?proposalId=${next}`);
      await expect(page).toHaveURL(`/checkout?proposalId=${next}`);
      await app.open(`/payment?proposalId=${id}`);
      await waitUntil(app, 'cfCoveredTitle');
    });

    test('without a question about what was issued last week, though no payment names its policy', async ({
      app,
      page,
    }) => {
      const first = new URL(page.url()).searchParams.get('proposalId') ?? '';
      await payElsewhere(app, first, '+237677100201');
      await app.advance(7 * 86_400_000);
      await app.signIn('paul', { language });
      const { id } = await applyForTrip(app);
      const data = (await payments(app)).map((payment) => ({ ...payment, policy_id: undefined }));
      await app.open(`/checkout?proposalId=${id}`);
      await app.fail({ path: '/mobile/payments', body: { data } });
      await payUntilPrompted(app, 4);
    });

    test('looked for in the application and at home, where nobody is told to pay again', async ({
      app,
      page,
    }) => {
      await payUntilPrompted(app, 0);
      await button(app, 'payCheckLater').click();
      await expect(page.getByText(words.paymentStatus_PENDING_CUSTOMER)).toBeVisible();
      await expect(button(app, 'prReviewPay')).toBeHidden();

      // Paid a second ago, and the insurer takes an hour.
      const [prompted] = await payments(app);
      await app.advance(Date.parse(prompted?.updated_at ?? '') + 91_000 - Date.now());
      expect(await payments(app)).toMatchObject([{ status: 'SUCCEEDED' }]);
      await app.advance(-3_600_000);
      await page.goto('/');
      await app.pastSplash();
      const issuing = page.getByText(words.policyNote_PAID_PENDING_ISSUANCE);
      await issuing.click();
      await expect(heading(app, 'cfInProgress')).toBeVisible();
      await button(app, 'cfGoPolicies').click();

      await app.advance(3_700_000);
      await page.getByRole('tab', { name: words.home, exact: true }).click();
      await expect(page.getByRole('button', { name: /^POL-/ }).first()).toBeVisible();
      await expect(issuing).toBeHidden();
    });

    test('waiting on the phone, though the server does not find it yet', async ({ app, page }) => {
      await payUntilPrompted(app, 4);
      await app.fail({
        path: '/payments/',
        method: 'GET',
        kind: 'fail',
        status: 404,
        code: 'NOT_FOUND',
        times: 99,
      });
      await app.fail({ path: '/mobile/payments', body: { data: [] }, times: 99 });
      await expect(async () => {
        await page.clock.runFor(10_000);
        await expect(page.getByText(words.errPaymentNotKnownYet)).toBeVisible({ timeout: 1_000 });
      }).toPass();
      await expect(page).toHaveURL(/^[^?]*\/payment/);

      await app.call('DELETE', '/sandbox/faults');
      await button(app, 'ppCompleted').click();
      await expect(page.getByText(words.errPaymentNotKnownYet)).toBeHidden();
      await expect(heading(app, 'ppAwaiting')).toBeVisible();
    });

    test('approved while another prompt was being ordered, which fails: it is paid', async ({
      app,
      page,
    }) => {
      const id = new URL(page.url()).searchParams.get('proposalId') ?? '';
      await payElsewhere(app, id, '+237677100200');
      await app.advance(40_000);
      await payElsewhere(app, id, '+237677100202');
      await app.advance(60_000);
      expect((await payments(app)).map(({ status }) => status)).toEqual(['FAILED', 'SUCCEEDED']);

      await page.goto('/');
      await app.pastSplash();
      await page.getByRole('button', { name: /^POL-/ }).first().click();
      await expect(page.getByText(words.pdPaidUpToDate)).toBeVisible();
      await page.goBack();
      await expect(page.getByRole('button', { name: /^POL-/ }).first()).toBeVisible();
      await expect(page.getByText(words.prioPaymentFailed)).toBeHidden();
    });

    test('not paid the first time, nor in time the second', async ({ app }) => {
      await payUntilPrompted(app, 2);
      await waitUntil(app, 'payNotCompleted');

      await button(app, 'payTryAgain').click();
      await payUntilPrompted(app, 3);
      await waitUntil(app, 'payNotCompleted');

      await button(app, 'payTryAgain').click();
      await payUntilPrompted(app, 1);
      await waitUntil(app, 'cfCoveredTitle');
    });

    test('by another operator while the first one still waits', async ({ app, page }) => {
      await payUntilPrompted(app, 4);
      await page.clock.runFor(190_000);
      await expect(page.getByText(words.payWaitingLong)).toBeVisible();

      await button(app, 'ppTryAnother').click();
      await payUntilPrompted(app, 1, words.rrOrange);
      await waitUntil(app, 'cfCoveredTitle');
      expect(await payments(app)).toMatchObject([
        { status: 'SUCCEEDED', provider: 'orange_money' },
        { status: 'CANCELLED', provider: 'mtn_momo' },
      ]);
    });

    test('by another operator, with the advice to refuse a first prompt that stays open', async ({
      app,
      page,
    }) => {
      await app.call('PATCH', '/sandbox/operators', { keep_prompts: true });
      await payUntilPrompted(app, 4);
      await button(app, 'ppTryAnother').click();
      await payUntilPrompted(app, 1, words.rrOrange);
      // Refuse that one, or both are paid.
      await expect(page.getByText(/MTN MoMo .*\+237677100204,/)).toBeVisible();
      await waitUntil(app, 'cfCoveredTitle');
    });

    test('after an operator that is not set up and answers that got lost', async ({ app, page }) => {
      await pay(app, 5);
      await expect(page.getByText(words.payNotAvailableTitle)).toBeVisible();

      await app.fail({ path: '/payments', method: 'POST', kind: 'lose', times: 2 });
      await pay(app, 7);
      await page.clock.runFor(1_000);
      await expect(page.getByRole('alert')).toHaveText(words.errNetworkUnavailable);
      await button(app, 'tryAgain').click();
      await expect(heading(app, 'ppAwaiting')).toBeVisible();
      expect(await payments(app)).toHaveLength(1);

      await waitUntil(app, 'cfIssuanceFailedTitle');
      await expect(button(app, 'contactSupport')).toBeVisible();
    });
  });
}

test('checkout charges the application on screen, also after a look at another one', async ({
  app,
  page,
}) => {
  await app.signIn('paul');
  const [first, second] = [await applyForTrip(app), await applyForTrip(app)];
  const screen = page.getByRole('main');
  await app.open(`/checkout?proposalId=${first.id}`);
  await expect(screen.getByText(`Application ${first.proposal_number}`)).toBeVisible();
  await app.open(`/checkout?proposalId=${second.id}`);
  await expect(screen.getByText(`Application ${second.proposal_number}`)).toBeVisible();
  await page.getByRole('button', { name: 'Go back' }).click();
  await expect(screen.getByText(`Application ${first.proposal_number}`)).toBeVisible();

  for (const box of await page.getByRole('checkbox').all()) await box.check();
  await page.getByRole('button', { name: /^Pay / }).click();
  await expect(page).toHaveURL(`/payment?proposalId=${first.id}`);
  const [order, ...others] = await app.requests('/payments', 'POST');
  expect(JSON.parse(order?.body ?? '')).toMatchObject({ proposal_id: first.id });
  expect(others).toHaveLength(1);
});

test('whoever pays hears what is missing, and writes the number as people write it', async ({
  app,
  page,
}) => {
  await app.signIn('paul');
  const { id } = await applyForTrip(app);
  await app.open(`/checkout?proposalId=${id}`);
  const number = page.getByRole('textbox', { name: 'Mobile Money Number' });
  await number.fill('');
  await payButton(page).click();
  await expect(page.getByText('Use a Cameroon mobile number')).toBeInViewport();
  await number.fill('699 10 02 01');
  await expect(page.getByRole('radio', { name: 'Orange Money' })).toBeChecked();

  await payButton(page).click();
  await expect(page.getByText('Required to continue.').first()).toBeInViewport();
  expect(await app.requests('/payments', 'POST')).toEqual([]);

  // The words beside a box tick it too, but for the links in them.
  const details = page.getByRole('checkbox', { name: en.coConsentDetails });
  const terms = page.getByRole('checkbox', { name: en.rrConsentTerms });
  await page.getByText(en.coConsentDetails).click();
  await page.getByText(en.rrConsentTerms).click({ position: { x: 8, y: 8 } });
  const opened = page.waitForEvent('popup');
  await page.getByRole('link', { name: en.termsOfUse }).click();
  await (await opened).close();
  await expect(terms).toBeChecked();
  await details.press('Enter');
  await expect(details).not.toBeChecked();
  await details.click();
  await payButton(page).click();
  await expect(page).toHaveURL(`/payment?proposalId=${id}`);
  const [order] = await app.requests('/payments', 'POST');
  const sent = { provider: 'orange_money', payer_phone_e164: '+237699100201' };
  expect(JSON.parse(order?.body ?? '')).toMatchObject(sent);
});

test('nothing else is ordered while the server does not find the payment that was tried again', async ({
  app,
  page,
}) => {
  await app.signIn('paul');
  const { id } = await applyForTrip(app);
  await payElsewhere(app, id, '+237677100202');
  const [failed] = (await app.call('GET', '/api/v1/mobile/payments')) as { id: string }[];
  const again = page.getByRole('button', { name: en.pmRetry });
  await app.open(`/payments/${failed?.id}`);
  await again.click();
  await expect(again).toBeHidden();

  const missing = { method: 'GET', kind: 'fail', status: 404, code: 'NOT_FOUND', times: 99 } as const;
  await app.open(`/payments/${failed?.id}`);
  await expect(again).toBeVisible();
  await app.fail({ ...missing, path: '/payments/' });
  await app.fail({ ...missing, path: '/mobile/purchases' });
  await app.fail({ path: '/mobile/payments', method: 'GET', body: { data: [failed] }, times: 99 });
  await again.click();
  await expect(page.getByRole('alert')).toHaveText(en.errPaymentNotKnownYet);
  await app.open(`/checkout?proposalId=${id}`);
  await fillPayForm(page, '+237677100204');
  await payButton(page).click();
  await expect(page.getByRole('alert')).toHaveText(en.errPaymentNotKnownYet);
  await app.call('DELETE', '/sandbox/faults');
  expect(await app.call('GET', '/api/v1/mobile/payments')).toHaveLength(2);
});

test('a session that ends while somebody pays does not deny the payment', async ({ app, page }) => {
  await app.signIn('paul');
  const { id } = await applyForTrip(app);
  await app.open(`/checkout?proposalId=${id}`);
  await fillPayForm(page, '+237677100201');
  await payButton(page).click();
  await expect(page.getByRole('heading', { name: 'Awaiting Confirmation' })).toBeVisible();

  await page.evaluate(() => {
    localStorage.setItem('velmora.access_token', 'ended');
    localStorage.setItem('velmora.refresh_token', 'ended');
  });
  // The screen asks by itself how the payment stands.
  await expect(page.getByRole('heading', { name: 'Session expired' })).toBeVisible();
  await expect(page.getByText('No payment')).toBeHidden();

  await app.signIn('paul');
  await app.advance(10_000);
  await app.open(`/payment?proposalId=${id}`);
  await expect(page).toHaveURL(`/confirmation?proposalId=${id}`);
});
