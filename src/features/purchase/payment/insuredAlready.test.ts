/*
 * Checks which existing policies `insuredAlready` reports for an application about to be paid.
 * Small builders make policies and applications from day offsets around NOW. The first table
 * covers a new purchase, the second a renewal known to this phone, and the single tests cover
 * renewals recognised by date, extended under the same number, or begun from an expired policy.
 */
import type { PolicyRecord } from '@/core/api/policies';
import type { ProposalRecord } from '@/core/domain/purchaseRecords';
import { insuredAlready } from './insuredAlready';

/**
 * Day 0 of all offsets. The applications built here have a first day, so `insuredAlready` does not
 * fall back to the real clock.
 */
const NOW = Date.parse('2027-01-04T09:00:00Z');
const day = (days: number) => new Date(NOW + days * 86_400_000).toISOString();
const term = (from: number, to: number) => ({ coverage_starts_at: day(from), coverage_ends_at: day(to) });

type Facts = Readonly<Record<string, unknown>>;
const COROLLA = { make: 'TOYOTA', model: 'COROLLA', registration_number: 'LT 482 CE' };
const VILLA = { property_type: 'VILLA', city: 'DOUALA' };
const GABON = { destination_country: 'GABON' };

/**
 * `more` is spread last and so can replace the status or a date, as the row with a null first day
 * does.
 */
const policy = (id: string, line_code: string, risk_facts: Facts, from: number, to: number, more = {}) => ({
  id,
  status: 'ACTIVE',
  line_code,
  ...term(from, to),
  terms_snapshot: { risk_facts },
  ...more,
});
/**
 * The dates lie in the terms and the facts under the offer's quote, where `insuredAlready` and its
 * helpers look for them. The cover lasts 365 days unless told otherwise.
 */
const wanted = (line_code: string, risk_facts: Facts, from = 0, to = from + 365): ProposalRecord => ({
  id: 'wanted',
  line_code,
  terms_snapshot: term(from, to),
  offer: { id: 'offer', quote: { risk_facts } },
});
const car = (from: number, to: number, more = {}) => policy('car', 'MOTOR', COROLLA, from, to, more);
/**
 * The same plate as COROLLA, in small letters and without spaces, so the rows using it also depend
 * on plates being compared regardless of spelling.
 */
const again = wanted('MOTOR', { ...COROLLA, registration_number: 'lt482ce' });

// No renewal is passed in. With a start at day 0, a policy ending on day 25 falls within the 30
// days of changeover and is ignored, while one ending on day 200 is reported. For the application
// from day 200, the policy ending that day is taken for the one being renewed, and without a known
// earlier end it is not reported.
test.each<[string, ProposalRecord, readonly PolicyRecord[], boolean]>([
  ['whose plate is written otherwise', again, [car(-165, 200)], true],
  ['that has been paid for', again, [car(0, 365, { status: 'PAID_PENDING_ISSUANCE' })], true],
  ['that waits for its payment', again, [car(0, 365, { status: 'PENDING_PAYMENT' })], false],
  ['that has ended', again, [car(-165, 200, { status: 'CANCELLED' })], false],
  ['that is being cancelled', again, [car(-165, 200, { status: 'CANCELLATION_PENDING' })], false],
  ['that ends within a month', again, [car(-340, 25)], false],
  ['that ends when the new one begins', wanted('MOTOR', COROLLA, 200), [car(-165, 200)], false],
  ['that begins when the new one ends', wanted('MOTOR', COROLLA, 0, 30), [car(30, 395)], false],
  ['without dates or status', again, [{ id: 'car', terms_snapshot: { risk_facts: COROLLA } }], true],
  [
    'whose plate stands in the words of the server only',
    again,
    [{ id: 'car', ...term(-165, 200), insured_object: 'Corolla (LT-482-CE)' }],
    true,
  ],
  [
    'of a second car',
    wanted('MOTOR', { ...COROLLA, registration_number: 'LT 482 CF' }),
    [car(-165, 200)],
    false,
  ],
  ['of a car without a plate yet', wanted('MOTOR', { make: 'TOYOTA' }), [car(-165, 200)], false],
  ['of a second home', wanted('HOME', VILLA), [policy('villa', 'HOME', VILLA, -100, 265)], false],
  ['of a second person', wanted('HEALTH', {}), [policy('health', 'HEALTH', {}, -100, 265)], false],
])('whoever buys is asked about a policy %s', (_, application, policies, isAsked) => {
  expect(insuredAlready(application, policies).length > 0).toBe(isAsked);
});

const dueCar = car(-345, 20);
const dueVilla = policy('villa', 'HOME', VILLA, -345, 20);
/**
 * Health cover has no plate, so the insured person is what tells the holder's policy from the
 * daughter's.
 */
const SELF = { insured_person: { relationship: 'SELF' } };
const dueHealth = policy('health', 'HEALTH', SELF, -345, 20);
const dueTrip = policy('trip', 'TRAVEL', GABON, -10, 4);
const daughter = { insured_person: { relationship: 'CHILD', full_name: 'Élise' } };

