import { Hono } from 'hono';
import { byId, type Call, type Env } from '../http';
import { type Claim, claims } from '../market/claims';
import { mine, newestFirst } from '../market/mine';
import { policyById } from '../market/policies';
import { spoken } from '../text';

const all = (c: Call) => newestFirst(mine(c, claims(c.var.box)));

function shown(c: Call, claim: Claim) {
  const { id, policy_number, product_name, line_code, carrier_id, carrier_name, carrier_logo_url, status } =
    policyById(c.var.box, claim.policy_id);
  const policy = {
    id,
    policy_number,
    product_name: spoken(c.var.user, product_name),
    line_code,
    carrier_id,
    carrier_name,
    status,
  };
  return { ...claim, carrier_logo_url, policy };
}

export const claimsArea = new Hono<Env>()
  .get('/mobile/claims', (c) => c.json({ data: all(c).map((claim) => shown(c, claim)) }))
  .get('/mobile/claims/:id', (c) =>
    c.json({
      data: shown(c, byId(all(c), c.req.param('id'), 'Claim')),
    }),
  );
