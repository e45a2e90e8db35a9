/*
 * Tests the screen that shows what still waits on the phone to be sent. The first test writes a
 * queue into localStorage and follows it through refusal, retry and discarding. The others lose
 * photos on a failing line with losePhoto, then send them from /sync or remove them there.
 * Failures are lined up with app.fail before the press that meets them, and app.requests tells
 * afterwards what reached the server and in which order.
 */
import type { Page } from '@playwright/test';
import { copyText } from '../src/i18n/copyText';
import { type App, expect, test } from './app';
import { LANGUAGES } from './words';

const MADE_AT = '2027-01-04T09:00:00.000Z';

/**
 * The note also serves as id and resource, so the same word finds an entry on the screen and in
 * the requests that were sent.
 */
const report = (note: string) => ({
  id: note,
  kind: 'MUTATION',
  resource: note,
  method: 'POST',
  path: '/mobile/issue-reports',
  payload: { route: '/', note, platform: 'android', app_version: '1.0.0' },
  state: 'PENDING',
  attempts: 0,
  created_at: MADE_AT,
  updated_at: MADE_AT,
});

for (const [language, words] of LANGUAGES) {
  test(`what waited on the phone is sent, retried or discarded (${language})`, async ({ app, page }) => {
    await app.signIn('aminata', { language });
    // As an earlier version of the app has left it.
    await page.evaluate(
      (queue) => localStorage.setItem('velmora.offline.queue.v1', JSON.stringify(queue)),
      ['third', 'second', 'first'].map(report),
    );
    await app.open('/sync');
    await expect(page.getByText(`3 ${words.pending}`, { exact: true })).toBeVisible();

    // The queue holds the newest entry first and is sent from its end. So "first" meets the 409,
    // "second" the 422, and "third" goes through.
    for (const status of [409, 422]) {
      await app.fail({
        path: '/mobile/sync/operations',
        kind: 'fail',
        status,
        code: status === 409 ? 'STALE_RECORD' : 'REFUSED',
      });
    }
    await page.getByRole('button', { name: words.syncNow }).click();
    await expect(page.getByText(words.errStaleRecord)).toBeVisible();
    // No words belong to the code REFUSED, unlike STALE_RECORD, so a general sentence is shown,
    // and the English one is not errGeneric.
    const unexplained = language === 'en' ? 'The request could not be completed.' : words.errGeneric;
    await expect(page.getByText(unexplained)).toBeVisible();
    await expect(page.getByText('third')).toBeHidden();

    // The newest entry stands on top, so the first "Retry" belongs to "second". That leaves
    // "first" as the only one to discard.
    await page.getByRole('button', { name: words.retry }).first().click();
    await expect(page.getByText('second', { exact: true })).toBeHidden();

    page.once('dialog', (dialog) => dialog.accept());
    await page.getByRole('button', { name: words.discard }).click();
    await expect(page.getByText(words.allSyncedBody)).toBeVisible();
    await expect(page.getByText(words.never)).toBeHidden();
    // Three requests come from the first round and one from the retry. "first" appears once only,
    // so discarding it sent nothing.
    const sent = await app.requests('/mobile/sync/operations');
    expect(sent.map(({ body }) => JSON.parse(body).resource)).toEqual(['first', 'second', 'third', 'second']);
  });
}

/** Adds a photo to a claim, and the line fails. */
async function losePhoto(app: App, page: Page, claim: string, words: (typeof LANGUAGES)[number][1]) {
  await app.open(`/claim/${claim}/evidence`);
  // Both drops are meant for this photo. One left over would hit the next upload in the same test.
  await app.fail({ path: '/mobile/documents', method: 'POST', kind: 'drop', times: 2 });
  await page.getByRole('button', { name: words.claimTapToAdd }).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: words.evidenceFromLibrary }).click();
  const photo = { name: 'door.jpg', mimeType: 'image/jpeg', buffer: Buffer.alloc(9_000) };
  await (await chooser).setFiles(photo);
  // The offer to send again shows that the upload has been given up and the photo kept, so the
  // caller may leave the screen.
  await expect(page.getByRole('button', { name: words.evidenceSendAgain })).toBeVisible();
}

