import type { RuntimeBootstrap } from '@/core/api/runtime';
import { num } from '@/core/domain/num';
import type { EnvironmentConfig } from '@/core/environment';

export const LOCK_DEFAULTS = {
  relockGraceSeconds: 60,
  idleTimeoutSeconds: 900,
  runtimeCheckSeconds: 300,
} as const;

export interface LockPolicy {
  /** Away for this long, the person unlocks the phone again on return. */
  readonly relockGraceMs: number;
  /** After this long without a touch the session ends. */
  readonly idleTimeoutMs: number;
}

/** The server's timings, else the build's, else the defaults; only those above 0 count. */
export function resolveLockPolicy(
  security?: RuntimeBootstrap['security'],
  config?: Pick<EnvironmentConfig, 'relockGraceSeconds' | 'idleTimeoutSeconds'>,
): LockPolicy {
  const grace = firstAboveZero(
    security?.relock_grace_seconds,
    config?.relockGraceSeconds,
    LOCK_DEFAULTS.relockGraceSeconds,
  );
  const idle = firstAboveZero(
    security?.session_idle_timeout_seconds,
    config?.idleTimeoutSeconds,
    LOCK_DEFAULTS.idleTimeoutSeconds,
  );
  return { relockGraceMs: grace * 1000, idleTimeoutMs: Math.max(idle, grace) * 1000 };
}

const firstAboveZero = (...values: unknown[]): number =>
  values.map(num).find((value) => value !== null && value > 0) ?? 0;

export function shouldRelock(
  backgroundAt: number | null | undefined,
  now: number,
  graceMs: number,
  suspended = false,
): boolean {
  return !suspended && backgroundAt != null && now - backgroundAt >= graceMs;
}

export function isIdleExpired(
  lastActivity: number | null | undefined,
  now: number,
  timeoutMs: number,
): boolean {
  return lastActivity != null && now - lastActivity >= timeoutMs;
}

/** How long to wait before the given attempt to reach the network again. */
export function backoffDelay(attempt: number, baseMs = 5_000, capMs = 300_000): number {
  return Math.min(capMs, baseMs * 2 ** Math.min(16, Math.max(0, attempt)));
}

export function runtimeCheckDue(
  lastCheckedAt: number | null | undefined,
  now: number,
  intervalMs = LOCK_DEFAULTS.runtimeCheckSeconds * 1000,
): boolean {
  return lastCheckedAt == null || now - lastCheckedAt >= intervalMs;
}

/** A picker's screen goes away a moment after its answer has come. */
const SUSPENDED_AFTER_MS = 1_500;
let suspensions = 0;

export const lockSuspended = (): boolean => suspensions > 0;

/** Runs a camera or a picker, which send the app to the background, without a relock on return. */
export async function withoutRelock<T>(operation: () => Promise<T>): Promise<T> {
  suspensions += 1;
  try {
    return await operation();
  } finally {
    setTimeout(() => {
      suspensions -= 1;
    }, SUSPENDED_AFTER_MS);
  }
}
