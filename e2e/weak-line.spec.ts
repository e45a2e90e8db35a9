import { writeFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { LANGUAGES } from './words';

const CLAIM = 'claim-bumper';
const PIECE = 1_500_000;

async function give(page: Page, button: string, name: string, bytes: number) {
  const file = test.info().outputPath(name);
  writeFileSync(file, Buffer.alloc(bytes, name));
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: button, exact: true }).click();
  await (await chooser).setFiles(file);
}

for (const [language, words] of LANGUAGES) {
  test(`${language}: a photo and a film get to a claim over a line that is slow and loses pieces`, async ({
    app,
    page,
  }) => {
    const button = (name: string) => page.getByRole('button', { name, exact: true });
    const count = (files: number) =>
      page.getByRole('heading', { name: words.claimUploadedFiles.replace('{count}', `${files}`) });
    const pieces = async () =>
      (await app.requests('/mobile/uploads/', 'PUT')).map(({ path }) => Number(path.split('/').at(-1)));

    await app.signIn('aminata', { language });
    await app.open(`/claim/${CLAIM}/evidence`);
    await expect(page.getByText(words.claimRequiredEvidence)).toBeVisible();
    const before = ((await app.call('GET', `/api/v1/mobile/claims/${CLAIM}/evidence`)) as object[]).length;

    // The photo gets lost, twice: it stays, and the second press brings it there.
    await app.fail({ path: '/mobile/documents', method: 'POST', kind: 'drop', times: 2 });
    await page.getByRole('button', { name: words.claimTapToAdd }).click();
    await give(page, words.evidenceFromLibrary, 'bumper.jpg', 300_000);
    await button(words.evidenceSendAgain).click();
    await expect(count(before + 1)).toBeVisible();

    // One piece of the film gets lost and is repeated; another never arrives.
    await app.fail({ path: '/mobile/uploads/', method: 'PUT', delayMs: 300, times: 2 });
    await app.fail({ path: '/mobile/uploads/', method: 'PUT', kind: 'drop' });
    await app.fail({ path: '/mobile/uploads/', method: 'PUT', delayMs: 300 });
    await app.fail({ path: '/mobile/uploads/', method: 'PUT', kind: 'drop', times: 4 });
    await give(page, words.evidenceFromLibrary, 'road.mp4', 6 * PIECE);
    await expect(page.getByRole('progressbar')).toBeVisible();

    // Nobody has to wait for it: it goes on while the person looks elsewhere.
    await button(words.back).click();
    await app.open(`/claim/${CLAIM}/evidence`);
    await expect(button(words.evidenceSendAgain)).toBeVisible({ timeout: 15_000 });
    expect(await pieces()).toEqual([0, 1, 2, 2, 3, 3, 3, 3]);

    await app.fail({ path: '/mobile/uploads/', method: 'PUT', delayMs: 300, times: 9 });
    await button(words.evidenceSendAgain).click();
    await expect(page.getByRole('progressbar')).toBeVisible();
    await expect(count(before + 2)).toBeVisible({ timeout: 15_000 });
    expect((await pieces()).slice(8)).toEqual([3, 4, 5]);
    expect(await app.requests('/mobile/uploads', 'POST')).toHaveLength(2);
  });
}

test('a film that did not arrive is there again after the app was closed', async ({ app, page }) => {
  await app.signIn('aminata');
  await app.open(`/claim/${CLAIM}/evidence`);
  await app.fail({ path: '/mobile/uploads', kind: 'drop', times: 9 });
  await page.getByRole('button', { name: 'Tap to add files' }).click();
  await give(page, 'Choose from gallery', 'road.mp4', 2 * PIECE);
  await expect(page.getByRole('button', { name: 'Send again' })).toBeVisible();

  await page.reload();
  await app.pastSplash();
  await app.open(`/claim/${CLAIM}/evidence`);
  await page.getByRole('button', { name: 'Send again' }).click();
  await expect(page.getByRole('button', { name: 'Send again' })).toBeHidden();
  await expect(page.getByRole('alert').filter({ hasText: 'Evidence uploaded.' })).toBeVisible();
});
