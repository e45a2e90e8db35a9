/*
 * Plays renewals through the screens once per language, against a server whose clock, insurer and
 * faults the tests control. The helpers build on each other: `startRenewing` reaches the choice of
 * insurer, `renewAsBefore` goes on to the payment form, `pay` sends it, and `waitUntil` moves the
 * server's time until an outcome shows. The stories then interrupt or repeat that path and check
 * both what the payer sees and which charges were requested. Server state lasts through a test, so
 * the order of clock changes, sign-ins and payments matters.
 */
import { type App, expect, test } from './app';
import { applyFor, payElsewhere, ratedQuote, trip } from './application';
import { fillPayForm, payButton } from './payForm';
import { LANGUAGES } from './words';

for (const [language, words] of LANGUAGES) {
  test.describe(language, () => {
    // Labels come from the dictionary of the language under test, and `keyof` turns a mistyped key
    // into a compile error instead of a button that is never found.
    const button = (app: App, key: keyof typeof words) =>
      app.page.getByRole('button', { name: words[key], exact: true });
    const heading = (app: App, key: keyof typeof words) =>
      app.page.getByRole('heading', { name: words[key], exact: true });
    // Only the exact path counts as a charge; a request whose path merely contains `/payments` is
    // left out.
    const charges = async (app: App) =>
      (await app.requests('/payments', 'POST')).filter(({ path }) => path === '/payments');

    async function startRenewing(app: App, policy = 'policy-villa') {
      await app.open(`/policy/${policy}`);
      await button(app, 'pdRenewPolicy').click();
      await expect(heading(app, 'rnTitle')).toBeVisible();
    }
    // Changes nothing on the way, so the renewal keeps the choice that was preselected. It ends on
    // the payment form, where `pay` takes over.
    async function renewAsBefore(app: App, policy?: string) {
      await startRenewing(app, policy);
      await button(app, 'rnContinue').click();
      await button(app, 'rqContinueReview').click();
    }
    /** The last digit of the number decides what the payer does with the prompt. */
    async function pay(app: App, digit: number) {
      await expect(heading(app, 'rrTitle')).toBeVisible();
      // Digit 0 gives +237677100200, whose prompt stays unanswered at first. Digit 1 gives
      // +237677100201, after which the tests wait for cover or for the progress screen.
      await fillPayForm(app.page, `+23767710020${digit}`, words);
      await payButton(app.page, words).click();
    }

    /** Lets time pass at the server until the screen says so. */
    const waitUntil = (app: App, key: keyof typeof words) =>
      expect(async () => {
        // Each try moves the server ten seconds on and then gives the screen up to six seconds to
        // catch up. The server may therefore end up later than the moment the outcome was reached.
        await app.advance(10_000);
        await expect(heading(app, key)).toBeVisible({ timeout: 6_000 });
      }).toPass();

    test.beforeEach(({ app }) => app.signIn('aminata', { language }));
    // Runs after each story, so a double charge fails even a test that looks only at the screen.
    test.afterEach(async ({ app }) => {
      expect(await app.call('GET', '/sandbox/double-charges')).toEqual([]);
    });

    test('a policy stays with its insurer, and each year is paid once however often it is asked for', async ({
      app,
      page,
    }) => {
      // Triples the time limit, which several full renewals with their waits need.
      test.slow();
      await renewAsBefore(app);
      await pay(app, 1);
      await waitUntil(app, 'cfCoveredTitle');
      await button(app, 'cfGoMyPolicy').click();
      // 864e5 is one day in milliseconds, so this is the year 385 days from now, which the renewed
      // policy has to show.
      const year = String(new Date(Date.now() + 385 * 864e5).getFullYear());
      await expect(page.getByRole('main').getByText(year).first()).toBeVisible();

      // From now on the insurer takes its time.
      await app.call('PATCH', '/sandbox/insurer', { by_hand: true });
      await renewAsBefore(app);
      await pay(app, 1);
      await waitUntil(app, 'cfInProgress');
      await renewAsBefore(app);
      await pay(app, 1);
      // No time is moved on here: the third pass must arrive at the renewal already in progress by
      // itself.
      await expect(heading(app, 'cfInProgress')).toBeVisible();
      // Three passes through `pay` make two charges, one for each year; the third asks for the
      // year already paid and adds none.
      expect(await charges(app)).toHaveLength(2);
    });

    test('a cheaper insurer takes over, though the app was closed while the prompt waited', async ({
      app,
      page,
    }) => {
      test.slow();
      await startRenewing(app);
      await page.getByRole('radio', { name: words.rnOptCompare }).click();
      await button(app, 'rnContinue').click();
      await page.getByRole('radio', { name: 'Mandara Assurances' }).click();
      await button(app, 'roContinue').click();
      await pay(app, 0);
      await expect(heading(app, 'ppAwaiting')).toBeVisible();

      // A full page load drops what the page held in memory, so the waiting payment has to be
      // found again from elsewhere.
      await page.goto('/');
      await app.pastSplash();
      await renewAsBefore(app);
      await pay(app, 1);
      await expect(heading(app, 'ppAwaiting')).toBeVisible();
      // The second attempt typed a number ending in 1. Seeing the one ending in 0 shows that the
      // first prompt is still the one awaited.
      await expect(page.getByText('+237677100200', { exact: true })).toBeVisible();
      expect(await charges(app)).toHaveLength(0);

      await app.advance(90_000);
      await waitUntil(app, 'cfCoveredTitle');
      await button(app, 'cfGoMyPolicy').click();
      // The second pass kept the preselected choice, so this name proves that the first payment,
      // with the insurer chosen there, is the one that was carried out.
      await expect(page.getByRole('main').getByText('Mandara Assurances').first()).toBeVisible();
    });

    test('paid on one phone and not issued yet, it is not paid again from another one unawares', async ({
      app,
      page,
    }) => {
      test.slow();
      await app.call('PATCH', '/sandbox/insurer', { by_hand: true });
      await renewAsBefore(app);
      await pay(app, 1);
      await waitUntil(app, 'cfInProgress');

      await app.changePhones();
      await renewAsBefore(app);
      await app.fail({ path: '/mobile/payments', kind: 'fail', status: 500, times: 5 });
      await pay(app, 1);
      await expect(page.getByRole('alert')).toBeVisible();
      // Five failures were ordered and perhaps not all used up, so the rest are removed before the
      // payer presses again.
      await app.call('DELETE', '/sandbox/faults');
      await payButton(page, words).click();
      await expect(page.getByRole('alert')).toHaveText(words.mpTitle);
      // The second press must bring up the question before a charge is sent, not after it.
      expect(await charges(app)).toEqual([]);
      // While the question stands, no button bearing an amount may be left, or the payer could pay
      // past it.
      await expect(page.getByRole('button', { name: /FCFA/ })).toHaveCount(0);
      await button(app, 'mpSee').click();
      await expect(heading(app, 'cfInProgress')).toBeVisible();
      // The dot matches one character of whatever kind, so a non-breaking space between the two
      // words passes as well as a plain one.
      await expect(page.getByRole('main').getByText(/Sahel.Assurances$/)).toBeVisible();
      await button(app, 'back').click();
      // Going back from the earlier payment must return to the question and not to an open payment
      // form.
      await expect(page.getByRole('alert')).toHaveText(words.mpTitle);
    });

    test('a car whose next year an agent has sold is not paid for again unawares', async ({ app, page }) => {
      test.slow();
      await app.advance(150 * 864e5);
      // The agent takes over the session opened in `beforeEach`, so the customer has to sign in
      // again below, with the language given once more.
      await app.signIn('agent');
      const order = { customer_id: 'customer-aminata', product: 'Motor Third Party' };
      const sale = { ...order, payment_phone_e164: '+237677100208' };
      const { id } = (await app.call('POST', '/api/v1/mobile/agent/sales', sale)) as { id: string };
      await app.call('POST', `/api/v1/mobile/agent/sales/${id}/payment-request`);
      // By then nobody thinks of that payment any more.
      await app.advance(3 * 864e5);

      await app.signIn('aminata', { language });
      await renewAsBefore(app, 'policy-corolla');
      await pay(app, 4);
      await expect(page.getByRole('alert')).toHaveText(words.mpTitle);
      expect(await charges(app)).toEqual([]);
      // The year is looked for in the parent of this sentence, so a date elsewhere on the screen
      // cannot satisfy the check.
      const question = page.getByText(words.mpPolicyBody).locator('..');
      const nextEnd = new Date(Date.now() + 565 * 864e5);
      await expect(question.getByText(String(nextEnd.getFullYear()))).toBeVisible();
      await button(app, 'viewPolicy').click();
      // The digits tell the policy that was sold from `policy-corolla`, the one being renewed.
      await expect(page).toHaveURL(/policy-\d+$/);
      await button(app, 'back').click();
      // The question warns but does not forbid: answering that this is something else lets the
      // payment go on to its prompt.
      await button(app, 'mpOther').click();
      await expect(heading(app, 'ppAwaiting')).toBeVisible();
    });

    test('another home that waits for its policy does not keep this one from being renewed', async ({
      app,
    }) => {
      // It says too little to be told from the villa there.
      const facts = { city: 'DOUALA', declared_value_minor: 2_500_000_000 };
      const { id } = await applyFor(app, 'customer-aminata', 'HOME', facts);
      await app.advance(20_000);
      await payElsewhere(app, id, '+237677100207');
      await renewAsBefore(app);
      await pay(app, 1);
      // The click waits for the button, so it also proves that the question came up. The answer
      // must then let the villa's payment start.
      await button(app, 'mpOther').click();
      await expect(heading(app, 'ppAwaiting')).toBeVisible();
    });

    test('whoever only looks at a renewal goes on with what they were buying', async ({ app, page }) => {
      const destination = page.getByRole('textbox', { name: 'Destination' });
      await app.open('/quote/product');
      await page.getByRole('radio', { name: words.qtProd_travel }).click();
      await button(app, 'next').click();
      await destination.fill('Gabon');
      await startRenewing(app);
      // The renewal has to be ready before going back; otherwise the test could leave before it
      // had any chance to disturb the travel form.
      await expect(button(app, 'rnContinue')).toBeEnabled();
      // One step back leaves the renewal and the next leaves the policy, which brings the travel
      // form into view.
      await page.goBack();
      await page.goBack();
      await expect(destination).toHaveValue('Gabon');

      const { quote } = await ratedQuote(app, 'customer-aminata', 'TRAVEL', trip);
      await app.open(`/quotes/${quote.id}`);
      await button(app, 'qwResume').click();
      const prices = page.getByRole('main').getByText(/FCFA$/);
      await expect(button(app, 'roSelect').first()).toBeVisible();
      // `allTextContents` does not wait, so the prices are read only once a select button is
      // visible, both here and after coming back.
      const asked = await prices.allTextContents();
      await renewAsBefore(app);
      await expect(payButton(page, words)).toBeVisible();
      // Four screens were opened since the offers: the policy, the choice, the review and the
      // payment form.
      for (let screens = 0; screens < 4; screens += 1) await page.goBack();
      await expect(button(app, 'roSelect').first()).toBeVisible();
      expect(await prices.allTextContents()).toEqual(asked);
      await button(app, 'roSelect').first().click();
      await expect(button(app, 'prReviewPay')).toBeVisible();
      // Selecting an offer must post to the travel quote and not to the quote that the renewal
      // brought in meanwhile.
      expect((await app.requests('/quotes/', 'POST')).at(-1)?.path).toContain(quote.id);
    });

    test('a price that has run out is asked for anew', async ({ app, page }) => {
      const asked = async () => (await app.requests('/policies/policy-villa/renewal-quote')).length;
      // The server is set back 49 hours before it is asked, so the price it hands out has already
      // run out when it is shown.
      await app.advance(-49 * 3_600_000);
      await startRenewing(app);
      await button(app, 'rnContinue').click();
      await expect(heading(app, 'rqTitle')).toBeVisible();
      const notice = page.getByRole('alert').filter({ hasText: words.ofExpiredBody });
      await expect(notice).toBeVisible();
      await expect(button(app, 'rqContinueReview')).toBeDisabled();

      // Undoes the shift, so that the next price is dated in the present and can be accepted.
      await app.advance(49 * 3_600_000);
      // Counted just before the retry, so earlier requests do not matter and the retry must add
      // exactly one.
      const before = await asked();
      await button(app, 'rnRetryQuote').click();
      await expect(notice).toBeHidden();
      await button(app, 'rqContinueReview').click();
      await expect(payButton(page, words)).toBeVisible();
      expect(await asked()).toBe(before + 1);
    });
  });
}
