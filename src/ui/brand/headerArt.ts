const MARGIN = 16;

interface Measures {
  /** The width of the header's top row. */
  row: number;
  /** Where the lockup's slot begins in the row. */
  slot: number;
  /** Where the lockup begins in its slot, and its width. */
  lockup: { left: number; width: number };
  /** The width of what stands at the right edge. */
  right: number;
}

/** Where the header's ornament stands between lockup and right edge; nothing when there is no room. */
export function headerArt({ row, slot, lockup, right }: Measures): { left: number; width: number } | null {
  if (!row || !lockup.width) return null;
  const lockupEnd = slot + lockup.left + lockup.width;
  const width = Math.min(140, row - lockupEnd - right - 2 * MARGIN);
  return width >= 44 ? { left: lockupEnd + MARGIN, width } : null;
}
