const DECIMALS = /[.,]\d{0,2}$/;

/**
 * The whole francs that somebody types: digits alone. A comma or point ends the amount when no more than two
 * digits follow. While it is being typed it stays in sight, for "5.000" only becomes five thousand at its end.
 */
export function francsTyped(text: string, before = ''): string {
  const decimals = DECIMALS.exec(text)?.[0] ?? '';
  const whole = text.slice(0, text.length - decimals.length).replace(/\D/g, '');
  const isPasted = Math.abs(text.length - before.length) > 1;
  return isPasted ? whole : whole + decimals;
}

export const francsOf = (typed: string): number => Number(typed.replace(DECIMALS, ''));
