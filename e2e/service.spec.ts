/*
 * Follows three requests of a signed-in customer to their end: a sticker sent to a new address, a
 * change asked for on a policy, and one asked for from the list of services. Everything runs once
 * per language, with a fresh sign-in before each test. Where the courier or the insurer has to
 * act, app.advance lets the time pass, and the screen is then read again for the new status.
 */
import { expect, test } from './app';
import { LANGUAGES } from './words';

for (const [language, words] of LANGUAGES) {
  test.describe(language, () => {
    test.beforeEach(({ app }) => app.signIn('aminata', { language }));

    test('a sticker is sent to another address and received', async ({ app, page }) => {
      const button = (name: string) => page.getByRole('button', { name, exact: true });
      await app.open('/delivery/delivery-rav4');
      await button(words.deliveryChangeAddress).click();
      await page.getByRole('textbox', { name: words.addr_address_line }).fill('Marché central');
      await button(words.addrSave).click();
      await expect(page.getByText('Marché central, Douala')).toBeVisible();

      // The confirmation by code comes up only once the delivery has moved on, which takes these
      // ten seconds.
      await app.advance(10_000);
      await button(words.deliveryConfirmOtp).click();
      await page.getByRole('textbox', { name: words.dlvCode }).fill('123456');
      // The server may say nothing but that it went well.
      await app.fail({ path: '/mobile/deliveries/delivery-rav4/confirm', body: { data: null } });
      await button(words.dlvConfirm).click();
      // The empty answer holds no status, so the words must come from the confirmation having
      // succeeded. The sentence is built as the screen does it, with the status put in place of
      // {status}.
      await expect(page.getByText(words.dlvStatus.replace('{status}', words.status_DELIVERED))).toBeVisible();
      await button(words.back).last().click();
      await expect(page.getByText(words.status_DELIVERED, { exact: true })).toBeVisible();
    });

    test('a change of one policy is asked for, and the policy says so', async ({ app, page }) => {
      const button = (name: string) => page.getByRole('button', { name, exact: true });
      await app.open('/policy/policy-villa');
      await button(words.pdChange).click();
      const reason = page.getByRole('textbox', { name: words.svcReason });
      // Spaces at the ends do not count. This is 20 characters long but only 17 without them, and
      // the button stays shut; the 27 of the next text open it.
      await reason.fill(' Une pièce de plus  ');
      await expect(button(words.svcSubmitService)).toBeDisabled();
      await reason.fill('Une pièce de plus au jardin');
      await button(words.svcSubmitService).click();
      const screen = page.getByRole('main');
      await expect(screen.getByText(words.status_SUBMITTED, { exact: true })).toBeVisible();
      await button(words.svcReturn).click();
      // The status may stand in several places on the policy's screen, and one of them is enough.
      await expect(
        screen.getByText(words.policyStatus_ENDORSEMENT_PENDING, { exact: true }).first(),
      ).toBeVisible();
      // The policy stands there once.
      await button(words.back).click();
      await expect(page).toHaveURL('/');
    });

    test('a change is asked for, explained further, and answered by the insurer', async ({ app, page }) => {
      const button = (name: string) => page.getByRole('button', { name, exact: true });
      await app.open('/services');
      await button(words.svcNew).click();
      await page.getByRole('radio', { name: words.svcType_DRIVER_CHANGE }).click();
      await page.getByRole('textbox', { name: words.svcReason }).fill('Mon fils conduit aussi');
      await button(words.svcSubmit).click();
      // Sent without a policy, the form must scroll to the part that is lacking. The reason typed
      // before stays, since it is not filled in again before the second press.
      await expect(page.getByText(words.claimSelectPolicy).last()).toBeInViewport();
      await page.getByRole('radio', { name: /LT 482 CE/ }).click();
      await button(words.svcSubmit).click();

      await expect(page.getByRole('heading', { name: words.serviceType_DRIVER_CHANGE })).toBeVisible();
      await page.getByRole('textbox', { name: words.svcAddInfo }).fill('Depuis lundi');
      await button(words.svcSendMessage).click();
      // A message is shown with something before the dash; the end of the pattern makes sure that
      // the text came through whole.
      await expect(page.getByText(/ — Depuis lundi$/)).toBeVisible();

      // The insurer's answer takes its time. The list opened afterwards must show the request as
      // completed without a reload.
      await app.advance(40_000);
      await button(words.back).last().click();
      await expect(page.getByRole('button', { name: /Mon fils conduit aussi.*/ })).toContainText(
        words.status_COMPLETED,
      );
    });
  });
}
