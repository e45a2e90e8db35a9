import { useState } from 'react';
import { AuthApi } from '@/core/api/auth';

export type EmailVerification = 'idle' | 'busy' | 'sent' | 'error';

/** Asks for the message with which a person proves that an e-mail address is theirs. */
export function useEmailVerification() {
  const [state, setState] = useState<EmailVerification>('idle');
  const isDone = state === 'busy' || state === 'sent';
  const send = async () => {
    if (isDone) return;
    setState('busy');
    const answer = await AuthApi.requestEmailVerification().catch(() => null);
    setState(answer?.sent === true ? 'sent' : 'error');
  };
  return { state, isDone, send };
}
