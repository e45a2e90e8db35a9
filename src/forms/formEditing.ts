import { clearedDependents } from './clearedDependents';
import type { ContractFieldSpec } from './contractField';
import type { FormValues } from './formValues';

/** A form while it is filled in. */
export interface FormEditing {
  readonly values: FormValues;
  /** The keys that the user has decided about, also by a choice that emptied them. */
  readonly touched: ReadonlySet<string>;
}

/** Another region has other towns: a change empties the fields that depend on it. */
export function withAnswer(
  { values, touched }: FormEditing,
  fields: readonly ContractFieldSpec[],
  key: string,
  value: string,
): FormEditing {
  const cleared = (values[key] ?? '') === value ? {} : clearedDependents(fields, key);
  return {
    values: { ...values, ...cleared, [key]: value },
    touched: new Set([...touched, ...Object.keys(cleared), key]),
  };
}

/**
 * Values that arrive while the form is open already go only where the user has not been: not into fields that they
 * have answered, nor into those that such an answer depends on.
 */
export function withLateValues(
  editing: FormEditing,
  fields: readonly ContractFieldSpec[],
  late: FormValues,
): FormEditing {
  const values = { ...editing.values };
  for (const [key, value] of Object.entries(late)) {
    const below = Object.keys(clearedDependents(fields, key));
    if (values[key] === value || [key, ...below].some((each) => editing.touched.has(each))) continue;
    for (const each of below) values[each] = late[each] ?? '';
    values[key] = value;
  }
  return { ...editing, values };
}
