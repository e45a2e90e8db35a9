import type { ClaimRecord } from '@/core/api/claims';

const WORDS = [/ASSESS|ACKNOWLEDG|REVIEW/, /APPROV|DECLIN|REJECT|DECISION/, /PAID|SETTL|PAYMENT/];

type Told = Pick<ClaimRecord, 'created_at' | 'timeline'>;

/** When a claim of the list reached each column of its rail, as far as its events say by their type. */
export function railDates({ created_at, timeline }: Told): (string | null)[] {
  const events = Array.isArray(timeline) ? timeline : [];
  const first = (words: RegExp) => events.find(({ type }) => words.test((type ?? '').toUpperCase()));
  return [created_at ?? null, ...WORDS.map((words) => first(words)?.occurred_at ?? null)];
}
