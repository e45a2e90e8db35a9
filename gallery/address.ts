/**
 * Turns the hash of an address into a page name and a look, and writes both back into one, so the
 * address alone carries the view.
 */
export interface Look {
  language: 'en' | 'fr';
  scale: number;
  contrast: 'normal' | 'high';
}

/** "#buttons?language=fr&scale=1.6&contrast=high": the page and how it is drawn. */
export function readAddress(hash: string): { page: string; look: Look } {
  const [page = '', query] = hash.replace(/^#/, '').split('?');
  const wanted = new URLSearchParams(query);
  // A missing scale gives Number(null), which is 0, and "big" gives NaN; both fall through to 1.
  return {
    page,
    look: {
      language: wanted.get('language') === 'fr' ? 'fr' : 'en',
      scale: Number(wanted.get('scale')) || 1,
      contrast: wanted.get('contrast') === 'high' ? 'high' : 'normal',
    },
  };
}

export function addressOf(page: string, { language, scale, contrast }: Look): string {
  return `#${page}?${new URLSearchParams({ language, scale: String(scale), contrast })}`;
}
