import { parseAmountMinor } from '@/core/domain/amounts';
import { num } from '@/core/domain/num';
import type { FieldKind } from './contractField';

/**
 * What stays of a number while it is typed: digits, points, and the decimal comma. A comma is one as long as no more
 * than two digits follow it. In francs a point is read in the same way: "500.000" becomes 500000.
 */
export function numberTyped(text: string, type: FieldKind): string {
  const isMoney = type === 'money';
  // What follows the decimals is no part of the number: "F.CFA" brings a point of its own.
  const kept = text.replace(/([.,]\d{1,2})(?!\s*[.,]?\d).+/s, '$1').replace(/[^\d.,]/g, '');
  const decimals = (isMoney ? /[.,]\d{0,2}$/ : /,\d{0,2}$/).exec(kept)?.[0] ?? '';
  return kept.slice(0, kept.length - decimals.length).replace(isMoney ? /\D/g : /,/g, '') + decimals;
}

/** The number that a text typed in this way stands for, an amount in francs. Null when it is none. */
export function typedNumber(text: string, type: FieldKind): number | null {
  if (type !== 'money') return num(text.replace(/\s/g, '').replace(',', '.'));
  const minor = typedMinor(text);
  return minor === null ? null : minor / 100;
}

/** An amount that was typed in francs, in hundredths. Null when it is none. */
export function typedMinor(text: string): number | null {
  const kept = numberTyped(text, 'money');
  return /\d/.test(kept) ? parseAmountMinor(kept) : null;
}
