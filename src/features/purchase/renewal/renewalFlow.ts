import type { PolicyRecord } from '@/core/api/policies';
import type { QuoteResult } from '@/core/domain/purchaseRecords';
import { forgetWithPerson } from '@/core/forgetting';

export interface RenewalDraft {
  policyId: string;
  policy: PolicyRecord;
  /** Null until the renewal is priced. */
  result: QuoteResult | null;
  selectedOfferId: string | null;
  /** The codes of the optional covers that the person ticked. */
  addons: readonly string[];
}

let held: RenewalDraft | null = null;

/** The one renewal in progress, handed from step to step of its wizard. In memory only. */
export const RenewalFlow = {
  get: (policyId: string | null | undefined): RenewalDraft | null =>
    held && held.policyId === policyId ? held : null,

  /** Choices made for the same policy before stay. */
  start(policy: PolicyRecord, result: QuoteResult | null): RenewalDraft {
    const { selectedOfferId = null, addons = [] } = RenewalFlow.get(policy.id) ?? {};
    held = { policyId: policy.id, policy, result, selectedOfferId, addons };
    return held;
  },

  update(changes: Partial<RenewalDraft>): RenewalDraft | null {
    held = held && { ...held, ...changes };
    return held;
  },

  clear() {
    held = null;
  },
};
forgetWithPerson(RenewalFlow.clear);

/**
 * The year of cover after a policy that ends on this date; from today when it is over, since nobody is insured for
 * the past. One that begins on 29 February ends on 1 March.
 */
export function renewalPeriod(
  endsAt: string | null | undefined,
  now: number = Date.now(),
): { start: string; end: string } | null {
  const start = new Date(Math.max(Date.parse(endsAt ?? ''), now));
  if (Number.isNaN(start.getTime())) return null;
  const end = new Date(start);
  end.setUTCFullYear(end.getUTCFullYear() + 1);
  return { start: start.toISOString(), end: end.toISOString() };
}
