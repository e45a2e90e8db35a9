/*
 * Drives the claims screens in a browser, from the first notice of a loss through evidence, the
 * insurer's questions, settlement and appeal to emergency help. The tests inside the two loops
 * over LANGUAGES run once for each language and take their labels from its words; the others use
 * English labels. A test presses its way through the screens, sets faults with app.fail just
 * before the request they are meant for, and moves the sandbox clock with app.advance. What the
 * screen says is then often compared with what the server holds, read by app.call, or with what
 * was sent, read by app.requests. Faults meant for many requests have to be deleted before a test
 * can show the recovery.
 */
import { writeFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { CODE } from '../sandbox/codes';
import { copyText } from '../src/i18n/copyText';
import { type App, expect, test } from './app';
import { applyForTrip, payElsewhere } from './application';
import { pick } from './fields';
import { LANGUAGES } from './words';

/** The questions of the first notice, as the server names them. */
const FORM = {
  en: { type: 'Type of incident', place: 'Place', what: 'What happened' },
  fr: { type: "Type d'incident", place: 'Lieu', what: 'Ce qui est arrivé' },
} as const;

/**
 * The measure by which the tests move the clock. After a claim is sent, two steps (20,000) bring
 * the insurer's question, five more after the answer bring the decision, and one more after the
 * acceptance brings the payment.
 */
const STEP = 10_000;
/**
 * A pattern, because the radio button's name may hold more than this text.
 */
const COROLLA = /LT 482 CE/;

const PHOTO = { name: 'bumper.jpg', mimeType: 'image/jpeg' };
const PDF = { name: 'report.pdf', mimeType: 'application/pdf' };
const VIDEO = { name: 'road.mp4', mimeType: 'video/mp4' };

async function give(page: Page, button: string, file: typeof PHOTO, bytes: number) {
  // The wait starts before the click and is not awaited yet: a chooser that opens before anybody
  // listens would be missed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: button, exact: true }).first().click();
  // The content is one repeated letter, so only name, type and size make it a photo, a paper or a
  // film.
  await (await chooser).setFiles({ ...file, buffer: Buffer.alloc(bytes, 'v') });
}

/**
 * Asks the server and not the screen, so that a claim begun twice shows up in the count even if
 * the list on the screen hides it.
 */
const claimsOf = async (app: App) =>
  (await app.call('GET', '/api/v1/mobile/claims')) as { id: string; claim_number: string }[];

for (const [language, words] of LANGUAGES) {
  // These labels come from the server's questions, so they are kept here and not looked up in
  // words.
  const form = FORM[language];
  const button = (page: Page, key: keyof typeof words) =>
    page.getByRole('button', { name: words[key], exact: true });
  const heading = (page: Page, key: keyof typeof words) =>
    page.getByRole('heading', { name: words[key], exact: true });

  // Ends with the press and expects nothing, because the callers want different things:
  // tellCollision goes on to the evidence, while the test with the trip policy stays for a
  // refusal.
  async function describeCollision(page: Page) {
    await pick(page, form.type, 'Collision');
    await page.getByRole('textbox', { name: form.place }).fill('Carrefour Ndokoti');
    await page.getByRole('textbox', { name: form.what }).fill('Choc arrière au feu rouge.');
    await button(page, 'continue').click();
  }

  // Needs a screen that shows the tabs. Once the evidence heading is there, the claim exists on
  // the server as a draft, which the test of the begun claim relies on.
  async function tellCollision(page: Page) {
    await page.getByRole('tab', { name: words.claims, exact: true }).click();
    await page.getByRole('button', { name: `${words.newClaim}. ${words.claimsFileNewBody}` }).click();
    await page.getByRole('radio', { name: COROLLA }).click();
    await button(page, 'continue').click();
    await describeCollision(page);
    await expect(heading(page, 'claimEvidenceTitle')).toBeVisible();
  }

  test.describe(language, () => {
    test('a dented car, from the first press to the money', async ({ app, page }) => {
      test.setTimeout(120_000);
      await app.signIn('aminata', { language });
      await tellCollision(page);
      await page.getByRole('button', { name: words.claimTapToAdd }).click();
      await give(page, words.evidenceFromLibrary, PHOTO, 100_000);
      await expect(page.getByRole('alert').filter({ hasText: words.evidenceUploaded })).toBeVisible();
      // Unlike the photo, the film is not waited for here: the next press comes while it may still
      // be on its way.
      await give(page, words.evidenceFromLibrary, VIDEO, 4_000_000);
      // Nobody has to wait for a film, which takes its time on a busy machine.
      await button(page, 'continue').click();
      // Both files must be counted in the end, so the wait is longer than the usual one to let the
      // film finish.
      await expect(page.getByText(copyText(language, 'claimFilesUploaded', { count: 2 }))).toBeVisible({
        timeout: 30_000,
      });

      // Pressed once without the declaration, to see that the claim is held back and the reason is
      // shown. Only the second press, after the tick, may send it.
      await button(page, 'claimSubmitClaim').click();
      await expect(page.getByText(words.claimDeclarationRequired)).toBeVisible();
      await page.getByRole('checkbox', { name: words.claimDeclaration }).click();
      await button(page, 'claimSubmitClaim').click();
      await expect(page.getByText(words.claimStatusMsg_SUBMITTED)).toBeVisible();
      // Kept for the rest of the test: the timeline, the decision and the request path at the end
      // are all built from it.
      const address = new URL(page.url()).pathname;
      // No step of the report is left behind it, from which the loss could be told again.
      await button(page, 'back').click();
      await expect(heading(page, 'myClaims')).toBeVisible();

      // The insurer asks for the police report.
      await app.advance(2 * STEP);
      await app.open(`${address}/timeline`);
      await button(page, 'claimAddInformation').click();
      await give(page, words.infoReqAddFile, PDF, 20_000);
      await expect(page.getByRole('alert').filter({ hasText: words.evidenceUploaded })).toBeVisible();
      await page.getByRole('checkbox', { name: words.infoReqConfirm }).click();
      await button(page, 'infoReqSubmit').click();
      await expect(page.getByText(words.infoReqSent)).toBeInViewport();

      await app.advance(5 * STEP);
      await app.open(`${address}/decision`);
      await expect(page.getByText(words.decisionApproved)).toBeVisible();
      await button(page, 'decisionContinueSettlement').click();
      // The listener must stand before the press. Playwright dismisses a dialog that nobody
      // listens for, and the acceptance would be called off.
      page.once('dialog', (dialog) => dialog.accept());
      await button(page, 'settleAcceptCta').click();
      await page.getByRole('textbox', { name: words.suCode }).fill(CODE);
      await button(page, 'suVerify').click();
      // Nothing was accepted by the code alone.
      await expect(page.getByText(words.suOnePressMissing)).toBeVisible();
      // The code only opens the way; this second press is the one that accepts the offer.
      await button(page, 'settleAcceptCta').click();
      await expect(button(page, 'settleAcceptCta')).toBeHidden();

      await app.advance(STEP);
      await page.getByRole('button', { name: words.settleTrackPayment }).click();
      await expect(page.getByText(/REG-\d{4}-\d+/)).toBeVisible();
      expect(
        await app.requests(`/mobile${address.replace('claim', 'claims')}/settlement/decision`),
      ).toHaveLength(1);
    });

    test('a loss before the first day of the policy is refused, with its days', async ({ app, page }) => {
      await app.signIn('paul', { language });
      await payElsewhere(app, (await applyForTrip(app)).id, '+237677100209');
      // Gives the paid application time to become a policy, whose id is needed for the address
      // below.
      await app.advance(2 * STEP);
      const [policy] = (await app.call('GET', '/api/v1/policies')) as { id: string }[];
      await app.open(`/claim/new/incident?policyId=${policy?.id}`);
      await describeCollision(page);
      // The policy starts in 2030 and the loss is told as of now, so the refusal has to name both
      // days, in the form of the chosen language.
      const days = { en: 'from 01/03/2030 to 15/03/2030', fr: 'du 01/03/2030 au 15/03/2030' }[language];
      await expect(page.getByText(days)).toBeInViewport();
    });

    test('a claim that was begun is found again as not sent, put right and sent', async ({ app, page }) => {
      await app.signIn('aminata', { language });
      // Taken before anything is begun, as the count that the later list is held against.
      const before = (await claimsOf(app)).length;
      await tellCollision(page);
      await button(page, 'back').click();
      // The way on leads to the same claim again, and begins no second one.
      await button(page, 'continue').click();
      await expect(heading(page, 'claimEvidenceTitle')).toBeVisible();
      await button(page, 'back').click();
      await button(page, 'back').click();

      // The new claim is expected at the head of the list. If there were three before, there must
      // be four now, one begun and three others; a second draft would make the others four.
      const [begun, ...others] = await claimsOf(app);
      expect(others).toHaveLength(before);
      await page.getByRole('button', { name: `${begun?.claim_number}. ${words.claimStatus_DRAFT}` }).click();
      // Bound to the main part that holds the details heading, so that the same status word on
      // another screen does not count.
      const title = page.getByRole('main').filter({ has: heading(page, 'claimDetails') });
      await expect(title.getByText(words.claimStatus_DRAFT).first()).toBeVisible();
      // With the date cut out, the rest of the sentence matches whatever day would stand in it.
      await expect(title.getByText(words.claimSubmittedOn.replace('{date}', ''))).toBeHidden();
      await button(page, 'claimViewFullTimeline').click();
      await expect(heading(page, 'claimTimelineTitle')).toBeVisible();
      // A draft may show the steps still to come, but must not tell of a sending that has not
      // taken place.
      await expect(page.getByText(words.trackDesc_decision)).toBeVisible();
      await expect(page.getByText(words.trackDesc_submitted)).toBeHidden();
      await button(page, 'back').click();
      // Its papers are no answer to the insurer yet, and nobody declares what they have not read.
      await page
        .getByRole('button', { name: copyText(language, 'claimInsurerRequests', { count: 1 }) })
        .click();
      await button(page, 'evidenceDeclare').click();
      await expect(heading(page, 'claimReviewTitle')).toBeVisible();
      await button(page, 'back').click();
      await button(page, 'back').click();
      await button(page, 'claimReviewTitle').click();

      // Finds the edit button by the start and the end of its name, as in "Review: Incident". The
      // click is returned as a promise, so that a caller can also leave it waiting.
      const edit = (step: 'claimStepIncident' | 'claimStepEvidence' | 'claimStepSelectPolicy') =>
        page.getByRole('button', { name: new RegExp(`^${words.claimStepReview}.*${words[step]}$`) }).click();
      await edit('claimStepIncident');
      await page.getByRole('radio', { name: words.incidentKind_FIRE }).click();
      await button(page, 'claimEditSave').click();
      await expect(page.getByText(words.incidentKind_FIRE, { exact: true }).last()).toBeVisible();
      // Saving the evidence step without a change has to lead back to the review as well, or the
      // next edit button would not be found.
      await edit('claimStepEvidence');
      await button(page, 'claimEditSave').click();
      const question = page.waitForEvent('dialog');
      // Not awaited yet: a click that opens a dialog does not finish until the dialog is closed.
      // Awaiting it here would stop the test, so the question is read and dismissed first.
      const asked = edit('claimStepSelectPolicy');
      expect((await question).message()).toContain(words.claimOtherPolicyQ);
      await (await question).dismiss();
      await asked;

      await page.getByRole('checkbox', { name: words.claimDeclaration }).click();
      // It is called sent also when nobody can read it afterwards.
      await app.fail({ path: `/mobile/claims/${begun?.id}`, method: 'GET', kind: 'fail', times: 100 });
      await button(page, 'claimSubmitClaim').click();
      await expect(page.getByRole('alert').filter({ hasText: words.infoReqSent })).toBeInViewport();
      // Without this the retry would run into the same fault, which is set for a hundred requests.
      await app.call('DELETE', '/sandbox/faults');
      await button(page, 'retry').first().click();
      await expect(page.getByText(words.claimStatusMsg_SUBMITTED)).toBeVisible();
      await button(page, 'back').click();
      await expect(heading(page, 'myClaims')).toBeVisible();
    });

    test('the insurer is told what went, and the person what still waits', async ({ app, page }) => {
      // Locators look anew each time they are used, so these two can be named before their screens
      // are open.
      const unsent = page.getByRole('main').getByText(words.evidenceUnsent);
      const sent = page.getByRole('alert').filter({ hasText: words.infoReqSent });
      const estimate = language === 'en' ? 'Repair estimate' : 'Devis de réparation';
      await app.signIn('aminata', { language });
      await app.open('/claim/claim-bumper/evidence');
      // A film from here takes its time, and keeps nobody from answering the insurer.
      await app.fail({ path: '/mobile/uploads/', method: 'PUT', delayMs: 60_000 });
      await page.getByRole('button', { name: words.claimTapToAdd }).click();
      await give(page, words.evidenceFromLibrary, VIDEO, 10_000);
      await expect(page.getByRole('progressbar')).toBeVisible();
      await app.open('/claim/claim-bumper/information');
      // Drops the paper's own request, on a different path from the film's, so one file waits for
      // a new try while the other is merely slow.
      await app.fail({ path: '/mobile/documents', method: 'POST', kind: 'drop', times: 2 });
      await give(page, words.infoReqAddFile, PDF, 20_000);
      await expect(button(page, 'evidenceSendAgain')).toBeVisible();
      await page.getByRole('checkbox', { name: words.infoReqConfirm }).click();
      await button(page, 'infoReqSubmit').click();

      // The answer has been pressed, but a file it counts on has not gone: the screen must say so
      // and must not yet call the answer sent.
      await expect(unsent).toBeInViewport();
      await expect(sent).toBeHidden();
      await page.getByText(`${words.evidence_VIDEO} · ${estimate}`).click();
      await button(page, 'evidenceSendAgain').click();
      await expect(button(page, 'evidenceSendAgain')).toBeHidden();
      await expect(page.getByRole('alert').filter({ hasText: words.evidenceUploaded })).toBeVisible();
      await button(page, 'back').click();
      // Once the paper has gone up, the message may say sent, and it names what was sent.
      await expect(sent.getByText(estimate, { exact: true })).toBeVisible();
    });

    test('whoever gives the insurer nothing new reads what is missing', async ({ app, page }) => {
      await app.signIn('aminata', { language });
      await app.open('/claim/claim-bumper/information');
      // Ticks the confirmation but adds no file, so that the missing paper is the one thing in the
      // way.
      await page.getByRole('checkbox', { name: words.infoReqConfirm }).click();
      await button(page, 'infoReqSubmit').click();
      const news = page.getByRole('alert').filter({ hasText: words.infoReqNothingNew });
      await expect(news).toBeInViewport();
      // The same French name is expected in both languages, since it belongs to the request and
      // not to the app's words.
      await expect(news).toContainText("Photo de la plaque de l'autre véhicule");
    });

    test('a refusal is contested', async ({ app, page }) => {
      await app.signIn('aminata', { language });
      await app.open('/claim/claim-clinic/decision');
      await page.getByRole('button', { name: words.decisionAppealTitle }).click();
      await page.getByRole('radio', { name: words.appealReason_coverage }).click();
      const reason = page.getByRole('textbox', { name: `${words.appealReason} *` });
      // This makes 32 characters, but 29 once the blanks at the end are left out. The hint must
      // therefore ask for exactly one more, which shows that blanks do not count towards the 30.
      await reason.fill(`${'a'.repeat(29)}   `);
      await page.getByRole('checkbox', { name: words.appealConfirm }).click();
      await expect(page.getByText(copyText(language, 'claimWhatHint', { count: 1 }))).toBeVisible();
      await expect(button(page, 'appealSubmit')).toBeDisabled();
      // With 46 characters the text is long enough, and the button may be pressed.
      await reason.fill('Le dentiste fait partie du réseau depuis mars.');
      await page.getByRole('textbox', { name: words.appealOutcome }).fill('75 000 FCFA');
      await button(page, 'appealSubmit').click();
      await expect(page.getByText(words.appealSent)).toBeInViewport();
      await expect(page.getByText(words.claimStatusMsg_DISPUTED).last()).toBeVisible();
      const [sent] = await app.requests('/mobile/claims/claim-clinic/appeals');
      // The chosen reason, the text and the wished outcome were given on the screen. The request
      // has one field for them, so it must come apart into three pieces at the blank lines.
      expect(JSON.parse(sent?.body ?? '').reason.split('\n\n')).toHaveLength(3);
    });

    test('help comes without a chosen policy', async ({ app, page }) => {
      await app.signIn('aminata', { language });
      await app.open('/claim/emergency');
      await page.getByRole('textbox', { name: words.emLocation }).fill('Péage d’Édéa');
      // Puts the cursor behind whatever the field already holds. The number is then inserted in
      // one go, as if pasted, with its country code and its spaces.
      await page.getByRole('textbox', { name: words.emCallback }).press('End');
      await page.keyboard.insertText('+237 677 10 00 01');
      await button(page, 'emCall').click();
      const request = '/mobile/claims/emergency-assistance';
      // Loses the answers to two requests, so the first press ends in an alert and the second one
      // repeats the order.
      await app.fail({ path: request, kind: 'lose', times: 2 });
      await button(page, 'emRequest').click();
      await expect(page.getByRole('alert')).toBeVisible();
      await button(page, 'emRequest').click();
      // One tow truck, however often the answer was lost.
      await expect(page.getByText(words.emReference.replace('{reference}', 'SOS-2027-1'))).toBeVisible();
      const sent = await app.requests(request);
      const order = JSON.parse(sent[0]?.body ?? '');
      // No policy was chosen, so the field has to be absent and not merely empty.
      expect(order).not.toHaveProperty('policy_id');
      // The pasted "+237 677 10 00 01" must arrive without spaces and with its country code only
      // once.
      expect(order).toHaveProperty('callback_phone', '+237677100001');
    });
  });
}

test('a claim whose answer was lost is sent once', async ({ app, page }) => {
  await app.signIn('aminata');
  const before = (await claimsOf(app)).length;
  await app.open('/claim/new/incident?policyId=policy-corolla');
  // Set before the form is sent, so that the person is told of a failure and presses again for a
  // claim the server may already have.
  await app.fail({ path: '/mobile/claims', method: 'POST', kind: 'lose', times: 2 });
  await pick(page, 'Type of incident', 'Collision');
  await page.getByRole('textbox', { name: 'Place' }).fill('Carrefour Ndokoti');
  await page.getByRole('textbox', { name: 'What happened' }).fill('Hit from behind at the lights.');
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByRole('heading', { name: 'Upload Evidence' })).toBeVisible();
  // Two presses, one claim: with two before there must be three now, not four.
  expect(await claimsOf(app)).toHaveLength(before + 1);
});

