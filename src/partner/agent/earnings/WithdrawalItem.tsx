/*
 * Turns a withdrawal into an EarningsRow: amount and status chip on top, then provider with masked
 * number, then the day of the request. The spoken label gives amount, provider and date but leaves
 * out the number.
 */
import type { WithdrawalRecord } from '@/core/api/agent';
import { networkName } from '@/core/domain/receipts';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { WithdrawalChip } from './CommissionChip';
import { EarningsRow } from './EarningsRow';
import { maskPhone } from './earnings';

interface Props {
  row: WithdrawalRecord;
  first?: boolean;
  onPress?: () => void;
}

export function WithdrawalItem({ row, ...rest }: Props) {
  const { date } = useTranslation();
  const amount = fcfa(row.amount_minor);
  // The dash also replaces an empty name, which ?? would let through.
  const provider = networkName(row.provider) || '—';
  const requested = date(row.requested_at);
  return (
    <EarningsRow
      amount={amount}
      chip={<WithdrawalChip status={row.status} />}
      lines={[`${provider} · ${maskPhone(row.destination_phone)}`, requested]}
      label={[amount, provider, requested].join(', ')}
      {...rest}
    />
  );
}
