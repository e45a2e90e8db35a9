import { alphabet } from '@/core/domain/alphabet';
import { num } from '@/core/domain/num';
import type { MinorAmount } from '@/core/domain/purchaseRecords';
import { normalizeText } from './searchText';

type Direction = 'asc' | 'desc';
type Comparator<Row> = (a: Row, b: Row) => number;

/**
 * Sorting asks for each row's key many times over, which a cheap phone feels in a long list. So the first answer
 * is kept: `read` may look at nothing but the row.
 */
function once<Row extends object, Key>(read: (row: Row) => Key): (row: Row) => Key {
  const keys = new WeakMap<Row, Key>();
  return (row) => {
    if (!keys.has(row)) keys.set(row, read(row));
    return keys.get(row) as Key;
  };
}

function missingLast<Row>(read: (row: Row) => number | null, direction: Direction): Comparator<Row> {
  return (a, b) => {
    const [left, right] = [read(a), read(b)];
    if (left === null || right === null) return Number(left === null) - Number(right === null);
    return direction === 'desc' ? right - left : left - right;
  };
}

/** Rows without a readable date go last in both directions. */
export function byDate<Row extends object>(
  read: (row: Row) => string | null | undefined,
  direction: Direction = 'desc',
): Comparator<Row> {
  const instantOf = once((row: Row) => {
    const date = read(row);
    const instant = date ? Date.parse(date) : Number.NaN;
    return Number.isNaN(instant) ? null : instant;
  });
  return missingLast(instantOf, direction);
}

/** Rows without a number go last in both directions. */
export function byNumber<Row>(
  read: (row: Row) => MinorAmount | undefined,
  direction: Direction = 'desc',
): Comparator<Row> {
  return missingLast((row) => num(read(row)), direction);
}

export function byText<Row extends object>(read: (row: Row) => unknown): Comparator<Row> {
  const textOf = once((row: Row) => normalizeText(read(row)));
  return (a, b) => alphabet.compare(textOf(a), textOf(b));
}
