import { files } from '@/platform/files';
import { randomUuid } from '@/platform/random';
import { secureItems } from '@/platform/secureItems';

const ITEM = 'velmora.session_mark';
const FILE = 'session';

const fileMark = async () =>
  (await files.exists('document', FILE)) ? files.readText('document', FILE) : null;

/**
 * A full phone has its secure items back at the next start, whatever was removed: the tokens of a session that has
 * ended, and the person's name. Files it can still delete. So a stored session goes on only while a file bears its mark.
 */
export const SessionMark = {
  async set(): Promise<void> {
    try {
      const mark = randomUuid();
      await files.writeText('document', FILE, mark);
      await secureItems.set(ITEM, mark);
    } catch {
      await secureItems.remove(ITEM).catch(() => {});
    }
  },

  /** Whether the session that the phone has stored goes on. One from before there were marks gets its own. */
  async isThere(): Promise<boolean> {
    const mark = await secureItems.get(ITEM);
    if (!mark) await SessionMark.set();
    // A file that is there and cannot be read ends nothing: only a sign-out or a newer session takes it away.
    return !mark || (await fileMark().catch(() => mark)) === mark;
  },

  /** The session has ended, whatever else the phone can write down of it. */
  remove: (): Promise<void> => files.remove('document', FILE),

  /** Once the tokens are gone: without the item they would pass for those of an older version. */
  forget: (): Promise<void> => secureItems.remove(ITEM),
};
