import { cloth, mark, onDark, onLight, placedMark, wordmark } from './mark.mjs';
import { africa, cameroon, cities, contains, fit, madagascar, roads } from './outlines.mjs';
import { palette } from './palette.mjs';
import { script } from './script.mjs';
import { curve, dot, eye, fade, fill, LINE, line, lozenge, path, zigzag } from './shapes.mjs';

const { navy950, navy800, blue700, blue600, blue500, blue100, blue50, gold500, gold100, terracotta500, white } = palette;

/** The country with its towns and the roads between them. */
function network(box, { border, link, town, ground }) {
  const place = fit(cameroon, box);
  const shape = path(cameroon.map(place), true);
  let art = ground ? fill(shape, ground) : '';
  art += line(shape, border);
  for (const [from, to] of roads) art += line(path([place(cities[from]), place(cities[to])]), link, { opacity: 0.7 });
  for (const [name, at] of Object.entries(cities)) {
    const [x, y] = place(at);
    art += name === 'yaounde' ? fill(lozenge(x, y, 6), white) + eye(x, y, 5, town) : fill(lozenge(x, y, 3), town);
  }
  return art;
}

/** The continent in dots, the country in lozenges. */
function dotted(box, step, land, home) {
  const place = fit(africa, box);
  const shapes = [africa, madagascar].map((outline) => outline.map(place));
  const here = cameroon.map(place);
  let art = '';
  for (let row = 0, y = box.y + step / 2; y < box.y + box.height; row++, y += step * 0.87) {
    for (let x = box.x + (row % 2 ? step / 2 : 0); x < box.x + box.width; x += step) {
      if (contains(here, [x, y])) art += fill(lozenge(x, y, step * 0.5), home);
      else if (shapes.some((shape) => contains(shape, [x, y]))) art += dot(x, y, step * 0.3, land);
    }
  }
  return art;
}

/** Threads that run together as one ribbon and part again. */
function ribbon(width, threads, heightAt, paintOf, opacityOf = () => 1) {
  let art = '';
  for (let i = 0; i < threads; i++) {
    const t = threads === 1 ? 0 : i / (threads - 1);
    art += line(curve(0, width, (x) => heightAt(x / width, t), 4), paintOf(t), { opacity: opacityOf(t) });
  }
  return art;
}

const wave = (x, turns, phase = 0) => Math.sin((x * turns + phase) * 2 * Math.PI);

function mapGoldNetwork() {
  const width = 150;
  const height = 152;
  let lattice = '';
  for (let row = 0; row < 13; row++) {
    for (let column = 0; column < 13; column++) {
      const x = 3 + column * 12;
      const y = 4 + row * 12;
      const far = Math.hypot(x - width / 2, y - height / 2) / (width / 2);
      if (far < 1) lattice += fill(lozenge(x, y, 1.6), gold500, 0.7 * (1 - far * far));
    }
  }
  return lattice + network({ x: 20, y: 3, width: 110, height: 146 }, { border: gold500, link: gold500, town: gold500, ground: white });
}

function borderBand() {
  let art = '';
  for (const y of [2, 42]) art += line(path([[0, y], [240, y]]), navy800, { cap: 'butt' });
  for (let i = 0; i < 8; i++) {
    const x = 15 + i * 30;
    art += eye(x, 22, 13, i % 2 ? gold500 : navy800, i % 2 ? terracotta500 : gold500);
  }
  for (let i = 0; i <= 8; i++) {
    art += fill(lozenge(i * 30, 10, 3), terracotta500) + fill(lozenge(i * 30, 34, 3), terracotta500);
  }
  return art;
}

function cornerOrnament() {
  let art = '';
  for (const [reach, color] of [[33, navy800], [25, gold500], [17, terracotta500]]) {
    art += line(path([[36, 44 - reach * 1.28], [36 - reach, 44]]), color, { cap: 'butt' });
  }
  return art + fill(path([[36, 32], [36, 44], [26.6, 44]], true), gold500);
}

