/*
 * Serves the lists that forms choose from, such as places, relationships, occupations and
 * vehicles, and collects values that people found missing. The lists are built once from seed data
 * when the module loads and are shared by all requests; only suggestions are kept per box. Values
 * of dependent lists name their parent by code, so a town points to its department and a
 * department to its region.
 */
import { Hono } from 'hono';
import { slice } from '../box';
import { optional, read, record, text } from '../check';
import { type Env, found } from '../http';
import { codeOf } from '../seed/codeOf';
import { countries, largeTowns, regions, townAliases } from '../seed/geography';
import { occupations, relationships, sectors } from '../seed/people';
import { findMake, findModel, makes } from '../seed/vehicles';
import type { Text } from '../text';

/**
 * The parent is the code of a value in the list that parent_list names, not a label.
 */
interface Value {
  readonly code: string;
  readonly label: Text;
  readonly parent?: string;
  readonly aliases?: readonly string[];
  readonly common?: boolean;
  readonly is_other?: boolean;
}

const VERSION = '2027.1';
/**
 * One shared object for all lists. The list function recognises it by identity, so a copy with the
 * same fields would not count.
 */
const OTHER: Value = {
  code: 'OTHER',
  label: { en: 'Other / Not listed', fr: 'Autre / Non répertorié' },
  is_other: true,
};

const sameInBoth = (name: string) => ({ en: name, fr: name });

const departments: Value[] = regions.flatMap((region) =>
  Object.keys(region.departments).map((name) => ({
    code: codeOf(name),
    label: sameInBoth(name),
    parent: region.code,
  })),
);

/**
 * The parent is derived with the same codeOf that gave the department its code above; the link
 * between the two lists holds only while both use it.
 */
const cities: Value[] = regions.flatMap((region) =>
  Object.entries(region.departments).flatMap(([department, towns]) =>
    towns.map((name) => ({
      code: codeOf(name),
      label: sameInBoth(name),
      parent: codeOf(department),
      aliases: townAliases[name],
      common: largeTowns.includes(name),
    })),
  ),
);

/**
 * Each entry holds the English name, the French name and then any number of aliases: ['a', 'b',
 * 'c', 'd'] becomes the label a / b with aliases ['c', 'd'], and an entry of two names gets an
 * empty list.
 */
const valuesOf = (names: typeof relationships | typeof countries, parent?: string): Value[] =>
  Object.entries(names).map(([code, [en, fr, ...aliases]]) => ({ code, label: { en, fr }, aliases, parent }));

/**
 * allow_other follows from the values, so adding OTHER to a list is all it takes to allow it.
 */
const list = (code: string, en: string, fr: string, values: readonly Value[], parent_list?: string) => ({
  code,
  label: { en, fr },
  parent_list,
  selection: 'single',
  allow_other: values.includes(OTHER),
  values,
});

/**
 * Occupations take the key of their sector as parent, and valuesOf uses the keys of sectors as
 * codes, so both sides must keep the same keys.
 */
const domains = [
  {
    code: 'geography',
    lists: [
      list(
        'cameroon_region',
        'Region',
        'Région',
        regions.map(({ code, en, fr }) => ({ code, label: { en, fr } })),
      ),
      list('cameroon_department', 'Department', 'Département', departments, 'cameroon_region'),
      list('city', 'Town', 'Ville', [...cities, OTHER], 'cameroon_department'),
      list('country', 'Country', 'Pays', [...valuesOf(countries), OTHER]),
    ],
  },
  {
    code: 'persons',
    lists: [list('relationship', 'Relationship', 'Lien', [...valuesOf(relationships), OTHER])],
  },
  {
    code: 'occupations',
    lists: [
      list('sector', 'Sector', 'Secteur', valuesOf(sectors)),
      list(
        'occupation',
        'Occupation',
        'Profession',
        [...Object.entries(occupations).flatMap(([sector, names]) => valuesOf(names, sector)), OTHER],
        'sector',
      ),
    ],
  },
];

/**
 * Kept outside domains, so vehicles have their own route and do not appear among the versions.
 */
const vehicleLists: Readonly<Record<string, readonly Value[]>> = {
  makes: makes.map(({ code, name, aliases }) => ({ code, label: sameInBoth(name), aliases })),
  models: makes.flatMap((make) =>
    make.models.map(({ code, name }) => ({ code, label: sameInBoth(name), parent: make.code })),
  ),
};

interface Suggestion {
  readonly id: string;
  readonly domain: string;
  readonly list: string;
  readonly text: string;
  readonly parent?: string;
}

export const suggestions = slice<Suggestion[]>('suggestions', () => []);

/**
 * Hono tries handlers in the order they were added, so the versions route has to stay ahead of the
 * one with :domain, which would otherwise take "versions" for the name of a domain.
 */
export const masterDataArea = new Hono<Env>()
  .get('/master-data/versions', (c) =>
    c.json({
      data: { domains: Object.fromEntries(domains.map(({ code }) => [code, { version: VERSION }])) },
    }),
  )
  .get('/master-data/vehicle/:list', (c) =>
    c.json({ data: { values: found(vehicleLists[c.req.param('list')], 'List') } }),
  )
  .get('/master-data/:domain', (c) => {
    const domain = found(
      domains.find(({ code }) => code === c.req.param('domain')),
      'Domain',
    );
    return c.json({ data: { ...domain, catalog_version: VERSION } });
  })
  .post('/master-data/suggestions', async (c) => {
    const {
      domain,
      list,
      text: typed,
      parent,
    } = await read(c, {
      domain: text,
      list: text,
      text,
      parent: optional(text),
      line_code: optional(text),
      field_key: optional(text),
      screen: optional(text),
      attributes: optional(record),
    });
    const { box } = c.var;
    // The status is added only to the answer below; the stored suggestion has none.
    const review = { id: box.id('review'), domain, list, text: typed, parent };
    suggestions(box).push(review);
    return c.json({ data: { review: { ...review, status: 'PENDING' }, value: knownVehicle(review) } }, 201);
  });

/** A vehicle that was only overlooked is answered with its codes at once. */
function knownVehicle({ domain, text: typed, parent }: Suggestion) {
  if (domain !== 'vehicle') return null;
  // With a parent, the parent names the make and the typed text the model; without one, the typed
  // text is the make. A known make with an unknown model still gives the make, and JSON leaves the
  // undefined model out.
  const make = findMake(parent ?? typed);
  return make ? { make: make.code, model: parent ? findModel(make, typed)?.code : undefined } : null;
}