// The application begins when the due policy ends. A home policy begun on day -7 counts as its
// successor, since that is later than day 20 less 30; one begun on day -100 is older and counts as
// a second home. A matching plate needs no such limit, so the car insured since day -100 is found.
// Of two matches the one that ends last comes first: day 385 before day 40.
test.each<[string, PolicyRecord, readonly PolicyRecord[], string | undefined]>([
  ['nothing else', dueCar, [], undefined],
  ['the next year of the car', dueCar, [policy('next', 'MOTOR', COROLLA, 20, 385)], 'next'],
  ['the car, insured anew since', dueCar, [policy('new', 'MOTOR', COROLLA, -100, 265)], 'new'],
  [
    'the car, insured by last year’s policy too',
    dueCar,
    [policy('old', 'MOTOR', COROLLA, -710, -345, { status: 'EXPIRED' })],
    undefined,
  ],
  [
    'two that cover the car',
    dueCar,
    [policy('month', 'MOTOR', COROLLA, 10, 40), policy('next', 'MOTOR', COROLLA, 20, 385)],
    'next',
  ],
  [
    'the next year of another car',
    dueCar,
    [policy('other', 'MOTOR', { ...COROLLA, registration_number: 'CE 1' }, 20, 385)],
    undefined,
  ],
  ['the next year of the home', dueVilla, [policy('next', 'HOME', VILLA, 20, 385)], 'next'],
  [
    'the next year of the home, whose first day nobody tells',
    dueVilla,
    [policy('next', 'HOME', VILLA, 20, 385, { coverage_starts_at: null })],
    'next',
  ],
  ['the home, insured elsewhere last week', dueVilla, [policy('new', 'HOME', VILLA, -7, 358)], 'new'],
  ['a second home', dueVilla, [policy('other', 'HOME', VILLA, -100, 265)], undefined],
  ['a new second home', dueVilla, [policy('other', 'HOME', { ...VILLA, city: 'KRIBI' }, -7, 358)], undefined],
  ['the next year of the health cover', dueHealth, [policy('next', 'HEALTH', SELF, 20, 385)], 'next'],
  ['the daughter’s new health cover', dueHealth, [policy('hers', 'HEALTH', daughter, -7, 358)], undefined],
  ['two more weeks in Gabon', dueTrip, [policy('next', 'TRAVEL', GABON, 4, 18)], 'next'],
  ['another trip', dueTrip, [policy('other', 'TRAVEL', { destination_country: 'FRANCE' }, 4, 18)], undefined],
])('whoever renews a policy and has %s', (_, due, others, asked) => {
  const { terms_snapshot, line_code, coverage_ends_at } = due;
  // Turns the end of the due policy back into a day offset, 20 for the car, so that the new cover
  // starts exactly there.
  const next = (Date.parse(coverage_ends_at ?? '') - NOW) / 86_400_000;
  const application = wanted(line_code ?? '', terms_snapshot?.risk_facts ?? {}, next);
  const renewal = { policyId: due.id, policyEnd: coverage_ends_at ?? null };
  // The due policy is in the list too and must not be reported: its end has not moved past the end
  // that the renewal knows.
  expect(insuredAlready(application, [due, ...others], renewal)[0]?.id).toBe(asked);
});

test('an application made on another phone is known for a renewal by its first day', () => {
  const next = policy('next', 'TRAVEL', GABON, 4, 18);
  // No cover is passed, so only the dates can show a renewal. From day 4 the trip ending on day 4
  // is recognised and its successor found; from day 10 no policy ends within a day of the start,
  // and without a plate nothing is reported.
  const from = (start: number) => insuredAlready(wanted('TRAVEL', GABON, start), [dueTrip, next])[0];
  expect([from(4), from(10)]).toEqual([next, undefined]);
});

test('a policy that was renewed under its own number is paid for, its next year is not', () => {
  const renewed = { ...dueVilla, coverage_ends_at: day(385) };
  // The policy now ends on day 385. With a known end of day 20 that lies beyond 20 + 30, so it
  // counts as renewed; with a known end of day 385 it would have to pass day 415, and does not.
  const priced = (from: number, knownEnd: number) =>
    insuredAlready(wanted('HOME', VILLA, from), [renewed], {
      policyId: 'villa',
      policyEnd: day(knownEnd),
    })[0];
  // In between, the app still shows the earlier end, and the server prices the year after the next.
  expect([priced(20, 20), priced(385, 20), priced(385, 385)]).toEqual([renewed, renewed, undefined]);
});

test('last year’s policy of a car that is insured again is not renewed unawares', () => {
  // Expired, so it is not reported itself, but it is still found by its id and tells which car is
  // meant. The other policy has the same plate and runs until day 200, so it is the one reported.
  const last = policy('last', 'MOTOR', COROLLA, -530, -165, { status: 'EXPIRED' });
  const lastCover = { policyId: 'last', policyEnd: day(-165) };
  expect(insuredAlready(wanted('MOTOR', COROLLA), [car(-165, 200), last], lastCover)[0]?.id).toBe('car');
});
