/*
 * Decides how a notification is presented: its kind from words in its type and path, its look from
 * its severity, and its age from its date. What cannot be placed is not an error: kindOf and age
 * return null, which callers have to handle, while severityLook falls back to plain information.
 */
import type { NotificationRecord } from '@/core/api/notifications';
import { statusCode } from '@/core/domain/statuses';
import type { BrandTint, StatusTone } from '@/core/domain/tones';
import type { CopyKey } from '@/i18n/en';
import type { IconName } from '@/ui/kit/iconPaths';

export interface NotificationKind {
  /**
   * WORDS refers to a kind by this id and kindOf looks it up by the same id, so a new kind needs
   * an entry in both lists.
   */
  id: 'policies' | 'claims' | 'payments';
  icon: IconName;
  tint: BrandTint;
  /** Among the filters, and on the row. */
  filter: CopyKey;
  action: CopyKey;
}

/** In the order of the filters. */
export const NOTIFICATION_KINDS: readonly NotificationKind[] = [
  {
    id: 'policies',
    icon: 'file-text',
    tint: 'blue',
    filter: 'notifFilterPolicies',
    action: 'notifActionPolicy',
  },
  {
    id: 'claims',
    icon: 'shield-check',
    tint: 'green',
    filter: 'notifFilterClaims',
    action: 'notifActionClaim',
  },
  {
    id: 'payments',
    icon: 'credit-card',
    tint: 'green',
    filter: 'notifFilterPayments',
    action: 'notifActionPayment',
  },
];

/** The first match counts: a paid claim is news of the claim. */
const WORDS: readonly [NotificationKind['id'], RegExp][] = [
  ['claims', /claim|sinistre/],
  ['payments', /pay|premium|receipt|invoice|transaction|refund/],
  ['policies', /polic|renew|certificate|cover|wallet|document/],
];

export function kindOf({ type, path }: Pick<NotificationRecord, 'type' | 'path'>): NotificationKind | null {
  // Either field can supply the word, and the space keeps one from forming across the two. A type
  // "RECEIPT" with the path "/wallet" is a payment, since payments are tried before policies.
  const text = `${type ?? ''} ${path ?? ''}`.toLowerCase();
  const id = WORDS.find(([, words]) => words.test(text))?.[0];
  return NOTIFICATION_KINDS.find((kind) => kind.id === id) ?? null;
}

interface SeverityLook {
  icon: IconName;
  tint: BrandTint;
  tone: StatusTone;
  /** It asks for something to be done. */
  urgent?: true;
}

const SEVERITIES: Readonly<Record<string, SeverityLook>> = {
  CRITICAL: { icon: 'triangle-alert', tint: 'red', tone: 'danger', urgent: true },
  WARNING: { icon: 'triangle-alert', tint: 'gold', tone: 'warning', urgent: true },
  SUCCESS: { icon: 'circle-check', tint: 'green', tone: 'success' },
};
const INFORMATION: SeverityLook = { icon: 'info', tint: 'blue', tone: 'info' };

export const severityLook = (severity?: string | null): SeverityLook =>
  SEVERITIES[statusCode(severity)] ?? INFORMATION;

const MINUTE = 60_000;
/**
 * Shortest limit first, because age takes the first step whose limit exceeds the time passed.
 */
const STEPS: readonly [limit: number, unit: number, key: CopyKey][] = [
  [60 * MINUTE, MINUTE, 'relMinutesAgo'],
  [24 * 60 * MINUTE, 60 * MINUTE, 'relHoursAgo'],
  [7 * 24 * 60 * MINUTE, 24 * 60 * MINUTE, 'relDaysAgo'],
];

/** How long ago something was, for a week; null when its date says more. */
export function age(at: string | null | undefined, now = Date.now()): { key: CopyKey; count: number } | null {
  const passed = now - Date.parse(at ?? '');
  // An unreadable date gives NaN, for which every comparison is false; the negated form turns it
  // away along with dates in the future.
  if (!(passed >= 0)) return null;
  if (passed < MINUTE) return { key: 'relJustNow', count: 0 };
  const step = STEPS.find(([limit]) => passed < limit);
  // After 90 minutes the hour step applies, and 1.5 is rounded down to 1.
  return step ? { key: step[2], count: Math.floor(passed / step[1]) } : null;
}