test('an incident changed without a connection is there again, and is sent once', async ({ app, page }) => {
  const incident = '/mobile/claims/claim-scratch/incident';
  // Both locators are used again after the reload, where they have to find the same choice.
  const fire = page.getByRole('radio', { name: 'Fire' });
  const reviewed = page.getByText('Fire', { exact: true }).last();
  await app.signIn('aminata');
  await app.open('/claim/new/review?id=claim-scratch');
  await page.getByRole('button', { name: 'Review: Incident' }).click();
  await fire.click();
  // The change cannot reach the server, so the app must keep it on the device and say so in a
  // dialog.
  await app.fail({ path: incident, method: 'PUT', kind: 'drop', times: 2 });
  const news = page.waitForEvent('dialog');
  await page.getByRole('button', { name: 'Save', exact: true }).click();
  expect((await news).message()).toContain('Draft saved securely');
  await (await news).dismiss();
  // With the claims path cut off altogether, the review can only show the fire from what the
  // device keeps.
  await app.fail({ path: '/mobile/claims', kind: 'drop', times: 100 });
  await page.getByRole('button', { name: 'Go back' }).click();
  await expect(reviewed).toBeVisible();

  await app.call('DELETE', '/sandbox/faults');
  // Claims can be read again, but the waiting change still cannot be synced. The server thus
  // answers with the old incident, and the screens must go on showing the person's own.
  await app.fail({ path: '/mobile/sync', kind: 'drop', times: 100 });
  // Starts the app afresh, so whatever lived only in memory is gone and the change has to come
  // from storage.
  await page.reload();
  await app.pastSplash();
  await app.open('/claim/claim-scratch/incident');
  await expect(fire).toBeChecked();
  await app.open('/claim/new/review?id=claim-scratch');
  await expect(reviewed).toBeVisible();

  // The way has to be free before "Sync now" is pressed, or the draft would go on waiting.
  await app.call('DELETE', '/sandbox/faults');
  await app.open('/sync');
  await page.getByRole('button', { name: 'Sync now' }).click();
  await expect(page.getByText('There are no drafts or uploads waiting on this device.')).toBeVisible();
  // An empty waiting list alone would also fit a draft that was thrown away, so the server is
  // asked for the incident itself.
  expect(await app.call('GET', `/api/v1${incident}`)).toMatchObject({ incident_type: 'FIRE' });
});

