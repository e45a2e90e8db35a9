/*
 * Walks through the reporting of a loss in the browser and checks that one loss makes one claim,
 * even when the person goes back, looks at the policy again, changes an answer or reloads. The
 * tests press buttons as a person would, let app.fail delay or break a coming request, and compare
 * the POST bodies that sent reads from the log. What the server has stored is read through
 * app.call, from which hoursAgo works out how old the accident is. Three journeys run once per
 * language; the ones about position and clock use English labels alone.
 */
import type { Page } from '@playwright/test';
import { shiftDate, startToday } from '../scripts/today.cjs';
import { copyText } from '../src/i18n/copyText';
import { type App, expect, test } from './app';
import { field as askedFor, pick } from './fields';
import { LANGUAGES } from './words';

const CLAIMS = '/mobile/claims';
const HOUR = 3_600_000;
const PARTIES = `${CLAIMS}/claim-lock/parties`;

/**
 * Gives the parsed bodies of the POSTs to a path. An attempt that app.fail broke is in the log
 * too, so a retry shows up as a second, equal entry.
 */
const sent = async (app: App, path: string) =>
  (await app.requests(path, 'POST')).map(({ body }) => JSON.parse(body ?? ''));

/** How long the newest claim's accident lies back, for the server. */
async function hoursAgo(app: App) {
  const [claim] = (await app.call('GET', `/api/v1${CLAIMS}`)) as {
    created_at: string;
    incident_at: string;
  }[];
  // Rounding swallows the time spent on the form: 2 h 3 min gives 2. An empty list gives
  // undefined, which then fails the comparison with a number.
  return claim && Math.round((Date.parse(claim.created_at) - Date.parse(claim.incident_at)) / HOUR);
}

/** The questions of the first notice, as the server names them. */
const FORM = {
  en: { type: 'Type of incident', place: 'Place', what: 'What happened' },
  fr: { type: "Type d'incident", place: 'Lieu', what: 'Ce qui est arrivé' },
} as const;

