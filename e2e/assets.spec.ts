/*
 * Each test is registered once per entry of LANGUAGES, with its labels looked up in that entry's
 * words while plates and car names stay the same. One test takes a new car through saving, a
 * scanned card, a corrected year and a confirmation. The other enters a plate that leads to an
 * existing record. Both fill make, model and plate through the same helper.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { pick } from './fields';
import { LANGUAGES } from './words';

for (const [language, words] of LANGUAGES) {
  const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

  const describe = async (page: Page, plate: string) => {
    await pick(page, words.vehicleMake, 'Toyota');
    await pick(page, words.vehicleModel, 'Corolla');
    await page.getByRole('textbox', { name: words.vehicleRegistration }).fill(plate);
  };

  test(`a car is saved, its card read, corrected and confirmed (${language})`, async ({ app, page }) => {
    await app.signIn('paul', { language });
    await app.open('/assets');
    await button(page, words.assetsAdd).click();
    await describe(page, 'lt 300 zz');
    await pick(page, words.vehicleYear, '2018');
    await button(page, words.vehicleSaveAndScan).click();

    // The wait starts before the click, so the event cannot be missed, and is awaited only after
    // it, since nothing opens the chooser earlier.
    const chooser = page.waitForEvent('filechooser');
    await button(page, words.scanOpenCamera).click();
    await (await chooser).setFiles({
      name: 'card.jpg',
      mimeType: 'image/jpeg',
      buffer: Buffer.from('photo'),
    });
    const year = page.getByRole('textbox', { name: words.scanYear });
    // The form was given 2018, yet the scan step shows 2017. Seeing that value first proves the
    // reading has arrived before it is overwritten.
    await expect(year).toHaveValue('2017');
    await year.fill('2018');
    await button(page, words.scanConfirm).click();

    await expect(page.getByText('Toyota · Corolla · 2018')).toBeVisible();
    await expect(page.getByText(words.status_VERIFIED)).toBeVisible();
    await button(page, words.back).click();
    await expect(page.getByRole('button', { name: /^Toyota Corolla, / })).toBeVisible();
  });

  test(`a known plate leads to its record (${language})`, async ({ app, page }) => {
    await app.signIn('aminata', { language });
    await app.open('/assets/new');
    await describe(page, 'LT482CE');
    await button(page, words.vehicleSaveAndScan).click();
    await expect(page.getByText(words.assetDuplicateTitle)).toBeVisible();
    await button(page, words.assetOpenExisting).click();
    await expect(page.getByRole('heading', { name: 'Toyota Corolla' })).toBeVisible();
    // Typed without blanks as LT482CE, the plate is shown in groups.
    await expect(page.getByText('LT 482 CE')).toBeVisible();
  });
}
