/*
 * Shows what one sale earned, as a card or as a short text for a list. Both pass the partner's
 * lines and the sale to `saleCommission` and read the amount and stage from its result, so they
 * cannot disagree. Both know three cases: lines not there yet, no result for the sale, which reads
 * as pending, and a result to show.
 */
import type { CommissionRecord } from '@/core/api/partnerBook';
import type { StatusTone } from '@/core/domain/tones';
import { fcfa, withDecimals } from '@/i18n/format';
import { type Translator, useTranslation } from '@/i18n/useTranslation';
import { DetailSection } from '@/ui/detail/DetailSection';
import { Button } from '@/ui/kit/Button';
import { InfoRow } from '@/ui/kit/InfoRow';
import { StatusChip } from '@/ui/kit/StatusChip';
import { Text } from '@/ui/Text';
import { colors } from '@/ui/theme';
import type { CommissionStage } from './commissionModel';
import { percent } from './percent';
import { type Sale, type SaleCommission, saleCommission } from './saleCommission';

type Rows = readonly CommissionRecord[] | undefined;

/**
 * Typed over all stages, so a new one does not compile until it has a tone here.
 */
const STAGE_TONES: Readonly<Record<CommissionStage, StatusTone>> = {
  estimated: 'neutral',
  accrued: 'info',
  payable: 'warning',
  paid: 'success',
  on_hold: 'danger',
  reversed: 'danger',
};

interface Props {
  /** All of the partner's lines; nothing is drawn until they are there. */
  rows: Rows;
  sale: Sale;
  onOpen?: (commissionId: string) => void;
  title?: string;
}

/** What the partner earned with one sale. */
export function SaleCommissionCard({ rows, sale, onOpen, title }: Props) {
  const { t } = useTranslation();
  // Comes after the hook, so that the same hooks run before and after the lines arrive.
  if (!rows) return null;
  const earned = saleCommission(rows, sale);
  // A pending sale has no stage, so it takes the "earned" title unless the caller gives one.
  return (
    <DetailSection title={title ?? t(earned?.stage === 'estimated' ? 'pcSaleEstimated' : 'pcSaleEarned')}>
      {earned ? (
        <Earned earned={earned} onOpen={onOpen} />
      ) : (
        <>
          <StatusChip label={t('pcSalePending')} />
          <Text color={colors.neutral600}>{t('pcSalePendingBody')}</Text>
        </>
      )}
    </DetailSection>
  );
}

function Earned({ earned, onOpen }: { earned: SaleCommission; onOpen: Props['onOpen'] }) {
  const { t, date, language } = useTranslation();
  // Several lines can make up one sale: their number is shown only above 1, and the button opens
  // the first id, or does nothing if there is none.
  const { stage, paid_at, payable_from, rate_bps, effective_rate_bps, count, ids } = earned;
  // A paid sale without a payment date falls through to the payable date, if it has one. A
  // reversed sale gets no date.
  const when =
    stage === 'paid' && paid_at
      ? t('pcSalePaidOn', { date: date(paid_at) })
      : payable_from && stage !== 'reversed' && t('pcSalePayableFrom', { date: date(payable_from) });
  // Shown only when `rate_bps` is null. The rate counts hundredths of a percent, so 1250 becomes
  // 12.5, and a rate of 0 is still written out instead of a dash.
  const effective =
    effective_rate_bps === null
      ? '—'
      : t('pcSaleEffRate', { rate: withDecimals(effective_rate_bps / 100, 2, language) });
  return (
    <>
      <StatusChip label={t(`pcStage_${stage}`)} tone={STAGE_TONES[stage]} />
      <Text type="sectionTitle">{fcfa(earned.amount_minor)}</Text>
      {when && <Text color={colors.neutral600}>{when}</Text>}
      <InfoRow label={t('pcRate')} value={rate_bps === null ? effective : percent(rate_bps, language)} />
      <InfoRow label={t('pcPaid')} value={fcfa(earned.paid_minor)} />
      <InfoRow label={t('pcUnpaid')} value={fcfa(earned.owed_minor)} />
      {count > 1 && <InfoRow label={t('pcSaleRows')} value={count} />}
      {onOpen && (
        <Button
          size="small"
          variant="secondary"
          label={t('pcSaleOpen')}
          onPress={() => ids[0] && onOpen(ids[0])}
        />
      )}
    </>
  );
}

/** The same in the row of a list; null until the lines are there. */
export function saleCommissionLine(rows: Rows, sale: Sale, { t }: Pick<Translator, 't'>): string | null {
  // Only undefined stops here; an empty array goes on to `saleCommission`. The caller supplies `t`
  // because this is a plain function that can run once per row, where a hook could not.
  if (!rows) return null;
  const earned = saleCommission(rows, sale);
  if (!earned) return t('pcSalePendingShort');
  return t('pcSaleShort', { amount: fcfa(earned.amount_minor), stage: t(`pcStage_${earned.stage}`) });
}
