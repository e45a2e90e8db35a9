import { DAY_MS } from '@/core/domain/dates';
import { timeNow } from '@/core/serverTime';
import { cameroonDate } from '@/forms/cameroonTime';

/** When an agent wants to be reminded, in days from now. */
export const FOLLOW_UPS = { none: 0, tomorrow: 1, three: 3, week: 7 } as const;
export type FollowUp = keyof typeof FOLLOW_UPS;

/** At nine in the morning in Cameroon, whatever the phone's zone. */
export function followUpAt(choice: FollowUp, now = timeNow()): string | null {
  if (choice === 'none') return null;
  const day = cameroonDate(now + FOLLOW_UPS[choice] * DAY_MS);
  return new Date(`${day}T09:00:00+01:00`).toISOString();
}
