/*
 * Keeps the language being chosen apart from the one in use until the account has stored it.
 */
import { useState } from 'react';
import { AccountApi } from '@/core/api/account';
import type { Language } from '@/i18n/copyText';
import { useLanguage } from '@/i18n/language';
import { useTranslation } from '@/i18n/useTranslation';
import { useAction } from '@/ui/data/useAction';

/** Each language in its own words. */
export const LANGUAGES = [
  { value: 'en', label: 'English' },
  { value: 'fr', label: 'Français' },
] as const satisfies readonly { value: Language; label: string }[];

/** The app speaks the chosen language once the account has it. */
export function useLanguageChoice() {
  const { language } = useTranslation();
  const [chosen, setChosen] = useState(language);
  const [saved, setSaved] = useState(false);
  const saving = useAction();

  const save = () =>
    saving.run(async () => {
      setSaved(false);
      // Has to come before the switch: if it fails, the lines below do not run and the app stays
      // in its present language.
      await AccountApi.setLocale(chosen);
      useLanguage.getState().setLanguage(chosen);
      setSaved(true);
    });

  // saved is true only while the choice matches the language in use, so picking another one hides
  // the confirmation without a reset.
  return {
    chosen,
    choose: setChosen,
    changed: chosen !== language,
    save,
    saving: saving.running,
    error: saving.error,
    saved: saved && chosen === language,
  };
}
