import { Hono } from 'hono';
import { nullable, oneOf, optional, phone, read, text } from '../check';
import { sendCode, spendCode } from '../codes';
import { type Env, found, Refusal } from '../http';
import { remember } from '../loginHistory';
import { userByPhone } from '../people';
import { REFUSALS } from '../refusals';
import { device, sessionDocument, signIn } from '../signIn';
import { closeSession, refreshSession, sessionIn } from '../tokens';
import { countTry } from '../tries';

export const sessionArea = new Hono<Env>()
  .post('/auth/mobile/password-login', async (c) => {
    const body = await read(c, { phone, phone_e164: phone, password: text, device });
    const { box } = c.var;
    const user = userByPhone(box, body.phone);
    const refusal = new Refusal(401, 'INVALID_CREDENTIALS', REFUSALS.wrongPassword);
    countTry(box, `password ${body.phone}`, user?.password === body.password, refusal);
    return c.json({ data: signIn(box, found(user), body.device) });
  })
  .post('/auth/mobile/otp/request', async (c) => {
    const body = await read(c, { phone_e164: phone, channel: optional(oneOf('whatsapp', 'sms')) });
    return c.json({ data: sendCode(c.var.box, 'sign-in', body.phone_e164) });
  })
  .post('/auth/mobile/otp/verify', async (c) => {
    const body = await read(c, { challenge_id: text, phone_e164: phone, code: text, device });
    const { box } = c.var;
    spendCode(box, 'sign-in', body.phone_e164, body.challenge_id, body.code);
    const user = found(userByPhone(box, body.phone_e164), 'Account');
    user.phone_verified_at ??= box.time();
    return c.json({ data: signIn(box, user, body.device) });
  })
  .post('/auth/mobile/refresh', async (c) => {
    const body = await read(c, { refresh_token: text, device_fingerprint: text });
    const tokens = refreshSession(c.var.box, body.refresh_token);
    if (!tokens) throw new Refusal(401, 'INVALID_REFRESH_TOKEN', 'The session has ended.');
    return c.json({ data: tokens });
  })
  .get('/auth/mobile/session', (c) => c.json({ data: sessionDocument(c.var.box, c.var.user) }))
  .post('/auth/mobile/logout', async (c) => {
    await read(c, { refresh_token: nullable(text) });
    const session = sessionIn(c);
    if (session) {
      remember(c, c.var.user, { type: 'LOGOUT' });
      closeSession(c.var.box, session);
    }
    return c.body(null, 204);
  });
