import { num } from '@/core/domain/num';

const DECIMALS = /,\d{0,2}$/;

/**
 * What stays of a number while it is typed: digits, points, and the decimal comma. A comma is one as long as no
 * more than two digits follow it.
 */
export function numberTyped(text: string): string {
  const decimals = DECIMALS.exec(text)?.[0] ?? '';
  return text.slice(0, text.length - decimals.length).replace(/[^0-9.]/g, '') + decimals;
}

/** The number that a text typed in this way stands for. Null when it is none. */
export const typedNumber = (text: string): number | null => num(text.replace(/\s/g, '').replace(',', '.'));
