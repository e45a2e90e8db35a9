// Draws every picture of the app from its vector source: node scripts/exportArt.mjs [part of a file's name]
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname } from 'node:path';
import { chromium } from '@playwright/test';
import { pictures } from '../art/pictures.mjs';
import { at, findChromium } from './run.mjs';

/**
 * Without an argument the filter lets every picture through.
 */
const wanted = process.argv[2] ?? '';
const font = readFileSync(
  createRequire(import.meta.url).resolve('@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'),
);

const browser = await chromium.launch({ executablePath: await findChromium() });
const page = await browser.newPage();
await page.setContent('<body></body>');
// The font is loaded once and awaited, or the first texts could be drawn in a fallback face. It
// belongs to the document, so it stays when the body is replaced for each picture.
await page.evaluate(async (data) => {
  const face = new FontFace('Inter', `url(data:font/ttf;base64,${data})`, { weight: '700' });
  document.fonts.add(await face.load());
}, font.toString('base64'));

/** Flat art is smallest without loss, soft fades with a little: the lighter of the two wins. */
async function asWebp(png) {
  // The page does the encoding, with its canvas. The picture travels in and out as a data address,
  // because only serializable values pass to and from `evaluate`.
  const data = await page.evaluate(
    async (source) => {
      const image = new Image();
      image.src = source;
      await image.decode();
      const canvas = Object.assign(document.createElement('canvas'), {
        width: image.width,
        height: image.height,
      });
      canvas.getContext('2d').drawImage(image, 0, 0);
      // Both forms have the same prefix, so the shorter text is also the smaller file.
      const forms = [1, 0.9].map((quality) => canvas.toDataURL('image/webp', quality));
      return forms.sort((a, b) => a.length - b.length)[0];
    },
    `data:image/png;base64,${png.toString('base64')}`,
  );
  // What follows the comma is the picture itself in base64.
  return Buffer.from(data.split(',')[1], 'base64');
}

let total = 0;
for (const { file, width, height, density, view, art } of pictures.filter((picture) =>
  picture.file.includes(wanted),
)) {
  // A picture of 100 x 50 at density 3 is drawn on 300 x 150 pixels. The view box keeps the units
  // of the drawing, so the art needs no change for another density.
  const size = { width: Math.round(width * density), height: Math.round(height * density) };
  await page.setViewportSize(size);
  await page.evaluate(
    (markup) => {
      document.body.style.margin = '0';
      document.body.innerHTML = markup;
    },
    `<svg xmlns="http://www.w3.org/2000/svg" style="display:block" width="${size.width}" height="${size.height}" viewBox="${view ?? `0 0 ${width} ${height}`}" preserveAspectRatio="none">${art}</svg>`,
  );
  // The viewport is exactly as large as the picture, so the screenshot needs no cropping; without
  // the page's white background, empty parts stay transparent.
  const png = await page.screenshot({ omitBackground: true });
  const data = file.endsWith('.webp') ? await asWebp(png) : png;
  const path = at(`assets/${file}`);
  mkdirSync(dirname(path), { recursive: true });
  writeFileSync(path, data);
  total += data.length;
  console.log(`${file}  ${size.width} x ${size.height}  ${(data.length / 1024).toFixed(1)} kB`);
}
console.log(`together ${(total / 1024).toFixed(0)} kB`);
await browser.close();
