/*
 * Drives the customer's way from a saved or freshly rated quote through offer, proposal,
 * declarations and payment, and asserts what the screens and the recorded requests say afterwards.
 * The first three tests run once per entry of LANGUAGES and find their buttons by key in that
 * language's words; the last two press English names. Quotes and proposals needed beforehand come
 * from ratedQuote and applyFor, and the rest is done through the page. Time matters in several
 * tests: app.advance has to come after the step whose outcome it lets ripen.
 */
import { expect, test } from './app';
import { applyFor, ratedQuote, trip } from './application';
import { fillPayForm, payButton } from './payForm';
import { LANGUAGES } from './words';

// Test titles carry the language, since Playwright refuses two tests of the same title in one
// file.
for (const [language, words] of LANGUAGES) {
  test(`a saved quote is found again and becomes a policy (${language})`, async ({ app, page }) => {
    await app.signIn('aminata', { language });
    const button = (key: keyof typeof words) => page.getByRole('button', { name: words[key], exact: true });
    await app.open('/quotes');
    await button('quotesResume').first().click();
    await button('qwResume').click();
    await button('roSelect').first().click();

    // Left half done, it waits among the applications.
    await expect(button('prReviewPay')).toBeVisible();
    await app.open('/proposals');
    // The list may hold several applications, hence first(). The next click has no first() and so
    // needs exactly one such button, the one on the opened proposal.
    await button('prReviewPay').first().click();
    await button('prReviewPay').click();
    await page.getByRole('checkbox', { name: words.qtAcceptDeclarations }).click();
    await button('qtContinuePayment').click();
    await fillPayForm(page, '+237677100208', words);
    await payButton(page, words).click();
    await expect(page.getByRole('heading', { name: words.ppAwaiting })).toBeVisible();
    // The awaiting heading is checked before time moves on. Advanced earlier, the payment could be
    // through before that state was ever seen.
    await app.advance(20_000);
    // The 20 seconds here are real waiting time for the screen to catch up, apart from the 20 that
    // were just advanced.
    await expect(page.getByRole('heading', { name: words.cfCoveredTitle })).toBeVisible({ timeout: 20_000 });
  });

  test(`whoever has approved one offer's payment is led to it from the others (${language})`, async ({
    app,
    page,
  }) => {
    await app.signIn('paul', { language });
    const button = (key: keyof typeof words) => page.getByRole('button', { name: words[key], exact: true });
    const { quote } = await ratedQuote(app, 'customer-paul', 'TRAVEL', trip);
    await app.open(`/quotes/${quote.id}`);
    await button('qwResume').click();
    await button('roSelect').first().click();
    await button('prReviewPay').click();
    await page.getByRole('checkbox', { name: words.qtAcceptDeclarations }).click();
    await button('qtContinuePayment').click();
    await fillPayForm(page, '+237677100200', words);
    await payButton(page, words).click();
    await button('ppTryAnother').click();
    await button('rrChangeOffer').click();

    // Leaving the payment screen did not stop the first payment. With 46 seconds gone by it counts
    // as approved, and choosing another offer must then lead to it instead of to a second
    // checkout.
    await app.advance(46_000);
    await button('roSelect').last().click();
    await page.getByText(words.uwApproved).click();
    await expect(page.getByRole('heading', { name: words.ppAwaiting })).toBeVisible();
    // One POST in the record means that going back to the offers showed the prices already there
    // and asked for no new ones.
    expect(await app.requests(`/quotes/${quote.id}/offers`, 'POST')).toHaveLength(1);
  });

  test(`a trip whose quote is edited while it is being paid is not paid twice unawares (${language})`, async ({
    app,
    page,
  }) => {
    // Triples the time limit, as this test goes through three payments and an edited quote.
    test.slow();
    await app.signIn('paul', { language });
    const button = (key: keyof typeof words) => page.getByRole('button', { name: words[key], exact: true });
    const pay = async (number: string) => {
      await fillPayForm(page, number, words);
      await payButton(page, words).click();
    };
    // Runs from the offer list to the sent payment, so it can be used again after the quote was
    // edited. The last trip starts at the checkout and calls pay alone.
    const payFirstOffer = async (number: string) => {
      await button('roSelect').first().click();
      await button('prReviewPay').click();
      await page.getByRole('checkbox', { name: words.qtAcceptDeclarations }).click();
      await button('qtContinuePayment').click();
      await pay(number);
    };
    // The single traveller holds for this quote only: toGabon below spreads trip itself and keeps
    // whatever count that has.
    const { quote } = await ratedQuote(app, 'customer-paul', 'TRAVEL', { ...trip, traveller_count: 1 });
    await app.open(`/quotes/${quote.id}`);
    await button('qwResume').click();
    await payFirstOffer('+237677100200');
    await button('ppTryAnother').click();
    await button('rrChangeOffer').click();
    // Editing and asking for live offers again gives the same trip new offers, so a check by offer
    // alone would not notice the payment already under way.
    await button('ofEditQuote').click();
    await button('next').click();
    await button('qtGetLiveOffers').click();
    await payFirstOffer('+237677100201');
    await expect(page.getByRole('alert')).toHaveText(words.mpTitle);
    // The notice takes the place of paying: no button that names an amount in FCFA may be left
    // beside it.
    await expect(page.getByRole('button', { name: /FCFA/ })).toHaveCount(0);
    // Reads the line that names the product and insurer of the other payment. The pattern asks for
    // a known form of insurer name at the end, so other texts with a dot in the middle do not
    // match.
    const compared = await page
      .getByText(/.\s· (.+ Assurances|Lobé Prévoyance|Noun Mutuelle)$/)
      .textContent();
    await button('mpSee').click();
    // A line "Voyage · Noun Mutuelle" would give "Voyage" and "Noun Mutuelle". The split takes any
    // white space before the dot, a non-breaking one too, and a missing text gives two empty
    // strings.
    const [product = '', insurer = ''] = compared?.split(/\s· /) ?? [];
    await expect(page.getByRole('main').getByText(product, { exact: true })).toBeVisible();
    await expect(page.getByRole('main').getByText(insurer, { exact: true })).toBeVisible();
    await button('back').click();
    // Having looked at the other payment does not count as an answer: on the way back the notice
    // still stands.
    await expect(page.getByRole('alert')).toHaveText(words.mpTitle);

    // A trip to another country is clearly another one.
    const toGabon = { ...trip, destination_country: 'GABON' };
    const { id, proposal_number } = await applyFor(app, 'customer-paul', 'TRAVEL', toGabon);
    await app.open(`/checkout?proposalId=${id}`);
    await expect(page.getByRole('main').getByText(proposal_number)).toBeVisible();
    await pay('+237677100204');
    await expect(page).toHaveURL(`/payment?proposalId=${id}`);
    // pay has run three times by now while four POSTs are expected, so the number counts requests
    // and not presses. Another payment step above would change it.
    expect(await app.requests('/payments', 'POST')).toHaveLength(4);
  });
}

