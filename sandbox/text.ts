import type { User } from './people';

export interface Text {
  readonly en: string;
  readonly fr: string;
}

export const text = (en: string, fr: string): Text => ({ en, fr });

/** Hundredths as people read them. */
export const francs = (minor: number) => `${Math.round(minor / 100).toLocaleString('fr-FR')} FCFA`;

/** "31/12/2026" in both languages. */
export const dayOf = (at: string) => at.slice(0, 10).split('-').reverse().join('/');

/** Some fields hold one text only: it comes in the language of the account. */
export const spoken = ({ locale }: Pick<User, 'locale'>, text: Text): string =>
  locale.startsWith('en') ? text.en : text.fr;
