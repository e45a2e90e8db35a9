/*
 * Checks which screen `claimWayOn` leads to, given the status, the actions that the server lists
 * and whether the insurer has everything it asked for.
 */
import { claimWayOn } from './claimNextSteps';

test.each([
  ['send what is asked for', 'MORE_INFORMATION', undefined, false, 'information'],
  ['nothing once the insurer has it all', 'EVIDENCE_PENDING', undefined, true, undefined],
  ['nothing where the server takes no more', 'EVIDENCE_PENDING', ['appeal'], false, undefined],
  ['answer the offer', 'PARTIALLY_APPROVED', ['decide_settlement', 'appeal'], true, 'settlement'],
  ['contest', 'DECLINED', undefined, false, 'appeal'],
  ['nothing while the insurer decides', 'CARRIER_REVIEW', undefined, false, undefined],
  ['nothing on a status that nobody knows', 'LOST', undefined, false, undefined],
])('the customer is led to %s', (_, status, allowed_actions, isComplete, screen) => {
  const way = claimWayOn({ id: 'c1', status, allowed_actions }, isComplete);
  // Only the last part of the path is compared; where there is no way on, the optional chain
  // yields the expected `undefined`.
  expect(way?.path.split('/').pop()).toBe(screen);
});