for (const [language, words] of LANGUAGES) {
  test(`${language}: a file that waits can be sent while its claim does not load, and nothing else opens`, async ({
    app,
    page,
  }) => {
    const button = (key: keyof typeof words) => page.getByRole('button', { name: words[key], exact: true });
    const claim = '/mobile/claims/claim-bumper';
    await app.signIn('aminata', { language });
    await app.open('/claim/claim-bumper/information');
    await app.fail({ path: '/mobile/documents', method: 'POST', kind: 'drop', times: 2 });
    await give(page, words.infoReqAddFile, PDF, 20_000);
    await expect(button('evidenceSendAgain')).toBeVisible();

    // After the fresh start the file must still be waiting, although the page that took it is
    // gone.
    await page.reload();
    await app.pastSplash();
    // Only what the insurer asks for is known.
    await app.fail({ path: `${claim}/evidence-requirements`, times: 100 });
    // The claim itself fails too, while the list of what the insurer asks for is left alone.
    await app.fail({ path: claim, method: 'GET', kind: 'fail', times: 100 });
    await app.open('/claim/claim-bumper/information');
    await expect(button('evidenceSend')).toBeVisible();
    // Adding files and answering need a claim whose state is known, so neither may be offered;
    // sending the waiting file may.
    await expect(button('infoReqAddFile')).toBeHidden();
    await expect(button('infoReqSubmit')).toBeHidden();
    await button('infoReqViewAll').click();
    await expect(page.getByRole('heading', { name: words.evidenceTitle })).toBeVisible();
    // A heading that ends in a number, such as "(3)", would claim to know how many files there
    // are.
    await expect(page.getByRole('heading', { name: /\(\d+\)$/ })).toBeHidden();
    await expect(page.getByRole('button', { name: words.claimTapToAdd })).toBeHidden();
    await expect(button('evidenceDeclare')).toBeHidden();
    // Stricter than hidden: a claim that did not load must not be called locked anywhere on the
    // page.
    await expect(page.getByText(words.evidenceLockedBody)).toHaveCount(0);
    await button('evidenceSend').click();
    await expect(page.getByRole('alert').filter({ hasText: words.evidenceUploaded })).toBeVisible();
    // The dropped tries went to another path, so this counts just the one time the file was added
    // to the claim.
    expect(await app.requests(`${claim}/evidence`, 'POST')).toHaveLength(1);

    await app.call('DELETE', '/sandbox/faults');
    // Once the claim loads, adding files has to come back without a reload.
    await button('retry').first().click();
    await expect(page.getByRole('button', { name: words.claimTapToAdd })).toBeVisible();
  });
}

