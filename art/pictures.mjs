/*
 * Draws the pictures as strings of SVG markup and lists them with their file, size and density.
 * Each drawing function builds on the helpers for shapes and outlines and returns a fragment; what
 * is joined later lies on top. The list calls them while the module loads, so an import does all
 * the drawing and an error in one picture fails the whole import. Gradients take their ids from
 * one running counter in `fade`, which keeps them distinct across pictures but ties the numbers to
 * the order of the calls.
 */
import { bare, cloth, iconMark, onDark, placedMark, wordmark } from './mark.mjs';
import { africa, cameroon, cities, contains, fit, madagascar, roads } from './outlines.mjs';
import { palette } from './palette.mjs';
import { write } from './script.mjs';
import { curve, dot, eye, fade, fill, line, lozenge, path, thread, zigzag } from './shapes.mjs';

const {
  navy800,
  blue700,
  blue600,
  blue500,
  blue100,
  blue50,
  gold500,
  gold100,
  terracotta500,
  white,
} = palette;

/** The country with its towns and the roads between them. */
function network(box, { border, road, town }) {
  // Fitted to the outline alone and then used for towns and roads too, so that all three line up.
  const place = fit(cameroon, box);
  // The space a road leaves around a town: 1.5 more than the size drawn below, which is 5 for the
  // eye at yaounde and 3 for the other lozenges. Change them together.
  const room = (name) => (name === 'yaounde' ? 6.5 : 4.5);
  let art = line(path(cameroon.map(place), true), border);
  // `thread` returns nothing when the towns are closer than both rooms plus 2, so small maps lose
  // short roads. From yaounde to ebolowa it needs 13: a box of 84 by 90.6 puts them 8.5 apart and
  // drops the road, one of 121 by 156 puts them 14.6 apart and keeps it.
  for (const [from, to] of roads)
    art += thread(place(cities[from]), place(cities[to]), road, [room(from), room(to)]);
  for (const [name, at] of Object.entries(cities)) {
    const [x, y] = place(at);
    art += name === 'yaounde' ? eye(x, y, 5, town) : fill(lozenge(x, y, 3), town);
  }
  return art;
}

/** The continent in dots, the country in lozenges. */
function dotted(box, step, land, home) {
  // Fitted to the continent; the island and the country go through the same function and so land
  // where they belong.
  const place = fit(africa, box);
  const shapes = [africa, madagascar].map((outline) => outline.map(place));
  const here = cameroon.map(place);
  let art = '';
  // Rows lie 0.87 of a step apart and odd ones shift by half a step, which makes all neighbours
  // about equally far. With a step of 4.4 the next row is 3.83 down and 2.2 aside, a distance of
  // 4.42.
  for (let row = 0, y = box.y + step / 2; y < box.y + box.height; row++, y += step * 0.87) {
    for (let x = box.x + (row % 2 ? step / 2 : 0); x < box.x + box.width; x += step) {
      // The country is tested first, since its points lie within the continent as well and would
      // otherwise become dots.
      if (contains(here, [x, y])) art += fill(lozenge(x, y, step * 0.62), home);
      else if (shapes.some((shape) => contains(shape, [x, y]))) art += dot(x, y, step * 0.3, land);
    }
  }
  return art;
}

/** Threads that run together as one ribbon and part again. */
function ribbon(width, threads, heightAt, paintOf, opacityOf = () => 1) {
  // `heightAt` gets the place as a share of the width and the thread as `t`, both from 0 to 1. It
  // takes at least two threads, as `t` divides by one less than their number.
  let art = '';
  for (let i = 0; i < threads; i++) {
    const t = i / (threads - 1);
    art += line(
      curve(0, width, (x) => heightAt(x / width, t), 4),
      paintOf(t),
      { opacity: opacityOf(t) },
    );
  }
  return art;
}

/**
 * Both `turns` and `phase` count whole periods, not radians: with one turn the crest is at x =
 * 0.25, and a phase of 0.5 turns the wave upside down.
 */
const wave = (x, turns, phase = 0) => Math.sin((x * turns + phase) * 2 * Math.PI);