for (const [language, words] of LANGUAGES) {
  // Takes a key of the word list instead of a text, so one journey serves both languages. The name
  // must match in full, as a short label may also be part of a longer one.
  const button = (page: Page, key: keyof typeof words) =>
    page.getByRole('button', { name: words[key], exact: true });
  const heading = (page: Page, key: keyof typeof words) =>
    page.getByRole('heading', { name: words[key], exact: true });
  const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

  test(`${language}: whoever goes on takes along the witness that was typed`, async ({ app, page }) => {
    const name = field(page, words.partiesFullName);
    await app.signIn('aminata', { language });
    await app.open('/claim/claim-lock/parties');
    // Two letters, one short of the minimum of 3 in the message expected below.
    await name.fill('Li');
    await button(page, 'partiesContinue').click();
    await expect(page.getByText(copyText(language, 'fieldError_tooShort', { minLength: 3 }))).toBeVisible();

    await name.fill('Awa Njoya');
    await field(page, words.partiesPhone).fill('677 22 33 44');
    // Breaks one POST. The first press ends in the alert with the name still in its field, and the
    // second press, with nothing typed again, gets through.
    await app.fail({ path: PARTIES, method: 'POST', kind: 'fail' });
    await button(page, 'partiesContinue').click();
    await expect(page.getByRole('alert')).toBeInViewport();
    await expect(name).toHaveValue('Awa Njoya');
    await button(page, 'partiesContinue').click();
    await expect(heading(page, 'checklistTitle')).toBeVisible();
    // The phone number typed with spaces is sent without them and with +237 in front. The same
    // body is expected twice: the broken attempt and the one that arrived.
    const awa = { role: 'WITNESS', full_name: 'Awa Njoya', phone_e164: '+237677223344' };
    expect(await sent(app, PARTIES)).toEqual([awa, awa]);

    // The next one is typed while the last is on its way, and stays.
    await button(page, 'back').click();
    await expect(page.getByText('Awa Njoya')).toBeVisible();
    await name.fill('Paul Ekwalla');
    // Holds the answer back for 1.5 seconds, long enough to type the next name before Paul is
    // confirmed. If the form were cleared on the answer instead of on the press, Marie would be
    // wiped out.
    await app.fail({ path: PARTIES, method: 'POST', delayMs: 1_500 });
    await button(page, 'partiesAddWitness').click();
    await name.fill('Marie Biya');
    await expect(page.getByText('Paul Ekwalla')).toBeVisible();
    await expect(name).toHaveValue('Marie Biya');
    // With the field emptied, going on must send nothing more. That leaves three POSTs: Awa twice
    // and Paul once.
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
    // Typed in small letters and without spaces, the plate must still find LT 482 CE.
    await field(page, words.claimPolicySearchLabel).fill('lt482ce');
    await page.getByRole('radio', { name: /LT 482 CE/ }).click();
    await button(page, 'continue').click();
    await pick(page, form.type, 'Collision');
    await field(page, form.place).fill('Carrefour Ndokoti');
    await field(page, form.what).fill('Choc arrière au feu rouge.');
    // One press moves the accident back by one hour. The form starts at one hour ago, so the claim
    // is expected to lie 2 hours back at the end.
    await page.getByRole('button', { name: `${words.earlier} ${words.hourUnit}` }).click();

    // A look at the policy and back, before anything is sent, must leave the answers standing.
    await button(page, 'back').click();
    await button(page, 'continue').click();
    await expect(field(page, form.place)).toHaveValue('Carrefour Ndokoti');
    // Keeps the creation pending for two seconds, so that the step back happens before the claim
    // has its answer.
    await app.fail({ path: CLAIMS, method: 'POST', delayMs: 2_000 });
    await button(page, 'continue').click();
    // Back while it is being created: with another policy it would be another claim.
    await button(page, 'back').click();
    // The search text has to go first, since the other policy does not match the plate.
    await field(page, words.claimPolicySearchLabel).fill('');
    await page.getByRole('radio', { name: /Villa/ }).click();
    // The wait starts before the press, or the dialog could open unseen. The press itself is not
    // awaited yet, because it can stay pending until the dialog is answered; it is awaited after
    // the dismissal.
    const question = page.waitForEvent('dialog');
    const asked = button(page, 'continue').click();
    expect((await question).message()).toContain(words.claimOtherPolicyQ);
    await (await question).dismiss();
    await asked;
    // After the refusal the first policy is chosen again, and the journey goes on with the claim
    // already under way.
    await page.getByRole('radio', { name: /LT 482 CE/ }).click();
    await button(page, 'continue').click();
    await expect(heading(page, 'claimEvidenceTitle')).toBeVisible();
    // The match also compares the length of the list, so a second POST would fail here even if its
    // fields were right.
    expect(await sent(app, CLAIMS)).toMatchObject([
      {
        policy_id: 'policy-corolla',
        incident_type: 'COLLISION',
        incident_location: 'Carrefour Ndokoti',
        description: 'Choc arrière au feu rouge.',
      },
    ]);
    expect(await hoursAgo(app)).toBe(2);
  });

  test(`${language}: what was told of a loss is kept until its claim is sent, for its policy alone`, async ({
    app,
    page,
  }) => {
    // Triples the time limit, as this journey passes through the form many times.
    test.slow();
    const form = FORM[language];
    const place = field(page, form.place);
    const story = field(page, form.what);
    // Starts afresh from the address for one policy and waits for the place field, so that what
    // follows can read the answers at once.
    const begin = async (policyId: string) => {
      await app.open(`/claim/new?policyId=${policyId}`);
      await button(page, 'continue').click();
      await expect(place).toBeVisible();
    };
    // Finds the button on the review screen whose name begins with the word for review and ends
    // with that of the step; whatever stands between is left open.
    const edit = (step: 'claimStepIncident' | 'claimStepSelectPolicy') =>
      page.getByRole('button', { name: new RegExp(`^${words.claimStepReview}.*${words[step]}$`) }).click();
    // Goes from the evidence step to the review. It expects the evidence screen to be next, so it
    // may be called only after the form has been left with continue.
    const review = async () => {
      await expect(heading(page, 'claimEvidenceTitle')).toBeVisible();
      await button(page, 'continue').click();
      await expect(heading(page, 'claimReviewTitle')).toBeVisible();
    };
    // Says yes to every dialog of this test. It is registered before the first step, because an
    // open dialog would hold up the press that raised it.
    page.on('dialog', (dialog) => dialog.accept());
    await app.signIn('aminata', { language });
    await begin('policy-corolla');
    await pick(page, form.type, 'Collision');
    await place.fill('Carrefour Ndokoti');
    await story.fill('Choc arrière au feu vert.');
    await page.getByRole('button', { name: `${words.earlier} ${words.hourUnit}` }).click();
    await button(page, 'continue').click();
    await review();

    // The kind of incident is put right in the claim itself, the story only in another one.
    await edit('claimStepIncident');
    await page.getByRole('radio', { name: words.incidentKind_FIRE }).click();
    await button(page, 'claimEditSave').click();
    // Back through policy and form without a change: the story is still there, and going on reuses
    // the claim, so the count below stays at 1.
    await edit('claimStepSelectPolicy');
    await button(page, 'continue').click();
    await expect(story).toHaveValue('Choc arrière au feu vert.');
    await button(page, 'continue').click();
    await review();
    expect(await sent(app, CLAIMS)).toHaveLength(1);
    await edit('claimStepSelectPolicy');
    await button(page, 'continue').click();
    // A changed story, by contrast, makes a second claim.
    await story.fill('Choc arrière au feu rouge.');
    await button(page, 'continue').click();
    await review();
    const [first, second, ...others] = await sent(app, CLAIMS);
    // The second claim equals the first but for two fields. FIRE was set in the first claim and
    // not in the form, so this also shows that the correction is carried over and does not fall
    // back to COLLISION.
    expect(second).toEqual({ ...first, incident_type: 'FIRE', description: 'Choc arrière au feu rouge.' });
    expect(others).toEqual([]);

    await button(page, 'claimSaveDraft').click();
    // Another policy starts with an empty story, while that of the first is still kept, as the
    // return to it below shows.
    await begin('policy-villa');
    await expect(story).toHaveValue('');
    // Whoever only chose a day may come back for another loss.
    const yesterday = page.getByRole('radio', { name: words.yesterday, exact: true });
    await yesterday.click();
    await expect(yesterday).toBeChecked();
    // A day alone does not count as something told, so opening the same policy again starts
    // without it.
    await begin('policy-villa');
    await expect(yesterday).not.toBeChecked();
    await begin('policy-corolla');
    await expect(story).toHaveValue('Choc arrière au feu rouge.');

    // Who closes the app in between finds it in the claim.
    const [{ id } = { id: '' }] = (await app.call('GET', `/api/v1${CLAIMS}`)) as { id: string }[];
    // The reload throws away what the page held in memory. The claim is then opened by its id, and
    // the form has to be filled from it.
    await page.reload();
    await app.pastSplash();
    await app.open(`/claim/new/review?id=${id}`);
    await edit('claimStepSelectPolicy');
    await button(page, 'continue').click();
    await expect(story).toHaveValue('Choc arrière au feu rouge.');
    await button(page, 'continue').click();
    await expect(heading(page, 'claimEvidenceTitle')).toBeVisible();
    // Once more back and forth, now with the restored answers. No POST may follow, or the claim
    // would be doubled after a restart.
    await button(page, 'back').click();
    await button(page, 'continue').click();
    await review();
    expect(await sent(app, CLAIMS)).toEqual([]);

    await page.getByRole('checkbox', { name: words.claimDeclaration }).click();
    await button(page, 'claimSubmitClaim').click();
    await expect(page.getByText(words.claimStatusMsg_SUBMITTED)).toBeVisible();
    // Sending the claim ends the keeping: the same policy now begins with an empty story.
    await begin('policy-corolla');
    await expect(story).toHaveValue('');
  });
}