test('a large photo and a long video go up while the screen shows how far they are', async ({
  app,
  page,
}) => {
  test.setTimeout(180_000);
  await app.signIn('aminata');
  await app.open('/claim/claim-bumper/evidence');
  await page.getByRole('button', { name: 'Tap to add files' }).click();
  // Only a page that is alive can paint them.
  await page.evaluate(() => {
    const seen = new Set<string>();
    Object.assign(window, { seen });
    setInterval(() => {
      const bar = document.querySelector('[role=progressbar][aria-valuenow]');
      if (bar) seen.add(bar.getAttribute('aria-valuenow') ?? '');
    }, 20);
  });
  // The last number is the least count of different values. The set is not emptied in between, so
  // the film's 15 includes those the photo has shown.
  for (const [name, size, steps] of [
    ['bumper.jpg', 8_000_000, 2],
    ['road.mp4', 40_000_000, 15],
  ] as const) {
    const file = test.info().outputPath(name);
    // Written to the test's output folder and handed over by its path, as a file of this size is
    // better read from disk than passed along as a buffer.
    writeFileSync(file, Buffer.alloc(size, name));
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'Choose from gallery' }).click();
    await (await chooser).setFiles(file);
    // Seen first, so that the upload is known to have begun before its end is waited for.
    await expect(page.getByText(/^Uploading… \d+%$/)).toBeVisible();
    await expect(page.getByText('Evidence uploaded.')).toBeVisible({ timeout: 90_000 });
    const seen = await page.evaluate(() => [...(window as unknown as { seen: Set<string> }).seen.values()]);
    expect(seen.length).toBeGreaterThanOrEqual(steps);
  }
});

