import type { CustomerProfile } from '@/core/api/account';
import { isRecord, textOf } from '@/core/domain/json';
import { rows } from '@/core/page';
import type { ContractFieldSpec } from './contractField';
import { fieldFacts } from './fieldFacts';
import { isFieldVisible } from './fieldVisibility';
import { type FormValues, trimmedText } from './formValues';
import type { Facts, FactValue } from './masterFields';
import { OTHER, otherKey } from './masterValues';
import { allFields, type SchemaStep } from './riskSchema';

type Steps = { readonly steps: readonly SchemaStep[] };

/** The names of the choices made, by field: a code such as "DLA" reads "Douala". */
export type ChoiceNames = Readonly<Record<string, string>>;

/** The schema's defaults, and over them whatever the host of the form knows already. */
export function initialFormValues(
  schema: Steps,
  initial: Readonly<Record<string, string | null | undefined>> = {},
): FormValues {
  const values: Record<string, string> = {};
  for (const { key, defaultValue } of allFields(schema)) {
    if (defaultValue !== undefined) values[key] = defaultValue;
  }
  for (const [key, value] of Object.entries(initial)) {
    if (value) values[key] = value;
  }
  return values;
}

/** The fields whose texts are joined into this one, such as the city and the region into an address. */
export function composeSources(
  field: ContractFieldSpec,
  fields: readonly ContractFieldSpec[],
): readonly string[] {
  if (field.composeFrom?.length) return field.composeFrom;
  return fields
    .filter((source) => source.composeInto === field.key)
    .map((source) => source.key)
    .reverse();
}

export function composeValue(
  field: ContractFieldSpec,
  fields: readonly ContractFieldSpec[],
  values: FormValues,
  names: ChoiceNames = {},
): string {
  const isHidden = (key: string) => fields.some((each) => each.key === key && !isFieldVisible(each, values));
  const parts = composeSources(field, fields).map((key) => {
    const value = isHidden(key) ? '' : trimmedText(values, key);
    const other = value === OTHER ? trimmedText(values, otherKey(key)) : '';
    return other || (value && trimmedText(names, key)) || value;
  });
  // A text that was sent before comes back with the names in it.
  const own = trimmedText(values, field.key);
  const isTold = (part: string) => `, ${own}, `.includes(`, ${part}, `);
  return [own, ...parts.filter((part) => part && !isTold(part))].filter(Boolean).join(', ');
}

/** What the form hands to the screen that sends it. */
export function buildFormPayload(schema: Steps, values: FormValues, names: ChoiceNames = {}): Facts {
  const payload: Record<string, FactValue> = {};
  const fields = allFields(schema);
  for (const field of fields) {
    if (field.submit === false || !isFieldVisible(field, values)) continue;
    if (composeSources(field, fields).length > 0) {
      const text = composeValue(field, fields, values, names);
      if (text) payload[field.key] = text;
    } else {
      Object.assign(payload, fieldFacts(asTyped(field), values));
    }
  }
  return payload;
}

/** Here a plain text stays as typed, where a quote's facts are upper-cased. */
export const asTyped = (field: ContractFieldSpec): ContractFieldSpec =>
  field.type === 'text' && !field.freeText ? { ...field, freeText: 'UNCLASSIFIED' } : field;

const PROFILE_TEXTS = ['occupation', 'region', 'city', 'address_line1'] as const;

/** The server's form may ask more than is named here, and the profile holds those answers too. */
export function profileToValues(profile: CustomerProfile | null | undefined): FormValues {
  if (!profile) return {};
  const texts = [...PROFILE_TEXTS, ...Object.keys(profile)].map((key) => [key, textOf(profile[key]) ?? '']);
  const beneficiaries = rows(profile.beneficiaries)
    .filter(isRecord)
    .map((person) => ({
      name: textOf(person.name) ?? textOf(person.full_name) ?? '',
      relationship: textOf(person.relationship) ?? '',
      relationship_other: textOf(person.relationship_other),
      share_percent: String(person.share_percent ?? ''),
    }));
  return {
    ...Object.fromEntries(texts),
    date_of_birth: (textOf(profile.date_of_birth) ?? '').slice(0, 10),
    beneficiaries: beneficiaries.length > 0 ? JSON.stringify(beneficiaries) : '',
  };
}
