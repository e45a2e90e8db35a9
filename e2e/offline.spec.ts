/*
 * Plants one waiting language change directly in localStorage and watches what the app does with
 * it. The first test takes the connection away and gives it back, and tells apart the queued
 * change, which goes out by itself, from a report, which has to be sent again by hand. The second
 * test, once per language, checks that signing out asks first.
 */
import { type App, expect, test } from './app';
import { LANGUAGES } from './words';

/** As an earlier version of the app has left it. */
async function leaveWaiting(app: App) {
  const waiting = {
    id: 'waiting',
    kind: 'MUTATION',
    resource: 'Language',
    method: 'PUT',
    path: '/mobile/account/locale',
    payload: { locale: 'en' },
    state: 'PENDING',
    attempts: 0,
    created_at: '2027-01-04T09:00:00.000Z',
    updated_at: '2027-01-04T09:00:00.000Z',
  };
  // The function runs in the page and cannot see this file's variables, so the queue is handed
  // over as an argument.
  await app.page.evaluate(
    (queue) => localStorage.setItem('velmora.offline.queue.v1', JSON.stringify(queue)),
    [waiting],
  );
}

test('a lost connection is announced, keeps what was written, and sends what waits once it is back', async ({
  app,
  page,
  context,
}) => {
  await app.signIn('aminata');
  await leaveWaiting(app);
  await app.open('/sync');
  await expect(page.getByText('1 Pending')).toBeVisible();
  await page.goBack();
  const band = page.getByText('1 waiting to sync');

  await context.setOffline(true);
  // Two quick presses must open the screen once. With two entries in the history, the single step
  // back below would end on /sync again instead of the home screen.
  await band.dblclick();
  await expect(page).toHaveURL('/sync');
  await band.click();
  await page.goBack();
  await expect(page).toHaveURL('/');
  await page.getByRole('button', { name: 'Report a problem on this screen' }).click();
  const note = page.getByRole('textbox', { name: 'What went wrong?' });
  await note.fill('Nothing loads');
  await page.getByRole('button', { name: 'Send report' }).click();
  await expect(page.getByText('Could not send this report.')).toBeVisible();

  await context.setOffline(false);
  await expect(band).toBeHidden();
  // Exactly one operation reaches the server, although a report also failed while offline: that
  // one stays in its field until the button is pressed again.
  await expect.poll(() => app.requests('/mobile/sync/operations')).toHaveLength(1);
  await expect(note).toHaveValue('Nothing loads');
  await page.getByRole('button', { name: 'Send report' }).click();
  await expect(page.getByText('this has been reported')).toBeVisible();
});

for (const [language, words] of LANGUAGES) {
  test(`whoever signs out while work waits is asked first (${language})`, async ({ app, page }) => {
    await app.signIn('aminata', { language });
    await app.open('/access-denied');
    await leaveWaiting(app);
    const signOut = page.getByRole('button', { name: words.adSignOut, exact: true });
    const question = page.getByRole('dialog', { name: words.offlinePendingCount.replace('{count}', '1') });

    await signOut.click();
    await question.getByRole('button', { name: words.viewSync }).click();
    await expect(page).toHaveURL('/sync');
    // Looking at the queue does not sign out, so the same question can be raised a second time and
    // answered the other way.
    await page.goBack();
    await signOut.click();
    await expect(question.getByText(words.signOutWaiting)).toBeVisible();
    await question.getByRole('button', { name: words.signOut, exact: true }).click();
    await expect(page).toHaveURL('/sign-in');
  });
}
