import { CODE } from '../sandbox/codes';
import { expect, test } from './app';
import { field, pick } from './fields';
import { LANGUAGES } from './words';

for (const [language, words] of LANGUAGES) {
  test.describe(language, () => {
    test('a profile saved before it has loaded loses nobody', async ({ app, page }) => {
      await app.signIn('aminata', { language });
      await app.fail({ path: '/mobile/account/customer-profile', method: 'GET', delayMs: 20_000 });
      await app.open('/account/profile');
      await page.getByRole('textbox', { name: /Quarter and street|Quartier et rue/ }).fill('Rue 12');
      // Nobody can be named who would replace those that the server knows.
      await expect(page.getByRole('button', { name: words.mdAdd, exact: true })).toHaveCount(0);
      await page.getByRole('button', { name: words.profileSaveForm }).click();
      await expect(page.getByText(words.profileSaved)).toBeVisible();

      const saved = await app.call('GET', '/api/v1/mobile/account/customer-profile');
      expect(saved).toMatchObject({ address_line1: 'Rue 12', beneficiaries: [{}, {}] });
    });

    test('another e-mail address takes a code, and backing out of it says nothing', async ({ app, page }) => {
      await app.signIn('aminata', { language });
      await app.open('/account/profile');
      const save = page.getByRole('button', { name: words.profileSaveForm, exact: true });
      const email = page.getByRole('textbox', { name: words.email, exact: true });
      await email.fill('aminata@');
      await save.click();
      await expect(page.getByText(words.emailInvalid)).toBeInViewport();
      await email.fill('ngo.bassa@velmora.test');
      await save.click();
      await expect(page.getByRole('heading', { name: words.suHeading })).toBeVisible();
      await page.getByRole('button', { name: words.back, exact: true }).click();
      await expect(page.getByRole('alert')).toHaveCount(0);
      // Neither the address nor anything else of the form.
      expect(await app.requests('/mobile/account', 'PATCH')).toEqual([]);

      await save.click();
      await page.getByRole('textbox', { name: words.suCode }).fill(CODE);
      await page.getByRole('button', { name: words.suVerify, exact: true }).click();
      await expect(page.getByText(words.profileSaved)).toBeVisible();
      expect(await app.requests('/mobile/account', 'PATCH')).toHaveLength(2);

      // The proof is asked for once for each address.
      await app.open('/profile');
      await page.getByRole('button', { name: words.emailVerify }).click();
      await expect(page.getByRole('button', { name: words.emailVerifySent })).toBeDisabled();
      await app.open('/account/profile');
      // The server keeps it in small letters.
      await email.fill('Bassa@velmora.test');
      await save.click();
      await expect(page.getByRole('alert')).toHaveText(words.profileSaved);
      await app.open('/profile');
      await expect(page.getByRole('button', { name: words.emailVerify })).toBeEnabled();
    });

    test('another phone number is asked for from customer service', async ({ app, page }) => {
      await app.signIn('aminata', { language });
      await app.open('/account/profile');
      await page.getByRole('button', { name: words.contactSupport, exact: true }).click();
      const request = page.getByRole('textbox', { name: words.supportDescribe });
      await expect(request).toHaveValue(/\+237677100001/);
      await request.fill(`${await request.inputValue()} +237677100099`);
      await page.getByRole('button', { name: words.supportCreate, exact: true }).click();
      await expect(page.getByText(/\+237677100099$/).first()).toBeVisible();
    });

    test('the name is saved when the rest of the profile cannot be', async ({ app, page }) => {
      await app.signIn('aminata', { language });
      await app.fail({ path: '/forms/customer_profile', kind: 'fail' });
      await app.open('/account/profile');
      const contact = page.getByRole('group', { name: words.contactDetails });
      const name = contact.getByRole('textbox', { name: words.fullName });
      const saveName = page.getByRole('button', { name: words.contactSave, exact: true });
      const saveAll = page.getByRole('button', { name: words.profileSaveForm, exact: true });
      const nameSaved = page.getByText(words.contactSaved);
      await expect(page.getByRole('button', { name: words.tryAgain })).toBeVisible();
      await expect(saveName).toHaveCount(0);
      await name.fill('Aminata Bassa');
      await saveName.click();
      await expect(nameSaved).toBeVisible();
      await expect(saveName).toHaveCount(0);

      // Loaded, the form is refused: the name is saved all the same, and said to be.
      await page.getByRole('button', { name: words.tryAgain }).click();
      await app.fail({
        path: '/mobile/account/customer-profile',
        method: 'PATCH',
        kind: 'fail',
        status: 400,
      });
      await name.fill('Aminata Ngo');
      await expect(nameSaved).toHaveCount(0);
      await saveAll.click();
      await expect(nameSaved).toBeVisible();
      await expect(page.getByText(words.profileSaved)).toHaveCount(0);
      expect(await app.call('GET', '/api/v1/auth/mobile/session')).toMatchObject({
        user: { full_name: 'Aminata Ngo' },
      });

      // And the other way round.
      await app.fail({ path: '/mobile/account/profile', method: 'PATCH', kind: 'fail', status: 400 });
      await name.fill('Aminata');
      await saveAll.click();
      await expect(page.getByText(words.profileSaved)).toBeVisible();
      await expect(nameSaved).toHaveCount(0);
      await expect(page.getByText(words.contactSaveFailed)).toBeVisible();
      await saveName.click();
      await expect(nameSaved).toBeVisible();
      await expect(page.getByRole('alert')).toHaveCount(2);
    });

    test('a time zone changes the dates at once', async ({ app, page }) => {
      await app.signIn('aminata', { language });
      await app.open('/support/case-payment');
      const sentAt = page.getByText(/\d{1,2}:\d{2}/).first();
      const before = await sentAt.textContent();
      await app.open('/account/profile');
      await pick(page, words.timezoneTitle, /Toronto/);
      await expect(page.getByText(words.timezoneSaved)).toBeVisible();
      await expect(page.getByText(words.timezoneCurrent.replace('{tz}', 'America/Toronto'))).toBeVisible();
      await page.getByRole('button', { name: words.back, exact: true }).click();
      await expect(sentAt).toBeVisible();
      expect(await sentAt.textContent()).not.toBe(before);
    });

    test('consents are kept and a deletion is asked for', async ({ app, page }) => {
      await app.signIn('aminata', { language });
      await app.open('/account/privacy');
      const save = page.getByRole('button', { name: words.privacySaveConsents });
      await expect(save).toBeDisabled();
      await page.getByRole('switch', { name: words.consent_ANALYTICS }).click();
      await save.click();
      await expect(page.getByText(words.savedToAccount)).toBeVisible();
      await expect(save).toBeDisabled();

      await app.fail({ path: '/mobile/account/privacy-requests', method: 'POST', kind: 'fail', status: 429 });
      await page.getByRole('button', { name: words.privacyDelete }).click();
      await expect(page.getByRole('alert')).toBeInViewport({ ratio: 1 });
      await page.getByRole('button', { name: words.privacyDelete }).click();
      await expect(page.getByText(/DPO-\d{4}-00001/).first()).toBeVisible();
      await expect(page.getByText(words.status_RECEIVED, { exact: true })).toBeVisible();
      const consents = await app.call('GET', '/api/v1/mobile/account/consents');
      expect(consents).toMatchObject([
        { purpose: 'MARKETING', granted: false },
        { purpose: 'ANALYTICS', granted: true },
        { granted: false },
        { granted: false },
      ]);
    });

    test('the app speaks the other language once the account has it', async ({ app, page }) => {
      await app.signIn('aminata', { language });
      await app.open('/account/language');
      const save = page.getByRole('button', { name: words.saveLanguage });
      await page.getByRole('radio', { name: language === 'en' ? 'Français' : 'English' }).click();
      await app.fail({ path: '/mobile/account/locale', kind: 'fail', status: 503 });
      await save.click();
      await expect(page.getByRole('alert')).toBeVisible();
      await save.click();
      const [, other] = LANGUAGES.find(([each]) => each !== language) ?? LANGUAGES[0];
      await expect(page.getByRole('heading', { name: other.langPageTitle })).toBeVisible();
    });
  });
}

