import { notifications } from '@/platform/notifications';
import { plainItems } from '@/platform/plainItems';
import { secureItems } from '@/platform/secureItems';
import { AppError } from './apiError';
import { EvidenceVault } from './evidenceVault';
import { memoriesOfPerson } from './forgetting';
import { OfflineVault } from './offlineQueue';
import { FILTER_SETS, Preferences } from './preferences';
import { PaymentAttemptKeys } from './purchase/paymentKeys';
import { RecentProposals } from './purchase/recentProposals';
import { useInsurance } from './purchase/useInsurance';
import { SessionCache } from './sessionCache';
import type { SessionBootstrap } from './sessionTypes';
import { forgetDocuments } from './viewedDocuments';

/** Whose data lies on this phone: their phone number, and after it their memberships. */
const OWNER = 'velmora.data_owner';
/** More would not fit into one secure item. */
const MOST_MEMBERSHIPS = 40;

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
    useInsurance.getState().clear,
    OfflineVault.clearSensitiveData,
    PaymentAttemptKeys.clear,
    RecentProposals.clear,
    SessionCache.remove,
    () => Preferences.clearPersonal({ keepPendingOnboarding }),
    () => plainItems.removeAll(FILTER_SETS),
    forgetDocuments,
    // What the phone's list still says of the person keeps nobody else out.
    () => notifications.dismissAll().catch(() => {}),
    ...memoriesOfPerson(),
    // After them: a film that is kept meanwhile lies here by now, or learns from them that its person has gone.
    EvidenceVault.clear,
  ]);
  // The owner is forgotten last: while something is left, the next person must be told from this one.
  await secureItems.remove(OWNER);
}

/** Whose purchase the app has in memory. */
let customers: readonly string[] = [];

/**
 * An expired session leaves the person's data here for their return. When someone else comes instead, it
 * goes first: else one person's waiting operations would be sent in the name of the other.
 */
export async function handOverPhone({ user, workspaces }: SessionBootstrap): Promise<void> {
  // An answer that does not say who it is for must not pass for somebody else.
  if (!user.phone_e164) throw new Error('The session names nobody.');
  const owner = await secureItems.get(OWNER);
  const memberships = workspaces.flatMap(({ membership_id }) => membership_id || []);
  const names = [user.phone_e164, ...memberships.slice(0, MOST_MEMBERSHIPS)].join(' ');
  // Whom support has given another phone number still has their memberships.
  const known = owner?.split(' ');
  const isOther = known && !names.split(' ').some((name) => known.includes(name));
  // The identity check still due is the new person's: signing up has just set it.
  if (isOther) {
    await wipePersonalData({ keepPendingOnboarding: true }).catch(() => {
      throw new AppError('PHONE_FULL');
    });
  }
  if (owner !== names) await secureItems.set(OWNER, names);

  // A phone number can pass on to another customer.
  const next = workspaces.flatMap(({ customer_id }) => customer_id ?? []);
  if (customers.length > 0 && next.length > 0 && !next.some((id) => customers.includes(id))) {
    useInsurance.getState().clear();
  }
  if (next.length > 0) customers = next;
}
