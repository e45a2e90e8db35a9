/*
 * Checks which stages a lead may be moved to and when a reason is required; CONVERTED is left out
 * even when the server allows it, and a blank reason counts as none.
 */
import { isOpenLead, leadMoveError, leadMoves } from './leads';

test('offers what the server allows, but no conversion', () => {
  const allowed = ['NEGOTIATION', 'CONVERTED', 'LOST', 'QUOTE'];
  expect(leadMoves('QUOTE', allowed)).toEqual(['NEGOTIATION', 'LOST']);
  expect(leadMoves('CONVERTED', allowed)).toEqual([]);
  expect([isOpenLead('QUOTE'), isOpenLead('LOST')]).toEqual([true, false]);
});

test('a lead is lost for a reason only', () => {
  expect(leadMoveError('LOST', ' ')).toBe('reason');
  expect(leadMoveError('LOST', 'Too dear')).toBeNull();
  expect(leadMoveError('QUOTE', '')).toBeNull();
});
