/*
 * Checks who may approve or reject an issuance case, given its status, its own capabilities and
 * the right of the role.
 */
import { issuanceRights } from './issuanceRights';

// Capabilities of 0 are not null, so the role is not asked and the list counts as empty.
test.each([
  ['the case decides over the role', { status: 'REQUESTED', capabilities: ['reject'] }, true, [false, true]],
  ['a case may allow nothing', { status: 'REQUESTED', capabilities: [] }, true, [false, false]],
  ['also when it says so with no list', { status: 'REQUESTED', capabilities: 0 }, true, [false, false]],
  ['a silent case leaves it to the role', { status: 'CARRIER_REVIEW' }, true, [true, true]],
  ['and to its lack', { status: 'CARRIER_REVIEW' }, false, [false, false]],
  ['an issued case is closed', { status: 'ISSUED', capabilities: ['approve'] }, true, [false, false]],
])('%s', (_, item, mayDecide, [approve, reject]) => {
  expect(issuanceRights({ id: 'case', ...item }, mayDecide)).toEqual({ approve, reject });
});
