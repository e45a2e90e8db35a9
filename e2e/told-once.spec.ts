import type { Page } from '@playwright/test';
import { copyText } from '../src/i18n/copyText';
import { type App, expect, test } from './app';
import { LANGUAGES } from './words';

const CLAIMS = '/mobile/claims';
const PARTIES = `${CLAIMS}/claim-lock/parties`;

const sent = async (app: App, path: string) =>
  (await app.requests(path, 'POST')).map(({ body }) => JSON.parse(body ?? ''));

for (const [language, words] of LANGUAGES) {
  const button = (page: Page, key: keyof typeof words) =>
    page.getByRole('button', { name: words[key], exact: true });
  const heading = (page: Page, key: keyof typeof words) =>
    page.getByRole('heading', { name: words[key], exact: true });
  const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

  test(`${language}: whoever goes on takes along the witness that was typed`, async ({ app, page }) => {
    const name = field(page, words.partiesFullName);
    await app.signIn('aminata', { language });
    await app.open('/claim/claim-lock/parties');
    await name.fill('Li');
    await button(page, 'partiesContinue').click();
    await expect(page.getByText(copyText(language, 'fieldError_tooShort', { minLength: 3 }))).toBeVisible();

    await name.fill('Awa Njoya');
    await field(page, words.partiesPhone).fill('677 22 33 44');
    await app.fail({ path: PARTIES, method: 'POST', kind: 'fail' });
    await button(page, 'partiesContinue').click();
    await expect(page.getByRole('alert')).toBeInViewport();
    await expect(name).toHaveValue('Awa Njoya');
    await button(page, 'partiesContinue').click();
    await expect(heading(page, 'checklistTitle')).toBeVisible();
    const awa = { role: 'WITNESS', full_name: 'Awa Njoya', phone_e164: '677 22 33 44' };
    expect(await sent(app, PARTIES)).toEqual([awa, awa]);

    // The next one is typed while the last is on its way, and stays.
    await button(page, 'back').click();
    await expect(page.getByText('Awa Njoya')).toBeVisible();
    await name.fill('Paul Ekwalla');
    await app.fail({ path: PARTIES, method: 'POST', delayMs: 1_500 });
    await button(page, 'partiesAddWitness').click();
    await name.fill('Marie Biya');
    await expect(page.getByText('Paul Ekwalla')).toBeVisible();
    await expect(name).toHaveValue('Marie Biya');
    await name.fill('');
    await button(page, 'partiesContinue').click();
    await expect(heading(page, 'checklistTitle')).toBeVisible();
    expect(await sent(app, PARTIES)).toHaveLength(3);
  });
}
