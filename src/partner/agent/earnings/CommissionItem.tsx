/*
 * Condenses a commission into one list row, with the same facts joined into a spoken label.
 */
import type { CommissionRecord } from '@/core/api/partnerBook';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { owedAmount } from '@/partner/commissions/commissionModel';
import { joined } from '@/partner/joined';
import { CommissionChip } from './CommissionChip';
import { EarningsRow } from './EarningsRow';
import { paymentState } from './earnings';

interface Props {
  row: CommissionRecord;
  first?: boolean;
  onPress?: () => void;
}

export function CommissionItem({ row, ...rest }: Props) {
  const { t, td, date } = useTranslation();
  const { policy_number, carrier_name, line_code } = row;
  const amount = fcfa(row.amount_minor);
  // An entry without a customer, such as an adjustment, is titled by its reason, or else by a
  // general word.
  const title = row.customer_name ?? row.reason ?? t('agCommissionAdjustment');
  const product = row.product_name ?? (line_code && td(`line_${line_code}`, line_code));
  // Takes the first date there is, accrual before all others; a row with neither date nor policy
  // number shows a dash.
  const when = row.accrued_at ?? row.issued_at ?? row.available_at ?? row.paid_at ?? row.sale_at;
  // False unless partly paid, so that `|| null` and `filter(Boolean)` drop it.
  const owed = paymentState(row) === 'partial' && t('ernOutstanding', { amount: fcfa(owedAmount(row)) });
  return (
    <EarningsRow
      amount={amount}
      chip={<CommissionChip row={row} />}
      lines={[
        owed || null,
        title,
        joined(product, carrier_name),
        joined(policy_number, when && date(when)) || '—',
      ]}
      label={[amount, title, owed, product, carrier_name, policy_number].filter(Boolean).join(', ')}
      {...rest}
    />
  );
}
