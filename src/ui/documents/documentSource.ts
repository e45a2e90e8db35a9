/** What the document viewer shows. */
export type ViewerSource =
  { readonly kind: 'url'; readonly url: string } | { readonly kind: 'quote'; readonly quoteId: string };

/** The parameters of the viewer's address. */
export function viewerParams(
  source: ViewerSource,
  title: string,
  fileName?: string,
): { source: string; title: string; fileName?: string } {
  const text = source.kind === 'url' ? `url:${source.url}` : `quote:${source.quoteId}`;
  return { source: text, title, ...(fileName ? { fileName } : {}) };
}

/** Null for anything that the viewer must not fetch. */
export function parseViewerSource(raw: unknown): ViewerSource | null {
  const [, kind, rest = ''] = /^(url|quote):(.+)$/s.exec(String(raw ?? '')) ?? [];
  if (kind === 'quote') return { kind, quoteId: rest };
  return kind === 'url' && /^https?:\/\//i.test(rest) ? { kind, url: rest } : null;
}

/** The name of a document's offline copy: without the query, which changes with every signed link. */
export function cacheKey(source: ViewerSource): string {
  const text = source.kind === 'quote' ? `quote:${source.quoteId}` : `url:${source.url.split('?')[0]}`;
  let hash = 5381;
  for (let at = 0; at < text.length; at += 1) hash = (Math.imul(hash, 33) + text.charCodeAt(at)) >>> 0;
  return `doc-${hash.toString(36)}`;
}
