import { palette } from './palette.mjs';
import { line } from './shapes.mjs';

/**
 * The handwriting: each letter is one stroke from the end of the former letter to its own end,
 * both on the base line, in units of which a small letter is ten high.
 */
const letters = {
  e: 'c4.5 0 8.5 -3 8.5 -6.6c0 -4 -6.2 -4.4 -6.8 .6c-.5 3.8 1.6 6 4.6 6c1.8 0 3 -.6 4.2 -1.4',
  l: 'c5 0 9.5 -11 9.5 -17.500c0 -5.500 -5 -5.500 -6 0c-1 6 -2 17.500 2.500 17.500c1.800 0 2.800 -.6 4 -1.400',
};

export function script(width, height) {
  return line(`M4 ${height / 2}${letters.e}${letters.l}`, palette.gold500) + `<g data-width="${width}"/>`;
}
