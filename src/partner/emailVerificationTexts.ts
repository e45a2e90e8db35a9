import type { EmailVerification } from '@/auth/useEmailVerification';

/** What a partner's account says of the proof that an e-mail address is theirs. */
export const EMAIL_VERIFICATION_TEXTS = {
  idle: 'portalEmailVerify',
  busy: 'portalEmailSending',
  sent: 'portalEmailSent',
  error: 'portalEmailRetry',
} as const satisfies Record<EmailVerification, string>;
