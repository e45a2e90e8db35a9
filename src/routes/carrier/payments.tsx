/*
 * Lists the payments of a carrier, with a band of reconciliation figures above the rows. A single
 * load feeds both: its `items` become the rows and its `summary` the figures, so one reload renews
 * the two together. The list screen gets the wording hooks and plain getters for filter, search,
 * total and row, and a tapped row opens the detail route with the payment's id. The gate stands
 * outside the loading component, so nothing is fetched until the gate renders its children.
 */
import { StyleSheet, View } from 'react-native';
import { CarrierWorkspaceApi, type ReconciliationSummary } from '@/core/api/carrierWorkspace';
import { listOf } from '@/core/domain/json';
import { num } from '@/core/domain/num';
import { statusCode } from '@/core/domain/statuses';
import { colon, fcfa } from '@/i18n/format';
import { useTranslation } from '@/i18n/useTranslation';
import { CarrierGate } from '@/partner/carrier/CarrierGate';
import { useCarrierTabs } from '@/partner/carrier/useCarrierTabs';
import { useCode, useCodeFilter, useReconciliation } from '@/partner/carrier/useCode';
import { FigureText } from '@/partner/FigureText';
import { joined } from '@/partner/joined';
import { useLoad } from '@/ui/data/useLoad';
import { Card } from '@/ui/kit/Card';
import { SectionTitle } from '@/ui/kit/SectionTitle';
import { ListScreen } from '@/ui/list/ListScreen';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';
import { useColumns } from '@/ui/useColumns';

export default function CarrierPayments() {
  return (
    <CarrierGate module="payments">
      <Payments />
    </CarrierGate>
  );
}

function Payments() {
  const { t, date, language } = useTranslation();
  const code = useCode();
  const byCode = useCodeFilter();
  const reconciliation = useReconciliation();
  // `load` is what remains of the load once `data` is taken out; the list gets it unchanged, with
  // the rows put in the place of the whole answer.
  const { data, ...load } = useLoad(CarrierWorkspaceApi.payments, [], ['payments', 'issuance']);
  // Stays empty-handed while there is no answer, rather than turning into an empty list, so "not
  // here yet" and "no payments" remain two different things for the list.
  const items = data && listOf(data.items);
  return (
    <ListScreen
      list="carrier.payments"
      title={t('faqTopicPayments')}
      subtitle={t('caPaymentsSubtitle')}
      {...useCarrierTabs()}
      records={{ ...load, data: items }}
      loadingLabel={t('paymentsLoading')}
      noneTitle={t('paymentsEmpty')}
      noneMessage={t('caNoPaymentsBody')}
      placeholder={t('fltSearchQueue')}
      above={Boolean(items?.length) && <Summary summary={data?.summary ?? {}} />}
      spec={{
        status: ({ status }) => status,
        statusLabel: code,
        dims: [
          byCode('provider', 'fltPaymentNetwork'),
          byCode('reconciliation_status', 'fltType', reconciliation),
        ],
        date: ({ created_at }) => created_at,
        dateTitle: t('fltPaidOn'),
        // Unlike the total below, this takes the sum whatever the status: a failed payment of 5000
        // is 5000 here and 0 in the total.
        amount: ({ amount_minor }) => num(amount_minor),
        name: ({ customer_name }) => customer_name,
      }}
      // As the figure above counts: money that failed to come is no money.
      amount={({ amount_minor, status }) => (statusCode(status) === 'SUCCEEDED' ? num(amount_minor) : 0)}
      totalLabel={(amount) => t('caCollected') + colon(language) + amount}
      search={(payment) => [
        payment.customer_name,
        payment.proposal_number,
        code(payment.provider),
        code(payment.exception_code),
        code(payment.status),
      ]}
      row={(payment) => ({
        icon: 'hand-coins',
        title: joined(payment.customer_name, fcfa(payment.amount_minor)),
        subtitle: joined(
          payment.proposal_number,
          code(payment.provider),
          date(payment.created_at),
          reconciliation(payment.reconciliation_status),
          code(payment.exception_code),
        ),
        status: code(payment.status),
        to: { pathname: '/carrier/payments/[id]', params: { id: payment.id } },
      })}
    />
  );
}

/**
 * Drawn only when there is at least one row. The caller puts `{}` in for a missing summary, so
 * each field here may be undefined.
 */
function Summary({ summary }: { summary: ReconciliationSummary }) {
  const { t } = useTranslation();
  const { row, item } = useColumns({ minItem: 150 });
  // The labels double as React keys below, so the four must differ in every language. A missing
  // count shows as 0.
  const figures = [
    [t('caCollected'), fcfa(summary.succeeded_minor)],
    [t('caReconciled'), fcfa(summary.reconciled_minor)],
    [t('caAwaitingReconciliation'), summary.unreconciled_count ?? 0],
    [t('caExceptions'), summary.exception_count ?? 0],
  ] as const;
  return (
    <>
      <View style={row}>
        {figures.map(([label, value]) => (
          <Card key={label} style={[styles.figure, item]}>
            <Text type="meta" color={colors.neutral600}>
              {label}
            </Text>
            <FigureText value={value} />
          </Card>
        ))}
      </View>
      <SectionTitle title={t('faqTopicPayments')} />
    </>
  );
}

const styles = StyleSheet.create({ figure: { gap: space.x1 } });
