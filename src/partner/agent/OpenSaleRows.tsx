import { AgentApi } from '@/core/api/agent';
import { OpenSales } from '@/core/purchase/openSales';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { joined } from '../joined';
import { RecordSection } from '../RecordSection';
import { saleProductName } from '../saleProducts';

/** The sales that the agent has begun and not seen through, all or one client's; nothing while there are none. */
export function OpenSaleRows({ customerId }: { customerId?: string }) {
  const { t, td } = useTranslation();
  const { data } = useLoad(
    async () => {
      const open = await OpenSales.list();
      const shown = open.filter(({ customer_id }) => !customerId || customer_id === customerId);
      // Without an answer the sale is there all the same.
      const load = (id: string) => AgentApi.sale(id).catch(() => null);
      return Promise.all(shown.map(async (sale) => ({ ...(await load(sale.id)), ...sale })));
    },
    [customerId],
    'sales',
  );
  if (!data?.length) return null;
  return (
    <RecordSection
      title={t('slToFollow')}
      rows={data}
      row={({ id, product, customer_name, premium_minor, status, payment_status }) => ({
        icon: 'shopping-bag',
        title: joined(customer_name, saleProductName(t, product)),
        subtitle: premium_minor == null ? null : fcfa(premium_minor),
        status:
          status === 'ISSUED'
            ? t('saleStatus_ISSUED')
            : td(`paymentStatus_${payment_status}`, payment_status),
        to: { pathname: '/agent/sales/[id]', params: { id } },
      })}
    />
  );
}
