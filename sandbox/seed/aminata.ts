/*
 * Holds the history of one customer as plain data: what she bought, which payments went otherwise,
 * where she stopped, and whom she named as beneficiaries. The small builders at the top make the
 * facts that an insurer asks for, one builder for each kind of cover. Times are counted in days
 * from today, so the stories keep their age whenever the sandbox starts. The lists refer to each
 * other by the name of the story, which must therefore stay the same in all of them.
 */
import type { PolicyStatus } from '../market/policies';
import type { Facts } from '../market/tariff';

/** A date so many days from today. */
type Day = (days: number) => string;

/**
 * One thing insured, or nearly so. The name is the key by which the other tries and the named
 * people find their purchase, so it must be unique, and renaming it means changing those lists
 * too. Tests use the ids made from it as well, such as "policy-corolla".
 */
export interface Story {
  /** Ends the ids of all that came of it: "policy-corolla". */
  readonly name: string;
  /** Who bought it; Aminata unless told. */
  readonly customer?: string;
  /**
   * Decides which builder belongs in `facts`: MOTOR goes with `car`, TRAVEL with `trip`, HEALTH
   * with `family`, HOME with `home`, BUSINESS with `shop`, LIFE and ACCIDENT with `person`. As
   * this is a plain string, the compiler does not notice a wrong pair.
   */
  readonly line: string;
  /**
   * The insurer's id. It may change between stories about the same thing: the first Corolla
   * contract is with another insurer than the two that follow.
   */
  readonly carrier: string;
  /**
   * May be a fraction, for what happened today: 0.2 is 4 hours and 48 minutes ago, 0.5 is twelve
   * hours.
   */
  readonly daysAgo: number;
  /**
   * A function rather than a value, because dates such as a departure can be worked out only once
   * today is known. Builders without dates simply ignore `day`.
   */
  readonly facts: (day: Day) => Facts;
}

/**
 * Called twice: first with what tells one car from another, then by whoever needs the facts. Year,
 * cover and value are the same for all cars, so only the fiscal power, make, model and
 * registration can make a difference between them.
 */
export const car =
  (make: string, model: string, registration_number: string, fiscal_power: number) => () => ({
    make,
    model,
    registration_number,
    fiscal_power,
    year: '2016',
    cover_type: 'COMPREHENSIVE',
    vehicle_value_minor: 650_000_000,
  });
/**
 * Shared by three purchases, 895, 530 and 165 days ago, so that they are one car insured again
 * after each 365 days, and not three cars with equal data.
 */
const corolla = car('TOYOTA', 'COROLLA', 'LT 482 CE', 9);
/**
 * Both numbers are days from today, negative for the past. Dakar was bought 80 days ago with -75
 * and -61: she left five days after buying and stayed fourteen. Keep `from` later than the
 * purchase and `to` later than `from`; nothing here checks it.
 */
export const trip = (destination_country: string, from: number, to: number) => (day: Day) => ({
  destination_country,
  departure_date: day(from),
  return_date: day(to),
  traveller_count: 1,
});
/**
 * Passed as it is, without a call, since nothing in it varies; each use still gets an object of
 * its own.
 */
export const family = () => ({
  plan_type: 'FAMILY',
  beneficiary_count: 4,
  oldest_age: 41,
  coverage_zone: 'CAMEROON',
});
/**
 * Only the city varies. It has to be called once in the list, as in `home('DOUALA')`, to give the
 * function that a story expects.
 */
export const home = (city: string) => () => ({
  property_type: 'VILLA',
  city,
  occupancy: 'OWNER_OCCUPIED',
  declared_value_minor: 2_500_000_000,
});
/**
 * Serves both life and accident cover, which are described by the same facts here.
 */
export const person = () => ({
  insured_age: 38,
  occupation_class: 'OFFICE',
  cover_amount_minor: 1_000_000_000,
});
export const shop = () => ({
  business_name: 'BOUTIQUE AMINA',
  activity_sector: 'RETAIL',
  city: 'DOUALA',
  employee_count: 3,
  insured_value_minor: 1_500_000_000,
});

