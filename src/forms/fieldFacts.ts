/*
 * Turns the texts of a form into typed facts for the server. buildFacts walks the fields of a
 * schema in order, skips those hidden or not submitted, and merges what fieldFacts gives for the
 * rest. The usage type and the vehicle review come last because they depend on the merged facts.
 */
import type { ContractFieldSpec } from './contractField';
import { isFieldVisible } from './fieldVisibility';
import { type FormValues, trimmedText } from './formValues';
import { type Facts, type FactValue, isMasterType, masterFacts, numberFact } from './masterFields';
import { OTHER, otherKey } from './masterValues';
import { allFields, type RiskSchema } from './riskSchema';
import { takesOther } from './validateStep';

const PRIVATE_USAGES = ['PRIVATE_PERSONAL', 'PRIVATE_FAMILY'];

export const usageTypeFor = (vehicleUsage: string): 'PRIVATE' | 'COMMERCIAL' =>
  PRIVATE_USAGES.includes(vehicleUsage) ? 'PRIVATE' : 'COMMERCIAL';

/** What one field tells the server; nothing while it is empty. */
export function fieldFacts(field: ContractFieldSpec, values: FormValues): Facts {
  if (isMasterType(field.type)) return masterFacts(field, values);
  const value = trimmedText(values, field.key);
  if (field.type === 'vehicle_make' || field.type === 'vehicle_model') {
    const name = field.textKey ? trimmedText(values, field.textKey) : '';
    // Code and name are sent independently, so a make typed by hand arrives with its name alone.
    return { ...(value && { [field.key]: value }), ...(field.textKey && name && { [field.textKey]: name }) };
  }
  if (!value) return {};
  // A field may have a plain option named OTHER; takesOther tells it apart, and then no typed text
  // is sent.
  const other = takesOther(field) && value === OTHER ? trimmedText(values, otherKey(field.key)) : '';
  return { [field.key]: factOf(field, value), ...(other && { [otherKey(field.key)]: other }) };
}

/** All that a quote tells about the insured risk. */
export function buildFacts(schema: RiskSchema, values: FormValues): Facts {
  const facts: Record<string, FactValue> = {};
  for (const field of allFields(schema)) {
    if (field.submit !== false && isFieldVisible(field, values))
      Object.assign(facts, fieldFacts(field, values));
  }
  const { vehicle_usage: usage } = facts;
  // An answer to usage_type itself wins over the derived one.
  if (typeof usage === 'string' && !('usage_type' in facts)) facts.usage_type = usageTypeFor(usage);

  // A vehicle typed by hand has no codes yet; the server finds it by its review.
  const review = values.vehicle_review_id;
  // One code is not enough: the review is dropped only when make and model both have theirs.
  if (review && !('make_code' in facts && 'model_code' in facts)) facts.vehicle_review_id = review;
  return facts;
}

function factOf({ type, freeText }: ContractFieldSpec, value: string): FactValue {
  switch (type) {
    case 'number':
    case 'money':
      return numberFact(type, value);
    case 'boolean':
      return value === 'true';
    case 'date':
    case 'select':
    case 'vehicle_generation':
    case 'vehicle_variant':
      return value;
    default:
      // Codes are sent in capitals, "lt 1" as "LT 1"; free text keeps its case unless it is an
      // identifier.
      return freeText && freeText !== 'IDENTIFIER' ? value : value.toUpperCase();
  }
}
