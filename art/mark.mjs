import { palette } from './palette.mjs';
import { fill, line, lozenge, path } from './shapes.mjs';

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
export const onLight = { ring: palette.navy800, heart: palette.gold500 };

/** The mark at a place and size of a larger drawing. */
export function placedMark(x, y, size, colors) {
  return `<g transform="translate(${x} ${y}) scale(${size / 100})">${mark(colors)}</g>`;
}

/** The icon's ground in a square of 100: blue cloth with a faint Ndop weave. */
export function cloth() {
  const step = 12.5;
  let weave = '';
  for (let row = 0; row <= 8; row++) {
    for (let column = 0; column <= 8; column++) {
      const [x, y] = [column * step, row * step];
      weave += line(lozenge(x, y, step / 2), palette.white, { width: 0.35, cap: 'butt' });
      weave += fill(lozenge(x, y, 1.2), palette.white);
    }
  }
  return `<rect width="100" height="100" fill="${palette.blue700}"/><g opacity="0.1">${weave}</g>`;
}

/** The product's name in its two colours, its left end and baseline at the given place. */
export function wordmark(x, y, size, { ink = palette.navy950, accent = palette.blue600 } = {}) {
  return `<text x="${x}" y="${y}" font-family="Inter" font-weight="700" font-size="${size}" letter-spacing="${-size / 45}" fill="${ink}">Vel<tspan fill="${accent}">mora</tspan></text>`;
}
