/*
 * Takes a payment for a proposal through its life: creation, start, retry, receipt and refund, and
 * tells how the purchase stands. The payments module makes the changes; the routes here check the
 * request, find the record among the caller's own and shape the answer. Creation and start are
 * separate calls for a first payment, while a retry does both at once.
 */
import { Hono } from 'hono';
import { number, oneOf, phone, read, text } from '../check';
import { byId, type Call, type Env, page, Refusal } from '../http';
import { mine, newestFirst } from '../market/mine';
import { createPayment, initiate, type Payment, payments, purchaseOf, refund } from '../market/payments';
import { policies } from '../market/policies';
import { proposals } from '../market/proposals';
import { requireStepUp } from '../stepUp';
import { text as says, spoken } from '../text';

const REFUND_REASONS = [
  'COVER_NOT_NEEDED',
  'DUPLICATE_PAYMENT',
  'WRONG_AMOUNT',
  'POLICY_NOT_ISSUED',
  'OTHER',
] as const;

/**
 * Limited to the caller's own payments, so the routes that start here need no further check of
 * ownership.
 */
const asked = (c: Call): Payment => byId(mine(c, payments(c.var.box)), c.req.param('id'), 'Payment');

/**
 * The outside world calls a proposal an application, which is the word used when none is found.
 */
const applicationOf = (c: Call, id: string) => byId(mine(c, proposals(c.var.box)), id, 'Application');

/**
 * A missing header is undefined and so differs from any key in the body; it is refused as well.
 */
function checkKey(c: Call, key: string): void {
  if (key === c.req.header('Idempotency-Key')) return;
  throw new Refusal(422, 'IDEMPOTENCY_KEY_MISMATCH', 'The key in the body and in the header differ.');
}

/**
 * The key and the customer's id stay out of the answer. Only failed and succeeded payments offer
 * an action; any other status gets an empty list.
 */
function shown({ key, customer_id, ...payment }: Payment) {
  const actions = { FAILED: ['retry'], SUCCEEDED: ['refund'] } as Record<string, string[] | undefined>;
  return { ...payment, allowed_actions: actions[payment.status] ?? [] };
}

