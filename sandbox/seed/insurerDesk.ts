/*
 * Builds the seed cases waiting at one insurer, as two constant lists. Entries for the open list
 * pass through toPrice or toJudge, which add the carrier and the stop at which the case rests.
 * Paid entries carry no stop, so they are plain stories that name the carrier themselves. The
 * facts stay functions, so their values are made only when a consumer calls them.
 */
import { car, family, home, type Story, shop, trip, type Unfinished } from './aminata';

/**
 * Leaves the carrier out because both helpers below set it.
 */
type Case = Omit<Story, 'carrier'>;
type Open = Unfinished;

const SAHEL = 'insurer-sahel';

/**
 * Takes whole francs and stores hundredths: 12_000_000 becomes 1_200_000_000. Both overrides must
 * follow the spread, or the values from shop() would win.
 */
const shopWorth = (business_name: string, francs: number) => () => ({
  ...shop(),
  business_name,
  insured_value_minor: francs * 100,
});

/**
 * The carrier and stop come after the spread, so they overrule anything of the same name in the
 * story.
 */
const toPrice = (story: Case): Open => ({ ...story, carrier: SAHEL, stop: 'OFFERS' });
const toJudge = (story: Case): Open => ({ ...story, carrier: SAHEL, stop: 'APPLICATION' });

/** What the insurer's people find on their desk, and what they have answered already. */
export const DESK_OPEN: readonly Open[] = [
  toPrice({
    name: 'brewery',
    customer: 'customer-alice-nguemo',
    line: 'BUSINESS',
    daysAgo: 0.12,
    facts: shopWorth('BRASSERIE DU MOUNGO', 1_600_000_000),
  }),
  toPrice({
    name: 'clinic',
    customer: 'customer-bertrand-nguemo',
    line: 'HEALTH',
    daysAgo: 0.85,
    // Replaces only the beneficiary count; the other facts remain those of family().
    facts: () => ({ ...family(), beneficiary_count: 80 }),
  }),
  toPrice({
    name: 'residence',
    customer: 'customer-carine-nguemo',
    line: 'HOME',
    daysAgo: 1.5,
    // This amount is already in hundredths, unlike the argument of shopWorth: 70_000_000_000
    // stands for 700 million francs. home('KRIBI') returns a function, hence the second call
    // before spreading.
    facts: () => ({ ...home('KRIBI')(), declared_value_minor: 70_000_000_000 }),
  }),
  toPrice({
    name: 'tractor',
    customer: 'customer-desire-nguemo',
    line: 'MOTOR',
    daysAgo: 3,
    // Also in hundredths: 90 million francs.
    facts: () => ({ ...car('MAN', 'TGX', 'LT 700 TR', 26)(), vehicle_value_minor: 9_000_000_000 }),
  }),
  toJudge({
    name: 'cottage',
    customer: 'customer-elodie-nguemo',
    line: 'HOME',
    daysAgo: 0.2,
    facts: home('BUEA'),
  }),
  toJudge({
    name: 'sawmill',
    customer: 'customer-francis-nguemo',
    line: 'BUSINESS',
    daysAgo: 0.7,
    facts: shopWorth('SCIERIE DE LA KADEY', 420_000_000),
  }),
  toJudge({
    name: 'bakery',
    customer: 'customer-gisele-nguemo',
    line: 'BUSINESS',
    daysAgo: 2,
    facts: shopWorth('BOULANGERIE DU MARCHÉ', 12_000_000),
  }),
  toJudge({
    name: 'bungalow',
    customer: 'customer-hamidou-nguemo',
    line: 'HOME',
    daysAgo: 2.5,
    facts: home('KRIBI'),
  }),
];

/** Paid, and not issued yet. */
export const DESK_PAID: readonly Story[] = [
  {
    name: 'geneva',
    customer: 'customer-irene-nguemo',
    carrier: SAHEL,
    line: 'TRAVEL',
    daysAgo: 0.1,
    facts: trip('SUISSE', 12, 26),
  },
  {
    name: 'minibus',
    customer: 'customer-joseph-nguemo',
    carrier: SAHEL,
    line: 'MOTOR',
    daysAgo: 0.6,
    facts: car('TOYOTA', 'COASTER', 'CE 418 MB', 17),
  },
];
