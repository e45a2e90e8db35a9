import type { Page } from '@playwright/test';
import { en } from '../src/i18n/en';

type Words = Readonly<Record<'rrMomoNumber' | 'rrPay', string>>;

export const payButton = (page: Page, words: Words = en) =>
  page.getByRole('button', { name: words.rrPay.split('{')[0] });

/** Gives the checkout all that it wants before somebody can pay. */
export async function fillPayForm(page: Page, number: string, words: Words = en) {
  await page.getByRole('textbox', { name: words.rrMomoNumber }).fill(number);
  for (const box of await page.getByRole('checkbox').all()) await box.check();
}
