/*
 * Lays out one commission from top to bottom: its state and amount, what it was earned on, how it
 * was calculated and its dates. The record is only read; the paid and owed sums and the stage come
 * from the commission model, so partial payments and reversals follow its rules and not ones made
 * here. Most gaps show as a dash, while the producer, clawback, rule version and payable date lose
 * their row when there is nothing to say.
 */
import type { CommissionRecord } from '@/core/api/partnerBook';
import { num } from '@/core/domain/num';
import type { MinorAmount } from '@/core/domain/purchaseRecords';
import type { StatusTone } from '@/core/domain/tones';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { DetailSection } from '@/ui/detail/DetailSection';
import { Button } from '@/ui/kit/Button';
import { Card } from '@/ui/kit/Card';
import { InfoRow } from '@/ui/kit/InfoRow';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import { owedAmount, paidAmount, stageOf } from './commissionModel';
import { percent } from './percent';

interface Props {
  /**
   * The headline shows the amount before any clawback. A PAID line of 10,000 with 2,000 taken back
   * reads 10,000 there, with 2,000 as clawback, 8,000 as paid and 0 as outstanding.
   */
  row: CommissionRecord;
  /**
   * Receives the policy's id, not the commission's. Without this callback, or without a policy id
   * on the record, the button is not drawn.
   */
  onOpenPolicy?: (policyId: string) => void;
}

/**
 * A status without an entry here gets "info", so an unknown one still has a tone.
 */
const TONES: Readonly<Record<string, StatusTone>> = { PAID: 'success', REVERSED: 'danger' };

/** One commission in full, as a broker reads it. */
export function CommissionDetail({ row, onOpenPolicy }: Props) {
  const { t, td, date, language } = useTranslation();
  // As a constant, `policy_id` keeps its checked type inside the button's callback.
  const { status, line_code, producer_name, rate_bps, rule_version, payable_at, policy_id } = row;
  // Zero is an amount to show, so only null and undefined become a dash, and the rate is tested
  // the same way. The clawback row differs and is hidden at zero.
  const amount = (minor?: MinorAmount) => (minor == null ? '—' : fcfa(minor));
  // The status comes from the record, while the stage also weighs the money: a DISPUTED line of
  // 1,000 with 1,000 paid has the stage "paid". The translated words are compared, so the stage is
  // left out wherever both read the same.
  const [state, stage] = [td(`commissionStatus_${status}`, status), t(`pcStage_${stageOf(row)}`)];
  // The product falls back from its name to its line code, and the basis to the reason, before a
  // dash appears.
  return (
    <>
      <Card feature>
        <StatusChip label={state} tone={TONES[status] ?? 'info'} />
        {stage !== state && <Text color={colors.neutral600}>{stage}</Text>}
        <Text type="pageTitle">{fcfa(row.amount_minor)}</Text>
        <Text>{t('pcOutstanding', { amount: fcfa(owedAmount(row)) })}</Text>
      </Card>
      <DetailSection title={t('pcAttribution')}>
        <InfoRow label={t('bkPolicyNumber')} value={row.policy_number ?? '—'} />
        <InfoRow label={t('pcCustomer')} value={row.customer_name ?? '—'} />
        <InfoRow label={t('pcInsurer')} value={row.carrier_name ?? '—'} />
        <InfoRow
          label={t('pcProduct')}
          value={row.product_name ?? (line_code ? td(`line_${line_code}`, line_code) : '—')}
        />
        {producer_name && <InfoRow label={t('pcProducer')} value={producer_name} />}
      </DetailSection>
      <DetailSection title={t('pcCalculation')}>
        <InfoRow label={t('pcPremium')} value={amount(row.premium_minor)} />
        <InfoRow label={t('pcBasis')} value={row.basis ?? row.reason ?? '—'} />
        <InfoRow label={t('pcRate')} value={rate_bps == null ? '—' : percent(rate_bps, language)} />
        <InfoRow strong label={t('pcAmount')} value={amount(row.amount_minor)} />
        {Boolean(num(row.clawed_back_minor)) && (
          <InfoRow label={t('pcClawback')} value={fcfa(row.clawed_back_minor)} />
        )}
        <InfoRow label={t('pcPaid')} value={fcfa(paidAmount(row))} />
        {rule_version && <InfoRow label={t('pcRuleVersion')} value={rule_version} />}
      </DetailSection>
      <DetailSection title={t('pcSettlement')}>
        <InfoRow label={t('pcBasis_sale')} value={date(row.sale_at)} />
        <InfoRow label={t('pcBasis_issue')} value={date(row.issued_at)} />
        <InfoRow label={t('pcBasis_accrual')} value={date(row.accrued_at)} />
        <InfoRow label={t('pcAvailableOn')} value={date(row.available_at)} />
        {payable_at && <InfoRow label={t('pcPayableOn')} value={date(payable_at)} />}
        <InfoRow label={t('pcBasis_payment')} value={date(row.paid_at)} />
        <InfoRow label={t('pcStatement')} value={row.statement_number ?? '—'} />
      </DetailSection>
      <Text type="meta" color={colors.neutral600}>
        {t('pcAuditNotice')}
      </Text>
      {policy_id && onOpenPolicy && (
        <Button variant="secondary" label={t('pcOpenPolicy')} onPress={() => onOpenPolicy(policy_id)} />
      )}
    </>
  );
}
