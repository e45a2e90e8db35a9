const ISO_DATE = /^\d{4}-\d{2}-\d{2}$/;

/** A real day of the calendar, written YYYY-MM-DD. */
export function isValidIsoDate(text: string): boolean {
  if (!ISO_DATE.test(text)) return false;
  // An impossible day, such as 30 February, gives another day or none.
  const day = new Date(`${text}T00:00:00Z`);
  return !Number.isNaN(day.getTime()) && day.toISOString().startsWith(text);
}

export const looksLikeIsoDate = (text: string): boolean => ISO_DATE.test(text);

/** Milliseconds, or NaN. A day without a time begins at midnight in Cameroon, whatever the phone's zone. */
export const instantOf = (text: string): number =>
  Date.parse(looksLikeIsoDate(text) ? `${text}T00:00:00+01:00` : text);
