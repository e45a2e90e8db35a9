import { DAY_MS } from '@/core/domain/dates';

/** Cameroon keeps one hour ahead of UTC, summer and winter. */
const OFFSET_MS = 3_600_000;

/** The number of the day in Cameroon, whatever the phone's own zone. */
export const cameroonDay = (instant: number): number => Math.floor((instant + OFFSET_MS) / DAY_MS);

/** An instant as forms keep and send it: "2027-01-01T08:30:00+01:00". */
export const toCameroonIso = (instant: number): string =>
  `${new Date(instant + OFFSET_MS).toISOString().slice(0, 16)}:00+01:00`;

/** The day on Cameroon's calendar: "2027-01-01". */
export const cameroonDate = (instant: number): string => toCameroonIso(instant).slice(0, 10);
