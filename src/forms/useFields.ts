import { useState } from 'react';
import { ApiError } from '@/core/apiError';
import { useFieldErrors } from './useFieldErrors';

type Errors<Values> = Partial<Record<keyof Values & string, string>>;

/** What the server refused, by field. */
export function refusedFields<Values>(error: unknown): Errors<Values> {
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
  /** Objections that only the server can make: they stand until the field is changed. */
  const [refused, setRefused] = useState<Errors<Values>>(known);
  const { errors, isValid } = useFieldErrors(() => check(values));

  const set = <Name extends keyof Values & string>(name: Name, value: Values[Name]) => {
    setValues((held) => ({ ...held, [name]: value }));
    setRefused((held) => ({ ...held, [name]: undefined }));
  };

  return {
    values,
    set,
    /** Goes onto a text field. */
    field: (name: keyof Values & string) => ({
      value: String(values[name] ?? ''),
      onChangeText: (text: string) => set(name, text as never),
      error: errors[name] ?? refused[name],
    }),
    isValid,
    /** Puts the server's objections at their fields. */
    refuse: (error: unknown) => setRefused(refusedFields<Values>(error)),
  };
}

export type Fields<Values extends object> = ReturnType<typeof useFields<Values>>;
