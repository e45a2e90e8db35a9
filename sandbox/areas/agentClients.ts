/*
 * Lets an agent work through leads and clients: note a lead, move it through its stages, log
 * activities, turn it into a client, or register a client directly. Each route gets the partner
 * from partnerOf with the AGENT role and hands it to the market functions, which hold the rules.
 * Leads go out through shown, clients as portfolio rows.
 */
import { Hono } from 'hono';
import { accepted, anyText, nullable, oneOf, optional, phoneAsTyped, read, text } from '../check';
import { type Call, type Env, Refusal } from '../http';
import { clientOf, clientsOf, registerClient } from '../market/clients';
import {
  addActivity,
  convertLead,
  createLead,
  type Lead,
  leadOf,
  leadsOf,
  moveLead,
  nextStages,
} from '../market/leads';
import { portfolioRow, renewalsOf } from '../market/portfolio';
import { partnerOf } from '../partner';
import { text as says } from '../text';

const LEADS = '/mobile/partner/agent/leads';

/**
 * The lead is looked up under the agent's own partner, so an id alone is not enough to reach it.
 */
const asked = (c: Call): Lead => leadOf(c.var.box, partnerOf(c, 'AGENT'), c.req.param('id') ?? '');

/**
 * Keeps the owner, the source and the activities out of the answer; activities have a route of
 * their own. The stages that may come next are added, worked out from the lead's present state.
 */
const shown = ({ activities, partner_id, assigned_user_id, source, ...lead }: Lead) => ({
  ...lead,
  next_statuses: nextStages(lead),
});

export const agentClientsArea = new Hono<Env>()
  .get(LEADS, (c) => c.json({ data: leadsOf(c.var.box, partnerOf(c, 'AGENT')).map(shown) }))
  .post(LEADS, async (c) => {
    // The typed city is taken out here so that it does not end up as a field of the lead.
    const { city_other, ...lead } = await read(c, {
      full_name: text,
      phone_e164: phoneAsTyped,
      city: optional(text),
      city_other: optional(text),
      product_interest: optional(text),
      notes: optional(text),
    });
    // A city typed by hand wins over the chosen one: "OTHER" with "Mbouda" is stored as "Mbouda".
    const city = city_other ?? lead.city;
    // Partner and user come from the session and are spread last, so nothing in the body can stand
    // in for them.
    const owner = { partner_id: partnerOf(c, 'AGENT'), assigned_user_id: c.var.user.id, source: 'AGENT' };
    return c.json({ data: shown(createLead(c.var.box, { ...lead, city, ...owner })) }, 201);
  })
  .get(`${LEADS}/:id`, (c) => c.json({ data: shown(asked(c)) }))
  .patch(`${LEADS}/:id`, async (c) => {
    const { status, lost_reason, notes } = await read(c, {
      status: optional(text),
      lost_reason: optional(nullable(anyText)),
      notes: optional(anyText),
    });
    const lead = asked(c);
    // A converted lead is closed to every change here, its notes included.
    if (lead.status === 'CONVERTED')
      throw new Refusal(
        409,
        'INVALID_STATE',
        says('This lead is a client now.', 'Ce prospect est maintenant un client.'),
      );
    // The move comes before the notes, so if it is refused the notes stay as they were.
    if (status) moveLead(lead, status, lost_reason);
    // Compared with undefined and not just tested for truth, so that an empty text can clear the
    // notes.
    if (notes !== undefined) lead.notes = notes;
    return c.json({ data: shown(lead) });
  })
  .post(`${LEADS}/:id/convert`, async (c) => {
    // Read only for the check: without the confirmed consent the conversion does not start.
    await read(c, { consent_confirmed: accepted });
    const lead = asked(c);
    const client = convertLead(c.var.box, lead, c.var.user.id);
    return c.json({ data: { lead: shown(lead), client: portfolioRow(c.var.box, client) } });
  })
  .get(`${LEADS}/:id/activities`, (c) => c.json({ data: asked(c).activities }))
  .post(`${LEADS}/:id/activities`, async (c) => {
    // follow_up_at may be null but not missing, so the sender has to say that there is no
    // follow-up.
    const entry = await read(c, {
      entry_type: oneOf('NOTE', 'CALL', 'MEETING', 'FOLLOW_UP'),
      body: text,
      follow_up_at: nullable(text),
    });
    return c.json({ data: addActivity(c.var.box, asked(c), entry) }, 201);
  })

  .get('/mobile/agent/clients', (c) => {
    const { box } = c.var;
    return c.json({ data: clientsOf(box, partnerOf(c, 'AGENT')).map((client) => portfolioRow(box, client)) });
  })
  .get('/mobile/agent/clients/:id', (c) => {
    const { box } = c.var;
    return c.json({ data: portfolioRow(box, clientOf(box, partnerOf(c, 'AGENT'), c.req.param('id'))) });
  })
  .post('/mobile/partner/agent/clients', async (c) => {
    // The consent must be confirmed but is not passed on to the client record.
    const { consent_confirmed, ...person } = await read(c, {
      full_name: text,
      phone_e164: phoneAsTyped,
      city: text,
      consent_confirmed: accepted,
    });
    const { box, user } = c.var;
    // The client belongs to the partner, while the user who registered it is kept as its producer.
    const client = registerClient(box, {
      ...person,
      partner_id: partnerOf(c, 'AGENT'),
      producer_user_id: user.id,
    });
    return c.json({ data: portfolioRow(box, client) }, 201);
  })
  .get('/mobile/agent/renewals', (c) => c.json({ data: renewalsOf(c.var.box, partnerOf(c, 'AGENT')) }));
