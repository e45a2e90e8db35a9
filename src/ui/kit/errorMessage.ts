import { translateNow } from '@/i18n/translate';

/** What to show when an action failed: the error's own words when it has some. */
export function errorMessage(error: unknown, fallback?: string): string {
  return (error instanceof Error && error.message) || fallback || translateNow('errGeneric');
}
