/*
 * Serves a broker firm the money side of its sales: commissions, statements, receivables and
 * production, together with its compliance items and marketplace publications. Commission lines
 * come from one helper and take three shapes: a ledger row for the firm's people, an accrual for
 * finance, and a receivable for what is still unpaid. These are computed on each request; only the
 * publication route changes anything stored.
 */
import { Hono } from 'hono';
import { flag, read } from '../check';
import { byId, type Call, type Env, page } from '../http';
import { clientsOf } from '../market/clients';
import { type CommissionLine, commissionsOf, statementsOf } from '../market/commissions';
import { complianceOf, publications, setPublished } from '../market/firm';
import { policies } from '../market/policies';
import { partnerOf } from '../partner';
import { pdf } from '../pdf';
import { people } from '../people';
import { francs, spoken } from '../text';

const DAY_MS = 86_400_000;
/** An insurer hands over what has vested within a month. */
const DUE_AFTER_MS = 30 * DAY_MS;

const linesOf = (c: Call) => commissionsOf(c.var.box, partnerOf(c, 'BROKER'));

/** What the firm's people read; what was paid of a line stands in the finance ledger alone. */
function ledgerRow(c: Call, line: CommissionLine) {
  // The fields named here are kept out of the rest, and so out of the reply; the producer's id
  // returns below under another name. A field newly added to a commission line is sent to the
  // firm's people unless it's named here too.
  const { partner_id, paid_minor, clawed_back_minor, producer_user_id, ...row } = line;
  const { box } = c.var;
  // An empty reason passes through as it is, and a producer who isn't among the people gets a null
  // name, so neither fails the row.
  return {
    ...row,
    basis: spoken(c, row.basis),
    reason: row.reason && spoken(c, row.reason),
    product_name: spoken(c, row.product_name),
    producer_id: producer_user_id,
    producer_name: people(box).find(({ id }) => id === producer_user_id)?.full_name ?? null,
  };
}

/** Finance keeps no estimates. */
const isEarned = ({ status }: CommissionLine) => status !== 'ESTIMATED';

/**
 * Vesting, availability and payability share one date. The vested amount is all or nothing: the
 * full amount once that date is set, otherwise 0.
 */
const accrual = (line: CommissionLine) => ({
  id: line.id,
  amount_minor: line.amount_minor,
  status: line.status,
  created_at: line.sale_at,
  earned_at: line.accrued_at,
  vests_at: line.available_at,
  available_at: line.available_at,
  payable_at: line.available_at,
  paid_at: line.paid_at,
  paid_minor: line.paid_minor,
  clawed_back_minor: line.clawed_back_minor,
  vested_minor: line.available_at ? line.amount_minor : 0,
  rule_version: line.rule_version,
  source_type: 'POLICY',
  source_id: line.policy_id,
});

function receivables(c: Call) {
  // A line stays listed until it's paid in full, with the remainder as its amount: 50,000 with
  // 20,000 paid is shown as 30,000.
  return linesOf(c)
    .filter(({ status, amount_minor, paid_minor }) => status === 'AVAILABLE' && paid_minor < amount_minor)
    .map((line) => {
      // The period runs from availability, or from the sale if that date is missing. A line
      // available on 2 March at 08:00 UTC is due on 1 April at 08:00 UTC.
      const due = Date.parse(line.available_at ?? line.sale_at) + DUE_AFTER_MS;
      // The id is derived from the commission's, so it stays the same between requests without
      // being stored. The due date shows the UTC day alone, while the status compares the exact
      // moment.
      return {
        id: line.id.replace('commission', 'receivable'),
        customer_name: line.customer_name,
        policy_id: line.policy_id,
        policy_number: line.policy_number,
        label: line.carrier_name,
        amount_minor: line.amount_minor - line.paid_minor,
        due_at: new Date(due).toISOString().slice(0, 10),
        status: due < c.var.box.now() ? 'OVERDUE' : 'DUE',
      };
    });
}

