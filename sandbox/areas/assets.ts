/*
 * Serves the objects that customers want insured, and reads and confirms the registration card of
 * a car. Assets and scans live in two slices of the box, and requests reach assets through the
 * filter `mine`. A posted asset starts as PENDING_VERIFICATION; a photo then stores a scan, and
 * confirming that scan copies its fields onto the asset and makes it VERIFIED. Confirming writes
 * to the object that the lookup returned, so lookups must hand out the stored objects and not
 * copies.
 */
import { Hono } from 'hono';
import { type Box, slice } from '../box';
import { nullable, optional, read, record, text } from '../check';
import { byId, type Call, type Env, Refusal } from '../http';
import { mine, newestFirst } from '../market/mine';
import type { Facts } from '../market/tariff';

export interface Asset {
  readonly id: string;
  readonly customer_id: string;
  readonly type: string;
  status: string;
  readonly label: string;
  readonly display_name: string;
  readonly external_reference: string | null;
  registration_number: string | null;
  make: string | null;
  model: string | null;
  year: number | null;
  facts: Readonly<Record<string, unknown>>;
  readonly created_at: string;
}

/**
 * Facts may hold any value, so only a non-empty string passes; a number, a blank string or a
 * missing key gives null.
 */
const words = (value: unknown) => (typeof value === 'string' && value ? value : null);

type Input = Pick<Asset, 'customer_id' | 'type' | 'display_name' | 'external_reference' | 'facts'>;

/**
 * The external reference takes precedence over a plate among the facts, and the facts are kept
 * whole beside the columns drawn from them. A year that is 0 or not a number becomes null, as both
 * 0 and NaN are falsy: '2016' gives 2016, 'abc' gives null.
 */
const asset = (id: string, created_at: string, { facts, ...input }: Input): Asset => ({
  ...input,
  id,
  status: 'PENDING_VERIFICATION',
  label: input.display_name,
  registration_number: input.external_reference ?? words(facts.registration_number),
  make: words(facts.make),
  model: words(facts.model),
  year: Number(facts.year) || null,
  facts,
  created_at,
});

/**
 * VERIFIED has to follow the spread, or the pending status that `asset` sets would win.
 */
const owned = (id: string, input: Omit<Input, 'customer_id'>): Asset => ({
  ...asset(id, '2026-03-02T08:00:00.000Z', { ...input, customer_id: 'customer-aminata' }),
  status: 'VERIFIED',
});

/**
 * The villa has no reference and no car facts, so its registration number, make, model and year
 * all come out as null.
 */
export const assets = slice<Asset[]>('assets', () => [
  owned('5f0a6c1e-2b7d-4c39-9a41-0d6f3be8a101', {
    type: 'VEHICLE',
    display_name: 'Toyota Corolla',
    external_reference: 'LT 482 CE',
    facts: { make: 'Toyota', model: 'Corolla', year: 2016, vehicle_usage: 'PRIVATE_PERSONAL' },
  }),
  owned('5f0a6c1e-2b7d-4c39-9a41-0d6f3be8a102', {
    type: 'VEHICLE',
    display_name: 'Toyota RAV4',
    external_reference: 'CE 771 KB',
    facts: { make: 'Toyota', model: 'RAV4', year: 2019, vehicle_usage: 'PRIVATE_FAMILY' },
  }),
  owned('5f0a6c1e-2b7d-4c39-9a41-0d6f3be8a103', {
    type: 'PROPERTY',
    display_name: 'Villa Bonamoussadi',
    external_reference: null,
    facts: { property_type: 'HOUSE', city: 'Douala' },
  }),
]);

/** The car that a customer has registered, as a quote takes it. */
export function registeredCar(box: Box, customerId: string): Facts | null {
  // New assets are pushed to the end, so with several cars the one saved first is taken, whatever
  // its status. For the customer above that is the Corolla; a customer without a vehicle gets
  // null.
  const car = assets(box).find(({ customer_id, type }) => customer_id === customerId && type === 'VEHICLE');
  return car ? { make: car.make, model: car.model, registration_number: car.registration_number } : null;
}

/** What was read on the photo of a registration card, until its owner confirms it. */
interface Scan {
  readonly id: string;
  /**
   * Ties the scan to one asset; confirming it under another is refused.
   */
  readonly asset_id: string;
  readonly extracted_fields: Readonly<Record<string, string | number | null>>;
}

const scans = slice<Scan[]>('assetScans', () => []);

