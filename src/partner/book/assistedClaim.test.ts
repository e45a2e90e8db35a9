/*
 * Sets the clock to one morning in Cameroon and checks how a typed date becomes the moment of the
 * loss, what the form says about the date, which policy it opens with and what request comes out.
 */
import { assistedClaim, firstChoice, lossDateProblem, lossMoment } from './assistedClaim';

/**
 * Half past eight is before noon on purpose: noon of the same day is still to come, so a loss
 * dated today has to fall back to the current time.
 */
const MORNING = Date.parse('2027-03-10T08:30:00+01:00');

test.each([
  ['yesterday, at noon', '2027-03-09', new Date('2027-03-09T12:00:00+01:00')],
  ["this morning's accident, before noon", '2027-03-10', new Date(MORNING)],
  ['tomorrow', '2027-03-11', null],
  ['a day that does not exist', '2027-02-30', null],
  ['a date in another order', '09/03/2027', null],
])('the loss happened %s', (_, date, moment) => expect(lossMoment(date, MORNING)).toEqual(moment));

// The first date is one character short and draws no complaint yet. The third is a real day that
// is still to come, while the last is long enough but not in year-month-day order.
test.each([
  ['2027-03-1', null],
  ['2027-03-10', null],
  ['2027-03-11', 'fieldError_inTheFuture'],
  ['09/03/2027', 'fieldError_notADate'],
])('of the date "%s" the form says %s', (date, problem) => {
  expect(lossDateProblem(date, MORNING)).toBe(problem);
});

const one = { id: '1', policy_number: 'POL-1', customer_name: 'Ngo', party_id: 'party-1' };

test.each([
  ['the only one', [one], undefined, '1'],
  ['none of two', [one, { ...one, id: '2' }], undefined, null],
  ['the one asked for', [one, { ...one, id: '2' }], '2', '2'],
  ['nobody else’s in place of the one asked for', [one], 'gone', null],
])('the form opens with %s', (_, policies, asked, choice) => {
  expect(firstChoice(policies, asked)).toBe(choice);
});

/**
 * The description is exactly ten characters once trimmed, the fewest accepted, and the blank place
 * has to be sent as undefined.
 */
const form = { date: '2027-03-09', description: ' 0123456789 ', place: ' ', amount: '' };

// Whole francs become hundredths: 12 500 × 100 = 1 250 000, with a dot read as a thousands
// separator. Zero and mere words both end as undefined.
test.each([
  ['12 500', 1_250_000],
  ['12.500', 1_250_000],
  ['250 000 F', 25_000_000],
  ['0', undefined],
  ['a lot', undefined],
])('"%s" is sent as %p hundredths', (amount, minor) => {
  expect(assistedClaim(one, { ...form, amount }, MORNING)).toEqual({
    policy_id: '1',
    claimant_party_id: 'party-1',
    loss_occurred_at: new Date('2027-03-09T12:00:00+01:00').toISOString(),
    loss_details: { description: '0123456789' },
    loss_location: undefined,
    estimated_loss_minor: minor,
  });
});

test('nine characters say too little', () => {
  // With its spaces the text has fifteen characters, so it is refused only if they are counted
  // after trimming.
  expect(assistedClaim(one, { ...form, description: '   012345678   ' }, MORNING)).toBeNull();
});
