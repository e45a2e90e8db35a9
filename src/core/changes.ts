let count = 0;
/** The number of the latest change at each address. */
const latest = new Map<string, number>();

/** Also a change whose answer was lost may have been made. */
export function noteChange(address: string): void {
  count += 1;
  latest.set(address, count);
}

/** Grows with every change that the person makes to records of this kind, known by their addresses. */
export function latestChange(kind: RegExp): number {
  return Math.max(0, ...[...latest].map(([address, number]) => (kind.test(address) ? number : 0)));
}
