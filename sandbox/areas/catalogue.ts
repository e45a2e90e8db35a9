import { Hono } from 'hono';
import type { Env } from '../http';
import { LINES } from '../market/lines';

export const catalogueArea = new Hono<Env>()
  .get('/catalogue/lines', (c) =>
    c.json({
      data: LINES.map(({ code, name, description, coverages, exclusions }) => ({
        code,
        name,
        description,
        coverages: coverages.map((cover) => ({ code: cover.code, name: cover.name })),
        exclusions,
      })),
    }),
  )
  .get('/risk-asset-types', (c) =>
    c.json({
      data: [
        { code: 'VEHICLE', line_code: 'MOTOR', name: { en: 'Vehicle', fr: 'Véhicule' } },
        { code: 'PROPERTY', line_code: 'HOME', name: { en: 'Home', fr: 'Habitation' } },
        {
          code: 'BUSINESS_PREMISES',
          line_code: 'BUSINESS',
          name: { en: 'Business premises', fr: 'Local professionnel' },
        },
      ],
    }),
  );