function tribalDivider() {
  const paint = fade([[0, navy800, 0], [0.3, navy800], [0.7, navy800], [1, navy800, 0]], { width: 240 });
  let art = `<defs>${paint.defs}</defs>`;
  art += line('M0 15.5H62M178 15.5H240', paint.url, { cap: 'butt' });
  art += eye(120, 15.5, 13.5, navy800, gold500);
  for (const side of [-1, 1]) {
    art += eye(120 + side * 25, 15.5, 8, gold500, terracotta500);
    art += eye(120 + side * 41, 15.5, 5, navy800);
    art += fill(lozenge(120 + side * 53, 15.5, 3), terracotta500);
  }
  return art;
}

function tribalBorderGold() {
  let art = line(zigzag(0, 240, 6.5, 9, 12), gold500, { cap: 'butt' });
  for (let x = 6; x < 240; x += 12) art += fill(lozenge(x, 9.5, 1.9), gold500);
  for (let x = 0; x <= 240; x += 12) art += fill(lozenge(x, 3.5, 1.9), gold500);
  return art;
}

function mistWave() {
  const ridge = (base, peaks) => (x) =>
    base - peaks.reduce((sum, [at, high, broad]) => sum + high * Math.exp(-(((x - at) / broad) ** 2)), 0);
  const ridges = [
    ridge(130, [[190, 88, 52], [240, 30, 40], [120, 24, 40]]),
    ridge(152, [[80, 52, 46], [250, 46, 60]]),
    ridge(176, [[30, 30, 50], [170, 36, 60], [310, 28, 40]]),
    ridge(196, [[110, 20, 60], [260, 22, 60]]),
  ];
  let art = '';
  let defs = '';
  ridges.forEach((heightAt, i) => {
    const mist = fade([[0.1, blue100, 0.9], [0.95, blue50, 0.2]], { down: true, height: 213 });
    defs += mist.defs;
    const top = curve(0, 320, heightAt, 4);
    art += fill(`${top}L320 213L0 213Z`, white) + fill(`${top}L320 213L0 213Z`, mist.url);
    art += line(top, i === 0 ? gold500 : blue500, { opacity: 1 - i * 0.15 });
  });
  return `<defs>${defs}</defs>${art}`;
}

function waveRibbonBlue() {
  const paint = fade([[0, blue500, 0], [0.2, blue500], [0.75, blue600], [1, blue700, 0]], { width: 320 });
  return `<defs>${paint.defs}</defs>${ribbon(320, 7, (x, t) => 27 + wave(x, 1, 0.05) * 14 + (t - 0.5) * 22 * wave(x, 0.75, 0.1), () => paint.url, (t) => 1 - t * 0.6)}`;
}

function waveLinesIcy() {
  const paint = fade([[0, blue100, 0], [0.25, blue500], [0.6, blue100], [1, blue500, 0]], { width: 320 });
  return `<defs>${paint.defs}</defs>${ribbon(320, 5, (x, t) => 12 + t * 34 + wave(x, 1.5, t * 0.25) * 9, () => paint.url)}`;
}

function waveRibbonsLux() {
  const gold = fade([[0, gold500, 0], [0.3, gold500], [0.8, gold500], [1, terracotta500, 0]], { width: 320 });
  const blue = fade([[0, blue600, 0], [0.2, blue600], [0.7, navy800], [1, navy800, 0]], { width: 320 });
  return (
    `<defs>${gold.defs}${blue.defs}</defs>` +
    ribbon(320, 7, (x, t) => 52 + wave(x, 0.9, 0.45) * 26 + (t - 0.5) * 34 * wave(x, 0.6, 0.2), () => blue.url, (t) => 1 - t * 0.6) +
    ribbon(320, 5, (x, t) => 48 + wave(x, 0.9, 0) * 26 + (t - 0.5) * 24 * wave(x, 0.7, 0.35), () => gold.url)
  );
}

function goldSwoosh() {
  const paint = fade([[0, gold500, 0], [0.35, gold500], [1, gold500]], { width: 150 });
  return `<defs>${paint.defs}</defs>${ribbon(138, 3, (x, t) => 9 + (t - 0.5) * 14 * Math.sin(Math.PI * x) + wave(x, 0.5, 0.5) * 2, () => paint.url)}${fill(lozenge(143, 9, 5), gold500)}`;
}

