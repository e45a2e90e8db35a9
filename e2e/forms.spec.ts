import { expect, type Locator, type Page, test } from '@playwright/test';

const next = (page: Page) => page.getByRole('button', { name: 'Continuer' });
const field = (page: Page, name: string) => page.getByRole('combobox', { name }).first();

async function pick(page: Page, name: string, choice: string | RegExp) {
  await field(page, name).tap();
  await page.getByRole('dialog').getByRole('radio', { name: choice }).first().tap();
  await expect(page.getByRole('dialog')).toBeHidden();
}

async function pickDate(page: Page, day: string, month: string, year: string) {
  for (const [part, choice] of Object.entries({ Jour: day, Mois: month, Année: year })) {
    await pick(page, `${part}:`, new RegExp(`^${choice}`));
  }
}

const sent = async (page: Page) => JSON.parse((await page.getByRole('status').last().textContent()) ?? '');

test('a taxi driver describes his car by touch, and mends what he left out', async ({ page }) => {
  await page.goto('/gallery#motor?language=fr');
  await next(page).tap();
  await expect(page.getByText('Marque : champ obligatoire.')).toBeVisible();

  await pick(page, 'Marque', 'Toyota');
  await pick(page, 'Modèle', 'Corolla');
  await pick(page, 'Génération', /E170/);
  await pick(page, 'Année du modèle', '2016');
  await pick(page, 'Moteur / version', /1\.6/);
  await expect(page.getByText('Rempli automatiquement : 132 hp')).toBeVisible();
  await expect(field(page, 'Carburant')).toHaveAccessibleName('Carburant: Essence');

  await page.getByLabel("Numéro d'immatriculation").fill('lt 123 ab');
  await page.getByLabel('Puissance fiscale').fill('80');
  await next(page).tap();
  await expect(page.getByText('Doit être au plus 60.')).toBeVisible();
  await page.getByLabel('Puissance fiscale').fill('8');
  await next(page).tap();

  await pick(page, 'Usage', 'Taxi');
  await pick(page, 'Région', 'Littoral');
  await pick(page, 'Département', 'Wouri');
  await pick(page, 'Ville', 'Douala');
  await next(page).tap();

  await page.getByRole('button', { name: 'Ajouter' }).tap();
  await next(page).tap();
  await expect(page.getByText('Complétez chaque ligne.')).toBeVisible();
  await page.getByLabel('Nom complet').fill('Paul Tchoupo');
  await pickDate(page, '12', 'mai', '1988');
  await next(page).tap();

  await page.getByRole('radio', { name: /Responsabilité civile/ }).tap();
  await pickDate(page, '1 ?$', 'déc', String(new Date().getFullYear() + 1));
  await next(page).tap();
  expect(await sent(page)).toMatchObject({
    make_code: 'TOYOTA',
    model_code: 'TOYOTA_COROLLA',
    year: '2016',
    registration_number: 'LT 123 AB',
    fiscal_power: 8,
    usage_type: 'COMMERCIAL',
    city: 'DOUALA',
    drivers: [{ full_name: 'Paul Tchoupo', birth_date: '1988-05-12' }],
    cover_type: 'THIRD_PARTY',
  });
});

test('a vehicle that the list lacks is typed by hand, and the quote goes on', async ({ page }) => {
  await page.goto('/gallery#motor?language=fr');
  await page.getByRole('button', { name: '+ Le saisir moi-même' }).tap();
  await page.getByRole('button', { name: 'Utiliser ce véhicule' }).tap();
  await expect(page.getByText('Obligatoire.')).toHaveCount(3);
  await page.getByLabel('Marque').fill('Lifan');
  await page.getByLabel('Modèle').first().fill('X60');
  await pick(page, 'Année du modèle', '2015');
  await page.getByRole('button', { name: 'Utiliser ce véhicule' }).tap();
  await expect(page.getByText('Le devis continue avec ce véhicule : Lifan X60.')).toBeVisible();
  await expect(page.getByText('En attente de vérification')).toBeVisible();

  await page.getByRole('button', { name: 'Changer' }).tap();
  await expect(field(page, 'Marque')).toHaveAccessibleName('Marque: non renseigné');

  // The server knows this one after all.
  await page.getByRole('button', { name: '+ Le saisir moi-même' }).tap();
  await page.getByLabel('Marque').fill('toyota');
  await page.getByLabel('Modèle').first().fill('corolla');
  await pick(page, 'Année du modèle', '2016');
  await page.getByRole('button', { name: 'Utiliser ce véhicule' }).tap();
  await expect(field(page, 'Modèle')).toHaveAccessibleName('Modèle: Corolla');
});

