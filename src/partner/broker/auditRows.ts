/*
 * Turns the fields of a statement's record into pairs of label and text, leaving out internal
 * names, nested values and what is already on the screen. The pairs keep the order of the record.
 */
import type { CommissionStatement } from '@/core/api/broker';
import { fcfa } from '@/i18n/format';
import type { Translator } from '@/i18n/useTranslation';
import type { DetailPair } from '@/ui/detail/DetailSection';

/** What the server keeps for itself. */
const INTERNAL = /^id$|_id$|tenant|partner|created_at|updated_at|version/;

/** What a statement says beside the facts that every statement has. */
export function auditRows(
  record: Readonly<Record<string, unknown>>,
  shown: CommissionStatement,
  { td, date }: Pick<Translator, 'td' | 'date'>,
): DetailPair[] {
  // What counts is whether `shown` has the field, not its value: one that it holds as null is left
  // out as well.
  return Object.entries(record)
    .filter(([name, value]) => !INTERNAL.test(name) && !Object.hasOwn(shown, name) && isPlain(value))
    .map(([name, value]) => [td(`statementFact_${name}`, name), valueText(name, value, date)]);
}

const isPlain = (value: unknown) => value !== null && value !== undefined && typeof value !== 'object';

function valueText(name: string, value: unknown, date: Translator['date']): string {
  // The ending of the name decides the format: `adjustment_minor` becomes an amount, `approved_at`
  // a date, and the rest plain text.
  if (name.endsWith('_minor')) return fcfa(Number(value));
  return /_(at|on)$/.test(name) ? date(String(value)) : String(value);
}