/** A sound of so many seconds: the browser tells its length as it tells a film's. */
function lasting(seconds: number): Buffer {
  // One byte for each sample and 8,000 samples a second, so the length in bytes fixes the length
  // in time: 62 seconds make 496,000 bytes.
  const rate = 8_000;
  const bytes = seconds * rate;
  // The WAV header takes 44 bytes, and alloc fills it with zeros, so only the fields below have to
  // be written.
  const head = Buffer.alloc(44);
  for (const [at, text] of [
    [0, 'RIFF'],
    [8, 'WAVEfmt '],
    [36, 'data'],
  ] as const)
    head.write(text, at);
  // The 32-bit fields, low byte first: the size of all that follows this field, the length of the
  // format block, the sample rate, the bytes per second and the length of the sound. For 62
  // seconds the first is 496,036, eight less than the whole file.
  for (const [at, value] of [
    [4, 36 + bytes],
    [16, 16],
    [24, rate],
    [28, rate],
    [40, bytes],
  ] as const) {
    head.writeUInt32LE(value, at);
  }
  // The 16-bit fields: plain PCM, one channel, one byte per sample frame and 8 bits per sample.
  // They must agree with the rate above, or the browser would work out another length.
  for (const [at, value] of [
    [20, 1],
    [22, 1],
    [32, 1],
    [34, 8],
  ] as const)
    head.writeUInt16LE(value, at);
  // In unsigned 8-bit sound 128 is the middle, which is silence.
  return Buffer.concat([head, Buffer.alloc(bytes, 128)]);
}

