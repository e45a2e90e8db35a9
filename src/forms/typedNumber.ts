import { parseAmountMinor } from '@/core/domain/amounts';
import { num } from '@/core/domain/num';
import type { FieldKind } from './contractField';

/**
 * What stays of a number while it is typed: digits, points, and the decimal comma. A comma is one as long as no more
 * than two digits follow it. In francs a point is read in the same way: "500.000" becomes 500000.
 */
export function numberTyped(text: string, type: FieldKind): string {
  const isMoney = type === 'money';
  const kept = text.replace(/[^\d.,]/g, '');
  const decimals = (isMoney ? /[.,]\d{0,2}$/ : /,\d{0,2}$/).exec(kept)?.[0] ?? '';
  return kept.slice(0, kept.length - decimals.length).replace(isMoney ? /\D/g : /,/g, '') + decimals;
}

/** The number that a text typed in this way stands for, an amount in francs. Null when it is none. */
export function typedNumber(text: string, type: FieldKind): number | null {
  if (type !== 'money') return num(text.replace(/\s/g, '').replace(',', '.'));
  const minor = /\d/.test(text) ? parseAmountMinor(text) : null;
  return minor === null ? null : minor / 100;
}
