const HYPHEN_THAT_STAYS = '\u2011';

/** A number whose hyphens do not break it over two lines. For reading only: it is another text. */
export const unbroken = (number: string | null | undefined): string =>
  (number ?? '').replaceAll('-', HYPHEN_THAT_STAYS);
