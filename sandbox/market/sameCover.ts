import type { Proposal } from './proposals';
import { riskLabel } from './riskLabel';

/** What is insured and whom, however it is written; a car by its plate alone. Empty where the answers name nothing. */
function insuredBy({ line_code, customer_id, offer }: Proposal): string {
  const { registration_number, insured_person } = offer.quote.risk_facts;
  const thing = String(registration_number || riskLabel(offer.quote.risk_facts));
  const { relationship = 'SELF', full_name = '' } = (insured_person ?? {}) as Record<string, string>;
  const whom = registration_number ? '' : `${relationship}|${full_name}`;
  const words = [line_code, customer_id, thing, whom].join('|');
  return (
    thing &&
    words
      .normalize('NFD')
      .replace(/[\s\p{M}\p{Pd}]/gu, '')
      .toLowerCase()
  );
}

/** They come from one quote, or renew the same term of a policy: nobody issues both. */
export const isSameOrder = ({ quote_id, renews }: Proposal, other: Proposal): boolean =>
  other.quote_id === quote_id ||
  (renews !== null &&
    other.renews?.policy_id === renews.policy_id &&
    other.renews.ends_at === renews.ends_at);

const day = (at: string) => at.slice(0, 10);

/** One year ends on the day on which the next begins. */
function isOver({ terms_snapshot: one }: Proposal, { terms_snapshot: other }: Proposal): boolean {
  const next = day(other.coverage_starts_at);
  return day(one.coverage_starts_at) < next && day(one.coverage_ends_at) <= next;
}

/** Only one of two such applications may be paid. */
export function isSameCover(one: Proposal, other: Proposal): boolean {
  if (isSameOrder(one, other)) return true;
  const insured = insuredBy(one);
  return insured !== '' && insured === insuredBy(other) && !isOver(one, other) && !isOver(other, one);
}
