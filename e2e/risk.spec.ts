/*
 * Fills in what is to be insured, as a traveller, a driver or a group would, and checks what
 * becomes of the answers. Each test signs in, walks through the steps with mistakes and detours,
 * and asks for offers. Where prices come back, `told` reads the posted quotes so that the facts
 * sent can be compared with what was typed. The large group ends in a message and a list entry
 * instead, and is driven by `tabTo`, `enter` and `typeDate`, which use nothing but keys.
 */
import type { Locator, Page } from '@playwright/test';
import { fr } from '../src/i18n/fr';
import { type App, expect, test } from './app';
import { field, pick, pickDate } from './fields';
import { LANGUAGES } from './words';

/**
 * Taken from the present year, so the travel and start dates lie in the future whenever the tests
 * run.
 */
const nextYear = String(new Date().getFullYear() + 1);
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).tap();
/**
 * A date is a group of several fields. Scoping by its name keeps the day of departure apart from
 * the day of return.
 */
const date = (page: Page, name: string) => page.getByRole('group', { name, exact: true });

/** What the insurers were told. */
async function told(app: App) {
  // Longer paths below a quote are dropped. The order of the requests is kept, which callers rely
  // on when they take the first or the last entry.
  const quotes = (await app.requests('/quotes', 'POST')).filter(({ path }) => path === '/quotes');
  return quotes.map(({ body }) => JSON.parse(body));
}

for (const [language, words] of LANGUAGES) {
  test(`a traveller gets prices by touch, after mistakes and a failed request (${language})`, async ({
    app,
    page,
  }) => {
    await app.signIn('aminata', { language });
    await app.open('/quote/product');
    await page.getByRole('radio', { name: words.qtProd_travel }).tap();
    await page.getByRole('radio', { name: words.qtSomeoneElse }).tap();
    await press(page, words.next);
    await expect(page.getByText(words.qtInsuredMissing)).toBeVisible();
    await page.getByLabel(words.fullName).fill('Paul Tchoupo');
    await pick(page, words.qtRelationshipToYou, /^(Spouse|Conjoint)/);
    // One pattern serves both languages: "ma[iy]" fits May and mai, as "a[uo][gû]" below fits Aug
    // and août.
    await pickDate(date(page, words.dateOfBirth), ['12', 'ma[iy]', '1988'], language);
    await press(page, words.next);

    const [departure, arrival] = language === 'en' ? ['Departure', 'Return'] : ['Départ', 'Retour'];
    await page.getByLabel('Destination').fill('Sénégal');
    await pickDate(date(page, departure), ['12', 'a[uo][gû]', nextYear], language);
    // The 2nd lies before the departure on the 12th, so asking for offers must be refused.
    // Correcting the day alone to 20 is then enough.
    await pickDate(date(page, arrival), ['2', 'a[uo][gû]', nextYear], language);
    await page.getByLabel(/^(Travellers|Voyageurs)/).fill('2');
    await press(page, words.qtGetLiveOffers);
    await expect(page.getByText(/^(Return date must be after|Le retour doit suivre)/)).toBeVisible();
    await pick(date(page, arrival), language === 'en' ? 'Day:' : 'Jour:', '20');

    // The arrow of the header leads to the step before, and costs nothing.
    await page.getByRole('button', { name: words.back, exact: true }).first().tap();
    await expect(page.getByLabel(words.fullName)).toHaveValue('Paul Tchoupo');
    await press(page, words.next);
    await expect(page.getByLabel('Destination')).toHaveValue('Sénégal');

    // The trailing slash aims the fault at a request below a quote and not at the post to
    // `/quotes` itself.
    await app.fail({ path: '/quotes/', method: 'POST', kind: 'fail' });
    await press(page, words.qtGetLiveOffers);
    await press(page, words.tryAgain);
    await expect(page).toHaveURL('/quote/offers');
    await expect(page.getByText(/FCFA/).first()).toBeVisible();
    // Only the listed fields are compared. The destination is sent in capitals, the count as the
    // number 2, and the dates as year, month and day.
    expect((await told(app)).at(-1)).toMatchObject({
      line_code: 'TRAVEL',
      risk_facts: {
        destination_country: 'SÉNÉGAL',
        departure_date: `${nextYear}-08-12`,
        return_date: `${nextYear}-08-20`,
        traveller_count: 2,
        insured_person: { full_name: 'Paul Tchoupo', date_of_birth: '1988-05-12' },
      },
    });

    // Whoever edits a quote finds their answers.
    await press(page, words.ofEditQuote);
    await expect(page.getByLabel(words.fullName)).toHaveValue('Paul Tchoupo');
    await press(page, words.next);
    // The form is filled from the quote, so the destination comes back in capitals and not as it
    // was typed.
    await expect(page.getByRole('textbox', { name: 'Destination' })).toHaveValue('SÉNÉGAL');
    await expect(field(date(page, arrival), language === 'en' ? 'Day:' : 'Jour:')).toHaveAccessibleName(
      /20$/,
    );
  });
}