/** What she bought over the years. Those without a status have the one that their dates give. */
export const BOUGHT: readonly (Story & { readonly status?: PolicyStatus })[] = [
  {
    name: 'corolla',
    line: 'MOTOR',
    carrier: 'insurer-sahel',
    daysAgo: 165,
    facts: corolla,
  },
  { name: 'family', line: 'HEALTH', carrier: 'insurer-lobe', daysAgo: 90, facts: family },
  { name: 'future', line: 'LIFE', carrier: 'insurer-noun', daysAgo: 120, facts: person },
  { name: 'villa', line: 'HOME', carrier: 'insurer-sahel', daysAgo: 345, facts: home('DOUALA') },
  {
    name: 'rav4',
    line: 'MOTOR',
    carrier: 'insurer-noun',
    daysAgo: 200,
    facts: car('TOYOTA', 'RAV4', 'CE 771 KB', 12),
    status: 'ENDORSEMENT_PENDING',
  },
  {
    name: 'shop',
    line: 'BUSINESS',
    carrier: 'insurer-sahel',
    daysAgo: 210,
    facts: shop,
    status: 'CANCELLATION_PENDING',
  },
  {
    name: 'accident',
    line: 'ACCIDENT',
    carrier: 'insurer-lobe',
    daysAgo: 2,
    facts: person,
    status: 'PENDING_PAYMENT',
  },
  {
    name: 'flat',
    line: 'HOME',
    carrier: 'insurer-sahel',
    daysAgo: 1,
    facts: home('YAOUNDÉ'),
    status: 'PAID_PENDING_ISSUANCE',
  },
  {
    name: 'hilux',
    line: 'MOTOR',
    carrier: 'insurer-mandara',
    daysAgo: 250,
    facts: car('TOYOTA', 'HILUX', 'LT 905 FA', 14),
    status: 'SUSPENDED',
  },
  {
    name: 'parents',
    line: 'HEALTH',
    carrier: 'insurer-noun',
    daysAgo: 300,
    facts: family,
    status: 'CANCELLED',
  },
  { name: 'savings', line: 'LIFE', carrier: 'insurer-lobe', daysAgo: 330, facts: person, status: 'LAPSED' },
  { name: 'dakar', line: 'TRAVEL', carrier: 'insurer-sahel', daysAgo: 80, facts: trip('SÉNÉGAL', -75, -61) },
  { name: 'paris', line: 'TRAVEL', carrier: 'insurer-lobe', daysAgo: 260, facts: trip('FRANCE', -250, -229) },
  {
    name: 'libreville',
    line: 'TRAVEL',
    carrier: 'insurer-mandara',
    daysAgo: 430,
    facts: trip('GABON', -425, -418),
  },
  { name: 'villa-before', line: 'HOME', carrier: 'insurer-mandara', daysAgo: 710, facts: home('DOUALA') },
  {
    name: 'corolla-before',
    line: 'MOTOR',
    carrier: 'insurer-sahel',
    daysAgo: 530,
    facts: corolla,
  },
  {
    name: 'corolla-first',
    line: 'MOTOR',
    carrier: 'insurer-mandara',
    daysAgo: 895,
    facts: corolla,
  },
];

/** Minutes before (or after) she paid for what she bought: what became of her other tries. */
export const OTHER_TRIES = [
  { name: 'family', minutes: -9, status: 'FAILED' },
  { name: 'family', minutes: -6, status: 'EXPIRED' },
  { name: 'future', minutes: -4, status: 'CANCELLED' },
  { name: 'villa', minutes: -5, status: 'FAILED' },
  { name: 'rav4', minutes: -12, status: 'FAILED' },
  { name: 'rav4', minutes: -8, status: 'EXPIRED' },
  { name: 'hilux', minutes: -7, status: 'PROCESSING' },
  { name: 'parents', minutes: -3, status: 'CREATED' },
  { name: 'savings', minutes: -15, status: 'FAILED' },
  { name: 'paris', minutes: 20, status: 'REFUNDED' },
  { name: 'libreville', minutes: 2, status: 'REFUND_PENDING' },
  { name: 'villa-before', minutes: -10, status: 'EXPIRED' },
  { name: 'villa-before', minutes: -5, status: 'CANCELLED' },
  { name: 'corolla-first', minutes: -6, status: 'FAILED' },
] as const;

/**
 * A story that did not end in a policy. An empty `yes` differs from a missing one: "vitz" has an
 * empty list, so every question is answered with No, while "prado" has none and its questions are
 * not marked as answered. In the list below, `yes` appears only beside the stop APPLICATION,
 * though the type would allow it elsewhere.
 */
