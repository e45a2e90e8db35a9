import { Hono } from 'hono';
import { slice } from '../box';
import { nullable, phone, read, shape, text } from '../check';
import { type Env, Refusal } from '../http';
import { type User, userByPhone } from '../people';
import { closeSession, openSession, refreshSession, sessionOf } from '../tokens';

/** Every one-time code of the sandbox. */
const CODE = '123456';
const CODE_MS = 300_000;

interface Challenge {
  readonly id: string;
  readonly phone: string;
  readonly until: number;
}

const challenges = slice<Challenge[]>('challenges', () => []);

const device = shape({ fingerprint: text, name: text, platform: text });

function bootstrap(user: User) {
  const { full_name, phone_e164, email, email_verified_at, phone_verified_at, workspaces } = user;
  const contacts_verified = Boolean(email_verified_at && phone_verified_at);
  return {
    user: { full_name, phone_e164, email, email_verified_at, phone_verified_at, contacts_verified },
    workspaces,
  };
}

export const sessionArea = new Hono<Env>()
  .post('/auth/mobile/password-login', async (c) => {
    const body = await read(c, { phone, phone_e164: phone, password: text, device });
    const user = userByPhone(c.var.box, body.phone);
    if (user?.password !== body.password) {
      throw new Refusal(401, 'INVALID_CREDENTIALS', 'The phone number or password is incorrect.');
    }
    return c.json({
      data: { ...bootstrap(user), ...openSession(c.var.box, user, body.device.fingerprint) },
    });
  })
  .post('/auth/mobile/otp/request', async (c) => {
    const body = await read(c, { phone_e164: phone, channel: (value) => value as string | undefined });
    const { box } = c.var;
    const challenge = { id: box.id('challenge'), phone: body.phone_e164, until: box.now() + CODE_MS };
    challenges(box).push(challenge);
    return c.json({
      data: { challenge_id: challenge.id, expires_in: CODE_MS / 1000, verification_channel: 'PHONE' },
    });
  })
  .post('/auth/mobile/otp/verify', async (c) => {
    const body = await read(c, { challenge_id: text, phone_e164: phone, code: text, device });
    const { box } = c.var;
    const challenge = challenges(box).find(
      ({ id, phone }) => id === body.challenge_id && phone === body.phone_e164,
    );
    const user = userByPhone(box, body.phone_e164);
    if (!challenge || !user || body.code !== CODE) throw new Refusal(422, 'INVALID_OTP', 'Wrong code.');
    if (challenge.until <= box.now()) throw new Refusal(422, 'OTP_EXPIRED', 'The code has expired.');
    return c.json({ data: { ...bootstrap(user), ...openSession(box, user, body.device.fingerprint) } });
  })
  .post('/auth/mobile/refresh', async (c) => {
    const body = await read(c, { refresh_token: text, device_fingerprint: text });
    const tokens = refreshSession(c.var.box, body.refresh_token);
    if (!tokens) throw new Refusal(401, 'INVALID_REFRESH_TOKEN', 'The session has ended.');
    return c.json({ data: tokens });
  })
  .get('/auth/mobile/session', (c) => c.json({ data: bootstrap(c.var.user) }))
  .post('/auth/mobile/logout', async (c) => {
    await read(c, { refresh_token: nullable(text) });
    const session = sessionOf(c.var.box, bearer(c.req.header('Authorization')));
    if (session) closeSession(c.var.box, session);
    return c.body(null, 204);
  });

export const bearer = (header: string | undefined) => header?.replace(/^Bearer /, '');