/** A broker firm's sales, and the money that it earned with them. */
export const brokerLedgerArea = new Hono<Env>()
  .get('/mobile/partner/broker/commissions', (c) => {
    // The payment date is left out of statements here; the statements route sends them whole.
    const statements = statementsOf(c.var.box, partnerOf(c, 'BROKER')).map(({ paid_at, ...each }) => each);
    return c.json({ data: { accruals: linesOf(c).map((line) => ledgerRow(c, line)), statements } });
  })
  .get('/mobile/broker/commission-accruals', (c) => page(c, linesOf(c).filter(isEarned).map(accrual)))
  .get('/mobile/broker/statements', (c) => c.json({ data: statementsOf(c.var.box, partnerOf(c, 'BROKER')) }))
  .get('/mobile/broker/statements/:id', (c) => {
    const statement = byId(statementsOf(c.var.box, partnerOf(c, 'BROKER')), c.req.param('id'), 'Statement');
    return c.json({
      data: { ...statement, approved_by: 'Brigitte Atangana', approved_at: statement.paid_at },
    });
  })
  .get('/finance/partner-statements/:id', (c) => {
    // The search covers the firm's own statements, so the id of another firm's statement isn't
    // found.
    const statement = byId(statementsOf(c.var.box, partnerOf(c, 'BROKER')), c.req.param('id'), 'Statement');
    // These lines are French for every reader, as they don't pass through `spoken`.
    const file = pdf(`Relevé ${statement.statement_number}`, [
      c.var.workspace.tenant_name ?? '',
      `Période : ${statement.period_start} au ${statement.period_end}`,
      `Commissions acquises : ${francs(statement.earned_minor)}`,
      `Versé : ${francs(statement.paid_minor)}`,
      `Solde : ${francs(statement.closing_balance_minor)}`,
    ]);
    return c.body(file, 200, { 'Content-Type': 'application/pdf' });
  })

  .get('/mobile/broker/production', (c) => {
    const { box } = c.var;
    // The map does two jobs: it decides which policies belong to the firm, and it supplies the
    // names. A policy that passes the filter therefore has a customer in the map.
    const names = new Map(clientsOf(box, partnerOf(c, 'BROKER')).map(({ id, full_name }) => [id, full_name]));
    // Newest first, by comparing dates as text, which holds while they share one ISO format.
    // `filter` makes a new array, so sorting it leaves the box's own order alone.
    const sold = policies(box)
      .filter(({ customer_id, issued_at }) => issued_at && names.has(customer_id))
      .sort((a, b) => (b.issued_at ?? '').localeCompare(a.issued_at ?? ''));
    return c.json({
      data: sold.map(
        ({ id, policy_number, customer_id, carrier_name, premium_minor, issued_at, status }) => ({
          id,
          policy_number,
          customer_name: names.get(customer_id),
          carrier_name,
          premium_minor,
          issued_at,
          status,
        }),
      ),
    });
  })
  .get('/mobile/broker/receivables', (c) => c.json({ data: receivables(c) }))
  .get('/mobile/broker/compliance', (c) => {
    // Called for its check alone, since `complianceOf` takes no firm.
    partnerOf(c, 'BROKER');
    const { box } = c.var;
    return c.json({ data: complianceOf(box).map((item) => ({ ...item, label: spoken(c, item.label) })) });
  })
  .get('/mobile/broker/marketplace-publications', (c) => {
    partnerOf(c, 'BROKER');
    const { box } = c.var;
    return c.json({
      data: publications(box).map((each) => ({ ...each, product_name: spoken(c, each.product_name) })),
    });
  })
  .patch('/mobile/broker/marketplace-publications/:id', async (c) => {
    // The check has to come before `setPublished`, which isn't told whose firm is asking.
    partnerOf(c, 'BROKER');
    const { enabled } = await read(c, { enabled: flag });
    const publication = setPublished(c.var.box, c.req.param('id'), enabled);
    return c.json({
      data: { ...publication, product_name: spoken(c, publication.product_name) },
    });
  });