test('a film from the gallery that is too long is refused before it is sent, one just made is not', async ({
  app,
  page,
}) => {
  const tooLong = page.getByText('This video is longer than 60 seconds. Choose a shorter one.');
  await app.signIn('aminata');
  await app.open('/claim/claim-bumper/evidence');
  await page.getByRole('button', { name: 'Tap to add files' }).click();
  // Keeps the film's name and type but gives it the bytes of a sound, so the length is the one
  // thing that changes between calls.
  const add = async (button: string, seconds: number) => {
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: button }).click();
    await (await chooser).setFiles({ ...VIDEO, buffer: lasting(seconds) });
  };
  await add('Choose from gallery', 62);
  await expect(tooLong).toBeInViewport();
  // Refused on the device: not even the start of an upload may have been asked for.
  expect(await app.requests('/mobile/uploads')).toHaveLength(0);
  // The refusal has some leeway: 61 seconds still pass from the gallery, where 62 did not. The
  // same 62 pass when just recorded. The last number is the count of files afterwards, so each of
  // the two adds one.
  for (const [button, seconds, files] of [
    ['Choose from gallery', 61, 3],
    ['Record a video', 62, 4],
  ] as const) {
    await add(button, seconds);
    await expect(page.getByRole('heading', { name: `Uploaded Files (${files})` })).toBeVisible();
    await expect(tooLong).toBeHidden();
  }
});