for (const [language, words] of LANGUAGES) {
  test(`files for claims are sent too, and none is removed at one tap (${language})`, async ({
    app,
    page,
  }) => {
    // The exact match keeps "1" from also being found within "11" or "21".
    const waiting = (count: number) => page.getByText(`${count} ${words.pending}`, { exact: true });
    const remove = page.getByRole('button', { name: words.remove });
    await app.signIn('aminata', { language });
    await losePhoto(app, page, 'claim-bumper', words);
    await losePhoto(app, page, 'claim-lock', words);
    const closed = { data: { id: 'claim-lock', status: 'CLOSED' } };
    // Set only after both photos were added, since a closed claim takes none. The high count lets
    // every later read of the claim get the same answer.
    await app.fail({ path: '/mobile/claims/claim-lock', method: 'GET', body: closed, times: 99 });

    await app.open('/sync');
    await expect(waiting(2)).toBeVisible();
    await expect(page.getByText(words.evidenceLockedBody)).toBeVisible();
    // Two photos wait, but only the one whose claim is still open can be sent again.
    await expect(page.getByRole('button', { name: words.evidenceSendAgain })).toHaveCount(1);
    await page.getByRole('button', { name: words.syncNow }).click();
    // The photo for the closed claim stays in the list until somebody removes it; sending does not
    // drop it silently.
    await expect(waiting(1)).toBeVisible();
    expect(await app.requests('/mobile/claims/claim-bumper/evidence', 'POST')).toHaveLength(1);

    const question = page.waitForEvent('dialog');
    // The click is not awaited yet, because it ends only when the dialog is answered. Awaiting it
    // here would block the test before it could read and dismiss the question.
    const asked = remove.click();
    const name = words.evidence_PHOTO;
    expect((await question).message()).toContain(copyText(language, 'evidenceRemoveBody', { name }));
    await (await question).dismiss();
    await asked;
    // Saying no keeps the photo; only the accepted question below removes it.
    await expect(waiting(1)).toBeVisible();
    page.once('dialog', (dialog) => dialog.accept());
    await remove.click();
    await expect(page.getByText(words.allSyncedBody)).toBeVisible();
  });
}

test('a photo goes to the workspace in which it was taken, also after a restart in another', async ({
  app,
  page,
}) => {
  // The fixed labels further down are English, so the words passed to losePhoto have to be those
  // of the first language.
  const [, words] = LANGUAGES[0];
  await app.signIn('nadine');
  await page.getByRole('button', { name: /^Customer, / }).click();
  await expect(page).toHaveURL('/');
  const claim = { data: { id: 'claim-1', status: 'SUBMITTED' } };
  // The test answers for this claim itself, so the claim need not be among the customer's own in
  // the sandbox.
  await app.fail({ path: '/mobile/claims/claim-1', method: 'GET', body: claim, times: 99 });
  await losePhoto(app, page, 'claim-1', words);
  await app.open('/role');
  await page.getByRole('button', { name: 'Insurance agent, Agence Mbarga' }).click();
  await expect(page).toHaveURL('/agent');
  // The reload empties the app's memory, so the workspace of the photo can come only from what was
  // stored with it.
  await page.reload();
  await app.pastSplash();
  await app.open('/sync');
  await page.getByRole('button', { name: 'Sync now' }).click();
  // The sending goes on after the press, so the count is asked for again and again. The uploads
  // dropped in losePhoto are not among these requests.
  await expect.poll(() => app.requests('/mobile/documents', 'POST')).toHaveLength(1);
  const [photo] = await app.requests('/mobile/documents', 'POST');
  // The agency is the open workspace now, yet the upload must name the one in which the photo was
  // taken.
  expect(photo?.headers['x-tenant-id']).toBe('tenant-market');
});
