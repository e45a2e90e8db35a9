/*
 * Derives what a profile shows about its owner from the session user and the identity record.
 * profileCompletion uses both isEmailUnverified and identityTone, so changing what counts as
 * verified or as a success also moves the percentage.
 */
import type { KycRecord } from '@/core/api/kyc';
import { statusCode } from '@/core/domain/statuses';
import type { StatusTone } from '@/core/domain/tones';
import type { SessionUser } from '@/core/sessionTypes';

const IDENTITY_TONES: Readonly<Record<string, StatusTone>> = {
  VERIFIED: 'success',
  APPROVED: 'success',
  REJECTED: 'danger',
  SUBMITTED: 'info',
  UNDER_REVIEW: 'info',
  REVIEWING: 'info',
};

export const identityTone = (status?: string | null): StatusTone =>
  IDENTITY_TONES[statusCode(status)] ?? 'warning';

/** An older server says nothing of either member: then nothing is to be verified. */
export function isEmailUnverified(user: Partial<SessionUser> | null | undefined): boolean {
  // Only an explicit null or false counts, since undefined means that the server did not tell.
  return Boolean(user?.email) && (user?.email_verified_at === null || user?.contacts_verified === false);
}

/** How much of the profile is filled in, in whole percent. */
export function profileCompletion(
  user: Partial<SessionUser> | null | undefined,
  identity: KycRecord,
): number {
  // An unverified address counts as missing. An expired identity loses only the last check, as its
  // details still count.
  const checks = [
    user?.full_name,
    user?.phone_e164,
    user?.email && !isEmailUnverified(user),
    identity.legal_name,
    identity.date_of_birth,
    identity.national_id_number,
    identity.city,
    identityTone(identity.status) === 'success',
  ];
  return Math.round((checks.filter(Boolean).length * 100) / checks.length);
}

export function avatarInitials(name?: string | null): string {
  const words = (name ?? '').split(/\s+/).filter(Boolean);
  // Spreading splits by code point, so a character made of two UTF-16 units is not cut in half.
  const [first, last] = [words[0], words.at(-1)].map((word) => [...(word ?? '')]);
  if (words.length === 0 || !first || !last) return '•';
  const letters = words.length === 1 ? first.slice(0, 2) : [first[0], last[0]];
  return letters.join('').toUpperCase();
}
