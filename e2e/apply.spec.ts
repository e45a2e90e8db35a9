/*
 * Follows insurance applications through the screens, from the offers of a rated quote to the step
 * where they may be paid. The first test runs once, in English; the others are registered again
 * for each entry of LANGUAGES. A test signs in first, prepares its quote through the backend, then
 * presses on as a customer would. Two clocks are in play: app.advance moves the backend's,
 * page.clock the timers of the screen. Faults stay queued in the backend until a matching request
 * meets them, so their place between the presses matters.
 */
import type { Page } from '@playwright/test';
import { type App, expect, test } from './app';
import { factory, ratedQuote, trip } from './application';
import { answerNo, upload } from './fields';
import { LANGUAGES } from './words';

/**
 * Amounts ending in _minor are hundredths of a franc: 600_000_000 stands for a car worth 6,000,000
 * francs.
 */
const car = {
  vehicle_make: 'Toyota',
  vehicle_model: 'Corolla',
  registration_number: 'LT 123 AB',
  fiscal_power: 8,
  vehicle_value_minor: 600_000_000,
  cover_type: 'COMPREHENSIVE',
};
const home = { property_type: 'APARTMENT', city: 'DOUALA', declared_value_minor: 2_000_000_000 };

/** As the server names them. */
const PAPERS = {
  en: ['Vehicle registration card', 'Driving licence'],
  fr: ['Carte grise du véhicule', 'Permis de conduire'],
} as const;

test('an open application is found behind a page of issued ones', async ({ app, page }) => {
  await app.signIn('aminata');
  const path = '/mobile/proposals';
  // Read before the faults are set on this same path, so that the lists cut from it are the
  // backend's own answer.
  const applications = (await app.call('GET', `/api/v1${path}`)) as { policy_id: string | null }[];
  const issued = applications.filter(({ policy_id }) => policy_id);
  const open = applications.filter(({ policy_id }) => !policy_id);
  // Page one holds nothing but issued applications and says that a second page exists. A screen
  // that stopped reading there would have nothing to resume, and the button looked for below would
  // be missing.
  await app.fail({ path, body: { data: issued, meta: { current_page: 1, last_page: 2 } } });
  await app.fail({ path, body: { data: open, meta: { current_page: 2, last_page: 2 } } });
  await app.open('/proposals');
  await expect(page.getByRole('button', { name: 'Resume Application' }).first()).toBeVisible();
});

