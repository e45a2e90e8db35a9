import { Hono } from 'hono';
import type { Box } from '../box';
import { type Env, Refusal } from '../http';
import { pdf } from '../pdf';

const PICTURE =
  'iVBORw0KGgoAAAANSUhEUgAAADAAAAAgAgMAAAApuhOPAAAADFBMVEULH04dW9booz3///+ruZKIAAAAJUlEQVR42mNgwAlYQ1etCoXgBZRzuGDMVaEBtORQ19X08g9OAADplZln2NPKRgAAAABJRU5ErkJggg==';

/**
 * Any name is a document of that name: a picture when it ends in ".png", else a PDF of three pages. One called
 * "Damaged" breaks off after its first line.
 */
export function file(name: string): Response {
  if (name.endsWith('.png')) {
    const bytes = Uint8Array.from(atob(PICTURE), (letter) => letter.charCodeAt(0));
    return new Response(bytes, { headers: { 'Content-Type': 'image/png' } });
  }
  if (name === 'Damaged.pdf') return new Response('%PDF-1.7\n');
  const title = name.replace(/\.pdf$/, '').replaceAll('-', ' ');
  const lines = Array.from({ length: 100 }, (_, index) => `${index + 1}. ${title}`);
  return new Response(pdf(title, lines), { headers: { 'Content-Type': 'application/octet-stream' } });
}

/** Files that only a signed-in person may have. */
export const filesArea = new Hono<Env>().get('/files/:name', (c) => file(c.req.param('name')));

/** Files behind signed links, which lie beside the API and need no token. */
export const signedFiles = new Hono<Env>().get('/:name', (c) => {
  const until = Number(c.req.query('until') ?? Number.POSITIVE_INFINITY);
  if (!(until > c.var.box.now())) throw new Refusal(403, 'LINK_EXPIRED', 'This link has expired.');
  return file(c.req.param('name'));
});

export const signedLink = (box: Box, name: string, forMs: number): string =>
  `${new URL(box.url('')).origin}/files/${encodeURIComponent(name)}?until=${box.now() + forMs}`;
