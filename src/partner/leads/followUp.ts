const DAY_MS = 86_400_000;
const MORNING = 9;

/** When an agent wants to be reminded, in days from now. */
export const FOLLOW_UPS = { none: 0, tomorrow: 1, three: 3, week: 7 } as const;
export type FollowUp = keyof typeof FOLLOW_UPS;

/** At nine in the morning, on the phone's own clock. */
export function followUpAt(choice: FollowUp, now = new Date()): string | null {
  if (choice === 'none') return null;
  const due = new Date(now.getTime() + FOLLOW_UPS[choice] * DAY_MS);
  due.setHours(MORNING, 0, 0, 0);
  return due.toISOString();
}
