/*
 * For each language, signs in with letters 1.6 times as large and polls three screens until no
 * text is broken, overlapping or cut off. It then shrinks the window and sends a problem report,
 * which needs the button below the text field to be reachable.
 */
import { expect, test } from './app';
import { cutOff, enlarge, misfits } from './looks';
import { LANGUAGES } from './words';

for (const [language, words] of LANGUAGES) {
  test(`in large letters all words stay whole, and a sheet scrolls to its button (${language})`, async ({
    app,
    page,
  }) => {
    // Math.round(16 * 1.6) sets the standard size to 26 pixels.
    await enlarge(page, 1.6);
    await app.signIn('aminata', { language });
    for (const address of ['/policies', '/account/payment-methods', '/claim/claim-bumper']) {
      await app.open(address);
      await expect(page.getByRole('progressbar', { name: words.loading })).toHaveCount(0);
      const faulty = async () => [...(await misfits(page)), ...(await cutOff(page))];
      // The address serves as the poll's message, so a failure names its screen.
      await expect.poll(faulty, address).toEqual([]);
    }

    // What the keyboard leaves of a phone.
    await page.setViewportSize({ width: 390, height: 480 });
    await app.open('/policies');
    await page.getByRole('button', { name: words.reportOpen }).click();
    await page.getByRole('textbox', { name: words.reportWhat }).fill('Plate');
    await page.getByRole('button', { name: words.reportSend }).click();
    await expect(page.getByText(words.reportThanks)).toBeVisible();
  });
}
