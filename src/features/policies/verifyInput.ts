import { queryText } from '@/core/links';

/** What somebody typed or scanned to have a document verified. */
export interface VerifyInput {
  reference: string;
  /** Comes with links and QR codes, and lets the server tell more. */
  token: string | null;
}

const LINK = /^[a-z][a-z\d+.-]*:\/\/([^/?#]*)([^?#]*)(?:\?([^#]*))?/i;
const VERIFY_PATH = /\/verify\/([^/]+)\/?$/i;

/** Reads a typed reference, a web link, a link of the app and a QR code alike; null without a reference. */
export function parseVerifyInput(input: unknown): VerifyInput | null {
  const text = String(input ?? '').trim();
  if (!text) return null;
  const link = LINK.exec(text);
  if (!link) return { reference: text, token: null };

  const [, host, path = '', query = ''] = link;
  const values = queryValues(query);
  const first = (...names: string[]) =>
    names.map((name) => values.get(name)).find((value) => value !== undefined);
  const token = first('t', 'token')?.trim() || null;
  const named = first('code', 'ref', 'reference')?.trim();
  if (named) return { reference: named, token };

  const isOurs = /^velmora:\/\/verify\//i.test(text);
  const segment = VERIFY_PATH.exec(path)?.[1] ?? (isOurs && host ? path.split('/')[1] : undefined);
  return segment ? { reference: (decoded(segment) ?? segment).trim(), token } : null;
}

function decoded(text: string): string | null {
  try {
    return decodeURIComponent(text);
  } catch {
    return null;
  }
}

/** `URLSearchParams` would read a broken escape as strange letters, and the first of two equal names. */
function queryValues(query: string): ReadonlyMap<string, string> {
  const pairs = query.split('&').filter(Boolean);
  return new Map(
    pairs.map((pair) => {
      const [name = '', ...rest] = pair.split('=');
      const value = rest.join('=');
      const readable = [decoded(name), decoded(value.replaceAll('+', ' '))] as const;
      return readable[0] === null || readable[1] === null ? [name, value] : [readable[0], readable[1]];
    }),
  );
}

/** The screen that verifies it; `source` is the document's own file, which that screen can then open. */
export function verifyRoute(
  { reference, token }: VerifyInput,
  source?: string | null,
  title?: string | null,
) {
  return {
    pathname: '/verify/[code]',
    params: {
      code: reference,
      ...(token && { t: queryText(token) }),
      ...(source && { source: queryText(source) }),
      ...(title && { title: queryText(title) }),
    },
  } as const;
}
