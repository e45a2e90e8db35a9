/*
 * Keeps, for one box, the phones people sign in from and a log of sign-in events, newest first.
 * The middleware lets the sign-in route answer first, then uses the request body and the response
 * status to tell a success from a failure or a block. Only a success adds a device or refreshes
 * it; a refused try leaves an event alone. The log can also be written directly through remember,
 * which then falls back on the device of the current session.
 */
import type { MiddlewareHandler } from 'hono';
import { type Box, slice } from './box';
import type { Call, Env } from './http';
import { type User, userByPhone } from './people';
import { type Session, sessionIn, sessions } from './tokens';

interface Device {
  readonly id: string;
  readonly userId: string;
  readonly fingerprint: string;
  name: string;
  platform: string;
  model: string | null;
  os_version: string | null;
  app_version: string | null;
  readonly first_seen_at: string;
  last_seen_at: string;
  last_auth_method: string | null;
}

interface LoginEvent {
  readonly id: string;
  readonly userId: string;
  readonly occurred_at: string;
  readonly event_type: string;
  readonly outcome: 'SUCCESS' | 'FAILED' | 'BLOCKED';
  readonly method: string | null;
  readonly device_id: string | null;
  readonly device_name: string | null;
  readonly platform: string | null;
  readonly app_version: string | null;
  readonly country_code: string;
  readonly masked_ip: string;
  readonly new_device: boolean;
  readonly anomaly_flags: readonly string[];
}

const devices = slice<Device[]>('devices', () => []);
export const loginEvents = slice<LoginEvent[]>('loginEvents', () => []);

/**
 * Person and fingerprint together identify a device, so one phone used by two people has two
 * records.
 */
export const deviceOf = (box: Box, { userId, device }: Pick<Session, 'userId' | 'device'>) =>
  devices(box).find((each) => each.userId === userId && each.fingerprint === device);

/** The phones on which the person is signed in. */
export const signedInDevices = (box: Box, user: User): Device[] =>
  devices(box).filter(({ userId, fingerprint }) =>
    sessions(box).some(
      (session) => session.userId === userId && session.device === fingerprint && userId === user.id,
    ),
  );

interface Happening {
  readonly type: string;
  readonly outcome?: LoginEvent['outcome'];
  readonly method?: string;
  readonly device?: Partial<Device>;
  readonly isNew?: boolean;
}

/**
 * Device fields are copied into the event, so an entry keeps the name the phone had then. Adding
 * at the front keeps the log newest first.
 */
export function remember(call: Call, user: User, happening: Happening): void {
  const { type, outcome = 'SUCCESS', method = null, isNew = false } = happening;
  const { box } = call.var;
  const session = sessionIn(call);
  // A device handed in wins over the session's; with neither, the device columns are null.
  const device = happening.device ?? (session && deviceOf(box, session));
  loginEvents(box).unshift({
    id: box.id('event'),
    userId: user.id,
    occurred_at: box.time(),
    event_type: type,
    outcome,
    method,
    device_id: device?.id ?? null,
    device_name: device?.name ?? null,
    platform: device?.platform ?? null,
    app_version: call.req.header('X-App-Version') ?? null,
    country_code: 'CM',
    masked_ip: '41.202.xxx.xxx',
    new_device: isNew,
    anomaly_flags: outcome === 'BLOCKED' ? ['TOO_MANY_ATTEMPTS'] : [],
  });
}

const SIGN_INS: Readonly<Record<string, string>> = {
  '/auth/mobile/password-login': 'PASSWORD',
  '/auth/mobile/otp/verify': 'ONE_TIME_CODE',
  '/auth/mobile/password/reset': 'PASSWORD_RESET',
};

/** Every try to sign in leaves its trace, whatever came of it. */
export const loginHistory =
  (base: string): MiddlewareHandler<Env> =>
  async (c, next) => {
    // The base is cut off by length, so it must be exactly the prefix of the mounted routes. Paths
    // not in the table give undefined and leave no event.
    const method = SIGN_INS[c.req.path.slice(base.length)];
    await next();
    if (!method) return;
    // Hono keeps a body it has read, so it can be read again after the route. A body that is not
    // JSON becomes an empty object and ends at the check for a device below.
    const { phone_e164, device } = (await c.req.json().catch(() => ({}))) as SignInBody;
    const user = userByPhone(c.var.box, phone_e164 ?? '');
    if (!user || !device) return;

    // Must come before addDevice, or every phone would look known and isNew would never be true.
    const known = deviceOf(c.var.box, { userId: user.id, device: device.fingerprint });
    if (c.res.ok) {
      const seen = known ?? addDevice(c, user, device);
      Object.assign(seen, { last_seen_at: c.var.box.time(), last_auth_method: method });
      remember(c, user, { type: 'LOGIN', method, device: seen, isNew: !known });
    } else {
      // A 401 is logged as FAILED without flags, a 429 as BLOCKED with TOO_MANY_ATTEMPTS.
      const outcome = c.res.status === 429 ? 'BLOCKED' : 'FAILED';
      remember(c, user, { type: 'LOGIN', method, outcome, device: known ?? device, isNew: !known });
    }
  };

interface SignInBody {
  readonly phone_e164?: string;
  readonly device?: { readonly fingerprint: string; readonly name: string; readonly platform: string };
}

/**
 * Stores the device without a sign-in method; the middleware fills that in right after a
 * successful sign-in.
 */
function addDevice(call: Call, user: User, device: NonNullable<SignInBody['device']>): Device {
  const { box } = call.var;
  const header = (name: string) => call.req.header(name) ?? null;
  const added: Device = {
    id: box.id('device'),
    userId: user.id,
    ...device,
    model: header('X-Device-Model'),
    os_version: header('X-OS-Version'),
    app_version: header('X-App-Version'),
    first_seen_at: box.time(),
    last_seen_at: box.time(),
    last_auth_method: null,
  };
  devices(box).push(added);
  return added;
}
