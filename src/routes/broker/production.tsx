/*
 * Lists the broker's production register, with the commission on all its sales summed above the
 * rows. The register drives the list; the commissions are a second load, looked up by policy id
 * and premium, once per sale for the sum and again for each row's subtitle. The route's parameters
 * set the starting filters.
 */
import { useLocalSearchParams } from 'expo-router';
import { BrokerApi } from '@/core/api/broker';
import { num } from '@/core/domain/num';
import { fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { brokerCommissions } from '@/partner/broker/ledger';
import { saleCommissionLine } from '@/partner/commissions/SaleCommissionCard';
import { saleCommission } from '@/partner/commissions/saleCommission';
import { joined } from '@/partner/joined';
import { useLoad } from '@/ui/data/useLoad';
import { byDate, byNumber, byText } from '@/ui/filters/comparators';
import { filtersFromParams } from '@/ui/filters/selection';
import { ListScreen } from '@/ui/list/ListScreen';
import { Text } from '@/ui/Text';

export default function BrokerProductionScreen() {
  const params = useLocalSearchParams();
  const translator = useTranslation();
  const { t, td, date } = translator;
  const register = useLoad(BrokerApi.production, [], 'policies');
  // Missing data matters here: it keeps the total off the screen, where a sum taken too early
  // would read as zero commission.
  const commissions = useLoad(brokerCommissions, [], 'commissions').data;
  // Wording for people only. The filter's value and the search text use the raw code, so the
  // search is not given the translated word.
  const status = (code?: string | null) => td(`policyStatus_${code}`, code);
  // Runs over the whole register, not the filtered rows, so the figure stays the same while the
  // list is narrowed. A sale with no commission found adds 0: sales that earn 5000, nothing and
  // 2000 give 7000.
  const earned = (register.data ?? []).reduce(
    (sum, { id, premium_minor }) =>
      sum +
      (saleCommission(commissions ?? [], { policyId: id, premiumMinor: premium_minor })?.amount_minor ?? 0),
    0,
  );

  // The total is drawn once there are commissions and at least one sale. An empty commission list
  // still counts as loaded and shows a total of zero. Boolean turns a length of 0 into false,
  // because React Native cannot draw a bare 0 outside a Text.
  return (
    <ListScreen
      list="broker.production"
      initial={filtersFromParams(params)}
      title={t('brProductionRegister')}
      subtitle={t('brProductionSubtitle')}
      records={register}
      noneTitle={t('brNoProduction')}
      noneMessage={t('brNoProductionBody')}
      above={
        commissions &&
        Boolean(register.data?.length) && <Text>{t('brCommissionAllSales', { amount: fcfa(earned) })}</Text>
      }
      spec={{
        dims: [
          { key: 'carrier', title: t('fltInsurer'), get: ({ carrier_name }) => ({ value: carrier_name }) },
          {
            key: 'status',
            title: t('fltPolicyStatus'),
            get: (entry) => ({ value: entry.status, label: status(entry.status) }),
          },
        ],
        // Serves the date filter and the first two orders, which differ only in direction: the
        // oldest order passes 'asc', the recent one leaves the direction out.
        date: (entry) => entry.issued_at,
        dateKey: 'issued',
        dateTitle: t('pdIssued'),
        orders: [
          ['recent', 'fltSortRecent', byDate((entry) => entry.issued_at)],
          ['oldest', 'fltSortOldest', byDate((entry) => entry.issued_at, 'asc')],
          ['premium', 'fltSortAmountHigh', byNumber((entry) => num(entry.premium_minor))],
          ['name', 'fltSortName', byText((entry) => entry.customer_name)],
        ],
      }}
      amount={(entry) => entry.premium_minor}
      totalLabel={(amount, count) => t('brPremiumOf', { count, amount })}
      search={(entry) => [entry.policy_number, entry.customer_name, entry.carrier_name, entry.status]}
      row={(entry) => ({
        icon: 'book-open',
        title: joined(entry.policy_number, entry.customer_name),
        subtitle: joined(
          entry.carrier_name,
          fcfa(entry.premium_minor),
          entry.issued_at && date(entry.issued_at),
          saleCommissionLine(
            commissions,
            { policyId: entry.id, premiumMinor: entry.premium_minor },
            translator,
          ),
        ),
        status: status(entry.status),
        to: { pathname: '/broker/production/[id]', params: { id: entry.id } },
      })}
    />
  );
}
