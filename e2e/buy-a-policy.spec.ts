/*
 * Buys a travel and a motor policy from the product choice to the certificate, once per language.
 * Labels of the app come from words, while the questions put by the server are matched through the
 * separate table of both languages. The two tests differ in how they reach a payable application:
 * the traveller gets there straight from an offer, the car owner only after answers, papers and a
 * wait. From there both use the same helper, which pays, returns from the operator's prompt and
 * opens the certificate.
 */
import type { Locator, Page } from '@playwright/test';
import { type App, expect, test } from './app';
import { answerNo, pick, pickDate, upload } from './fields';
import { fillPayForm, payButton } from './payForm';
import { LANGUAGES } from './words';

/**
 * Dates in the coming year lie ahead on whatever day the tests run.
 */
const nextYear = String(new Date().getFullYear() + 1);

/** What the server asks, in its own words. */
const questions = {
  en: {
    destination: 'Destination',
    departure: 'Departure',
    arrival: 'Return',
    travellers: /^Travellers/,
    months: ['Aug', 'Dec', 'May'],
    body: 'Body type',
    saloon: /^Saloon|^Sedan/,
    fuel: 'Fuel',
    petrol: 'Petrol',
    power: 'Fiscal power',
    use: 'Use:',
    taxi: 'Taxi',
    region: 'Region',
    name: 'Full name',
    thirdParty: /Third party$/,
    papers: ['Vehicle registration card', 'Driving licence'],
  },
  fr: {
    destination: 'Destination',
    departure: 'Départ',
    arrival: 'Retour',
    travellers: /^Voyageurs/,
    months: ['ao', 'déc', 'mai'],
    body: 'Carrosserie',
    saloon: /^Berline/,
    fuel: 'Carburant',
    petrol: 'Essence',
    power: 'Puissance fiscale',
    use: 'Usage',
    taxi: 'Taxi',
    region: 'Région',
    name: 'Nom complet',
    thirdParty: /Responsabilité civile/,
    papers: ['Carte grise du véhicule', 'Permis de conduire'],
  },
} as const;

