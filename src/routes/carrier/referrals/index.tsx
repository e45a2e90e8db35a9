import { CarrierApi } from '@/core/api/carrier';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { useCarrierTabs } from '@/partner/carrier/useCarrierTabs';
import { useCode } from '@/partner/carrier/useCode';
import { joined } from '@/partner/joined';
import { useLoad } from '@/ui/data/useLoad';
import { ListScreen } from '@/ui/list/ListScreen';

export default function CarrierReferrals() {
  return (
    <CarrierGate module="referrals">
      <Referrals />
    </CarrierGate>
  );
}

function Referrals() {
  const { t } = useTranslation();
  const code = useCode();
  return (
    <ListScreen
      list="carrier.referrals"
      title={t('caReferrals')}
      subtitle={t('caReferralsSubtitle')}
      {...useCarrierTabs()}
      records={useLoad(CarrierApi.referrals, [], 'referrals')}
      placeholder={t('fltSearchQueue')}
      spec={{
        status: ({ status }) => status,
        statusLabel: code,
        dims: [{ key: 'product', title: t('fltProductLine'), get: ({ product }) => ({ value: product }) }],
        date: ({ submitted_at }) => submitted_at,
        dateTitle: t('fltReceived'),
        name: ({ customer_name }) => customer_name,
      }}
      search={({ customer_name, product, reason, status }) => [customer_name, product, reason, code(status)]}
      row={({ id, customer_name, product, reason, status }) => ({
        icon: 'clipboard-check',
        title: customer_name ?? '',
        subtitle: joined(product, reason),
        status: code(status),
        to: { pathname: '/carrier/referrals/[id]', params: { id } },
      })}
    />
  );
}
