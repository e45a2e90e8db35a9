/*
 * Validates the items of a repeater in stages: their number, then their fields, then the sums of
 * their shares. A wrong number ends the check early, and shares are compared only once no item has
 * an error, so the user gets one summary message at a time. `allocationTotals` and `isShareTotal`
 * are exported, so other code can work out totals by the same rounding and tolerance as the
 * validation.
 */
import { looksLikeIsoDate } from '@/core/domain/isoDate';
import type { Allocation, ContractFieldSpec } from './contractField';
import { fieldMessage } from './fieldMessages';
import { type FieldItem, parseItems, trimmedText } from './formValues';
import { OTHER, otherKey } from './masterValues';
import { typedNumber } from './typedNumber';

/** The group of items that name none. */
const FIRST_GROUP = 'PRIMARY';
/**
 * Map key for an allocation without groups; `shareError` leaves it out of the message.
 */
const ONLY_GROUP = '_';
/**
 * Totals are rounded to hundredths, so against a total of 100 the nearest miss, 99.99, is still
 * ten times too far off.
 */
const SHARE_TOLERANCE = 0.001;

export type FieldErrors = Readonly<Record<string, string>>;

export interface RepeaterCheck {
  /**
   * Null when the whole repeater is in order. When the number of items is wrong, this is set while
   * `itemErrors` is empty.
   */
  readonly error: string | null;
  /** What is wrong in each item, by its fields. */
  readonly itemErrors: readonly FieldErrors[];
}

export function validateRepeater(field: ContractFieldSpec, value: string, language = 'en'): RepeaterCheck {
  const items = parseItems(value);
  // An explicit minimum wins over `required`, even a minimum of 0.
  const fewest = field.minItems ?? (field.required ? 1 : 0);
  if (items.length < fewest) {
    return { error: fieldMessage(language, 'tooFewItems', { n: fewest }), itemErrors: [] };
  }
  if (field.maxItems !== undefined && items.length > field.maxItems) {
    return { error: fieldMessage(language, 'tooManyItems', { n: field.maxItems }), itemErrors: [] };
  }

  // Keeps the order and length of the items, with `{}` for one in order, so an index here is the
  // index of the item.
  const itemErrors = items.map((item) => errorsIn(item, field.itemFields ?? [], language));
  const incomplete = itemErrors.some((errors) => Object.keys(errors).length > 0);
  const error = incomplete
    ? fieldMessage(language, 'incompleteItems')
    : field.allocation
      ? shareError(field.allocation, items, language)
      : null;
  return { error, itemErrors };
}

/** What the shares of each group add up to, in the order in which the groups appear. */
export function allocationTotals(allocation: Allocation, items: readonly FieldItem[]): Map<string, number> {
  const totals = new Map<string, number>();
  for (const item of items) {
    // `||` also sends an empty group text to `PRIMARY`, where `??` would open a group without a
    // name.
    const group = allocation.group_by ? item[allocation.group_by] || FIRST_GROUP : ONLY_GROUP;
    // A missing or unreadable share counts as 0, so totals can be had while the user is still
    // typing.
    const sum = (totals.get(group) ?? 0) + (typedNumber(item[allocation.field] ?? '', 'number') ?? 0);
    // Without rounding, 28.71 + 35.34 + 35.95 would not be 100.
    totals.set(group, Math.round(sum * 100) / 100);
  }
  return totals;
}

export const isShareTotal = ({ total }: Allocation, sum: number): boolean =>
  Math.abs(sum - total) <= SHARE_TOLERANCE;

function shareError(allocation: Allocation, items: readonly FieldItem[], language: string): string | null {
  // Reports the first group that is off. Without items there are no groups, so an empty optional
  // repeater passes.
  for (const [group, sum] of allocationTotals(allocation, items)) {
    if (isShareTotal(allocation, sum)) continue;
    // The leading space belongs to the group, so that the message has no gap when there is none.
    const named = allocation.group_by ? ` (${group.toLowerCase()})` : '';
    return fieldMessage(language, 'sharesOff', { group: named, total: allocation.total, sum });
  }
  return null;
}

function errorsIn(
  item: FieldItem,
  fields: readonly ContractFieldSpec[],
  language: string,
): Record<string, string> {
  const errors: Record<string, string> = {};
  for (const field of fields) {
    const error = itemError(field, item, language);
    if (error) errors[field.key] = error;
  }
  return errors;
}

function itemError(field: ContractFieldSpec, item: FieldItem, language: string): string | null {
  const { key, type, min, max } = field;
  const value = trimmedText(item, key);
  // An empty optional answer ends here, before the checks of number and date could refuse it.
  if (!value) return field.required ? fieldMessage(language, 'itemRequired') : null;

  if (type === 'select_master' && value === OTHER && !trimmedText(item, otherKey(key))) {
    return fieldMessage(language, 'itemOther');
  }
  if (type === 'number' || type === 'money') {
    const number = typedNumber(value, type);
    if (number === null) return fieldMessage(language, 'notANumber');
    // Both bounds are inclusive: with a `max` of 100, 100 passes and 101 does not. They apply to
    // plain numbers, not to money.
    if (type === 'number' && max !== undefined && number > max) {
      return fieldMessage(language, 'itemTooLarge', { max });
    }
    if (type === 'number' && min !== undefined && number < min) {
      return fieldMessage(language, 'itemTooSmall', { min });
    }
  }
  return type === 'date' && !looksLikeIsoDate(value) ? fieldMessage(language, 'notADate') : null;
}
