/*
 * Plays three dealings from end to end, each passing between several accounts on one page: a
 * business cover priced by hand, a sale by an agent to a new client, and a claim. Each sign-in
 * takes up what the account before has left on the server, so the steps cannot be reordered.
 * Addresses and figures are read from the page and carried across sign-ins to find the same case
 * again or to compare before and after. Time that the other side needs is skipped with
 * app.advance.
 */
import { CODE } from '../sandbox/codes';
import { en } from '../src/i18n/en';
import { type App, expect, test } from './app';
import { factory, ratedQuote } from './application';
import { pick, pickDate } from './fields';
import { fillPayForm, payButton } from './payForm';
import { signUp } from './signInForm';
import { LANGUAGES } from './words';

const button = ({ page }: App, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const field = ({ page }: App, name: string) => page.getByRole('textbox', { name, exact: true });

/** The insurer's own people do the work, and nothing moves on without them. */
const workByHand = (app: App) => app.call('PATCH', '/sandbox/insurer', { by_hand: true });

/** What stands behind "Policies in force: " where the signed-in person sees their figures. */
async function figure(app: App, label: string): Promise<number> {
  // The label is cut off before the digits are gathered, so "Policies in force: 1,204" leaves ":
  // 1,204" and gives 1204. The optional space before the colon lets the pattern fit languages that
  // write one.
  const name = await button(app, new RegExp(`^${label}\\s?: \\d`)).getAttribute('aria-label');
  return Number(name?.slice(label.length).replace(/\D/g, ''));
}

/**
 * Only enters and confirms the code. The callers then press the button that asked for it once
 * more, and that press carries out the action.
 */
async function giveCode(app: App, words: Readonly<Record<'suCode' | 'suVerify', string>> = en) {
  await field(app, words.suCode).fill(CODE);
  await button(app, words.suVerify).click();
}

test('a cover that no computer prices goes between customer and insurer until it is issued', async ({
  app,
  page,
}) => {
  test.setTimeout(300_000);
  // Changes who is signed in, so callers must sign in again before going on as somebody else.
  const inForce = async (account: 'carrier' | 'broker') => {
    await app.signIn(account);
    return figure(app, 'Policies in force');
  };
  const insurer = await inForce('carrier');
  const broker = await inForce('broker');
  // Set before the customer asks for a quote, so that the request waits for the handler below.
  await workByHand(app);
  await app.signIn('paul');
  const { quote } = await ratedQuote(app, 'customer-paul', 'BUSINESS', factory);

  await app.signIn('handler');
  await app.open('/carrier/quote-requests');
  await button(app, /^DT-/).first().click();
  await expect(page.getByText('CIMENTERIE DU LITTORAL')).toBeVisible();
  await button(app, 'Send an offer').click();
  await field(app, 'Premium (FCFA)').fill('6 000 000');
  // 28 February exists in every year, and next year's is always still to come.
  await pickDate(page, ['28', 'Feb', String(new Date().getFullYear() + 1)], 'en');
  await button(app, 'Send offer').click();
  await expect(page.getByRole('heading', { name: 'Responses' })).toBeVisible();

  // The other insurer has answered by itself meanwhile.
  await app.advance(20_000);
  await app.signIn('paul');
  await app.open(`/quote/referral?quoteId=${quote.id}`);
  await button(app, 'Check status now').click();
  const ticks = page.getByRole('checkbox', { name: en.offerAddCompare });
  // Waits until both offers are there. The call to all() below does not wait and would return
  // whatever the page holds at that moment.
  await expect(ticks).toHaveCount(2);
  for (const tick of await ticks.all()) await tick.click();
  await button(app, en.ofCompareN.replace('{count}', '2')).click();
  await expect(page).toHaveURL(/\/quote\/compare/);
  const choose = button(app, 'Select Offer');
  // Every div around the offer matches as well, since it contains the same price and button. Outer
  // elements come first in document order, so the last match is the innermost one, and its own
  // button is pressed.
  await page.locator('div', { hasText: '6,000,000 FCFA', has: choose }).last().locator(choose).click();
  await expect(page.getByText('Under review').first()).toBeVisible();
  // Kept because the customer returns to this proposal after the insurer has signed in and
  // approved it.
  const proposal = page.url();

  await app.signIn('carrier');
  await app.open('/carrier/referrals');
  await button(app, /^Paul Tchoupo/).click();
  await field(app, 'Underwriting note').fill('Site visited');
  page.once('dialog', (dialog) => dialog.accept());
  await button(app, 'Approve within authority').click();
  await expect(page.getByText('Last note: Site visited')).toBeVisible();

  await app.signIn('paul');
  await app.open(new URL(proposal).pathname);
  await button(app, 'Review terms and pay').click();
  await page.getByRole('checkbox').first().click();
  await button(app, 'Continue to payment').click();
  await fillPayForm(page, '+237677100201');
  await payButton(page).click();
  await expect(page.getByRole('heading', { name: en.ppAwaiting })).toBeVisible();
  await app.advance(60_000);
  // The payment's new state is looked for only after the app has been left and entered again.
  await app.leave();
  await app.comeBack();
  await expect(page.getByRole('heading', { name: 'Payment received. Issuance in progress.' })).toBeVisible();

  await app.signIn('carrier');
  await app.open('/carrier/issuance');
  await button(app, /Paul Tchoupo/).click();
  await button(app, 'Approve and issue').click();
  await button(app, 'Confirm').click();
  await giveCode(app);
  await button(app, 'Confirm').click();
  const issued = page.getByText(/^Policy POL-.* issued\.$/);
  // The second word of the message is the policy number: "Policy POL-12 issued." gives "POL-12".
  // It later finds the matching entry among the broker's earnings.
  const number = (await issued.textContent())?.split(' ')[1] ?? '';

  await app.signIn('paul');
  await app.open('/policies');
  await button(app, /Sahel Business/)
    .first()
    .click();
  await button(app, 'Certificate').click();
  await expect(page.frameLocator('iframe').locator('canvas')).toBeVisible();

  // Exactly one more than at the start, for both. The broker has to come second, because the
  // earnings opened next are read under the account that signed in last.
  expect(await inForce('carrier')).toBe(insurer + 1);
  expect(await inForce('broker')).toBe(broker + 1);
  await page.getByRole('tab', { name: en.portalTab_Earnings }).click();
  await expect(button(app, new RegExp(`${number}.*Paul Tchoupo`))).toBeVisible();
});

for (const [language, words] of LANGUAGES) {
  test(`an agent brings a client, who pays on her own phone, and takes out what that earned (${language})`, async ({
    app,
    page,
  }) => {
    test.setTimeout(300_000);
    // Screens left behind remain in the page and may hold a button of the same name. Without the
    // filter the click could match several and fail.
    const press = (key: keyof typeof words) => button(app, words[key]).filter({ visible: true }).click();
    // Also leaves the app in the wallet, which is where the withdrawal further down begins.
    const available = async () => {
      await app.open('/agent/wallet');
      return figure(app, words.ernAvailable);
    };
    await app.signIn('agent', { language });
    const before = await available();
    await app.open('/agent/clients/new');
    await field(app, words.fullName).fill('Rose Eyenga');
    await field(app, words.agClientPhone).fill('+237 699 12 34 58');
    await field(app, words.city).fill('Kribi');
    await page.getByRole('checkbox', { name: words.agClientConsent }).click();
    await press('agCreateProtectedClient');
    await press('agStartAssistedSale');
    await expect(page.getByRole('combobox', { name: /Rose Eyenga/ })).toBeVisible();
    await page.getByRole('radio', { name: words.catTravel }).click();
    await press('agCreateQuoteReview');
    await press('agSendPaymentRequest');
    await expect(page.getByText(words.paymentStatus_PENDING_CLIENT, { exact: true })).toBeVisible();
    // The agent comes back to this sale after the client has used the same page for her own
    // account.
    const sale = new URL(page.url()).pathname;
    await app.advance(60_000);

    // She has never had an account; what was sold to her number is hers.
    await app.open('/agent/account');
    await press('signOutSecurely');
    await press('createAccount');
    // The same number as the agent entered, without country code and spaces. A different one would
    // not connect her new account with the sale.
    await signUp(page, { name: 'Rose Eyenga', phone: '699123458' }, words);
    await expect(page).toHaveURL(/\/onboarding\/kyc/);
    await app.open('/policies');
    await expect(button(app, /Mandara/)).toHaveCount(1);

    await app.signIn('agent', { language });
    await app.open(sale);
    await expect(page.getByText(words.saleStatus_ISSUED, { exact: true }).first()).toBeVisible();
    // The sale has to be issued before the wallet is read again; the difference is what it has
    // earned.
    expect(await available()).toBeGreaterThan(before);
    await press('ernRequestWithdrawal');
    await field(app, words.mdAmountFcfa).fill('3000');
    // The first press opened the form, this one leads to the security code, and the third, after
    // the code, sends the request.
    await press('ernRequestWithdrawal');
    await giveCode(app, words);
    await press('ernRequestWithdrawal');
    await expect(page.getByRole('heading', { name: words.ernWdSubmitted })).toBeVisible();
    await app.advance(40_000);
    await press('ernWdView');
    // The screens before stay in the page, unseen.
    const paid = page.getByText(words.withdrawalSt_paid, { exact: true }).filter({ visible: true });
    await expect(paid.first()).toBeVisible();
  });
}

test('a claim goes from the customer through two people of the insurer, and all read the same', async ({
  app,
  page,
}) => {
  test.setTimeout(300_000);
  // Answers the dialogs of every account in this test, so no step has to register its own
  // listener.
  page.on('dialog', (dialog) => dialog.accept());
  await app.signIn('aminata');
  await workByHand(app);
  await app.open('/claim/new/incident?policyId=policy-corolla');
  await pick(page, 'Type of incident', 'Other');
  await field(app, 'Place').fill('Carrefour Ndokoti');
  await field(app, 'What happened').fill('A branch fell on the roof of the car.');
  await button(app, en.continue).click();
  await expect(page.getByRole('heading', { name: en.claimEvidenceTitle })).toBeVisible();
  await button(app, en.continue).click();
  await page.getByRole('checkbox', { name: en.claimDeclaration }).click();
  await button(app, en.claimSubmitClaim).click();
  await expect(page.getByText(en.claimStatusMsg_SUBMITTED)).toBeVisible();
  const claim = new URL(page.url()).pathname;
  // The same claim under the insurer's address: "/claim/abc" becomes "/carrier/claims/abc".
  const atInsurer = claim.replace('/claim/', '/carrier/claims/');

  await app.signIn('handler');
  await app.open(atInsurer);
  await button(app, en.caAcknowledgeClaim).click();
  await field(app, en.caWhatDoYouNeed).fill('A photo of the branch');
  await button(app, en.caSendRequest).click();
  await expect(page.getByText(en.caInformationRequested)).toBeVisible();

  await app.signIn('aminata');
  await app.open(`${claim}/information`);
  await expect(page.getByText('A photo of the branch')).toBeVisible();
  // Waiting starts before the click and is awaited after it. Awaiting it here would block, since
  // only the click opens the chooser; starting it later could miss the event.
  const chooser = page.waitForEvent('filechooser');
  await button(app, en.infoReqAddFile).click();
  await (await chooser).setFiles({
    name: 'branch.pdf',
    mimeType: 'application/pdf',
    buffer: Buffer.from('%PDF-1.4'),
  });
  await expect(page.getByRole('alert').filter({ hasText: en.evidenceUploaded })).toBeVisible();
  await page.getByRole('checkbox', { name: en.infoReqConfirm }).click();
  await button(app, en.infoReqSubmit).click();
  await app.advance(20_000);

  await app.signIn('handler');
  await app.open(atInsurer);
  await expect(page.getByText(en.claimStatus_ASSESSMENT, { exact: true }).first()).toBeVisible();
  await page.getByRole('radio', { name: en.refDecision_APPROVE }).click();
  await field(app, en.caAmountToPay).fill('300 000');
  await field(app, en.caReasonCode).fill('covered');
  await field(app, en.caRationale).fill('Storm of last night');
  // The handler can only propose. The claim moves on once the carrier account, a second person,
  // has approved the amount.
  await button(app, en.caSubmitForApproval).click();
  await expect(page.getByText(en.caYouProposed)).toBeVisible();

  await app.signIn('carrier');
  await app.open(atInsurer);
  await button(app, en.caApproveDecision).click();
  await expect(page.getByText(en.caDecisionApproved)).toBeVisible();

  await app.signIn('aminata');
  await app.open(`${claim}/decision`);
  await expect(page.getByText(en.decisionApproved)).toBeVisible();
  await button(app, en.decisionContinueSettlement).click();
  // What the insurer pays is what arrives; the excess comes on top of it, not off it.
  await expect(page.getByLabel(`${en.settleNet}: 300,000 FCFA`)).toBeVisible();
  await button(app, en.settleAcceptCta).click();
  await giveCode(app);
  // The first press asked for the code; this one accepts the settlement, after which the button
  // must be gone.
  await button(app, en.settleAcceptCta).click();
  await expect(button(app, en.settleAcceptCta)).toBeHidden();
  await app.advance(10_000);
  await app.open(claim);
  await expect(page.getByText(en.claimStatusMsg_PAID)).toBeVisible();

  // The dots in the patterns stand for any one character, so "300,000 FCFA" fits as well as an
  // amount grouped with ordinary or no-break spaces. The insurer's two accounts are checked for
  // 300,000 and the agent for 450,000.
  for (const [account, address, approved] of [
    ['carrier', atInsurer, /300.000.FCFA/],
    ['claims', atInsurer, /300.000.FCFA/],
    // As the customer reads it, before the excess.
    ['agent', claim.replace('/claim/', '/agent/claims/'), /450.000.FCFA/],
  ] as const) {
    await app.signIn(account);
    await app.open(address);
    await expect(page.getByText(en.claimStatus_PAID, { exact: true }).first()).toBeVisible();
    await expect(page.getByText(approved).first()).toBeVisible();
  }
});