export interface Unfinished extends Story {
  /**
   * How far she came, and so how much has to be built for the story: "yaris" ends with offers to
   * choose from, "abidjan" goes as far as a payment that failed.
   */
  readonly stop: 'OFFERS' | 'DECLINED' | 'APPLICATION' | 'FAILED_PAYMENT';
  /** The insurer's questions are answered: these with Yes, the others with No. */
  readonly yes?: readonly string[];
}

/** Where she stopped: at the offers, or with an application that has come this far. */
export const OPEN: readonly Unfinished[] = [
  {
    name: 'yaris',
    line: 'MOTOR',
    carrier: 'insurer-noun',
    daysAgo: 0.2,
    facts: car('TOYOTA', 'YARIS', 'LT 118 GD', 7),
    stop: 'OFFERS',
  },
  {
    name: 'school-trip',
    line: 'TRAVEL',
    carrier: 'insurer-sahel',
    daysAgo: 0.1,
    facts: trip('MAROC', 20, 27),
    stop: 'OFFERS',
  },
  {
    name: 'big-house',
    line: 'HOME',
    carrier: 'insurer-sahel',
    daysAgo: 4,
    facts: home('KRIBI'),
    stop: 'OFFERS',
  },
  { name: 'old-shop', line: 'BUSINESS', carrier: 'insurer-noun', daysAgo: 6, facts: shop, stop: 'DECLINED' },
  {
    name: 'prado',
    line: 'MOTOR',
    carrier: 'insurer-sahel',
    daysAgo: 1,
    facts: car('TOYOTA', 'PRADO', 'LT 640 BX', 15),
    stop: 'APPLICATION',
  },
  {
    name: 'vitz',
    line: 'MOTOR',
    carrier: 'insurer-mandara',
    daysAgo: 3,
    facts: car('TOYOTA', 'VITZ', 'LT 207 HC', 5),
    stop: 'APPLICATION',
    yes: [],
  },
  {
    name: 'starlet',
    line: 'MOTOR',
    carrier: 'insurer-mandara',
    daysAgo: 5,
    facts: car('TOYOTA', 'STARLET', 'OU 330 AF', 6),
    stop: 'APPLICATION',
    yes: ['vehicle_modified'],
  },
  {
    name: 'hiace',
    line: 'MOTOR',
    carrier: 'insurer-mandara',
    daysAgo: 8,
    facts: car('TOYOTA', 'HIACE', 'LT 512 JK', 11),
    stop: 'APPLICATION',
    yes: ['paid_passengers'],
  },
  {
    name: 'tercel',
    line: 'MOTOR',
    carrier: 'insurer-mandara',
    daysAgo: 15,
    facts: car('TOYOTA', 'TERCEL', 'CE 090 ZA', 7),
    stop: 'APPLICATION',
    yes: ['licence_withdrawn'],
  },
  {
    name: 'warehouse',
    line: 'BUSINESS',
    carrier: 'insurer-sahel',
    daysAgo: 2,
    facts: shop,
    stop: 'APPLICATION',
  },
  {
    name: 'abidjan',
    line: 'TRAVEL',
    carrier: 'insurer-lobe',
    daysAgo: 0.5,
    facts: trip("CÔTE D'IVOIRE", 9, 16),
    stop: 'FAILED_PAYMENT',
  },
];

/**
 * One beneficiary of a set. The shares of a set are meant to make 100 together, as 50 and 50 do
 * for the husband and the child; nothing here adds them up. People can be replaced later unless
 * told otherwise: the creditor of "savings" is the one entry that passes false. `as const` keeps
 * the designation a literal type instead of any string.
 */
const named = (full_name: string, relationship: string, allocation_pct: number, revocable = true) => ({
  designation: 'PRIMARY' as const,
  full_name,
  relationship,
  date_of_birth: null,
  allocation_pct,
  party_id: null,
  revocable,
});

/** Whom she named, and when; the last set of a policy is in force. */
export const NAMED = [
  { name: 'future', daysAgo: 119, reason: 'Souscription', people: [named('Jean Bassa', 'SPOUSE', 100)] },
  {
    name: 'future',
    daysAgo: 30,
    reason: 'Naissance de Léa',
    people: [named('Jean Bassa', 'SPOUSE', 50), named('Léa Bassa', 'CHILD', 50)],
  },
  {
    name: 'savings',
    daysAgo: 320,
    reason: 'Garantie du prêt',
    people: [named('Kondemba Microfinance', 'CREDITOR', 100, false)],
  },
];
