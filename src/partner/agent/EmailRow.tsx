import { type EmailVerification, useEmailVerification } from '@/auth/useEmailVerification';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentNavRow } from '@/runtime/portal/AgentNavRow';

const TEXTS = {
  idle: 'portalEmailVerify',
  busy: 'portalEmailSending',
  sent: 'portalEmailSent',
  error: 'portalEmailRetry',
} as const satisfies Record<EmailVerification, string>;

/** Asks for the message that proves the agent's e-mail address. */
export function EmailRow() {
  const { t } = useTranslation();
  const { state, isDone, send } = useEmailVerification();
  return (
    <AgentNavRow
      icon="mail"
      title={t('portalEmailVerification')}
      subtitle={t(TEXTS[state])}
      status="Action Required"
      busy={state === 'busy'}
      chevron={!isDone}
      onPress={isDone ? undefined : send}
    />
  );
}
