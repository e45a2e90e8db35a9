import { dateFormatter } from '@/i18n/format';

/** Periods are counted where the insurance is sold, whatever time zone the user has chosen to see. */
export const DEFAULT_TZ = 'Africa/Douala';

export const PERIOD_PRESETS = [
  'any',
  'today',
  '7d',
  '30d',
  'this_month',
  'last_month',
  '90d',
  'this_year',
] as const;

export const CUSTOM_PERIOD = 'custom:';

export interface PeriodRange {
  /** Included. */
  from: Date;
  /** Excluded. */
  to: Date;
}

/** Only the form is checked: a day past the end of its month rolls over. */
export const isCalendarDate = (text: string) => /^\d{4}-\d{2}-\d{2}$/.test(text);

const LATEST_INSTANT = 8_640_000_000_000_000;
const MINUTE = 60_000;

const zoneFormat = (zone: string) =>
  dateFormatter('en-US', {
    timeZone: zone,
    hourCycle: 'h23',
    year: 'numeric',
    month: '2-digit',
    day: '2-digit',
    hour: '2-digit',
    minute: '2-digit',
    second: '2-digit',
  });

/** The zone's distance from UTC at an instant, east positive: 60 for Douala. */
export function tzOffsetMinutes(instant: Date, zone: string = DEFAULT_TZ): number {
  try {
    const parts: Record<string, number> = {};
    for (const { type, value } of zoneFormat(zone).formatToParts(instant)) parts[type] = Number(value);
    const { year = 0, month = 0, day = 0, hour = 0, minute = 0, second = 0 } = parts;
    const shown = Date.UTC(year, month - 1, day, hour % 24, minute, second);
    const offset = Math.round((shown - Math.floor(instant.getTime() / 1000) * 1000) / MINUTE);
    if (Number.isFinite(offset)) return offset;
  } catch {
    // A phone without this zone's data.
  }
  return zone === DEFAULT_TZ ? 60 : 0;
}

/** Months and days outside their range roll over: day 0 is the last day of the month before. */
function localMidnight(zone: string, year: number, month: number, day: number): Date {
  const utcMidnight = new Date(new Date(0).setUTCFullYear(year, month, day));
  return new Date(utcMidnight.getTime() - tzOffsetMinutes(utcMidnight, zone) * MINUTE);
}

export function customPeriod(from: string, to: string): string {
  return `${CUSTOM_PERIOD}${from}..${to}`;
}

/** The two sides of a custom period as they were typed. */
export function customPeriodSides(value: string): { from: string; to: string } {
  const [from = '', to = ''] = value.slice(CUSTOM_PERIOD.length).split('..');
  return { from, to };
}

function customRange(value: string, zone: string): PeriodRange | null {
  const sides = customPeriodSides(value);
  let from = isCalendarDate(sides.from) ? sides.from : '';
  let to = isCalendarDate(sides.to) ? sides.to : '';
  if (!from && !to) return null;
  if (from && to && from > to) [from, to] = [to, from];
  const midnight = (date: string, daysLater: number) => {
    const [year = 0, month = 0, day = 0] = date.split('-').map(Number);
    return localMidnight(zone, year, month - 1, day + daysLater);
  };
  return {
    from: from ? midnight(from, 0) : new Date(0),
    to: to ? midnight(to, 1) : new Date(LATEST_INSTANT),
  };
}

/** None when the value restricts nothing. */
export function periodRange(
  value: string,
  now: Date = new Date(),
  zone: string = DEFAULT_TZ,
): PeriodRange | null {
  if (value.startsWith(CUSTOM_PERIOD)) return customRange(value, zone);
  const local = new Date(now.getTime() + tzOffsetMinutes(now, zone) * MINUTE);
  const [year, month, day] = [local.getUTCFullYear(), local.getUTCMonth(), local.getUTCDate()];
  const range = (from: [number, number, number], to: [number, number, number]) => ({
    from: localMidnight(zone, ...from),
    to: localMidnight(zone, ...to),
  });
  const lastDays = (days: number) => range([year, month, day - days + 1], [year, month, day + 1]);
  switch (value) {
    case 'today':
      return lastDays(1);
    case '7d':
      return lastDays(7);
    case '30d':
      return lastDays(30);
    case '90d':
      return lastDays(90);
    case 'this_month':
      return range([year, month, 1], [year, month + 1, 1]);
    case 'last_month':
      return range([year, month - 1, 1], [year, month, 1]);
    case 'this_year':
      return range([year, 0, 1], [year + 1, 0, 1]);
    default:
      return null;
  }
}

function isWithin(date: string | null | undefined, range: PeriodRange | null): boolean {
  if (!range) return true;
  const instant = date ? Date.parse(date) : Number.NaN;
  return instant >= range.from.getTime() && instant < range.to.getTime();
}

export function inPeriod(
  date: string | null | undefined,
  value: string,
  now: Date = new Date(),
  zone: string = DEFAULT_TZ,
): boolean {
  return isWithin(date, periodRange(value, now, zone));
}

/** The matcher of a period section. */
export function periodMatcher<Row>(
  date: (row: Row) => string | null | undefined,
  clock: () => Date = () => new Date(),
): (row: Row, value: string) => boolean {
  // A range holds for a whole minute, and reckoning it for every row of a long list takes too long on a phone.
  let known: { value: string; minute: number; range: PeriodRange | null } | null = null;
  return (row, value) => {
    const now = clock();
    const minute = Math.floor(now.getTime() / MINUTE);
    if (known?.value !== value || known.minute !== minute) {
      known = { value, minute, range: periodRange(value, now) };
    }
    return isWithin(date(row), known.range);
  };
}
