/** How far this phone's clock is ahead of the server's, by the latest answer. */
let ahead: number | undefined;

/** Answers bear the time at which they were given. */
export function hearServerTime(date: string | null): void {
  const then = Date.parse(date ?? '');
  ahead = Number.isNaN(then) ? undefined : Date.now() - then;
}

/**
 * For what costs money when the phone's clock is wrong. Undefined where the latest answer did not tell, as in a browser
 * that keeps it to itself.
 */
export const serverNow = (): number | undefined => (ahead === undefined ? undefined : Date.now() - ahead);

/** For what people tell of now and today. Phones stand on a foreign zone, with a clock that was set right by hand. */
export const timeNow = (): number => serverNow() ?? Date.now();
