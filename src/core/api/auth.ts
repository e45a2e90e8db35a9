/*
 * Signs people up, in and out by phone number. Sign-ins share `signIn`, which adds the device to
 * the body and stores both tokens before the caller sees the answer. A code or a password reset
 * first yields a challenge, whose id goes back together with the code. `logout` works with the
 * tokens handed to it, not with those in the vault.
 */
import { ApiError } from '../apiError';
import { api, hasTokens } from '../request';
import type { SessionBootstrap } from '../sessionTypes';
import { askForTokens } from '../tokenRefresh';
import { TokenVault } from '../vault';
import { post, postAnew } from './calls';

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

/**
 * `send` exists for `passwordLogin`, which goes through `postAnew`; the other sign-ins use `post`.
 */
async function signIn(path: string, body: object, send = post): Promise<SignedIn> {
  const answer = await send<SignedIn>(path, { ...body, device: await device() }, ANONYMOUS);
  // Awaited, so a failed write makes the sign-in fail instead of returning a session without
  // stored tokens.
  await TokenVault.save(answer.access_token, answer.refresh_token);
  return answer;
}

/** The session of whoever signs in, up or out. */
export const AuthApi = {
  logoutAll: () => post('/auth/mobile/logout-all', undefined, { stepUpIfGranted: 'SIGN_OUT_EVERYWHERE' }),
  async register(input: SignUpInput): Promise<SessionBootstrap | SignInChallenge> {
    // `phone` stands after the spread and so replaces one in the input: `6` beside `+2376` is sent
    // as `+2376`.
    const body = { ...input, phone: input.phone_e164 };
    const answer = await post<SessionBootstrap | SignInChallenge>('/public/accounts', body, ANONYMOUS);
    // A sign-up may end in a session or in a challenge, and only the session has tokens to store.
    if (hasTokens(answer)) await TokenVault.save(answer.access_token, answer.refresh_token);
    return answer;
  },

  passwordLogin: (phone: string, password: string) =>
    signIn('/auth/mobile/password-login', { phone, phone_e164: phone, password }, postAnew),

  forgotPassword: (phone: string, channel: string) =>
    postAnew<SignInChallenge>(
      '/auth/mobile/password/forgot',
      { phone, phone_e164: phone, channel },
      ANONYMOUS,
    ),

  // The password is sent as its own confirmation, so two typed entries have to be compared before
  // this call.
  resetPassword: (phone: string, challenge_id: string, code: string, password: string) =>
    signIn('/auth/mobile/password/reset', {
      phone,
      phone_e164: phone,
      challenge_id,
      code,
      password,
      password_confirmation: password,
    }),

  // An empty channel becomes undefined and drops out of the JSON body, which leaves the choice to
  // the server.
  requestOtp: (phone_e164: string, channel?: string) =>
    postAnew<SignInChallenge>(
      '/auth/mobile/otp/request',
      { phone_e164, channel: channel || undefined },
      ANONYMOUS,
    ),

  verifyOtp: (challenge_id: string, phone_e164: string, code: string) =>
    signIn('/auth/mobile/otp/verify', { challenge_id, phone_e164, code }),

  requestEmailVerification: () => postAnew<{ sent?: boolean }>('/me/email/verification'),

  session: () => api<SessionBootstrap>('/auth/mobile/session'),

  /** Ends a session whose tokens the phone has forgotten already. */
  async logout(access: string | null, refresh_token: string | null): Promise<void> {
    // Sets its own Authorization header, because the token to end is the one passed in.
    const tell = (token: string | null, refresh: string | null) =>
      post(
        '/auth/mobile/logout',
        { refresh_token: refresh },
        { ...ANONYMOUS, idempotent: false, headers: { Authorization: `Bearer ${token}` } },
      );
    try {
      await tell(access, refresh_token);
    } catch (error) {
      // A second try makes sense only for a 401 with a refresh token at hand. Other failures go to
      // the caller.
      if (!(error instanceof ApiError && error.status === 401 && refresh_token)) throw error;
      const renewed = await askForTokens(refresh_token);
      // Both renewed tokens are used, not the old refresh token. If the refresh was refused,
      // nothing more is sent and `logout` still resolves.
      if (renewed !== 'refused') await tell(renewed.access_token, renewed.refresh_token);
    }
  },
};
