/*
 * Compares the offers of one quote side by side and keeps each comparison in the box. Creating one
 * picks offers from the quote and stores them; every answer then goes through shown, which builds
 * a table of coverages and exclusions with an entry for each offer. The offers shown are those
 * stored, while expiry is judged against the offers that the quote has now.
 */
import { Hono } from 'hono';
import { slice } from '../box';
import { listOf, optional, read, text } from '../check';
import { byId, type Call, type Env, Refusal } from '../http';
import { mine } from '../market/mine';
import { cheapest, type Offer } from '../market/offers';
import { quotes } from '../market/quotes';

interface Comparison {
  readonly id: string;
  readonly quote_id: string;
  /**
   * The selection made at creation. It is not refreshed, so an offer that has since left the quote
   * still appears.
   */
  readonly offers: readonly Offer[];
}

const comparisons = slice<Comparison[]>('comparisons', () => []);

const quoteOf = (c: Call, id: string | undefined) => byId(mine(c, quotes(c.var.box)), id, 'Quote');

/** One entry for each code that any of the offers has. */
const byCode = <T extends { readonly code: string }>(lists: readonly (readonly T[])[]) => [
  ...new Map(lists.flat().map((entry) => [entry.code, entry])).values(),
];

function shown(c: Call, { id, quote_id, offers }: Comparison) {
  // This lookup also protects the comparison: the stored list is not split by customer, and
  // quoteOf refuses a quote that is not the caller's. A comparison counts as expired as soon as
  // one of its offers has left the quote or has reached its valid_until time.
  const current = quoteOf(c, quote_id).offers.map((offer) => offer.id);
  const snapshots = offers.map(({ coverage_snapshot }) => coverage_snapshot);
  return {
    id,
    quote_id,
    lowest_total_offer_id: cheapest(offers)?.id ?? null,
    is_expired: offers.some(
      (offer) => !current.includes(offer.id) || Date.parse(offer.valid_until) <= c.var.box.now(),
    ),
    offers: offers.map((offer) => ({
      offer_id: offer.id,
      carrier: offer.carrier.party.display_name,
      carrier_id: offer.carrier_id,
      carrier_logo_url: offer.carrier_logo_url,
      product: offer.product.name,
      premium_minor: offer.premium_minor,
      tax_minor: offer.tax_minor,
      fee_minor: offer.fee_minor,
      total_minor: offer.total_minor,
    })),
    coverages: byCode(snapshots.map(({ coverages }) => coverages)).map(({ code, name }) => ({
      code,
      name,
      by_offer: offers.map((offer) => {
        // Undefined when this offer lacks the coverage, which gives included false and two nulls.
        // A limit of 0 stays 0, but a deductible of 0 is shown as null, as if there were none.
        const cover = offer.coverage_snapshot.coverages.find((each) => each.code === code);
        return {
          offer_id: offer.id,
          included: Boolean(cover),
          limit_minor: cover?.limit_minor ?? null,
          deductible_minor: cover?.deductible_minor || null,
        };
      }),
    })),
    exclusions: byCode(snapshots.map(({ exclusions }) => exclusions)).map(({ code, name }) => ({
      code,
      name,
      by_offer: offers.map((offer) => ({
        offer_id: offer.id,
        applies: offer.coverage_snapshot.exclusions.some((each) => each.code === code),
      })),
    })),
  };
}

export const comparisonsArea = new Hono<Env>()
  .post('/quote-comparisons', async (c) => {
    const { quote_id, offer_ids } = await read(c, { quote_id: text, offer_ids: optional(listOf(text)) });
    // Without offer_ids the whole quote is compared. Ids that the quote does not have are ignored,
    // so asking for one known and one unknown offer leaves one and is refused below.
    const offers = quoteOf(c, quote_id).offers.filter(({ id }) => !offer_ids || offer_ids.includes(id));
    if (offers.length < 2) {
      throw new Refusal(422, 'TOO_FEW_OFFERS', 'A comparison needs two offers.', { offer_ids: ['Too few.'] });
    }
    const comparison = { id: c.var.box.id('comparison'), quote_id, offers };
    // Added at the front, so the list for a quote comes out newest first without sorting.
    comparisons(c.var.box).unshift(comparison);
    return c.json({ data: shown(c, comparison) }, 201);
  })
  .get('/quote-comparisons', (c) => {
    const { id } = quoteOf(c, c.req.query('quote_id'));
    const ofQuote = comparisons(c.var.box).filter(({ quote_id }) => quote_id === id);
    return c.json({ data: ofQuote.map((comparison) => shown(c, comparison)) });
  })
  .get('/quote-comparisons/:id', (c) =>
    c.json({
      data: shown(c, byId(comparisons(c.var.box), c.req.param('id'), 'Comparison')),
    }),
  );
