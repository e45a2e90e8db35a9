/** Less than this after the last tap, a tap was meant for the button that stood there before. */
export const PRIMARY_TAP_COOLDOWN_MS = 400;

export function clampPage(page: number, count: number): number {
  const whole = Number.isFinite(page) ? Math.floor(page + 0.5) : 0;
  return Math.max(0, Math.min(whole, count - 1));
}

export const nextPage = (page: number, count: number): number => clampPage(page + 1, count);
export const previousPage = (page: number, count: number): number => clampPage(page - 1, count);

export function pageFromOffset(offset: number, width: number, count: number): number {
  return width > 0 ? clampPage(offset / width, count) : 0;
}

export function tapAllowed(lastTap: number, now: number, cooldown = PRIMARY_TAP_COOLDOWN_MS): boolean {
  return now - lastTap >= cooldown;
}