for (const [language, words] of LANGUAGES) {
  const [registration, licence] = PAPERS[language];
  // Exact, so that a short label does not also match a longer one that contains it; the strict
  // locator would then fail.
  const button = (page: Page, key: keyof typeof words) =>
    page.getByRole('button', { name: words[key], exact: true });
  const heading = (page: Page, key: keyof typeof words) => page.getByRole('heading', { name: words[key] });

  /** The home behind may speak of something else that was received. */
  const received = (page: Page) => page.getByRole('main').getByText(words.propDoc_UPLOADED, { exact: true });

  /** The offers of a rated quote, found again from its waiting screen. */
  async function openOffers(app: App, line: string, facts: object) {
    // Signing in comes first because app.call takes its token from the page's storage. The quote
    // is then made behind the app's back, so its screen has to be reached by address.
    await app.signIn('aminata', { language });
    const { quote } = await ratedQuote(app, 'customer-aminata', line, facts);
    await app.open(`/quote/referral?quoteId=${quote.id}`);
    await button(app.page, 'qtCheckStatus').click();
    await expect(heading(app.page, 'ofTitle')).toBeVisible();
  }

  test.describe(language, () => {
    test('a trip is insured without a question', async ({ app, page }) => {
      await openOffers(app, 'TRAVEL', trip);
      // Set after openOffers, whose own POSTs under /quotes would otherwise have met it. It spoils
      // the first choice, and the second goes through.
      await app.fail({ path: '/quotes', method: 'POST', kind: 'fail' });
      await button(page, 'roSelect').last().click();
      // The last offer is pressed, possibly far down the page, so it is not enough that the alert
      // exists: it has to be where the customer is looking.
      await expect(page.getByRole('alert')).toBeInViewport();
      await button(page, 'roSelect').first().click();
      await expect(page.getByText(words.proposalStatus_PAYMENT_PENDING)).toBeVisible();

      await button(page, 'prReviewPay').click();
      // Pressed with the box still unticked. The app must stay here and say what is missing, with
      // the three documents within reach.
      await button(page, 'qtContinuePayment').click();
      await expect(page.getByText(words.requiredToContinue)).toBeInViewport();
      for (const name of [/Policy wording|Conditions générales/, words.termsOfUse, words.privacyPolicy]) {
        await expect(page.getByRole('link', { name })).toBeVisible();
      }
      await page.getByRole('checkbox', { name: words.qtAcceptDeclarations }).click();
      await button(page, 'qtContinuePayment').click();
      await expect(page).toHaveURL(/\/checkout\?proposalId=/);

      // Taken back on another phone, it can no longer be agreed to: the application says why.
      const id = new URL(page.url()).searchParams.get('proposalId');
      // Going back before the withdrawal leaves a screen that still takes the application for
      // open, so the refusal can come from nowhere but the server.
      await button(page, 'back').click();
      await app.call('POST', `/api/v1/proposals/${id}/withdraw`, {});
      await button(page, 'qtContinuePayment').click();
      await expect(page.getByText(words.proposalMsg_WITHDRAWN)).toBeVisible();
    });

    test('whoever has a first price hears that another insurer is still at work', async ({ app, page }) => {
      await app.signIn('paul', { language });
      // Has to be in place before the quote is rated, because rating is what sets the insurers to
      // work.
      await app.call('PATCH', '/sandbox/insurer', { by_hand: true });
      const { quote } = await ratedQuote(app, 'customer-paul', 'BUSINESS', factory);
      await app.advance(20_000);
      await app.open(`/quote/referral?quoteId=${quote.id}`);
      await button(page, 'qtCheckStatus').click();
      // One price is in and the waiting notice still stands, so a text about a single insurer
      // would be untrue. That text is checked last, since a check for something hidden also passes
      // on a page that has not loaded yet.
      await expect(button(page, 'roSelect')).toHaveCount(1);
      await expect(page.getByText(words.qwSentTitle)).toBeVisible();
      await expect(page.getByText(words.ofSingleInsurer)).toBeHidden();
    });

    test('a car owner compares three offers, answers, sends papers and may pay', async ({ app, page }) => {
      await openOffers(app, 'MOTOR', car);
      const ticks = page.getByRole('checkbox', { name: words.offerAddCompare });
      for (let index = 0; index < 3; index += 1) await ticks.nth(index).click();
      // The label is cut at its placeholder and the number put behind it: a text like "Compare
      // {n}" becomes the pattern /Compare 3/.
      await page.getByRole('button', { name: new RegExp(`${words.ofCompareN.split('{')[0]}3`) }).click();
      await expect(heading(page, 'cmpPageTitle').first()).toBeVisible();
      await button(page, 'qtChoose').last().click();

      await expect(page.getByText(words.proposalStatus_DISCLOSURES_PENDING)).toBeVisible();
      await button(page, 'prAnswer').click();
      // Nobody declares anything by pressing on.
      await button(page, 'disclosureReview').click();
      // The alert is awaited before the requests are counted. Counted straight after the press,
      // the list could be empty just because nothing had been sent yet.
      await expect(page.getByRole('alert').first()).toBeInViewport();
      expect(await app.requests('/proposals', 'PUT')).toEqual([]);
      await answerNo(page, words);
      // The answers arrive, but nobody hears of it: the second time they are final already.
      await app.fail({ path: '/proposals', method: 'POST', kind: 'lose', times: 2 });
      await button(page, 'disclosureReview').click();
      await expect(page.getByText(words.disclosureSubmitFailed)).toBeVisible();
      await button(page, 'disclosureReview').click();
      await expect(page.getByText(words.proposalStatus_DOCUMENTS_PENDING)).toBeVisible();

      await upload(page, registration);
      await expect(received(page)).toHaveCount(1);
      // Installed before the last paper goes in, because a timer that the screen had set earlier
      // would keep to real time and ignore runFor.
      await page.clock.install();
      await upload(page, licence, 'scan.PDF');
      await expect(page.getByText(words.prAutoCheck)).toBeVisible();

      // The insurer has decided; the screen finds out by itself.
      await app.advance(20_000);
      // The backend's clock went first. The other way round, the screen would read the application
      // before the decision existed and still show the old status.
      await page.clock.runFor(30_000);
      await expect(page.getByText(words.proposalStatus_APPROVED, { exact: true })).toBeVisible();
      await expect(button(page, 'prReviewPay')).toBeVisible();

      // The application lies there once, above the offers.
      await button(page, 'back').click();
      await expect(heading(page, 'ofTitle')).toBeVisible();
    });

    test('a Yes brings in a person at the insurer, who asks for more', async ({ app, page }) => {
      await openOffers(app, 'MOTOR', car);
      await button(page, 'roSelect').first().click();
      await button(page, 'prAnswer').click();
      await answerNo(page, words);
      // Counted from zero, so this turns the second question to Yes after answerNo has dealt with
      // them.
      await page.getByRole('radio', { name: words.yes }).nth(1).click();
      await button(page, 'disclosureReview').click();

      await expect(heading(page, 'qtUnderwritingReview')).toBeVisible();
      await button(page, 'qtCheckStatus').click();
      await expect(page.getByText(words.proposalStatus_UNDER_REVIEW, { exact: true })).toBeVisible();
      await app.advance(20_000);
      await button(page, 'qtCheckStatus').click();

      await button(page, 'prInfoOpen').click();
      await expect(page.getByText(words.prInfoBlocked)).toBeVisible();
      await expect(button(page, 'prInfoResubmit')).toBeDisabled();
      // Written before leaving for the uploads, to find out further down whether the answer
      // survives the way there and back.
      await page.getByRole('textbox', { name: words.prInfoResponse }).fill('A tow bar, in 2025.');
      await button(page, 'prUpload').click();
      await upload(page, registration);
      await expect(received(page)).toHaveCount(1);
      await upload(page, licence);
      await expect(received(page)).toHaveCount(2);

      await button(page, 'prInfoOpen').click();
      await expect(page.getByRole('textbox', { name: words.prInfoResponse })).toHaveValue(
        'A tow bar, in 2025.',
      );
      // Queued after the uploads, so that the POST it spoils is the resubmission. Pressing again
      // must then be enough.
      await app.fail({ path: '/proposals', method: 'POST', kind: 'fail' });
      await button(page, 'prInfoResubmit').click();
      await expect(page.getByRole('alert')).toBeVisible();
      await button(page, 'prInfoResubmit').click();
      await expect(page.getByText(words.proposalStatus_RESUBMITTED)).toBeVisible();
      await app.advance(20_000);
      await button(page, 'pmRefresh').click();
      await expect(button(page, 'prReviewPay')).toBeVisible();
    });

    test('an application is read again only while it is in front', async ({ app, page }) => {
      await openOffers(app, 'HOME', home);
      await page.clock.install();
      await button(page, 'roSelect').first().click();
      await expect(page.getByText(words.prAutoCheck)).toBeVisible();
      // The trailing slash leaves out requests for lists, and the filter those for the checklist,
      // so what is counted are readings of the application itself.
      const reads = async () =>
        (await app.requests('/proposals/', 'GET')).filter(({ path }) => !path.endsWith('checklist')).length;
      const first = await reads();
      await page.clock.runFor(30_000);
      // Polled, because the request goes out some time after the timer has fired. If there were 2
      // readings before, there must now be 3.
      await expect.poll(reads).toBe(first + 1);

      await button(page, 'prAll').click();
      await expect(page).toHaveURL('/proposals');
      // Three times the span that brought one reading above. A screen that went on reading from
      // behind the list would push the count past first + 1.
      await page.clock.runFor(90_000);
      expect(await reads()).toBe(first + 1);
    });
  });
}
