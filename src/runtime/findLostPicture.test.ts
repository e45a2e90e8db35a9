/*
 * Closes a simulated phone's app after a growing number of steps and checks that a photo taken for
 * a claim is neither lost nor kept twice. `start` loads the app afresh, `closeAfter` cuts its work
 * short, and a further `start` on the same storage shows what the next run can recover.
 */
import type { memoryPhone as Phone } from '@/platform/memoryPhone';
import type { PickedFile } from '@/platform/pickers';
import type { Chooser } from './pickFile';

const URI = 'file:///phone/cache/ImagePicker/1.jpeg';
const SCREEN = '/claim/c1/evidence';
const photo: PickedFile = { uri: URI, name: '1.jpeg', mimeType: 'image/jpeg', kind: 'photo' };
const about = { claimId: 'c1', evidenceType: 'PHOTO', mimeType: null, tenant: null };

/** Starts the app on a phone as it was left. */
function start(left?: { memoryPhone: typeof Phone }) {
  // The modules must be loaded after this reset: otherwise they would keep their memory from the
  // run before, which a closed app loses.
  jest.resetModules();
  const { memoryPhone } = require('@/platform/memoryPhone') as typeof import('@/platform/memoryPhone');
  if (left) {
    const { files, plain, secure } = left.memoryPhone;
    // These three stores are what passes from one start to the next.
    Object.assign(memoryPhone, { files, plain, secure });
  }
  const { pickers } = require('@/platform/pickers') as typeof import('@/platform/pickers');
  const { EvidenceVault } = require('@/core/evidenceVault') as typeof import('@/core/evidenceVault');
  const { pickFor } = require('./pickFile') as typeof import('./pickFile');
  const { findLostPicture } = require('./findLostPicture') as typeof import('./findLostPicture');

  const add = (pick: Chooser) => pickFor(SCREEN, pick, ({ uri }) => EvidenceVault.keep(uri, about));
  return {
    memoryPhone,
    findLostPicture,
    kept: EvidenceVault.list,
    photograph: () =>
      add(() => {
        memoryPhone.files.set(URI, Buffer.alloc(4000));
        memoryPhone.user.picks = [photo];
        return pickers.takePhoto({ quality: 1 });
      }),
    /** What the evidence screen does after a start. */
    async goOn() {
      const found = await findLostPicture();
      if (found) await add(async () => found.file);
    },
  };
}

/** Gives whether the work came to its end before the phone closed the app, after so many steps. */
async function closeAfter(
  steps: number,
  { memoryPhone }: ReturnType<typeof start>,
  work: () => Promise<unknown>,
) {
  let isThrough = false;
  memoryPhone.killAfter(steps);
  void work().then(() => {
    isThrough = true;
  });
  // Work that was cut off may never settle, so this waits one timer turn, in which pending promise
  // callbacks run, and not for `work` itself.
  await new Promise((resolve) => setTimeout(resolve));
  return isThrough;
}

/** The camera has taken the photo, and its answer never arrives. */
async function closeBehindCamera() {
  const app = start();
  // Two steps are enough for the file to exist; the expectation below fails here if that changes.
  await closeAfter(2, app, app.photograph);
  expect(app.memoryPhone.files.size).toBe(1);
  return app;
}

test('a photo is kept once, wherever the app ends between the camera and the claim', async () => {
  // Tries 0, 1, 2 and more steps until a run gets through. `photos` is 0 if the app closed before
  // the file was written, and then nothing may be kept. `steps` stands in the compared arrays so
  // that a failure names it.
  for (let steps = 0, isThrough = false; !isThrough; steps += 1) {
    const app = start();
    isThrough = await closeAfter(steps, app, app.photograph);
    const photos = app.memoryPhone.files.size;
    const next = start(app);
    await next.goOn();
    expect([steps, await next.kept()]).toMatchObject([steps, Array(photos).fill(about)]);
    expect([next.memoryPhone.files.size, await next.findLostPicture()]).toEqual([photos, null]);
  }
});

test('a photo is found again when the app ends while its screen takes it over', async () => {
  for (let steps = 0, isThrough = false; !isThrough; steps += 1) {
    const app = start(await closeBehindCamera());
    isThrough = await closeAfter(steps, app, app.goOn);
    const next = start(app);
    await next.goOn();
    expect([steps, await next.kept()]).toMatchObject([steps, [about]]);
  }
});

test('a photo that brings the app down each time does not do so for ever', async () => {
  let app = await closeBehindCamera();
  const found: (string | undefined)[] = [];
  // The first search marks the note as found, the second still gives the photo but clears the
  // note, and the third has nothing to go by.
  for (let starts = 0; starts < 3; starts += 1) {
    app = start(app);
    found.push((await app.findLostPicture())?.screen);
  }
  expect(found).toEqual([SCREEN, SCREEN, undefined]);
});
