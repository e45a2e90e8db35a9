const ISO_DATE = /^\d{4}-\d{2}-\d{2}$/;

/** A real day of the calendar, written YYYY-MM-DD. */
export function isValidIsoDate(text: string): boolean {
  if (!ISO_DATE.test(text)) return false;
  // An impossible day, such as 30 February, gives another day or none.
  const day = new Date(`${text}T00:00:00Z`);
  return !Number.isNaN(day.getTime()) && day.toISOString().startsWith(text);
}

export const looksLikeIsoDate = (text: string): boolean => ISO_DATE.test(text);

/** The day on the phone's own calendar. */
export function localIsoDate(now: Date): string {
  const [month, day] = [now.getMonth() + 1, now.getDate()].map((part) => String(part).padStart(2, '0'));
  return `${now.getFullYear()}-${month}-${day}`;
}

/** Milliseconds, or NaN. A day without a time begins at the phone's own midnight. */
export const instantOf = (text: string): number =>
  Date.parse(looksLikeIsoDate(text) ? `${text}T00:00:00` : text);
