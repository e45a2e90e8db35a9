/*
 * Pins the window widths at which columns are added and the item widths that follow.
 */
import { columnsFor, layOutColumns } from './useColumns';

test.each([
  [359, 1],
  [360, 2],
  [767, 2],
  [768, 3],
])('a window %i wide has %i columns', (width, columns) => {
  expect(columnsFor(width)).toBe(columns);
});

// At 768 the content is 720 less 40 of padding; (680 - 24) / 3 is 218.67, floored to 218. A
// minimum of 250 drops it to two: (680 - 12) / 2 = 334.
test.each([
  [360, undefined, 2, 154],
  [411, undefined, 2, 179],
  [768, undefined, 3, 218],
  [1024, undefined, 3, 218],
  [320, undefined, 1, 280],
  [411, { minItem: 200 }, 1, 371],
  [768, { minItem: 200 }, 3, 218],
  [768, { minItem: 250 }, 2, 334],
  [1024, { max: 1 }, 1, 680],
  [1024, { max: 2 }, 2, 334],
  [360, { gap: 8, max: 3, minItem: 96 }, 2, 156],
  [768, { gap: 8, max: 3, minItem: 96 }, 3, 221],
  [320, { inset: 400 }, 1, 0],
])('%i wide with %j: %i columns of %i', (width, options, columns, item) => {
  expect(layOutColumns(width, options)).toMatchObject({ columns, item: { width: item } });
});