function mapGoldNetwork() {
  const box = { x: 22, y: 3, width: 106, height: 146 };
  // Placed in the very box that `network` gets below, so the lattice leaves out exactly the
  // country that is drawn there.
  const border = cameroon.map(fit(cameroon, box));
  let lattice = '';
  for (let row = 0; row < 25; row++) {
    // Starting at 0 or 1 and skipping every other column gives a chequered lattice.
    for (let column = row % 2; column < 25; column += 2) {
      const [x, y] = [3 + column * 6, 4 + row * 6];
      // 1 at the middle of the picture, falling to 0 at a distance of 92.
      const near = 1 - Math.hypot(x - 75, y - 76) / 92;
      // The lozenge's centre and four points 5 away from it must all lie outside the country,
      // which keeps a margin along the border.
      const free = [
        [0, 0],
        [5, 0],
        [-5, 0],
        [0, 5],
        [0, -5],
      ].every(([dx, dy]) => !contains(border, [x + dx, y + dy]));
      // Full strength up to 34.5 from the middle, where `near` is 0.625, then fading. Below 0.05 a
      // lozenge would hardly show and is left out.
      if (free && near > 0.05) lattice += fill(lozenge(x, y, 1.5), gold500, Math.min(1, near * 1.6));
    }
  }
  return lattice + network(box, { border: gold500, road: gold500, town: terracotta500 });
}

function borderBand() {
  let art = '';
  for (const y of [2, 42])
    art += line(
      path([
        [0, y],
        [240, y],
      ]),
      navy800,
      { cap: 'butt' },
    );
  // An even number of eyes in alternating colours, so a copy set beside this one carries the
  // alternation on.
  for (let i = 0; i < 8; i++) {
    const x = 15 + i * 30;
    art += eye(x, 22, 13, i % 2 ? gold500 : navy800, i % 2 ? terracotta500 : gold500);
  }
  // Nine lozenges for eight eyes: the first and last are centred on the ends at 0 and 240, so two
  // bands side by side complete them.
  for (let i = 0; i <= 8; i++) {
    art += fill(lozenge(i * 30, 10, 3), terracotta500) + fill(lozenge(i * 30, 34, 3), terracotta500);
  }
  return art;
}

/**
 * The line runs 0.75 inside 36 and 44, half its weight of 1.5, so its outer edge falls exactly on
 * them.
 */
function cornerOrnament() {
  return (
    line('M35.25 0V43.25H0', navy800, { cap: 'butt' }) +
    eye(20, 28, 12.5, gold500, terracotta500) +
    fill(lozenge(28.5, 11, 3.5), navy800) +
    fill(lozenge(5, 36.5, 3.5), navy800)
  );
}

function tribalDivider() {
  // The stops are measured over the whole 240, so both pieces of the line share one fade. A
  // gradient measured by the line's own box would not paint at all, since a level line has no
  // height.
  const paint = fade(
    [
      [0, navy800, 0],
      [0.3, navy800],
      [0.7, navy800],
      [1, navy800, 0],
    ],
    { width: 240 },
  );
  let art = `<defs>${paint.defs}</defs>`;
  art += line('M0 15.5H62M178 15.5H240', paint.url, { cap: 'butt' });
  art += eye(120, 15.5, 13.5, navy800, gold500);
  // The ornaments are mirrored around 120. The outermost ends 56 from the middle, and the line
  // begins 2 beyond it, at 62 and 178.
  for (const side of [-1, 1]) {
    art += eye(120 + side * 25, 15.5, 8, gold500, terracotta500);
    art += eye(120 + side * 41, 15.5, 5, navy800);
    art += fill(lozenge(120 + side * 53, 15.5, 3), terracotta500);
  }
  return art;
}

function tribalBorderGold() {
  // The zigzag starts low, so it peaks at x = 6, 18 and so on and dips at 0, 12 and so on. The
  // first row of lozenges sits under the peaks, the second above the dips; both depend on the
  // period of 12.
  let art = line(zigzag(0, 240, 6.5, 9, 12), gold500, { cap: 'butt' });
  for (let x = 6; x < 240; x += 12) art += fill(lozenge(x, 9.5, 1.9), gold500);
  for (let x = 0; x <= 240; x += 12) art += fill(lozenge(x, 3.5, 1.9), gold500);
  return art;
}

