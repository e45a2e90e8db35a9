/*
 * Drives the gallery's form page in French on a phone whose position is granted. The address comes
 * from that position, a first save fails, one field is then changed by hand, the position is taken
 * back and a second save goes through. What was sent is read as JSON from the last status element
 * on the page.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { field, pick } from './fields';

const sent = async (page: Page) => JSON.parse((await page.getByRole('status').last().textContent()) ?? '');

test.describe('with a position', () => {
  test.use({ permissions: ['geolocation'], geolocation: { latitude: 4.05, longitude: 9.7 } });

  test('the phone fills in the address, and a failed sending loses nothing', async ({ page }) => {
    // An init script runs before the page's own code, so the place is in storage when the form
    // looks for it.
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
    // The whole object is compared: city and region are gone with the position, while the changed
    // department and the typed street remain.
    await expect
      .poll(() => sent(page))
      .toEqual({
        department: 'MOUNGO',
        address_line1: 'Bonamoussadi, rue 12',
      });
  });
});
