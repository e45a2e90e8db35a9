/*
 * Lists the insurance lines from the market data, with each coverage cut down to its code and
 * name.
 */
import { Hono } from 'hono';
import type { Env } from '../http';
import { LINES } from '../market/lines';

export const catalogueArea = new Hono<Env>().get('/catalogue/lines', (c) =>
  c.json({
    data: LINES.map(({ code, name, description, coverages, exclusions }) => ({
      code,
      name,
      description,
      coverages: coverages.map((cover) => ({ code: cover.code, name: cover.name })),
      exclusions,
    })),
  }),
);
