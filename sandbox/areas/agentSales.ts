/*
 * Covers an agent's earning side: the dashboard, sales and their payment requests, commissions and
 * withdrawals. Each route works for the partner that partnerOf gives for the AGENT role, and the
 * market functions do the selling and the sums. This code checks the input, puts stored texts into
 * the caller's language and leaves internal ids out of commissions and withdrawals.
 */
import { Hono } from 'hono';
import { number, oneOf, phoneAsTyped, read, text } from '../check';
import { type Call, type Env, Refusal } from '../http';
import { clientsOf } from '../market/clients';
import { commissionsOf } from '../market/commissions';
import { portfolioRow, renewalsOf } from '../market/portfolio';
import { createSale, requestPayment, type Sale, saleOf, saleRecord, WARE_NAMES } from '../market/sales';
import { type Withdrawal, withdraw, withdrawable, withdrawalsOf } from '../market/withdrawals';
import { partnerOf } from '../partner';
import { requireStepUp } from '../stepUp';
import { francs, spoken } from '../text';
import { registeredCar } from './assets';

/**
 * Finds the sale among those of the agent's partner, so the id is not enough by itself.
 */
const asked = (c: Call): Sale => saleOf(c.var.box, partnerOf(c, 'AGENT'), c.req.param('id') ?? '');

/**
 * The failure reason is stored as a text in several languages and is put into the caller's; a sale
 * without one keeps its empty value.
 */
function shown(c: Call, sale: Sale) {
  const { payment_failure_reason: reason, ...record } = saleRecord(c.var.box, sale);
  return { ...record, payment_failure_reason: reason && spoken(c, reason) };
}

function withdrawal(c: Call, { partner_id, failure_reason, ...record }: Withdrawal) {
  return { ...record, failure_reason: failure_reason && spoken(c, failure_reason) };
}

export const agentSalesArea = new Hono<Env>()
  .get('/mobile/agent/dashboard', (c) => {
    const { box } = c.var;
    const partner = partnerOf(c, 'AGENT');
    const clients = clientsOf(box, partner);
    // Counts policies and not people: clients with 2, 0 and 1 active policies give 3.
    const covers = clients.reduce((sum, client) => sum + portfolioRow(box, client).active_policies, 0);
    const due = renewalsOf(box, partner).length;
    // Adds up commissions that are not yet settled, disputed ones included. An estimated 5000 and
    // a disputed 2500 give 7500; a line with any other status is left out.
    const pending = commissionsOf(box, partner)
      .filter(({ status }) => ['ESTIMATED', 'ACCRUED', 'DISPUTED'].includes(status))
      .reduce((sum, { amount_minor }) => sum + amount_minor, 0);
    // Values are sent as finished text, the amounts already formatted as francs, so the receiver
    // has nothing to calculate.
    const metrics = [
      { label: 'Clients', value: String(clients.length), tone: 'info' },
      { label: 'Active policies', value: String(covers), tone: 'info' },
      { label: 'Renewals due', value: String(due), tone: 'warning' },
      { label: 'Commission available', value: francs(withdrawable(box, partner)), tone: 'success' },
      { label: 'Commission pending', value: francs(pending), tone: 'info' },
    ];
    return c.json({ data: { metrics } });
  })

  .post('/mobile/agent/sales', async (c) => {
    const order = await read(c, {
      customer_id: text,
      product: oneOf(...WARE_NAMES),
      payment_phone_e164: phoneAsTyped,
    });
    // The car is not part of the order: it is looked up from what is registered for the customer.
    const sale = createSale(c.var.box, {
      ...order,
      partner_id: partnerOf(c, 'AGENT'),
      car: registeredCar(c.var.box, order.customer_id),
    });
    return c.json({ data: shown(c, sale) }, 201);
  })
  .get('/mobile/agent/sales/:id', (c) => c.json({ data: shown(c, asked(c)) }))
  .post('/mobile/agent/sales/:id/payment-request', (c) => {
    // The key is required before anything happens and goes on to requestPayment, which can tell a
    // repeated request by it.
    const key = c.req.header('Idempotency-Key');
    if (!key) throw new Refusal(400, 'IDEMPOTENCY_KEY_REQUIRED', 'This request needs an Idempotency-Key.');
    requestPayment(c.var.box, asked(c), key);
    // The sale is looked up again, so the answer shows it as it stands after the request.
    return c.json({ data: shown(c, asked(c)) });
  })

  .get('/mobile/agent/commissions', (c) => {
    const { box } = c.var;
    // Partner and producer ids stay behind. Basis and product name are put into the caller's
    // language, the reason only where there is one.
    return c.json({
      data: commissionsOf(box, partnerOf(c, 'AGENT')).map(({ partner_id, producer_user_id, ...line }) => ({
        ...line,
        basis: spoken(c, line.basis),
        reason: line.reason && spoken(c, line.reason),
        product_name: spoken(c, line.product_name),
      })),
    });
  })
  .get('/mobile/agent/withdrawals', (c) =>
    c.json({ data: withdrawalsOf(c.var.box, partnerOf(c, 'AGENT')).map((each) => withdrawal(c, each)) }),
  )
  .post('/mobile/agent/withdrawals', async (c) => {
    const order = await read(c, {
      amount_minor: number,
      provider: oneOf('mtn_momo', 'orange_money'),
      destination_phone: phoneAsTyped,
    });
    const partner_id = partnerOf(c, 'AGENT');
    // The step-up comes before the amount is looked at, so a wrong amount without it is answered
    // with the demand for a step-up.
    requireStepUp(c, 'COMMISSION_WITHDRAWAL');
    // Zero and negative amounts stop here; a negative one would otherwise reach withdraw as an
    // order.
    if (order.amount_minor <= 0) {
      throw new Refusal(422, 'VALIDATION_FAILED', 'This amount is not valid.', { amount_minor: ['Wrong.'] });
    }
    return c.json({ data: withdrawal(c, withdraw(c.var.box, { ...order, partner_id })) }, 201);
  });
