import { expect, test } from './app';
import { LANGUAGES } from './words';

for (const [language, words] of LANGUAGES) {
  test(`a policy opens with its certificate and its documents, which stay readable offline (${language})`, async ({
    app,
    page,
  }) => {
    await app.signIn('aminata', { language });
    const screen = page.getByRole('main');
    await app.open('/policy/policy-corolla');
    await expect(screen.getByText('LT 482 CE').first()).toBeVisible();
    await expect(screen.getByText(words.pdPaidUpToDate)).toBeVisible();

    await page.getByRole('button', { name: words.pdPaymentStatus }).click();
    await expect(page.getByRole('heading', { name: words.pdPayments, exact: true })).toBeInViewport();

    await page.getByRole('button', { name: words.pdCertificate, exact: true }).click();
    await expect(screen.frameLocator('iframe').locator('canvas')).toBeVisible();
    await page.getByRole('button', { name: words.back }).click();

    await page.getByRole('button', { name: words.pdViewDocuments }).click();
    await expect(page.getByRole('heading', { name: words.pdocTitle })).toBeVisible();
    await expect(screen.getByText(words.docOpenOnce)).toBeVisible();
    await page.getByRole('tab', { name: words.docGroupCertificates }).click();
    await expect(screen.getByText(words.docPrimary)).toBeVisible();

    await app.fail({ path: '/', kind: 'drop', times: 100 });
    await page
      .getByRole('button', { name: `${words.docActionView}, ` })
      .first()
      .click();
    const copy = screen.getByText(new RegExp(`${words.docViewerOffline}$`));
    await expect(copy).toBeVisible();

    // At a police check without a connection, neither the list nor the policy can be loaded.
    await page.addInitScript(() => {
      const online = window.fetch;
      window.fetch = (input, init) =>
        String(input instanceof Request ? input.url : input).includes('/api/v1/')
          ? Promise.reject(new TypeError('Failed to fetch'))
          : online(input, init);
    });
    await page.goto('/');
    await app.pastSplash();
    await page.getByRole('tab', { name: words.policies, exact: true }).click();
    const certificate = screen.getByRole('button', { name: /LT 482 CE/ }).first();
    await certificate.click();
    await expect(copy).toBeVisible();
    for (const address of ['/wallet', '/policy/policy-corolla']) {
      await app.open(address);
      await certificate.click();
      await expect(copy).toBeVisible();
    }
  });

  test(`beneficiaries are saved once their shares add up (${language})`, async ({ app, page }) => {
    const button = (name: string) => page.getByRole('button', { name, exact: true });
    await app.signIn('aminata', { language });
    await app.open('/policy/policy-future');
    await button(words.benEdit).click();
    const share = page.getByRole('textbox', { name: words.benShare });
    await share.first().fill('60,5');
    await expect(
      page.getByText(words.benErr_primaryTotal.replace('{total}', language === 'fr' ? '110,5' : '110.5')),
    ).toBeVisible();
    await button(words.benSave).click();
    await expect(page.getByText(words.benReasonRequired)).toBeVisible();

    await share.last().fill('39,5');
    await page.getByRole('textbox', { name: words.benReason }).fill('Frais de scolarité');
    await button(words.benSave).click();
    await expect(page.getByText(words.benSaved)).toBeVisible();
    await expect(page.getByText(/^60[.,]5.?%/)).toBeVisible();
    expect(await app.requests('/policies/policy-future/beneficiaries', 'PUT')).toHaveLength(1);

    await button(words.benHistory).click();
    await expect(page.getByText(/^Version 3\s· .*\s· Frais de scolarité$/)).toBeVisible();
  });
}

test('a certificate that cannot be opened says why', async ({ app, page }) => {
  await app.signIn('aminata');
  const certificate = page.getByRole('button', { name: 'Certificate', exact: true });
  await app.open('/policy/policy-rav4');
  await certificate.click();
  await expect(page.getByText(/^Certificate ATT-.* is registered, but its PDF is not ready/)).toBeVisible();
  await app.fail({ path: '/policies/policy-rav4/certificate', kind: 'fail' });
  await certificate.click();
  await expect(page.getByText('The certificate could not be opened. Try again.')).toBeVisible();

  await app.open('/policy/policy-accident');
  await certificate.click();
  await expect(page.getByText(/^No certificate has been issued for this policy yet/)).toBeVisible();
});