test('what the insurer asked for keeps its name, on the way and once it is sent', async ({ app, page }) => {
  const wanted = "Photo de la plaque de l'autre véhicule";
  await app.signIn('aminata');
  await app.open('/claim/claim-bumper/evidence');
  await page.getByRole('checkbox', { name: wanted }).click();
  await expect(page.getByText(`For: ${wanted}`)).toBeVisible();
  await give(page, 'Choose from gallery', PHOTO, 10_000);
  // The exact match leaves out the line that begins with "For:", so the bare name has to stand in
  // two places once the file is there.
  await expect(page.getByText(wanted, { exact: true })).toHaveCount(2);
});

test('an offer in texts is read, and one without an amount cannot be accepted', async ({ app, page }) => {
  await app.signIn('aminata');
  const accept = page.getByRole('button', { name: 'Accept settlement' });
  // The amount is in hundredths and comes as text: "38000000" has to read 380,000 FCFA. A word
  // that is no number shows a dash.
  for (const [net, shown] of [
    ['38000000', '380,000 FCFA'],
    ['soon', '—'],
  ] as const) {
    // A page without the app, whose stand-in would write its own state back.
    await page.goto('/mockServiceWorker.js');
    // This function runs in the browser and cannot see the test's variables, so the amount is
    // passed in as an argument.
    await page.evaluate((net_minor) => {
      const state = JSON.parse(localStorage.getItem('sandbox.state') ?? '');
      const claim = state.claims.find(({ id }: { id: string }) => id === 'claim-radiator');
      Object.assign(claim.settlement, { net_minor });
      localStorage.setItem('sandbox.state', JSON.stringify(state));
    }, net);
    // The app starts anew here and reads the changed state; before that it would not know of it.
    await page.goto('/');
    await app.pastSplash();
    await app.open('/claim/claim-radiator/settlement');
    await expect(page.getByLabel(`Net settlement: ${shown}`)).toBeVisible();
    // One line checks both cases: with a dash it expects the button to be disabled.
    await expect(accept).toBeEnabled({ enabled: shown !== '—' });
  }
});

