import { palette } from './palette.mjs';
import { fill, lozenge, path } from './shapes.mjs';

const STEEP = 1.4;
const CENTRE = [50, 38];

/**
 * The mark, in a square of 100: a nested Ndop lozenge whose outer ring is open at the top,
 * so that it reads as the V of Velmora holding what is dear.
 */
export function mark({ ring, heart }) {
  const [x, y] = CENTRE;
  const outer = 42;
  const arm = 15;
  const v = path(
    [
      [x - outer, y],
      [x - outer + arm / 2, y - (arm / 2) * STEEP],
      [x, y + (outer - arm) * STEEP],
      [x + outer - arm / 2, y - (arm / 2) * STEEP],
      [x + outer, y],
      [x, y + outer * STEEP],
    ],
    true,
  );
  const held = lozenge(x, y, 19.5, 19.5 * STEEP) + lozenge(x, y, 6.5, 6.5 * STEEP);
  return fill(v, ring) + fill(held, heart);
}

export const onDark = { ring: palette.white, heart: palette.gold500 };
/** Without a ground of its own: a blue that holds on white and on navy. */
export const bare = { ring: palette.blue600, heart: palette.gold500 };

/** The mark at a place and size of a larger drawing. */
export function placedMark(x, y, size, colors) {
  return `<g transform="translate(${x} ${y}) scale(${size / 100})">${mark(colors)}</g>`;
}

/** How much of the icon the mark takes. */
const IN_ICON = 0.7;

/** The mark at its place in an icon of 100. */
export function iconMark(colors) {
  return placedMark(50 - 50 * IN_ICON, 50 - 52 * IN_ICON, 100 * IN_ICON, colors);
}

/**
 * The icon's ground: blue cloth woven in lozenges that continue the lines of the mark. It reaches past the
 * square of 100 on every side, since phones crop an icon's layers in shapes of their own.
 */
export function cloth() {
  const half = 42 * IN_ICON;
  const x = 50;
  const y = 50 + (CENTRE[1] - 52) * IN_ICON;
  let weave = '';
  for (let column = -3; column <= 3; column++) {
    for (let row = -3; row <= 3; row++) {
      if ((column + row) % 2) continue;
      const at = lozenge(x + column * half, y + row * half * STEEP, half, half * STEEP);
      weave += column % 2 ? fill(at, palette.navy950, 0.16) : fill(at, palette.blue500, 0.28);
    }
  }
  return `<rect x="-50" y="-50" width="200" height="200" fill="${palette.blue700}"/>${weave}`;
}

/** The product's name in its two colours, its left end and baseline at the given place. */
export function wordmark(x, y, size, { ink = palette.navy950, accent = palette.blue600 } = {}) {
  return `<text x="${x}" y="${y}" font-family="Inter" font-weight="700" font-size="${size}" letter-spacing="${-size / 45}" fill="${ink}">Vel<tspan fill="${accent}">mora</tspan></text>`;
}
