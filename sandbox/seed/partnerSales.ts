/*
 * Makes the sales and open applications that two partners brought in. The agent's sales are
 * written out one by one, while the broker's are computed by pairing clients from BROKER_CLIENTS
 * with a rotating shelf of products. Both go through of, which derives the ids from the client's
 * name. The computed list depends on the order and length of BROKER_CLIENTS, so a change there
 * moves sales to other buyers.
 */
import type { PolicyStatus } from '../market/policies';
import { car, family, home, person, type Story, shop, trip, type Unfinished } from './aminata';
import { BROKER_CLIENTS } from './partnerClients';

type Sale = Story & { readonly status?: PolicyStatus };

/**
 * Derives both ids from the client and the line: 'rosine' with HOME gives customer-rosine and
 * rosine-home. A client can therefore have one story per line; a second HOME for the same client
 * would repeat the name.
 */
const of = (customer: string, story: Omit<Story, 'customer' | 'name'>, status?: PolicyStatus): Sale => ({
  ...story,
  customer: `customer-${customer}`,
  name: `${customer}-${story.line.toLowerCase()}`,
  status,
});

const carina = (plate: string) => car('TOYOTA', 'CARINA', plate, 8);
/**
 * Changes the name only; the insured value stays that of shop().
 */
const shopOf = (business_name: string) => () => ({ ...shop(), business_name });

/** What the agent's clients bought with her over four months. */
export const AGENT_SALES: readonly Sale[] = [
  of('rosine', { line: 'HOME', carrier: 'insurer-sahel', daysAgo: 117, facts: home('DOUALA') }),
  of('moussa', { line: 'MOTOR', carrier: 'insurer-noun', daysAgo: 104, facts: carina('NO 318 AK') }),
  of('odile', { line: 'HEALTH', carrier: 'insurer-lobe', daysAgo: 93, facts: family }),
  of('serge', { line: 'ACCIDENT', carrier: 'insurer-mandara', daysAgo: 76, facts: person }),
  of('garage', {
    line: 'BUSINESS',
    carrier: 'insurer-sahel',
    daysAgo: 61,
    facts: shopOf('GARAGE NJOH'),
  }),
  of('rosine', { line: 'ACCIDENT', carrier: 'insurer-lobe', daysAgo: 47, facts: person }, 'CANCELLED'),
  of('fadimatou', { line: 'LIFE', carrier: 'insurer-noun', daysAgo: 38, facts: person }),
  of('celestin', { line: 'HOME', carrier: 'insurer-mandara', daysAgo: 19, facts: home('LIMBÉ') }),
  // Half an hour ago: this month has earnings from its first morning on.
  of('moussa', {
    line: 'TRAVEL',
    carrier: 'insurer-lobe',
    daysAgo: 0.02,
    facts: trip('SÉNÉGAL', 12, 30),
  }),
  of('serge', { line: 'MOTOR', carrier: 'insurer-sahel', daysAgo: 6, facts: carina('OU 572 BD') }),
];

/**
 * Each entry is a function so that the sale's number can make plates and shop names differ: number
 * 1 gives CE 311 GT, number 4 gives DÉPÔT N° 4. The other entries ignore it.
 */
const SHELF: readonly ((number: number) => Pick<Story, 'line' | 'carrier' | 'facts'>)[] = [
  (number) => ({ line: 'MOTOR', carrier: 'insurer-sahel', facts: carina(`CE ${310 + number} GT`) }),
  () => ({ line: 'HEALTH', carrier: 'insurer-noun', facts: family }),
  () => ({ line: 'HOME', carrier: 'insurer-mandara', facts: home('YAOUNDÉ') }),
  (number) => ({ line: 'BUSINESS', carrier: 'insurer-sahel', facts: shopOf(`DÉPÔT N° ${number}`) }),
  () => ({ line: 'ACCIDENT', carrier: 'insurer-lobe', facts: person }),
  () => ({ line: 'TRAVEL', carrier: 'insurer-sahel', facts: trip('GABON', -3, 40) }),
];
/**
 * Thirty is the most that fits: the sale at index 29 reaches the last of the 44 clients and an age
 * of 0. One more would have no buyer and a negative age.
 */
const SOLD = 28;
/**
 * Keyed by the sale's index, counted from 0, not by its number. An index that is not listed yields
 * undefined, which leaves the status unset.
 */
const SPOILT: Readonly<Record<number, PolicyStatus>> = {
  12: 'CANCELLED',
  26: 'PAID_PENDING_ISSUANCE',
};

/** One sale every four days, the later ones to clients further down the broker's list. */
export const BROKER_SALES: readonly Sale[] = Array.from({ length: SOLD }, (_, index) => {
  // The first ten sales go to clients 0 to 9, the other eighteen to clients 24 to 41, so nobody
  // buys twice here. The jump also keeps every sale later than the start of its client: sale 10 is
  // 76 days old, client 24 came 106 days ago.
  const buyer = BROKER_CLIENTS[index < 10 ? index : index + 14]?.name ?? '';
  // The remainder keeps the index inside the shelf, which is why the cast holds. With 28 sales the
  // first four products come up five times and the last two four times.
  const ware = SHELF[index % SHELF.length] as (typeof SHELF)[number];
  // Ages run from 116 days at index 0 down to 8 at index 27.
  return of(buyer, { ...ware(index + 1), daysAgo: 116 - index * 4 }, SPOILT[index]);
});

/** Applications that are not paid yet: their commission is an estimate. */
export const PARTNER_APPLICATIONS: readonly Unfinished[] = [
  {
    ...of('celestin', {
      line: 'BUSINESS',
      carrier: 'insurer-noun',
      daysAgo: 2,
      facts: shopOf('LIMBÉ FRAIS'),
    }),
    stop: 'APPLICATION',
  },
  {
    ...of('alice-tabi', {
      line: 'BUSINESS',
      carrier: 'insurer-sahel',
      daysAgo: 1,
      facts: shopOf('TABI TEXTILES'),
    }),
    stop: 'APPLICATION',
  },
  {
    ...of('carine-tabi', { line: 'LIFE', carrier: 'insurer-noun', daysAgo: 3, facts: person }),
    stop: 'APPLICATION',
  },
];
