/*
 * Confirms sensitive steps with a code sent by SMS and lets users see and end their sessions. A
 * code is requested for a purpose, spent under that same purpose, and turned into a grant that
 * signing out everywhere then asks for. Sessions are ended by replacing the box's list with a
 * filtered one.
 */
import { Hono } from 'hono';
import { read, text } from '../check';
import { sendCode, spendCode } from '../codes';
import { byId, type Env, Refusal } from '../http';
import { deviceOf, loginEvents, remember, signedInDevices } from '../loginHistory';
import { checkPurpose, grantStepUp, requireStepUp } from '../stepUp';
import { spoken } from '../text';
import { sessionIn, sessions } from '../tokens';

export const securityArea = new Hono<Env>()
  .post('/mobile/security/step-up/request', async (c) => {
    const { purpose } = await read(c, { purpose: text });
    // Stands before sendCode, so a purpose refused here causes no message.
    checkPurpose(purpose);
    const { box, user } = c.var;
    // Shows only the last three digits, so a number ending in 111 appears as dots and 111. The
    // no-break spaces keep it on one line.
    const number = `+237\u00a0•••\u00a0•••\u00a0${user.phone_e164.slice(-3)}`;
    return c.json({
      data: {
        ...sendCode(box, `step-up ${purpose}`, user.phone_e164),
        delivery_hint: spoken(c, {
          en: `We sent a code by SMS to ${number}.`,
          fr: `Nous avons envoyé un code par SMS au ${number}.`,
        }),
      },
    });
  })
  .post('/mobile/security/step-up/verify', async (c) => {
    const { challenge_id, purpose, code } = await read(c, { challenge_id: text, purpose: text, code: text });
    const { box, user } = c.var;
    // The label must be built exactly as in the request route, as it ties the code to its purpose.
    // An error here stops the event and the grant below.
    spendCode(box, `step-up ${purpose}`, user.phone_e164, challenge_id, code);
    remember(c, user, { type: 'STEP_UP' });
    return c.json({ data: grantStepUp(c, purpose) });
  })
  .post('/auth/mobile/logout-all', (c) => {
    requireStepUp(c, 'SIGN_OUT_EVERYWHERE');
    const { box, user } = c.var;
    remember(c, user, { type: 'SIGN_OUT_EVERYWHERE' });
    // Drops the user's sessions on all devices, including the one making this call.
    box.state.sessions = sessions(box).filter(({ userId }) => userId !== user.id);
    return c.body(null, 204);
  })
  .get('/mobile/account/devices', (c) => {
    const { box, user } = c.var;
    const session = sessionIn(c);
    const inHand = session && deviceOf(box, session);
    return c.json({
      data: signedInDevices(box, user).map(({ userId, fingerprint, ...device }) => {
        // Without a session there is no device id to compare with, so no device is marked as
        // current.
        const current = device.id === inHand?.id;
        // This very request is a sign of use, so the current device shows the present time instead
        // of the stored one.
        const last_seen_at = current ? box.time() : device.last_seen_at;
        return { ...device, last_seen_at, approx_location: 'Douala', current };
      }),
    });
  })
  .delete('/mobile/account/devices/:id', (c) => {
    const { box, user } = c.var;
    const revoked = byId(signedInDevices(box, user), c.req.param('id'), 'Device');
    // The device in hand is refused, since removing it would end the session that is making the
    // request.
    if (revoked.fingerprint === sessionIn(c)?.device) {
      throw new Refusal(409, 'CURRENT_DEVICE', 'Sign out to end the session of this device.');
    }
    remember(c, user, { type: 'DEVICE_REVOKED', device: revoked });
    // A session goes only if both user and device match, so other people signed in on the same
    // device stay signed in.
    box.state.sessions = sessions(box).filter(
      ({ userId, device }) => userId !== user.id || device !== revoked.fingerprint,
    );
    return c.body(null, 204);
  })
  .get('/me/security/login-activity', (c) =>
    c.json({
      data: loginEvents(c.var.box)
        .filter(({ userId }) => userId === c.var.user.id)
        .map(({ userId, ...event }) => event),
    }),
  );
