/*
 * Checks the pricing requests sent to insurers: the state of their deadlines, the summary of
 * answers, the reading of typed amounts and the offer built from a form. The time is passed in as
 * NOW, so the results do not depend on the clock.
 */
import { buildCarrierOffer, sentToInsurer, slaChipText, slaState, toMinor } from './pricingRequests';

const NOW = Date.parse('2027-03-10T08:00:00Z');
const HOUR = 3_600_000;
/**
 * A request in progress whose answer is due the given time after NOW; a negative time is past.
 */
const due = (ms: number) => ({
  status: 'in_progress',
  response_due_at: new Date(NOW + ms).toISOString(),
});
const MISSED = [{ label: 'platform_sla', breached_at: '2027-03-09T08:00:00Z' }];

// Four hours exactly are still due soon, and one millisecond more is on track. Hours left are
// rounded down, so half an hour gives 0. A recorded breach outweighs waiting for the customer,
// while waiting for a third party pauses even a deadline that has passed.
test.each([
  ['four hours are soon', due(4 * HOUR), 'due_soon', 4],
  ['a moment more is not', due(4 * HOUR + 1), 'on_track', 4],
  ['half an hour counts as none', due(HOUR / 2), 'due_soon', 0],
  ['past its time', due(-HOUR), 'breached', 0],
  [
    'missed, and waiting for the customer since',
    { ...due(HOUR), case_status: 'WAITING_CUSTOMER', sla: MISSED },
    'breached',
    0,
  ],
  ['waiting for others', { ...due(-HOUR), case_status: 'waiting_third_party' }, 'paused', null],
  ['answered after a missed deadline', { status: 'OFFERED', responded_at: 'x', sla: MISSED }, 'met', null],
  ['closed without an answer', { status: 'DECLINED' }, 'none', null],
  ['a deadline that is no date', { status: 'REQUESTED', response_due_at: 'soon' }, 'none', null],
])('the deadline of a request: %s', (_, request, state, hoursLeft) => {
  expect(slaState(request, NOW)).toEqual({ state, hoursLeft });
});

test('the chip names the deadline that binds most', () => {
  const translate = (key: string) => (key === 'cqrSla_due_soon' ? '{hours} h left' : key);
  // The second entry names the regulatory deadline and wins over the first; its label goes into
  // the copy key in capitals.
  const request = { ...due(3 * HOUR), sla: [{ label: 'x' }, { deadline_label: 'regulatory_deadline' }] };
  expect(slaChipText(request, translate, NOW)).toBe('cqrSlaLabel_REGULATORY_DEADLINE · 3 h left');
});

test('how far the insurers are leaves out the cancelled requests', () => {
  expect(sentToInsurer([{ status: 'CANCELLED' }])).toBeNull();
  // Four requests less the cancelled one make a total of 3. The next deadline is the earliest, in
  // one hour, though it is listed second.
  expect(sentToInsurer([due(2 * HOUR), due(HOUR), { status: 'DECLINED' }, { status: 'CANCELLED' }])).toEqual({
    waiting: 2,
    offered: 0,
    declined: 1,
    total: 3,
    nextDueAt: due(HOUR).response_due_at,
  });
});

// Amounts come out in hundredths, with spaces between groups and a comma for decimals. "0,29" must
// give 29, though 0.29 * 100 falls just short of it in floating point. A text like "1.234" is
// refused, not guessed at.
test.each([
  ['12 500', 1_250_000],
  ['12\u202f500,5', 1_250_050],
  ['0,29', 29],
  ['1.234', null],
  ['1.234,56', null],
  ['-5', null],
  ['5.', null],
  ['', null],
])('an insurer who types "%s" means %p', (typed, minor) => {
  expect(toMinor(typed)).toBe(minor);
});

describe('an offer', () => {
  // A valid form with blanks in it: the empty tax and fee count as 0, and the blank line and
  // condition are dropped. Each later case changes only what it tests.
  const form = {
    premium: '10 000',
    tax: '',
    fee: ' ',
    validUntil: '2027-03-12',
    lines: [{ code: '', label: ' ', amount: '' }],
    conditions: ['  ', ' Alarm fitted '],
  };
  const line = (label: string, amount: string) => ({ code: '', label, amount });

  test('is sent without what was left blank', () => {
    expect(buildCarrierOffer(form, NOW)).toEqual({
      ok: true,
      total: 1_000_000,
      body: {
        premium_minor: 1_000_000,
        tax_minor: 0,
        fee_minor: 0,
        total_minor: 1_000_000,
        valid_until: new Date('2027-03-12T23:59:59+01:00').toISOString(),
        conditions: [{ text: 'Alarm fitted' }],
      },
    });
  });

  test('gives its lines codes that the server takes', () => {
    // The lines add up to 11,000, which matches the premium of 10,000 and the tax of 1,000. A line
    // without a code gets one made from its label.
    const lines = [line('Garantie vol & incendie', '9000'), { code: 'tax', label: '', amount: '2 000' }];
    const offer = buildCarrierOffer({ ...form, tax: '1000', lines }, NOW);
    expect(offer.ok && offer.body.premium_breakdown).toEqual([
      { code: 'GARANTIE_VOL_INCENDIE', label: 'Garantie vol & incendie', amount_minor: 900_000 },
      { code: 'TAX', amount_minor: 200_000 },
    ]);
  });

  // The first case has two faults, and the premium is the one reported. In the last, the total is
  // 10,500 but the lines add up to 10,000, so the offer is held back with both sums.
  test.each([
    ['without a premium', { premium: 'x', validUntil: '' }, { error: 'premium', total: null }],
    ['with a tax that is no amount', { tax: '1.234' }, { error: 'tax', total: null }],
    ['that has ended', { validUntil: '2027-03-09' }, { error: 'validity', total: 1_000_000 }],
    ['until a day that does not exist', { validUntil: '2027-06-31' }, { error: 'validity' }],
    ['with a line without a name', { lines: [line('', '10000')] }, { error: 'line' }],
    [
      'whose lines leave out the tax',
      { tax: '500', lines: [line('Premium', '10000')] },
      { error: 'breakdown', total: 1_050_000, linesSum: 1_000_000 },
    ],
  ])('%s is not sent', (_, changes, fault) => {
    // toMatchObject compares only the fields named in each case, so some leave out the total.
    expect(buildCarrierOffer({ ...form, ...changes }, NOW)).toMatchObject({ ok: false, ...fault });
  });
});
