/*
 * Checks the public lookup of insurance certificates: what may be typed, what is shown to whom,
 * and how often one may ask. The first test reads a real policy through app.call and feeds its
 * numbers to the form in several guises, then opens the link with its extra parameter. The second
 * uses up the allowed checks and moves the clock on.
 */
import { copyText } from '../src/i18n/copyText';
import { expect, test } from './app';
import { LANGUAGES } from './words';

for (const [language, words] of LANGUAGES) {
  test(`a certificate is checked by its number, and tells more to whoever holds its link (${language})`, async ({
    app,
    page,
  }) => {
    await app.signIn('aminata', { language });
    const policy = await app.call('GET', '/api/v1/policies/policy-corolla');
    const { certificate_number: number, policy_number } = policy as Record<
      'certificate_number' | 'policy_number',
      string
    >;
    const screen = page.getByRole('main');

    await app.open('/verify');
    // As people write it down.
    const written = number.toLowerCase().replaceAll('-', ' ');
    await page.getByRole('textbox', { name: words.vfRefLabel }).fill(written);
    await page.getByRole('button', { name: words.vfVerify, exact: true }).click();
    await expect(screen.getByText(words.vfStatus_VALID)).toBeVisible();
    // Comes after the status has appeared, since a hidden check also passes on a page that shows
    // nothing yet.
    await expect(screen.getByText(words.vfHolder, { exact: true })).toBeHidden();

    await app.open('/verify');
    const label = policy_number;
    // The whole shared message is pasted in. It holds the policy number as well, and the address
    // below proves that the certificate number was picked out.
    const message = copyText(language, 'docShareMessage', { label, reference: number });
    await page.getByRole('textbox', { name: words.vfRefLabel }).fill(message);
    await page.getByRole('button', { name: words.vfVerify, exact: true }).click();
    await expect(screen.getByText(words.vfStatus_VALID)).toBeVisible();
    await expect(page).toHaveURL(`/verify/${number}`);

    await app.open('/verify');
    // This message is given the policy number and no certificate number, so that must be enough to
    // find the document.
    const facts = { number: policy_number, product: 'Auto', carrier: 'Sahel Assurances' };
    const told = copyText(language, 'cfShareMessage', facts);
    await page.getByRole('textbox', { name: words.vfRefLabel }).fill(told);
    await page.getByRole('button', { name: words.vfVerify, exact: true }).click();
    await expect(screen.getByText(words.vfStatus_VALID)).toBeVisible();

    // With the parameter the holder's shortened name and the plate appear, which the plain number
    // did not reveal.
    await page.goto(`/verify/${number}?t=policy-corolla`);
    await expect(screen.getByText('Aminata N. B.')).toBeVisible();
    await expect(screen.getByText('LT 482 CE')).toBeVisible();
    const [check] = await app.requests('/public/verify');
    // The person is signed in, yet the public check must go out without their credentials.
    expect(check?.headers).not.toHaveProperty('authorization');
  });
}

test('the register asks for patience after ten checks in a minute', async ({ app, page }) => {
  await app.signIn('aminata');
  // These ten calls use up the minute, so the page's own check is the eleventh.
  for (let checks = 0; checks < 10; checks += 1) {
    await app.call('POST', '/api/v1/public/verify', { reference: 'ATT-1999-00001' });
  }
  await app.open('/verify/ATT-1999-00001');
  await expect(page.getByText('Too many checks')).toBeVisible();
  await app.advance(60_000);
  await page.getByRole('button', { name: 'Try again' }).click();
  // The number is unknown to the register. This answer shows that the check was really made, and
  // not merely that the refusal went away.
  await expect(page.getByText('No matching document')).toBeVisible();
});
