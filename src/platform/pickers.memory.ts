/*
 * Answers every picker from one queue, user.picks, that tests fill; saving a file only tells
 * whether the user confirms.
 */
import { memoryPhone } from './memoryPhone';
import type * as phone from './pickers';

/**
 * Takes the picks in order, whichever picker asks; an empty queue means that the user turned back.
 */
const pick = (operation: string) => async () => {
  await memoryPhone.step(operation);
  return memoryPhone.user.picks.shift() ?? null;
};

export const pickers: typeof phone.pickers = {
  takePhoto: pick('pickers.takePhoto'),
  recordVideo: pick('pickers.recordVideo'),
  photoFromLibrary: pick('pickers.photoFromLibrary'),
  photoOrVideoFromLibrary: pick('pickers.photoOrVideoFromLibrary'),
  async lost() {
    // The map keeps the order of insertion, so reversing it puts the file added last in front.
    const [left] = [...memoryPhone.files.keys()].filter((uri) => uri.includes('/ImagePicker/')).reverse();
    await memoryPhone.step('pickers.lost');
    return left ? { uri: left, name: 'left', mimeType: null, kind: 'photo' } : null;
  },
  document: pick('pickers.document'),
  async saveFile({ name }) {
    await memoryPhone.step('pickers.saveFile', name);
    return memoryPhone.user.confirms;
  },
};
