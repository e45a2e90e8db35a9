import type { Call } from './http';

export interface Text {
  readonly en: string;
  readonly fr: string;
}

export const text = (en: string, fr: string): Text => ({ en, fr });

/** Hundredths as people read them. */
export const francs = (minor: number) => `${Math.round(minor / 100).toLocaleString('fr-FR')} FCFA`;

/** "31/12/2026" in both languages. */
export const dayOf = (at: string) => at.slice(0, 10).split('-').reverse().join('/');

/** Some fields hold one text only: it comes in the language in which the request asks. */
export const spoken = ({ req }: Pick<Call, 'req'>, { en, fr }: Text): string =>
  req.header('Accept-Language')?.startsWith('fr') ? fr : en;
