import type { LoginEventRecord } from '@/core/api/account';
import { type Translator, useTranslation } from '@/i18n/useTranslation';
import { isFailedEvent } from './loginActivity';

/** How somebody signed in, in words that stand inside a sentence. */
export const methodWords = (method: string | null | undefined, { td }: Pick<Translator, 'td'>): string =>
  td(`signInMethod_${method?.toUpperCase()}`, method).toLowerCase();

/** Gives the title of an event of the sign-in history. */
export function useLoginEventLabel(): (event: LoginEventRecord) => string {
  const translator = useTranslation();
  const { t, td } = translator;
  return (event) => {
    const type = (event.event_type ?? '').toUpperCase();
    if (type && type !== 'LOGIN') return td(`loginEvent_${type}`, type);
    const method = methodWords(event.method, translator) || '-';
    return t(isFailedEvent(event) ? 'secActivityFailed' : 'secActivitySignIn', { method });
  };
}
