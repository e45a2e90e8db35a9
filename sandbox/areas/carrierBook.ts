/*
 * Serves an insurer its book: products, proposals, policies, payments, partners, settlements and
 * bordereaux. `insurerScope` turns a permission into a test on carrier ids, and the lists are
 * filtered with it; a payment is traced to its carrier through its proposal. Rows are computed
 * from the box on each request, so a change shows up in the next reply. The one thing written here
 * is whether a product is on sale.
 */
import { Hono } from 'hono';
import { flag, read, text } from '../check';
import { byId, type Call, type Env, Refusal } from '../http';
import { insurerScope, isInsurerAdmin, requireStaff } from '../insurerStaff';
import { bordereauxFor } from '../market/bordereaux';
import carriers from '../market/carriers.json';
import { clients, customerName } from '../market/clients';
import { newestFirst } from '../market/mine';
import { productOf } from '../market/offers';
import { doubleCharges, type Payment, payments } from '../market/payments';
import { isInForce, policies } from '../market/policies';
import { policyRow } from '../market/policyRow';
import { isOnSale, setOnSale } from '../market/products';
import { proposalById, proposals } from '../market/proposals';
import { quotes } from '../market/quotes';
import { settlementsOf } from '../market/settlements';
import { dayOf, spoken } from '../text';

const DAY_MS = 86_400_000;

/**
 * Products, partners and the policy list all start from this, so they agree on which policies are
 * the caller's.
 */
export function ownPolicies(c: Call) {
  const owns = insurerScope(c, 'carrier.dashboard.read');
  return newestFirst(policies(c.var.box)).filter(({ carrier_id }) => owns(carrier_id));
}

/**
 * Product and version together make the id, so it's the same on each request and differs between
 * the versions of one product.
 */
const tariff = (product: string, version: number, status: string, effective_from: string) => ({
  id: `tariff-${product}-${version}`,
  version,
  status,
  effective_from,
});

function products(c: Call) {
  const { box } = c.var;
  // Picked once before the loops, so that each line below filters this list and not the whole box.
  const sold = ownPolicies(c).filter(isInForce);
  const owns = insurerScope(c, 'carrier.dashboard.read');
  return carriers
    .filter(({ id }) => owns(id))
    .flatMap((carrier) =>
      carrier.lines.map((line) => {
        const { id, name } = productOf(carrier, line);
        // Both line and carrier must match: a caller may own several carriers that sell the same
        // line, and matching the line alone would count their policies together.
        const here = sold.filter(
          ({ line_code, carrier_id }) => line_code === line && carrier_id === carrier.id,
        );
        // The code joins the first three letters of the carrier's short name with the line: a name
        // starting with 'abc' gives ABC-MOTOR. The status is read from the box when the row is
        // built.
        return {
          id,
          name,
          code: `${carrier.short.slice(0, 3).toUpperCase()}-${line}`,
          version: 3,
          line_code: line,
          status: isOnSale(box, id) ? 'ACTIVE' : 'PAUSED',
          effective_from: '2026-07-01T00:00:00+01:00',
          effective_until: null,
          carrier_name: carrier.name,
          policies_in_force: here.length,
          tariffs: [
            tariff(id, 3, 'APPROVED', '2026-07-01T00:00:00+01:00'),
            tariff(id, 2, 'RETIRED', '2025-01-01T00:00:00+01:00'),
          ],
          can_toggle: isInsurerAdmin(c),
        };
      }),
    );
}

/**
 * A payment belongs to the insurer whose offer its proposal took. The proposal is looked up for
 * each payment in the box before the filter can drop it, so each payment needs one, other
 * insurers' included.
 */
function ownPayments(c: Call): Payment[] {
  const { box } = c.var;
  const owns = insurerScope(c, 'carrier.finance.read');
  return newestFirst(payments(box)).filter(({ proposal_id }) =>
    owns(proposalById(box, proposal_id).offer.carrier_id),
  );
}

