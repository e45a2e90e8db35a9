import type { Page } from '@playwright/test';
import { copyText } from '../src/i18n/copyText';
import { type App, expect, test } from './app';
import { pick } from './fields';
import { LANGUAGES } from './words';

const CLAIMS = '/mobile/claims';
const PARTIES = `${CLAIMS}/claim-lock/parties`;

const sent = async (app: App, path: string) =>
  (await app.requests(path, 'POST')).map(({ body }) => JSON.parse(body ?? ''));

/** The questions of the first notice, as the server names them. */
const FORM = {
  en: { type: 'Type of incident', place: 'Place', what: 'What happened' },
  fr: { type: "Type d'incident", place: 'Lieu', what: 'Ce qui est arrivé' },
} as const;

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

  test(`${language}: a loss is told once, also by whoever looks at the policy in between`, async ({
    app,
    page,
  }) => {
    const form = FORM[language];
    await app.signIn('aminata', { language });
    await app.open('/claim/new');
    await field(page, words.claimPolicySearchLabel).fill('lt482ce');
    await page.getByRole('radio', { name: /LT 482 CE/ }).click();
    await button(page, 'continue').click();
    await pick(page, form.type, 'Collision');
    await field(page, `${form.place} *`).or(field(page, form.place)).fill('Carrefour Ndokoti');
    await field(page, form.what).fill('Choc arrière au feu rouge.');
    const [before] = await page
      .getByRole('main')
      .last()
      .getByText(/^\d\d$/)
      .allTextContents();
    await page.getByRole('button', { name: `${words.earlier} ${words.hourUnit}` }).click();
    await expect(page.getByText(String(Number(before) - 1).padStart(2, '0'), { exact: true })).toBeVisible();

    await button(page, 'back').click();
    await button(page, 'continue').click();
    await expect(field(page, form.place)).toHaveValue('Carrefour Ndokoti');
    await app.fail({ path: CLAIMS, method: 'POST', delayMs: 2_000 });
    await button(page, 'continue').click();
    // Back while it is being created, and on again when it is.
    await button(page, 'back').click();
    await expect.poll(() => sent(app, CLAIMS)).toHaveLength(1);
    await page.waitForTimeout(2_500);
    await button(page, 'continue').click();
    await button(page, 'continue').click();
    await expect(heading(page, 'claimEvidenceTitle')).toBeVisible();
    expect(await sent(app, CLAIMS)).toMatchObject([
      {
        policy_id: 'policy-corolla',
        incident_type: 'COLLISION',
        incident_location: 'Carrefour Ndokoti',
        description: 'Choc arrière au feu rouge.',
        incident_at: '2027-01-04T08:00:00+01:00',
      },
    ]);

    // Another loss begins with nothing.
    await button(page, 'back').click();
    await button(page, 'back').click();
    await app.open('/claim/new?policyId=policy-corolla');
    await button(page, 'continue').click();
    await expect(field(page, form.place)).toHaveValue('');
  });
}
