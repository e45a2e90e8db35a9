import { expect, test } from './app';

const MINUTE = 60_000;

test('a lost connection is announced, keeps what was written, and sends what waits once it is back', async ({
  app,
  page,
  context,
}) => {
  await page.clock.install();
  await app.signIn('aminata');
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
  await page.evaluate(
    (queue) => localStorage.setItem('velmora.offline.queue.v1', JSON.stringify(queue)),
    [waiting],
  );
  await page.reload();
  await app.pastSplash();
  const band = page.getByText('1 waiting to sync');

  await context.setOffline(true);
  await app.leave();
  await app.comeBack();
  await expect(band).toBeVisible();
  await page.getByRole('button', { name: 'Report a problem on this screen' }).click();
  const note = page.getByRole('textbox', { name: 'What went wrong?' });
  await note.fill('Nothing loads');
  await page.getByRole('button', { name: 'Send report' }).click();
  await expect(page.getByText('Could not send this report.')).toBeVisible();

  await context.setOffline(false);
  await page.clock.fastForward(5 * MINUTE);
  await expect(band).toBeHidden();
  expect(await app.requests('/mobile/sync/operations')).toHaveLength(1);
  await expect(note).toHaveValue('Nothing loads');
  await page.getByRole('button', { name: 'Send report' }).click();
  await expect(page.getByText('this has been reported')).toBeVisible();
});
