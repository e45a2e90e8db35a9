/*
 * Finds what is wrong with the values of one step and gives one message per field. `validateStep`
 * drops the hidden fields and hands each of the others to `errorOf`, which sends vehicles, master
 * lists and plain fields to their own checks. A plain field goes through `validateField` and, if
 * that finds nothing, through its pattern. The two travel dates are compared last, since that rule
 * needs both. Nothing is stored: the same values give the check its whole input.
 */
import { instantOf, isValidIsoDate } from '@/core/domain/isoDate';
import { type ContractFieldSpec, fieldLabel } from './contractField';
import { dateBoundError } from './dateBounds';
import { fieldMessage } from './fieldMessages';
import { isFieldVisible } from './fieldVisibility';
import { type FormValues, trimmedText } from './formValues';
import { isMasterType, validateMasterField } from './masterFields';
import { OTHER } from './masterValues';
import type { FieldErrors } from './repeater';
import { typedNumber } from './typedNumber';

/**
 * Holds for a text field that sets no `maxLength`; exactly 200 characters still pass.
 */
const LONGEST_TEXT = 200;

/** What keeps a person from going on: one message for each field that needs a change. */
export function validateStep(
  step: { readonly fields: readonly ContractFieldSpec[] },
  values: FormValues,
  language = 'en',
): FieldErrors {
  // A hidden field is not checked, even if it is required: nobody could fill it in.
  const shown = step.fields.filter((field) => isFieldVisible(field, values));
  const errors: Record<string, string> = {};
  for (const field of shown) {
    const error = errorOf(field, values, language);
    // Only fields with an error get a key, so an empty object means that the step is complete.
    if (error) errors[field.key] = error;
  }
  // Runs after the loop and replaces a message that `return_date` may already have.
  if (shown.some((field) => field.key === 'return_date') && returnsBeforeDeparture(values)) {
    errors.return_date = fieldMessage(language, 'returnTooEarly');
  }
  return errors;
}

/** The check of a plain field by itself. */
export function validateField(field: ContractFieldSpec, text: string, language = 'en'): string | null {
  const value = text.trim();
  // A blank value ends here. The checks below can count on some text, and an optional field left
  // blank meets no bounds.
  if (!value) return missingError(field, language);
  switch (field.type) {
    case 'number':
    case 'money':
      return numberError(field, value, language);
    case 'date':
      // The form of the date comes first, so that the bounds are only compared with a real date.
      return isDate(value, field.withTime)
        ? dateBoundError(field, value, language)
        : fieldMessage(language, 'notADate');
    case 'select':
      return isOption(field, value) ? null : fieldMessage(language, 'notAnOption');
    case 'boolean':
      // The answer is held as text, not as a boolean.
      return value === 'true' || value === 'false' ? null : fieldMessage(language, 'notYesOrNo');
    default:
      return lengthError(field, value, language);
  }
}

/** Such a field takes a value that is not listed, with a text that says which. */
export const takesOther = (field: ContractFieldSpec): boolean =>
  field.endpoint !== undefined && field.otherAllowed === true;

/**
 * The order matters: vehicle and master fields return before the plain checks, which know nothing
 * of their extra text keys.
 */
function errorOf(field: ContractFieldSpec, values: FormValues, language: string): string | null {
  switch (field.type) {
    case 'vehicle_make':
    case 'vehicle_model': {
      // A make or model typed by hand has no code, so its name under `textKey` is enough.
      const named = trimmedText(values, field.key) || trimmedText(values, field.textKey ?? '');
      return named ? null : missingError(field, language);
    }
    // These may stay open even when the field is marked as required.
    case 'vehicle_generation':
    case 'vehicle_variant':
      return null;
  }
  if (isMasterType(field.type)) return validateMasterField(field, values, language);
  // The copy with another type makes the master check treat this field as one of its own; the
  // contract's field is left as it is.
  if (takesOther(field)) return validateMasterField({ ...field, type: 'select_master' }, values, language);

  const value = trimmedText(values, field.key);
  const error = validateField(field, value, language);
  if (error) return error;
  // Comes after the other checks, so a text that is too short is told so first. A blank optional
  // value is not held against the pattern.
  return value && !matches(field.pattern, value) ? fieldMessage(language, 'wrongFormat') : null;
}

function missingError(field: ContractFieldSpec, language: string): string | null {
  if (!field.required) return null;
  // Its label is a whole question, which makes no sentence with "is required".
  if (field.type === 'boolean') return fieldMessage(language, 'notYesOrNo');
  return fieldMessage(language, 'required', { label: fieldLabel(field, language) });
}

/**
 * Both bounds are allowed values: with a minimum of 1, "1" passes and "0" fails. They are compared
 * with undefined because 0 is a bound too.
 */
function numberError({ type, min, max }: ContractFieldSpec, value: string, language: string): string | null {
  const number = typedNumber(value, type);
  if (number === null) return fieldMessage(language, 'notANumber');
  if (min !== undefined && number < min) return fieldMessage(language, 'tooSmall', { min });
  return max !== undefined && number > max ? fieldMessage(language, 'tooLarge', { max }) : null;
}

function lengthError(field: ContractFieldSpec, value: string, language: string): string | null {
  const { minLength = 0, maxLength = LONGEST_TEXT } = field;
  if (value.length < minLength) return fieldMessage(language, 'tooShort', { minLength });
  return value.length > maxLength ? fieldMessage(language, 'tooLong') : null;
}

/**
 * With a time, the first ten characters must be a real day and the whole text must give an
 * instant.
 */
const isDate = (value: string, withTime?: boolean) =>
  withTime ? isValidIsoDate(value.slice(0, 10)) && !Number.isNaN(instantOf(value)) : isValidIsoDate(value);

/** A list that is not loaded here cannot be checked here. */
function isOption({ endpoint, reference, options, otherAllowed }: ContractFieldSpec, value: string): boolean {
  // "OTHER" is refused only where the contract says so outright; an unset `otherAllowed` lets it
  // pass.
  if (endpoint) return value !== OTHER || otherAllowed !== false;
  return Boolean(reference) || !options?.length || options.some((option) => option.value === value);
}

/** A pattern that is no regular expression must not stop the form. */
function matches(pattern: string | undefined, value: string): boolean {
  if (!pattern) return true;
  try {
    // The pattern may match anywhere in the value unless it brings its own ^ and $.
    return new RegExp(pattern).test(value);
  } catch {
    return true;
  }
}

function returnsBeforeDeparture({ departure_date = '', return_date = '' }: FormValues): boolean {
  // Days written as year, month and day sort as text in the order of time. If either is not valid,
  // nothing is said here.
  return isValidIsoDate(departure_date) && isValidIsoDate(return_date) && return_date < departure_date;
}
