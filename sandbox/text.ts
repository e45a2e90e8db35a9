import type { User } from './people';

export interface Text {
  readonly en: string;
  readonly fr: string;
}

export const text = (en: string, fr: string): Text => ({ en, fr });

/** Some fields hold one text only: it comes in the language of the account. */
export const spoken = ({ locale }: User, text: Text): string => (locale.startsWith('en') ? text.en : text.fr);
