/*
 * Checks rounding and limits of the page arithmetic.
 */
import { clampPage, nextPage, pageFromOffset, previousPage, tapAllowed } from './paging';

// 2.5 rounds up to 3 and is held at 2, the last of three. With no pages the upper limit is -1,
// which is raised to 0.
test.each([
  [2.5, 3, 2],
  [0.5, 3, 1],
  [-1, 3, 0],
  [Number.NaN, 3, 0],
  [Number.POSITIVE_INFINITY, 3, 0],
  [2, 0, 0],
])('page %p of %p is %p', (page, count, expected) => {
  expect(clampPage(page, count)).toBe(expected);
});

test('the first and the last page hold', () => {
  expect([nextPage(1, 3), nextPage(2, 3), previousPage(1, 3), previousPage(0, 3)]).toEqual([2, 2, 0, 0]);
});

// 539 / 360 is just under 1.5 and stays on page 1; 540 / 360 reaches it. A width of 0 gives page
// 0.
test('half a page further counts as the next one', () => {
  expect([pageFromOffset(539, 360, 3), pageFromOffset(540, 360, 3), pageFromOffset(99, 0, 3)]).toEqual([
    1, 2, 0,
  ]);
});

test('a second tap counts from 400 ms on', () => {
  expect([tapAllowed(1000, 1399), tapAllowed(1000, 1400)]).toEqual([false, true]);
});