test.describe('with a position', () => {
  test.use({ permissions: ['geolocation'], geolocation: { latitude: 4.05, longitude: 9.7 } });

  test('whoever was elsewhere takes the place back once, also after a look at the policy', async ({
    app,
    page,
  }) => {
    const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
    const lookAtPolicy = async () => {
      await press('Go back');
      await press('Continue');
    };
    // Runs before the app's own scripts at each load, so it has to be registered before the
    // sign-in. It gives the sandbox the town that goes with the position.
    await page.addInitScript(() =>
      localStorage.setItem('sandbox.place', JSON.stringify({ city: 'Douala', region: 'Littoral' })),
    );
    await app.signIn('aminata');
    await app.open('/claim/new?policyId=policy-corolla');
    await press('Continue');
    await expect(askedFor(page, 'Town')).toHaveAccessibleName(/Douala/);
    // The first look at the policy comes before the town is cleared, the second after it. The
    // suggestion must not come back the second time.
    await lookAtPolicy();
    await press('Clear');
    await expect(askedFor(page, 'Town')).not.toHaveAccessibleName(/Douala/);
    await lookAtPolicy();
    await pick(page, 'Type of incident', 'Collision');
    await page.getByRole('textbox', { name: 'Place' }).fill('Poste centrale, Yaoundé');
    await page.getByRole('textbox', { name: 'What happened' }).fill('Hit from behind at the lights.');
    await press('Continue');
    await expect(page.getByRole('heading', { name: 'Upload Evidence' })).toBeVisible();
    const [claim] = await sent(app, CLAIMS);
    expect(claim.incident_location).toBe('Poste centrale, Yaoundé');
    // Clearing the town must take the coordinates with it; otherwise the claim would name Yaoundé
    // and point to Douala.
    expect(claim).not.toHaveProperty('latitude');
  });
});

