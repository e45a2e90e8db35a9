import { localized } from '@/core/domain/text';

/** A cell as plain text. 0 and false say something; nothing and an empty text don't. */
export const cellText = (value: unknown, language?: string): string =>
  typeof value === 'boolean' ? String(value) : localized(value, language);