/** A payment is compared with the bank's statement of the next day. */
function reconciliation(c: Call, { id, status, updated_at }: Payment) {
  const { box } = c.var;
  // The first payment of a group counts as the proper one and only the later ones as duplicates:
  // of p1, p2 and p3, the last two are flagged.
  const twice = doubleCharges(box).some(({ payment_ids }) => payment_ids.slice(1).includes(id));
  // There is room for one code, so a duplicate that is also waiting for its refund is reported as
  // a duplicate.
  const exception_code = twice ? 'DUPLICATE_PAYMENT' : status === 'REFUND_PENDING' ? 'REFUND_DUE' : null;
  const statement = Date.parse(updated_at) + DAY_MS;
  // Exceptions have to be settled before the status is looked at. Otherwise a duplicate that
  // succeeded would end up reconciled, and a pending refund would be called not applicable.
  if (exception_code) return { reconciliation_status: 'EXCEPTION', exception_code, reconciled_at: null };
  if (status !== 'SUCCEEDED') {
    return { reconciliation_status: 'NOT_APPLICABLE', exception_code, reconciled_at: null };
  }
  // No job moves a payment on; the box's clock decides at each request. One updated on Monday at
  // 10:00 is PENDING until Tuesday at 10:00 and RECONCILED from that moment.
  return statement > box.now()
    ? { reconciliation_status: 'PENDING', exception_code, reconciled_at: null }
    : {
        reconciliation_status: 'RECONCILED',
        exception_code,
        reconciled_at: new Date(statement).toISOString(),
      };
}

/**
 * The ids must equal the `partner_id` of clients, as that is how policies are credited to a firm.
 */
const FIRMS = [
  {
    id: 'tenant-broker',
    name: 'Wouri Courtage',
    type: 'BROKER',
    status: 'ACTIVE',
    licence_number: 'MINFI/0117',
    agreement_number: 'CONV-2024-031',
    agreement_status: 'ACTIVE',
  },
  {
    id: 'tenant-agent',
    name: 'Agence Mbarga',
    type: 'AGENT',
    status: 'ACTIVE',
    licence_number: 'MINFI/0842',
    agreement_number: 'CONV-2025-108',
    agreement_status: 'ACTIVE',
  },
  {
    id: 'tenant-sanaga',
    name: { en: 'Sanaga Advisers', fr: 'Sanaga Conseil' },
    type: 'BROKER',
    status: 'PENDING',
    licence_number: 'MINFI/0265',
    agreement_number: null,
    agreement_status: null,
  },
];

function partners(c: Call) {
  const sold = ownPolicies(c);
  return FIRMS.map((firm) => {
    const served = clients(c.var.box).filter(({ partner_id }) => partner_id === firm.id);
    // A policy is credited to a firm only if the customer was already its client when the policy
    // was created: a client taken on in May doesn't bring along a policy from March. The dates are
    // compared as text, so both must use the same ISO format.
    const placed = sold.filter((policy) =>
      served.some(({ id, created_at }) => id === policy.customer_id && created_at <= policy.created_at),
    );
    const premium_minor = placed.reduce((sum, policy) => sum + policy.premium_minor, 0);
    // A firm that placed nothing stays in the list, with zeros.
    return { ...firm, policies: placed.length, premium_minor };
  });
}

