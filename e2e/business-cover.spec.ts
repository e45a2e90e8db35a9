/*
 * Follows one business cover from request to certificate, with customer, handler, carrier and
 * broker taking turns on a single page. The order is fixed: the handler's offer must exist before
 * the customer selects it, the carrier's approval comes before payment, and payment comes before
 * issuance. The count of policies in force is read at the start and again after issuance to prove
 * that exactly one was added.
 */
import { CODE } from '../sandbox/codes';
import { en } from '../src/i18n/en';
import { expect, test } from './app';
import { ratedQuote } from './application';
import { pickDate } from './fields';
import { fillPayForm, payButton } from './payForm';

const factory = {
  business_name: 'CIMENTERIE DU LITTORAL',
  city: 'DOUALA',
  employee_count: 40,
  insured_value_minor: 200_000_000_000,
};

test('a cover that no computer prices goes between customer and insurer until it is issued', async ({
  app,
  page,
}) => {
  // Five minutes, because one test holds the whole exchange with its many sign-ins.
  test.setTimeout(300_000);
  const button = (name: string | RegExp) => page.getByRole('button', { name });
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  // Reading the figure signs in as the carrier and leaves that session open, so whoever acts next
  // must sign in again. A label "Policies in force: 12" gives 12.
  const figure = async () => {
    await app.signIn('carrier');
    const name = await button(/^Policies in force: /).getAttribute('aria-label');
    return Number(name?.split(': ')[1]);
  };

  const before = await figure();
  // Set before the quote is requested, so that the request already meets an insurer working by
  // hand.
  await app.call('PATCH', '/sandbox/insurer', { by_hand: true });
  await app.signIn('paul');
  const { quote } = await ratedQuote(app, 'customer-paul', 'BUSINESS', factory);

  await app.signIn('handler');
  await app.open('/carrier/quote-requests');
  await button(/^DT-/).first().click();
  await expect(page.getByText('CIMENTERIE DU LITTORAL')).toBeVisible();
  await button('Send an offer').click();
  await field('Premium (FCFA)').fill('6 000 000');
  await pickDate(page, ['28', 'Feb', String(new Date().getFullYear() + 1)], 'en');
  await button('Send offer').click();
  await expect(page.getByRole('heading', { name: 'Responses' })).toBeVisible();

  await app.signIn('paul');
  await app.open(`/quote/referral?quoteId=${quote.id}`);
  await button('Check status now').click();
  // Another insurer may have answered by itself meanwhile.
  const choose = button('Select Offer');
  // Outer divs contain the same price and button and come earlier in the document, so the last
  // match is the innermost one. Its button belongs to this price and not to another insurer's
  // offer.
  await page.locator('div', { hasText: '6,000,000 FCFA', has: choose }).last().locator(choose).click();
  await expect(page.getByText('Under review').first()).toBeVisible();
  // The address is kept because two other sign-ins come between here and the payment; only its
  // path is used to return.
  const proposal = page.url();

  await app.signIn('carrier');
  await app.open('/carrier/referrals');
  await button(/^Paul Tchoupo/).click();
  await field('Underwriting note').fill('Site visited');
  page.once('dialog', (dialog) => dialog.accept());
  await button('Approve within authority').click();
  await expect(page.getByText('Last note: Site visited')).toBeVisible();

  await app.signIn('paul');
  await app.open(new URL(proposal).pathname);
  await button('Review terms and pay').click();
  await page.getByRole('checkbox').first().click();
  await button('Continue to payment').click();
  await fillPayForm(page, '+237677100201');
  await payButton(page).click();
  await expect(page.getByRole('heading', { name: en.ppAwaiting })).toBeVisible();
  await app.advance(60_000);
  await app.leave();
  await app.comeBack();
  await expect(page).toHaveURL(/\/confirmation/);

  await app.signIn('carrier');
  await app.open('/carrier/issuance');
  await button(/Paul Tchoupo/).click();
  // Approving is done twice. The first attempt leads to the verification code, and after
  // returning, both buttons have to be pressed again.
  const approve = async () => {
    await button('Approve and issue').click();
    await button('Confirm').click();
  };
  await approve();
  await field('Verification code').fill(CODE);
  await button('Verify and return').click();
  await approve();
  await expect(page.getByText(/^Policy POL-.* issued\.$/)).toBeVisible();
  expect(await figure()).toBe(before + 1);

  await app.signIn('paul');
  await app.open('/policies');
  await button(/Sahel Business/)
    .first()
    .click();
  await button('Certificate').click();
  await expect(page.frameLocator('iframe').locator('canvas')).toBeVisible();

  await app.signIn('broker');
  await app.open('/broker/commissions');
  await expect(page.getByText(/Paul Tchoupo/).first()).toBeVisible();
});
