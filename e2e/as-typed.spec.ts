/*
 * Checks that the forms for quotes, claims and vehicles send what the customer typed or chose
 * last, with nothing left over from an earlier choice. The tests run once per language, and either
 * open an empty form or use edit to reopen a quote made through the backend. They tap through the
 * steps and then read the recorded request, for quotes with told, instead of trusting what the
 * screen shows. Values that belong to the thing chosen before, such as a plate, a model code or an
 * age, are looked for on the way.
 */
import type { Page } from '@playwright/test';
import { type App, expect, test } from './app';
import { field, pick, pickDate } from './fields';
import { LANGUAGES } from './words';

/** The questions about a car, as the server names them. */
const CAR = {
  en: {
    fuel: 'Fuel',
    petrol: 'Petrol',
    diesel: 'Diesel',
    body: 'Body type',
    power: /^Fiscal power/,
    usage: 'Use:',
    region: 'Region',
    incident: 'Type of incident',
    place: 'Place',
    what: 'What happened',
    damage: /^Estimated damage/,
  },
  fr: {
    fuel: 'Carburant',
    petrol: 'Essence',
    diesel: 'Diesel',
    body: 'Carrosserie',
    power: /^Puissance fiscale/,
    usage: 'Usage',
    region: 'Région',
    incident: "Type d'incident",
    place: 'Lieu',
    what: 'Ce qui est arrivé',
    damage: /^Dommages estimés/,
  },
} as const;

/**
 * The codes and the plate belong to this one car, while usage, region, driver and cover describe
 * the customer's wishes. The tests below change the car and look at which of these remain.
 */
const COROLLA = {
  make_code: 'TOYOTA',
  make: 'Toyota',
  model_code: 'TOYOTA_COROLLA',
  model: 'Corolla',
  year: '2016',
  body_type: 'SEDAN',
  powertrain: 'PETROL',
  registration_number: 'LT 482 CE',
  fiscal_power: 8,
  vehicle_usage: 'TAXI',
  region: 'LITTORAL',
  drivers: [{ full_name: 'Aminata Ngo Bassa', birth_date: '1988-05-12' }],
  cover_type: 'THIRD_PARTY',
  start_date: '2030-12-01',
};

/** What the insurers were told last. */
async function told(app: App) {
  // app.requests matches by prefix and would also return /quotes/{id}/rate, hence the exact
  // comparison. The last one counts, because edit has already posted a quote of its own. With no
  // quote at all the result is an empty object.
  const quotes = (await app.requests('/quotes', 'POST')).filter(({ path }) => path === '/quotes');
  return JSON.parse(quotes.at(-1)?.body ?? '{}');
}

