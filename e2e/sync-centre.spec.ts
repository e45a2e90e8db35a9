import { expect, test } from './app';
import { LANGUAGES } from './words';

const MADE_AT = '2027-01-04T09:00:00.000Z';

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
    const unexplained = language === 'en' ? 'The request could not be completed.' : words.errGeneric;
    await expect(page.getByText(unexplained)).toBeVisible();
    await expect(page.getByText('third')).toBeHidden();

    await page.getByRole('button', { name: words.retry }).first().click();
    await expect(page.getByText('second', { exact: true })).toBeHidden();

    page.once('dialog', (dialog) => dialog.accept());
    await page.getByRole('button', { name: words.discard }).click();
    await expect(page.getByText(words.allSyncedBody)).toBeVisible();
    await expect(page.getByText(words.never)).toBeHidden();
    const sent = await app.requests('/mobile/sync/operations');
    expect(sent.map(({ body }) => JSON.parse(body).resource)).toEqual(['first', 'second', 'third', 'second']);
  });
}
