/*
 * Takes a quote from creation through rating to acceptance, decline or cancellation, and serves
 * its PDF and mobile summary. Creation answers without offers; the rate route returns them. The
 * market functions work on the quote object, and most routes answer from that same object
 * afterwards, so the call has to come before the response is built. Two fields steer what is
 * possible: status decides on resuming and declining, lifecycle_state on the PDF.
 */
import { Hono } from 'hono';
import { number, oneOf, optional, read, record, text } from '../check';
import { byId, type Call, type Env, page, Refusal } from '../http';
import { LINES } from '../market/lines';
import { mine, newestFirst } from '../market/mine';
import { cheapest } from '../market/offers';
import { acceptOffer } from '../market/proposals';
import { requestsFor } from '../market/quoteRequests';
import { cancel, createQuote, decline, isClosed, type Quote, quotes, rate } from '../market/quotes';
import { riskLabel } from '../market/riskLabel';
import { pdf } from '../pdf';
import { text as says, spoken } from '../text';

/**
 * Without as const the list would widen to plain strings and the exact reason codes would be lost
 * to the type checker.
 */
const DECLINE_REASONS = [
  'CUSTOMER_DECLINED',
  'PRICE_TOO_HIGH',
  'COVER_NOT_SUITABLE',
  'LOST_TO_COMPETITOR',
  'NO_RESPONSE',
  'DUPLICATE',
  'OTHER',
] as const;

const asked = (c: Call): Quote => byId(mine(c, quotes(c.var.box)), c.req.param('id'), 'Quote');

/**
 * Splits the offers from the record so that they are sent once, beside the quote and not also
 * inside it.
 */
const withOffers = ({ offers, ...quote }: Quote) => ({ quote, offers });

/**
 * Used by the summary, the detail view and the resume route, so the offered action and the check
 * agree.
 */
const canResume = ({ status }: Quote) => ['OFFERED', 'REFERRED'].includes(status);

function summary(c: Call, quote: Quote) {
  const { id, quote_number, status, lifecycle_state, line_code, created_at, expires_at } = quote;
  // There may be no cheapest offer. Product, price, carrier and logo are then null, while the
  // quote's own fields are still filled in.
  const offer = cheapest(quote.offers);
  return {
    id,
    quote_number,
    status,
    lifecycle_state,
    line_code,
    created_at,
    expires_at,
    product_name: offer ? spoken(c, offer.product.name) : null,
    vehicle_label: riskLabel(quote.risk_facts, c) || null,
    lowest_total_minor: offer?.total_minor ?? null,
    offer_count: quote.offers.length,
    can_resume: canResume(quote),
    carrier_name: offer?.carrier.party.display_name ?? null,
    carrier_logo_url: offer?.carrier_logo_url ?? null,
  };
}

function checkFacts(facts: Readonly<Record<string, unknown>>) {
  // Checks keys that end in _minor and the key that is exactly year; birth_year would not be
  // looked at. Numeric strings pass, so "1200" is fine while "abc" turns into NaN and is reported.
  const wrong = Object.keys(facts).filter(
    (key) => /_minor$|^year$/.test(key) && Number.isNaN(Number(facts[key])),
  );
  // Added to the same list, so the client learns about a missing person and bad numbers in one
  // answer.
  if (!facts.insured_person) wrong.push('insured_person');
  if (wrong.length === 0) return;
  const fields = Object.fromEntries(
    wrong.map((key) => [
      `risk_facts.${key}`,
      [says('This value is not valid.', "Cette réponse n'est pas valable.")],
    ]),
  );
  throw new Refusal(
    422,
    'VALIDATION_FAILED',
    says('This value is not valid.', "Cette réponse n'est pas valable."),
    fields,
  );
}

