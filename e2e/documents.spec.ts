/*
 * Opens documents in the viewer and checks how they are drawn, saved, shared, kept for offline use
 * and refused. `show` builds the address of the viewer from a source, which starts with `url:` or
 * `quote:`, and a title, which also decides the name of a saved file. `downloaded` presses a
 * button and returns that name. Dropped connections and altered scripts are set up before `show`,
 * since the viewer loads as soon as it opens.
 */
import type { Page } from '@playwright/test';
import { en } from '../src/i18n/en';
import { type App, expect, test } from './app';

const API = 'https://api.velmora.test/api/v1';

/**
 * Both values are encoded because a source can hold its own "?" and "%". The signature "a%2Bb"
 * travels as "a%252Bb", and one decoding gives it back as it was.
 */
function show(app: App, source: string, title: string) {
  return app.open(`/documents/view?source=${encodeURIComponent(source)}&title=${encodeURIComponent(title)}`);
}

/** The name of the file that a button gives to the browser. */
async function downloaded(page: Page, button: string) {
  // The wait starts before the click and is awaited after it; the other way round, a quick
  // download could be over before anybody listens.
  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: button }).click();
  return (await download).suggestedFilename();
}

test('a policy opens as a PDF, and is saved and shared', async ({ app, page }) => {
  await app.signIn('aminata');
  const screen = page.getByRole('main');
  await show(app, `url:${API}/files/Policy.pdf`, 'Motor policy – 2027');

  await expect(page.getByRole('heading', { name: 'Motor policy – 2027' })).toBeVisible();
  await expect(screen.getByText(/^3 pages\s· \d+ KB$/)).toBeVisible();
  // The viewer draws one canvas for each page, so three pages make three.
  await expect(screen.frameLocator('iframe[title^="Motor policy"]').locator('canvas')).toHaveCount(3);

  expect(await downloaded(page, 'Save to device')).toBe('Motor-policy-2027.pdf');
  await expect(screen.getByText('Saved as Motor-policy-2027.pdf.')).toBeVisible();
  expect(await downloaded(page, 'Share')).toBe('Motor-policy-2027.pdf');
});

for (const file of ['pdf.min.js', 'pdf.worker.min.js']) {
  test(`a ${file} that somebody has changed reads no policy`, async ({ app, page }) => {
    await app.signIn('aminata');
    await page.route(`**/pdfjs/${file}`, async (route) => {
      const response = await route.fetch();
      // One added line break leaves the script working as before, so the refusal expected below
      // has to come from its changed content and not from a script that breaks.
      await route.fulfill({ response, body: `${await response.text()}\n` });
    });
    await show(app, `url:${API}/files/Policy.pdf`, 'Motor policy');
    await expect(page.getByText(en.docViewerRenderFailed)).toBeVisible();
    await expect(page.frameLocator('iframe').locator('canvas')).toHaveCount(0);
  });
}

test('a photo is enlarged by a double tap and keeps its own type', async ({ app, page }) => {
  await app.signIn('aminata');
  await show(app, `url:${API}/files/Receipt.png`, 'Receipt 12');
  const photo = page.getByRole('img', { name: 'Receipt 12' });
  await expect(photo).toBeVisible();

  const width = async () => Math.round((await photo.boundingBox())?.width ?? 0);
  const whole = await width();
  // The place is measured before the photo grows, so both double taps land on the same point of
  // the screen.
  const { x, y } = (await photo.boundingBox()) ?? { x: 0, y: 0 };
  const doubleTap = async () => {
    await page.touchscreen.tap(x + 100, y + 100);
    await page.touchscreen.tap(x + 100, y + 100);
    await page.clock.runFor(3_000);
  };
  await page.clock.install();
  // With the clock standing still, no time passes for the page between the two taps, however slow
  // the machine is. runFor then moves it 3 seconds on, which lets the enlargement finish.
  await page.clock.pauseAt(Date.now() + 1_000);
  await doubleTap();
  // A photo 300 wide has to become 750, and the second double tap has to bring it back to 300.
  await expect.poll(width).toBe(Math.round(whole * 2.5));
  await doubleTap();
  await expect.poll(width).toBe(whole);
  await page.clock.resume();

  expect(await downloaded(page, 'Save to device')).toBe('Receipt-12.png');
});

test('a document seen once is there without a connection, another one is not', async ({ app, page }) => {
  await app.signIn('aminata');
  const screen = page.getByRole('main');
  await show(app, 'quote:quote-yaris', 'Quote');
  await expect(screen.getByText(/^1 page/)).toBeVisible();
  await app.open('/');

  // Two attempts for each document.
  await app.fail({ path: '/quotes/quote-yaris/document', kind: 'drop', times: 2 });
  await app.fail({ path: '/files/Unseen.pdf', kind: 'drop', times: 2 });
  await show(app, 'quote:quote-yaris', 'Quote');
  await expect(screen.getByText(/Offline copy$/)).toBeVisible();
  await expect(screen.frameLocator('iframe[title="Quote"]').locator('canvas').first()).toBeVisible();

  await show(app, `url:${API}/files/Unseen.pdf`, 'Certificate');
  await expect(screen.getByText('We could not load this information')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Open in browser' })).toBeVisible();
  // The two drops are used up by now, so this request gets through and the pages appear.
  await page.getByRole('button', { name: 'Retry' }).click();
  await expect(screen.getByText(/^3 pages/)).toBeVisible();
});

test('a document that came damaged says so, and the person can ask for it again or pass it on', async ({
  app,
  page,
}) => {
  await app.signIn('aminata');
  const screen = page.getByRole('main');
  await show(app, `url:${API}/files/Damaged.pdf`, 'Certificate');
  for (const attempt of ['first', 'second']) {
    await expect(screen.getByText(/^The document could not be displayed/), attempt).toBeVisible();
    await expect(screen.getByRole('progressbar')).toBeHidden();
    await page.getByRole('button', { name: 'Retry' }).click();
  }
  expect(await downloaded(page, 'Share')).toBe('Certificate.pdf');
});

test('the session’s token goes to the API and nowhere else', async ({ app, page }) => {
  const tokens: Record<string, boolean> = {};
  // Listens before signing in, so that no request for a file is missed. The record keeps the path
  // without its query and whether an authorization header was sent.
  page.on('request', (request) => {
    if (request.url().includes('/files/')) {
      tokens[new URL(request.url()).pathname] = 'authorization' in request.headers();
    }
  });
  await app.signIn('aminata');
  const screen = page.getByRole('main');
  for (const address of [
    `${API}/files/Own.pdf`,
    'https://api.velmora.test/files/Signed.pdf?signature=a%2Bb',
  ]) {
    await show(app, `url:${address}`, 'Document');
    await expect(screen.getByText(/^3 pages/)).toBeVisible();
    await app.open('/');
  }
  // Both files lie on the same host, so the path decides: below /api/v1 the token goes along,
  // outside it does not. An unexpected file request would add a key and fail the comparison.
  expect(tokens).toEqual({ '/api/v1/files/Own.pdf': true, '/files/Signed.pdf': false });
});

test('a link to anything but a web document is refused', async ({ app, page }) => {
  await app.signIn('aminata');
  const screen = page.getByRole('main');
  await show(app, 'url:file:///data/keys', 'Keys');
  await expect(screen.getByText('This document link is not valid.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Open in browser' })).toBeHidden();
});
