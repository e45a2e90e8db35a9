/*
 * Checks what people find when they leave a screen while its request is still under way. Each test
 * slows an answer with app.fail, sends something, moves elsewhere at once and then looks at the
 * screen it returns to. The delay has to be set before the press that sends the request, and so
 * does a waitForResponse, or the answer could pass unnoticed. The tests in the loop run once for
 * each language; the two after it run in English only.
 */
import type { Page } from '@playwright/test';
import { CODE } from '../sandbox/codes';
import { expect, test } from './app';
import { applyForTrip, ratedQuote, trip } from './application';
import { answerNo } from './fields';
import { fillPayForm, payButton } from './payForm';
import { phoneOf } from './signInForm';
import { LANGUAGES } from './words';

/** How long the answers take in which people look elsewhere. */
const SLOW = { delayMs: 6_000 };

// The language is part of each title because Playwright refuses two tests of the same title in one
// file.
for (const [language, words] of LANGUAGES) {
  // It takes the page as an argument because the page exists only inside a running test, while
  // this is built once for each language.
  const button = (page: Page, key: keyof typeof words) =>
    page.getByRole('button', { name: words[key], exact: true });

  test(`${language}: whoever opens Help while a claim is sent is led on at the return`, async ({
    app,
    page,
  }) => {
    await app.signIn('aminata', { language });
    await app.open('/claim/claim-clinic/appeal');
    await page.getByRole('radio', { name: words.appealReason_coverage }).click();
    await page
      .getByRole('textbox', { name: `${words.appealReason} *` })
      .fill('Le dentiste fait partie du réseau depuis mars.');
    await page.getByRole('checkbox', { name: words.appealConfirm }).click();
    // Starting the wait here and awaiting it after Help is open proves that the answer came while
    // Help was on screen.
    const answered = page.waitForResponse((answer) => answer.url().endsWith('/claim-clinic/appeals'));
    await app.fail({ path: '/mobile/claims/claim-clinic/appeals', ...SLOW });
    await button(page, 'appealSubmit').click();
    await app.open('/support/faq');
    await answered;
    // The late answer must not pull the reader away from Help. It may lead on only once they are
    // back.
    await expect(page).toHaveURL('/support/faq');
    await button(page, 'back').click();
    await expect(page.getByText(words.appealSent)).toBeInViewport();
    // A single request shows that the return did not send the appeal a second time.
    expect(await app.requests('/mobile/claims/claim-clinic/appeals')).toHaveLength(1);
  });

  test(`${language}: whoever goes back while a case is sent sees it come into the list`, async ({
    app,
    page,
  }) => {
    await app.signIn('aminata', { language });
    await app.open('/support');
    await button(page, 'supportNewTicket').click();
    await page.getByRole('textbox', { name: words.supportSubject }).fill('Vignette perdue');
    await page.getByRole('textbox', { name: words.supportDescribe }).fill('Je l’attends depuis un mois');
    // With the method given, only the sending is held up; a read of the same path would not use up
    // the delay.
    await app.fail({ path: '/mobile/support/cases', method: 'POST', ...SLOW });
    await button(page, 'supportCreate').click();
    await button(page, 'back').click();
    await expect(page).toHaveURL('/support');
    // Nothing waits for the answer or reloads the list: the expectation tries again until the new
    // case turns up by itself.
    await expect(page.getByRole('button', { name: /Vignette perdue/ })).toBeVisible();
  });

  test(`${language}: whoever goes back while a decision is contested sees it contested, and cannot do it again`, async ({
    app,
    page,
  }) => {
    await app.signIn('aminata', { language });
    await app.open('/claim/claim-clinic');
    await button(page, 'claimAppeal').last().click();
    await page.getByRole('radio', { name: words.appealReason_coverage }).click();
    await page
      .getByRole('textbox', { name: `${words.appealReason} *` })
      .fill('Le dentiste fait partie du réseau depuis mars.');
    await page.getByRole('checkbox', { name: words.appealConfirm }).click();
    await app.fail({ path: '/mobile/claims/claim-clinic/appeals', ...SLOW });
    await button(page, 'appealSubmit').click();
    await button(page, 'back').click();
    // The button is still there just after the return, which shows that the answer has not come
    // yet. The two checks below then see the same screen change without a reload.
    await expect(button(page, 'claimAppeal').first()).toBeVisible();
    await expect(page.getByText(words.claimStatusMsg_DISPUTED)).toBeVisible();
    // A count of zero covers all buttons of this name, while a check of one of them could miss
    // another that still offers the appeal.
    await expect(button(page, 'claimAppeal')).toHaveCount(0);
  });

  test(`${language}: whoever goes back while answers go to the insurer sees the application go on where they were`, async ({
    app,
    page,
  }) => {
    await app.signIn('aminata', { language });
    await app.open('/proposals/proposal-prado');
    const summary = page.getByText(words.rrPolicySummary, { exact: true });
    // The page is scrolled down to the summary first, so that finding it in view after the return
    // proves that the place was kept.
    await summary.scrollIntoViewIfNeeded();
    await button(page, 'prAnswer').click();
    await answerNo(page, words);
    await app.fail({ path: '/proposals/proposal-prado/disclosure/submit', ...SLOW });
    await button(page, 'disclosureReview').click();
    await button(page, 'back').click();
    // An element that is scrolled out of sight still counts as visible to Playwright, so only the
    // viewport check can tell whether the place was lost.
    await expect(summary).toBeInViewport();
    await expect(page.getByText(words.proposalStatus_DOCUMENTS_PENDING)).toBeVisible();
  });

  test(`${language}: whoever goes back while they pay sees there that the prompt has come`, async ({
    app,
    page,
  }) => {
    await app.signIn('paul', { language });
    const { id } = await applyForTrip(app);
    // The proposal is opened before the checkout so that Back has it to return to.
    await app.open(`/proposals/${id}`);
    await app.open(`/checkout?proposalId=${id}`);
    await fillPayForm(page, '+237677100204', words);
    // The order, and then its prompt.
    await app.fail({ path: '/payments', method: 'POST', ...SLOW, times: 2 });
    await payButton(page, words).click();
    await button(page, 'back').click();
    // The offer to pay still stands at the return, since the payment is not yet known there. It
    // has to give way once the prompt is out.
    await expect(button(page, 'prReviewPay')).toBeVisible();
    // Two answers in a row are late by 6 seconds each, so the status cannot come before about 12
    // seconds. The 20 seconds leave room for that.
    await expect(page.getByText(words.paymentStatus_PENDING_CUSTOMER)).toBeVisible({ timeout: 20_000 });
    await expect(button(page, 'prReviewPay')).toBeHidden();
  });

  test(`${language}: whoever creates an account while a code is sent stays there, and is led on back at the sign-in`, async ({
    app,
    page,
  }) => {
    // The clock has to be installed before the app loads, or the app's timers would run on the
    // real one and fastForward would not move them.
    await page.clock.install();
    await app.start('/sign-in', { language });
    await page.getByRole('link', { name: words.useOtpInstead }).click();
    await page.getByRole('textbox', { name: words.mobileNumber }).fill(phoneOf('aminata'));
    const answered = page.waitForResponse((answer) => answer.url().endsWith('/otp/request'));
    await app.fail({ path: '/auth/mobile/otp/request', ...SLOW });
    await button(page, 'sendCode').click();
    await button(page, 'createAccount').click();
    await answered;
    // Typing after the answer has come shows that the form is still there to be used and was not
    // replaced by the step that asks for the code.
    await page.getByRole('textbox', { name: words.fullName }).fill('Solange Eyenga');
    await expect(page).toHaveURL('/sign-up');
    // These 90 seconds get past the wait before another code may be asked for, so the resend
    // button can be checked without really waiting.
    await page.clock.fastForward(90_000);
    await page.getByRole('link', { name: words.signIn }).click();
    await expect(button(page, 'otpResend')).toBeEnabled();
    await page.getByRole('textbox', { name: words.securityCode }).fill(CODE);
    await button(page, 'verifyContinue').click();
    await expect(page.getByRole('tab', { name: words.claims })).toBeVisible();
    // The code typed above belongs to the first request: neither the detour nor the return asked
    // for another.
    expect(await app.requests('/auth/mobile/otp/request')).toHaveLength(1);
  });

  test(`${language}: an agent who reads her notifications is asked at the return, and can sell from another form meanwhile`, async ({
    app,
    page,
  }) => {
    await app.signIn('agent', { language });
    const book = '/mobile/partner/agent/policies';
    const openForm = async () => {
      await app.open('/agent/sales/new?customerId=customer-moussa');
      await page.getByRole('radio', { name: words.catTravel }).last().click();
    };
    await openForm();
    const answered = page.waitForResponse((answer) => answer.url().endsWith(book));
    await app.fail({ path: book, ...SLOW });
    await button(page, 'agCreateQuoteReview').click();
    await app.open('/agent/notifications');
    await answered;

    // By now the first sale has its answer, but the agent has not seen it. This second form is
    // where she meets the question for the first time.
    await openForm();
    // Two listeners share each dialog: this one answers it, and the waitForEvent below only hands
    // over its text. If nobody answered, the page would stay blocked and the click would never
    // end.
    page.once('dialog', (dialog) => dialog.dismiss());
    const elsewhere = page.waitForEvent('dialog');
    await button(page, 'agCreateQuoteReview').last().click();
    expect((await elsewhere).message()).toContain(words.slCoveredTitle);
    await button(page, 'back').last().click();
    // The question was turned down on the other form, so it must come again at the second press of
    // Back, where it is accepted.
    const back = page.waitForEvent('dialog');
    page.once('dialog', (dialog) => dialog.accept());
    await button(page, 'back').last().click();
    expect((await back).message()).toContain(words.slCoveredTitle);
    // The lookahead rules out the form itself: /agent/sales/new does not match, while the page of
    // a sale under its own id does.
    await expect(page).toHaveURL(/\/agent\/sales\/(?!new)/);
  });

  test(`${language}: a security code that is right is taken as right by whoever opens Help meanwhile`, async ({
    app,
    page,
  }) => {
    await app.signIn('aminata', { language });
    await app.open('/account/security');
    // The listener must be in place before the press, because Playwright dismisses a dialog that
    // nobody listens for, and the sign-out would then be called off.
    page.once('dialog', (dialog) => dialog.accept());
    await button(page, 'signOutAll').click();
    await page.getByRole('textbox', { name: words.suCode }).fill(CODE);
    const answered = page.waitForResponse((answer) => answer.url().endsWith('/step-up/verify'));
    await app.fail({ path: '/mobile/security/step-up/verify', ...SLOW });
    await button(page, 'suVerify').click();
    await app.open('/support/faq');
    await answered;
    await expect(page).toHaveURL('/support/faq');
    await button(page, 'back').click();
    // Ending at the sign-in shows that the sign-out which the code was asked for went through,
    // without the code being typed again.
    await expect(page).toHaveURL('/sign-in');
    expect(await app.requests('/mobile/security/step-up/verify')).toHaveLength(1);
  });
}

