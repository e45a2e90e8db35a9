/*
 * Sends photos and films to a claim while the line drops or delays requests, and checks what is
 * repeated, kept, shrunk or asked about. The failures are queued with app.fail before the file is
 * given, and the request log then shows what went over the line. Films travel in numbered pieces,
 * so the order of the numbers tells where a transfer stopped and resumed. Later tests restart the
 * app in mid-task by reloading the page, since unsent files and lost pictures must outlive that.
 */
import { writeFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import { expect, test } from './app';
import { LANGUAGES } from './words';

const CLAIM = 'claim-bumper';
const PIECE = 1_500_000;

async function give(page: Page, button: string, name: string, bytes: number) {
  // The file lies in the folder of the running test, so tests do not share it. Its bytes are just
  // its name repeated: the size matters here, not a picture that can be drawn.
  const file = test.info().outputPath(name);
  writeFileSync(file, Buffer.alloc(bytes, name));
  // The wait for the file chooser has to begin before the press that opens it.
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
    // The last part of each PUT path is the number of the piece, so the log turns into a list such
    // as 0, 1, 2.
    const pieces = async () =>
      (await app.requests('/mobile/uploads/', 'PUT')).map(({ path }) => Number(path.split('/').at(-1)));

    await app.signIn('aminata', { language });
    await app.open(`/claim/${CLAIM}/evidence`);
    await expect(page.getByText(words.claimRequiredEvidence)).toBeVisible();
    // The claim may already have evidence. Counting from here makes the later checks independent
    // of how much.
    const before = ((await app.call('GET', `/api/v1/mobile/claims/${CLAIM}/evidence`)) as object[]).length;

    // The photo gets lost, twice: it stays, and the second press brings it there.
    await app.fail({ path: '/mobile/documents', method: 'POST', kind: 'drop', times: 2 });
    await page.getByRole('button', { name: words.claimTapToAdd }).click();
    await give(page, words.evidenceFromLibrary, 'bumper.jpg', 300_000);
    // Two requests are dropped and no more, so the photo arrives after this press and the count
    // goes up by one.
    await button(words.evidenceSendAgain).click();
    await expect(count(before + 1)).toBeVisible();

    // One piece of the film gets lost and is repeated; another never arrives.
    await app.fail({ path: '/mobile/uploads/', method: 'PUT', delayMs: 300, times: 2 });
    // The failures are used up in the order they are queued: pieces 0 and 1 are slow, piece 2 is
    // lost once and then slow, piece 3 is lost four times. Changing the order changes the list
    // expected below.
    await app.fail({ path: '/mobile/uploads/', method: 'PUT', kind: 'drop' });
    await app.fail({ path: '/mobile/uploads/', method: 'PUT', delayMs: 300 });
    await app.fail({ path: '/mobile/uploads/', method: 'PUT', kind: 'drop', times: 4 });
    // Nine million bytes make six pieces, numbered 0 to 5.
    await give(page, words.evidenceFromLibrary, 'road.mp4', 6 * PIECE);
    await expect(page.getByRole('progressbar')).toBeVisible();

    // Nobody has to wait for it: it goes on while the person looks elsewhere.
    await button(words.back).click();
    await app.open(`/claim/${CLAIM}/evidence`);
    // The repeats of piece 3 take their time, hence the longer limit.
    await expect(button(words.evidenceSendAgain)).toBeVisible({ timeout: 15_000 });
    // Eight PUTs: a lost piece is tried again by itself, and after four losses in a row the
    // sending stops and waits for the person.
    expect(await pieces()).toEqual([0, 1, 2, 2, 3, 3, 3, 3]);

    // Slows the rest down so that the progress bar can be seen. Nine is more than the three pieces
    // still to come.
    await app.fail({ path: '/mobile/uploads/', method: 'PUT', delayMs: 300, times: 9 });
    await button(words.evidenceSendAgain).click();
    await expect(page.getByRole('progressbar')).toBeVisible();
    await expect(count(before + 2)).toBeVisible({ timeout: 15_000 });
    // The first eight entries belong to the first attempt. The second goes on at piece 3 and does
    // not send 0 to 2 again.
    expect((await pieces()).slice(8)).toEqual([3, 4, 5]);
    expect(await app.requests('/mobile/uploads', 'POST')).toHaveLength(2);
  });
}

