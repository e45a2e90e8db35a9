/*
 * Builds four monthly lists from the broker's commissions, one for each entry of ANSWERS,
 * beginning with last month. Nothing is stored: months, sums and items are worked out from the
 * box's clock at each call, so the answers move along with the months.
 */
import type { Box } from '../box';
import type { Text } from '../text';
import { commissionsOf } from './commissions';

const BROKER = 'tenant-broker';
const DAY_MS = 86_400_000;

/** How the insurer answered the last months, the latest first. */
const ANSWERS = ['SUBMITTED', 'ACCEPTED', 'REJECTED', 'ACCEPTED'] as const;

const REASON: Text = {
  en: 'Two contracts are listed with the premium of the year before.',
  fr: "Deux contrats figurent avec la prime de l'année précédente.",
};

/** The broker's monthly lists of what they placed with an insurer. */
export function bordereauxFor(box: Box, owns: (carrierId: string) => boolean) {
  const today = new Date(box.now());
  // Date.UTC carries months below zero into the year before: in January, one month back is
  // December.
  const monthStart = (back: number) => Date.UTC(today.getUTCFullYear(), today.getUTCMonth() - back);
  const placed = commissionsOf(box, BROKER).filter(
    ({ carrier_id, issued_at }) => issued_at && owns(carrier_id),
  );
  return ANSWERS.map((status, index) => {
    const start = monthStart(index + 1);
    const end = monthStart(index);
    const month = new Date(start).toISOString().slice(0, 7);
    // The start belongs to the month and the end to the next, so no contract is listed twice. The
    // status read here is the commission's, not the list's.
    const items = placed
      .filter(({ issued_at }) => Date.parse(issued_at ?? '') >= start && Date.parse(issued_at ?? '') < end)
      .map(({ id, premium_minor, amount_minor, issued_at, status }) => ({
        id,
        transaction_type: status === 'REVERSED' ? 'CANCELLATION' : 'NEW_BUSINESS',
        premium_minor,
        commission_minor: amount_minor,
        effective_at: issued_at,
      }));
    const sum = (amount: 'premium_minor' | 'commission_minor') =>
      items.reduce((total, item) => total + item[amount], 0);
    // For February 2027, end is 1 March: the period closes on 28 February and the list is
    // submitted on 2 March.
    return {
      id: `bordereau-${month}`,
      bordereau_number: `BOR-${month}`,
      type: 'PREMIUM_AND_COMMISSION',
      status,
      period_start: new Date(start).toISOString(),
      period_end: new Date(end - DAY_MS).toISOString(),
      item_count: items.length,
      gross_premium_minor: sum('premium_minor'),
      commission_minor: sum('commission_minor'),
      submitted_at: new Date(end + DAY_MS).toISOString(),
      carrier_reference: status === 'ACCEPTED' ? `SAH-${month.replace('-', '')}` : null,
      rejection_reason: status === 'REJECTED' ? REASON : null,
      items,
    };
  });
}