export const carrierBookArea = new Hono<Env>()
  .get('/mobile/partner/carrier/products', (c) => c.json({ data: products(c) }))
  .post('/mobile/partner/carrier/products/:id/status', async (c) => {
    const { active } = await read(c, { active: flag, reason: text });
    requireStaff(c);
    // The search covers the caller's own products, so another insurer's product isn't found at
    // all, before the role comes into question.
    const { id, can_toggle } = byId(products(c), c.req.param('id'), 'Product');
    if (!can_toggle) throw new Refusal(403, 'FORBIDDEN', 'Only an administrator changes what is on sale.');
    setOnSale(c.var.box, id, active);
    // The list is built again because the row found above still holds the status from before the
    // change.
    return c.json({ data: byId(products(c), id) });
  })
  .get('/mobile/partner/carrier/proposals', (c) => {
    const { box } = c.var;
    const owns = insurerScope(c, 'carrier.referrals.read');
    return c.json({
      data: newestFirst(proposals(box))
        .filter(({ offer }) => owns(offer.carrier_id))
        .map((proposal) => ({
          id: proposal.id,
          reference: proposal.proposal_number,
          customer_name: customerName(box, proposal.customer_id),
          product: proposal.product_name,
          line_code: proposal.line_code,
          status: proposal.status,
          quote_status: byId(quotes(box), proposal.quote_id).status,
          premium_minor: proposal.terms_snapshot.total_minor,
          submitted_at: proposal.submitted_at,
          created_at: proposal.created_at,
        })),
    });
  })
  .get('/mobile/partner/carrier/policies', (c) =>
    c.json({ data: ownPolicies(c).map((policy) => policyRow(c.var.box, policy)) }),
  )
  .get('/mobile/partner/carrier/payments', (c) => {
    const { box } = c.var;
    // A payment without a provider's reference is shown under its own id. The reconciliation adds
    // its three fields last, and the summary below counts by them.
    const items = ownPayments(c).map((payment) => ({
      id: payment.id,
      reference: payment.provider_reference ?? payment.id,
      customer_name: customerName(box, payment.customer_id),
      proposal_number: proposalById(box, payment.proposal_id).proposal_number,
      provider: payment.provider.toUpperCase(),
      amount_minor: payment.amount_minor,
      status: payment.status,
      created_at: payment.created_at,
      ...reconciliation(c, payment),
    }));
    const sum = (rows: typeof items) => rows.reduce((total, { amount_minor }) => total + amount_minor, 0);
    const having = (status: string) =>
      items.filter(({ reconciliation_status }) => reconciliation_status === status);
    // The first sum goes by payment status and includes duplicates that succeeded; the second
    // leaves them out. If 10,000 was charged twice a week ago, 20,000 succeeded, 10,000 is
    // reconciled and there is one exception.
    const summary = {
      succeeded_minor: sum(items.filter(({ status }) => status === 'SUCCEEDED')),
      reconciled_minor: sum(having('RECONCILED')),
      unreconciled_count: having('PENDING').length,
      exception_count: having('EXCEPTION').length,
    };
    return c.json({ data: { summary, items } });
  })
  .get('/mobile/partner/carrier/partners', (c) => c.json({ data: partners(c) }))

  .get('/mobile/carrier/settlements', (c) => {
    const { box } = c.var;
    // The list sends a short row, with the net amount renamed and the period put into words; the
    // route for one settlement sends it whole.
    return c.json({
      data: settlementsOf(box, insurerScope(c, 'carrier.finance.read')).map((settlement) => {
        const { id, status, net_amount_minor, period_start } = settlement;
        const day = dayOf(period_start);
        const period = spoken(c, { en: `Week of ${day}`, fr: `Semaine du ${day}` });
        return { id, status, net_payable_minor: net_amount_minor, period };
      }),
    });
  })
  .get('/mobile/carrier/settlements/:id', (c) =>
    c.json({
      data: byId(
        settlementsOf(c.var.box, insurerScope(c, 'carrier.finance.read')),
        c.req.param('id'),
        'Settlement',
      ),
    }),
  )
  .get('/mobile/carrier/bordereaux', (c) =>
    c.json({ data: bordereaux(c).map(({ items, ...bordereau }) => bordereau) }),
  )
  .get('/mobile/carrier/bordereaux/:id', (c) =>
    c.json({ data: byId(bordereaux(c), c.req.param('id'), 'Bordereau') }),
  );

/**
 * Defined below the routes that use it, which works because handlers run only after the module has
 * loaded. The items stay in here: the list route strips them and the route for one bordereau sends
 * them. A missing rejection reason passes through unchanged.
 */
const bordereaux = (c: Call) =>
  bordereauxFor(c.var.box, insurerScope(c, 'carrier.finance.read')).map((bordereau) => ({
    ...bordereau,
    rejection_reason: bordereau.rejection_reason && spoken(c, bordereau.rejection_reason),
  }));
