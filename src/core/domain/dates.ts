import { statusCode } from './statuses';

export const DAY_MS = 86_400_000;

type DateText = string | null | undefined;

/** The days until a date, with their fraction; null when there is no readable date. */
export function exactDaysUntil(date: DateText, now: number): number | null {
  const days = (Date.parse(date ?? '') - now) / DAY_MS;
  return Number.isNaN(days) ? null : days;
}

/** Whole days until a date, a begun day counting whole. */
export function daysUntil(date: DateText, now: number = Date.now()): number | null {
  const days = exactDaysUntil(date, now);
  // The sum turns -0 into 0.
  return days === null ? null : Math.ceil(days) + 0;
}

export function isExpiringSoon(date: DateText, now: number = Date.now(), within = 7): boolean {
  const days = daysUntil(date, now);
  return days !== null && days >= 0 && days < within;
}

interface Cover {
  readonly status?: string | null;
  readonly coverage_ends_at?: string | null;
}

/** A running policy whose cover ends within the window, both ends included. */
export function isRenewalDue(policy: Cover, now: number = Date.now(), within = 30): boolean {
  const isRunning = ['ACTIVE', 'EXPIRING'].includes(statusCode(policy.status));
  const days = daysUntil(policy.coverage_ends_at, now);
  return isRunning && days !== null && days >= 0 && days <= within;
}
