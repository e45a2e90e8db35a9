/*
 * Works out an insurer's weekly settlements from the successful payments for its offers. Payments
 * are grouped by the Monday of their week, the partner's commission is taken off each, and the
 * status follows from how far the clock has moved past that week. Nothing is stored: each call
 * computes the whole list afresh.
 */
import type { Box } from '../box';
import { clients } from './clients';
import { commissionsOf } from './commissions';
import { payments } from './payments';
import { proposalById } from './proposals';

const DAY_MS = 86_400_000;
const WEEK_MS = 7 * DAY_MS;
/** The first day of 1970 was a Thursday. */
const FIRST_MONDAY_MS = 4 * DAY_MS;

/** What a partner earned with each application; the insurer pays it out of the premium. */
function commissionByProposal(box: Box): ReadonlyMap<string, number> {
  // A partner appears once for each of its clients, so the set keeps its commissions from being
  // fetched again and again.
  const partners = new Set(clients(box).map(({ partner_id }) => partner_id));
  return new Map(
    [...partners]
      .flatMap((partner) => commissionsOf(box, partner))
      .filter(({ status }) => status !== 'REVERSED')
      .map(({ proposal_id, amount_minor }) => [proposal_id, amount_minor]),
  );
}

/**
 * Shifts time so that weeks are counted from a Monday, rounds down, and shifts back. Thursday 8
 * January 1970 is day 7: (7 − 4) / 7 rounds down to 0, which gives day 4, Monday the 5th. Weeks
 * change at midnight UTC.
 */
const weekOf = (at: string) =>
  Math.floor((Date.parse(at) - FIRST_MONDAY_MS) / WEEK_MS) * WEEK_MS + FIRST_MONDAY_MS;

/** The premiums of each week less commission: collected, then handed in, then paid a week after its end. */
export function settlementsOf(box: Box, owns: (carrierId: string) => boolean) {
  const commissions = commissionByProposal(box);
  const collected = payments(box).filter(
    ({ status, proposal_id }) =>
      status === 'SUCCEEDED' && owns(proposalById(box, proposal_id).offer.carrier_id),
  );
  // Newest week first. A week without a successful payment has no settlement at all.
  const weeks = [...new Set(collected.map(({ updated_at }) => weekOf(updated_at)))].sort((a, b) => b - a);
  return weeks.map((start) => {
    // Gives the moment that lies this far after the start of the week, or null while it is still
    // to come. For a week that starts on the 6th, the settlement is submitted on the 13th and paid
    // on the 20th; the status below is read from these two.
    const at = (ms: number) => (start + ms <= box.now() ? new Date(start + ms).toISOString() : null);
    const submitted_at = at(WEEK_MS);
    const paid_at = at(2 * WEEK_MS);
    const monday = new Date(start).toISOString().slice(0, 10);
    const items = collected
      .filter(({ updated_at }) => weekOf(updated_at) === start)
      .map(({ id, amount_minor, proposal_id }) => {
        // An application sold without a partner, or whose commission was reversed, owes the
        // insurer the full premium.
        const commission_minor = commissions.get(proposal_id) ?? 0;
        return {
          id: id.replace('payment', 'item'),
          gross_premium_minor: amount_minor,
          commission_minor,
          net_due_minor: amount_minor - commission_minor,
          status: paid_at ? 'PAID' : 'PENDING',
        };
      });
    // The period ends on the Sunday, six days after its start, not on the next Monday. The bank
    // reference stays null until the settlement is paid.
    return {
      id: `settlement-${monday}`,
      settlement_number: `RGL-${monday}`,
      status: paid_at ? 'PAID' : submitted_at ? 'SUBMITTED' : 'DRAFT',
      period_start: new Date(start).toISOString(),
      period_end: new Date(start + WEEK_MS - DAY_MS).toISOString(),
      net_amount_minor: items.reduce((sum, { net_due_minor }) => sum + net_due_minor, 0),
      submitted_at,
      paid_at,
      bank_reference: paid_at && `VIR${monday.replaceAll('-', '')}`,
      items,
    };
  });
}