export const paymentsArea = new Hono<Env>()
  .post('/payments', async (c) => {
    const body = await read(c, {
      proposal_id: text,
      provider: oneOf('mtn_momo', 'orange_money'),
      payer_phone_e164: phone,
      idempotency_key: text,
    });
    const { proposal_id, idempotency_key: key, ...order } = body;
    checkKey(c, key);
    // Must be asked before createPayment, since the key would be known afterwards. It lets the
    // lost answer below happen once: a first request from a number ending in 6 gets a network
    // error, and a repeat with the same key gets the payment.
    const known = payments(c.var.box).some((payment) => payment.key === key);
    const payment = createPayment(c.var.box, applicationOf(c, proposal_id), { ...order, key });
    // The payment exists; the phone never hears of it.
    if (!known && order.payer_phone_e164.endsWith('6')) return Response.error();
    return c.json({ data: shown(payment) }, 201);
  })
  .post('/payments/:id/initiate', (c) => {
    const payment = asked(c);
    initiate(c.var.box, payment);
    return c.json({ data: shown(payment) });
  })
  .get('/payments/:id', (c) => c.json({ data: shown(asked(c)) }))
  .get('/mobile/payments', (c) => page(c, newestFirst(mine(c, payments(c.var.box))).map(shown)))
  .get('/mobile/payments/:id', (c) => c.json({ data: shown(asked(c)) }))
  .post('/mobile/payments/:id/retry', (c) => {
    const { status, proposal_id, provider, payer_phone_e164 } = asked(c);
    if (status !== 'FAILED')
      throw new Refusal(
        409,
        'INVALID_STATE',
        says('Only a failed payment can be tried again.', 'Seul un paiement échoué peut être relancé.'),
      );
    const { box } = c.var;
    // Without a header a fresh key is drawn, so that the retry is not taken for a repeat of an
    // earlier request.
    const key = c.req.header('Idempotency-Key') ?? box.id('retry');
    // Provider and phone are taken over from the failed payment. The answer shows the payment that
    // createPayment returns, so its id can differ from the one in the path.
    const payment = createPayment(box, applicationOf(c, proposal_id), { provider, payer_phone_e164, key });
    initiate(box, payment);
    return c.json({ data: shown(payment) });
  })
  .get('/mobile/payments/:id/receipt', (c) => {
    const payment = asked(c);
    // A receipt remains available while a refund is pending and after it is done, because the
    // money was once received.
    if (!['SUCCEEDED', 'REFUND_PENDING', 'REFUNDED'].includes(payment.status)) {
      throw new Refusal(
        404,
        'NOT_FOUND',
        says('There is no receipt for this payment.', "Il n'y a pas de reçu pour ce paiement."),
      );
    }
    // Either record may be missing, so both are sought without a refusal; the fields below take
    // the proposal first, then the policy, then null.
    const proposal = proposals(c.var.box).find(({ id }) => id === payment.proposal_id);
    const policy = policies(c.var.box).find(({ id }) => id === payment.policy_id);
    // The receipt number is the payment's place in the list: index 0 gives REC-000001 and index 41
    // gives REC-000042. It stays the same only while payments are neither removed nor reordered.
    return c.json({
      data: {
        id: payment.id,
        receipt_number: `REC-${String(payments(c.var.box).indexOf(payment) + 1).padStart(6, '0')}`,
        reference: payment.provider_reference,
        issued_at: payment.updated_at,
        confirmed_at: payment.updated_at,
        requested_at: payment.created_at,
        amount_minor: payment.amount_minor,
        provider: payment.provider,
        payer_phone_e164: payment.payer_phone_e164,
        status: payment.status,
        download_url: c.var.box.url(`/public/files/receipt-${payment.id}.pdf`),
        payer_name: c.var.user.full_name,
        product_name: proposal?.product_name ?? policy?.product_name ?? null,
        carrier_name: proposal?.carrier_name ?? policy?.carrier_name ?? null,
        carrier_id: proposal?.offer.carrier_id ?? policy?.carrier_id ?? null,
        carrier_logo_url: proposal?.carrier_logo_url ?? policy?.carrier_logo_url ?? null,
        policy_id: payment.policy_id,
        policy_number: policy?.policy_number ?? null,
        proposal_id: payment.proposal_id,
      },
    });
  })
  .post('/mobile/payments/:id/refunds', async (c) => {
    const { idempotency_key, amount_minor } = await read(c, {
      reason: text,
      notes: text,
      reason_code: oneOf(...REFUND_REASONS),
      amount_minor: number,
      idempotency_key: text,
    });
    checkKey(c, idempotency_key);
    // The step-up comes before the payment is looked up, so a caller without it learns nothing
    // about the payment.
    requireStepUp(c, 'PAYMENT_REFUND_REQUEST');
    const payment = asked(c);
    // Only the full amount can be refunded: for a payment of 10000, a request for 9999 is refused.
    // So is one for a payment whose refund is already pending or done.
    if (payment.status !== 'SUCCEEDED' || amount_minor !== payment.amount_minor) {
      throw new Refusal(
        422,
        'NOT_REFUNDABLE',
        says('This amount cannot be refunded.', 'Ce montant ne peut pas être remboursé.'),
        {
          amount_minor: ['Wrong.'],
        },
      );
    }
    refund(c.var.box, payment);
    return c.json({ data: { status: 'REQUESTED', amount_minor } }, 201);
  })
  .get('/mobile/purchases/:id/status', (c) => {
    // The id of a purchase is that of its proposal; payment and policy are reached from there.
    const proposal = applicationOf(c, c.req.param('id'));
    const { status, payment } = purchaseOf(c.var.box, proposal);
    const policy = policies(c.var.box).find(({ id }) => id === proposal.policy_id);
    // The policy is null until one is found for the proposal. The outer dates of cover come from
    // the terms of the proposal, so they can be shown before that.
    return c.json({
      data: {
        status,
        payment: { id: payment.id },
        policy: policy
          ? {
              id: policy.id,
              policy_number: policy.policy_number,
              status: policy.status,
              coverage_starts_at: policy.coverage_starts_at,
              coverage_ends_at: policy.coverage_ends_at,
              certificate_number: policy.certificate_number,
            }
          : null,
        product_name: spoken(c, proposal.product_name),
        carrier_name: proposal.carrier_name,
        coverage_starts_at: proposal.terms_snapshot.coverage_starts_at,
        coverage_ends_at: proposal.terms_snapshot.coverage_ends_at,
      },
    });
  });
