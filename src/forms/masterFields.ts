/*
 * Checks the answers to master-list and repeater fields and turns them into the facts that go to
 * the server. Form values are texts: a single choice is a bare code, while several choices or
 * items are parsed out of one text. `validateMasterField` yields a message or null, and
 * `masterFacts` builds the facts without validating, so it can be given incomplete answers. Both
 * treat the text beside an `OTHER` choice as belonging to that choice.
 */
import { type ContractFieldSpec, type FieldKind, fieldLabel } from './contractField';
import { fieldMessage } from './fieldMessages';
import { type FieldItem, type FormValues, parseItems, parseList, trimmedText } from './formValues';
import { OTHER, otherKey } from './masterValues';
import { validateRepeater } from './repeater';
import { typedMinor, typedNumber } from './typedNumber';

/** The kinds of fields that choose from the server's lists, or hold more than one text. */
export const MASTER_TYPES: readonly FieldKind[] = [
  'select_master',
  'multi_select_master',
  'repeater',
  'file',
];

export const isMasterType = (type: FieldKind): boolean => MASTER_TYPES.includes(type);

/**
 * Gives the first problem as a message, or null. Kinds without a case here, `file` among them,
 * pass even when they are required.
 */
export function validateMasterField(
  field: ContractFieldSpec,
  values: FormValues,
  language = 'en',
): string | null {
  const value = trimmedText(values, field.key);
  const label = fieldLabel(field, language);
  // A function, so that the text for `OTHER` is looked up only once that choice is known to be
  // made.
  const undescribed = () =>
    trimmedText(values, otherKey(field.key)) ? null : fieldMessage(language, 'describeOther');

  switch (field.type) {
    case 'select_master':
      if (!value) return field.required ? fieldMessage(language, 'required', { label }) : null;
      return value === OTHER ? undescribed() : null;
    case 'multi_select_master': {
      const codes = parseList(value);
      if (codes.length > 0) return codes.includes(OTHER) ? undescribed() : null;
      return field.required ? fieldMessage(language, 'noneChosen', { label: label.toLowerCase() }) : null;
    }
    case 'repeater':
      // Keeps the summary message alone; the errors of the single items have to be taken from
      // `validateRepeater` itself.
      return validateRepeater(field, value, language).error;
    default:
      return null;
  }
}

export type FactValue = string | number | boolean | readonly string[] | readonly Facts[];
export type Facts = { readonly [key: string]: FactValue };

export function masterFacts(field: ContractFieldSpec, values: FormValues): Facts {
  const value = trimmedText(values, field.key);
  // An unanswered field adds no key at all, rather than an empty text.
  if (!value) return {};
  const facts: Record<string, FactValue> = {};
  if (field.type === 'select_master') facts[field.key] = value;
  if (field.type === 'multi_select_master') facts[field.key] = parseList(value);
  if (field.type === 'repeater') {
    facts[field.key] = parseItems(value).map((item) => itemFacts(field.itemFields ?? [], item));
  }
  const other = trimmedText(values, otherKey(field.key));
  // The text can outlast the choice: after a switch from `OTHER` to a listed code it is still in
  // the form, but must not be sent. The first test covers a single choice, the second a list.
  if (other && (value === OTHER || parseList(value).includes(OTHER))) facts[otherKey(field.key)] = other;
  return facts;
}

/** Only what the form asked for: an item may still hold the answers of an older form. */
function itemFacts(fields: readonly ContractFieldSpec[], item: FieldItem): Facts {
  const facts: Record<string, FactValue> = {};
  for (const { key, type } of fields) {
    const value = trimmedText(item, key);
    // Skips blank texts, not negative answers: `'false'` is a text of its own and becomes the fact
    // `false`.
    if (!value) continue;
    facts[key] = itemFact(type, value);
    const other = trimmedText(item, otherKey(key));
    if (value === OTHER && other) facts[otherKey(key)] = other;
  }
  return facts;
}

function itemFact(type: FieldKind, value: string): FactValue {
  switch (type) {
    case 'number':
    case 'money':
      return numberFact(type, value);
    case 'boolean':
      return value === 'true';
    case 'multi_select_master':
      return parseList(value);
    default:
      return value;
  }
}

/** People type francs, the server counts in hundredths. A text that is no number is for the server to refuse. */
export function numberFact(type: FieldKind, text: string): number | string {
  // `??` rather than `||`, so that a typed 0 stays the number 0 instead of going out as text.
  return (type === 'money' ? typedMinor(text) : typedNumber(text, type)) ?? text;
}
