/*
 * Goes through the ways into the app: signing up, password, code, forgotten password and
 * invitation, up to the workspace a person lands in. The main part runs per language, with button
 * and field turning a key into that language's control; the tests after it use English words and
 * cover special accounts and failures. What the server refuses is compared with the texts in
 * REFUSALS, and what the app says itself with its own words. Tests that wait for a countdown
 * install the page's clock before the app starts.
 */
import { invitations, password } from '../sandbox/accounts.json';
import { CODE } from '../sandbox/codes';
import { REFUSALS } from '../sandbox/refusals';
import { en } from '../src/i18n/en';
import { type App, expect, test } from './app';
import { fillSignIn, phoneOf, signUp } from './signInForm';
import { LANGUAGES } from './words';

/**
 * Taken by position: the first invitation in the accounts file must be one still open and the
 * second one already used.
 */
const [open, used] = invitations.map(({ token }) => token);

for (const [language, words] of LANGUAGES) {
  const button = ({ page }: App, key: keyof typeof words) =>
    page.getByRole('button', { name: words[key], exact: true });
  // The whole name has to match, as one label may be contained in another, such as those of a
  // password and its repetition.
  const field = ({ page }: App, key: keyof typeof words) =>
    page.getByRole('textbox', { name: words[key], exact: true });

  test.describe(language, () => {
    test('a new customer signs up, comes to the identity check and hears from the server in their language', async ({
      app,
      page,
    }) => {
      await app.start('/sign-up', { language });
      await button(app, 'createAccount').click();
      // A list compares the number and the order too: four alerts, from the top of the form to the
      // bottom.
      await expect(page.getByRole('alert')).toHaveText([
        words.fullNameRequired,
        words.phoneInvalid,
        words.passwordMin,
        words.requiredToContinue,
      ]);
      // A red text goes as soon as its field is right, and each press leads to the first that is left.
      await field(app, 'fullName').fill('Solange Eyenga');
      await expect(page.getByText(words.fullNameRequired)).toBeHidden();
      // On a screen this low the first remaining error is out of sight when the button at the end
      // is pressed. Only scrolling to it can bring the text wholly into view, which ratio 1 asks
      // for.
      await page.setViewportSize({ width: 390, height: 480 });
      await button(app, 'createAccount').click();
      await expect(page.getByText(words.phoneInvalid)).toBeInViewport({ ratio: 1 });
      // A number that has an account already. The form itself finds nothing wrong with it, and the
      // refusal comes from the server.
      await field(app, 'mobileNumber').fill(phoneOf('aminata'));
      await field(app, 'passwordMinPlaceholder').fill(password);
      await field(app, 'confirmPassword').fill(password);
      await page.getByRole('checkbox').click();
      await button(app, 'createAccount').click();
      await expect(page.getByRole('alert').first()).toHaveText(REFUSALS.numberTaken[language]);

      // Written in groups, as people do. The rest of the form is not filled in again and must have
      // outlasted the refusal.
      await field(app, 'mobileNumber').fill('6 99 12 34 50');
      await button(app, 'createAccount').click();
      await expect(field(app, 'securityCode')).toBeVisible();
      // A small phone ends the app while its owner reads the message with the code.
      await page.goto('/');
      // The page was loaded anew, yet the field for the code is there: the sign-up begun before
      // has been kept.
      await field(app, 'securityCode').fill(CODE);
      await button(app, 'verifyContinue').click();
      await expect(page).toHaveURL(/\/onboarding\/kyc/);
      // Reads the bodies of what was sent and not just their number, so that the right language is
      // checked too.
      const told = async () => (await app.requests('/mobile/account/locale')).map(({ body }) => body);
      // Polled, because the message may go out after the address has changed. French is told to
      // the server exactly once, while for English nothing is sent.
      await expect.poll(told).toEqual(language === 'fr' ? ['{"locale":"fr"}'] : []);
    });

    test('wrong passwords end in a countdown, after which the right one opens the app', async ({
      app,
      page,
    }) => {
      // Comes before the start, so that the app's timers run on the clock the test can move.
      await page.clock.install();
      await app.start('/sign-in', { language });
      await field(app, 'mobileNumber').fill(phoneOf('agent'));
      for (let tries = 0; tries < 4; tries += 1) {
        await field(app, 'password').fill(`wrong-${tries}`);
        await button(app, 'signIn').click();
        await expect(page.getByRole('alert')).toHaveText(REFUSALS.wrongPassword[language]);
      }
      // The fifth press. The field still holds the last wrong password, and this time the answer
      // is the lock instead of another refusal.
      await button(app, 'signIn').click();
      await expect(page.getByRole('alert')).toHaveText(words.lockedTitle);
      // The words are cut down to the part without the time, because that part stands still while
      // the countdown runs.
      const countdown = page.getByText(words.lockedBody.replace('{time}.', ''));
      // Some seconds may pass before the check, so 1:00 and 0:50 to 0:59 are both right. After 30
      // seconds more, 0:10 to 0:29 is accepted.
      await expect(countdown).toContainText(/(1:00|0:5\d)/);
      await expect(button(app, 'signIn')).toBeDisabled();
      await page.clock.fastForward(30_000);
      await expect(countdown).toContainText(/0:[12]\d/);
      // 30 and 31 make 61 seconds, just over the minute of the lock.
      await page.clock.fastForward(31_000);
      await expect(countdown).toBeHidden();
      await fillSignIn(page, 'agent', words);
      await expect(page).toHaveURL('/agent');
    });

    test('a code that has run out is replaced by a new one', async ({ app, page }) => {
      await page.clock.install();
      await app.start('/sign-in', { language });
      await page.getByRole('link', { name: words.useOtpInstead }).click();
      await field(app, 'mobileNumber').fill(phoneOf('agent'));
      await button(app, 'sendCode').click();

      await field(app, 'securityCode').fill('00 00 00');
      await button(app, 'verifyContinue').click();
      await expect(page.getByRole('alert')).toHaveText(REFUSALS.wrongCode[language]);
      await expect(button(app, 'otpResend')).toBeHidden();
      // A new code can be asked for after a minute. With the 240 seconds below it comes to 301, a
      // second past the five minutes the code is good for.
      await page.clock.fastForward(61_000);
      await expect(button(app, 'otpResend')).toBeEnabled();
      await page.clock.fastForward(240_000);
      await expect(page.getByText(words.otpExpired)).toBeVisible();
      await expect(button(app, 'verifyContinue')).toBeDisabled();

      await button(app, 'otpResend').click();
      await expect(page.getByText(words.otpResent)).toBeVisible();
      // The digits of the old code must not remain, or they would be sent in place of the new
      // ones.
      await expect(field(app, 'securityCode')).toHaveValue('');
      await field(app, 'securityCode').fill(CODE);
      await button(app, 'verifyContinue').click();
      await expect(page).toHaveURL('/agent');
    });

    test('a forgotten password is replaced', async ({ app, page }) => {
      await app.start('/sign-in', { language });
      // As the contacts copy it.
      await field(app, 'mobileNumber').fill(`\u202a${phoneOf('agent')}\u202c`);
      await page.getByRole('link', { name: words.forgotPassword }).click();
      // No number is typed here: the one from the sign-in form came along, without the invisible
      // signs around it.
      await button(app, 'sendCode').click();
      await field(app, 'newPassword').fill('Yaounde-2027');
      await field(app, 'confirmNewPassword').fill('Yaounde-2027');
      // A half-typed code belongs to the old message, so asking for a new one empties the field.
      // The two passwords stay and are not filled in again.
      await field(app, 'sixDigitCode').fill('1234');
      await button(app, 'sendNewCode').click();
      await expect(field(app, 'sixDigitCode')).toHaveValue('');
      await field(app, 'sixDigitCode').fill(CODE);
      await button(app, 'saveAndSignIn').click();
      await expect(page).toHaveURL('/agent');
    });

    test('an invitation is carried through the sign-in and adds a workspace', async ({ app, page }) => {
      // Takes the longest way round, by the sign-up and back to the sign-in. The token must
      // survive every step of it.
      await app.start(`/invitation?token=${open}`, { language });
      await button(app, 'invContinue').click();
      await button(app, 'createAccount').click();
      await page.getByRole('link', { name: words.signIn, exact: true }).click();
      await fillSignIn(page, 'agent', words);
      // The agent had one workspace and went straight in before. With the invitation there are
      // two, so a choice comes up.
      await expect(page.getByRole('heading', { name: words.roleChoose })).toBeVisible();
      await page.getByRole('button', { name: `${words.role_broker_staff}, Wouri Courtage` }).click();
      await expect(page).toHaveURL('/broker');
    });

    test('a used invitation does not keep anybody out', async ({ app, page }) => {
      await app.start(`/invitation?token=${used}`, { language });
      await button(app, 'invContinue').click();
      await fillSignIn(page, 'agent', words);
      await expect(page.getByRole('alert')).toHaveText(REFUSALS.invitationUsed[language]);
      // The refusal leaves the person signed in and able to give another code. The space and the
      // line break around it, as left by copying, must not spoil it.
      await field(app, 'invCode').fill(` ${open}\n`);
      await button(app, 'invAccept').click();
      await expect(page).toHaveURL('/broker');
    });

    test('who has two workspaces chooses one, and can leave instead', async ({ app, page }) => {
      await app.start('/sign-in', { language });
      await fillSignIn(page, 'nadine', words);
      // Whoever is signed in but has chosen nothing can still leave. The next sign-in then asks
      // for the choice again.
      await button(app, 'signOut').click();
      await expect(page).toHaveURL('/sign-in');
      await fillSignIn(page, 'nadine', words);
      await page.getByRole('button', { name: `${words.role_agent}, Agence Mbarga` }).click();
      await expect(page).toHaveURL('/agent');
    });
  });
}

