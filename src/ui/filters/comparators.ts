import { normalizeText } from './searchText';

type Direction = 'asc' | 'desc';
type Comparator<Row> = (a: Row, b: Row) => number;

function missingLast<Row>(read: (row: Row) => number | null, direction: Direction): Comparator<Row> {
  return (a, b) => {
    const [left, right] = [read(a), read(b)];
    if (left === null || right === null) return Number(left === null) - Number(right === null);
    return direction === 'desc' ? right - left : left - right;
  };
}

/** Rows without a readable date go last in both directions. */
export function byDate<Row>(
  read: (row: Row) => string | null | undefined,
  direction: Direction = 'desc',
): Comparator<Row> {
  return missingLast((row) => {
    const date = read(row);
    const instant = date ? Date.parse(date) : Number.NaN;
    return Number.isNaN(instant) ? null : instant;
  }, direction);
}

/** Rows without a number go last in both directions. */
export function byNumber<Row>(
  read: (row: Row) => number | null | undefined,
  direction: Direction = 'desc',
): Comparator<Row> {
  return missingLast((row) => read(row) ?? null, direction);
}

const alphabet = new Intl.Collator();

export function byText<Row>(read: (row: Row) => unknown): Comparator<Row> {
  return (a, b) => alphabet.compare(normalizeText(read(a)), normalizeText(read(b)));
}
