import { humanizeCode } from '@/core/domain/text';
import type { Translator } from '@/i18n/useTranslation';

/** What a lead asks about: the code of a product line, or whatever somebody has written. */
export const productInterest = (td: Translator['td'], interest?: string | null): string =>
  interest ? td(`line_${interest}`) || humanizeCode(interest) : '';