function networkArcs() {
  const [x, y] = [100, 172];
  let art = '';
  for (const [i, radius] of [34, 62, 90].entries()) {
    art += line(`M${x - radius} ${y}A${radius} ${radius} 0 0 1 ${x + radius} ${y}`, [gold500, blue500, blue500][i]);
    for (let k = 0; k <= i + 2; k++) {
      const angle = Math.PI * (k / (i + 2));
      const at = [x - Math.cos(angle) * radius, y - Math.sin(angle) * radius];
      art += fill(lozenge(...at, 4.5), white) + fill(lozenge(...at, 3.2), k % 2 ? gold500 : blue600);
    }
  }
  return art + fill(lozenge(x, y - 2, 12), white) + eye(x, y - 2, 10, navy800, gold500);
}

function wallpaper() {
  let art = '';
  for (let row = 0; row <= 10; row++) {
    for (let column = 0; column <= 10; column++) {
      const [x, y] = [column * 32, row * 32];
      art += line(lozenge(x, y, 15), navy800, { cap: 'butt' }) + line(lozenge(x, y, 8), gold500, { cap: 'butt' });
      art += fill(lozenge(x, y, 3), terracotta500) + fill(lozenge(x + 16, y + 16, 2.5), navy800);
    }
  }
  return art;
}

function edge(height) {
  let art = '';
  for (let y = 0; y <= height; y += 36) {
    for (const [reach, color] of [[17, gold500], [11, blue500]]) {
      art += line(path([[0, y - reach], [reach, y], [0, y + reach]]), color, { cap: 'butt' });
    }
    art += fill(path([[0, y - 5], [5, y], [0, y + 5]], true), gold500);
    art += fill(lozenge(23, y + 18, 2.5), gold500) + fill(lozenge(8, y + 18, 2.5), blue500);
  }
  return art;
}

function footerWave() {
  let art = '';
  const sea = [
    [(x) => 66 + wave(x, 0.8, 0.1) * 22, blue50, blue100],
    [(x) => 96 + wave(x, 0.9, 0.45) * 18, blue50, blue500],
    [(x) => 128 + wave(x, 1, 0.8) * 13, blue100, gold500],
  ];
  for (const [heightAt, water, crest] of sea) {
    const top = curve(0, 390, (x) => heightAt(x / 390), 4);
    art += fill(`${top}L390 170L0 170Z`, water) + line(top, crest, { opacity: 0.8 });
  }
  return art;
}

function headerNetwork() {
  const towns = [[9, 38], [24, 14], [30, 33], [47, 22], [44, 46]];
  const links = [[0, 1], [0, 2], [1, 2], [1, 3], [2, 3], [2, 4], [3, 4]];
  let art = links.map(([a, b]) => line(path([towns[a], towns[b]]), blue500)).join('');
  towns.forEach(([x, y], i) => {
    art += i === 2 ? fill(lozenge(x, y, 8), white) + eye(x, y, 7, gold500) : fill(lozenge(x, y, 3.5), blue600);
  });
  return art;
}

function headerWave() {
  const paint = fade([[0, blue500, 0], [0.4, blue500], [0.8, gold500], [1, gold500, 0]], { width: 140 });
  return `<defs>${paint.defs}</defs>${ribbon(140, 3, (x, t) => 26 + wave(x, 1, 0.1 + t * 0.1) * 9 + t * 8, () => paint.url)}`;
}

function lockup({ width, height, art = '', markSize = height - 4, text }) {
  return placedMark(0, (height - markSize) / 2, markSize, onLight) + wordmark(markSize + 6, height / 2 + text * 0.36, text) + art;
}

function protectionTogether() {
  return placedMark(40, 0, 80, onLight) + wordmark(20, 112, 32) + line(zigzag(44, 116, 128, 6, 8), gold500);
}

const square = (art) => `<g>${art}</g>`;
const inner = (art, part) => `<g transform="translate(${50 - part / 2} ${50 - part / 2}) scale(${part / 100})">${art}</g>`;

/**
 * Every picture: its file, its size in points as shown at most, how many pixels a point gets, and its drawing.
 * Pictures of the system (icons, splash) are PNG, since the build tools want that; the app's own are WebP.
 */
