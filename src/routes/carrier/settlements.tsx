/*
 * Lists the carrier's settlements, each leading to its detail screen, behind the same module gate
 * that the detail screen uses. The inner component loads the records once it is rendered and
 * describes to the list how to filter, search and draw them.
 */
import { CarrierApi } from '@/core/api/carrier';
import { num } from '@/core/domain/num';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { useCode } from '@/partner/carrier/useCode';
import { useLoad } from '@/ui/data/useLoad';
import { ListScreen } from '@/ui/list/ListScreen';

export default function CarrierSettlements() {
  return (
    <CarrierGate module="settlements">
      <Settlements />
    </CarrierGate>
  );
}

function Settlements() {
  const { t } = useTranslation();
  const code = useCode();
  return (
    <ListScreen
      list="carrier.settlements"
      title={t('caCarrierSettlements')}
      subtitle={t('caSettlementsSubtitle')}
      records={useLoad(CarrierApi.settlements)}
      noneTitle={t('caNoSettlements')}
      noneMessage={t('caNoSettlementsBody')}
      spec={{
        status: ({ status }) => status,
        statusLabel: code,
        // Amounts go through `num` here and in the `amount` prop so that the list works with
        // numbers, whereas the row formats the original value for display.
        amount: ({ net_payable_minor }) => num(net_payable_minor),
        // A settlement has no name of its own in this list, so its period stands in as name, row
        // title and search text.
        name: ({ period }) => period,
      }}
      amount={({ net_payable_minor }) => num(net_payable_minor)}
      search={({ period, status }) => [period, code(status)]}
      row={({ id, period, net_payable_minor, status }) => ({
        icon: 'hand-coins',
        title: period ?? '',
        subtitle: t('caNetPayable', { amount: fcfa(net_payable_minor) }),
        status: code(status),
        to: { pathname: '/carrier/settlement/[id]', params: { id } },
      })}
    />
  );
}
