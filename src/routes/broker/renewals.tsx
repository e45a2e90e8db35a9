/*
 * Lists the broker's renewals as rows that can be searched, filtered and sorted, with each row
 * opening the detail route for its id. One load of BrokerApi.renewals supplies the records. The
 * spec tells the list which fields to filter and order by, and the row function turns a renewal
 * into display text. The starting filters are derived from the route's parameters.
 */
import { useLocalSearchParams } from 'expo-router';
import { BrokerApi } from '@/core/api/broker';
import { useTranslation } from '@/i18n/useTranslation';
import { renewalText } from '@/partner/book/renewalText';
import { joined } from '@/partner/joined';
import { useLoad } from '@/ui/data/useLoad';
import { byDate, byText } from '@/ui/filters/comparators';
import { filtersFromParams } from '@/ui/filters/selection';
import { ListScreen } from '@/ui/list/ListScreen';

export default function BrokerRenewals() {
  const params = useLocalSearchParams();
  const { t, td, date } = useTranslation();
  // Builds the key from the code, so ACTIVE is looked up as policyStatus_ACTIVE, and hands over
  // the raw code as well. The filter and the rows share this function so that both show the same
  // wording.
  const status = (code?: string | null) => td(`policyStatus_${code}`, code);
  return (
    <ListScreen
      list="broker.renewals"
      initial={filtersFromParams(params)}
      title={t('brRenewals')}
      subtitle={t('agPoliciesDueSoon')}
      records={useLoad(BrokerApi.renewals, [], 'policies')}
      noneTitle={t('brNoRenewals')}
      noneMessage={t('brNoRenewalsBody')}
      spec={{
        status: (renewal) => renewal.status,
        statusLabel: status,
        // This field also drives two of the orders: 'soonest' passes 'asc', while 'latest' relies
        // on the default direction of byDate.
        date: (renewal) => renewal.expires_at,
        dateKey: 'expires',
        dateTitle: t('pdEnds'),
        orders: [
          ['soonest', 'fltSortExpiry', byDate((renewal) => renewal.expires_at, 'asc')],
          ['latest', 'fltSortRecent', byDate((renewal) => renewal.expires_at)],
          ['name', 'fltSortName', byText((renewal) => renewal.customer_name)],
        ],
      }}
      search={(renewal) => [renewal.customer_name, renewal.policy_number, renewal.status]}
      row={({ id, customer_name, policy_number, expires_at, days_remaining, ...renewal }) => ({
        icon: 'refresh-cw',
        title: customer_name ?? '',
        subtitle: joined(
          policy_number,
          date(expires_at),
          renewalText(t, expires_at, days_remaining ?? undefined),
        ),
        status: status(renewal.status),
        to: { pathname: '/broker/renewals/[id]', params: { id } },
      })}
    />
  );
}
