/*
 * Shows one set of invented commissions through the lists, filters, detail views and sale cards
 * that agents and brokers use. The three records are derived from one another and shared by the
 * samples, so a change to the first shows up in nearly all of them. State is needed only for the
 * filter sheet: whether it is open and which values were applied last.
 */
import { useState } from 'react';
import type { CommissionRecord } from '@/core/api/partnerBook';
import { useTranslation } from '@/i18n/useTranslation';
import { AgentCommissionDetail } from '@/partner/agent/earnings/AgentCommissionDetail';
import { CommissionItem } from '@/partner/agent/earnings/CommissionItem';
import { EarningsFiltersSheet, earningsFilterCount } from '@/partner/agent/earnings/EarningsFiltersSheet';
import { WithdrawalItem } from '@/partner/agent/earnings/WithdrawalItem';
import { CommissionDetail } from '@/partner/commissions/CommissionDetail';
import { SaleCommissionCard } from '@/partner/commissions/SaleCommissionCard';
import { AgentButton } from '@/runtime/portal/AgentButton';
import { AgentCard } from '@/runtime/portal/AgentCard';
import type { FilterValues } from '@/ui/filters/filterTypes';
import { Sample, Samples } from '../Samples';

const press = () => {};

/**
 * The amounts agree with each other: 25,000,000 at 1,250 basis points, or 12.5 percent, is
 * 3,125,000. With 1,000,000 of it paid, 2,125,000 is left. Change premium, rate and amount
 * together.
 */
const SOLD: CommissionRecord = {
  id: 'COM-2027-00012',
  status: 'AVAILABLE',
  currency: 'XAF',
  amount_minor: 3_125_000,
  paid_minor: 1_000_000,
  rate_bps: 1_250,
  premium_minor: 25_000_000,
  sale_at: '2027-01-02T09:00:00Z',
  issued_at: '2027-01-03T09:00:00Z',
  accrued_at: '2027-01-03T09:00:00Z',
  available_at: '2027-01-04T09:00:00Z',
  policy_id: 'policy',
  policy_number: 'POL-2027-00012',
  policy_status: 'ACTIVE',
  customer_id: 'customer',
  customer_name: 'Rosine Tchamba',
  carrier_id: 'sahel',
  carrier_name: 'Sahel Assurances',
  line_code: 'MOTOR',
};
/**
 * Keeps the amounts and dates of the first record but has nothing paid. It needs an id of its own
 * because ids are the React keys in the list, and a policy_id of its own so that a sale card can
 * find it separately.
 */
const ESTIMATE = { ...SOLD, id: 'estimate', status: 'ESTIMATED', paid_minor: 0, policy_id: 'other' };
/**
 * Keeps the 1,000,000 already paid, so this is a reversal after a part payment, and it is the
 * record that carries a reason.
 */
const REVERSED = {
  ...SOLD,
  id: 'reversed',
  status: 'REVERSED',
  reason: 'Cancelled by the customer',
  policy_id: 'gone',
};
const ROWS = [SOLD, ESTIMATE, REVERSED];

/** What agents and brokers earn. */
export function Earnings() {
  const { t } = useTranslation();
  const [open, setOpen] = useState(false);
  // The button's count is worked out from these values on each render, so it follows as soon as
  // the sheet applies new ones.
  const [filters, setFilters] = useState<FilterValues>({ period: ['30d'] });
  // The three sale cards ask for the policies "policy", "other" and "unknown": the first matches
  // the available commission, the second the estimate, and the third matches no row.
  return (
    <Samples title="Earnings">
      <Sample name="commissions and withdrawals in their lists">
        <AgentCard padded={false}>
          {ROWS.map((row, index) => (
            <CommissionItem key={row.id} row={row} first={index === 0} onPress={press} />
          ))}
          <WithdrawalItem
            row={{
              id: 'w',
              status: 'IN_REVIEW',
              amount_minor: 2_000_000,
              provider: 'mtn_momo',
              destination_phone: '+237 677 100 003',
              requested_at: '2027-01-04T09:00:00Z',
            }}
          />
        </AgentCard>
      </Sample>
      <AgentButton
        variant="secondary"
        icon="sliders-horizontal"
        label={`${t('ernFilters')} (${earningsFilterCount(filters)})`}
        onPress={() => setOpen(true)}
      />
      <EarningsFiltersSheet
        visible={open}
        onClose={() => setOpen(false)}
        rows={ROWS}
        value={filters}
        onApply={setFilters}
        text=""
      />
      <Sample name="one commission, as an agent reads it">
        <AgentCommissionDetail row={SOLD} onOpenPolicy={press} onWithdraw={press} />
      </Sample>
      <Sample name="one commission, as a broker reads it">
        <CommissionDetail row={REVERSED} onOpenPolicy={press} />
      </Sample>
      <SaleCommissionCard rows={ROWS} sale={{ policyId: 'policy' }} onOpen={press} />
      <SaleCommissionCard rows={ROWS} sale={{ policyId: 'other' }} />
      <SaleCommissionCard rows={ROWS} sale={{ policyId: 'unknown' }} />
    </Samples>
  );
}
