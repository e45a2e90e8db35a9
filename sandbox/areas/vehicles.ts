import { Hono } from 'hono';
import { type Env, found } from '../http';
import { referenceLists } from '../seed/vehicleRows';
import { type Make, makes, modelByCode } from '../seed/vehicles';

const FIRST_MODEL_YEAR = 1980;

/** The public vehicle reference. */
export const vehiclesArea = new Hono<Env>()
  .get('/public/vehicles/reference', (c) => {
    const lists = Object.entries(referenceLists).map(([name, labels]) => [
      name,
      Object.entries(labels).map(([code, [en, fr]]) => ({ code, label: { en, fr } })),
    ]);
    const max = new Date(c.var.box.now()).getFullYear() + 1;
    return c.json({ data: { ...Object.fromEntries(lists), model_years: { min: FIRST_MODEL_YEAR, max } } });
  })
  .get('/public/vehicles/makes', (c) => {
    const { q = '', chinese, limit = '30' } = c.req.query();
    const wanted = makes.filter((make) => (chinese !== '1' || make.country === 'CN') && isNamed(make, q));
    return c.json({
      data: wanted.slice(0, Number(limit)).map(({ models, country, ...make }) => ({
        ...make,
        country_of_origin: country,
        models_count: models.length,
      })),
    });
  })
  .get('/public/vehicles/makes/:make/models', (c) => {
    const { models } = found(
      makes.find(({ code }) => code === c.req.param('make')),
      'Make',
    );
    return c.json({ data: models.map(({ code, name }) => ({ code, name, aliases: [] })) });
  })
  .get('/public/vehicles/models/:model/generations', (c) => {
    const { generations } = found(modelByCode(c.req.param('model')), 'Model');
    return c.json({
      data: generations.map(({ code, name, year_from, year_to, body_type, engines }) => ({
        code,
        name,
        year_from,
        year_to,
        body_type,
        variants_count: engines.length,
      })),
    });
  })
  .get('/public/vehicles/models/:model/generations/:generation/variants', (c) => {
    const { engines } = found(
      modelByCode(c.req.param('model'))?.generations.find(({ code }) => code === c.req.param('generation')),
      'Generation',
    );
    return c.json({ data: engines });
  });

const isNamed = ({ name, aliases }: Make, query: string) =>
  [name, ...aliases].some((each) => each.toLowerCase().includes(query.toLowerCase()));
