/*
 * Plays the insurer's staff at work on quote requests, referrals, issuance, claims, partners and
 * products. Most tests sign in with a role, open a queue, decide one case and check both the
 * message and what the queue or the server knows afterwards. Where the sandbox would otherwise act
 * for the insurer, it is first told to leave the work to people. The tests after the loop run in
 * English and deal with lost answers, failed loads and closed modules, where a decision must be
 * neither repeated nor hidden.
 */
import type { Page } from '@playwright/test';
import { CODE } from '../sandbox/codes';
import { type App, expect, test } from './app';
import { pickDate } from './fields';
import { LANGUAGES } from './words';

/** The insurer's own people do the work, and nothing moves on without them. */
const workByHand = (app: App) => app.call('PATCH', '/sandbox/insurer', { by_hand: true });

/** Says yes to every question, and keeps what was said. */
function listen(page: Page): string[] {
  // The array is handed back empty and filled later, as dialogs appear. It has to be asked for
  // before the press that opens one, because Playwright dismisses dialogs nobody listens to, which
  // would answer no.
  const said: string[] = [];
  page.on('dialog', async (dialog) => {
    said.push(dialog.message());
    await dialog.accept();
  });
  return said;
}

for (const [language, words] of LANGUAGES) {
  test.describe(language, () => {
    const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
    const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

    test('an offer goes out once its day exists and its lines add up', async ({ app, page }) => {
      await app.signIn('handler', { language });
      await workByHand(app);
      await app.open('/carrier/quote-requests');
      await page.getByRole('button', { name: /^DT-\d+-00001/ }).click();
      await button(page, words.cqrStart).click();
      await expect(button(page, words.cqrStart)).toBeHidden();

      await button(page, words.cqrOfferTitle).click();
      // The space between the thousands is accepted, so this is the same amount as the 10000 typed
      // in the line below.
      await field(page, words.cqrPremium).fill('10 000');
      await field(page, words.cqrFee).fill('500');
      await button(page, words.cqrAddLine).click();
      await field(page, words.cqrLineLabel).fill('Responsabilité civile');
      await field(page, words.cqrLineAmount).fill('10000');
      const nextYear = String(new Date().getFullYear() + 1);
      // The letter fits both February and février. February has no 31st in any year, so the offer
      // is stopped by its date before its sums are looked at, while the 28th used next exists in
      // every year.
      await pickDate(page, ['31', 'f', nextYear], language);
      await button(page, words.cqrSendOffer).click();
      await expect(page.getByText(words.cqrErr_validity)).toBeVisible();

      await pickDate(page, ['28', 'f', nextYear], language);
      await button(page, words.cqrSendOffer).click();
      // Only the words before the sum are compared, which leaves the way the amount is written out
      // of the test.
      const [beforeSum = ''] = words.cqrErr_breakdown.split('{sum}');
      await expect(page.getByText(beforeSum)).toBeVisible();
      // Both presses were stopped on the phone: the server has not received any offer yet.
      expect(await app.requests('/carrier/quote-requests/request-brewery/offer')).toEqual([]);

      // Premium and fee make 10 500, and the first line covers 10 000 of it. The second line adds
      // the missing 500, and the offer can go.
      await button(page, words.cqrAddLine).click();
      await field(page, words.cqrLineLabel).last().fill('Frais');
      await field(page, words.cqrLineAmount).last().fill('500');
      await button(page, words.cqrSendOffer).click();
      await expect(page.getByRole('heading', { name: words.cqrResponses })).toBeVisible();
      await expect(button(page, words.cqrOfferTitle)).toBeHidden();
    });

    test('a referral is decided within one’s authority, and not beyond it', async ({ app, page }) => {
      const said = listen(page);
      await app.signIn('handler', { language });
      await workByHand(app);
      await app.open('/carrier/referrals');
      await page.getByRole('button', { name: /^Élodie Nguemo/ }).click();
      const approve = button(page, words.caApproveWithinAuthority);
      // Two letters and a space do not count as a note. The button stays disabled and the screen
      // says why.
      await field(page, words.caUnderwritingNote).fill('Vu ');
      await expect(approve).toBeDisabled();
      await expect(page.getByText(words.caNoteMissing)).toBeVisible();
      await field(page, words.caUnderwritingNote).fill('Maison visitée');
      await approve.click();
      await expect(
        page.getByText(words.cdLastDecisionNote.replace('{note}', 'Maison visitée')),
      ).toBeVisible();
      await expect(approve).toBeHidden();

      await button(page, words.back).click();
      await page.getByRole('button', { name: /^Francis Nguemo/ }).click();
      await field(page, words.caUnderwritingNote).fill('Scierie visitée');
      await approve.click();
      // The refusal comes in a dialog after the server has answered, so the last message is
      // checked again and again until it is the right one. Before that it may still be the
      // question that was asked first.
      await expect(() => expect(said.at(-1)).toContain(words.errAuthorityExceeded)).toPass();
      // The case remains open after the refusal, because nothing was decided.
      await expect(approve).toBeEnabled();
    });

    test('a policy is issued after a code, and its number outlives its case', async ({ app, page }) => {
      await app.signIn('carrier', { language });
      await app.open('/carrier/issuance');
      const row = page.getByRole('button', { name: /Irène Nguemo/ });
      await row.click();
      await button(page, words.caApproveIssue).click();
      // The first confirmation leads to the code and does not yet issue anything. Once the code is
      // verified the person is back at the case, and a second press is needed to issue the policy.
      await button(page, words.dtConfirm).click();
      await page.getByRole('textbox', { name: words.suCode }).fill(CODE);
      await button(page, words.suVerify).click();
      await expect(page.getByText(words.suOnePressMissing)).toBeInViewport();
      await button(page, words.dtConfirm).click();
      // The policy's number is not known beforehand, so the sentence is cut at its place and any
      // number beginning with POL- is accepted between the two halves.
      const [before = '', after = ''] = words.caPolicyIssued.split('{number}');
      await expect(page.getByText(new RegExp(`^${before}POL-.*${after}$`))).toBeVisible();
      // The case leaves the queue once its policy is issued. The screen must keep showing the
      // number instead of reporting that the case is missing.
      await expect(page.getByText(words.dtMissingTitle)).toBeHidden();
      await button(page, words.caBackToQueue).click();
      await expect(page.getByRole('heading', { name: words.caIssuanceQueue })).toBeVisible();
      await expect(row).toBeHidden();
    });

    test('a claim is acknowledged, questioned and decided by two people', async ({ app, page }) => {
      // Triples the time allowed, as this test goes through two sign-ins and the whole life of a
      // claim.
      test.slow();
      const said = listen(page);
      await app.signIn('handler', { language });
      await workByHand(app);
      await app.open('/carrier/claims/claim-lock');
      await button(page, words.caAcknowledgeClaim).click();
      await expect(page.getByText(words.caClaimAcknowledged)).toBeInViewport();
      await field(page, words.caWhatDoYouNeed).fill('La facture de la serrure');
      await button(page, words.caSendRequest).click();
      await expect(page.getByText(words.caInformationRequested)).toBeInViewport();

      // A tab of its own is outside the page in which the backend lives.
      await page.context().route('**/files/*', (route) => route.fulfill({ body: 'ok' }));
      // Awaited from before the click, so that a tab that opens at once is not missed. Its address
      // carries an until parameter next to the document's name.
      const file = page.waitForEvent('popup');
      await page.getByRole('button', { name: new RegExp(`^${words.evidence_POLICE_REPORT}`) }).click();
      await expect(await file).toHaveURL(/\/files\/document-.*\.pdf\?until=/);

      await page.getByRole('radio', { name: words.caPartial }).click();
      await field(page, words.caAmountToPay).fill('300 000');
      await field(page, words.caReasonCode).fill('vetuste');
      await field(page, words.caRationale).fill('Serrure ancienne');
      await button(page, words.caSubmitForApproval).click();
      // Whoever proposes the decision is told so and waits. It takes another person, signed in
      // below, to approve it.
      await expect(page.getByText(words.caYouProposed)).toBeVisible();

      await app.signIn('carrier', { language });
      await app.open('/carrier/claims');
      await page.getByRole('button', { name: new RegExp(words.caDecisionAwaiting) }).click();
      await button(page, words.caApproveDecision).click();
      // The question repeats the amount to be paid. \s also matches the non-breaking spaces that
      // number formats put between thousands, where a plain space would not.
      await expect(() => expect(said.at(-1)).toMatch(/300\s000 FCFA/)).toPass();
      await expect(page.getByText(words.caDecisionApproved)).toBeInViewport();
      await expect(
        page.getByText(words.claimStatus_PARTIALLY_APPROVED, { exact: true }).last(),
      ).toBeVisible();
    });

    test('a partner is named in one’s own language, and found by the other name', async ({ app, page }) => {
      const names = ['Sanaga Advisers', 'Sanaga Conseil'] as const;
      // In English the partner goes by the first name and is searched for by the second, in French
      // the other way round. The search must know both names although the list shows one.
      const [own, other] = language === 'en' ? names : [names[1], names[0]];
      await app.signIn('carrier', { language });
      await app.open('/carrier/partners');
      await page.getByRole('textbox', { name: words.fltSearchQueue }).fill(other);
      await page.getByRole('button', { name: new RegExp(`^${own}`) }).click();
      await expect(page.getByText(own, { exact: true }).last()).toBeVisible();
    });

    test('a product is paused with a reason, and its list knows', async ({ app, page }) => {
      await app.signIn('carrier', { language });
      await app.open('/carrier/products');
      await button(page, words.cdViewDetails).first().click();
      await expect(button(page, words.caPauseSales)).toBeDisabled();
      await field(page, words.caReasonPause).fill('Nouveau tarif');
      await button(page, words.caPauseSales).click();
      await button(page, words.dtConfirm).click();
      await expect(page.getByText(words.dtActionDone)).toBeVisible();
      await button(page, words.back).click();
      // Exactly one product can be resumed, so the list has learned of the pause and the other
      // products are untouched.
      await expect(button(page, words.caResumeSales)).toHaveCount(1);
    });
  });
}

