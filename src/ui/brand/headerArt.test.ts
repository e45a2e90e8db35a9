/*
 * Checks the place and width of the header's ornament with plain numbers, without rendering
 * anything.
 */
import { headerArt } from './headerArt';

// First case: 350 - 160 - 44 - 32 for two margins leaves 114. Third: the lockup ends at 236,
// leaving 38, too little.
test.each([
  [
    'stands between lockup and button',
    { row: 350, slot: 0, lockup: { left: 0, width: 160 } },
    { left: 176, width: 114 },
  ],
  [
    'is never wider than 140',
    { row: 680, slot: 0, lockup: { left: 0, width: 160 } },
    { left: 176, width: 140 },
  ],
  ['leaves when less than 44 is free', { row: 350, slot: 56, lockup: { left: 50, width: 130 } }, null],
  ['leaves for a second button', { row: 350, slot: 0, lockup: { left: 0, width: 180 }, right: 96 }, null],
  ['waits for the measures', { row: 350, slot: 0, lockup: { left: 0, width: 0 } }, null],
])('the ornament %s', (_, measures, place) => {
  // A case with its own `right` overrides the 44.
  expect(headerArt({ right: 44, ...measures })).toEqual(place);
});
