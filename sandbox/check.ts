/*
 * Checks what a request sends and turns it into typed values. A check returns the value or notes a
 * message in a shared errors object under the value's path, then goes on, so one pass can gather
 * complaints about several fields. The wrapping checks call the ones given to them, with a longer
 * path for what lies inside a list or an object. At the end, read throws a single 422 if errors
 * holds anything, and otherwise hands the value to the handler.
 */
import { type Call, Refusal } from './http';
import { forms } from './seed/forms';
import { text as says, type Text } from './text';

type Errors = Record<string, (string | Text)[]>;
export type Check<T> = (value: unknown, path: string, errors: Errors) => T;
type Shape = Readonly<Record<string, Check<unknown>>>;
type Checked<S extends Shape> = { readonly [K in keyof S]: ReturnType<S[K]> };

/**
 * Adds to the messages already at that path. The undefined it returns only poses as a T, so a
 * checked value may be used only once errors is known to be empty.
 */
function refuse<T>(errors: Errors, path: string, message: string | Text): T {
  errors[path] = [...(errors[path] ?? []), message];
  return undefined as T;
}

export const text: Check<string> = (value, path, errors) =>
  typeof value === 'string' && value.trim() !== ''
    ? value
    : refuse(errors, path, says('This field is required.', 'Ce champ est obligatoire.'));

/** A text that may be empty. */
export const anyText: Check<string> = (value, path, errors) =>
  typeof value === 'string' ? value : refuse(errors, path, 'This field must be a text.');

/**
 * The finite test matters for JSON too: 1e999 parses to Infinity, which typeof calls a number.
 */
export const number: Check<number> = (value, path, errors) =>
  typeof value === 'number' && Number.isFinite(value)
    ? value
    : refuse(errors, path, says('This field must be a number.', 'Ce champ doit être un nombre.'));

export const flag: Check<boolean> = (value, path, errors) =>
  typeof value === 'boolean' ? value : refuse(errors, path, 'This field must be true or false.');

export const accepted: Check<true> = (value, path, errors) =>
  value === true
    ? value
    : refuse(errors, path, says('This field must be accepted.', 'Votre accord est nécessaire.'));

/**
 * Nine digits must follow the prefix, the first a 6 or a 2: +237677100001 passes, 677100001 does
 * not.
 */
export const phone: Check<string> = (value, path, errors) =>
  typeof value === 'string' && /^\+237[62]\d{8}$/.test(value)
    ? value
    : refuse(
        errors,
        path,
        says('This is not a Cameroonian phone number.', "Ce n'est pas un numéro camerounais."),
      );

/** As a person writes it, with blanks. */
export const phoneAsTyped: Check<string> = (value, path, errors) =>
  phone(typeof value === 'string' ? value.replace(/\s/g, '') : value, path, errors);

export const anything: Check<unknown> = (value) => value;

export const record: Check<Record<string, unknown>> = (value, path, errors) =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
    ? (value as Record<string, unknown>)
    : refuse(errors, path, 'This field must be an object.');

/**
 * Compares without converting, so '1' does not match a choice of 1.
 */
export const oneOf =
  <const T extends readonly unknown[]>(...choices: T): Check<T[number]> =>
  (value, path, errors) =>
    choices.includes(value)
      ? (value as T[number])
      : refuse(errors, path, says('The selected value is invalid.', "Ce choix n'est pas valable."));

/**
 * Only a missing value skips the inner check; null still reaches it, the reverse of nullable.
 */
export const optional =
  <T>(check: Check<T>): Check<T | undefined> =>
  (value, path, errors) =>
    value === undefined ? undefined : check(value, path, errors);

export const nullable =
  <T>(check: Check<T>): Check<T | null> =>
  (value, path, errors) =>
    value === null ? null : check(value, path, errors);

/**
 * An empty list passes. A wrong second item is noted under a path such as items.1.
 */
export const listOf =
  <T>(check: Check<T>): Check<readonly T[]> =>
  (value, path, errors) =>
    Array.isArray(value)
      ? value.map((item, index) => check(item, `${path}.${index}`, errors))
      : refuse(errors, path, 'This field must be a list.');

/** An object with these members and no others. */
export const shape =
  <S extends Shape>(members: S): Check<Checked<S>> =>
  (value, path, errors) => {
    const given = record(value, path, errors) ?? {};
    const at = (name: string) => (path ? `${path}.${name}` : name);
    for (const name of Object.keys(given)) {
      if (!Object.hasOwn(members, name)) refuse(errors, at(name), 'This field is not known.');
    }
    // Walks the members, not the input, so a missing field reaches its check as undefined.
    return Object.fromEntries(
      Object.entries(members).map(([name, check]) => [name, check(given[name], at(name), errors)]),
    ) as Checked<S>;
  };

/** All that the form asks which is sent here: a question can be added to it alone. */
function questions({ req }: Call): Shape {
  const form = Object.values(forms).find(({ submit_to }) => submit_to === `${req.method} ${req.path}`);
  const fields = form?.steps.flatMap((step) => step.fields).filter(({ submit }) => submit !== false) ?? [];
  // A question "city" allows both city and city_other; neither is required by this.
  const keys = fields.flatMap(({ key }) => [key, `${key}_other`]);
  return Object.fromEntries(keys.map((key) => [key, anything]));
}

/** Reads the JSON body of a write; anything missing, wrong or unknown is a 422 with its fields. */
export async function read<S extends Shape>(call: Call, members: S): Promise<Checked<S>> {
  // A body that is not JSON counts as empty, so the answer names the required fields.
  const body: unknown = await call.req.json().catch(() => ({}));
  const errors: Errors = {};
  // The handler's members come last, so their checks replace the lenient ones for the same key.
  const value = shape({ ...questions(call), ...members })(body, '', errors);
  if (Object.keys(errors).length > 0) {
    throw new Refusal(422, 'VALIDATION_FAILED', Object.values(errors)[0]?.[0], errors);
  }
  return value;
}
