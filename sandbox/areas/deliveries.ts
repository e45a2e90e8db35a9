/*
 * Lets customers follow the delivery of their sticker, correct its address and confirm that it
 * arrived. The status divides the two changes: the address can change only while the delivery is
 * PREPARING, and receipt can be confirmed only after that. Both answer with the delivery as the
 * market function left it.
 */
import { Hono } from 'hono';
import { phoneAsTyped, read, text } from '../check';
import { CODE } from '../codes';
import { byId, type Call, type Env, Refusal } from '../http';
import { type Delivery, deliveries, receive, redirect, timelineOf } from '../market/deliveries';
import { mine } from '../market/mine';
import { REFUSALS } from '../refusals';
import { spoken } from '../text';

const asked = (c: Call) => byId(mine(c, deliveries(c.var.box)), c.req.param('id'), 'Delivery');

function shown(c: Call, delivery: Delivery) {
  // Keeps the customer's id out of the answer. The timeline is derived from the delivery, with its
  // labels in the caller's language.
  const { customer_id, ...told } = delivery;
  const timeline = timelineOf(delivery).map((step) => ({ ...step, label: spoken(c, step.label) }));
  return c.json({ data: { ...told, timeline } });
}

const SENT = { en: 'The sticker is already on its way.', fr: 'La vignette est déjà en route.' };
const NOT_SENT = { en: 'The sticker has not left yet.', fr: "La vignette n'est pas encore partie." };

export const deliveriesArea = new Hono<Env>()
  .get('/mobile/deliveries/:id', (c) => shown(c, asked(c)))
  .put('/mobile/deliveries/:id/address', async (c) => {
    const address = await read(c, {
      recipient_name: text,
      phone_e164: phoneAsTyped,
      address_line: text,
      city: text,
    });
    const delivery = asked(c);
    if (delivery.status !== 'PREPARING') throw new Refusal(409, 'ALREADY_SENT', SENT);
    redirect(c.var.box, delivery, address);
    return shown(c, delivery);
  })
  .post('/mobile/deliveries/:id/confirm', async (c) => {
    const { otp } = await read(c, { otp: text });
    const delivery = asked(c);
    // Tested before the code, so even the right code is refused while the sticker has not left.
    if (delivery.status === 'PREPARING') throw new Refusal(409, 'NOT_SENT', NOT_SENT);
    // A wrong code stops here, before receive has changed anything, so the customer can try again.
    if (otp !== CODE) throw new Refusal(422, 'INVALID_OTP', REFUSALS.wrongCode);
    receive(c.var.box, delivery);
    return shown(c, delivery);
  });
