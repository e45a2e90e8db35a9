/*
 * Builds the catalogue that an agent or broker may sell from, with one row for each pair of an
 * insurance line and a carrier that offers it. Each row carries its own reasons for being blocked,
 * and those decide whether it can be sold and whether a commission is shown. Nothing is stored:
 * the rows are worked out anew from the box and the workspace on each request.
 */
import { Hono } from 'hono';
import { type Env, Refusal } from '../http';
import { commissionRate } from '../market/commissions';
import { LINES } from '../market/lines';
import { partnerOf } from '../market/mine';
import { carriersOf, productOf } from '../market/offers';
import { isOnSale } from '../market/products';

/** Insurers that the partner has no agreement with. */
const WITHOUT_AGREEMENT = { agent: ['insurer-lobe'], broker: [] as string[] };

export const distributionArea = new Hono<Env>().get('/distribution/catalogue', (c) => {
  const { box, workspace } = c.var;
  const partner = partnerOf(workspace);
  if (!partner) throw new Refusal(403, 'FORBIDDEN', 'Only agents and brokers sell.');
  const products = LINES.flatMap(({ code, proposalStart }) =>
    carriersOf(code).map((carrier) => {
      const { id, name } = productOf(carrier, code);
      // Both reasons can hold at once, so they are gathered in a list and the row is sellable only
      // when that stays empty. A paused product from a carrier without agreement gets both codes
      // and a null commission.
      const reasons = [
        ...(WITHOUT_AGREEMENT[partner].includes(carrier.id) ? ['NO_AGREEMENT'] : []),
        ...(isOnSale(box, id) ? [] : ['PRODUCT_PAUSED']),
      ];
      const sellable = reasons.length === 0;
      return {
        product_id: id,
        name,
        line_code: code,
        sellable,
        carrier_name: carrier.name,
        commission_basis_points: sellable ? commissionRate(code) : null,
        requires_carrier_approval: proposalStart === 'UNDER_REVIEW',
        reasons,
      };
    }),
  );
  // Blocked rows are told only for the exact value "1"; "true" or no value leaves them out.
  const all = c.req.query('include_blocked') === '1';
  return c.json({ data: products.filter(({ sellable }) => all || sellable) });
});
