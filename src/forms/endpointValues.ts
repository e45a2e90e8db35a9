/*
 * Turns a server answer of loosely known shape into choices for a field. The rows are unwrapped
 * first, then each record gives a code from valueKey, a label in English and French, and aliases;
 * a record whose code is neither text nor number is left out. An answer without a list gives no
 * choices.
 */
import { filledText, isRecord, type JsonRecord, textOf } from '@/core/domain/json';
import type { MasterValue } from './masterValues';

const NAMES = ['policy_number', 'name', 'label', 'title'];
/** Tells one policy number from another. */
const DETAILS = ['product_name', 'line_name', 'certificate_number'];
const ALIASES = ['code', 'short_name', 'initials'];

/** The records of any list that the server gives, as choices of a field. */
export function endpointValues(answer: unknown, valueKey: string): MasterValue[] {
  return rowsOf(answer)
    .filter(isRecord)
    .flatMap((row) => {
      const value = row[valueKey];
      if (typeof value !== 'string' && typeof value !== 'number') return [];
      // Codes are handled as texts, so the id 2 becomes "2".
      const code = String(value);
      return {
        code,
        label: { en: labelIn(row, 'en', code), fr: labelIn(row, 'fr', code) },
        aliases: ALIASES.map((key) => textOf(row[key])).filter((alias) => alias !== undefined),
        attributes: { status: row.status },
      };
    });
}

/**
 * Looks at most two levels deep: a bare list, {data: [...]}, {items: [...]} and {data: {items:
 * [...]}} all work.
 */
function rowsOf(answer: unknown): readonly unknown[] {
  const holder = isRecord(answer) && 'data' in answer ? answer.data : answer;
  if (Array.isArray(holder)) return holder;
  if (!isRecord(holder)) return [];
  return [holder.data, holder.items].find((rows) => Array.isArray(rows)) ?? [];
}

function labelIn(row: JsonRecord, language: string, code: string): string {
  const name = NAMES.map((key) => textIn(row[key], language)).find(Boolean) ?? code;
  const detail = DETAILS.map((key) => row[key]).find((value) => value !== undefined && value !== null);
  // Only a row with a policy number gets a detail, so P-1 of the product Auto reads "P-1 · Auto".
  const second = textOf(row.policy_number) === undefined ? undefined : textIn(detail, language);
  return [name, second].filter(Boolean).join(' · ');
}

function textIn(value: unknown, language: string): string | undefined {
  if (!isRecord(value)) return filledText(value);
  return filledText(value[language]) ?? filledText(value.en) ?? filledText(value.fr);
}
