/*
 * Opens customer accounts and resets forgotten passwords for people who are not signed in.
 * Registration checks the password and the number, adds the user, and then answers with a session,
 * with nothing or with a code. A reset takes two calls: the first sends a code, the second spends
 * it, sets the password and signs the user in.
 */
import { Hono } from 'hono';
import type { Box } from '../box';
import { oneOf, optional, phone, read, text } from '../check';
import { sendCode, spendCode } from '../codes';
import { type Env, found, Refusal } from '../http';
import { clientByPhone } from '../market/clients';
import { people, type User, userByPhone } from '../people';
import { REFUSALS } from '../refusals';
import { device, signIn } from '../signIn';
import type { Text } from '../text';

const channel = oneOf('whatsapp', 'sms', 'email');
const MIN_PASSWORD = 8;

export const accountsArea = new Hono<Env>()
  .post('/public/accounts', async (c) => {
    const body = await read(c, {
      full_name: text,
      phone,
      phone_e164: phone,
      email: optional(text),
      password: text,
      password_confirmation: text,
      locale: oneOf('en', 'fr'),
      terms_version: text,
      verification_channel: channel,
    });
    checkPassword(body);
    const { box } = c.var;
    // Only a proved number blocks a registration. An account whose number is still unproved is
    // replaced by addCustomer.
    if (userByPhone(box, body.phone)?.phone_verified_at) {
      refuseField('phone_e164', REFUSALS.numberTaken);
    }
    const user = addCustomer(box, body);

    // The last digit of the number chooses the answer, since a server may give any of the three.
    if (body.phone.endsWith('8')) return c.json({ data: signIn(box, user, { fingerprint: 'new' }) }, 201);
    // The account exists by now, but the answer holds neither session nor code.
    if (body.phone.endsWith('9')) return c.json({ data: {} }, 201);
    // Any other last digit gets a code, and the chosen channel is sent back along with it.
    const code = sendCode(box, 'sign-in', body.phone);
    return c.json({ data: { ...code, verification_channel: body.verification_channel } }, 201);
  })
  .post('/auth/mobile/password/forgot', async (c) => {
    const body = await read(c, { phone, phone_e164: phone, channel });
    // The answer must not tell whether the number has an account.
    return c.json({ data: sendCode(c.var.box, 'reset', body.phone) });
  })
  .post('/auth/mobile/password/reset', async (c) => {
    const body = await read(c, {
      phone,
      phone_e164: phone,
      challenge_id: text,
      code: text,
      password: text,
      password_confirmation: text,
      device,
    });
    checkPassword(body);
    const { box } = c.var;
    // The code is spent before the account is looked up and the password changed, so an unknown
    // number does not show until after this step.
    spendCode(box, 'reset', body.phone, body.challenge_id, body.code);
    const user = found(userByPhone(box, body.phone), 'Account');
    user.password = body.password;
    return c.json({ data: signIn(box, user, body.device) });
  });

/**
 * Seven characters are refused and eight pass. Both failures are reported under password, and the
 * first one ends the check because refuseField throws.
 */
function checkPassword(body: { password: string; password_confirmation: string }) {
  if (body.password.length < MIN_PASSWORD) refuseField('password', 'Use at least 8 characters.');
  if (body.password !== body.password_confirmation) refuseField('password', 'The passwords differ.');
}

/**
 * Gives the same words as the general message and as the field's own error. The return type never
 * tells the compiler that nothing after a call runs.
 */
function refuseField(field: string, detail: string | Text): never {
  throw new Refusal(422, 'VALIDATION_FAILED', detail, { [field]: [detail] });
}

type NewCustomer = Pick<User, 'full_name' | 'password'> & { phone: string; email?: string };

const MARKET = { tenant_id: 'tenant-market', tenant_name: 'Velmora', role_code: 'CUSTOMER', permissions: [] };

/**
 * A number that was never proved is free for the next who asks. Whom a partner registered finds their policies.
 */
function addCustomer(box: Box, { full_name, password, phone, email }: NewCustomer): User {
  const id = box.id('user');
  // If a partner already has a client with this number, the user takes over that client's id;
  // otherwise one is made from the new user id.
  const customer_id = clientByPhone(box, phone)?.id ?? `customer-${id}`;
  const user: User = {
    id,
    full_name,
    phone_e164: phone,
    email: email ?? null,
    email_verified_at: null,
    phone_verified_at: null,
    password,
    workspaces: [{ ...MARKET, membership_id: `member-${id}`, customer_id }],
  };
  // Leaves out whoever held the number before, so that a number belongs to one user. The caller
  // must have ruled out a proved holder first.
  box.state.people = [...people(box).filter(({ phone_e164 }) => phone_e164 !== phone), user];
  return user;
}