test('whoever opens Help while answers go to the insurer finds the application at the return', async ({
  app,
  page,
}) => {
  await app.signIn('aminata');
  // The questions are opened by their address, and the proposal is never visited in this test.
  // Reaching it at the end is therefore the app's doing, not a step back to a page seen before.
  await app.open('/quote/questions?proposalId=proposal-prado');
  await answerNo(page, { no: 'No' });
  const answered = page.waitForResponse((answer) => answer.url().endsWith('/disclosure/submit'));
  await app.fail({ path: '/proposals/proposal-prado/disclosure/submit', ...SLOW });
  await page.getByRole('button', { name: 'Review underwriting result' }).click();
  await app.open('/support/faq');
  await answered;
  await page.getByRole('button', { name: 'Go back' }).click();
  await expect(page).toHaveURL('/proposals/proposal-prado');
});

test('whoever looks at another quote while one is taken up finds the prices of each', async ({
  app,
  page,
}) => {
  await app.signIn('paul');
  const button = (name: string) => page.getByRole('button', { name, exact: true }).last();
  // The two quotes differ only in the country of travel, so the country on the offers tells whose
  // prices are shown.
  const slow = await ratedQuote(app, 'customer-paul', 'TRAVEL', trip);
  const other = await ratedQuote(app, 'customer-paul', 'TRAVEL', { ...trip, destination_country: 'GHANA' });
  await app.open(`/quotes/${slow.quote.id}`);
  // The id is part of both the wait and the delay, so the other quote is taken up at full speed.
  const answered = page.waitForResponse((answer) => answer.url().endsWith(`/${slow.quote.id}/resume`));
  await app.fail({ path: `/mobile/quotes/${slow.quote.id}/resume`, ...SLOW });
  await button('Resume comparison').click();
  await app.open(`/quotes/${other.quote.id}`);
  await button('Resume comparison').click();
  await expect(page).toHaveURL('/quote/offers');
  await answered;
  // Checked after the late answer is in: the prices for France must not replace those for Ghana,
  // although they arrived last.
  await expect(page.getByText('Ghana · ')).toBeVisible();
  await button('Go back').click();
  // The first Back leaves these offers for their quote, and the second reaches the slow quote,
  // which has its answer by now and leads on to its own offers.
  await button('Go back').click();
  await expect(page).toHaveURL('/quote/offers');
  await expect(page.getByText('France · ')).toBeVisible();
});
