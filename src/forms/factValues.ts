/*
 * Rebuilds the texts of a form from the facts of a quote, reversing buildFacts. Each field of the
 * schema is read under its key and its companion keys, and a repeater goes through the same steps
 * again for its items.
 */
import { isRecord, type JsonRecord } from '@/core/domain/json';
import { num } from '@/core/domain/num';
import type { ContractFieldSpec } from './contractField';
import type { FormValues } from './formValues';
import { otherKey } from './masterValues';
import { allFields, type RiskSchema } from './riskSchema';

type Asked = Pick<ContractFieldSpec, 'key' | 'type' | 'textKey' | 'itemFields'>;

/** An answer that was sent, as the form held it: amounts in francs, lists as JSON. */
export function factText({ type, itemFields = [] }: Omit<Asked, 'key'>, fact: unknown): string {
  if (fact === undefined || fact === null) return '';
  if (type === 'repeater' && Array.isArray(fact)) {
    return JSON.stringify(fact.filter(isRecord).map((item) => textsOf(itemFields, item)));
  }
  if (typeof fact === 'object') return JSON.stringify(fact);
  // Facts hold hundredths: 150000 goes back to "1500". An amount that num gives as null is kept as
  // its plain text.
  const amount = type === 'money' ? num(fact) : null;
  return String(amount === null ? fact : amount / 100);
}

/** The answers from which `buildFacts` made these facts. */
export function valuesFromFacts(schema: RiskSchema, facts: JsonRecord): FormValues {
  // Sent beside the fields of the schema, so it has to be asked for by name.
  const review: Asked = { key: 'vehicle_review_id', type: 'text' };
  return textsOf([...allFields(schema), review], facts);
}

function textsOf(fields: readonly Asked[], facts: JsonRecord): FormValues {
  const texts: Record<string, string> = {};
  for (const field of fields) {
    const { key, textKey } = field;
    texts[key] = factText(field, facts[key]);
    for (const beside of [otherKey(key), textKey ?? key]) {
      if (beside !== key) texts[beside] = factText({ type: 'text' }, facts[beside]);
    }
  }
  // Empty texts are dropped, so an unanswered field has no key at all.
  return Object.fromEntries(Object.entries(texts).filter(([, text]) => text !== ''));
}