test('a film that did not arrive is there again after the app was closed, until the person signs out', async ({
  app,
  page,
}) => {
  const sendAgain = page.getByRole('button', { name: 'Send again' });
  const unsent = page.getByRole('main').getByText('Not sent yet');
  // Leaves a film unsent on the claim. No method is given with the failure, so it is not tied to
  // the PUTs of the pieces.
  const loseFilm = async () => {
    await app.open(`/claim/${CLAIM}/evidence`);
    await app.fail({ path: '/mobile/uploads', kind: 'drop', times: 2 });
    await page.getByRole('button', { name: 'Tap to add files' }).click();
    await give(page, 'Choose from gallery', 'road.mp4', 2 * PIECE);
    await expect(sendAgain).toBeVisible();
  };
  await app.signIn('aminata');
  await loseFilm();
  // The reload stands for closing the app; the film must come back from what was stored on the
  // device.
  await page.reload();
  await app.pastSplash();
  // Nobody who looks at the claim believes that the insurer has it.
  await app.open(`/claim/${CLAIM}`);
  await page.getByRole('button', { name: 'Not sent yet Video' }).click();
  await page.getByRole('button', { name: 'Send', exact: true }).click();
  await expect(page.getByRole('alert').filter({ hasText: 'Evidence uploaded.' })).toBeVisible();
  await page.getByRole('button', { name: 'Go back' }).click();
  await expect(page.getByText('Evidence submitted')).toBeVisible();
  await expect(unsent).toBeHidden();

  await loseFilm();
  // This screen offers a way to sign out, and the film that is still waiting must raise a question
  // first.
  await app.open('/access-denied');
  await page.getByRole('button', { name: 'Sign out' }).click();
  // A locator is looked up anew at each use, so it serves for both times the question appears.
  const question = page.getByRole('dialog', { name: '1 waiting to sync' });
  await question.getByRole('button', { name: 'View sync' }).click();
  await expect(sendAgain).toBeVisible();
  // Looking at the waiting film has not signed anyone out, so the question can be asked again and
  // this time confirmed.
  await page.goBack();
  await page.getByRole('button', { name: 'Sign out' }).click();
  await question.getByRole('button', { name: 'Sign out' }).click();
  await expect(page).toHaveURL('/sign-in');
  await app.signIn('aminata');
  await app.open(`/claim/${CLAIM}/evidence`);
  // Waits for the screen to be drawn; without this the hidden check would pass before the film had
  // a chance to appear.
  await expect(page.getByText('Required Evidence')).toBeVisible();
  await expect(unsent).toBeHidden();
});

/** A photo of 4,000 × 3,000 px as phones take them upright: lying on its side, with a note that says so. */
async function uprightPhoto(page: Page): Promise<Buffer> {
  const lying = await page.evaluate(async () => {
    const canvas = new OffscreenCanvas(4000, 3000);
    // Blackens the left half, so that the picture is not one even surface.
    canvas.getContext('2d')?.fillRect(0, 0, 2000, 3000);
    const bytes = new Uint8Array(await (await canvas.convertToBlob({ type: 'image/jpeg' })).arrayBuffer());
    // The bytes return as a plain array, because the result of evaluate has to be serialised on
    // its way out of the browser.
    return Array.from(bytes);
  });
  const turned = 'ffe1002245786966000049492a0008000000010012010300010000000600000000000000';
  // The note must stand right after the first two bytes of the picture. Those are therefore
  // written anew, the note follows, and the rest is taken from the third byte on.
  return Buffer.concat([Buffer.from('ffd8', 'hex'), Buffer.from(turned, 'hex'), Buffer.from(lying.slice(2))]);
}

const sizeOf = (page: Page, base64: string) =>
  page.evaluate(async (data) => {
    // The browser does the decoding and heeds the note about the turn, so an upright photo is
    // measured as higher than wide.
    const { width, height } = await createImageBitmap(await (await fetch(`data:;base64,${data}`)).blob());
    return [width, height];
  }, base64);

