/*
 * Pins how event types map to the columns of the rail, and that a timeline which is no list counts
 * as empty.
 */
import { railDates } from './railDates';

test('events date the rail by words in their type, the first of each kind', () => {
  // 'c' loses to the earlier 'b'. APPROVED stands in `to_status`, which isn't read, so the third
  // column stays null.
  const timeline = [
    { type: 'claim_acknowledged', occurred_at: 'b' },
    { type: 'UNDER_REVIEW', occurred_at: 'c' },
    { type: 'STATUS_CHANGED', to_status: 'APPROVED', occurred_at: 'd' },
    { type: 'PAYMENT_SENT', occurred_at: 'e' },
  ];
  expect(railDates({ created_at: null, timeline })).toEqual([null, 'b', null, 'e']);
  expect(railDates({ created_at: 'a', timeline: {} as never })).toEqual(['a', null, null, null]);
});
