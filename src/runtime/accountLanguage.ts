import { AccountApi } from '@/core/api/account';
import { isUnclear } from '@/core/api/calls';
import { inTurn } from '@/core/inTurn';
import { Preferences } from '@/core/preferences';
import { useSession } from '@/core/session';
import type { Language } from '@/i18n/copyText';
import { useLanguage } from '@/i18n/language';

const telling = inTurn();

/**
 * Tells the account which language the app speaks, if it does not know yet. Called again when the connection
 * returns: then messages come in that language too.
 */
export const tellLanguage = (): Promise<void> =>
  telling(async () => {
    const isSignedIn = useSession.getState().status === 'authenticated';
    if (!isSignedIn || !(await Preferences.isLanguageUntold())) return;
    const { language } = useLanguage.getState();
    try {
      await AccountApi.setLocale(language);
    } catch (error) {
      if (!isUnclear(error)) await Preferences.setLanguageUntold(false);
      throw error;
    }
    // A language that was chosen meanwhile is told next.
    if (useLanguage.getState().language === language) await Preferences.setLanguageUntold(false);
  });

/** The app speaks the language at once, whatever becomes of the account. */
export async function chooseLanguage(language: Language): Promise<void> {
  useLanguage.getState().setLanguage(language);
  await Preferences.setLanguageUntold(true);
  await tellLanguage();
}
