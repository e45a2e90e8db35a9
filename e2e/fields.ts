import { expect, type Locator, type Page } from '@playwright/test';

type Place = Page | Locator;

const pageOf = (place: Place) => ('page' in place ? place.page() : place);

/** A question that is answered from a list. */
export const field = (place: Place, name: string) => place.getByRole('combobox', { name }).first();

export async function pick(place: Place, name: string, choice: string | RegExp) {
  const sheet = pageOf(place).getByRole('dialog');
  await field(place, name).tap();
  await sheet.getByRole('radio', { name: choice }).first().tap();
  await expect(sheet).toBeHidden();
}

/** Gives a file to the row that asks for this document. */
export async function upload(page: Page, document: string, name = 'scan.pdf') {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('main').getByText(document).locator('../..').getByRole('button').tap();
  await (await chooser).setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') });
}

const PARTS = { en: ['Day', 'Month', 'Year'], fr: ['Jour', 'Mois', 'Année'] } as const;

/** Chooses day, month and year; the month as it begins in that language. */
export async function pickDate(
  place: Place,
  date: readonly [day: string, month: string, year: string],
  language: 'en' | 'fr' = 'fr',
) {
  for (const [index, part] of PARTS[language].entries()) {
    await pick(place, `${part}:`, new RegExp(`^${date[index]}(?!\\d)`, 'i'));
  }
}

/** To all that the insurer wants to know about the risk. */
export async function answerNo(page: Page, { no }: Readonly<Record<'no', string>>) {
  const answers = page.getByRole('radio', { name: new RegExp(`\\b${no}$`) });
  await expect(answers.first()).toBeVisible();
  for (const answer of await answers.all()) await answer.tap();
}