test('another region leaves nothing of the one before in the profile', async ({ app, page }) => {
  await app.signIn('aminata');
  await app.open('/account/profile');
  await expect(field(page, 'Department')).toHaveAccessibleName(/Wouri/);
  await pick(page, 'Region', 'Centre');
  await page.getByRole('button', { name: 'Save profile' }).click();
  await expect(page.getByText('Profile saved.')).toBeVisible();
  const saved = await app.call('GET', '/api/v1/mobile/account/customer-profile');
  expect(saved).toMatchObject({ region: 'CENTRE', department: null, city: null, occupation: 'PHARMACIST' });

  // With the department left open, the towns are those of the region.
  await field(page, 'Town').tap();
  const towns = page.getByRole('dialog').getByRole('radio');
  await expect(towns.filter({ hasText: 'Yaoundé' })).toHaveCount(1);
  await page.getByRole('dialog').getByRole('textbox').fill('Douala');
  await expect(towns).toHaveText(['Obala', 'Other / Not listed']);
});

test('whoever leaves while preferences are still being saved goes back once', async ({ app, page }) => {
  await app.signIn('aminata');
  await app.open('/profile');
  await app.open('/support');
  await app.open('/account/notifications');
  await page.getByRole('switch', { name: 'SMS' }).click();
  await app.fail({ path: '/mobile/account/notification-preferences', delayMs: 4_000 });
  const answers = ['save', 'no', 'leave'];
  page.on('dialog', (dialog) => (answers.shift() === 'no' ? dialog.dismiss() : dialog.accept()));
  const back = page.getByRole('button', { name: 'Go back', exact: true });
  await back.click();
  await back.click();
  await expect(page).toHaveURL('/support');
  const saved = () => app.call('GET', '/api/v1/mobile/account/notification-preferences');
  await expect.poll(saved).toMatchObject({ sms: false });
  await page.waitForTimeout(1_000);
  await expect(page).toHaveURL('/support');
});

test('what is switched while preferences are saved stays switched', async ({ app, page }) => {
  await app.signIn('aminata');
  await app.open('/account/notifications');
  const sms = page.getByRole('switch', { name: 'SMS' });
  const email = page.getByRole('switch', { name: 'Email' });
  await expect(sms).toBeChecked();
  await email.click();
  await app.fail({ path: '/mobile/account/notification-preferences', delayMs: 4_000 });
  await page.getByRole('button', { name: 'Save preferences' }).click();
  await sms.click();
  await expect(page.getByText('Preferences saved.')).toBeVisible();
  await expect(email).toBeChecked();
  await expect(sms).not.toBeChecked();

  // Whoever goes back without saving is asked, and stays where they give no answer.
  const questions: string[] = [];
  page.on('dialog', async (dialog) => {
    questions.push(dialog.message());
    await (questions.length > 2 ? dialog.accept() : dialog.dismiss());
  });
  const back = page.getByRole('button', { name: 'Go back', exact: true });
  await back.click();
  await expect.poll(() => questions).toHaveLength(2);
  await expect(sms).not.toBeChecked();
  await back.click();
  await expect(sms).toHaveCount(0);
  const saved = await app.call('GET', '/api/v1/mobile/account/notification-preferences');
  expect(saved).toMatchObject({ sms: false, email: true });
});
