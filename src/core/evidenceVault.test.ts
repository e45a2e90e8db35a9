/**
 * Prepares a phone with two notes and two films whose file names are bare ids, then lists the
 * evidence in rounds. Each round allows the run one step more before it is cut off, starts again
 * from what the phone holds by then, and compares the films and notes found.
 */
const NOTES = ['f1', 'f2'].map((id) => ({
  id,
  claimId: `c-${id}`,
  evidenceType: 'VIDEO',
  mimeType: 'video/mp4',
  size: 4,
  tried: true,
}));

/** Starts the app on a phone as it was left. */
function start(secure = new Map<string, string>(), files = new Map<string, Buffer>()) {
  // Fresh modules give each start a vault with nothing in memory. The maps are copied, so no round
  // changes the phone that the next one begins with.
  jest.resetModules();
  const { memoryPhone } = require('@/platform/memoryPhone') as typeof import('@/platform/memoryPhone');
  Object.assign(memoryPhone, { secure: new Map(secure), files: new Map(files) });
  const { EvidenceVault } = require('./evidenceVault') as typeof import('./evidenceVault');
  const { wholeJson } = require('./wholeJson') as typeof import('./wholeJson');
  return { memoryPhone, EvidenceVault, notes: wholeJson('velmora.evidence') };
}

test('films that an earlier version has kept are all found, wherever the app ends while it takes them over', async () => {
  const before = start();
  await before.notes.write(NOTES);
  for (const { id } of NOTES) {
    before.memoryPhone.files.set(`file:///phone/document/evidence/${id}`, Buffer.from('film'));
  }
  const { secure, files } = before.memoryPhone;

  for (let steps = 0, isThrough = false; !isThrough; steps += 1) {
    const { memoryPhone, EvidenceVault } = start(secure, files);
    memoryPhone.killAfter(steps);
    void EvidenceVault.list().then(() => {
      isThrough = true;
    });
    // The run itself is not awaited, since one that was cut off may not settle.
    await new Promise((resolve) => setTimeout(resolve));
    const again = start(memoryPhone.secure, memoryPhone.files);
    const kept = await again.EvidenceVault.list();
    expect(kept.map(({ claimId, size }) => [claimId, size])).toEqual([
      ['c-f1', 4],
      ['c-f2', 4],
    ]);
    expect(await again.notes.find()).toBeNull();
  }
});