for (const [language, words] of LANGUAGES) {
  const asks = questions[language];
  // The months are taken by position, so both languages must list them in the same order: August,
  // December, May.
  const [august, december, may] = asks.months;
  const button = (page: Page, key: keyof typeof words): Locator =>
    page.getByRole('button', { name: words[key], exact: true });
  const heading = (page: Page, key: keyof typeof words): Locator =>
    page.getByRole('heading', { name: words[key] });

  /** From an application that may be paid to the certificate on screen. */
  async function payAndRead(app: App) {
    // The page must already offer the review button when this is called; the helper does no
    // navigation of its own to get there.
    const { page } = app;
    await button(page, 'prReviewPay').tap();
    await page.getByText(words.qtAcceptDeclarations, { exact: true }).tap();
    await button(page, 'qtContinuePayment').tap();

    await fillPayForm(page, '+237677100201', words);
    // While the account's payments are looked through, nothing changes that was pressed for.
    await app.fail({ path: '/mobile/payments', delayMs: 3_000 });
    await payButton(page, words).tap();
    // The checks down to the disabled offer button have to fit into the three seconds by which the
    // payments answer is delayed. The heading after them appears once the wait is over.
    await expect(payButton(page, words)).toHaveAttribute('aria-busy', 'true');
    await expect(page.getByRole('textbox', { name: words.rrMomoNumber })).not.toBeEditable();
    await expect(page.getByRole('checkbox').first()).toBeDisabled();
    await expect(button(page, 'rrChangeOffer')).toBeDisabled();
    await expect(heading(page, 'ppAwaiting')).toBeVisible();
    await app.advance(8_000);
    // Back from the operator's prompt.
    await app.leave();
    await app.comeBack();
    await expect(page).toHaveURL(/\/confirmation/);
    await app.advance(8_000);
    // Twenty seconds are allowed for the cover to appear.
    await expect(heading(page, 'cfCoveredTitle')).toBeVisible({ timeout: 20_000 });

    await expect(page.getByText(words.docOpenOnce)).toBeVisible();
    await button(page, 'cfDownloadCert').tap();
    await expect(page.frameLocator('iframe').locator('canvas')).toBeVisible();
    // An empty list means that leaving and coming back did not charge the customer twice.
    expect(await app.call('GET', '/sandbox/double-charges')).toEqual([]);
  }

  test(`a traveller buys a policy (${language})`, async ({ app, page }) => {
    await app.signIn('paul', { language });
    await app.open('/quote/product');
    await page.getByRole('radio', { name: words.qtProd_travel }).tap();
    await button(page, 'next').tap();
    await page.getByLabel(asks.destination).fill('Gabon');
    // This page holds two date questions, so the picker is given the group of one of them. The
    // motor test passes the whole page instead.
    const date = (name: string) => page.getByRole('group', { name, exact: true });
    await pickDate(date(asks.departure), ['12', august, nextYear], language);
    await pickDate(date(asks.arrival), ['20', august, nextYear], language);
    await page.getByLabel(asks.travellers).fill('1');
    await button(page, 'qtGetLiveOffers').tap();
    await button(page, 'roSelect').first().tap();
    await payAndRead(app);

    // It cannot be paid again on the way back.
    await button(page, 'back').tap();
    await expect(page).toHaveURL(/\/confirmation/);
    await page.goBack();
    await expect(page).toHaveURL('/');

    // The policy is there like any other, and what was read stays readable.
    await app.open('/policies');
    await page.getByRole('button', { name: /\. .*\. / }).tap();
    await button(page, 'pdViewDocuments').tap();
    await page.getByRole('tab', { name: words.docGroupCertificates }).tap();
    const certificate = page.getByRole('button', { name: `${words.docActionView}, ` }).first();
    // The button must be on screen before the connection is cut, because the list itself could not
    // be loaded afterwards.
    await expect(certificate).toBeVisible();
    // Up to a hundred requests are dropped, so the document has to come from what the app kept
    // when it was opened after payment.
    await app.fail({ path: '/', kind: 'drop', times: 100 });
    await certificate.tap();
    await expect(page.getByText(new RegExp(`${words.docViewerOffline}$`))).toBeVisible();
  });

  test(`a car owner answers, sends papers, waits for the insurer and is covered (${language})`, async ({
    app,
    page,
  }) => {
    await app.signIn('aminata', { language });
    await app.open('/quote/product');
    await page.getByRole('radio', { name: words.qtProd_motor }).tap();
    await page.getByRole('radio', { name: 'Toyota Corolla' }).tap();
    await button(page, 'next').tap();
    // The answers are given page by page, and "next" is pressed only once the questions of that
    // page are filled in.
    await pick(page, asks.body, asks.saloon);
    await pick(page, asks.fuel, asks.petrol);
    await page.getByLabel(asks.power).fill('8');
    await button(page, 'next').tap();
    await pick(page, asks.use, asks.taxi);
    await pick(page, asks.region, 'Littoral');
    await button(page, 'next').tap();
    await button(page, 'mdAdd').tap();
    await page.getByLabel(asks.name).fill('Aminata Ngo Bassa');
    await pickDate(page, ['12', may, '1988'], language);
    await button(page, 'next').tap();
    await page.getByRole('radio', { name: asks.thirdParty }).tap();
    await pickDate(page, ['1', december, nextYear], language);
    await button(page, 'qtGetLiveOffers').tap();
    await button(page, 'roSelect').first().tap();

    await button(page, 'prAnswer').tap();
    await answerNo(page, words);
    await button(page, 'disclosureReview').tap();
    // The index is also the number of papers already sent: 0 before the registration card, 1
    // before the licence. Waiting for that count keeps the second upload from starting before the
    // first is marked as received.
    for (const [sent, paper] of asks.papers.entries()) {
      const received = page.getByRole('main').getByText(words.propDoc_UPLOADED, { exact: true });
      await expect(received).toHaveCount(sent);
      await upload(page, paper);
    }
    await expect(page.getByText(words.prAutoCheck)).toBeVisible();
    // Time is moved on before the refresh, so that the insurer's answer is there to be fetched.
    // payAndRead then starts with the button that this answer brings.
    await app.advance(20_000);
    await button(page, 'pmRefresh').tap();
    await payAndRead(app);
  });
}
