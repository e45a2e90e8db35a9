import { recordOf } from './json';

/** Too many tries: the server takes no more for a while. */
export function isLockout(error: unknown): boolean {
  const { status, code } = recordOf(error);
  return status === 429 || status === 423 || /LOCK|TOO_MANY|RATE_LIMIT|THROTTL/i.test(String(code ?? ''));
}

/** How long the server wants the person to wait. */
export function lockoutSeconds(error: unknown, fallback = 60): number {
  const { retryAfter } = recordOf(error);
  return typeof retryAfter === 'number' && retryAfter > 0 ? Math.ceil(retryAfter) : fallback;
}

/** 61 seconds read "1:01". */
export function formatCountdown(seconds: number): string {
  const whole = Math.max(0, Math.floor(seconds));
  return `${Math.floor(whole / 60)}:${String(whole % 60).padStart(2, '0')}`;
}
