/*
 * Draws one navigation row whose subtitle, busy mark and press all follow the verification hook's
 * state; once that is done, the chevron and the press handler go, so the row can no longer send.
 */
import { useEmailVerification } from '@/auth/useEmailVerification';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentNavRow } from '@/runtime/portal/AgentNavRow';
import { EMAIL_VERIFICATION_TEXTS } from '../emailVerificationTexts';

/** Asks for the message that proves the agent's e-mail address. */
export function EmailRow() {
  const { t } = useTranslation();
  const { state, isDone, send } = useEmailVerification();
  return (
    <AgentNavRow
      icon="mail"
      title={t('portalEmailVerification')}
      subtitle={t(EMAIL_VERIFICATION_TEXTS[state])}
      status="Action Required"
      busy={state === 'busy'}
      chevron={!isDone}
      onPress={isDone ? undefined : send}
    />
  );
}
