/*
 * Serves a broker firm its dashboard, renewals, clients and sales leads. Handlers take the firm
 * from `partnerOf` and pass it to the lookups, so clients and leads are read per firm. A client
 * goes out as a portfolio row with the money still owed added; a lead goes out with the stages it
 * can move to next. Moving or assigning a lead changes the object that the lookup returned, which
 * is then shown again.
 */
import { Hono } from 'hono';
import { nullable, oneOf, optional, phone, read, text } from '../check';
import { type Call, type Env, Refusal } from '../http';
import { type Client, clientOf, clientsOf, registerClient } from '../market/clients';
import { outstandingTo } from '../market/commissions';
import { complianceOf } from '../market/firm';
import { addActivity, createLead, type Lead, leadOf, leadsOf, moveLead, nextStages } from '../market/leads';
import { isInForce, policies } from '../market/policies';
import { portfolioRow, renewalsOf } from '../market/portfolio';
import { isUnpaid, proposals } from '../market/proposals';
import { memberOf } from '../market/staff';
import { partnerOf } from '../partner';
import { francs } from '../text';

const YEAR_MS = 365 * 86_400_000;

/**
 * A policy counts for the firm because its customer is a client, without a look at who sold it.
 * The set keeps the test cheap for each policy in the box.
 */
const policiesOf = ({ var: { box } }: Call, clients: readonly Client[]) => {
  const served = new Set(clients.map(({ id }) => id));
  return policies(box).filter(({ customer_id }) => served.has(customer_id));
};

function clientRow(c: Call, client: Client) {
  const { box } = c.var;
  // Being unpaid isn't enough to be owed: the status must also contain APPROVED or PAYMENT. The
  // pattern isn't anchored, so a longer status with either word in it matches too.
  const owed = proposals(box).filter(
    (proposal) =>
      proposal.customer_id === client.id && isUnpaid(proposal) && /APPROVED|PAYMENT/.test(proposal.status),
  );
  const row = portfolioRow(box, client);
  // `policies` repeats `active_policies` under a second name, so the reply carries both. A client
  // who owes nothing gets 0.
  return {
    ...row,
    policies: row.active_policies,
    outstanding_minor: owed.reduce((sum, { terms_snapshot }) => sum + terms_snapshot.total_minor, 0),
  };
}

/**
 * The lead is looked up together with the caller's firm, so the routes for a single lead can't
 * skip `partnerOf`.
 */
const asked = (c: Call): Lead => leadOf(c.var.box, partnerOf(c, 'BROKER'), c.req.param('id') ?? '');
/**
 * The next stages are worked out from the lead as it is now, so call this after a change, not
 * before it.
 */
const shownLead = (lead: Lead) => ({ ...lead, next_statuses: nextStages(lead) });

