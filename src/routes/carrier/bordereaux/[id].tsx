/*
 * Shows one bordereau behind the module gate: its summary, its totals and its line items. The
 * record is loaded by the route's id, and the render function derives the net amount and the list
 * of lines from it before drawing. The lines arrive inside the bordereau, so they need no request
 * of their own.
 */
import { useLocalSearchParams } from 'expo-router';
import { CarrierFinanceApi } from '@/core/api/carrier';
import { listOf } from '@/core/domain/json';
import { num } from '@/core/domain/num';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { useCode } from '@/partner/carrier/useCode';
import { joined } from '@/partner/joined';
import { RecordSection } from '@/partner/RecordSection';
import { usePeriod } from '@/partner/usePeriod';
import { useLoad } from '@/ui/data/useLoad';
import { DetailScreen } from '@/ui/detail/DetailScreen';
import { DetailSection } from '@/ui/detail/DetailSection';
import { UnavailableSection } from '@/ui/detail/UnavailableSection';

/**
 * Keeps the load in the child component, which mounts only when the gate renders it.
 */
export default function CarrierBordereauDetail() {
  return (
    <CarrierGate module="bordereaux">
      <Bordereau />
    </CarrierGate>
  );
}

function Bordereau() {
  const { id } = useLocalSearchParams<{ id: string }>();
  const { t, date } = useTranslation();
  const code = useCode();
  const period = usePeriod();
  // The loader closes over id, so id is listed as a dependency; without it, a change of route
  // parameter could leave the previous bordereau on screen.
  const record = useLoad(() => CarrierFinanceApi.bordereau(id), [id]);
  return (
    <DetailScreen
      partner
      title={t('cdBordereauTitle')}
      subtitle={({ bordereau_number }) => bordereau_number ?? ''}
      record={record}
    >
      {(bordereau) => {
        // A missing premium counts as 0, so the subtraction for the net row always has a number on
        // the left unless num itself gives NaN. With a gross of 500000 and a commission of 75000,
        // the net passed to fcfa is 425000.
        const gross = num(bordereau.gross_premium_minor) ?? 0;
        // With no commission given, this is 0 and the net equals the gross.
        const commission = num(bordereau.commission_minor) ?? 0;
        // The heading of the line section counts these entries, while the summary shows the
        // separate item_count field. RecordSection expects a load record, so the bordereau's own
        // record is spread and only its data is swapped for this list.
        const lines = listOf(bordereau.items);
        return (
          <>
            <DetailSection
              title={t('cdSummary')}
              rows={[
                [t('cdReference'), bordereau.bordereau_number],
                [t('cdType'), code(bordereau.type)],
                [t('cdStatus'), code(bordereau.status)],
                [t('cdPeriod'), period(bordereau.period_start, bordereau.period_end)],
                [t('cdItemsCount'), bordereau.item_count ?? 0],
                [t('cdSubmitted'), bordereau.submitted_at && date(bordereau.submitted_at)],
                [t('cdCarrierReference'), bordereau.carrier_reference],
                [t('cdRejectionReason'), bordereau.rejection_reason],
              ]}
            />
            <DetailSection
              title={t('cdTotals')}
              rows={[
                [t('cdGrossPremium'), fcfa(gross)],
                [t('cdCommission'), fcfa(commission)],
                [t('cdNet'), fcfa(gross - commission)],
              ]}
            />
            <RecordSection
              title={t('cdLineItems', { count: lines.length })}
              none={t('caBatchEmpty')}
              records={{ ...record, data: lines }}
              row={({ transaction_type, premium_minor, commission_minor, effective_at }) => ({
                icon: 'file-spreadsheet',
                title: joined(code(transaction_type), fcfa(premium_minor)),
                subtitle: joined(
                  `${t('cdCommission')} ${fcfa(commission_minor)}`,
                  effective_at && date(effective_at),
                ),
              })}
            />
            <UnavailableSection title={t('cdBordereauActions')} />
          </>
        );
      }}
    </DetailScreen>
  );
}
