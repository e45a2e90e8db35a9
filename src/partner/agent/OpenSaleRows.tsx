import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { useLoad } from '@/ui/data/useLoad';
import { useReturn } from '@/ui/data/useReturn';
import { joined } from '../joined';
import { RecordSection } from '../RecordSection';
import { saleProductName } from '../saleProducts';
import { followedSales } from './followedSales';

/** The sales that the agent has begun and not seen through, all or one client's. */
export function useOpenSales(customerId?: string) {
  const sales = useLoad(() => followedSales(customerId), [customerId], 'sales');
  // The client pays meanwhile, on their own phone.
  useReturn(sales.reload);
  return sales;
}

/** Nothing while there are none. */
export function OpenSaleRows({ sales }: { sales: ReturnType<typeof useOpenSales> }) {
  const { t, td } = useTranslation();
  if (!sales.data?.length) return null;
  return (
    <RecordSection
      title={t('slToFollow')}
      records={sales}
      row={({ id, product, customer_name, premium_minor, payment_status }) => ({
        icon: 'shopping-bag',
        title: joined(customer_name, saleProductName(t, product)),
        subtitle: premium_minor == null ? null : fcfa(premium_minor),
        status: td(`paymentStatus_${payment_status}`, payment_status),
        to: { pathname: '/agent/sales/[id]', params: { id } },
      })}
    />
  );
}
