const MAX_LENGTH = 80;

/** A name that every phone and every app accepts, ending in ".pdf". */
export function safeFileName(name: string | null | undefined, fallback = 'document'): string {
  const safe = (name ?? '')
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[^A-Za-z0-9._-]+/g, '-')
    .replace(/^-+|-+$/g, '')
    .slice(0, MAX_LENGTH);
  const base = safe || fallback;
  return /\.pdf$/i.test(base) ? base : `${base}.pdf`;
}

/** "2 / 7"; empty while the number of pages is unknown. */
export function pageIndicator(page: number, count: number): string {
  return count > 0 ? `${Math.min(Math.max(page, 1), count)} / ${count}` : '';
}
