/*
 * Lists the payments with search and filters, a total for the year and, while filtered, a total of
 * what is shown. Payments come page by page and policies in a separate load; a hook joins them
 * into rows, which the list screen filters and hands back to the part drawn above the history.
 * Both totals wait until no further page is left, because a sum over some of the pages would be
 * too low.
 */
import { StyleSheet, View } from 'react-native';
import { PaymentsApi } from '@/core/api/payments';
import { WalletApi } from '@/core/api/wallet';
import { isPendingPayment } from '@/core/domain/statuses';
import { PaymentCard } from '@/features/purchase/transactions/PaymentCard';
import {
  type PaymentRow,
  paymentList,
  received,
  receivedThisYear,
} from '@/features/purchase/transactions/paymentHistory';
import { usePaymentRows } from '@/features/purchase/transactions/usePaymentRows';
import { useTranslation } from '@/i18n/useTranslation';
import { SectionHeading } from '@/ui/brand/SectionHeading';
import { TintedIcon } from '@/ui/brand/TintedIcon';
import { useFormatters } from '@/ui/data/useFormatters';
import { useLoad } from '@/ui/data/useLoad';
import { usePagedList } from '@/ui/data/usePagedList';
import { useReturn } from '@/ui/data/useReturn';
import { Card } from '@/ui/kit/Card';
import { ListScreen } from '@/ui/list/ListScreen';
import { Text } from '@/ui/Text';
import { colors, space } from '@/ui/theme';

export default function Payments() {
  // Kept whole because the list settings below take the translator itself, not just its function.
  const translator = useTranslation();
  const { t } = translator;
  const payments = usePagedList(PaymentsApi.list, 'payments');
  // The operator settles them without the person's doing.
  useReturn(() => {
    // Only the pages loaded so far are looked at. If none of their payments is pending, or the
    // list is empty, coming back sends no request.
    if (payments.items.some(({ status }) => isPendingPayment(status))) void payments.reload();
  });
  // Without the policies a row still tells amount, day and status.
  const policies = useLoad(() => WalletApi.all().catch(() => []), [], 'policies');
  // A failed policy load has already become an empty list, so it cannot turn the payments screen
  // into an error; the rows just tell less.
  const rows = usePaymentRows(payments.items, policies.data);
  // Also while it is loaded again: the rows beneath would jump if the total left and came back.
  const isWhole = !payments.hasMore && payments.items.length > 0;

  // The paging state goes to the list unchanged, with only the items replaced by the joined rows.
  // The year's total is given all rows and the filtered total only the shown ones, so a filter
  // never alters the figure for the year.
  return (
    <ListScreen
      {...paymentList(translator)}
      title={t('paymentsReceipts')}
      subtitle={t('paymentsSubtitle')}
      records={{ ...payments, items: rows }}
      render={(row) => <PaymentCard row={row} />}
      placeholder={t('fltSearchPayments')}
      loadingLabel={t('paymentsLoading')}
      failedLabel={t('paymentsLoadFailed')}
      noneTitle={t('paymentsEmpty')}
      noneMessage={t('paymentsEmptyBody')}
      emptyTitle={t('phNoMatch')}
      emptyMessage={t('phNoMatchBody')}
      below={(shown, isFiltered) => (
        <>
          {isWhole && isFiltered && shown.length > 0 && <ShownTotal rows={shown} />}
          {isWhole && <YearTotal rows={rows} />}
          <SectionHeading
            title={t('phHistory')}
            right={
              <Text type="meta" color={colors.neutral600}>
                {t('phPaymentsCount', { count: shown.length })}
              </Text>
            }
          />
        </>
      )}
    />
  );
}

function ShownTotal({ rows }: { rows: readonly PaymentRow[] }) {
  const { t } = useTranslation();
  const { xaf } = useFormatters();
  // The line has two counts that can differ: the number of rows shown, and the count that belongs
  // to the total. With five rows shown of which three are counted as received, it names 5 first
  // and 3 beside the sum. The polite live region lets a screen reader announce the new sum when
  // the filter changes.
  const { total, count } = received(rows);
  return (
    <Text type="label" aria-live="polite">
      {t('fltTotalFiltered', { count: rows.length })}: {xaf(total)} ({t('phPaymentsCount', { count })},{' '}
      {t('phFilter_succeeded')})
    </Text>
  );
}

function YearTotal({ rows }: { rows: readonly PaymentRow[] }) {
  const { t } = useTranslation();
  const { xaf } = useFormatters();
  const { total, count } = receivedThisYear(rows);
  // The label takes the year from the device's clock. The function that adds up is given only the
  // rows, so its idea of the current year has to agree with this one.
  const label = t('phPaidThisYear', { year: new Date().getFullYear() });
  // The grouped texts are one stop for a screen reader, which reads the label given here in place
  // of the single texts. A change to the wording inside has to be made in that label too.
  return (
    <Card style={styles.total}>
      <TintedIcon icon="wallet" size={48} />
      <View accessible aria-label={`${label}: ${xaf(total)}`} style={styles.words}>
        <Text type="meta" color={colors.neutral600}>
          {label}
        </Text>
        <Text type="sectionTitle">{xaf(total)}</Text>
        <Text type="meta" color={colors.neutral600}>
          {t('phPaymentsCount', { count })}
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  total: { flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1, gap: space.x1 },
});
