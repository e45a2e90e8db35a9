/*
 * Serves a finished web build from a folder, both chosen by environment variables along with the
 * port. Each request gets the file at its path or else `index.html`, whose router then reads the
 * address.
 */
import { createReadStream, existsSync, statSync } from 'node:fs';
import { createServer } from 'node:http';
import { extname, join, normalize } from 'node:path';
import { at } from './run.mjs';

const TYPES = {
  '.css': 'text/css',
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.webp': 'image/webp',
};

/** Serves the browser build; an address without a file is a screen of the app. */
const port = Number(process.env.PORT) || 8090;
const root = at(process.env.BUILD || 'build/web');

createServer((request, response) => {
  const path = normalize(decodeURIComponent(new URL(request.url, 'http://localhost').pathname));
  const file = join(root, path);
  // A folder is not a file, so `/` also gets `index.html`.
  const found = file.startsWith(root) && existsSync(file) && statSync(file).isFile();
  const served = found ? file : join(root, 'index.html');
  // Taken from the file sent, not the address: a screen's address without an extension is answered
  // as HTML.
  response.setHeader('Content-Type', TYPES[extname(served)] ?? 'application/octet-stream');
  // Files under `/_expo/` may be kept for a year; the rest is checked again each time, so a new
  // build shows after a reload.
  response.setHeader(
    'Cache-Control',
    path.startsWith('/_expo/') ? 'max-age=31536000, immutable' : 'no-cache',
  );
  // The frame that draws a PDF has no origin.
  if (path.startsWith('/pdfjs/')) response.setHeader('Access-Control-Allow-Origin', '*');
  createReadStream(served).pipe(response);
}).listen(port, () => console.log(`http://localhost:${port}`));