export const quotesArea = new Hono<Env>()
  .post('/quotes', async (c) => {
    // The accepted line codes are read from LINES, so a line added there can be quoted without a
    // change here.
    const body = await read(c, {
      customer_id: text,
      line_code: oneOf(...LINES.map(({ code }) => code)),
      channel: oneOf('B2C', 'AGENT', 'BROKER'),
      risk_facts: record,
      risk_asset_id: optional(text),
      latitude: optional(number),
      longitude: optional(number),
    });
    checkFacts(body.risk_facts);
    const { customer_id } = c.var.workspace;
    // The comparison applies only to a workspace bound to a customer. Without such a binding, the
    // customer_id in the body decides whom the quote is for.
    if (customer_id && customer_id !== body.customer_id) {
      throw new Refusal(403, 'FORBIDDEN', 'This is another customer.');
    }
    // Both coordinates or neither: with a latitude of 4.05 and no longitude the two sides are
    // false and true, which differ, so it is refused. Testing for undefined keeps a coordinate of
    // 0 valid.
    if ((body.latitude === undefined) !== (body.longitude === undefined)) {
      throw new Refusal(422, 'VALIDATION_FAILED', 'A place needs both coordinates.', {
        latitude: ['Incomplete.'],
      });
    }
    const { line_code, risk_facts, risk_asset_id = null } = body;
    const quote = createQuote(c.var.box, {
      customer_id: body.customer_id,
      line_code,
      risk_facts,
      risk_asset_id,
    });
    return c.json({ data: withOffers(quote).quote }, 201);
  })
  .get('/quotes/:id', (c) => c.json({ data: withOffers(asked(c)) }))
  .post('/quotes/:id/rate', (c) => {
    const quote = asked(c);
    rate(c.var.box, quote);
    return c.json({ data: withOffers(quote) });
  })
  .post('/quotes/:id/offers/:offer/accept', (c) => {
    const quote = asked(c);
    acceptOffer(c.var.box, quote, c.req.param('offer'));
    return c.json({ data: withOffers(quote) });
  })
  .post('/quotes/:id/decline', async (c) => {
    const { reason_code } = await read(c, { reason_code: oneOf(...DECLINE_REASONS), note: optional(text) });
    const quote = asked(c);
    // ACCEPTED and EXPIRED are tested beside isClosed, so an accepted or expired quote cannot be
    // declined afterwards.
    if (isClosed(quote) || quote.status === 'ACCEPTED' || quote.status === 'EXPIRED') {
      throw new Refusal(409, 'QUOTE_CLOSED', says('This quote is closed.', 'Ce devis est clos.'));
    }
    return c.json({ data: decline(c.var.box, quote, reason_code) });
  })
  .get('/quotes/:id/carrier-requests', (c) => {
    // The facts are taken from the quote as it is now and repeated on each request; the inner id
    // is the request's own and hides the quote's.
    const { id, risk_facts } = asked(c);
    return c.json({
      data: requestsFor(c.var.box, id).map(
        ({ id, request_number, status, requested_at, response_due_at, responded_at }) => ({
          id,
          request_number,
          status,
          requested_at,
          response_due_at,
          responded_at,
          risk_snapshot: risk_facts,
        }),
      ),
    });
  })
  .get('/quotes/:id/document', (c) => {
    const quote = asked(c);
    if (!['GENERATED', 'SENT', 'VIEWED', 'ACCEPTED'].includes(quote.lifecycle_state)) {
      throw new Refusal(
        409,
        'DOCUMENT_NOT_READY',
        says('The PDF is not ready yet.', "Le PDF n'est pas encore prêt."),
      );
    }
    // Opening the PDF moves a generated or sent quote to VIEWED. ACCEPTED is left alone, since a
    // later download would otherwise undo it.
    if (quote.lifecycle_state !== 'ACCEPTED') quote.lifecycle_state = 'VIEWED';
    // Amounts are held in hundredths here: a total_minor of 1250000 is printed as 12500 FCFA.
    const lines = quote.offers.map(
      ({ product, carrier, total_minor }) =>
        `${spoken(c, product.name)}, ${carrier.party.display_name}: ${total_minor / 100} FCFA`,
    );
    const title = `${spoken(c, says('Quote', 'Devis'))} ${quote.quote_number}`;
    return c.body(pdf(title, [riskLabel(quote.risk_facts, c), '', ...lines]), 200, {
      'Content-Type': 'application/pdf',
    });
  })
  .get('/mobile/quotes', (c) =>
    page(
      c,
      newestFirst(mine(c, quotes(c.var.box)).filter(({ status }) => status !== 'CANCELLED')).map((quote) =>
        summary(c, quote),
      ),
    ),
  )
  .get('/mobile/quotes/:id', (c) => {
    const quote = asked(c);
    // The two actions are decided separately, so a quote may offer both, one or neither.
    const allowed_actions = [...(canResume(quote) ? ['resume'] : []), ...(isClosed(quote) ? [] : ['cancel'])];
    return c.json({ data: { ...withOffers(quote), summary: summary(c, quote), allowed_actions } });
  })
  .post('/mobile/quotes/:id/resume', (c) => {
    const quote = asked(c);
    if (!canResume(quote))
      throw new Refusal(
        409,
        'QUOTE_CLOSED',
        says('This quote cannot be taken up again.', 'Ce devis ne peut pas être repris.'),
      );
    // Resuming changes nothing on the quote; it confirms that the status still permits it and
    // returns the offers.
    return c.json({ data: withOffers(quote) });
  })
  .delete('/mobile/quotes/:id', (c) => {
    // The mobile list leaves out quotes with status CANCELLED, but the lookup by id applies no
    // such filter.
    cancel(c.var.box, asked(c));
    return c.body(null, 204);
  });