for (const [language, words] of LANGUAGES) {
  const button = (page: Page, key: keyof typeof words) =>
    page.getByRole('button', { name: words[key], exact: true });
  const text = (page: Page, name: string | RegExp) => page.getByRole('textbox', { name });
  const names = CAR[language];

  /** Opens a quote that was made before, and its questions. */
  async function edit(app: App, page: Page, line_code: string, facts: object, risk_asset_id?: string) {
    // The insured person is written after the facts and so is the customer in any case. Without a
    // risk_asset_id the key is undefined, and JSON.stringify leaves it out of the request.
    const order = {
      customer_id: 'customer-aminata',
      line_code,
      channel: 'B2C',
      risk_facts: { ...facts, insured_person: { relationship: 'SELF' } },
      risk_asset_id,
    };
    const { id } = (await app.call('POST', '/api/v1/quotes', order)) as { id: string };
    // Rated, so that resuming the quote leads to its offers, where the button for editing is.
    await app.call('POST', `/api/v1/quotes/${id}/rate`);
    await app.open(`/quotes/${id}`);
    await button(page, 'qwResume').tap();
    await button(page, 'ofEditQuote').tap();
    // The tests go on from this first step, so edit returns when its choices are there to be
    // tapped.
    await expect(page.getByRole('radio', { name: words.qtMe, exact: true })).toBeVisible();
  }

  const corollaId = async (app: App) => {
    // Needs somebody signed in, and gives undefined when no saved car bears this label.
    const assets = (await app.call('GET', '/api/v1/mobile/assets')) as { id: string; label: string }[];
    return assets.find(({ label }) => label === 'Toyota Corolla')?.id;
  };

  test.describe(language, () => {
    // Triples the time limit for the tests of this group, which go through many steps.
    test.slow();

    test('francs with points between their digits are the francs that are sent', async ({ app, page }) => {
      await app.signIn('aminata', { language });
      await app.open('/quote/product');
      await page.getByRole('radio', { name: words.qtProd_accident }).tap();
      await button(page, 'next').tap();
      await text(page, words.risk_insured_age).fill('35');
      await page.getByRole('radio', { name: words.risk_occupation_class_OFFICE }).tap();
      await button(page, 'next').tap();
      const amount = text(page, words.risk_cover_amount_minor_ACCIDENT);
      // Typed key by key, because the field may rework its content after every key; fill would set
      // the text in one go and pass that by.
      await amount.pressSequentially('500.000');
      await button(page, 'qtGetLiveOffers').tap();
      await expect(page).toHaveURL('/quote/offers');
      // 500.000 means five hundred thousand francs, which is 50,000,000 in hundredths. Read as a
      // decimal point it would be 500 francs, or 50,000.
      expect((await told(app)).risk_facts.cover_amount_minor).toBe(500_000 * 100);

      await button(page, 'ofEditQuote').tap();
      await button(page, 'next').tap();
      await button(page, 'next').tap();
      // The way back has to divide by 100 again: the hundredths that were sent must not turn up
      // here as francs.
      await expect(amount).toHaveValue('500000');
    });

    test('the damage of a claim, typed with a point', async ({ app, page }) => {
      await app.signIn('aminata', { language });
      await app.open('/claim/new');
      await page.getByRole('radio', { name: /LT 482 CE/ }).tap();
      await button(page, 'continue').tap();
      await pick(page, names.incident, 'Collision');
      await text(page, names.place).fill('Carrefour Ndokoti');
      await text(page, names.what).fill('Choc arrière au feu rouge.');
      await text(page, names.damage).pressSequentially('250.000');
      await button(page, 'continue').tap();
      await expect(page.getByRole('heading', { name: words.claimEvidenceTitle, exact: true })).toBeVisible();
      const [claim] = await app.requests('/mobile/claims', 'POST');
      // The same reading as for the cover: 250.000 is 25,000,000 hundredths, and not the 25,000
      // that 250 francs would make.
      expect(JSON.parse(claim?.body ?? '{}')).toMatchObject({ estimated_loss_minor: 250_000 * 100 });
    });

    test('another saved car is not priced with the fuel and power of the one before', async ({
      app,
      page,
    }) => {
      await app.signIn('aminata', { language });
      // The quote is tied to the saved car by its id, which is why the Corolla is already ticked
      // below.
      await edit(app, page, 'MOTOR', COROLLA, await corollaId(app));
      const car = (name: string) => page.getByRole('radio', { name });
      const fuel = field(page, names.fuel);
      await expect(car('Toyota Corolla')).toBeChecked();

      // A tap by mistake costs nothing.
      await car('Toyota RAV4').tap();
      await car('Toyota Corolla').tap();
      await button(page, 'next').tap();
      // The field carries its value in its accessible name, so this reads "Fuel: Petrol" in
      // English. Passing over the RAV4 and back must have kept both petrol and the 8.
      await expect(fuel).toHaveAccessibleName(`${names.fuel}: ${names.petrol}`);
      await expect(text(page, names.power)).toHaveValue('8');

      await button(page, 'back').first().tap();
      await car('Toyota RAV4').tap();
      await button(page, 'next').tap();
      // The plate comes from the saved RAV4. Its fuel and power are not known, and the step must
      // refuse to go on rather than fall back on the Corolla's petrol and 8.
      await expect(text(page, words.vehicleRegistration)).toHaveValue('CE 771 KB');
      await button(page, 'next').tap();
      await expect(page.getByText(words.formFixErrors)).toBeVisible();
      await expect(text(page, names.power)).toHaveValue('');
      await pick(page, names.body, 'SUV');
      await pick(page, names.fuel, names.diesel);
      await text(page, names.power).fill('11');
      await button(page, 'next').tap();
      await pick(page, names.usage, 'Taxi');
      await pick(page, names.region, 'Centre');
      await button(page, 'next').tap();
      await expect(text(page, words.fullName)).toHaveValue('Aminata Ngo Bassa');
      await button(page, 'next').tap();
      await button(page, 'qtGetLiveOffers').tap();
      await expect(page).toHaveURL('/quote/offers');
      const { risk_facts, risk_asset_id } = await told(app);
      expect(risk_asset_id).not.toBe(await corollaId(app));
      // The year was never typed here: it comes with the saved car. The cover type comes from the
      // old quote and stays, since it does not depend on the car.
      expect(risk_facts).toMatchObject({
        model: 'RAV4',
        year: '2019',
        powertrain: 'DIESEL',
        fiscal_power: 11,
        registration_number: 'CE 771 KB',
        cover_type: 'THIRD_PARTY',
      });
      // Asked separately, because toMatchObject overlooks keys it was not told about. A code left
      // behind would name a Corolla beside the model RAV4.
      expect(risk_facts).not.toHaveProperty('model_code');
    });

    test("a mother's life cover is not priced with her daughter's age", async ({ app, page }) => {
      await app.signIn('aminata', { language });
      const life = { insured_age: 35, purpose: 'SAVINGS', cover_amount_minor: 1_000_000_000, term_years: 10 };
      await edit(app, page, 'LIFE', life);
      const me = page.getByRole('radio', { name: words.qtMe, exact: true });
      const other = page.getByRole('radio', { name: words.qtSomeoneElse });
      await other.tap();
      await text(page, words.fullName).fill('Rose Ngo Bassa');
      await pick(page, words.qtRelationshipToYou, /^(Parent|Mother|Mère)/);
      // The month is a pattern that fits both May and mai.
      await pickDate(page, ['12', 'ma[iy]', '1960'], language);

      // Back and forth before going on, nothing is lost.
      await me.tap();
      await button(page, 'next').tap();
      const age = text(page, words.risk_insured_age);
      // Nobody else was settled on, so the age from the old quote still holds.
      await expect(age).toHaveValue('35');
      await button(page, 'back').first().tap();
      await other.tap();
      // The app went on with the customer herself in between, so the mother is entered afresh.
      // What must be kept is her name while switching to and fro within this step.
      await text(page, words.fullName).fill('Rose Ngo Bassa');
      await pick(page, words.qtRelationshipToYou, /^(Parent|Mother|Mère)/);
      await pickDate(page, ['12', 'ma[iy]', '1960'], language);
      await me.tap();
      await other.tap();
      await expect(text(page, words.fullName)).toHaveValue('Rose Ngo Bassa');
      await button(page, 'next').tap();
      await button(page, 'next').tap();
      // The 35 was the daughter's. Had it stayed, a woman born in 1960 would be priced as if she
      // were 35.
      await expect(age).toHaveValue('');
      await age.fill('66');
      await button(page, 'next').tap();
      await button(page, 'qtGetLiveOffers').tap();
      // Offers at once or a wait for an insurer will both do here; the test is about what was
      // sent.
      await expect(page).toHaveURL(/quote.(offers|referral)/);
      expect((await told(app)).risk_facts).toMatchObject({
        insured_age: 66,
        purpose: 'SAVINGS',
        insured_person: { full_name: 'Rose Ngo Bassa', date_of_birth: '1960-05-12' },
      });
    });

    test('a vehicle that is typed by hand takes the place of the one chosen before', async ({
      app,
      page,
    }) => {
      await app.signIn('aminata', { language });
      // No asset id is passed this time, so the quote knows the car by its facts alone.
      await edit(app, page, 'MOTOR', COROLLA);
      await button(page, 'next').tap();
      await button(page, 'vehicleAddManually').tap();
      await text(page, words.vehicleMake).fill('Lifan');
      await text(page, words.vehicleModel).first().fill('X60');
      await button(page, 'next').tap();
      // Make and model are typed but not yet confirmed. Going on now would leave open which of the
      // two vehicles is meant, so the step holds and points to the button.
      await expect(page.getByText(words.vehicleUseFirst)).toBeInViewport();

      // A saved car that is chosen instead leaves nothing of it.
      await button(page, 'back').first().tap();
      await page.getByRole('radio', { name: 'Toyota RAV4' }).tap();
      await button(page, 'next').tap();
      await expect(page.getByText('Toyota RAV4')).toBeVisible();
      await button(page, 'vehicleChange').tap();

      await button(page, 'vehicleAddManually').tap();
      await text(page, words.vehicleMake).fill('Lifan');
      await text(page, words.vehicleModel).first().fill('X60');
      await pick(page, words.vehicleYear, '2015');
      await button(page, 'vehicleManualSubmit').tap();
      await expect(page.getByText('Lifan X60', { exact: true })).toBeVisible();
      // The plates seen so far belong to other cars, and a new vehicle must not inherit one.
      await expect(text(page, words.vehicleRegistration)).toHaveValue('');
      await text(page, words.vehicleRegistration).fill('CE 10 AA');
      await pick(page, names.body, 'SUV');
      await pick(page, names.fuel, names.diesel);
      await text(page, names.power).fill('9');
      await button(page, 'next').tap();
      await pick(page, names.usage, 'Taxi');
      await pick(page, names.region, 'Centre');
      await button(page, 'next').tap();
      await button(page, 'next').tap();
      await button(page, 'qtGetLiveOffers').tap();
      await expect(page).toHaveURL('/quote/offers');
      const sent = await told(app);
      expect(sent.risk_facts).toMatchObject({
        make: 'Lifan',
        model: 'X60',
        year: '2015',
        powertrain: 'DIESEL',
        registration_number: 'CE 10 AA',
      });
      expect(sent.risk_facts).not.toHaveProperty('model_code');
      // The RAV4 was chosen for a while in between. Its id, if sent along, would tie the Lifan's
      // quote to that saved car.
      expect(sent).not.toHaveProperty('risk_asset_id');
    });

    test('a model that the list lacks takes the plate that was typed beside its make', async ({
      app,
      page,
    }) => {
      await app.signIn('paul', { language });
      await app.open('/quote/product');
      await page.getByRole('radio', { name: words.qtProd_motor }).tap();
      await button(page, 'next').tap();
      await button(page, 'next').tap();
      // The make comes from the list, and below just the model is typed by hand. The two are
      // joined to "Toyota Stout".
      await pick(page, words.vehicleMake, 'Toyota');
      const plate = text(page, words.vehicleRegistration);
      await plate.fill('CE 10 AA');
      await text(page, names.power).fill('9');
      await button(page, 'vehicleAddManually').tap();
      await text(page, words.vehicleModel).first().fill('Stout');
      await pick(page, words.vehicleYear, '1999');
      await button(page, 'vehicleManualSubmit').tap();

      const typed = page.getByText('Toyota Stout', { exact: true });
      await expect(typed).toBeVisible();
      // Plate and power were typed while no other vehicle had been named, so they are this one's
      // and stay. In the test before, they had belonged to another car and had to go.
      await expect(plate).toHaveValue('CE 10 AA');
      await expect(text(page, names.power)).toHaveValue('9');
      // Leaving the step and returning must not lose a vehicle that the list does not know.
      await button(page, 'back').first().tap();
      await button(page, 'next').tap();
      await expect(typed).toBeVisible();

      // Whoever names another one is asked for its plate.
      await button(page, 'vehicleChange').tap();
      await expect(plate).toHaveValue('');
    });

    test('a vehicle is saved as it was typed last', async ({ app, page }) => {
      await app.signIn('paul', { language });
      await app.open('/assets/new');
      await pick(page, words.vehicleMake, 'Toyota');
      await pick(page, words.vehicleModel, 'Corolla');
      await text(page, words.vehicleRegistration).fill('LT 300 ZZ');
      const save = button(page, 'vehicleSaveAndScan');
      // The choice from the list can be saved at this point, which makes the next check mean
      // something: typing a new make has to take that away again.
      await expect(save).toBeEnabled();
      await button(page, 'vehicleAddManually').tap();
      await text(page, words.vehicleMake).fill('Lifan');
      // Otherwise one tap would save the Corolla while the form already speaks of a Lifan.
      await expect(save).toBeDisabled();
      await expect(page.getByText(words.vehicleUseFirst)).toBeVisible();
      await text(page, words.vehicleModel).first().fill('X60');
      await pick(page, words.vehicleYear, '2015');
      await button(page, 'vehicleManualSubmit').tap();
      await save.tap();
      await expect(page.getByText(words.scanHint)).toBeVisible();
      // The scan hint has been awaited, so the vehicle has been sent by now. The body travels as
      // text and is parsed here.
      const [saved] = await app.requests('/mobile/assets', 'POST');
      const { facts } = JSON.parse(saved?.body ?? '{}');
      // The plate was typed beside the Corolla, but for the vehicle being saved, and it outlives
      // the change of make and model.
      expect(facts).toMatchObject({ make: 'Lifan', model: 'X60', registration_number: 'LT 300 ZZ' });
      expect(facts).not.toHaveProperty('model_code');
    });

    test('another car is not insured as the saved one while the list of these is lost', async ({
      app,
      page,
    }) => {
      await app.signIn('aminata', { language });
      // Read before the fault is set, because the same address answers with failures afterwards.
      const id = await corollaId(app);
      // Enough failures to outlast repeated attempts, so that the list stays away for the whole
      // test.
      await app.fail({ path: '/mobile/assets', kind: 'fail', times: 50 });
      await edit(app, page, 'MOTOR', COROLLA, id);
      await button(page, 'next').tap();
      // The make stays Toyota and the model alone changes, which already makes it another car.
      await pick(page, words.vehicleModel, 'Yaris');
      await button(page, 'next').tap();
      // Nothing is left of the Corolla.
      await expect(page.getByText(words.formFixErrors)).toBeVisible();
      await pick(page, names.body, 'SUV');
      await pick(page, names.fuel, names.diesel);
      await text(page, names.power).fill('6');
      await text(page, words.vehicleRegistration).fill('LT 123 AB');
      await button(page, 'next').tap();
      await pick(page, names.usage, 'Taxi');
      await pick(page, names.region, 'Centre');
      await button(page, 'next').tap();
      await button(page, 'next').tap();
      await button(page, 'qtGetLiveOffers').tap();
      await expect(page).toHaveURL('/quote/offers');
      const sent = await told(app);
      expect(sent.risk_facts).toMatchObject({
        model: 'Yaris',
        powertrain: 'DIESEL',
        fiscal_power: 6,
        registration_number: 'LT 123 AB',
      });
      // The app cannot look up which car the id stands for, as the list never came. It must still
      // drop the id, or the Yaris would be insured as the saved Corolla.
      expect(sent).not.toHaveProperty('risk_asset_id');
    });
  });
}