test('a journey is described with the keyboard alone, with a return before the departure', async ({
  page,
}) => {
  await page.goto('/gallery#travel?language=fr');
  await tabTo(page, page.getByLabel('Destination country'));
  await page.keyboard.type('Sénégal');
  const year = String(new Date().getFullYear() + 1);
  await typeDate(page, 0, ['12', 'août', year]);
  await typeDate(page, 1, ['2', 'août', year]);
  await tabTo(page, page.getByLabel('Number of travellers'));
  await page.keyboard.type('2');
  await tabTo(page, next(page));
  await page.keyboard.press('Enter');
  await expect(page.getByRole('alert')).toHaveText(['Le retour doit suivre le départ.']);

  await typeDate(page, 1, ['20', 'août', year]);
  await tabTo(page, next(page));
  await page.keyboard.press('Enter');
  expect(await sent(page)).toEqual({
    destination_country: 'SÉNÉGAL',
    departure_date: `${year}-08-12`,
    return_date: `${year}-08-20`,
    traveller_count: 2,
  });
});

async function tabTo(page: Page, target: Locator) {
  await target.waitFor();
  await expect(async () => {
    await page.keyboard.press('Tab');
    expect(await target.evaluate((element) => element === document.activeElement)).toBe(true);
  }).toPass({ intervals: [0] });
}

async function typeDate(page: Page, which: number, parts: [day: string, month: string, year: string]) {
  for (const [index, choice] of parts.entries()) {
    const name = ['Jour:', 'Mois:', 'Année:'][index];
    await tabTo(page, page.getByRole('combobox', { name }).nth(which));
    await page.keyboard.press('Enter');
    const sheet = page.getByRole('dialog');
    await tabTo(page, sheet.getByRole('radio', { name: choice, exact: true }));
    await page.keyboard.press('Enter');
    await expect(sheet).toBeHidden();
  }
}

test.describe('with a position', () => {
  test.use({ permissions: ['geolocation'], geolocation: { latitude: 4.05, longitude: 9.7 } });

  test('the phone fills in the address, and a failed sending loses nothing', async ({ page }) => {
    await page.addInitScript(() =>
      localStorage.setItem('sandbox.place', JSON.stringify({ city: 'Douala', region: 'Littoral' })),
    );
    await page.goto('/gallery#forms?language=fr');
    await expect(field(page, 'Ville')).toHaveAccessibleName(/Douala/);
    await page.getByLabel('Quartier et rue').fill('Bonamoussadi, rue 12');
    await page.getByRole('button', { name: 'Enregistrer le profil' }).tap();
    await expect(page.getByText("L'action n'a pas abouti. Réessayez.")).toBeVisible();

    // What the user has changed since stays when the position is taken back.
    await pick(page, 'Département', 'Moungo');
    await page.getByRole('button', { name: 'Effacer' }).first().tap();
    await expect(field(page, 'Région')).toHaveAccessibleName(/non renseigné/);
    await page.getByRole('button', { name: 'Enregistrer le profil' }).tap();
    await expect
      .poll(() => sent(page))
      .toEqual({
        department: 'MOUNGO',
        address_line1: 'Bonamoussadi, rue 12',
      });
  });
});