export const pictures = [
  { file: 'icon.png', width: 100, height: 100, density: 10.24, art: cloth() + inner(mark(onDark), 64) },
  { file: 'icon_background.png', width: 100, height: 100, density: 10.24, art: cloth() },
  { file: 'icon_foreground.png', width: 100, height: 100, density: 10.24, art: inner(mark(onDark), 46) },
  { file: 'icon_monochrome.png', width: 100, height: 100, density: 10.24, art: inner(mark({ ring: white, heart: white }), 46) },
  { file: 'notification.png', width: 96, height: 96, density: 1, art: `<g transform="scale(.96)">${inner(mark({ ring: white, heart: white }), 92)}</g>` },
  {
    file: 'splash.png', width: 100, height: 100, density: 5.76,
    art: `<defs><clipPath id="tile"><rect width="100" height="100" rx="24"/></clipPath></defs><g clip-path="url(#tile)">${cloth()}${inner(mark(onDark), 64)}</g>`,
  },

  { file: 'brand/mark.webp', width: 48, height: 48, density: 3, art: placedMark(0, 0, 48, onLight) },
  { file: 'brand/header_network.webp', width: 56, height: 56, density: 3, art: headerNetwork() },
  { file: 'brand/header_wave.webp', width: 140, height: 45, density: 3, art: headerWave() },
  { file: 'brand/edge_left.webp', width: 40, height: 900, density: 2, art: edge(900) },
  { file: 'brand/edge_right.webp', width: 40, height: 900, density: 2, art: `<g transform="translate(40 0) scale(-1 1)">${edge(900)}</g>` },
  { file: 'brand/footer_wave.webp', width: 390, height: 170, density: 2.5, art: footerWave() },
  { file: 'brand/map_network.webp', width: 125, height: 160, density: 3, art: network({ x: 2, y: 2, width: 121, height: 156 }, { border: blue500, link: blue500, town: gold500 }) },
  { file: 'brand/script_tagline.webp', width: 72, height: 72, density: 3, art: script(72, 72) },

  { file: 'brand/map_gold_network.webp', width: 150, height: 152, density: 3, art: mapGoldNetwork() },
  { file: 'brand/border_band.webp', width: 240, height: 44.33, density: 3, art: borderBand() },
  { file: 'brand/corner_ornament.webp', width: 36, height: 44.12, density: 3, art: cornerOrnament() },
  { file: 'brand/tribal_divider.webp', width: 240, height: 30.67, density: 3, art: tribalDivider() },
  { file: 'brand/africa_dots_gold.webp', width: 88, height: 95, density: 3, art: dotted({ x: 1, y: 1, width: 86, height: 93 }, 4.4, gold500, terracotta500) },
  { file: 'brand/africa_dots_blue.webp', width: 88, height: 84, density: 3, art: dotted({ x: 1, y: 1, width: 86, height: 82 }, 4.1, blue500, gold500) },
  { file: 'brand/wave_ribbon_blue.webp', width: 320, height: 54.22, density: 2.5, art: waveRibbonBlue() },
  { file: 'brand/tribal_border_gold.webp', width: 240, height: 13, density: 3, art: tribalBorderGold() },
  { file: 'brand/mist_wave.webp', width: 320, height: 213.33, density: 2.5, art: mistWave() },
  { file: 'brand/wave_lines_icy.webp', width: 320, height: 57.78, density: 2.5, art: waveLinesIcy() },
  { file: 'brand/network_arcs.webp', width: 200, height: 184, density: 2.5, art: networkArcs() },
  { file: 'brand/wave_ribbons_lux.webp', width: 320, height: 98.67, density: 2.5, art: waveRibbonsLux() },
  { file: 'brand/gold_swoosh.webp', width: 150, height: 17.73, density: 3, art: goldSwoosh() },
  { file: 'brand/map_neon.webp', width: 88, height: 94.62, density: 3, art: network({ x: 2, y: 2, width: 84, height: 90.6 }, { border: blue600, link: blue500, town: gold500 }) },
  { file: 'brand/logo_africa_lockup.webp', width: 200, height: 45, density: 3, art: lockup({ width: 200, height: 45, text: 30 }) },
  { file: 'brand/logo_protection_together.webp', width: 160, height: 139.37, density: 2.5, art: protectionTogether() },
  { file: 'brand/tribal_wallpaper.webp', width: 320, height: 320, density: 2.5, art: wallpaper() },
  { file: 'brand/logo_wide.webp', width: 160, height: 40.4, density: 3, art: lockup({ width: 160, height: 40.4, text: 28 }) },
  { file: 'brand/logo_wide_alt.webp', width: 180, height: 43.2, density: 3, art: lockup({ width: 180, height: 43.2, text: 30 }) },
];