test('a decision whose answer is lost is not offered again', async ({ app, page }) => {
  const said = listen(page);
  await app.signIn('carrier');
  await workByHand(app);
  await app.open('/carrier/referrals/referral-cottage');
  await page.getByRole('textbox', { name: 'Underwriting note' }).fill('House visited');
  // The decision reaches the server but its answer does not come back, and repeated tries fare the
  // same. The case then has to be read again to learn how it stands.
  await app.fail({ path: '/mobile/carrier/referrals', method: 'POST', kind: 'lose', times: 5 });
  await page.getByRole('button', { name: 'Approve within authority' }).click();
  await expect(page.getByText('Last note: House visited')).toBeVisible();
  // The one message is the question before the approval. A second one would mean that the person
  // was asked or alarmed again about a decision already made.
  expect(said).toHaveLength(1);
});

test('whoever asks for the answered requests hears why they do not come', async ({ app, page }) => {
  await app.signIn('handler');
  await app.open('/carrier/quote-requests');
  const rows = page.getByRole('button', { name: /^DT-/ });
  await expect(rows).toHaveCount(2);
  // Set only after the two rows have loaded, so it hits the wider request. The repeats are covered
  // too, and the rows already on the screen must survive the failure.
  await app.fail({ path: '/carrier/quote-requests', kind: 'drop', times: 9 });
  await page.getByRole('button', { name: 'Show answered requests too' }).click();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(rows).toHaveCount(2);
});

