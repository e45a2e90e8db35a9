import { secureItems } from '@/platform/secureItems';
import { OfflineVault } from './offlineQueue';
import { Preferences } from './preferences';
import { SessionCache } from './sessionCache';
import type { SessionBootstrap } from './sessionTypes';
import { forgetViewedDocuments } from './viewedDocuments';

/** The phone number of the person whose data lies on this phone. */
const OWNER = 'velmora.data_owner';

/** Runs every step, whether or not one before it failed, and then fails with the first failure. */
export async function runAll(steps: readonly (() => unknown)[]): Promise<void> {
  const failures: unknown[] = [];
  for (const step of steps) {
    try {
      await step();
    } catch (error) {
      failures.push(error);
    }
  }
  if (failures.length > 0) throw failures[0];
}

/** Removes what belongs to the person. Tokens, a pending payment and the phone's own settings stay. */
export async function wipePersonalData({ keepPendingOnboarding = false } = {}): Promise<void> {
  await runAll([
    OfflineVault.clearSensitiveData,
    SessionCache.remove,
    () => Preferences.clearPersonal({ keepPendingOnboarding }),
    forgetViewedDocuments,
  ]);
  // Only now: while something is left, the next person must be told from this one.
  await secureItems.remove(OWNER);
}

/**
 * An expired session leaves the person's data here for their return. When someone else comes instead, it
 * goes first: else one person's waiting operations would be sent in the name of the other.
 */
export async function handOverPhone({ user }: SessionBootstrap): Promise<void> {
  const owner = await secureItems.get(OWNER);
  if (owner === user.phone_e164) return;
  // The identity check still due is the new person's: signing up has just set it.
  if (owner) await wipePersonalData({ keepPendingOnboarding: true });
  await secureItems.set(OWNER, user.phone_e164);
}
