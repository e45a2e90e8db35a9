import { randomUuid } from '@/platform/random';
import { secureItems } from '@/platform/secureItems';
import { ApiError } from './apiError';
import { parseJson } from './domain/json';
import { inTurn } from './inTurn';
import { SessionMark } from './sessionMark';

const ACCESS = 'velmora.access_token';
const REFRESH = 'velmora.refresh_token';
const TENANT = 'velmora.tenant_id';
const DEVICE = 'velmora.device_id';
const PENDING_PAYMENT = 'velmora.pending_payment_id';
const GRANT = 'velmora.step_up_grant';

/** A sign-out must not slip between the two steps of a token refresh's last write. */
const tokensInTurn = inTurn();

/** The refresh token first: it brings an app that is killed in between a new access token, and not the other way round. */
async function write(access: string, refresh: string): Promise<void> {
  await secureItems.set(REFRESH, refresh);
  await secureItems.set(ACCESS, access);
}

/** How many sessions have ended. */
let endings = 0;

/** In which session and workspace something was begun. What comes of it later belongs there, and nowhere else. */
export interface Origin {
  readonly session: number;
  readonly tenant: string | null;
}

/** Fails once that session has ended: its late answers, files and changes are not the next person's. */
export function ensureGoesOn({ session }: Pick<Origin, 'session'>): void {
  if (session !== endings) throw new ApiError(401, 'SESSION_EXPIRED', 'Your secure session has expired.');
}

const removeTokens = async () => {
  const items = [ACCESS, REFRESH, TENANT, GRANT];
  await Promise.all([SessionMark.remove(), ...items.map((key) => secureItems.remove(key))]);
  await SessionMark.forget();
};

let deviceIdOnItsWay: Promise<string> | null = null;

/** The tokens, the workspace they are used in, this install's id, and a payment to pick up after a restart. */
export const TokenVault = {
  /** For a sign-in, which also ends the session that was there. */
  save: (access: string, refresh: string) =>
    tokensInTurn(async () => {
      endings += 1;
      // An app that is killed in between must not go on with half of each.
      await SessionMark.remove().catch(() => {});
      await write(access, refresh);
      await SessionMark.set();
    }),
  /** Saves a refreshed pair, unless the token it was got for is no longer the stored one: then false. */
  renew: (used: string, access: string, refresh: string) =>
    tokensInTurn(async () => {
      if ((await secureItems.get(REFRESH)) !== used) return false;
      await write(access, refresh);
      return true;
    }),
  access: () => secureItems.get(ACCESS),
  refresh: () => secureItems.get(REFRESH),
  setTenant: (tenantId: string) => secureItems.set(TENANT, tenantId),
  tenant: () => secureItems.get(TENANT),
  /** Forgets what a session may do. The device id and the pending payment stay. */
  forget: () => tokensInTurn(removeTokens),
  /** Ends the session with it. */
  clear: () =>
    tokensInTurn(() => {
      endings += 1;
      return removeTokens();
    }),
  /** Names the session: another one has another number. */
  session: () => endings,
  /** Of what begins now. */
  origin: async (): Promise<Origin> => ({ session: endings, tenant: await secureItems.get(TENANT) }),
  setPendingPayment: (paymentId: string) => secureItems.set(PENDING_PAYMENT, paymentId),
  pendingPayment: () => secureItems.get(PENDING_PAYMENT),
  clearPendingPayment: () => secureItems.remove(PENDING_PAYMENT),
  /** Made on first use; two first uses at once share one id. */
  deviceId(): Promise<string> {
    deviceIdOnItsWay ??= readOrMakeDeviceId().finally(() => {
      deviceIdOnItsWay = null;
    });
    return deviceIdOnItsWay;
  },
};

async function readOrMakeDeviceId(): Promise<string> {
  const stored = await secureItems.get(DEVICE);
  if (stored) return stored;
  const made = randomUuid();
  await secureItems.set(DEVICE, made);
  return made;
}

/** Proof that the person has just verified one sensitive action. */
export interface StepUpGrant {
  readonly purpose: string;
  readonly expires_at: string;
  readonly grant_token: string;
  readonly [member: string]: unknown;
}

/** Holds one grant: a new one replaces it, and so does asking for another purpose. */
export const StepUpVault = {
  save: (grant: StepUpGrant) => secureItems.set(GRANT, JSON.stringify(grant)),
  /** The held grant when it serves this purpose now. It serves until it expires, not once. */
  async valid(purpose: string): Promise<StepUpGrant | null> {
    const stored = await secureItems.get(GRANT);
    if (!stored) return null;
    const grant = parseJson(stored) as StepUpGrant | null | undefined;
    if (grant?.purpose === purpose && !(Date.parse(grant.expires_at) <= Date.now())) return grant;
    await StepUpVault.clear();
    return null;
  },
  /** Never fails: a full phone says that it could not, and holds the grant no longer. */
  clear: () => secureItems.remove(GRANT).catch(() => {}),
};