test('a taxi driver describes another car than the saved one, by touch', async ({ app, page }) => {
  await app.signIn('aminata', { language: 'fr' });
  await app.open('/quote/product/motor');
  await press(page, 'Obtenir un devis');
  await page.getByRole('radio', { name: 'Toyota RAV4' }).tap();
  await press(page, 'Suivant');
  await expect(page.getByText('En attente de vérification')).toBeVisible();
  // The saved car brings its own plate, which must not end up in the quote for the other car
  // described next.
  await expect(page.getByLabel("Numéro d'immatriculation")).toHaveValue('CE 771 KB');
  await press(page, 'Changer');

  await pick(page, 'Marque', 'Toyota');
  await pick(page, 'Modèle', 'Corolla');
  await pick(page, 'Génération', /E170/);
  await pick(page, 'Année du modèle', '2016');
  await pick(page, 'Moteur / version', /1\.6/);
  await expect(page.getByText('Rempli automatiquement : 132 hp')).toBeVisible();
  // The model year was already asked while choosing the car, so the details must not ask for it a
  // second time.
  await expect(page.getByRole('combobox', { name: 'Année du modèle' })).toHaveCount(1);
  // The fuel was not picked by hand: like the 132 hp, it came with the chosen engine.
  await expect(field(page, 'Carburant')).toHaveAccessibleName('Carburant: Essence');
  await page.getByLabel("Numéro d'immatriculation").fill('lt 123 ab');
  // 80 is above the limit of 60 and must hold the step back; 8 is accepted below.
  await page.getByLabel('Puissance fiscale').fill('80');
  await press(page, 'Suivant');
  await expect(page.getByText('Doit être au plus 60.')).toBeVisible();
  await page.getByLabel('Puissance fiscale').fill('8');
  await press(page, 'Suivant');

  await pick(page, 'Usage', 'Taxi');
  await pick(page, 'Région', 'Littoral');
  await pick(page, 'Département', 'Wouri');
  await pick(page, 'Ville', 'Douala');
  // Answers have to survive in both directions: the generation on the step before, and then the
  // town on the step that was left.
  await page.getByText('Retour', { exact: true }).tap();
  await expect(field(page, 'Génération')).toHaveAccessibleName(/E170/);
  await press(page, 'Suivant');
  await expect(field(page, 'Ville')).toHaveAccessibleName(/Douala/);
  await press(page, 'Suivant');

  // Adds a driver without filling in the row, which must block the step until name and birth date
  // are given.
  await press(page, 'Ajouter');
  await press(page, 'Suivant');
  await expect(page.getByText('Complétez chaque ligne.')).toBeVisible();
  await page.getByLabel('Nom complet').fill('Paul Tchoupo');
  await pickDate(page, ['12', 'mai', '1988']);
  await press(page, 'Suivant');

  await page.getByRole('radio', { name: /Responsabilité civile/ }).tap();
  await pickDate(page, ['1', 'déc', nextYear]);
  await press(page, 'Voir les offres');
  await expect(page).toHaveURL('/quote/offers');
  await expect(page.getByText(/FCFA/).first()).toBeVisible();
  const [quote] = await told(app);
  // The saved car has another plate.
  expect(quote).not.toHaveProperty('risk_asset_id');
  // Some answers change form on the way: Taxi is sent as COMMERCIAL, the plate in capitals and the
  // fiscal power as a number, while the year stays text.
  expect(quote.risk_facts).toMatchObject({
    make_code: 'TOYOTA',
    model_code: 'TOYOTA_COROLLA',
    vehicle_generation_code: expect.stringContaining('E170'),
    year: '2016',
    registration_number: 'LT 123 AB',
    fiscal_power: 8,
    usage_type: 'COMMERCIAL',
    city: 'DOUALA',
    drivers: [{ full_name: 'Paul Tchoupo', birth_date: '1988-05-12' }],
    cover_type: 'THIRD_PARTY',
    insured_person: { relationship: 'SELF' },
  });

  // Whoever turns back from editing leaves the quote as it was.
  await press(page, fr.ofEditQuote);
  await page.getByRole('radio', { name: 'Toyota RAV4' }).tap();
  // Leaves by the back arrow and not by Suivant, so the RAV4 just tapped must not be kept.
  await press(page, fr.back);
  await press(page, fr.ofEditQuote);
  await expect(page.getByRole('radio', { name: 'Toyota RAV4' })).not.toBeChecked();
});

