/*
 * Keeps files in the browser's Cache Storage, each as a response under an address made of HOME and
 * its encoded path. Writing a file, or finding it for the first time, also gives it an object URL
 * in drawable, so that the synchronous uri has something the page can show. Calls that take a path
 * go through find, while those that take a uri go through readAt, which also fetches addresses
 * from outside the store.
 */
import { fromBase64 } from './base64';
import type * as phone from './files';

/** Addresses that the page can draw and fetch, of the files written or found since it was loaded. */
const drawable = new Map<string, string>();

const HOME = '/velmora-files/';

const store = () => caches.open('velmora.files');
const addressOf = (path: string) => `${HOME}${encodeURI(path)}`;

function remember(path: string, blob: Blob) {
  // The replaced URL is released, or the browser would hold the old blob until the page closes.
  URL.revokeObjectURL(drawable.get(path) ?? '');
  drawable.set(path, URL.createObjectURL(blob));
}

async function find(path: string): Promise<Blob | null> {
  const blob = await (await (await store()).match(addressOf(path)))?.blob();
  // An object URL that exists already is kept: a new one would revoke the one the page may be
  // showing.
  if (blob && !drawable.has(path)) remember(path, blob);
  return blob ?? null;
}

async function read(path: string): Promise<Blob> {
  const blob = await find(path);
  if (!blob) throw new Error(`No file ${path}`);
  return blob;
}

async function write(path: string, content: BlobPart) {
  const blob = new Blob([content]);
  await (await store()).put(addressOf(path), new Response(blob));
  remember(path, blob);
}

async function remove(path: string) {
  const cache = await store();
  // The cache lists its keys as absolute URLs, so the origin is needed for the comparison.
  const address = new URL(addressOf(path), location.origin).href;
  for (const { url } of await cache.keys()) {
    // The slash keeps neighbours: removing "queue" takes "queue/1" too, but not "queue2".
    if (url === address || url.startsWith(`${address}/`)) await cache.delete(url);
  }
  for (const known of [...drawable.keys()]) {
    if (known !== path && !known.startsWith(`${path}/`)) continue;
    URL.revokeObjectURL(drawable.get(known) ?? '');
    drawable.delete(known);
  }
}

/** A film is read in many pieces, and each fetch would copy all of it. */
let latest: { readonly uri: string; readonly blob: Promise<Blob> } | undefined;

function readAt(uri: string): Promise<Blob> {
  // Such an address comes from uri for a file without an object URL; its decoded rest is the path
  // in the cache.
  if (uri.startsWith(HOME)) return read(decodeURI(uri.slice(HOME.length)));
  // The promise is kept, not the blob, so pieces asked for at the same time share one fetch.
  if (latest?.uri !== uri) latest = { uri, blob: fetch(uri).then((answer) => answer.blob()) };
  return latest.blob;
}

/** The browser does it beside the page, which would stand still for a large file. */
const base64Of = (blob: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result).replace(/^.*?,/, ''));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(blob);
  });

/** One folder, the cache, which survives a reload. */
export const files: typeof phone.files = {
  has: (folder) => folder === 'cache',
  uri: (_folder, path) => drawable.get(path) ?? addressOf(path),
  exists: async (_folder, path) => (await find(path)) !== null,
  list: async (_folder, path) => {
    const kept = await (await store()).keys();
    const paths = kept.map(({ url }) => decodeURI(new URL(url).pathname.slice(HOME.length)));
    return paths.filter((each) => each.startsWith(`${path}/`));
  },
  readText: async (_folder, path) => (await read(path)).text(),
  writeText: (_folder, path, text) => write(path, text),
  writeBase64: (_folder, path, base64) => write(path, fromBase64(base64)),
  move: async (_folder, from, to) => {
    // Written before the source is removed, so a failed write loses nothing.
    await write(to, await read(from));
    await remove(from);
  },
  adopt: async (uri, _folder, path) => write(path, await readAt(uri)),
  remove: (_folder, path) => remove(path),
  discard: async (uri) => URL.revokeObjectURL(uri),
  size: async (uri) => (await readAt(uri)).size,
  readBase64: async (uri, from = 0, length) => {
    const blob = await readAt(uri);
    // From 100 with length 50 gives bytes 100 to 149; without a length it reads to the end.
    return base64Of(blob.slice(from, length === undefined ? undefined : from + length));
  },
};