test('a new customer whom the server signs in at once needs no code', async ({ app, page }) => {
  await app.start('/sign-up');
  // This number and the one in the next test differ in the last digit alone, and the sandbox
  // answers them differently: here with a session, there without.
  await signUp(page, { name: 'Solange Eyenga', phone: '699123458' });
  await expect(page).toHaveURL(/\/onboarding\/kyc/);
});

test('a code is asked for when the new account has brought none', async ({ app, page }) => {
  await app.start('/sign-up');
  await signUp(page, { name: 'Solange Eyenga', phone: '699123459' });
  await page.getByRole('textbox', { name: en.securityCode, exact: true }).fill(CODE);
  await page.getByRole('button', { name: en.verifyContinue }).click();
  await expect(page).toHaveURL(/\/onboarding\/kyc/);
});

test('a code that went out by e-mail is not sent again', async ({ app, page }) => {
  await app.start('/sign-up');
  // The same number as in the first sign-up above. The e-mail address is what makes the code go
  // another way.
  await signUp(page, { name: 'Solange Eyenga', phone: '699123450', email: 'solange@velmora.test' });
  await expect(page.getByRole('heading', { name: en.verifyEmailTitle })).toBeVisible();
  // Waits until the form is drawn. Without this, the missing button below could pass merely
  // because nothing was there yet.
  await expect(page.getByRole('button', { name: en.verifyContinue })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Send another code/ })).toHaveCount(0);
});

