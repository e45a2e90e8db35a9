import { isRecord, parseJson } from '@/core/domain/json';

/**
 * The values of a form, one text for each field: numbers and amounts as typed, dates YYYY-MM-DD, yes or no as
 * "true" or "false", several choices and repeated items as JSON. The text of a choice that is not listed stands
 * under the field's key and `_other`.
 */
export type FormValues = Readonly<Record<string, string>>;

/** One entry of a repeated question: a text for each of its fields. */
export type FieldItem = Readonly<Record<string, string>>;

/** The codes of a field that takes several. A text that is not JSON is one code. */
export function parseList(text: string): string[] {
  if (!text) return [];
  const list = parseJson(text);
  if (Array.isArray(list)) return list.map(String);
  return list === undefined ? [text] : [];
}

export function parseItems(text: string): FieldItem[] {
  const items = parseJson(text);
  return Array.isArray(items) ? (items.filter(isRecord) as FieldItem[]) : [];
}

/** Values that the server or an older version saved may be other things than texts. */
export const trimmedText = (values: Readonly<Record<string, unknown>>, key: string): string =>
  String(values[key] ?? '').trim();
