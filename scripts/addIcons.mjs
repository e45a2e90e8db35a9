// Adds icons to the app's table by their lucide names: `node scripts/addIcons.mjs tractor house`
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { runInNewContext } from 'node:vm';
import { at } from './run.mjs';

const TABLE = at('src/ui/kit/iconPaths.ts');
const NUMBER = String.raw`-?(?:\d+\.?\d*|\.\d+)`;
/**
 * Separators are optional because path data may run numbers together: in `M1.5.5` the point is 1.5
 * and .5.
 */
const START = new RegExp(`^[mM]\\s*(${NUMBER})[\\s,]*(${NUMBER})[\\s,]*(.*)$`, 's');

/** A path that begins anywhere in a longer one: its first point must not depend on the path before. */
function standingAlone(d) {
  const [, x, y, rest] = START.exec(d);
  // Pairs after a first point are lines without a letter of their own, relative after `m`. Since
  // the start becomes `M`, the letter must be written out: `m3 4 5 6` turns into `M3 4l5 6`.
  const goesOn = /^[-.\d]/.test(rest) ? (d[0] === 'm' ? 'l' : 'L') : '';
  return `M${x} ${y}${goesOn}${rest}`;
}

/**
 * Two half turns from the leftmost point, since a single arc that ends where it starts draws
 * nothing.
 */
const circle = (cx, cy, rx, ry = rx) =>
  `M${cx - rx} ${cy}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0`;

function rectangle({ x = 0, y = 0, width, height, rx = 0, ry = rx }) {
  // The straight sides without their corners: a width of 20 with `rx` 2 leaves 16.
  const [w, h] = [width - 2 * rx, height - 2 * ry];
  const corner = (dx, dy) => (rx ? `a${rx} ${ry} 0 0 1 ${dx} ${dy}` : '');
  return `M${x + rx} ${y}h${w}${corner(rx, ry)}v${h}${corner(-rx, ry)}h${-w}${corner(-rx, -ry)}v${-h}${corner(rx, -ry)}z`;
}

const drawn = {
  path: ({ d }) => standingAlone(d),
  circle: ({ cx, cy, r }) => circle(cx, cy, r),
  ellipse: ({ cx, cy, rx, ry }) => circle(cx, cy, rx, ry),
  rect: rectangle,
  line: ({ x1, y1, x2, y2 }) => `M${x1} ${y1}L${x2} ${y2}`,
  polyline: ({ points }) => `M${points}`,
  polygon: ({ points }) => `M${points}z`,
};

/**
 * Attributes that come as text must become numbers, or `x + rx` would join '3' and '2' to '32'.
 * Path data and lists of points stay text.
 */
const numbers = (attributes) =>
  Object.fromEntries(
    Object.entries(attributes).map(([name, value]) => [
      name,
      Number.isNaN(Number(value)) ? value : Number(value),
    ]),
  );

/** The package's modules draw with React Native, which does not run here: only their data is read. */
function nodesOf(name) {
  const text = readFileSync(at(`node_modules/lucide-react-native/dist/esm/icons/${name}.mjs`), 'utf8');
  // An icon's module may only pass on another one under a second name; the data is then read
  // there.
  const [, otherName] = /from '\.\/([a-z0-9-]+)\.mjs'/.exec(text) ?? [];
  if (otherName) return nodesOf(otherName);
  // The brackets make the braces an object instead of a block.
  return runInNewContext(`(${/__iconData = (\{.*?\n\});/s.exec(text)[1]})`).node;
}

const pathOf = (name) =>
  nodesOf(name)
    .map(([kind, attributes]) => drawn[kind](numbers(attributes)))
    .join('');

const held = existsSync(TABLE) ? readFileSync(TABLE, 'utf8') : '';
const names = [...held.matchAll(/^ {2}'?([a-z0-9-]+)'?:/gm)].map(([, name]) => name);
/**
 * Icons already in the table are drawn again too, so a run without names renews them all from the
 * installed package.
 */
const wanted = [...new Set([...names, ...process.argv.slice(2)])].sort();
/**
 * All paths are made before anything is written, so an unknown name stops the run with the table
 * unchanged.
 */
const rows = wanted.map((name) => `  '${name}': '${pathOf(name)}',`);
writeFileSync(
  TABLE,
  `/** The app's line icons, each as one path in a square of 24: \`node scripts/addIcons.mjs NAME\` adds one. */
export const iconPaths = {
${rows.join('\n')}
} as const;

export type IconName = keyof typeof iconPaths;
`,
);
