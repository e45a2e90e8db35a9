import { en } from '../src/i18n/en';
import { fr } from '../src/i18n/fr';

/** For journeys that are walked in both languages. */
export const LANGUAGES = [
  ['en', en],
  ['fr', fr],
] as const;
