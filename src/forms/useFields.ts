import { useState } from 'react';
import { ApiError } from '@/core/apiError';

type Errors<Values> = Partial<Record<keyof Values, string>>;

/** What the server refused, by field. */
function refusedFields<Values>(error: unknown): Errors<Values> {
  const fields = error instanceof ApiError ? error.fields : undefined;
  if (!fields || Array.isArray(fields)) return {};
  return Object.fromEntries(
    Object.entries(fields).map(([name, texts]) => [name, String([texts].flat()[0] ?? '')]),
  ) as never;
}

/** The fields of a form that the app itself describes: what was typed, and what is wrong with it. */
export function useFields<Values extends object>(
  initial: Values,
  check: (values: Values) => Errors<Values> = () => ({}),
  /** What is known to be wrong when the form opens. */
  known: Errors<Values> = {},
) {
  const [values, setValues] = useState(initial);
  const [errors, setErrors] = useState<Errors<Values>>(known);

  const set = <Name extends keyof Values>(name: Name, value: Values[Name]) => {
    const next = { ...values, [name]: value };
    setValues(next);
    // A red text goes as soon as the field is right, and none comes while somebody still types.
    if (errors[name]) setErrors({ ...errors, [name]: check(next)[name] });
  };

  return {
    values,
    set,
    setValues,
    errors,
    /** Goes onto a text field. */
    field: (name: keyof Values) => ({
      value: String(values[name] ?? ''),
      onChangeText: (text: string) => set(name, text as never),
      error: errors[name],
    }),
    /** Marks what is wrong; false when anything is. */
    isValid: (): boolean => {
      const found = check(values);
      setErrors(found);
      return !Object.values(found).some(Boolean);
    },
    /** Puts the server's objections at their fields. */
    refuse: (error: unknown) => setErrors(refusedFields<Values>(error)),
  };
}

export type Fields<Values extends object> = ReturnType<typeof useFields<Values>>;