test('whoever changes her mind after the code turns the case down, and issues nothing', async ({
  app,
  page,
}) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await app.signIn('handler');
  await app.open('/carrier/issuance');
  await page.getByRole('button', { name: /Joseph Nguemo/ }).click();
  await button('Approve and issue').click();
  await button('Confirm').click();
  await page.getByRole('textbox', { name: 'Verification code' }).fill(CODE);
  await button('Verify and return').click();
  await expect(page.getByText(/One press is missing/)).toBeVisible();
  // The code has been accepted and only the last press is missing. Turning to a rejection must
  // drop the waiting issue, otherwise the next confirmation would issue the policy.
  await page.getByRole('textbox', { name: 'Reason for rejection' }).fill('Insured twice');
  await button('Reject').click();
  await expect(page.getByText(/^Issue the policy/)).toBeHidden();
  // The same button now confirms the rejection, and no second code is asked for.
  await button('Confirm').click();
  await expect(page.getByText('Issuance rejected.')).toBeInViewport();
  await expect(page.getByText(/Exception\s· /)).toBeVisible();
  await expect(button('Approve and issue')).toBeHidden();
});

test('a case is decided also while its payments and its proposal are unknown', async ({ app, page }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await app.signIn('carrier');
  // The two failures differ on purpose, as the screen words them differently: one could not be
  // loaded, the other may not be seen. Both last through the whole test, and must be set before
  // the case is opened.
  await app.fail({ path: '/mobile/partner/carrier/payments', kind: 'fail', status: 500, times: 99 });
  await app.fail({ path: '/mobile/partner/carrier/proposals', kind: 'fail', status: 403, times: 99 });
  await app.open('/carrier/issuance');
  await page.getByRole('button', { name: /Irène Nguemo/ }).click();
  await expect(page.getByText('Could not load. Check your connection.')).toBeVisible();
  await expect(page.getByText('You do not have access to this information.')).toBeVisible();
  // Payments that failed to load are unknown, not absent, so the screen must not say that none was
  // found.
  await expect(page.getByText(/^No payment found/)).toBeHidden();

  await button('Approve and issue').click();
  await button('Confirm').click();
  await page.getByRole('textbox', { name: 'Verification code' }).fill(CODE);
  await button('Verify and return').click();
  await button('Confirm').click();
  await expect(page.getByText(/^Policy POL-.* issued\.$/)).toBeVisible();
});

