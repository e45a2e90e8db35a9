import { copyText } from '@/i18n/copyText';
import type { CopyKey } from '@/i18n/en';

/** Short, so that they fit between day and year. Written out: cheap phones lack the names of some languages. */
export const monthNames = (language: string): readonly string[] =>
  Array.from({ length: 12 }, (_, index) => copyText(language, `month_${index + 1}` as CopyKey));
