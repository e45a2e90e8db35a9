/*
 * Tries out the choosing of a file on a phone that is kept in memory, where the files and the
 * person's picks are plain values a test can set. The first test walks a table of photos, papers
 * and films and checks the length of what comes back. The second lets a camera and a sign-out
 * overlap at many different moments and expects neither an upload nor a file to be left. Both
 * share the one memory phone, so it is reset before they fill it.
 */
import { useResilience } from '@/core/connectivity';
import { useEvidenceUploads } from '@/core/evidenceUploads';
import { wipePersonalData } from '@/core/personalData';
import { memoryPhone } from '@/platform/memoryPhone';
import { notifications } from '@/platform/notifications';
import { type PickedFile, pickers } from '@/platform/pickers';
import { pickFile, pickFor } from './pickFile';

const URI = 'file:///phone/cache/ImagePicker/1';
const photo: PickedFile = { uri: URI, name: '1.jpg', mimeType: 'image/jpeg', kind: 'photo' };

// Each row holds its name, what differs from the plain photo, the length of the file in bytes, the
// setting and the length expected afterwards. A length of 1920 is the limit itself and has to pass
// untouched.
test.each<[string, Partial<PickedFile>, number, boolean, number]>([
  ['a large photo is scaled', {}, 4000, true, 1920],
  ['a photographed paper is scaled', { kind: 'document', mimeType: 'image/png' }, 4000, true, 1920],
  ['a picture without a type is scaled', { kind: 'document', mimeType: null }, 4000, true, 1920],
  ['a small one stays', {}, 1920, true, 1920],
  ['a film stays', { kind: 'video', mimeType: null }, 4000, true, 4000],
  ['a PDF stays', { kind: 'document', mimeType: 'application/pdf' }, 4000, true, 4000],
  ['all stay where the person wants them whole', {}, 4000, false, 4000],
])('%s', async (_, file, size, compress_images, sent) => {
  memoryPhone.reset();
  // The other settings are carried over, so that a row changes nothing but the scaling.
  const settings = { ...useResilience.getState().settings, compress_images };
  useResilience.setState({ settings });
  memoryPhone.files.set(URI, Buffer.alloc(size));
  memoryPhone.user.picks = [{ ...photo, ...file }];
  const picked = await pickFile(() => pickers.document([]), null);
  expect(memoryPhone.files.get(picked?.uri ?? '')).toHaveLength(sent);
  // Nothing but what is sent stays on the phone.
  expect(memoryPhone.files.size).toBe(1);
});

/** Lets so many other things happen first. */
async function after(turns: number) {
  // A count of zero or less skips the loop, so one signed number can delay either side of a race.
  for (let turn = 0; turn < turns; turn += 1) await Promise.resolve();
}

test("what is taken while its person signs out is nobody else's, whichever comes first", async () => {
  memoryPhone.reset();
  jest.spyOn(notifications, 'dismissAll').mockImplementation(() => after(40));
  const { keep, hydrate } = useEvidenceUploads.getState();
  // At -60 the camera answers without delay and the sign-out begins sixty turns later; at 60 the
  // sign-out begins at once and the camera answers after sixty turns.
  for (let turns = -60; turns < 180; turns += 3) {
    const camera = async () => {
      await after(turns);
      memoryPhone.files.set(URI, Buffer.from('film'));
      return { ...photo, kind: 'video' } as const;
    };
    const taking = pickFor('/claim/c1/evidence', camera, (file) => keep(file, 'c1', 'VIDEO'));
    await after(-turns);
    // Either of the two may fail without ending the round, since what counts is what they leave
    // behind.
    await Promise.allSettled([taking, wipePersonalData()]);
    await hydrate();
    const left = [useEvidenceUploads.getState().uploads, [...memoryPhone.files.keys()]];
    // The delay stands on both sides so that a failure shows at which moment it happened.
    expect([turns, ...left]).toEqual([turns, [], []]);
  }
});
