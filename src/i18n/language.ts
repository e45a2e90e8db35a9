import { create } from 'zustand';
import { appState } from '@/platform/appState';
import { device } from '@/platform/device';
import { plainItems } from '@/platform/plainItems';
import type { Language } from './copyText';

export const LANGUAGE_CHOICE_KEY = 'velmora.language_choice.v1';

/** The app's language that a tag such as "fr-CM" or "EN_us" stands for. */
export function normalizeLanguage(tag: unknown): Language | null {
  if (typeof tag !== 'string') return null;
  const code = tag.trim().toLowerCase().split(/[-_]/)[0];
  return code === 'en' || code === 'fr' ? code : null;
}

/** The first of the phone's languages that the app speaks, not only its very first. */
export function deviceLanguageFrom(tags: readonly string[]): Language {
  return tags.map(normalizeLanguage).find((language) => language !== null) ?? 'en';
}

export function resolveLanguage(explicit: unknown, tags: readonly string[]): Language {
  return normalizeLanguage(explicit) ?? deviceLanguageFrom(tags);
}

interface LanguageStore {
  readonly language: Language;
  /** What the person chose in the app; null follows the phone. */
  readonly choice: Language | null;
  /** Reads the choice kept on the phone. */
  loadLanguage(): Promise<void>;
  setLanguage(language: Language): void;
}

export const useLanguage = create<LanguageStore>()((set) => ({
  language: resolveLanguage(null, deviceTags()),
  choice: null,
  async loadLanguage() {
    const choice = normalizeLanguage(await plainItems.get(LANGUAGE_CHOICE_KEY).catch(() => null));
    set({ choice, language: resolveLanguage(choice, deviceTags()) });
  },
  setLanguage(language) {
    plainItems.set(LANGUAGE_CHOICE_KEY, language).catch(() => {});
    set({ choice: language, language });
  },
}));

// The phone's languages may have changed in its settings while the app was away.
appState.listen((place) => {
  if (place !== 'active') return;
  useLanguage.setState(({ choice }) => ({ language: resolveLanguage(choice, deviceTags()) }));
});

function deviceTags(): string[] {
  try {
    return device.languageTags();
  } catch {
    return [];
  }
}