test('a policy whose issue was never answered is not offered to be issued again', async ({ app, page }) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await app.signIn('carrier');
  await app.open('/carrier/issuance');
  await page.getByRole('button', { name: /Irène Nguemo/ }).click();
  await button('Approve and issue').click();
  await button('Confirm').click();
  await page.getByRole('textbox', { name: 'Verification code' }).fill(CODE);
  await button('Verify and return').click();
  await expect(button('Confirm')).toBeVisible();
  // Set after the code is verified, so that only the final press loses its answer and the steps
  // before it run as usual.
  await app.fail({ path: '/mobile/partner/carrier/issuance', method: 'POST', kind: 'lose', times: 4 });
  await button('Confirm').click();
  // The wait is longer than elsewhere because several answers can be lost before the app turns to
  // the queue and finds the case gone.
  await expect(page.getByText('This case has left the issuance queue')).toBeVisible({ timeout: 15_000 });
  await expect(button('Approve and issue')).toBeHidden();
  await button('Open proposal').click();
  // The proposal confirms that the policy was issued although no answer said so, which is why the
  // button must not come back.
  await expect(page.getByText('Policy issued', { exact: true })).toBeVisible();
});

test('a closed module asks the server for nothing', async ({ app, page }) => {
  await app.signIn('claims');
  await app.open('/carrier/payments');
  await expect(page.getByRole('heading', { name: 'Access restricted' }).first()).toBeVisible();
  // The shorter path stands for everything below it. The empty list shows that access is refused
  // before the screen loads its data, not after.
  expect(await app.requests('/mobile/partner/carrier')).toEqual([]);
});
