/** For `setData` of a list: one of its records as it is now. */
export const withChanged =
  <Row extends { readonly id: string }>(changed: Row) =>
  (rows: readonly Row[] = []): Row[] =>
    rows.map((row) => (row.id === changed.id ? changed : row));
