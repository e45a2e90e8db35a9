/**
 * Turns the facts of an application into a price. priceOf picks the formula of the line, feeds it
 * the facts with defaults for those that are absent, applies the insurer's rate, and adds tax and
 * a fixed fee. needsPerson checks the same facts against limits. The two are independent: priceOf
 * names a price even beyond a limit, so callers must ask needsPerson themselves.
 */
export type Facts = Readonly<Record<string, unknown>>;

const DAY_MS = 86_400_000;

/**
 * Reads a fact as a number, or gives the second argument when the fact is no finite number.
 */
type Read = (fact: string, otherwise?: number) => number;

/** Francs for one year, or for the trip, before the insurer's own rate. Money facts are in hundredths. */
const PREMIUMS: Readonly<Record<string, (read: Read, facts: Facts) => number>> = {
  // With no facts at all this gives 38,000 + 5,500 × 8 = 82,000 francs. Commercial use and two
  // claims raise that to 82,000 × 1.4 × 1.3 = 149,240. The value counts only for the two covers
  // that include damage.
  MOTOR: (read, facts) => {
    const value = read('vehicle_value_minor', 300_000_000) / 100;
    const damage = { COMPREHENSIVE: 0.032, THIRD_PARTY_FIRE_THEFT: 0.014 }[String(facts.cover_type)] ?? 0;
    const use = facts.usage_type === 'COMMERCIAL' ? 1.4 : 1;
    const history = 1 + 0.15 * read('claims_last_3_years', 0);
    return (38_000 + 5_500 * read('fiscal_power', 8) + value * damage) * use * history;
  },
  // Age 35 gives the factor 0.7 + 35 / 80 = 1.1375. A zone not listed counts as 1.
  HEALTH: (read, facts) => {
    const zone = { CEMAC: 1.15, AFRICA: 1.4, WORLDWIDE: 2.2 }[String(facts.coverage_zone)] ?? 1;
    return 95_000 * read('beneficiary_count', 1) * (0.7 + read('oldest_age', 35) / 80) * zone;
  },
  TRAVEL: (read, facts) => {
    // A missing or unreadable date makes this NaN, which is not above zero, so the trip counts as
    // 7 days, as it does when the return is not after the departure.
    const days = (Date.parse(String(facts.return_date)) - Date.parse(String(facts.departure_date))) / DAY_MS;
    return (9_000 + 950 * (days > 0 ? days : 7)) * read('traveller_count', 1);
  },
  HOME: (read) => 18_000 + (read('declared_value_minor', 1_000_000_000) / 100) * 0.0028,
  BUSINESS: (read) =>
    45_000 + (read('insured_value_minor', 1_000_000_000) / 100) * 0.0035 + 2_500 * read('employee_count', 1),
  // Ages under 18 are priced as 18. The defaults give 12,000 + 10,000,000 × 0.00018 × 35 = 75,000
  // francs.
  LIFE: (read) =>
    12_000 +
    (read('cover_amount_minor', 1_000_000_000) / 100) * 0.00018 * Math.max(18, read('insured_age', 35)),
  ACCIDENT: (read, facts) => {
    const work = { MANUAL: 1.5, HIGH_RISK: 2.4 }[String(facts.occupation_class)] ?? 1;
    return 8_000 + (read('cover_amount_minor', 500_000_000) / 100) * 0.0025 * work;
  },
};

/** Facts beyond which no computer names a price: a person at the insurer does. */
const LIMITS: Readonly<Record<string, readonly (readonly [fact: string, most: number])[]>> = {
  MOTOR: [['vehicle_value_minor', 8_000_000_000]],
  HEALTH: [
    ['beneficiary_count', 50],
    ['oldest_age', 75],
  ],
  TRAVEL: [['traveller_count', 20]],
  HOME: [['declared_value_minor', 50_000_000_000]],
  BUSINESS: [['insured_value_minor', 100_000_000_000]],
  LIFE: [['insured_age', 65]],
  ACCIDENT: [['insured_age', 70]],
};

/**
 * Number('') would be 0, so without this check an empty answer would count as zero instead of
 * taking the default.
 */
const number = (value: unknown) => (value === undefined || value === '' ? Number.NaN : Number(value));

/**
 * The limit itself still passes: age 75 is priced by computer, 76 is not. A missing fact is NaN
 * and exceeds nothing, and a line without limits never needs a person.
 */
export const needsPerson = (line: string, facts: Facts): boolean =>
  (LIMITS[line] ?? []).some(([fact, most]) => number(facts[fact]) > most);

export interface Price {
  readonly premium_minor: number;
  readonly tax_minor: number;
  readonly fee_minor: number;
  readonly total_minor: number;
}

/** Whole francs, written in hundredths; the total is the sum of its parts. */
export function priceOf(line: string, facts: Facts, rate: number): Price {
  const read: Read = (fact, otherwise = 0) => {
    const value = number(facts[fact]);
    return Number.isFinite(value) ? value : otherwise;
  };
  // Rounded to 100 francs, with a floor of 5,000; an unknown line starts from 50,000. A base of
  // 82,000 at rate 1.07 is 87,740, rounded to 87,700. Tax is 16,882 and the fee 1,500, so the
  // total is 106,082 francs, or 10,608,200 in hundredths.
  const premium = Math.max(5_000, Math.round(((PREMIUMS[line]?.(read, facts) ?? 50_000) * rate) / 100) * 100);
  const premium_minor = premium * 100;
  const tax_minor = Math.round(premium * 0.1925) * 100;
  const fee_minor = 1_500 * 100;
  return { premium_minor, tax_minor, fee_minor, total_minor: premium_minor + tax_minor + fee_minor };
}
