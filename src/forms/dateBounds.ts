import { DAY_MS } from '@/core/domain/dates';
import { instantOf, looksLikeIsoDate } from '@/core/domain/isoDate';
import { timeNow } from '@/core/serverTime';
import { cameroonDate } from './cameroonTime';
import type { ContractFieldSpec } from './contractField';
import { fieldMessage } from './fieldMessages';

/** A form takes a while to fill in, and clocks differ. */
const GRACE_MS = 60_000;

/** A field's bound as a text. Where no time is asked, "now" is the day in Cameroon. */
export function resolveDateBound(
  bound: string | undefined,
  now = new Date(timeNow()),
  withTime = true,
): string | undefined {
  if (bound === 'today' || (bound === 'now' && !withTime)) return cameroonDate(now.getTime());
  if (bound === 'now') return now.toISOString();
  return (withTime ? bound : bound?.slice(0, 10)) || undefined;
}

export function dateBoundError(
  { dateMin, dateMax, withTime = false }: Pick<ContractFieldSpec, 'dateMin' | 'dateMax' | 'withTime'>,
  value: string,
  language = 'en',
  now = new Date(timeNow()),
): string | null {
  const [min, max] = [dateMin, dateMax].map((bound) => resolveDateBound(bound, now, withTime));
  const instant = instantOf(withTime ? value : value.slice(0, 10));

  if (min && instant < instantOf(min)) {
    return dateMin === 'today'
      ? fieldMessage(language, 'beforeToday')
      : fieldMessage(language, 'tooEarly', { bound: min });
  }
  if (max && instant > instantOf(max) + (withTime ? leeway(max) : 0)) {
    return dateMax === 'today' || dateMax === 'now'
      ? fieldMessage(language, 'inTheFuture')
      : fieldMessage(language, 'tooLate', { bound: max });
  }
  return null;
}

/** A last day that names no hour lasts until midnight. */
const leeway = (max: string) => (looksLikeIsoDate(max) ? DAY_MS - 1 : GRACE_MS);
