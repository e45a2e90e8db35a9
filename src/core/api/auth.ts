import { api, hasTokens } from '../request';
import type { SessionBootstrap } from '../sessionTypes';
import { TokenVault } from '../vault';
import { post } from './calls';

/** A code is on its way and has to be typed in before there is a session. */
export interface SignInChallenge {
  challenge_id: string;
  expires_in?: number;
  verification_channel?: string;
}

export interface SignUpInput {
  phone_e164: string;
  [field: string]: unknown;
}

type SignedIn = SessionBootstrap & { access_token: string; refresh_token: string };

const ANONYMOUS = { anonymous: true };

async function device() {
  return { fingerprint: await TokenVault.deviceId(), name: 'Velmora android', platform: 'android' };
}

async function signIn(path: string, body: object): Promise<SignedIn> {
  const answer = await post<SignedIn>(path, { ...body, device: await device() }, ANONYMOUS);
  await TokenVault.save(answer.access_token, answer.refresh_token);
  return answer;
}

export const AuthApi = {
  logoutAll: () => post('/auth/mobile/logout-all', undefined, { stepUpIfGranted: 'SIGN_OUT_EVERYWHERE' }),
  async register(input: SignUpInput): Promise<SessionBootstrap | SignInChallenge> {
    const body = { ...input, phone: input.phone_e164 };
    const answer = await post<SessionBootstrap | SignInChallenge>('/public/accounts', body, ANONYMOUS);
    if (hasTokens(answer)) await TokenVault.save(answer.access_token, answer.refresh_token);
    return answer;
  },

  passwordLogin: (phone: string, password: string) =>
    signIn('/auth/mobile/password-login', { phone, phone_e164: phone, password }),

  forgotPassword: (phone: string, channel: string) =>
    post<SignInChallenge>('/auth/mobile/password/forgot', { phone, phone_e164: phone, channel }, ANONYMOUS),

  resetPassword: (phone: string, challenge_id: string, code: string, password: string) =>
    signIn('/auth/mobile/password/reset', {
      phone,
      phone_e164: phone,
      challenge_id,
      code,
      password,
      password_confirmation: password,
    }),

  requestOtp: (phone_e164: string, channel?: string) =>
    post<SignInChallenge>(
      '/auth/mobile/otp/request',
      { phone_e164, channel: channel || undefined },
      ANONYMOUS,
    ),

  verifyOtp: (challenge_id: string, phone_e164: string, code: string) =>
    signIn('/auth/mobile/otp/verify', { challenge_id, phone_e164, code }),

  requestEmailVerification: () => post<{ sent?: boolean }>('/me/email/verification'),

  session: () => api<SessionBootstrap>('/auth/mobile/session'),

  /** The phone forgets its tokens even when the server cannot be told. */
  async logout(): Promise<void> {
    try {
      const refresh_token = await TokenVault.refresh();
      await post('/auth/mobile/logout', { refresh_token }, { idempotent: false });
    } finally {
      await TokenVault.clear();
    }
  },
};
