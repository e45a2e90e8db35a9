import type { Box } from '../box';

/** The number printed on the next record of a kind, "POL-2027-00012". */
export const numbered = (box: Box, prefix: string, records: readonly unknown[]): string =>
  `${prefix}-${box.time().slice(0, 4)}-${String(records.length + 1).padStart(5, '0')}`;