/** Mount Cameroon in lines that calm down into the sea at its foot. */
function mistWave() {
  // Exactly 1 at the summit, where the distance is the 7 that is subtracted, and falling off on
  // both sides. The 7 also rounds the tip, which a plain distance would leave sharp.
  const slope = (x, at, broad) => Math.exp((7 - Math.hypot(x - at, 7)) / broad);
  // The three slopes add up. At x = 196 they give about 118 + 5 + 2, which lifts the first line
  // from 134 to a y of about 9, just below the top of the picture.
  const mountain = (x) => 118 * slope(x, 196, 46) + 34 * slope(x, 112, 40) + 20 * slope(x, 268, 26);
  const lines = 11;
  let art = '';
  const paints = [gold500, blue600].map((color) =>
    fade(
      [
        [0, color, 0],
        [0.22, color],
        [0.78, color],
        [1, color, 0],
      ],
      { width: 320 },
    ),
  );
  for (let i = 0; i < lines; i++) {
    const calm = i / (lines - 1);
    // `calm` goes from 0 for the first line to 1 for the last: the mountain shrinks to nothing
    // while a ripple of up to 4 grows in its place. The height is subtracted because y grows
    // downwards.
    const heightAt = (x) => 134 + i * 7 - mountain(x) * (1 - calm) ** 1.35 + wave(x / 320, 2.5) * 4 * calm;
    art += line(curve(0, 320, heightAt, 3), paints[i === 0 ? 0 : 1].url, { opacity: 1 - calm * 0.55 });
  }
  return `<defs>${paints.map((paint) => paint.defs).join('')}</defs>${art}`;
}

function waveRibbonBlue() {
  const paint = fade(
    [
      [0, blue500, 0],
      [0.2, blue500],
      [0.75, blue600],
      [1, blue700, 0],
    ],
    { width: 320 },
  );
  return `<defs>${paint.defs}</defs>${ribbon(
    320,
    7,
    (x, t) => 27 + wave(x, 1, 0.05) * 14 + (t - 0.5) * 22 * wave(x, 0.75, 0.1),
    () => paint.url,
    (t) => 1 - t * 0.6,
  )}`;
}

function waveLinesIcy() {
  const paint = fade(
    [
      [0, blue100, 0],
      [0.25, blue500],
      [0.6, blue100],
      [1, blue500, 0],
    ],
    { width: 320 },
  );
  return `<defs>${paint.defs}</defs>${ribbon(
    320,
    5,
    (x, t) => 12 + t * 34 + wave(x, 1.5, t * 0.25) * 9,
    () => paint.url,
  )}`;
}

function waveRibbonsLux() {
  const gold = fade(
    [
      [0, gold500, 0],
      [0.3, gold500],
      [0.8, gold500],
      [1, terracotta500, 0],
    ],
    { width: 320 },
  );
  const blue = fade(
    [
      [0, blue600, 0],
      [0.2, blue600],
      [0.7, navy800],
      [1, navy800, 0],
    ],
    { width: 320 },
  );
  // The blue ribbon comes first and lies under the gold. Their waves are 0.45 of a turn apart, so
  // one rises about where the other falls.
  return (
    `<defs>${gold.defs}${blue.defs}</defs>` +
    ribbon(
      320,
      7,
      (x, t) => 52 + wave(x, 0.9, 0.45) * 26 + (t - 0.5) * 34 * wave(x, 0.6, 0.2),
      () => blue.url,
      (t) => 1 - t * 0.6,
    ) +
    ribbon(
      320,
      5,
      (x, t) => 48 + wave(x, 0.9, 0) * 26 + (t - 0.5) * 24 * wave(x, 0.7, 0.35),
      () => gold.url,
    )
  );
}

function goldSwoosh() {
  const paint = fade(
    [
      [0, gold500, 0],
      [0.3, gold500],
      [1, gold500],
    ],
    { width: 150 },
  );
  const threads = ribbon(
    138,
    3,
    (x, t) => 13 - 7 * x ** 1.6 + (t - 0.5) * 9 * Math.sin(Math.PI * x ** 0.7),
    () => paint.url,
  );
  return `<defs>${paint.defs}</defs>${threads}${fill(lozenge(144, 5.5, 4.5), gold500)}`;
}

