import { useState } from 'react';
import { AuthApi } from '@/core/api/auth';
import { useSession } from '@/core/session';

export type EmailVerification = 'idle' | 'busy' | 'sent' | 'error';

/** Asks for the message with which a person proves that an e-mail address is theirs. */
export function useEmailVerification() {
  const email = useSession(({ bootstrap }) => bootstrap?.user.email);
  // Of the address that it was asked for: another one has had no message yet.
  const [asked, setAsked] = useState<{ email: typeof email; state: EmailVerification } | null>(null);
  const state = asked && asked.email === email ? asked.state : 'idle';
  const isDone = state === 'busy' || state === 'sent';
  const send = async () => {
    if (isDone) return;
    setAsked({ email, state: 'busy' });
    const answer = await AuthApi.requestEmailVerification().catch(() => null);
    setAsked({ email, state: answer?.sent === true ? 'sent' : 'error' });
  };
  return { state, isDone, send };
}
