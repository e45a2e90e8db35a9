/*
 * Puts the lock policy into one translated sentence, resolved from the runtime's security settings
 * and the environment.
 */
import { environmentConfig } from '@/core/environment';
import { useTranslation } from '@/i18n/useTranslation';
import { resolveLockPolicy } from '@/runtime/lockPolicy';
import { useRuntime } from '@/runtime/useRuntime';

/** When the app locks itself, and when it signs people out. */
export function useLockPolicyText(): string {
  const { t } = useTranslation();
  const security = useRuntime((state) => state.bootstrap?.security);
  const { relockGraceMs, idleTimeoutMs } = resolveLockPolicy(security, environmentConfig);
  // Both are rounded to whole numbers: 90,000 ms of idle time reads as 2 minutes.
  return t('lockPolicyBody', {
    seconds: Math.round(relockGraceMs / 1000),
    minutes: Math.round(idleTimeoutMs / 60_000),
  });
}