/** Eight knots on a ring, tied to each other like the rim of a basket. */
function networkArcs() {
  const [x, y] = [100, 92];
  const knots = Array.from({ length: 8 }, (_, i) => {
    // The first knot is at the top, and the others follow clockwise.
    const angle = (i / 8) * 2 * Math.PI - Math.PI / 2;
    return [x + Math.cos(angle) * 92, y + Math.sin(angle) * 84];
  });
  let art = '';
  for (const [i, [x1, y1]] of knots.entries()) {
    // Each knot is tied to the second and third after it. That draws every such pair once; a reach
    // of 4 would draw each pair twice, from both ends.
    for (const [reach, pull, color] of [
      [2, 0.45, blue500],
      [3, 0.6, gold500],
    ]) {
      const [x2, y2] = knots[(i + reach) % 8];
      // The midpoint of the two knots, drawn towards the centre. The curve passes halfway between
      // that midpoint and this bend: with a pull of 0.45, at 0.725 of the midpoint's distance from
      // the centre.
      const bend = [x + ((x1 + x2) / 2 - x) * pull, y + ((y1 + y2) / 2 - y) * pull];
      art += line(
        `M${x1.toFixed(1)} ${y1.toFixed(1)}Q${bend[0].toFixed(1)} ${bend[1].toFixed(1)} ${x2.toFixed(1)} ${y2.toFixed(1)}`,
        color,
      );
    }
  }
  for (const [i, [kx, ky]] of knots.entries())
    art += fill(lozenge(kx, ky, 6), i % 2 ? terracotta500 : navy800);
  return art + eye(x, y, 12, navy800, gold500);
}

/** Ndop cloth that thins out towards its borders, so that it never ends in a cut. */
function wallpaper() {
  let art = '';
  for (let row = 0; row <= 10; row++) {
    for (let column = 0; column <= 10; column++) {
      const [x, y] = [column * 32, row * 32];
      // Full strength up to 84 from the middle, then down to nothing at 168. The middle of a side,
      // 160 away, still gets 0.1, while the corners stay empty.
      const there = Math.min(1, (1 - Math.hypot(x - 160, y - 160) / 168) * 2);
      if (there <= 0) continue;
      const motif =
        line(lozenge(x, y, 14.5), navy800, { cap: 'butt' }) +
        line(lozenge(x, y, 8), gold500, { cap: 'butt' }) +
        fill(lozenge(x, y, 3), terracotta500);
      // The opacity belongs to the group, so the motif fades as one piece.
      art += `<g opacity="${there.toFixed(1)}">${motif}${fill(lozenge(x + 16, y + 16, 2.5), navy800)}</g>`;
    }
  }
  return art;
}

function edge(height) {
  let art = '';
  // The chevrons reach 17 up and down, which leaves 2 between neighbours at 36. A height of 900 is
  // 25 periods, so the strip starts and ends on the middle of a chevron.
  for (let y = 0; y <= height; y += 36) {
    for (const [reach, color] of [
      [17, gold500],
      [11, blue500],
    ]) {
      art += line(
        path([
          [0, y - reach],
          [reach, y],
          [0, y + reach],
        ]),
        color,
        { cap: 'butt' },
      );
    }
    art += fill(
      path(
        [
          [0, y - 5],
          [5, y],
          [0, y + 5],
        ],
        true,
      ),
      gold500,
    );
    art += fill(lozenge(23, y + 18, 2.5), gold500) + fill(lozenge(8, y + 18, 2.5), blue500);
  }
  return art;
}

function footerWave() {
  let art = '';
  const sea = [
    [(x) => 62 + wave(x, 0.8, 0.1) * 24, blue50, blue100],
    [(x) => 96 + wave(x, 0.9, 0.45) * 18, blue50, blue100],
    [(x) => 132 + wave(x, 1, 0.8) * 13, blue100, gold100],
  ];
  // From back to front: each water is filled down to 170 and covers the lower part of the one
  // before. The crest is a separate line, so that the sides and bottom get no stroke.
  for (const [heightAt, water, crest] of sea) {
    const top = curve(0, 390, (x) => heightAt(x / 390), 4);
    art += fill(`${top}L390 170L0 170Z`, water) + line(top, crest);
  }
  return art;
}

function headerNetwork() {
  const knots = [
    [8, 38],
    [23, 10],
    [30, 32],
    [49, 20],
    [46, 48],
  ];
  // Pairs of positions in `knots`; reordering the knots changes the ties and moves the eye, which
  // belongs to position 2.
  const threads = [
    [0, 1],
    [0, 2],
    [1, 2],
    [1, 3],
    [2, 3],
    [2, 4],
    [3, 4],
  ];
  // As in `network`, the room goes with the size drawn: 7 and 3.5, plus a gap.
  const room = (i) => (i === 2 ? 8.5 : 5.5);
  const art = threads.map(([a, b]) => thread(knots[a], knots[b], blue500, [room(a), room(b)])).join('');
  return (
    art +
    knots.map(([x, y], i) => (i === 2 ? eye(x, y, 7, gold500) : fill(lozenge(x, y, 3.5), blue600))).join('')
  );
}

