/*
 * Hashes each script of the installed pdfjs-dist package and compares it with the integrity value
 * that the viewer page demands.
 */
import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { PDFJS_HASHES } from './viewerHtml';

test.each(Object.entries(PDFJS_HASHES))('%s is expected as the installed package has it', (file, hash) => {
  const script = readFileSync(require.resolve(`pdfjs-dist/build/${file}`));
  expect(`sha512-${createHash('sha512').update(script).digest('base64')}`).toBe(hash);
});
