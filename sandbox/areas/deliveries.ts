import { Hono } from 'hono';
import { phone, read, text } from '../check';
import { CODE } from '../codes';
import { type Call, type Env, found, Refusal } from '../http';
import { changeDelivery, deliveryOf, policyOfDelivery } from '../market/deliveries';
import { mine } from '../market/mine';
import { spoken } from '../text';

function asked(c: Call) {
  const policy = found(mine(c, [policyOfDelivery(c.var.box, c.req.param('id') ?? '')])[0], 'Delivery');
  return { policy, delivery: found(deliveryOf(c.var.box, policy)) };
}

function shown(c: Call) {
  const { delivery } = asked(c);
  const timeline = delivery.timeline.map(({ label, complete }) => ({
    label: spoken(c.var.user, label),
    complete,
  }));
  return c.json({ data: { ...delivery, timeline } });
}

export const deliveriesArea = new Hono<Env>()
  .get('/mobile/deliveries/:id', shown)
  .put('/mobile/deliveries/:id/address', async (c) => {
    const address = await read(c, {
      recipient_name: text,
      phone_e164: phone,
      address_line: text,
      city: text,
    });
    const { policy, delivery } = asked(c);
    if (delivery.status !== 'PREPARING') {
      throw new Refusal(409, 'ALREADY_SENT', 'The sticker is already on its way.');
    }
    changeDelivery(c.var.box, policy, { address });
    return shown(c);
  })
  .post('/mobile/deliveries/:id/confirm', async (c) => {
    const { otp } = await read(c, { otp: text });
    if (otp !== CODE) throw new Refusal(422, 'INVALID_OTP', 'Wrong code.', { otp: ['Wrong code.'] });
    changeDelivery(c.var.box, asked(c).policy, { receivedAt: c.var.box.time() });
    return shown(c);
  });
