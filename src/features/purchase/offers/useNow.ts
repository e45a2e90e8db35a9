import { useClock } from '@/ui/useClock';

/** The time for what is still valid: an offer turns expired on screen within half a minute. */
export const useNow = (intervalMs = 30_000): number => useClock(intervalMs);
