import type { AssistedClaimRequest, PartnerPolicy } from '@/core/api/partnerBook';
import { isValidIsoDate } from '@/core/domain/isoDate';
import { timeNow } from '@/core/serverTime';
import { cameroonDate } from '@/forms/cameroonTime';
import { typedMinor } from '@/forms/typedNumber';
import type { CopyKey } from '@/i18n/en';

/** A policy that a partner may report a claim on. */
export type ClaimablePolicy = Pick<PartnerPolicy, 'id' | 'policy_number' | 'customer_name' | 'party_id'>;

const MIN_WORDS = 10;

/** What was typed about the loss. */
export interface LossForm {
  date: string;
  description: string;
  place: string;
  amount: string;
}

/** Noon of that day in Cameroon; today's loss has happened by now. Null for no date, and for a day to come. */
export function lossMoment(date: string, now = timeNow()): Date | null {
  const day = date.trim();
  if (!isValidIsoDate(day)) return null;
  const noon = Date.parse(`${day}T12:00:00+01:00`);
  if (noon <= now) return new Date(noon);
  return day === cameroonDate(now) ? new Date(now) : null;
}

/** What is wrong with a date that has been typed to its end. */
export function lossDateProblem(date: string, now?: number): CopyKey | null {
  const day = date.trim();
  if (day.length < 'YYYY-MM-DD'.length || lossMoment(day, now)) return null;
  return isValidIsoDate(day) ? 'fieldError_inTheFuture' : 'fieldError_notADate';
}

/**
 * The policy that the form opens with. A link that asks for one policy never leads to another: the claim would go
 * out for the wrong person.
 */
export function firstChoice(policies: readonly ClaimablePolicy[], asked?: string): string | null {
  if (asked) return policies.find(({ id }) => id === asked)?.id ?? null;
  return policies.length === 1 ? (policies[0]?.id ?? null) : null;
}

/** What is sent; null while something is missing. */
export function assistedClaim(
  policy: ClaimablePolicy | undefined,
  { date, description, place, amount }: LossForm,
  now?: number,
): Omit<AssistedClaimRequest, 'idempotency_key'> | null {
  const moment = lossMoment(date, now);
  const told = description.trim();
  if (!policy || !moment || told.length < MIN_WORDS) return null;
  return {
    policy_id: policy.id,
    claimant_party_id: policy.party_id,
    loss_occurred_at: moment.toISOString(),
    loss_details: { description: told },
    loss_location: place.trim() || undefined,
    estimated_loss_minor: typedMinor(amount) || undefined,
  };
}