test('an accident lies where it happened, not where its facts are completed', async ({
  app,
  page,
  context,
}) => {
  await context.grantPermissions(['geolocation']);
  // The position can be had from the start, so if the first save sends none, it is because nobody
  // asked for it and not because it was missing.
  await context.setGeolocation({ latitude: 3.848, longitude: 11.502 });
  page.on('dialog', (dialog) => dialog.accept());
  await app.signIn('aminata');
  const facts = '/mobile/claims/claim-lock/incident';
  const place = async () => app.call('GET', `/api/v1${facts}`);
  const save = page.getByRole('button', { name: 'Save and add involved people' });
  await app.open('/claim/claim-lock/incident');
  // Gives the screen time to take a position unasked, which the check after the save would then
  // bring to light.
  await page.waitForTimeout(500);
  await save.click();
  await expect(page.getByRole('heading', { name: 'People involved' })).toBeVisible();
  expect(await place()).toMatchObject({ latitude: null });

  await page.getByRole('button', { name: 'Go back' }).click();
  await page.getByRole('button', { name: 'Use my location' }).click();
  await expect(page.getByText(/GPS 3\.848/)).toBeVisible();
  await save.click();
  // Asked again and again, since the press returns before the server has to have the new facts.
  await expect.poll(place).toMatchObject({ latitude: 3.848, longitude: 11.502 });
});

test('a claim that another phone has sent, and what the insurer asks for, are seen at the return', async ({
  app,
  page,
}) => {
  const tab = (name: string) => page.getByRole('tab', { name, exact: true }).click();
  const claims = '/api/v1/mobile/claims';
  await app.signIn('aminata');
  await tab('Claims');
  // The list is loaded once before the other phone acts. Only then does the return to the tab show
  // that it is fetched anew and not taken from memory.
  await expect(page.getByRole('heading', { name: 'In progress' })).toBeVisible();
  await tab('Home');
  // Goes straight to the server while the page stays on Home, as a second phone would, so the app
  // is not told of the claim.
  const { id, claim_number } = (await app.call('POST', claims, {
    policy_id: 'policy-corolla',
    incident_at: new Date().toISOString(),
    incident_type: 'COLLISION',
    incident_location: 'Carrefour Ndokoti',
    description: 'Hit from behind at the lights.',
  })) as { id: string; claim_number: string };
  // The confirmed declaration is what sends the claim; as a draft it would draw no question from
  // the insurer.
  await app.call('PUT', `${claims}/${id}/incident`, { declaration_confirmed: true });
  await app.advance(2 * STEP);
  await tab('Claims');
  await expect(page.getByRole('button', { name: `${claim_number}. Information requested` })).toBeVisible();
  await tab('Home');
  // The home screen has to catch up as well, and must name this very claim.
  await expect(
    page.getByRole('button', { name: new RegExp(`Claim needs documents.*${claim_number}`) }),
  ).toBeVisible();
});
