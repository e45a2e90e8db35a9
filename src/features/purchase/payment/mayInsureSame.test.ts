/*
 * Checks whether two applications may be about the same thing and time. The table goes through
 * plates, models, names, destinations, persons and dates, and each pair is compared in both
 * orders. Missing facts count as a possible match, while a fact that plainly differs rules it out.
 */
import type { ProposalRecord } from '@/core/domain/purchaseRecords';
import { mayInsureSame } from './mayInsureSame';

/**
 * `more` can add fields beside the facts or replace those built here.
 */
const of = (line_code: string, risk_facts: object, more: Partial<ProposalRecord> = {}): ProposalRecord => ({
  id: 'application',
  line_code,
  offer: { id: 'offer', quote: { risk_facts: { ...risk_facts } } },
  ...more,
});
/**
 * Meant to be spread into an application, whose terms it sets as a whole.
 */
const during = (coverage_starts_at: string, coverage_ends_at: string) => ({
  terms_snapshot: { coverage_starts_at, coverage_ends_at },
});
/**
 * A name or birth date left out stays undefined, which stands for a person described only by
 * relationship.
 */
const person = (relationship: string, full_name?: string, date_of_birth?: string) => ({
  insured_person: { relationship, full_name, date_of_birth },
});

const CAR = { make: 'TOYOTA', model: 'COROLLA', registration_number: 'LT 900 AA', ...person('SELF') };
const car = of('MOTOR', CAR);
/**
 * The two trips have dates among their facts only, not in the terms, so those must suffice to tell
 * them apart.
 */
const FEBRUARY = { departure_date: '2027-02-01', return_date: '2027-02-15' };
const MARCH = { departure_date: '2027-03-01', return_date: '2027-03-15' };
const trip = of('TRAVEL', { destination_country: 'FRANCE', ...person('SELF') });
/**
 * The rows vary accents, hyphens and letter case, and drop one of the names; the shortened name
 * comes with the same birth date.
 */
const daughter = of('HEALTH', person('CHILD', 'Élise Ngo-Bassa', '2015-03-01'));

// With a car the plate outweighs the person, so a change from SELF to SPOUSE still matches,
// whereas on a trip another person is another cover. Of the dated rows, a year that begins on the
// day the first one ends is a new one, though the first runs until 09:00 that day; one beginning a
// day after the first began overlaps it. A cover that begins and ends on the same day must still
// match itself.
test.each([
  ['its plate in other letters', car, of('motor', { plate_number: 'lt900aa', make: 'Toyota' }), true],
  ['a car without a plate yet', car, of('MOTOR', { make: 'Toyota', model: 'Corolla' }), true],
  ['another car without a plate yet', car, of('MOTOR', { make: 'Honda', model: 'Civic' }), false],
  [
    'a car whose plate was typed as a dash',
    car,
    of('MOTOR', { make: 'Toyota', registration_number: '-' }),
    true,
  ],
  [
    'only the plate, and only the model',
    of('MOTOR', { plate_number: 'LT900AA' }),
    of('MOTOR', { make: 'Kia' }),
    true,
  ],
  [
    'its plate in the words of the server only',
    { ...car, vehicle_label: 'Toyota Corolla' },
    { id: 'b', vehicle_label: 'Corolla (LT-900-AA)' },
    true,
  ],
  [
    'the car as it is, now insured for his wife',
    car,
    of('MOTOR', { ...CAR, ...person('SPOUSE', 'Marie') }),
    true,
  ],
  [
    'a second car of the same kind',
    car,
    of('MOTOR', { make: 'TOYOTA', model: 'COROLLA', registration_number: 'LT 901 AA' }),
    false,
  ],
  ['another line', car, of('TRAVEL', {}), false],
  ['an application that says nothing', car, { id: 'silent' }, true],
  [
    'only the names that the server gives',
    { id: 'a', risk_summary: 'Villa' },
    { id: 'b', risk_summary: 'VILLA · Kribi' },
    true,
  ],
  [
    'another name from the server',
    { id: 'a', vehicle_label: 'Toyota' },
    { id: 'b', vehicle_label: 'Honda' },
    false,
  ],
  ['another destination', trip, of('TRAVEL', { destination_country: 'GABON' }), false],
  ['the next trip, before its cover has dates', of('TRAVEL', FEBRUARY), of('TRAVEL', MARCH), false],
  [
    'the daughter on the same trip',
    trip,
    of('TRAVEL', { destination_country: 'France', ...person('CHILD', 'Élise') }),
    false,
  ],
  ['her name in other letters', daughter, of('HEALTH', person('CHILD', 'ELISE NGO BASSA')), true],
  ['her name cut short', daughter, of('HEALTH', person('CHILD', 'Elise Bassa', '2015-03-01')), true],
  ['her brother', daughter, of('HEALTH', person('CHILD', 'Paul Ngo Bassa', '2018-07-09')), false],
  [
    'the year after',
    { ...car, ...during('2027-01-04', '2028-01-04T09:00') },
    { ...car, ...during('2028-01-04', '2029-01-04') },
    false,
  ],
  [
    'the same day out',
    { ...trip, ...during('2027-01-04', '2027-01-04') },
    { ...trip, ...during('2027-01-04', '2027-01-04') },
    true,
  ],
  [
    'a year that begins within the first',
    { ...car, ...during('2027-01-04', '2028-01-04') },
    { ...car, ...during('2027-01-05', '2028-01-05') },
    true,
  ],
])('%s', (_, one, other, expected) => {
  // Neither application has precedence, so swapping them must give the same answer.
  expect([mayInsureSame(one, other), mayInsureSame(other, one)]).toEqual([expected, expected]);
});