test.describe('a phone that stands on the zone of New York, its clock set right by hand', () => {
  test.use({ timezoneId: 'America/New_York' });

  test('a loss of today is told as it happened', async ({ app, page, context }) => {
    // The shift must be in place before the app loads, hence the order: init script, sign-in, and
    // then the same six hours taken off again.
    await context.addInitScript(shiftDate, startToday() + 6 * HOUR);
    await app.signIn('aminata');
    await app.advance(-6 * HOUR);
    await page.getByRole('tab', { name: 'Claims', exact: true }).click();
    await app.open('/claim/new?policyId=policy-corolla');
    await page.getByRole('button', { name: 'Continue' }).click();
    await pick(page, 'Type of incident', 'Collision');
    await page.getByRole('textbox', { name: 'Place' }).fill('Carrefour Ndokoti');
    await page.getByRole('textbox', { name: 'What happened' }).fill('Hit from behind at the lights.');
    await page.getByRole('button', { name: 'Continue' }).click();
    await expect(page.getByRole('heading', { name: 'Upload Evidence' })).toBeVisible();
    // Nobody pressed for an earlier hour, so the starting value of one hour must arrive. An error
    // of six hours either way would give 7 or -5.
    expect(await hoursAgo(app)).toBe(1);

    // The broker's form is tried under the same clock. Reaching the address of a claim shows that
    // the filing was accepted.
    await app.signIn('broker');
    await app.open('/broker/policies?q=Gisèle Tabi');
    await page.getByRole('button', { name: /Gisèle Tabi/ }).click();
    await page.getByRole('button', { name: 'Help report a claim' }).click();
    await page.getByRole('textbox', { name: 'What happened' }).fill('Hit from behind at the lights.');
    await page.getByRole('button', { name: 'File claim for the customer' }).click();
    await expect(page).toHaveURL(/\/broker\/claims\/claim-/);
  });
});
