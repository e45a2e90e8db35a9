import { SecureJson } from '@/core/secureJson';

const KEY = 'velmora.awaited_code';

/** What the code screen is opened with. */
export type CodeParams = {
  challengeId?: string;
  phone?: string;
  channel?: string;
  /** In seconds. */
  expiresIn?: string;
  /** In milliseconds since 1970; just now unless told. */
  sentAt?: string;
  invite?: string;
};

type Kept = CodeParams & { readonly expiresAt: number };

/**
 * The code that somebody is asked for, as long as its screen stands. Whoever looks it up in their messages may come
 * back to an app that starts anew: a small phone ends what is not in front. Never fails.
 */
export const AwaitedCode = {
  keep: (code: Kept): Promise<void> => SecureJson.write(KEY, code).catch(() => {}),
  forget: (): Promise<void> => SecureJson.remove(KEY),
  /** Where to go on after a start, unless the code has run out. */
  async left(): Promise<CodeParams | null> {
    const kept = await SecureJson.read<Kept | null>(KEY, null);
    if (!kept) return null;
    await AwaitedCode.forget();
    const { expiresAt, ...code } = kept;
    const seconds = Math.floor((expiresAt - Date.now()) / 1000);
    return seconds > 0 ? { ...code, expiresIn: String(seconds) } : null;
  },
};