test('an invitation to a second firm leaves no screen of the first beneath', async ({ app, page }) => {
  const firm = { tenant_id: 'tenant-other', tenant_name: 'Sanaga Courtage', role_code: 'BROKER_STAFF' };
  // The clerk gets this one workspace and no other, so the sign-in opens it without a choice.
  const workspaces = [{ ...firm, membership_id: 'member-other', permissions: ['clients.read'] }];
  await app.start('/sign-in');
  // Has to be done before the sign-in, which reads the workspaces the person has.
  await app.call('PATCH', '/sandbox/people/clerk', { workspaces });
  await fillSignIn(page, 'clerk');
  await expect(page).toHaveURL('/broker');
  await app.open('/broker/clients');
  // Hidden screens are counted, since the invitation lies on top of the client list without
  // removing it.
  const clients = page.getByRole('heading', { name: en.brClientLedger, includeHidden: true });
  await expect(clients).toHaveCount(1);
  await app.open(`/invitation?token=${open}`);
  await page.getByRole('button', { name: en.invAccept }).click();
  await expect(page).toHaveURL('/broker');
  // Both firms open at /broker, so the address cannot tell them apart. That the first firm's
  // clients are gone from the page can.
  await expect(clients).toHaveCount(0);
});

test('the only workspace can be opened again when that has failed', async ({ app, page }) => {
  await app.signIn('agent');
  await page.evaluate(() => {
    // Keeps the real method, both to pass the other keys on and to put it back.
    const write = Storage.prototype.setItem;
    Storage.prototype.setItem = function (key, value) {
      if (key !== 'velmora.tenant_id') return write.call(this, key, value);
      // Put back before the error is thrown, so only the first attempt to store the workspace
      // fails and the retry goes through.
      Storage.prototype.setItem = write;
      throw new Error('The phone is full.');
    };
  });
  // With a single workspace this screen opens it by itself, and so runs into the error without a
  // press.
  await app.push('/role');
  await expect(page.getByRole('alert')).toHaveText(en.roleOpenFailed);
  await expect(page.getByRole('button', { name: 'Sign out' })).toBeVisible();
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(page).toHaveURL('/agent');
});