test('a vehicle that the list lacks is typed by hand, and gets prices all the same', async ({
  app,
  page,
}) => {
  await app.signIn('paul');
  await app.open('/quote/product');
  await page.getByRole('radio', { name: 'Motor insurance' }).tap();
  await press(page, 'Next');
  await press(page, '+ Add manually');
  await press(page, 'Use this vehicle');
  // The three are the make, the model and the model year, which are filled in next.
  await expect(page.getByText('Required.')).toHaveCount(3);

  // The server knows this one after all.
  await page.getByLabel('Make').fill('toyota');
  // "Model" also matches the label "Model year", so the first match is taken.
  await page.getByLabel('Model').first().fill('corolla');
  await pick(page, 'Model year', '2016');
  await press(page, 'Use this vehicle');
  // The typed "corolla" now stands as "Corolla" in the ordinary field, so the app went on with the
  // known model.
  await expect(field(page, 'Model')).toHaveAccessibleName('Model: Corolla');

  await press(page, '+ Add manually');
  await page.getByLabel('Make').fill('Lifan');
  await page.getByLabel('Model').first().fill('X60');
  // Leaves the manual form half filled. Next has to lead back to it with the make still there.
  await page.getByText('Back', { exact: true }).tap();
  await press(page, 'Next');
  await expect(page.getByLabel('Make')).toHaveValue('Lifan');
  await pick(page, 'Model year', '2015');
  await press(page, 'Use this vehicle');
  await expect(page.getByText('Sent for review. Continuing with Lifan X60.')).toBeVisible();
  // No known engine supplies these details for a typed vehicle, so they are answered by hand.
  await pick(page, 'Body type', 'SUV');
  await pick(page, 'Fuel', 'Petrol');
  await page.getByLabel('Registration number').fill('CE 10 AA');
  await page.getByLabel('Fiscal power').fill('9');
  await press(page, 'Next');

  await pick(page, 'Use:', 'Taxi');
  await pick(page, 'Region', 'Centre');
  await press(page, 'Next');
  await press(page, 'Add');
  await page.getByLabel('Full name').fill('Paul Tchoupo');
  await pickDate(page, ['12', 'May', '1988'], 'en');
  await press(page, 'Next');
  // Anchored at the end, so an option whose name goes on after these words is not chosen.
  await page.getByRole('radio', { name: /Third party$/ }).tap();
  await pickDate(page, ['1', 'Dec', nextYear], 'en');
  await press(page, 'Get live offers');
  await expect(page).toHaveURL('/quote/offers');
  await expect(page.getByText(/FCFA/).first()).toBeVisible();
  const { risk_facts } = (await told(app))[0];
  expect(risk_facts).toMatchObject({
    make: 'Lifan',
    model: 'X60',
    year: '2015',
    vehicle_review_id: expect.any(String),
  });
  // A typed vehicle has no code of its own; the review id stands in the facts instead.
  expect(risk_facts).not.toHaveProperty('model_code');
});

test('a large group is described with the keyboard alone, by the questions of the app, and goes to the insurers', async ({
  app,
  page,
}) => {
  await app.signIn('paul', { language: 'fr' });
  // With the catalogue failing, the app asks its own questions. That is why the labels differ from
  // the first test, such as "Pays de destination" where that one has "Destination".
  await app.fail({ path: '/mobile/catalogue/lines/TRAVEL', kind: 'fail' });
  await app.open('/quote/product?product=travel');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await enter(page, button('Continuer avec : assurance voyage'));
  await enter(page, button('Suivant'));
  await tabTo(page, page.getByLabel('Pays de destination'));
  await page.keyboard.type('Gabon');
  await typeDate(page, date(page, 'Date de départ'), ['12', 'août', nextYear]);
  await typeDate(page, date(page, 'Date de retour'), ['20', 'août', nextYear]);
  await tabTo(page, page.getByLabel('Nombre de voyageurs'));
  // A group of 25 is not priced at once as the two travellers were, but leads to the message about
  // manual underwriting.
  await page.keyboard.type('25');
  await enter(page, button('Voir les offres'));
  await expect(page.getByText(fr.qtManualUnderwriting).first()).toBeVisible();
  await enter(page, button(fr.quotesTitle));
  await expect(page.getByText('Gabon')).toBeVisible();
});

async function tabTo(page: Page, target: Locator) {
  await target.waitFor();
  // Each try presses Tab once and looks where the focus is, without a pause between tries. Tab
  // comes first, so a target that already has the focus is left and must be reached again by going
  // round.
  await expect(async () => {
    await page.keyboard.press('Tab');
    expect(await target.evaluate((element) => element === document.activeElement)).toBe(true);
  }).toPass({ intervals: [0] });
}

async function enter(page: Page, target: Locator) {
  await tabTo(page, target);
  await page.keyboard.press('Enter');
}

async function typeDate(page: Page, question: Locator, parts: [day: string, month: string, year: string]) {
  for (const [index, choice] of parts.entries()) {
    // The parts are matched to the fields by position, so the question must show day, month and
    // year in that order.
    await enter(page, question.getByRole('combobox').nth(index));
    const sheet = page.getByRole('dialog');
    // `enter` moves with Tab alone, so each option has to be a tab stop and not just reachable
    // with the arrow keys.
    await enter(page, sheet.getByRole('radio', { name: choice, exact: true }));
    // The next field is sought only once the sheet has gone, or Tab could still be moving inside
    // it.
    await expect(sheet).toBeHidden();
  }
}
