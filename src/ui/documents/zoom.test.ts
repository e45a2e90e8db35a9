/*
 * Plays gestures through the touch functions, handing each returned Zoom to the next call, and
 * compares only scale and offset. The time is a plain number given to touchDown, so no timers are
 * needed.
 */
import { touchDown, touchMove, touchUp, UNZOOMED, type Zoom } from './zoom';

const finger = (pageX: number, pageY = 0) => ({ pageX, pageY });
const shown = ({ scale, x, y }: Zoom) => [scale, x, y];
const tap = (zoom: Zoom, now: number) => touchUp(touchDown(zoom, [finger(10)], now));

test('a double tap enlarges, the next one shows the whole picture again', () => {
  const once = tap(UNZOOMED, 1000);
  expect(shown(once)).toEqual([1, 0, 0]);
  const twice = tap(once, 1279);
  expect(shown(twice)).toEqual([2.5, 0, 0]);
  // A gap of 280 is already too long for a double tap; 279 on the next line still counts.
  expect(shown(tap(tap(twice, 2000), 2280))).toEqual([2.5, 0, 0]);
  expect(shown(tap(tap(twice, 2000), 2279))).toEqual([1, 0, 0]);
});

test('fingers enlarge up to five times and then drag, without a jump when one is lifted', () => {
  let zoom = touchMove(touchDown(UNZOOMED, [finger(100)], 1000), [finger(100), finger(200)]);
  // The first move with two fingers only set the starting distance of 100; 300 now gives 3.
  zoom = touchMove(zoom, [finger(0), finger(300)]);
  expect(shown(zoom)).toEqual([3, 0, 0]);
  zoom = touchMove(zoom, [finger(300)]);
  expect(shown(zoom)).toEqual([3, 0, 0]);
  zoom = touchUp(touchMove(zoom, [finger(320, 15)]));
  expect(shown(zoom)).toEqual([3, 20, 15]);
  // From 10 to 900 apart asks for 3 × 90 = 270, which is held at 5.
  zoom = touchMove(touchMove(touchDown(zoom, [], 5000), [finger(0), finger(10)]), [finger(0), finger(900)]);
  expect(shown(zoom)).toEqual([5, 20, 15]);
});

test('a picture shown whole does not move, and hardly enlarged it returns to the whole', () => {
  const down = touchDown(UNZOOMED, [finger(100)], 1000);
  expect(shown(touchMove(down, [finger(180)]))).toEqual([1, 0, 0]);
  // 1005 / 1000 gives 1.005, within the 1.01 that touchUp takes back to 1.
  const pinched = touchMove(touchMove(down, [finger(0), finger(1000)]), [finger(0), finger(1005)]);
  expect(shown(touchUp(pinched))).toEqual([1, 0, 0]);
});
