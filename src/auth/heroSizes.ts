interface Given {
  readonly compact: boolean;
  readonly width: number;
  readonly fontScale: number;
}

/** The lockup gives way on a narrow phone, and the art takes the room that is left beside it. */
export function heroSizes({ compact, width, fontScale }: Given) {
  const tight = width < 380 || fontScale > 1.2;
  const full = tight ? 84 : 104;
  const icon = compact ? 64 : full;
  const art = Math.max(0, Math.min(compact ? 120 : 170, icon + 16, width / 2 - icon / 2 - 8));
  return { icon, art };
}
