/*
 * Decides whether a field shows, from the present answers. Both kinds of condition must hold, and
 * a field without conditions shows; an unanswered key counts as an empty text.
 */
import { isRecord, type JsonRecord } from '@/core/domain/json';
import type { ContractFieldSpec } from './contractField';
import { type FormValues, parseList } from './formValues';

/** A hidden field is neither checked nor sent, but it keeps its value, which still decides other fields. */
export function isFieldVisible(field: ContractFieldSpec, values: FormValues): boolean {
  const conditions = Object.entries(field.visibleWhen ?? {});
  return (
    conditions.every(([key, accepted]) => accepted.includes(values[key] ?? '')) &&
    visibleIf(field.visibleIf, values)
  );
}

export function visibleIf(rules: JsonRecord | undefined, values: FormValues): boolean {
  return Object.entries(rules ?? {}).every(([key, rule]) => holds(rule, values[key] ?? ''));
}

function holds(rule: unknown, value: string): boolean {
  if (Array.isArray(rule)) return rule.map(String).includes(value);
  if (!isRecord(rule)) return value === String(rule ?? '');
  // A list without entries is the text "[]", so that counts as empty too; not_empty set to false
  // asks for the reverse.
  if ('not_empty' in rule) return (value !== '' && value !== '[]') === Boolean(rule.not_empty);
  // A record with neither key hides nothing.
  return 'contains' in rule ? parseList(value).includes(String(rule.contains)) : true;
}