function headerWave() {
  const paint = fade(
    [
      [0, blue500, 0],
      [0.4, blue500],
      [0.8, gold500],
      [1, gold500, 0],
    ],
    { width: 140 },
  );
  return `<defs>${paint.defs}</defs>${ribbon(
    140,
    3,
    (x, t) => 26 + wave(x, 1, 0.1 + t * 0.1) * 9 + t * 8,
    () => paint.url,
  )}`;
}

/** The mark with the name beside it; the name is 3.77 times as wide as its letters are high. */
function lockup({ height, markSize, text, lift = 0 }) {
  // The mark does not fill its square: its V starts at 8 of 100, and its drawing is centred near
  // 54 from the top. The shifts of 0.07 and 0.04 make up for that.
  return (
    placedMark(-markSize * 0.07, (height - markSize) / 2 - markSize * 0.04, markSize, bare) +
    wordmark(markSize + 3, height / 2 + text * 0.36 - lift, text)
  );
}

/**
 * The name starts at 45 and is about 98 wide, so it ends near 143 and leaves 15 before the
 * continent.
 */
function africaLockup() {
  return (
    lockup({ height: 45, markSize: 42, text: 26 }) +
    dotted({ x: 158, y: 1, width: 42, height: 43 }, 3.1, blue500, terracotta500)
  );
}

/**
 * The lift puts the baseline near 29, which makes room for the zigzag between 35.5 and 40.5.
 */
function kenteLockup() {
  return (
    lockup({ height: 43.2, markSize: 44, text: 32, lift: 4 }) +
    line(zigzag(50, 166, 38, 5, 8), gold500, { cap: 'butt' })
  );
}

/**
 * Mark and name are both centred on 80. The mark starts above the picture because its square is
 * empty at the top.
 */
function protectionTogether() {
  return (
    placedMark(35, -8, 90, bare) +
    wordmark(18, 115, 33) +
    line(zigzag(20, 140, 131, 6, 10), gold500, { cap: 'butt' })
  );
}

/** One word that is the tagline in both languages: English for confidence, French for insurance. */
function scriptTagline() {
  const { d, width } = write('Assurance');
  // Scales the word to a width of 46: written 113.6 wide, it shrinks to about 0.405.
  const wide = 46 / width;
  // Narrower than written, so that the letters stay tall where the word is as small as a stamp.
  const hand = `translate(2 15.5) scale(${wide} ${wide * 1.35}) skewX(-10)`;
  // The transform scales the stroke as well, so its width is divided by the same factor. A stroke
  // of 2.72 becomes 1.1 across and, through the 1.35, about 1.5 in height.
  return (
    `<g transform="${hand}">${line(d, terracotta500, { width: 1.1 / wide })}</g>` +
    line('M6 20.5C18 18.2 32 18.2 43 19.4', gold500, { width: 1.2 }) +
    fill(lozenge(46.5, 19.8, 1.8), gold500)
  );
}

/** Android shows the middle two thirds of an icon's layers. */
const layer = '-25 -25 150 150';
/**
 * One colour for both parts: Android takes only the shape of a notification's or themed icon and
 * tints it itself.
 */
const stencil = { ring: white, heart: white };

/**
 * Every picture: its file, its size in points as shown at most, how many pixels a point gets, and its drawing.
 * Pictures of the system (icons, splash) are PNG, since the build tools want that; the app's own are WebP.
 */