test('a quote turned down says why, and leads to a new one', async ({ app, page }) => {
  await app.signIn('aminata');
  await app.open('/quotes/quote-yaris');
  await page.getByRole('button', { name: 'Decline this quote' }).click();
  await page.getByRole('combobox', { name: 'Why are you declining?' }).click();
  await page.getByRole('radio', { name: 'Price too high' }).click();
  await page.getByRole('button', { name: 'Decline quote' }).click();
  // The dash and space after the reason belong to the pattern, so the radio's bare label would not
  // satisfy it.
  await expect(page.getByText(/^Price too high — /)).toBeVisible();
  await page.getByRole('button', { name: 'Get a new quote' }).click();
  await expect(page).toHaveURL('/quote/product');
});

test('an offer that has run out for the insurer alone is priced anew', async ({ app, page }) => {
  await app.signIn('aminata');
  await app.open('/quotes/quote-yaris');
  await page.getByRole('button', { name: 'Resume comparison' }).click();
  // The phone's clock goes after the server's.
  await app.advance(30 * 3_600_000);
  // A locator is looked up anew at each use. The second click below therefore meets the button as
  // it stands after the new price, not the one that was refused.
  const select = page.getByRole('button', { name: 'Select Offer' }).first();
  await select.click();
  await expect(page.getByRole('alert')).toHaveText('This offer has expired. Ask for a new price.');
  await page.getByRole('button', { name: 'Re-rate quote' }).click();
  // Waiting for the alert to go keeps the second click from landing before the new price is there.
  await expect(page.getByRole('alert')).toBeHidden();
  await select.click();
  await expect(page).toHaveURL(/\/proposals\//);
});
