/**
 * Sums an amount over the rows that pass `test` and counts them; an unreadable amount adds 0, but
 * its row still counts.
 */
export function totals<Row>(
  rows: readonly Row[],
  amount: (row: Row) => unknown,
  test: (row: Row) => boolean = () => true,
): { total: number; count: number } {
  const counted = rows.filter(test);
  return {
    total: counted.reduce((total, row) => total + (Number(amount(row)) || 0), 0),
    count: counted.length,
  };
}