test('photos, large films and answers take as much data as the person allows', async ({ app, page }) => {
  // Makes the browser report a mobile connection. It has to be set before the app loads and reads
  // it.
  await page.addInitScript(() =>
    Object.defineProperty(navigator, 'connection', { value: { type: 'cellular' } }),
  );
  await app.signIn('aminata');
  const photo = await uprightPhoto(page);
  const add = async (name: string, buffer: Buffer) => {
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name: 'Choose from gallery' }).click();
    await (await chooser).setFiles({
      name,
      mimeType: name.endsWith('4') ? 'video/mp4' : 'image/jpeg',
      buffer,
    });
  };
  const sendPhoto = async () => {
    await app.open(`/claim/${CLAIM}/evidence`);
    await page.getByRole('button', { name: 'Tap to add files' }).click();
    // Catches the request in the browser to get at the picture itself; the wait must start before
    // the file is handed over.
    const request = page.waitForRequest(
      (each) => each.method() === 'POST' && each.url().endsWith('/mobile/documents'),
    );
    await add('bumper.jpg', photo);
    const { file_base64 } = (await request).postDataJSON();
    await expect(page.getByRole('alert').filter({ hasText: 'Evidence uploaded.' })).toBeVisible();
    // The last entry is the one just sent, as an earlier call may have left others in the log.
    const [sent] = (await app.requests('/mobile/documents', 'POST')).slice(-1);
    return { file_base64, saveData: sent?.headers['save-data'] };
  };

  const small = await sendPhoto();
  // Upright, the photo measures 3000 × 4000. Bringing the longer side to 1920 is a factor of 0.48,
  // which makes the shorter one 1440.
  expect(await sizeOf(page, small.file_base64)).toEqual([1440, 1920]);
  expect(small.saveData).toBe('on');

  await app.open('/account/data-usage');
  // A press flips a switch and does not set it, so the result depends on the starting state. The
  // first photo was shrunk and sent with the saving header, so those two settings began switched
  // on.
  for (const name of [/^Low-data mode/, /on Wi-Fi only/, /^Compress photos/]) {
    await page.getByRole('switch', { name }).click();
  }
  await page.getByRole('button', { name: 'Continue' }).click();
  const whole = await sendPhoto();
  // Byte for byte the same, so the photo was not even encoded again.
  expect(Buffer.from(whole.file_base64, 'base64').equals(photo)).toBe(true);
  expect(whole.saveData).toBeUndefined();

  const question = page.waitForEvent('dialog');
  await add('road.mp4', Buffer.alloc(6_000_000));
  // 6,000,000 bytes divided by 1,048,576 are 5.72, shown as 5.7 MB.
  expect((await question).message()).toBe('Send now?\n\nThis would use 5.7 MB of your mobile data.');
  await (await question).dismiss();
  await expect(page.getByRole('main').getByText('Not sent yet')).toBeVisible();
  // Saying no keeps the film on the claim without a single request; it goes out when the person
  // presses Send.
  expect(await app.requests('/mobile/uploads')).toHaveLength(0);
  await page.getByRole('button', { name: 'Send', exact: true }).click();
  await expect(page.getByRole('main').getByText('Not sent yet')).toBeHidden();
  await expect(page.getByRole('alert').filter({ hasText: 'Evidence uploaded.' })).toBeVisible();
});

/** What a person does when the phone closes the app behind the camera or the gallery, and the app starts anew. */
async function loseApp(page: Page, button: string) {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: button }).click();
  // The chooser opens but never gets a file, just as when the app dies behind the gallery.
  await chooser;
  await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 90, height: 60 });
    sessionStorage.setItem('sandbox.lost_picture', canvas.toDataURL('image/jpeg'));
  });
  // Session storage outlives a reload, so the app finds the small picture when it starts anew.
  await page.reload();
}

test('a picture taken while the phone closed the app goes on where it belongs', async ({ app, page }) => {
  await app.signIn('aminata');
  await app.open(`/claim/${CLAIM}/evidence`);
  // Ticked before the loss, to show that the chosen kind of evidence returns together with the
  // picture.
  await page.getByRole('checkbox', { name: /^Repair estimate/ }).click();
  await loseApp(page, 'Choose from gallery');
  await expect(page.getByText(/What you took was kept for: SIN/)).toBeVisible();
  await expect(page.getByRole('checkbox', { name: /^Repair estimate/ })).toBeChecked();

  await app.open('/onboarding/kyc');
  await loseApp(page, 'Choose from gallery');
  await expect(page.getByText('What you took was kept for: Identity verification')).toBeVisible();
  // The text may stand on the screen more than once, and a locator with several matches would be
  // refused.
  await expect(page.getByText('Photo ready to upload.').first()).toBeVisible();
});

test('a picture finds its way also when another role is opened first, and a notification is tapped', async ({
  app,
  page,
}) => {
  const customer = page.getByRole('button', { name: /^Customer, / });
  await app.signIn('nadine');
  await customer.click();
  await expect(page).toHaveURL('/');
  const claim = { data: { id: 'claim-1', status: 'SUBMITTED' } };
  // The claim is made up. Its answer is supplied for up to 99 reads, so that it also holds after
  // the restart.
  await app.fail({ path: '/mobile/claims/claim-1', method: 'GET', body: claim, times: 99 });
  await app.open('/claim/claim-1/evidence');
  await page.getByRole('button', { name: 'Tap to add files' }).click();
  // As after a session that has run out.
  await page.evaluate(() => localStorage.removeItem('velmora.tenant_id'));
  await loseApp(page, 'Choose from gallery');
  // The picture was taken as a customer. Opening the agent role first must neither deliver it nor
  // lose it.
  await page.getByRole('button', { name: 'Insurance agent, Agence Mbarga' }).click();
  await expect(page).toHaveURL('/agent');

  await app.open('/role');
  const tapped = { detail: { path: '/policy/12' } };
  // The notification arrives while no role is chosen, so its path has to wait along with the
  // picture.
  await page.evaluate((tap) => dispatchEvent(new CustomEvent('velmora:notification', tap)), tapped);
  await customer.click();
  await expect(page.getByText(/What you took was kept for/)).toBeVisible();
  // The sending may still be under way when the notice appears, so the log is asked repeatedly
  // until it holds exactly one document.
  await expect.poll(() => app.requests('/mobile/documents', 'POST')).toHaveLength(1);
  await page.getByRole('button', { name: 'Go back' }).click();
  // The picture came first, and the tapped path was kept beneath it: going back leads to the
  // policy.
  await expect(page).toHaveURL('/policy/12');
});
