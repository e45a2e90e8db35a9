import { errorMessage } from '@/core/domain/errors';
import { useLanguage } from '@/i18n/language';
import { translateNow } from '@/i18n/translate';

/** What to show when an action failed: the error's own words when it has some for people. */
export const actionErrorText = (error: unknown, fallback?: string): string =>
  errorMessage(error, fallback || translateNow('errGeneric'), useLanguage.getState().language);
