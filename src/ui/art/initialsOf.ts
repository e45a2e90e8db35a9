const LATIN_LETTER = /^[A-Za-zÀ-ÿ]/;

/** What stands in a mark without a logo: the first letters of a name's first two words. */
export function initialsOf(name: string | null | undefined): string {
  const words = (name ?? '').split(/\s+/).filter((word) => LATIN_LETTER.test(word));
  return (
    words
      .slice(0, 2)
      .map((word) => word.charAt(0).toUpperCase())
      .join('') || '?'
  );
}