export const pictures = [
  { file: 'icon.png', width: 100, height: 100, density: 10.24, art: cloth() + iconMark(onDark) },
  { file: 'icon_background.png', width: 100, height: 100, density: 10.24, view: layer, art: cloth() },
  {
    file: 'icon_foreground.png',
    width: 100,
    height: 100,
    density: 10.24,
    view: layer,
    art: iconMark(onDark),
  },
  {
    file: 'icon_monochrome.png',
    width: 100,
    height: 100,
    density: 10.24,
    view: layer,
    art: iconMark(stencil),
  },
  {
    file: 'notification.png',
    width: 24,
    height: 24,
    density: 4,
    view: '4 8 92 92',
    art: placedMark(0, 0, 100, stencil),
  },
  {
    file: 'splash.png',
    width: 144,
    height: 144,
    density: 4,
    view: '0 0 100 100',
    art: `<defs><clipPath id="tile"><rect width="100" height="100" rx="24"/></clipPath></defs><g clip-path="url(#tile)">${cloth()}${iconMark(onDark)}</g>`,
  },

  {
    file: 'brand/mark.webp',
    width: 40,
    height: 40,
    density: 3,
    view: '6 9.7 88 88',
    art: placedMark(0, 0, 100, bare),
  },
  { file: 'brand/header_network.webp', width: 56, height: 56, density: 3, art: headerNetwork() },
  { file: 'brand/header_wave.webp', width: 140, height: 45, density: 3, art: headerWave() },
  { file: 'brand/edge_left.webp', width: 40, height: 900, density: 2, art: edge(900) },
  {
    file: 'brand/edge_right.webp',
    width: 40,
    height: 900,
    density: 2,
    art: `<g transform="translate(40 0) scale(-1 1)">${edge(900)}</g>`,
  },
  { file: 'brand/footer_wave.webp', width: 390, height: 170, density: 2.5, art: footerWave() },
  {
    file: 'brand/map_network.webp',
    width: 125,
    height: 160,
    density: 3,
    art: network({ x: 2, y: 2, width: 121, height: 156 }, { border: blue500, road: blue500, town: gold500 }),
  },
  { file: 'brand/script_tagline.webp', width: 50, height: 23, density: 5, art: scriptTagline() },

  { file: 'brand/map_gold_network.webp', width: 150, height: 152, density: 3, art: mapGoldNetwork() },
  { file: 'brand/border_band.webp', width: 240, height: 44.33, density: 3, art: borderBand() },
  { file: 'brand/corner_ornament.webp', width: 36, height: 44.12, density: 3, art: cornerOrnament() },
  { file: 'brand/tribal_divider.webp', width: 240, height: 30.67, density: 3, art: tribalDivider() },
  {
    file: 'brand/africa_dots_gold.webp',
    width: 88,
    height: 95,
    density: 3,
    art: dotted({ x: 1, y: 1, width: 86, height: 93 }, 4.4, gold500, terracotta500),
  },
  {
    file: 'brand/africa_dots_blue.webp',
    width: 88,
    height: 84,
    density: 3,
    art: dotted({ x: 1, y: 1, width: 86, height: 82 }, 4.1, blue500, gold500),
  },
  { file: 'brand/wave_ribbon_blue.webp', width: 320, height: 54.22, density: 2.5, art: waveRibbonBlue() },
  { file: 'brand/tribal_border_gold.webp', width: 240, height: 13, density: 3, art: tribalBorderGold() },
  { file: 'brand/mist_wave.webp', width: 320, height: 213.33, density: 2.5, art: mistWave() },
  { file: 'brand/wave_lines_icy.webp', width: 320, height: 57.78, density: 2.5, art: waveLinesIcy() },
  { file: 'brand/network_arcs.webp', width: 200, height: 184, density: 2.5, art: networkArcs() },
  { file: 'brand/wave_ribbons_lux.webp', width: 320, height: 98.67, density: 2.5, art: waveRibbonsLux() },
  { file: 'brand/gold_swoosh.webp', width: 150, height: 17.73, density: 3, art: goldSwoosh() },
  {
    file: 'brand/map_neon.webp',
    width: 88,
    height: 94.62,
    density: 3,
    art: network({ x: 2, y: 2, width: 84, height: 90.6 }, { border: blue600, road: blue500, town: gold500 }),
  },
  { file: 'brand/logo_africa_lockup.webp', width: 200, height: 45, density: 3, art: africaLockup() },
  {
    file: 'brand/logo_protection_together.webp',
    width: 160,
    height: 139.37,
    density: 2.5,
    art: protectionTogether(),
  },
  { file: 'brand/tribal_wallpaper.webp', width: 320, height: 320, density: 2.5, art: wallpaper() },
  {
    file: 'brand/logo_wide.webp',
    width: 160,
    height: 40.4,
    density: 3,
    art: lockup({ height: 40.4, markSize: 42, text: 30 }),
  },
  { file: 'brand/logo_wide_alt.webp', width: 180, height: 43.2, density: 3, art: kenteLockup() },
];
