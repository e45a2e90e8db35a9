import type { LoginEventRecord } from '@/core/api/account';
import { useTranslation } from '@/i18n/useTranslation';
import { isFailedEvent } from './loginActivity';

/** "MOBILE_OTP" reads "mobile otp". */
export const methodWords = (method?: string | null): string =>
  (method ?? '').replaceAll('_', ' ').toLowerCase();

/** Gives the title of an event of the sign-in history. */
export function useLoginEventLabel(): (event: LoginEventRecord) => string {
  const { t, td } = useTranslation();
  return (event) => {
    const type = (event.event_type ?? '').toUpperCase();
    if (type && type !== 'LOGIN') return td(`loginEvent_${type}`, type);
    const method = methodWords(event.method) || '-';
    return t(isFailedEvent(event) ? 'secActivityFailed' : 'secActivitySignIn', { method });
  };
}
