/*
 * Lists the carrier's bordereaux behind the module gate, with filters on status, type, date and
 * amount. Codes are turned into text by one shared function, so filter labels, search and rows
 * agree. Each row opens the detail route for its id.
 */
import { CarrierFinanceApi } from '@/core/api/carrier';
import { num } from '@/core/domain/num';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { useCode, useCodeFilter } from '@/partner/carrier/useCode';
import { usePeriod } from '@/partner/usePeriod';
import { useLoad } from '@/ui/data/useLoad';
import { ListScreen } from '@/ui/list/ListScreen';

/**
 * The hooks that load data sit in the inner component, so no request starts until the gate renders
 * its children.
 */
export default function CarrierBordereaux() {
  return (
    <CarrierGate module="bordereaux">
      <Bordereaux />
    </CarrierGate>
  );
}

function Bordereaux() {
  const { t } = useTranslation();
  const code = useCode();
  const byCode = useCodeFilter();
  const period = usePeriod();
  return (
    <ListScreen
      list="carrier.bordereaux"
      title={t('caBordereaux')}
      subtitle={t('caBordereauxSubtitle')}
      records={useLoad(CarrierFinanceApi.bordereaux)}
      noneTitle={t('caNoBordereaux')}
      noneMessage={t('caNoBordereauxBody')}
      spec={{
        status: ({ status }) => status,
        statusLabel: code,
        dims: [byCode('type', 'fltType')],
        // The end of the period stands for the whole of it: a bordereau running from 1 January to
        // 31 March is filed under 31 March.
        date: ({ period_end }) => period_end,
        // Uses the same num conversion as the amount prop below, so the filter and the list work
        // from equal figures.
        amount: ({ gross_premium_minor }) => num(gross_premium_minor),
      }}
      amount={({ gross_premium_minor }) => num(gross_premium_minor)}
      search={({ bordereau_number, type, status }) => [bordereau_number, code(type), code(status)]}
      row={({ id, bordereau_number, period_start, period_end, item_count, gross_premium_minor, status }) => ({
        icon: 'file-spreadsheet',
        title: bordereau_number ?? '',
        subtitle: [
          period(period_start, period_end),
          t('caItemCount', { count: item_count ?? 0 }),
          fcfa(gross_premium_minor),
        ].join(' · '),
        status: code(status),
        to: { pathname: '/carrier/bordereaux/[id]', params: { id } },
      })}
    />
  );
}