/** A broker's clients and prospects. */
export const brokerClientsArea = new Hono<Env>()
  .get('/mobile/broker/dashboard', (c) => {
    const { box } = c.var;
    const firm = partnerOf(c, 'BROKER');
    const clients = clientsOf(box, firm);
    const sold = policiesOf(c, clients);
    // Policies that aren't issued yet have no date and must be dropped before parsing. The window
    // is the last 365 days by the box's clock, and a policy issued within it counts even if it's
    // no longer in force.
    const year = sold.filter(({ issued_at }) => issued_at && Date.parse(issued_at) > box.now() - YEAR_MS);
    // Counts are numbers while amounts are already formatted text; the reply turns both into
    // strings.
    const metrics = [
      ['Clients', clients.length, 'info'],
      ['Policies in force', sold.filter(isInForce).length, 'success'],
      ['Premium written (12m)', francs(year.reduce((sum, each) => sum + each.premium_minor, 0)), 'info'],
      ['Commission outstanding', francs(outstandingTo(box, firm)), 'info'],
      ['Renewals due', renewalsOf(box, firm).length, 'warning'],
      ['Open compliance items', complianceOf(box).length, 'warning'],
    ];
    return c.json({
      data: { metrics: metrics.map(([label, value, tone]) => ({ label, value: String(value), tone })) },
    });
  })
  .get('/mobile/broker/renewals', (c) => c.json({ data: renewalsOf(c.var.box, partnerOf(c, 'BROKER')) }))
  .get('/mobile/broker/clients', (c) =>
    c.json({ data: clientsOf(c.var.box, partnerOf(c, 'BROKER')).map((client) => clientRow(c, client)) }),
  )
  .get('/mobile/broker/clients/:id', (c) => {
    const client = clientOf(c.var.box, partnerOf(c, 'BROKER'), c.req.param('id'));
    const policies_detail = policiesOf(c, [client]).map(({ id, policy_number, status }) => ({
      id,
      policy_number,
      customer_name: client.full_name,
      status,
    }));
    return c.json({ data: { ...clientRow(c, client), policies_detail } });
  })
  .post('/mobile/broker/clients', async (c) => {
    const { consent_reference, ...person } = await read(c, {
      full_name: text,
      phone_e164: phone,
      city: text,
      consent_reference: text,
    });
    // Firm and producer come from the session. They follow the spread, so nothing in the body can
    // replace them.
    const client = registerClient(c.var.box, {
      ...person,
      partner_id: partnerOf(c, 'BROKER'),
      producer_user_id: c.var.user.id,
    });
    return c.json({ data: clientRow(c, client) }, 201);
  })

  .get('/crm/leads', (c) => {
    const { status, q = '' } = c.req.query();
    const wanted = q.toLowerCase();
    // Both filters must hold: the status exactly, and the search text as a part of the name or the
    // phone number, in any letter case.
    const found = leadsOf(c.var.box, partnerOf(c, 'BROKER')).filter(
      (lead) =>
        (!status || lead.status === status) &&
        [lead.full_name, lead.phone_e164].some((word) => word.toLowerCase().includes(wanted)),
    );
    return c.json({ data: found.map(({ activities, ...lead }) => shownLead({ ...lead, activities })) });
  })
  .post('/crm/leads', async (c) => {
    const { source, ...lead } = await read(c, {
      full_name: text,
      phone_e164: phone,
      city: optional(text),
      product_interest: optional(text),
      notes: optional(text),
      source: oneOf('BROKER'),
    });
    // A lead starts without an assignee; the assign route fills that in later.
    const owner = { partner_id: partnerOf(c, 'BROKER'), assigned_user_id: null, source };
    return c.json({ data: shownLead(createLead(c.var.box, { ...lead, ...owner })) }, 201);
  })
  .get('/crm/leads/:id', (c) => c.json({ data: shownLead(asked(c)) }))
  .post('/crm/leads/:id/transitions', async (c) => {
    const { status, lost_reason } = await read(c, { status: text, lost_reason: optional(text) });
    const lead = asked(c);
    // The lead is changed in place and the return value isn't used, so the reply below reports the
    // new status and the stages that follow from it.
    moveLead(lead, status, lost_reason);
    return c.json({ data: shownLead(lead) });
  })
  .post('/crm/leads/:id/assign', async (c) => {
    const { partner_id, assigned_user_id } = await read(c, {
      partner_id: text,
      assigned_user_id: text,
      reason: text,
    });
    const lead = asked(c);
    // The firm in the body can't move a lead elsewhere; it has to repeat the lead's own firm. The
    // assignee is then looked up among that firm's members.
    if (partner_id !== lead.partner_id) throw new Refusal(403, 'FORBIDDEN', "This lead is another firm's.");
    lead.assigned_user_id = memberOf(c.var.box, partner_id, assigned_user_id).user_id;
    return c.json({ data: shownLead(lead) });
  })
  .post('/crm/leads/:id/activities', async (c) => {
    const entry = await read(c, {
      entry_type: oneOf('NOTE', 'CALL', 'MEETING', 'FOLLOW_UP'),
      body: text,
      follow_up_at: nullable(text),
    });
    return c.json({ data: addActivity(c.var.box, asked(c), entry) }, 201);
  });