/** The card tells more than the app shows, and its year is easily misread. */
const readCard = ({ registration_number, make, model, year }: Asset): Scan['extracted_fields'] => ({
  registration_number,
  make,
  model,
  year: (year ?? 2015) - 1,
  vin: 'JTDBR32E160123456',
  fiscal_power: 9,
  first_registered_on: '2016-03-11',
});

/**
 * The list, the lookup by id and the duplicate check all start here, so one filter decides which
 * assets a caller can reach.
 */
const all = (c: Call) => newestFirst(mine(c, assets(c.var.box)));
const asked = (c: Call) => byId(all(c), c.req.param('id'), 'Asset');

/**
 * Makes spelling irrelevant: 'lt 482 ce' and 'LT482CE' are equal afterwards. A null reference
 * gives undefined, and two of those are equal as well, so callers must rule out a missing
 * reference first.
 */
const plate = (reference: string | null) => reference?.replace(/\s/g, '').toUpperCase();

/** What can be saved, and the product line that insures it. */
const TYPES = [
  ['VEHICLE', 'MOTOR'],
  ['PROPERTY', 'HOME'],
  ['BUSINESS', 'BUSINESS'],
  ['EQUIPMENT', null],
  ['CARGO', null],
  ['LIVESTOCK', null],
] as const;

export const assetsArea = new Hono<Env>()
  .get('/risk-asset-types', (c) =>
    c.json({ data: TYPES.map(([code, line_code]) => ({ code, line_code, label: code })) }),
  )
  .get('/mobile/assets', (c) => c.json({ data: all(c) }))
  .get('/mobile/assets/:id', (c) => c.json({ data: asked(c) }))
  .post('/mobile/assets', async (c) => {
    const body = await read(c, {
      type: text,
      display_name: text,
      external_reference: optional(nullable(text)),
      facts: record,
    });
    // A reference left out and one sent as null are the same from here on.
    const { external_reference = null } = body;
    // Without a reference nothing is compared; otherwise any two objects lacking one would count
    // as duplicates. Posting 'ce771kb' while 'CE 771 KB' is saved ends in a 409 that names the
    // saved asset.
    const known = all(c).find(
      (each) => external_reference && plate(each.external_reference) === plate(external_reference),
    );
    if (known) {
      throw new Refusal(409, 'DUPLICATE_ASSET', `This object is already saved: ${known.id}`);
    }
    const { box, workspace } = c.var;
    const created = asset(crypto.randomUUID(), box.time(), {
      ...body,
      external_reference,
      customer_id: workspace.customer_id ?? '',
    });
    assets(box).push(created);
    return c.json({ data: created }, 201);
  })
  .post('/mobile/assets/:id/documents', async (c) => {
    const { document } = await c.req.parseBody();
    // A form field may arrive as a plain string, so the File test has to come before `type` is
    // read.
    if (!(document instanceof File) || !document.type.startsWith('image/')) {
      const detail = 'Send a photo of the registration card.';
      throw new Refusal(422, 'VALIDATION_FAILED', detail, { document: [detail] });
    }
    const { box } = c.var;
    const found = asked(c);
    // The fields are derived from the saved asset, not from the picture: for the Corolla of 2016
    // the scan says 2015. The asset itself stays unchanged until the scan is confirmed.
    const scan: Scan = { id: box.id('scan'), asset_id: found.id, extracted_fields: readCard(found) };
    scans(box).push(scan);
    return c.json({ data: { id: scan.id, extracted_fields: scan.extracted_fields } }, 201);
  })
  .post('/mobile/assets/:id/scan/:scan/confirm', async (c) => {
    const { fields } = await read(c, { fields: record });
    const confirmed = asked(c);
    const scan = byId(scans(c.var.box), c.req.param('scan'), 'Scan');
    // Each scanned field must come back as a key, though its value may be corrected or null.
    // Leaving out `vin`, for instance, makes it the lost field and ends in a 422.
    const lost = Object.keys(scan.extracted_fields).filter((name) => !Object.hasOwn(fields, name));
    if (scan.asset_id !== confirmed.id || lost.length > 0) {
      throw new Refusal(422, 'VALIDATION_FAILED', `Not confirmed: ${lost.join(', ')}`);
    }
    // Confirmed fields are laid over the old facts, so `vehicle_usage` survives while `year` is
    // replaced. A make, model or plate sent back blank clears its column.
    Object.assign(confirmed, {
      status: 'VERIFIED',
      registration_number: words(fields.registration_number),
      make: words(fields.make),
      model: words(fields.model),
      year: Number(fields.year) || null,
      facts: { ...confirmed.facts, ...fields },
    });
    return c.json({ data: confirmed });
  });
